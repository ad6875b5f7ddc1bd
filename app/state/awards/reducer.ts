import { digestReducerObject } from '../reducer-tables';
import type { AwardsState } from './types';

export const initialState: AwardsState = {
  all: { loading: false, entries: [] },
  favorites: [],
  isSuccess: false,
  loading: false,
};

export const awardsReducer = digestReducerObject<AwardsState>({}, initialState);
