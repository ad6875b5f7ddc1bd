import { runExclusively } from 'app/platform/run-exclusively';
import { httpClient } from 'app/services/http-client';
import { getAdvancements } from '../advancements/thunks';
import type { AppThunk } from '../types';
import {
  APP_FORCE_SYNC,
  APP_FORCE_SYNC_FAILURE,
  APP_FORCE_SYNC_SUCCESS,
  APP_OFFLINE_FETCH_FAIL_INC,
  APP_OFFLINE_FETCH_FINISH,
  APP_OFFLINE_FETCH_INCREASE,
  APP_OFFLINE_FETCH_REQ,
} from './actions';

/** Reads the viewed scout's advancements anew, so that the screens show what the services hold. */
export const forceSync = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: APP_FORCE_SYNC });
  try {
    await dispatch(getAdvancements());
    dispatch({ type: APP_FORCE_SYNC_SUCCESS });
  } catch {
    dispatch({ type: APP_FORCE_SYNC_FAILURE });
  }
};

/** Resolves whether anything failed. */
const replayQueue = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  let queue: Awaited<ReturnType<typeof httpClient.fetchOffline>>;
  try {
    queue = await httpClient.fetchOffline();
  } catch {
    return false; // The records stay for a later replay.
  }
  if (queue.total === 0) return false;
  dispatch({ type: APP_OFFLINE_FETCH_REQ, total: queue.total });
  for (const request of queue.fetchRequest) {
    try {
      await request;
      dispatch({ type: APP_OFFLINE_FETCH_INCREASE });
    } catch {
      dispatch({ type: APP_OFFLINE_FETCH_FAIL_INC });
    }
  }
  dispatch({ type: APP_OFFLINE_FETCH_FINISH });
  return (getState().app.offlineFail ?? 0) > 0;
};

/**
 * Sends what the signed-in user recorded offline, one request at a time and in its order. The client takes each record
 * out of the queue when it has been tried, so a stop in the middle neither loses nor repeats a write. Another tab that
 * comes online at the same moment waits, and then finds the queue empty.
 */
export const appOfflineFetch = (): AppThunk<Promise<void>> => async (dispatch) => {
  const hasFailures = await runExclusively('offlineReplay', () => dispatch(replayQueue()));
  if (hasFailures) await dispatch(forceSync());
};
