/*
 * Reads the leadership history into the state, from the service or from storage, and lets each
 * source stand in for the other. If the service fails, the stored list is shown along with the
 * error; if storage has none, the service is asked.
 */
import { canFetch, fetchCanceled } from '../read-guard';
import type { AppAction, AppThunk } from '../types';
import * as types from './actions';
import * as service from './service';

/** Always asks the service, however fresh the list is. Never rejects. */
export const forceGetLeadershipHistory =
  (youthId: string): AppThunk<Promise<AppAction>> =>
  async (dispatch, getState) => {
    const { user } = getState();
    // An adult who views their own profile. The ids are compared as numbers, as one may be text; a
    // missing id becomes NaN and matches nothing.
    const isOwnRecord = user.isAdult === true && Number(user.selectedProfile) === Number(user.id);
    if (!canFetch(getState()) || isOwnRecord) {
      return dispatch({ type: types.GET_LEADERSHIP_HISTORY_CANCELED, userId: youthId, error: fetchCanceled });
    }
    dispatch({ type: types.GET_LEADERSHIP_HISTORY });
    try {
      const leadershipPositions = await service.getLeadershipHistory(youthId);
      return dispatch({ type: types.GET_LEADERSHIP_HISTORY_SUCCESS, leadershipPositions, userId: youthId });
    } catch (error) {
      // The state is read again, because it may have changed during the request. A list already in
      // memory makes the stored one unnecessary.
      const isUnread = !getState().leadership.histories?.[youthId];
      const leadershipPositions = isUnread ? await service.loadLeadershipHistory(youthId).catch(() => undefined) : undefined;
      // This has to come before the failure, because a success clears the error.
      if (leadershipPositions) dispatch({ type: types.LOAD_LEADERSHIP_HISTORY_SUCCESS, leadershipPositions, userId: youthId });
      return dispatch({ type: types.GET_LEADERSHIP_HISTORY_FAILURE, error });
    }
  };

/**
 * The name is put on a thunk made for this call, so `forceGetLeadershipHistory` itself stays
 * without it.
 */
export const getLeadershipHistory = (youthId: string): AppThunk<Promise<AppAction>> =>
  Object.assign(forceGetLeadershipHistory(youthId), { realName: types.LEADERSHIP_HISTORY_THUNK });

/** Reads the stored list. If there is none, asks the service without waiting for the answer. */
export const loadLeadershipHistory =
  (youthId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: types.LOAD_LEADERSHIP_HISTORY });
    try {
      const leadershipPositions = await service.loadLeadershipHistory(youthId);
      dispatch({ type: types.LOAD_LEADERSHIP_HISTORY_SUCCESS, leadershipPositions, userId: youthId });
    } catch {
      // `loading` is still on from the load. The request's success, failure or cancellation turns
      // it off, so no failure of the load is dispatched.
      void dispatch(forceGetLeadershipHistory(youthId));
    }
  };
