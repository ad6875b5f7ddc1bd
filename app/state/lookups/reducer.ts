/*
 * Collects lookup tables in the state. Each delivery is merged into what is there, so address
 * tables and communication tables can arrive separately, in either order.
 */
import { mergeDeep } from 'app/utils/merge-deep';
import { digestReducerObject } from '../reducer-tables';
import { LOOKUPS_GET_SUCCESS, LOOKUPS_LOAD_SUCCESS, type LookupsAction } from './actions';
import type { LookupsState } from './types';

export const initialState: LookupsState = {};

const takeLookups = (state: LookupsState, { lookups }: LookupsAction): LookupsState => mergeDeep(state, lookups);

export const lookupsReducer = digestReducerObject<LookupsState>(
  { [LOOKUPS_LOAD_SUCCESS]: takeLookups, [LOOKUPS_GET_SUCCESS]: takeLookups },
  initialState,
);
