import { appConfig } from 'app/config/app-config';
import { CLEAR_STATE } from '../authentication/actions';
import { digestReducerObject } from '../reducer-tables';
import {
  APP_FORCE_SYNC,
  APP_FORCE_SYNC_FAILURE,
  APP_FORCE_SYNC_SUCCESS,
  APP_OFFLINE_FETCH_FAIL_INC,
  APP_OFFLINE_FETCH_FINISH,
  APP_OFFLINE_FETCH_INCREASE,
  APP_OFFLINE_FETCH_REQ,
  APP_OFFLINE_TOLD,
  APP_STATE_SET_SUCCESS,
} from './actions';
import { addRefused } from './refused-entries';
import type { AppState } from './types';

export const initialState: AppState = { active: 'active', online: true, ...appConfig };

export const appReducer = digestReducerObject<AppState>(
  {
    [APP_STATE_SET_SUCCESS]: (state, action) => ({ ...state, [action.state]: action.value }),
    // A service that answers while others are being sent to joins them.
    [APP_OFFLINE_FETCH_REQ]: (state, { total }) =>
      state.offlineLoading
        ? { ...state, offlineTotal: (state.offlineTotal ?? 0) + total, offlineServices: (state.offlineServices ?? 0) + 1 }
        : {
            ...state,
            offlineTotal: total,
            offlineDone: 0,
            offlineFail: 0,
            offlineRefused: [],
            offlineServices: 1,
            offlineLoading: true,
            isReplayUntold: true,
          },
    [APP_OFFLINE_FETCH_INCREASE]: (state) => ({ ...state, offlineDone: (state.offlineDone ?? 0) + 1 }),
    [APP_OFFLINE_FETCH_FAIL_INC]: (state, { refused }) => ({
      ...state,
      offlineFail: (state.offlineFail ?? 0) + 1,
      offlineRefused: addRefused(state.offlineRefused, refused),
    }),
    [APP_OFFLINE_FETCH_FINISH]: (state) => {
      const offlineServices = Math.max(0, (state.offlineServices ?? 0) - 1);
      return { ...state, offlineServices, offlineLoading: offlineServices > 0 };
    },
    [APP_OFFLINE_TOLD]: (state) => ({ ...state, isReplayUntold: false }),
    // Whose entries they were, nobody else should read.
    [CLEAR_STATE]: (state) => ({ ...state, offlineRefused: [], isReplayUntold: false }),
    [APP_FORCE_SYNC]: (state) => ({ ...state, loading: true }),
    [APP_FORCE_SYNC_SUCCESS]: (state) => ({ ...state, loading: false }),
    [APP_FORCE_SYNC_FAILURE]: (state) => ({ ...state, loading: false }),
  },
  initialState,
);
