import { digestReducerObject } from '../reducer-tables';
import type { MoElectivesState } from './types';

export const initialState: MoElectivesState = { all: { loading: false, entries: [] }, favorites: [] };

export const moElectivesReducer = digestReducerObject<MoElectivesState>({}, initialState);
