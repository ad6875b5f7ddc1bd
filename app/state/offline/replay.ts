import { exitContext, hasIdentityChanged } from 'app/config/async-context';
import { runExclusively } from 'app/platform/run-exclusively';
import { getDeviceUserId } from 'app/services/device-user';
import { httpClient } from 'app/services/http-client';
import { isRefusal } from 'app/services/http-errors';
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

/** Reads the viewed scout's advancements again, so that the screens show the services' data. */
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
  /** Refused changes that the screens still show. */
  refused: LateWrite[];
  /** The minimum time in ms until the remaining writes can be sent. Undefined if none are left. */
  pause?: number;
}

/** After this time in ms, the user can close a dialog that waits for a silent service. */
const PATIENCE = 10_000;

/** The services that have answered a write since the schedule last asked. */
const answering = new Set<string>();

/** Whether the service has answered a write since the last call, in any replay. */
export const hasAnswered = (service: string): boolean => answering.delete(service);

/** Refusals from while the user was away, or from another tab. */
const readUntold = async ({ app }: RootState, service: string): Promise<OfflineRequest[]> => {
  const refused = await readRefused(getDeviceUserId()).catch(() => []);
  return refused.filter((request) => serviceOf(request) === service && !app.toldRefusals?.includes(request.id));
};

/** Shows users the result of their writes on the present screens, even if they have begun or ceased to act as a member. */
const followPerson =
  (getState: () => RootState) =>
  <Result>(work: () => Result): Result =>
    hasIdentityChanged() && !hasPersonLeft(getState) ? exitContext(work) : work();

/**
 * Sends the writes for one service. The network may lead nowhere, so the progress only appears once the service has answered,
 * and ends on the screen when the service falls silent.
 */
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
        answering.add(service);
        count({ type: APP_OFFLINE_FETCH_INCREASE });
      } catch (error) {
        if (isRefusal(error)) {
          answering.add(service);
          countRefusal((error as LateFailure).queued, error.response.body);
        } else notBefore = Math.max(notBefore, (error as LateSilence).notBefore ?? 0);
      }
      clearTimeout(timer);
      if (!getState().app.online) break;
    }
    finish();
    return { ...outcome, ...(answered < total ? { pause: Math.max(0, notBefore - Date.now()) } : {}) };
  };

/**
 * Sends the late writes of the person at the device for one service, one at a time and in their order, as long as there is a
 * network. Another tab that comes online at the same moment waits, and then finds the queue empty. Another person doesn't wait.
 * Resolves with the minimum time in ms until the rest can be sent, or undefined if nothing is left.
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

/** The user has closed the dialog, so the refusals that it listed can be deleted. It lists none before the replay has ended. */
export const readRefusals = (): AppThunk => (dispatch, getState) => {
  const { offlineLoading, toldRefusals: ids = [] } = getState().app;
  if (offlineLoading) return;
  if (ids.length > 0) forgetRefused(ids).catch(() => undefined);
  dispatch({ type: APP_OFFLINE_READ });
};
