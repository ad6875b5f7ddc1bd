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
  APP_OFFLINE_GONE,
  APP_OFFLINE_READ,
  APP_OFFLINE_TOLD,
  APP_STATE_SET_SUCCESS,
} from './actions';
import { addRefused } from '../offline/refused-entries';
import type { AppState } from './types';

export const initialState: AppState = { active: 'active', online: true, ...appConfig };

/** Replaces the progress and the refused entries of a user who has left, because nobody else may read them. */
export const NO_REPLAY: Partial<AppState> = {
  offlineTotal: 0,
  offlineDone: 0,
  offlineFail: 0,
  offlineServices: 0,
  offlineLoading: false,
  offlineRefused: [],
  toldRefusals: [],
  isReplayUntold: false,
};

export const appReducer = digestReducerObject<AppState>(
  {
    [APP_STATE_SET_SUCCESS]: (state, action) => ({ ...state, [action.state]: action.value }),
    // If another service answers during a replay, its writes join the totals. Earlier refusals stay until they are read.
    [APP_OFFLINE_FETCH_REQ]: (state, { total }) => {
      const { offlineLoading, offlineTotal = 0, offlineDone = 0, offlineFail = 0, offlineServices = 0 } = state;
      if (offlineLoading) return { ...state, offlineTotal: offlineTotal + total, offlineServices: offlineServices + 1 };
      const before = offlineFail > 0 ? { done: offlineDone, refused: state.offlineRefused } : { done: 0, refused: [] };
      return {
        ...state,
        offlineTotal: before.done + offlineFail + total,
        offlineDone: before.done,
        offlineRefused: before.refused,
        offlineServices: 1,
        offlineLoading: true,
        isReplayUntold: true,
      };
    },
    [APP_OFFLINE_FETCH_INCREASE]: (state) => ({ ...state, offlineDone: (state.offlineDone ?? 0) + 1 }),
    [APP_OFFLINE_FETCH_FAIL_INC]: (state, { refused, requestId }) => ({
      ...state,
      offlineFail: (state.offlineFail ?? 0) + 1,
      offlineRefused: addRefused(state.offlineRefused, refused),
      toldRefusals: requestId === undefined ? state.toldRefusals : [...(state.toldRefusals ?? []), requestId],
      // The user may have closed the dialog while no service answered.
      isReplayUntold: state.isReplayUntold || !state.offlineLoading,
    }),
    [APP_OFFLINE_FETCH_FINISH]: (state) => {
      const offlineServices = Math.max(0, (state.offlineServices ?? 0) - 1);
      return { ...state, offlineServices, offlineLoading: offlineServices > 0 };
    },
    [APP_OFFLINE_TOLD]: (state) => ({ ...state, isReplayUntold: false }),
    // Another dialog replaced this one before the user could read the refusals.
    [APP_OFFLINE_GONE]: (state) => ((state.offlineFail ?? 0) > 0 ? { ...state, isReplayUntold: true } : state),
    [APP_OFFLINE_READ]: (state) => ({ ...state, offlineFail: 0, offlineRefused: [], toldRefusals: [] }),
    [CLEAR_STATE]: (state) => ({
      ...state,
      ...NO_REPLAY,
      // A read for the user who has left can no longer reset this.
      loading: false,
      departures: (state.departures ?? 0) + 1,
    }),
    [APP_FORCE_SYNC]: (state) => ({ ...state, loading: true }),
    [APP_FORCE_SYNC_SUCCESS]: (state) => ({ ...state, loading: false }),
    [APP_FORCE_SYNC_FAILURE]: (state) => ({ ...state, loading: false }),
  },
  initialState,
);
