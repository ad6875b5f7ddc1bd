/*
 * Drives the replay of waiting writes through the real store, while a fake HTTP client hands out
 * queues whose requests succeed, are refused or get no answer. Some tests dispatch appOfflineFetch
 * directly and read the counters in the app state. Others only change the connectivity, the user
 * or the offline mode, and leave it to the schedule to start and repeat replays. All tests share
 * the store, so each begins with the state that the previous one left, and their order matters.
 */
import { waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { onConnectivityChange } from 'app/platform/connectivity';
import { httpClient } from 'app/services/http-client';
import { readRefused } from 'app/services/outbox/queue';
import { masqueradeSuccess } from '../authentication/actions';
import { SETTINGS_USER_UPDATE_SUCCESS } from '../settings/actions';
import { store } from '../store';
import { APP_OFFLINE_READ } from '../app/actions';
import { AppStateSupport } from '../app/app-state-support';
import { shouldTriggerOfflineSync } from './replay-schedule';
import { appOfflineFetch } from './replay';

jest.mock('app/services/storage', () => ({
  storage: { loadRecord: jest.fn(), saveRecord: jest.fn(), refetchHandlers: {} },
}));
jest.mock('app/services/http-client', () => ({ httpClient: { fetchOffline: jest.fn() } }));
jest.mock('app/config/retry-pauses', () => ({ FIRST_PAUSE: 20, longerPause: (pause: number) => 2 * pause }));
jest.mock('app/services/outbox/queue', () => ({
  ...jest.requireActual('app/services/outbox/queue'),
  readRefused: jest.fn(async () => []),
}));
jest.mock('app/services/outbox/waiting-writes', () => ({
  readWaitingServices: async () => ['service'],
  sendWaitingFirst: jest.fn(),
  setReplay: jest.fn(),
}));
jest.mock('app/platform/connectivity', () => ({ onConnectivityChange: jest.fn() }));
jest.mock('app/platform/screen-orientation', () => ({
  onOrientationChange: jest.fn(),
  lockPortrait: jest.fn(async () => undefined),
  unlockOrientation: jest.fn(async () => undefined),
}));

const fetchOffline = jest.mocked(httpClient.fetchOffline);
const refusal = { request: {}, response: { status: 400 } };
const queueOf = (...outcomes: boolean[]) => {
  const log: string[] = [];
  // A generator creates each request only when the replay's loop asks for it. An array of promises
  // would start them all at once, and the log couldn't show whether each was awaited.
  function* requests() {
    for (const [index, isGood] of outcomes.entries()) {
      log.push(`sent ${index}`);
      yield new Promise((resolve, reject) => {
        setTimeout(() => {
          log.push(`done ${index}`);
          if (isGood) resolve({});
          else reject(refusal);
        }, 1);
      });
    }
  }
  fetchOffline.mockResolvedValueOnce({ total: outcomes.length, fetchRequest: requests() } as never);
  return log;
};

let report: (isConnected: boolean) => void;
beforeAll(() => {
  jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() } as never);
  new AppStateSupport();
  // The constructor registers the connectivity handler, so it must run before the mock's first
  // call is read. Tests then play the network through `report`.
  report = jest.mocked(onConnectivityChange).mock.calls[0]?.[0] ?? fail();
});

test('sends one request at a time, continues after a failure and counts both results', async () => {
  const log = queueOf(true, false, true);
  await store.dispatch(appOfflineFetch('service'));
  expect(log).toEqual(['sent 0', 'done 0', 'sent 1', 'done 1', 'sent 2', 'done 2']);
  expect(store.getState().app).toMatchObject({ offlineTotal: 3, offlineDone: 2, offlineFail: 1, offlineLoading: false });
  // The failure made the application read the advancements again.
  expect(store.getState().app.loading).toBe(false);

  // Another service's success doesn't hide the failure from a user who is still reading.
  queueOf(true);
  // Unread results add up across services: 3 + 1 requests in total, 2 + 1 done, and still 1
  // failed.
  await store.dispatch(appOfflineFetch('other'));
  expect(store.getState().app).toMatchObject({ offlineTotal: 4, offlineDone: 3, offlineFail: 1 });

  store.dispatch({ type: APP_OFFLINE_READ });
  queueOf(true);
  await store.dispatch(appOfflineFetch('service'));
  expect(store.getState().app).toMatchObject({ offlineTotal: 1, offlineDone: 1, offlineFail: 0 });
});

test('changes nothing if the queue is empty or unreadable, or if the storage fails before a write is sent', async () => {
  const before = store.getState();
  fetchOffline.mockResolvedValueOnce({ total: 0, fetchRequest: [] } as never);
  await store.dispatch(appOfflineFetch('service'));
  fetchOffline.mockRejectedValueOnce(new Error('unreadable'));
  await store.dispatch(appOfflineFetch('service'));
  fetchOffline.mockResolvedValueOnce({ total: 1, fetchRequest: [Promise.reject(new Error('locked storage'))] } as never);
  // An error that isn't a refusal isn't counted, so 0 of 1 writes are answered. The result is a
  // pause of 0 ms instead of undefined, because the write is still waiting.
  expect(await store.dispatch(appOfflineFetch('service'))).toBe(0);
  expect(store.getState()).toBe(before);
});

test('starts a replay only if every condition is met', () => {
  const ready = { online: true, userLoadComplete: true };
  expect(shouldTriggerOfflineSync(ready)).toBe(true);
  for (const change of [
    { online: false },
    { userLoadComplete: undefined },
    { accountBlocked: true },
    { offlineLoading: true },
    { isOfflineModeEnabled: true },
  ]) {
    expect(shouldTriggerOfflineSync({ ...ready, ...change })).toBe(false);
  }
});

test('starts one replay for each change of connectivity or offline mode', async () => {
  // An empty queue leaves nothing to retry, so no retry timer adds to the calls counted below.
  fetchOffline.mockReset().mockResolvedValue({ total: 0, fetchRequest: [] } as never);
  const setOfflineMode = (isOfflineModeEnabled: boolean) =>
    store.dispatch({ type: SETTINGS_USER_UPDATE_SUCCESS, settings: { isOfflineModeEnabled } } as never);
  const replays = async () => {
    // The schedule starts a replay in a timer of 0 ms and first reads the waiting services, so the
    // call comes a little after the change.
    await new Promise((resolve) => setTimeout(resolve, 5));
    const count = fetchOffline.mock.calls.length;
    fetchOffline.mockClear();
    return count;
  };

  report(false);
  store.dispatch({ type: 'LOAD_USER_SUCCESS', user: { id: '42' } } as never);
  store.dispatch({ type: 'LOAD_USER_DATA_SUCCESS' });
  expect(await replays()).toBe(0);
  report(true);
  expect(await replays()).toBe(1);

  setOfflineMode(true);
  expect(store.getState().app.online).toBe(false);
  report(false);
  report(true);
  expect(store.getState().app.online).toBe(false);
  expect(await replays()).toBe(0);
  // `online` comes back without a new report. Two parts of the state change here, yet only one
  // replay may start.
  setOfflineMode(false);
  expect(store.getState().app.online).toBe(true);
  expect(await replays()).toBe(1);
});

test('shows users the result of their late writes while they act as another member', async () => {
  // Holds the reject function of each request under way, so the test decides when a try ends and
  // whom the user acts as at that moment.
  const answers: ((outcome: unknown) => void)[] = [];
  const actAs = (id: string) => store.dispatch(masqueradeSuccess({ user: { id, token: `token of ${id}` } } as never));
  const untilSent = async () => {
    while (answers.length === 0) await new Promise((resolve) => setTimeout(resolve, 1));
    return answers.shift() ?? fail();
  };
  const askedAs: unknown[] = [];
  fetchOffline.mockReset().mockImplementation(async () => {
    askedAs.push(store.getState().user.id);
    return { total: 1, notBefore: 0, fetchRequest: [new Promise((_, reject) => answers.push(reject))] as never };
  });
  store.dispatch({ type: 'LOAD_USER_SUCCESS', user: { id: '42', sessionId: '42', token: 'own' } } as never);
  store.dispatch({ type: 'LOAD_USER_DATA_SUCCESS' });

  // The first try gets no answer. The second starts while the user acts as one member, and ends while they act as another.
  (await untilSent())({ request: {}, response: { status: 503 } });
  // The retry follows after a pause of 20 ms, so this change comes before the second try.
  actAs('102');
  const refuse = await untilSent();
  actAs('103');
  refuse(refusal);
  await waitFor(() => expect(store.getState()).toMatchObject({ user: { id: '103' }, app: { offlineFail: 1, offlineLoading: false } }));
  expect(askedAs).toEqual(['42', '102']);
});

test('waits ever longer for a service that answers nothing, and begins again with the first pause after an answer', async () => {
  const told = { id: 'told', input: 'service', init: { method: 'PUT', body: '{}' }, refusal: {} };
  // The first two tries are silent and wait 20 and 40 ms. The third counts an older refusal, but
  // that is no new answer from the service, so the pause grows to 80. The 200 in the fourth resets
  // it to 20, and the fifth waits 40. The 400 in the sixth resets it again, since a refusal is an
  // answer too. The seventh leaves nothing to send, so seven replays set six timers.
  const replays: { answers: (number | 'full storage')[]; refusedBefore?: object[] }[] = [
    { answers: [503] },
    { answers: [503] },
    { answers: ['full storage', 503], refusedBefore: [told] },
    { answers: [200, 503] },
    { answers: [503] },
    { answers: [400, 503] },
    { answers: [200] },
  ];
  function* requests(answers: (typeof replays)[number]['answers']) {
    for (const status of answers) {
      const failure = status === 'full storage' ? new Error(status) : { request: {}, response: { status } };
      yield status === 200 ? Promise.resolve() : Promise.reject(failure);
    }
  }
  const timers = jest.spyOn(global, 'setTimeout');
  await new Promise<void>((resolve) => {
    fetchOffline.mockReset().mockImplementation(async () => {
      const { answers, refusedBefore = [] } = replays.shift() ?? fail();
      // The sixth timer starts the seventh replay, so every expected pause has been recorded by
      // now.
      if (replays.length === 0) resolve();
      jest.mocked(readRefused).mockResolvedValueOnce(refusedBefore as never);
      return { total: answers.length, notBefore: 0, fetchRequest: requests(answers) } as never;
    });
    // Going offline and back makes the schedule drop its old retries, so the pauses begin with the
    // first one.
    report(false);
    report(true);
  });
  // The schedule passes the service's name to its retry timers as a third argument, which tells
  // them from other timers.
  const pauses = (timers.mock.calls as unknown[][]).filter(([, , service]) => service === 'service').map(([, pause]) => pause);
  timers.mockRestore();
  expect(pauses).toEqual([20, 40, 80, 20, 40, 20]);
});
