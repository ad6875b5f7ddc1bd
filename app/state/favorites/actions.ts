/*
 * Ties each favourites action to its fields: a load brings the lists of several kinds, while a
 * change brings the whole list of one kind.
 */
import type { FavoriteId } from './types';

interface Marked {
  advancement: string;
  favorites: FavoriteId[];
}

export interface FavoriteActions {
  LOAD_FAVORITES: { userId?: string | null };
  LOAD_FAVORITES_SUCCESS: { favorites?: Record<string, { favorites: FavoriteId[] }> };
  SET_FAVORITES: { userId?: string | null; selectedProfile: string | null; advancement: string; advancementId: FavoriteId };
  SET_FAVORITES_SUCCESS: Marked;
  SET_FAVORITES_FAILURE: Marked;
}
