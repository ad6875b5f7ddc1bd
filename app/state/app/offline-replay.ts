import { runExclusively } from 'app/platform/run-exclusively';
import { httpClient } from 'app/services/http-client';
import { isUnanswered } from 'app/services/http-errors';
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

interface ReplayOutcome {
  hasFailures: boolean;
  /** Writes are left that nobody has answered. */
  isWaiting: boolean;
}

const NOTHING_SENT: ReplayOutcome = { hasFailures: false, isWaiting: false };

/** The network may lead nowhere, so the replay shows only once something was answered. */
const replayQueue = (): AppThunk<Promise<ReplayOutcome>> => async (dispatch, getState) => {
  let queue: Awaited<ReturnType<typeof httpClient.fetchOffline>>;
  try {
    queue = await httpClient.fetchOffline();
  } catch {
    return NOTHING_SENT; // The records stay for a later replay.
  }
  const { total } = queue;
  if (total === 0) return NOTHING_SENT;
  let answered = 0;
  const count = (type: typeof APP_OFFLINE_FETCH_INCREASE | typeof APP_OFFLINE_FETCH_FAIL_INC): void => {
    if (answered === 0) dispatch({ type: APP_OFFLINE_FETCH_REQ, total });
    answered += 1;
    dispatch({ type });
  };
  for (const request of queue.fetchRequest) {
    try {
      await request;
      count(APP_OFFLINE_FETCH_INCREASE);
    } catch (error) {
      if (isUnanswered(error)) break;
      count(APP_OFFLINE_FETCH_FAIL_INC);
    }
    if (!getState().app.online) break;
  }
  if (answered === 0) return { hasFailures: false, isWaiting: true };
  dispatch({ type: APP_OFFLINE_FETCH_FINISH });
  return { hasFailures: (getState().app.offlineFail ?? 0) > 0, isWaiting: answered < total };
};

/**
 * Sends what the person at the device recorded offline, one request at a time and in its order, and stops when the
 * network goes. Another tab that comes online at the same moment waits, and then finds the queue empty. Resolves whether
 * writes still wait.
 */
export const appOfflineFetch = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const { hasFailures, isWaiting } = await runExclusively('offlineReplay', () => dispatch(replayQueue()));
  if (hasFailures) await dispatch(forceSync());
  return isWaiting;
};
