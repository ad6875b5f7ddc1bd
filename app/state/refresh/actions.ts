/*
 * Actions of the pull-to-refresh hint: one replaces its whole state, the other marks it as
 * accepted.
 */
import type { NoFields } from '../read-actions';
import type { RefreshState } from './types';

export const LOAD_REFRESH_STATUS = 'LOAD_REFRESH_STATUS';
export const ACCEPT_REFRESH_MESSAGE = 'ACCEPT_REFRESH_MESSAGE';

export interface RefreshActions {
  LOAD_REFRESH_STATUS: { refresh: RefreshState };
  ACCEPT_REFRESH_MESSAGE: NoFields;
}
