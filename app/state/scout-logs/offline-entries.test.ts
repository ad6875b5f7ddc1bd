/*
 * Runs the scout-log thunks on a Redux store against a fake service, and checks what is shown and
 * sent when the network, the service or the device's storage fails. A test creates a store with
 * `start`, saves or deletes entries, and sends the queue with `replay`. `rows` is what the service
 * holds and `calls` the changes it was asked for, while `isBroken` and `losesAnswer` choose the
 * failure. A second `start` gives a fresh state on the same device storage, like a restart of the
 * app.
 */
import { waitFor } from '@testing-library/react-native';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { bindStore } from 'app/config/store-access';
import { StorageKey } from 'app/config/storage-keys';
import { keyValueStore } from 'app/platform/key-value-store';
import { httpClient } from 'app/services/http-client';
import { setLateWriteChecks } from 'app/services/outbox/late-write-checks';
import { readQueue, readRefused } from 'app/services/outbox/queue';
import { setSessionCheck } from 'app/services/session-check';
import { LocalStorage, storage } from 'app/services/storage';
import { lateWriteChecks } from '../offline/late-write-checks';
import { loadFetchDate, setFetchDate } from '../middleware/expiration';
import { globalReducer } from '../root-reducer';
import type { AppDispatch, RootState } from '../types';
import { addLogRefetchHandlers } from './refetch-handler';
import { getLogEntries, getLogSummary } from './selectors';
import type { LogForm } from './service';
import { deleteScoutLogs, getScoutLogs, loadScoutLogs, setScoutLogs } from './thunks';

jest.mock('app/platform/key-value-store');

setLateWriteChecks(lateWriteChecks);

interface Row {
  id: number;
  [field: string]: unknown;
}

/** The service: a list of hikes. */
let rows: Row[];
/**
 * Only requests that change something are noted, in order and even if they fail, for example 'POST
 * /scoutLogs/hikingLogs'.
 */
let calls: string[];
let isBroken = false;
/** Loses all answers, or only those to one method. */
let losesAnswer: boolean | string = false;

const serve = (method: string, path: string, body: object): unknown => {
  const id = Number(path.split('/').at(-1));
  // The id is computed before the row is added, so the first new entry beside 'Ridge' gets 100 + 1
  // = 101.
  if (method === 'POST') rows.push({ ...body, id: 100 + rows.length });
  if (method === 'PUT') rows = rows.map((row) => (row.id === id ? { ...row, ...body } : row));
  if (method === 'DELETE') rows = rows.filter((row) => row.id !== id);
  if (method === 'POST') return rows.at(-1);
  const miles = rows.reduce((sum, row) => sum + Number(row.miles), 0);
  return { hikingLogs: rows, percentCompleteTowardGoal: `${miles}%`, totalNumberOfMiles: String(miles) };
};

/**
 * Logs in user '1' and opens scout '42'. Each call creates a new store, while the device storage
 * and the queue in it carry over.
 */
const start = (online = true) => {
  const store = createStore(globalReducer, applyMiddleware(thunk as never, loadFetchDate as never, setFetchDate as never)) as unknown as {
    dispatch: AppDispatch;
    getState: () => RootState;
  };
  bindStore(store as never);
  addLogRefetchHandlers(store.dispatch);
  store.dispatch({ type: 'LOGIN_USER_SUCCESS', id: '1', token: 'token' } as never);
  // Writes into the current state object without an action, so no reducer runs. The state is
  // looked up at each call, because an action may have replaced it.
  const setOnline = (value: boolean) => Object.assign(store.getState().app, { online: value });
  Object.assign(store.getState().user, { selectedProfile: '42' });
  setOnline(online);
  const shown = () => getLogEntries(store.getState(), 'hiking').map(({ location, miles }) => `${location} ${miles}`);
  const summary = () => getLogSummary(store.getState(), 'hiking');
  const entry = (place: number) => getLogEntries(store.getState(), 'hiking')[place] as unknown as LogForm;
  return { ...store, setOnline, shown, summary, entry };
};

const replay = async () => {
  // The next request is taken only after the last one has settled. A rejection ends the loop and
  // reaches the test.
  for (const sent of (await httpClient.fetchOffline()).fetchRequest) await sent;
};

/** Forgets what is only in memory. */
const restart = () => Object.assign(storage, { opening: undefined }, new LocalStorage(storage['settings']));

/** Returns a function that makes room again. */
const fillDevice = () => {
  const write = jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('QuotaExceededError'));
  return () => write.mockRestore();
};

const hike = (location: string, miles: number) => ({ location, miles, completedDate: '2024-05-05', comments: '' });

// `losesAnswer` is not reset here, so a test that sets it must set it back.
beforeEach(async () => {
  await storage.clearKey(StorageKey.scoutLogsHiking.key);
  await storage.clearKey(StorageKey.lostAttempts.key);
  rows = [{ id: 7, location: 'Ridge', miles: '20', completedDate: '2024-05-01', comments: '' }];
  calls = [];
  isBroken = false;
  setSessionCheck(async () => undefined);
  global.fetch = (async (url: string, { method, body }: { method: string; body?: string }) => {
    const path = String(url).replace(/^.*\/youth\/42/, '');
    if (method !== 'GET') calls.push(`${method} ${path}`);
    // Looked up before `serve` removes the row. Afterwards, even a first deletion would look like
    // one of a missing entry.
    const isGone = method === 'DELETE' && !rows.some(({ id }) => path.endsWith(`/${id}`));
    const answer = isBroken ? undefined : serve(method, path, JSON.parse(body ?? '{}') as object);
    // Thrown after `serve`, so the change is stored although the caller learns nothing. With
    // `isBroken` as well, the request counts as never arrived: nothing is stored and no answer
    // comes.
    if (losesAnswer === true || losesAnswer === method) throw new TypeError('Network request failed');
    return { status: isBroken ? 500 : isGone ? 404 : 200, headers: new Headers(), text: async () => JSON.stringify(answer ?? {}) };
  }) as never;
});

test('shows an offline entry with its totals at once and after a restart, and sends it once as last edited', async () => {
  const first = start();
  await first.dispatch(getScoutLogs('42', 'hiking'));
  first.setOnline(false);
  expect(await first.dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5)))).toBe('waiting');
  expect(first.shown()).toEqual(['Lake 5', 'Ridge 20']);
  expect(first.summary()).toEqual({ locationsCount: 2, entriesAmount: 2, progress: 25, total: [{ unit: 'miles', amount: 25 }] });

  const second = start(false);
  await second.dispatch(loadScoutLogs('42', 'hiking'));
  expect(second.shown()).toEqual(['Lake 5', 'Ridge 20']);
  // This entry still waits, so `changeQueued` rewrites its request and no PUT is added. 'Ridge' is
  // already on the service, so its change below gets a request of its own.
  await second.dispatch(setScoutLogs('42', 'hiking', 'update', { ...second.entry(0), miles: 6.5 }));
  await second.dispatch(setScoutLogs('42', 'hiking', 'update', { ...second.entry(1), location: 'Ridge trail' }));
  expect(second.shown()).toEqual(['Lake 6.5', 'Ridge trail 20']);
  expect(calls).toEqual([]);

  const formOpenedOffline = second.entry(0);
  second.setOnline(true);
  await replay();
  await replay();
  await second.dispatch(getScoutLogs('42', 'hiking'));
  expect(calls).toEqual(['POST /scoutLogs/hikingLogs', 'PUT /scoutLogs/hikingLogs/7']);
  expect(second.entry(0)).toMatchObject({ id: 101, miles: 6.5 });
  expect(second.entry(0).waiting).toBeUndefined();

  // The form was open while the entry was sent. Its changes must go to the entry that the service created.
  await second.dispatch(setScoutLogs('42', 'hiking', 'update', { ...formOpenedOffline, comments: 'Sunny' }));
  // The request has left the queue, so `changeQueued` finds nothing and `update` looks for the
  // sent entry in the service's list. That gives id 101 in place of the form's own.
  expect(calls.at(-1)).toBe('PUT /scoutLogs/hikingLogs/101');
  expect(rows).toHaveLength(2);
});

test('shows an entry that is sent while the log is being read, or after that and a restart', async () => {
  const first = start(false);
  await first.dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5)));
  const second = start();
  const answer = global.fetch;
  let isSentMeanwhile = true;
  // Delays the first reading: its text is taken while only 'Ridge' exists, then the replay stores
  // 'Lake', and only then does the reader get the old list.
  global.fetch = (async (url: string, init: { method: string }) => {
    const given = await answer(url, init);
    const text = await given.text();
    if (init.method === 'GET' && isSentMeanwhile) {
      // Cleared before the replay, so that a GET during it or afterwards gets a plain answer.
      isSentMeanwhile = false;
      await replay();
    }
    return { ...given, text: async () => text };
  }) as never;
  await second.dispatch(getScoutLogs('42', 'hiking'));
  // The request was queued before the reading and gone after it, so `fetchBesideQueue` has to read
  // again. The first answer alone would lack 'Lake'.
  expect(second.entry(0)).toMatchObject({ id: 101, miles: 5 });

  second.setOnline(false);
  await second.dispatch(setScoutLogs('42', 'hiking', 'update', { ...second.entry(0), miles: 6 }));
  second.setOnline(true);
  // The change to 6 miles still waits, so the stored copy has 5 miles and is marked as due. The
  // third store must therefore fetch the log again to show 6.
  await second.dispatch(getScoutLogs('42', 'hiking'));
  await replay();
  const third = start();
  await third.dispatch(loadScoutLogs('42', 'hiking'));
  await waitFor(() => expect(third.shown()).toEqual(['Lake 6', 'Ridge 20']));
});

test('never sends an entry that was deleted before it was sent', async () => {
  const { dispatch, entry, shown } = start(false);
  await dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5)));
  // The id belongs to a waiting entry, so the deletion takes the request out of the queue and asks
  // the service nothing.
  await dispatch(deleteScoutLogs('42', 'hiking', entry(0).id as string));
  expect(shown()).not.toContain('Lake 5');
  await replay();
  expect(calls).toEqual([]);
});

test('does not send an entry again when its answer got lost', async () => {
  const { dispatch, setOnline } = start(false);
  await dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5)));
  setOnline(true);
  losesAnswer = true;
  await replay().catch(() => undefined);
  losesAnswer = false;
  // The second replay finds the entry in the service's list and drops the request instead of
  // sending it.
  await replay();
  expect(calls).toEqual(['POST /scoutLogs/hikingLogs']);
  expect((await httpClient.fetchOffline()).total).toBe(0);
});

test.each(['stays full', 'has room again'])('sends an entry once if its answer got lost on a full device, which then %s', async (end) => {
  const { dispatch } = start(false);
  await dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5)));
  const makeRoom = fillDevice();
  // Only the POST goes unanswered at first. In the second replay no request gets an answer, so the
  // service can't tell whether the entry arrived, and it must not be sent again on a guess.
  losesAnswer = 'POST';
  await expect(replay()).rejects.toBeDefined();
  if (end === 'has room again') makeRoom();
  losesAnswer = true;
  await expect(replay()).rejects.toBeDefined();
  losesAnswer = false;
  // What was known in memory is gone, so the last replay depends on the device and the service.
  restart();
  await replay();
  // Needed if the device stayed full, since the mock would otherwise last into the next test.
  makeRoom();
  expect(calls).toEqual(['POST /scoutLogs/hikingLogs']);
  expect((await httpClient.fetchOffline()).total).toBe(0);
});

test('creates an entry once that is entered again on a full device because the first answer got lost', async () => {
  const { dispatch } = start();
  const makeRoom = fillDevice();
  losesAnswer = true;
  await expect(dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5)))).rejects.toBe('defaultError');
  losesAnswer = false;
  await dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5)));
  makeRoom();
  expect(rows).toHaveLength(2);
});

test('sends an entry like an older one that the device had no room for at first', async () => {
  const { dispatch } = start(false);
  const again = { ...hike('Ridge', 20), completedDate: '2024-05-01' };
  const makeRoom = fillDevice();
  await expect(dispatch(setScoutLogs('42', 'hiking', 'create', again, 'form'))).rejects.toBe('defaultError');
  makeRoom();
  // The entry equals row 7 in place, miles and date. The failed attempt was forgotten because it
  // can't have been sent offline, so row 7 isn't taken for it and a second 'Ridge' is created.
  await dispatch(setScoutLogs('42', 'hiking', 'create', again, 'form'));
  await replay();
  expect(rows.map(({ location }) => location)).toEqual(['Ridge', 'Ridge']);
});

test('tells about a refused entry after a restart, even if the device had no room for the refusal', async () => {
  const { dispatch } = start(false);
  await dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5)));
  const makeRoom = fillDevice();
  global.fetch = (async () => ({ status: 400, headers: new Headers(), text: async () => '{}' })) as never;
  await expect(replay()).rejects.toMatchObject({ response: { status: 400 } });
  restart();
  makeRoom();
  await expect(replay()).rejects.toMatchObject({ response: { status: 400 } });
  expect(await readRefused('1')).toHaveLength(1);
});

// The columns are the change, whether the entry reached the service, the rows at the end and the
// last changing request. An entry that never arrived and is then deleted needs no request, so the
// last call there is still the POST that failed.
test.each([
  ['edited', 'arrived', ['Ridge 20', 'Lake 6'], 'PUT /scoutLogs/hikingLogs/101'],
  ['edited', 'did not arrive', ['Ridge 20', 'Lake 6'], 'POST /scoutLogs/hikingLogs'],
  ['deleted', 'arrived', ['Ridge 20'], 'DELETE /scoutLogs/hikingLogs/101'],
  ['deleted', 'did not arrive', ['Ridge 20'], 'POST /scoutLogs/hikingLogs'],
])('applies the last change to an entry that is %s offline after it %s without an answer', async (change, way, expected, lastCall) => {
  const { dispatch, entry, setOnline, shown } = start(false);
  await dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5)));
  losesAnswer = true;
  isBroken = way !== 'arrived';
  await replay().catch(() => undefined);
  losesAnswer = false;
  isBroken = false;
  // An entry that has arrived must not appear beside its waiting copy.
  setOnline(true);
  await dispatch(getScoutLogs('42', 'hiking'));
  expect(shown()).toEqual(['Lake 5', 'Ridge 20']);
  setOnline(false);
  if (change === 'edited') await dispatch(setScoutLogs('42', 'hiking', 'update', { ...entry(0), miles: 6 }));
  else await dispatch(deleteScoutLogs('42', 'hiking', entry(0).id as string));
  expect(shown()).toEqual(change === 'edited' ? ['Lake 6', 'Ridge 20'] : ['Ridge 20']);
  setOnline(true);
  // If the service can't say what it has, it is asked again.
  isBroken = true;
  await expect(replay()).rejects.toBeDefined();
  isBroken = false;
  await replay();
  expect(rows.map(({ location, miles }) => `${location} ${miles}`)).toEqual(expected);
  expect(calls.at(-1)).toBe(lastCall);
});

test('sends two equal entries that were both intended, whichever answer gets lost', async () => {
  const { dispatch } = start(false);
  for (const draft of ['one', 'other']) await dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5), draft));
  const { fetchRequest } = await httpClient.fetchOffline();
  await fetchRequest.next().value;
  losesAnswer = true;
  isBroken = true;
  await expect(fetchRequest.next().value).rejects.toBeDefined();
  losesAnswer = false;
  isBroken = false;
  await replay();
  // The first 'Lake' on the service belongs to the first request. Taking it as proof for the
  // second would leave two rows instead of three.
  expect(rows.map(({ location }) => location)).toEqual(['Ridge', 'Lake', 'Lake']);
});

test('keeps two equal entries apart that an earlier version has tried to send', async () => {
  const { dispatch } = start(false);
  for (const draft of ['one', 'other']) await dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5), draft));
  const { key } = StorageKey.offlineRequests;
  for (const { id, input, init, userId } of await readQueue('1')) {
    await storage.saveRecord({ key, id, data: { id, input, init, userId, isTried: true } });
  }
  // One of the two has arrived. It may account for only one request, so the other must still be
  // sent, which makes three rows.
  rows.push({ id: 100, ...hike('Lake', 5) });
  await replay();
  expect(rows.map(({ location }) => location)).toEqual(['Ridge', 'Lake', 'Lake']);
});

test('changes an entry whose answer got lost while online, instead of creating it again', async () => {
  const { dispatch } = start();
  const first = hike('Lake', 5);
  losesAnswer = true;
  await expect(dispatch(setScoutLogs('42', 'hiking', 'create', first, 'form'))).rejects.toBe('defaultError');
  losesAnswer = false;
  // The same draft links both attempts. `create` looks for the entry as first sent, with 5 miles,
  // and then changes that row to 6.
  await dispatch(setScoutLogs('42', 'hiking', 'create', { ...first, miles: 6 }, 'form'));
  expect(rows.map(({ location, miles }) => [location, miles])).toEqual([
    ['Ridge', '20'],
    ['Lake', '6'],
  ]);

  // An equal entry that existed before is a different one.
  await dispatch(getScoutLogs('42', 'hiking'));
  // The reading before has put 'Lake' with id 101 among the known entries. The failed attempt
  // stores nothing, so the next one must not match 101 and has to create a third row.
  isBroken = true;
  await expect(dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 6)))).rejects.toBe('defaultError');
  isBroken = false;
  await dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 6)));
  expect(rows).toHaveLength(3);

  // An entry that is entered again in another form is the same one.
  losesAnswer = true;
  await expect(dispatch(setScoutLogs('42', 'hiking', 'create', hike('Meadow', 3)))).rejects.toBe('defaultError');
  losesAnswer = false;
  await dispatch(setScoutLogs('42', 'hiking', 'create', hike('Meadow', 3)));
  expect(rows).toHaveLength(4);
});

test.each([
  ['arrived', true, hike('Lake', 5)],
  ['did not arrive, although an equal one existed before', false, { ...hike('Ridge', 20), completedDate: '2024-05-01' }],
])('stores an entry only once when it %s and is saved again offline', async (_, hasArrived, form) => {
  const { dispatch, setOnline } = start();
  // Reading first makes row 7 a known entry, so in the second case the equal 'Ridge' isn't taken
  // for the lost one.
  await dispatch(getScoutLogs('42', 'hiking'));
  losesAnswer = true;
  isBroken = !hasArrived;
  await expect(dispatch(setScoutLogs('42', 'hiking', 'create', form, 'form'))).rejects.toBe('defaultError');
  losesAnswer = false;
  isBroken = false;
  setOnline(false);
  // Offline, the service can't be asked. The request is queued with what was sent before, and the
  // check follows in the replay: 'Lake' is found and not sent again, while the second 'Ridge' is
  // sent.
  await dispatch(setScoutLogs('42', 'hiking', 'create', form, 'form'));
  setOnline(true);
  await replay();
  expect(rows.map(({ location }) => location)).toEqual(['Ridge', form.location]);
});

test('removes an entry whose deletion got no answer, and accepts deleting it again', async () => {
  const { dispatch, getState, shown } = start();
  await dispatch(getScoutLogs('42', 'hiking'));
  // Only the answer to the deletion is lost, so the log can still be read: the failure is
  // reported, yet the entry is gone.
  losesAnswer = 'DELETE';
  await dispatch(deleteScoutLogs('42', 'hiking', 7));
  losesAnswer = false;
  expect(getState().scoutLogs.hiking?.error).toBe('deleteScoutLogsFailed');
  expect(shown()).toEqual([]);
  // The service answers 404 now, which `ensureGone` accepts as a deletion.
  await dispatch(deleteScoutLogs('42', 'hiking', 7));
  expect(getState().scoutLogs.hiking).toMatchObject({ saved: true, error: null });
});

test('keeps the entries on the screen after a failure, and never shows them for another scout', async () => {
  const { dispatch, getState, shown } = start();
  await dispatch(getScoutLogs('42', 'hiking'));
  isBroken = true;
  await dispatch(getScoutLogs('42', 'hiking'));
  expect(getState().scoutLogs.hiking).toMatchObject({ loading: false, error: 'getScoutLogsFailed' });
  await expect(dispatch(setScoutLogs('42', 'hiking', 'create', hike('Lake', 5)))).rejects.toBe('defaultError');
  await dispatch(deleteScoutLogs('42', 'hiking', 7));
  expect(getState().scoutLogs.hiking).toMatchObject({ saving: false, saved: false, error: 'deleteScoutLogsFailed' });
  expect(shown()).toEqual(['Ridge 20']);

  // The entries still belong to '42' in the state; the selectors hide them as soon as the viewed
  // scout differs.
  Object.assign(getState().user, { selectedProfile: '43' });
  expect(shown()).toEqual([]);
  isBroken = false;
  // An answer for the scout who is no longer viewed.
  await dispatch(getScoutLogs('42', 'hiking'));
  // The late answer ends `loading`, but its content is dropped.
  expect(shown()).toEqual([]);
  expect(getState().scoutLogs.hiking?.loading).toBe(false);
});
