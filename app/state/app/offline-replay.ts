import { runExclusively } from 'app/platform/run-exclusively';
import { httpClient, type LateFailure } from 'app/services/http-client';
import { isUnanswered } from 'app/services/http-errors';
import { readLateWrite, type LateWrite } from '../advancements/late-writes';
import { takeBackRefused } from '../advancements/refused-writes';
import { getAdvancements } from '../advancements/thunks';
import type { AppAction, AppThunk } from '../types';
import {
  APP_FORCE_SYNC,
  APP_FORCE_SYNC_FAILURE,
  APP_FORCE_SYNC_SUCCESS,
  APP_OFFLINE_FETCH_FAIL_INC,
  APP_OFFLINE_FETCH_FINISH,
  APP_OFFLINE_FETCH_INCREASE,
  APP_OFFLINE_FETCH_REQ,
} from './actions';
import { describeRefused } from './refused-entries';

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
  /** What scouts' records lack, though it shows on the screen. */
  refused: LateWrite[];
  /** Writes are left that nobody has answered. */
  isWaiting: boolean;
}

/** The network may lead nowhere, so the replay shows only once something was answered. */
const replayQueue =
  (service: string): AppThunk<Promise<ReplayOutcome>> =>
  async (dispatch, getState) => {
    const outcome: ReplayOutcome = { hasFailures: false, refused: [], isWaiting: false };
    let queue: Awaited<ReturnType<typeof httpClient.fetchOffline>>;
    try {
      queue = await httpClient.fetchOffline(service);
    } catch {
      return outcome; // The records stay for a later replay.
    }
    const { total } = queue;
    let answered = 0;
    const count = (action: AppAction): void => {
      if (answered === 0) dispatch({ type: APP_OFFLINE_FETCH_REQ, total });
      answered += 1;
      dispatch(action);
    };
    for (const request of queue.fetchRequest) {
      try {
        await request;
        count({ type: APP_OFFLINE_FETCH_INCREASE });
      } catch (error) {
        if (!isUnanswered(error)) {
          const { queued, response } = error as Partial<LateFailure>;
          const write = queued && readLateWrite(queued, response?.body);
          if (write) outcome.refused.push(write);
          outcome.hasFailures = true;
          count({ type: APP_OFFLINE_FETCH_FAIL_INC, refused: queued && describeRefused(queued, write) });
        }
      }
      if (!getState().app.online) break;
    }
    if (answered > 0) dispatch({ type: APP_OFFLINE_FETCH_FINISH });
    return { ...outcome, isWaiting: answered < total };
  };

/**
 * Sends what the person at the device recorded offline for one service: one request at a time and in its order, as long as
 * there is a network. Another tab that comes online at the same moment waits, and then finds the queue empty. Resolves
 * whether writes still wait.
 */
export const appOfflineFetch =
  (service: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { hasFailures, isWaiting, refused } = await runExclusively(`offlineReplay ${service}`, () => dispatch(replayQueue(service)));
    if (hasFailures) {
      await dispatch(takeBackRefused(refused));
      await dispatch(forceSync());
    }
    return isWaiting;
  };
