/*
 * Defines the actions for finding a scout and for connecting a parent to one, each with a start, a
 * success and a failure. Dispatching `search_scout` sets the search going, because a saga listens
 * for its type; the connection's actions only report what the `connectScout` thunk is doing.
 * Search actions carry their data in `payload`, connection actions directly as fields.
 */
import { toAction } from '../read-guard';
import type { ErrorFields, NoFields } from '../read-actions';
import type { FoundScout, ScoutToConnect, SearchFailure, SearchValues } from './types';

export const SEARCH_SCOUT = 'parent-connection/SEARCH_SCOUT';
export const SEARCH_SCOUT_SUCCESS = 'parent-connection/SEARCH_SCOUT_SUCCESS';
export const SEARCH_SCOUT_FAILURE = 'parent-connection/SEARCH_SCOUT_FAILURE';
export const PARENT_CONNECT_SCOUT = 'PARENT_CONNECT_SCOUT';
export const PARENT_CONNECT_SCOUT_SUCCESS = 'PARENT_CONNECT_SCOUT_SUCCESS';
export const PARENT_CONNECT_SCOUT_FAILURE = 'PARENT_CONNECT_SCOUT_FAILURE';

export interface SearchPayload {
  scoutDetails: SearchValues;
  /**
   * The callbacks travel inside the action, so the thunk can answer the screen that started the
   * search.
   */
  onSuccess: (scouts: FoundScout[]) => void;
  onError: (failure: SearchFailure) => void;
}

export const search_scout = (payload: SearchPayload) => toAction(SEARCH_SCOUT, { payload });
export const search_scout_success = (payload: { scouts: FoundScout[]; searchValues: SearchValues }) =>
  toAction(SEARCH_SCOUT_SUCCESS, { payload });
export const search_scout_failure = (payload: SearchFailure) => toAction(SEARCH_SCOUT_FAILURE, { payload });

export const connectRequest = () => toAction(PARENT_CONNECT_SCOUT);
export const connectSuccess = (connectedScout: ScoutToConnect) => toAction(PARENT_CONNECT_SCOUT_SUCCESS, { connectedScout });
export const connectFailure = (error: unknown) => toAction(PARENT_CONNECT_SCOUT_FAILURE, { error });

/**
 * The keys repeat the values of the constants above, so both have to change together.
 */
export interface ParentConnectionActions {
  'parent-connection/SEARCH_SCOUT': { payload: SearchPayload };
  'parent-connection/SEARCH_SCOUT_SUCCESS': { payload: { scouts: FoundScout[]; searchValues: SearchValues } };
  'parent-connection/SEARCH_SCOUT_FAILURE': { payload: SearchFailure };
  PARENT_CONNECT_SCOUT: NoFields;
  PARENT_CONNECT_SCOUT_SUCCESS: { connectedScout: ScoutToConnect };
  PARENT_CONNECT_SCOUT_FAILURE: ErrorFields;
}
