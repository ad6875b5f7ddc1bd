import type { AppThunk } from '../types';
import { hasMovedOn } from '../identities';
import * as favoritesStore from './store';
import type { FavoriteId } from './types';

/** The viewed scout's favourites of the signed-in user. Never rejects. */
export const loadFavorites = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { id, selectedProfile } = getState().user;
  dispatch({ type: 'LOAD_FAVORITES', userId: id });
  const favorites = await favoritesStore.loadFavorites(id ?? '', selectedProfile ?? '');
  // Another scout's own load follows.
  if (hasMovedOn(getState)) return;
  dispatch({ type: 'LOAD_FAVORITES_SUCCESS', favorites });
};

/** Marks an advancement of the viewed scout, or takes the mark away. Never rejects. */
export const setFavorites =
  (advancement: string, advancementId: FavoriteId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { id, selectedProfile } = getState().user;
    dispatch({ type: 'SET_FAVORITES', userId: id, selectedProfile, advancement, advancementId });
    try {
      const favorites = await favoritesStore.toggleFavorite(id ?? '', selectedProfile ?? '', advancement, advancementId);
      if (!hasMovedOn(getState)) dispatch({ type: 'SET_FAVORITES_SUCCESS', advancement, favorites });
    } catch {
      // The screen goes on showing what it showed.
      dispatch({ type: 'SET_FAVORITES_FAILURE', advancement, favorites: getState().favorites[advancement] ?? [] });
    }
  };
