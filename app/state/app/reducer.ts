import { appConfig } from 'app/config/app-config';
import { digestReducerObject } from '../reducer-tables';
import {
  APP_FORCE_SYNC,
  APP_FORCE_SYNC_FAILURE,
  APP_FORCE_SYNC_SUCCESS,
  APP_OFFLINE_FETCH_FAIL_INC,
  APP_OFFLINE_FETCH_FINISH,
  APP_OFFLINE_FETCH_INCREASE,
  APP_OFFLINE_FETCH_REQ,
  APP_STATE_SET_SUCCESS,
} from './actions';
import type { AppState } from './types';

export const initialState: AppState = { active: 'active', online: true, ...appConfig };

export const appReducer = digestReducerObject<AppState>(
  {
    [APP_STATE_SET_SUCCESS]: (state, action) => ({ ...state, [action.state]: action.value }),
    [APP_OFFLINE_FETCH_REQ]: (state, action) => ({
      ...state,
      offlineTotal: action.total,
      offlineDone: 0,
      offlineFail: 0,
      offlineLoading: true,
    }),
    [APP_OFFLINE_FETCH_INCREASE]: (state) => ({ ...state, offlineDone: (state.offlineDone ?? 0) + 1 }),
    [APP_OFFLINE_FETCH_FAIL_INC]: (state) => ({ ...state, offlineFail: (state.offlineFail ?? 0) + 1 }),
    [APP_OFFLINE_FETCH_FINISH]: (state) => ({ ...state, offlineLoading: false }),
    [APP_FORCE_SYNC]: (state) => ({ ...state, loading: true }),
    [APP_FORCE_SYNC_SUCCESS]: (state) => ({ ...state, loading: false }),
    [APP_FORCE_SYNC_FAILURE]: (state) => ({ ...state, loading: false }),
  },
  initialState,
);
