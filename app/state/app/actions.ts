import type { NoFields } from '../read-actions';
import type { AppThunk } from '../types';
import type { RefusedEntry } from './types';

export const APP_STATE_SET_SUCCESS = 'APP_STATE_SET_SUCCESS';
export const APP_OFFLINE_FETCH_REQ = 'APP_OFFLINE_FETCH_REQ';
export const APP_OFFLINE_FETCH_INCREASE = 'APP_OFFLINE_FETCH_INCREASE';
export const APP_OFFLINE_FETCH_FAIL_INC = 'APP_OFFLINE_FETCH_FAIL_INC';
export const APP_OFFLINE_FETCH_FINISH = 'APP_OFFLINE_FETCH_FINISH';
/** No late writes are waiting any more. Another tab may have sent them. */
export const APP_OFFLINE_QUEUE_EMPTY = 'APP_OFFLINE_QUEUE_EMPTY';
/** The dialog about late writes is open. */
export const APP_OFFLINE_TOLD = 'APP_OFFLINE_TOLD';
/** The dialog is no longer shown, for whatever reason. */
export const APP_OFFLINE_GONE = 'APP_OFFLINE_GONE';
/** The user has closed the dialog, so they know what was refused. */
export const APP_OFFLINE_READ = 'APP_OFFLINE_READ';
export const APP_FORCE_SYNC = 'APP_FORCE_SYNC';
export const APP_FORCE_SYNC_SUCCESS = 'APP_FORCE_SYNC_SUCCESS';
export const APP_FORCE_SYNC_FAILURE = 'APP_FORCE_SYNC_FAILURE';

export const setAppState =
  (state: string, value: unknown): AppThunk =>
  (dispatch) => {
    dispatch({ type: APP_STATE_SET_SUCCESS, state, value });
  };

export interface AppActions
  extends
    Record<'APP_OFFLINE_FETCH_INCREASE' | 'APP_OFFLINE_FETCH_FINISH' | 'APP_OFFLINE_QUEUE_EMPTY', NoFields>,
    Record<'APP_OFFLINE_TOLD' | 'APP_OFFLINE_GONE' | 'APP_OFFLINE_READ', NoFields>,
    Record<'APP_FORCE_SYNC' | 'APP_FORCE_SYNC_SUCCESS' | 'APP_FORCE_SYNC_FAILURE', NoFields> {
  APP_STATE_SET_SUCCESS: { state: string; value: unknown };
  APP_OFFLINE_FETCH_REQ: { total: number };
  APP_OFFLINE_FETCH_FAIL_INC: { refused?: RefusedEntry; requestId?: number };
}
