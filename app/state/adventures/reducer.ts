import { digestReducerObject } from '../reducer-tables';
import type { AdventuresState } from './types';

export const initialState: AdventuresState = { all: { loading: false, entries: [] }, favorites: [] };

export const adventuresReducer = digestReducerObject<AdventuresState>({}, initialState);
