/*
 * Describes the actions that bring lookup tables into the state. Both successes carry the same
 * field, so one handler can take either.
 */
import type { ReadActions, NoFields } from '../read-actions';
import type { LookupsState } from './types';

export const LOOKUPS_LOAD_SUCCESS = 'LOOKUPS_LOAD_SUCCESS';
export const LOOKUPS_GET_SUCCESS = 'LOOKUPS_GET_SUCCESS';

export interface LookupsAction {
  type: typeof LOOKUPS_LOAD_SUCCESS | typeof LOOKUPS_GET_SUCCESS;
  lookups: LookupsState;
}

export type LookupActions = ReadActions<'LOOKUPS_LOAD' | 'LOOKUPS_GET', NoFields, { lookups: LookupsState }>;
