import { digestReducerObject } from '../reducer-tables';
import type { CampLocationsState } from './types';

export const initialState: CampLocationsState = {};

export const campLocationsReducer = digestReducerObject<CampLocationsState>({}, initialState);
