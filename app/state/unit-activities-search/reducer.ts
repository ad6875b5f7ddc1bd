import { digestReducerObject } from '../reducer-tables';
import type { UnitActivitiesSearchState } from './types';

export const initialState: UnitActivitiesSearchState = {};

export const unitActivitiesSearchReducer = digestReducerObject<UnitActivitiesSearchState>({}, initialState);
