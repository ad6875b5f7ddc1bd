/*
 * Keeps the viewed scout's favourite ids by kind. A finished load replaces the whole state, while
 * a finished change replaces the list of a single kind.
 */
import { digestReducerObject } from '../reducer-tables';
import type { ActionWith } from '../types';
import type { FavoriteId, FavoritesState } from './types';

type SetAction = ActionWith<{ advancement: string; favorites: FavoriteId[] }>;

export const initialState: FavoritesState = {
  meritBadges: [],
  awards: [],
  ranks: [],
  electives: [],
  adventures: [],
  badges: [],
};

/**
 * Serves success and failure alike, since both bring the complete list of the kind: after a
 * failure that is the list already shown, so the marks stay.
 */
const replaceKind = (state: FavoritesState, { advancement, favorites }: SetAction): FavoritesState => ({
  ...state,
  [advancement]: favorites,
});

export const favoritesReducer = digestReducerObject<FavoritesState>(
  {
    // Kinds that are not stored become empty: another scout's favourites must not stay.
    LOAD_FAVORITES_SUCCESS: (_state, { favorites = {} }) => ({
      ...initialState,
      ...Object.fromEntries(Object.entries(favorites).map(([kind, list]) => [kind, list.favorites])),
    }),
    SET_FAVORITES_SUCCESS: replaceKind,
    SET_FAVORITES_FAILURE: replaceKind,
  },
  initialState,
);
