import { digestReducerObject } from '../reducer-tables';
import type { RanksState } from './types';

export const initialState: RanksState = { all: { loading: false, entries: [] }, favorites: [] };

export const ranksReducer = digestReducerObject<RanksState>({}, initialState);
