import { exitContext, hasIdentityChanged } from 'app/config/async-context';
import { runExclusively } from 'app/platform/run-exclusively';
import { getDeviceUserId } from 'app/services/device-user';
import { httpClient } from 'app/services/http-client';
import { isUnanswered } from 'app/services/http-errors';
import { forgetRefused, readRefused, type OfflineRequest } from 'app/services/outbox/queue';
import type { LateFailure, LateSilence, LateWrites } from 'app/services/outbox/send-late';
import { serviceOf } from 'app/services/outbox/written-record';
import { readLateWrite, type LateWrite } from './late-writes';
import { takeBackRefused } from './take-back-refused';
import { getAdvancements } from '../advancements/thunks';
import { hasPersonLeft } from '../identities';
import type { AppAction, AppThunk, RootState } from '../types';
import {
  APP_FORCE_SYNC,
  APP_FORCE_SYNC_FAILURE,
  APP_FORCE_SYNC_SUCCESS,
  APP_OFFLINE_FETCH_FAIL_INC,
  APP_OFFLINE_FETCH_FINISH,
  APP_OFFLINE_FETCH_INCREASE,
  APP_OFFLINE_FETCH_REQ,
  APP_OFFLINE_QUEUE_EMPTY,
  APP_OFFLINE_READ,
} from '../app/actions';
import { describeRefused } from './refused-entries';

/** Reads the viewed scout's advancements anew, so that the screens show what the services hold. */
export const forceSync = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: APP_FORCE_SYNC });
  try {
    if (!hasIdentityChanged()) await exitContext(() => dispatch(getAdvancements()));
    dispatch({ type: APP_FORCE_SYNC_SUCCESS });
  } catch {
    dispatch({ type: APP_FORCE_SYNC_FAILURE });
  }
};

interface ReplayOutcome {
  hasFailures: boolean;
  /** What scouts' records lack, though it shows on the screen. */
  refused: LateWrite[];
  /** How long what is left waits at least, in ms; nothing when nothing is left. */
  pause?: number;
}

/** A dialog that waits for a silent service can be closed after this time, in ms. */
const PATIENCE = 10_000;

/** Refusals from a time when he was away, or from another tab. */
const readUntold = async ({ app }: RootState, service: string): Promise<OfflineRequest[]> => {
  const refused = await readRefused(getDeviceUserId()).catch(() => []);
  return refused.filter((request) => serviceOf(request) === service && !app.toldRefusals?.includes(request.id));
};

/** The present screens tell users what became of their writes, also when they have begun or ceased to act as a member. */
const followPerson =
  (getState: () => RootState) =>
  <Result>(work: () => Result): Result =>
    hasIdentityChanged() && !hasPersonLeft(getState) ? exitContext(work) : work();

/** The network may lead nowhere, so the replay shows only once something was answered, and ends for the eye when nobody answers. */
const replayQueue =
  (service: string): AppThunk<Promise<ReplayOutcome>> =>
  async (send, getState) => {
    const forPerson = followPerson(getState);
    const dispatch = (action: AppAction): unknown => forPerson(() => send(action));
    const outcome: ReplayOutcome = { hasFailures: false, refused: [] };
    let queue: LateWrites;
    try {
      queue = await httpClient.fetchOffline(service);
    } catch {
      return outcome; // The records stay for a later replay.
    }
    const untold = await readUntold(forPerson(getState), service);
    const total = queue.total + untold.length;
    if (total === 0) dispatch({ type: APP_OFFLINE_QUEUE_EMPTY });
    let { notBefore = 0 } = queue;
    let answered = 0;
    let isShown = false;
    const finish = (): void => {
      if (isShown) dispatch({ type: APP_OFFLINE_FETCH_FINISH });
      isShown = false;
    };
    const count = (action: AppAction): void => {
      answered += 1;
      if (answered === 1) {
        dispatch({ type: APP_OFFLINE_FETCH_REQ, total });
        isShown = true;
      }
      dispatch(action);
    };
    const countRefusal = (request?: OfflineRequest, answer?: unknown): void => {
      const write = request && readLateWrite(request, answer);
      if (write) outcome.refused.push(write);
      outcome.hasFailures = true;
      count({ type: APP_OFFLINE_FETCH_FAIL_INC, refused: request && describeRefused(request, write), requestId: request?.id });
    };
    untold.forEach((request) => countRefusal(request, request.refusal?.body));
    for (const request of queue.fetchRequest) {
      const timer = setTimeout(finish, PATIENCE);
      try {
        await request;
        count({ type: APP_OFFLINE_FETCH_INCREASE });
      } catch (error) {
        const { queued, response } = error as Partial<LateFailure>;
        if (isUnanswered(error)) notBefore = Math.max(notBefore, (error as LateSilence).notBefore ?? 0);
        else countRefusal(queued, response?.body);
      }
      clearTimeout(timer);
      if (!getState().app.online) break;
    }
    finish();
    return { ...outcome, ...(answered < total ? { pause: Math.max(0, notBefore - Date.now()) } : {}) };
  };

/**
 * Sends what the person at the device recorded offline for one service: one request at a time and in its order, as long as
 * there is a network. Another tab that comes online at the same moment waits, and then finds the queue empty; another
 * person doesn't wait. Resolves how long what is left has to wait at least, in ms, or nothing.
 */
export const appOfflineFetch =
  (service: string): AppThunk<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    const forPerson = followPerson(getState);
    const { hasFailures, pause, refused } = await runExclusively(`offlineReplay ${service} ${getDeviceUserId()}`, () =>
      dispatch(replayQueue(service)),
    );
    if (hasFailures) {
      await forPerson(() => dispatch(takeBackRefused(refused)));
      await forPerson(() => dispatch(forceSync()));
    }
    return pause;
  };

/** Its user has closed the dialog: what it named needs no record any more. It names nothing before the end. */
export const readRefusals = (): AppThunk => (dispatch, getState) => {
  const { offlineLoading, toldRefusals: ids = [] } = getState().app;
  if (offlineLoading) return;
  if (ids.length > 0) forgetRefused(ids).catch(() => undefined);
  dispatch({ type: APP_OFFLINE_READ });
};
