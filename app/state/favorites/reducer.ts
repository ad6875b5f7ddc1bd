import { digestReducerObject } from '../reducer-tables';
import type { FavoritesState } from './types';

export const initialState: FavoritesState = {
  meritBadges: [],
  awards: [],
  ranks: [],
  electives: [],
  adventures: [],
  badges: [],
};

export const favoritesReducer = digestReducerObject<FavoritesState>({}, initialState);
