import { digestReducerObject } from '../reducer-tables';
import type { LookupsState } from './types';

export const initialState: LookupsState = {};

export const lookupsReducer = digestReducerObject<LookupsState>({}, initialState);
