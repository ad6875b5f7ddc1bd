/*
 * Holds the hint's state: a load replaces it whole, accepting sets one flag, and it starts as an
 * empty object.
 */
import { digestReducerObject } from '../reducer-tables';
import { ACCEPT_REFRESH_MESSAGE, LOAD_REFRESH_STATUS } from './actions';
import type { RefreshState } from './types';

export const refreshReducer = digestReducerObject<RefreshState>(
  {
    [LOAD_REFRESH_STATUS]: (_state, action) => action.refresh,
    [ACCEPT_REFRESH_MESSAGE]: (state) => ({ ...state, accepted: true }),
  },
  {},
);
