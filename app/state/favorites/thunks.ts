import type { AppThunk } from '../types';
import { hasMovedOn } from '../identities';
import * as favoritesStore from './store';
import type { FavoriteId } from './types';

/** Loads the signed-in user's favourites for the viewed scout. Never rejects. */
export const loadFavorites = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { id, selectedProfile } = getState().user;
  dispatch({ type: 'LOAD_FAVORITES', userId: id });
  const favorites = await favoritesStore.loadFavorites(id ?? '', selectedProfile ?? '');
  // The user has opened another scout, whose favourites are loaded separately.
  if (hasMovedOn(getState)) return;
  dispatch({ type: 'LOAD_FAVORITES_SUCCESS', favorites });
};

/** Marks an advancement of the viewed scout as a favourite, or removes the mark. Never rejects. */
export const setFavorites =
  (advancement: string, advancementId: FavoriteId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { id, selectedProfile } = getState().user;
    dispatch({ type: 'SET_FAVORITES', userId: id, selectedProfile, advancement, advancementId });
    try {
      const favorites = await favoritesStore.toggleFavorite(id ?? '', selectedProfile ?? '', advancement, advancementId);
      if (!hasMovedOn(getState)) dispatch({ type: 'SET_FAVORITES_SUCCESS', advancement, favorites });
    } catch {
      // The screen keeps its current marks.
      dispatch({ type: 'SET_FAVORITES_FAILURE', advancement, favorites: getState().favorites[advancement] ?? [] });
    }
  };
