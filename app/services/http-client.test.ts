/*
 * Drives `httpClient` through a fake `fetch`, with queued writes kept in an in-memory key-value
 * store and the app state in one mutable object. Tests steer it by changing that state, the
 * session check, the replay function and the late-write checks. `beforeEach` restores the main
 * parts of the state and the session check, while a replay function or late-write check stays
 * until a test sets another. The first tests cover single requests; the `late writes` group queues
 * writes, replays them with `replayAll` and reads order and headers from the calls of `fetch`.
 */
import { bindStore } from 'app/config/store-access';
import type { KeyValueStore } from 'app/platform/key-value-store.types';
import { captureApiError } from './error-reporting';
import { generateAPIError, httpClient } from './http-client';
import { setLateWriteChecks } from './outbox/late-write-checks';
import { changeQueued, dropQueueOf, forgetRefused, readQueue, readRefused } from './outbox/queue';
import { setSessionCheck } from './session-check';
import { sendWaitingFirst, setReplay } from './outbox/waiting-writes';

/**
 * Jest hoists `jest.mock` above the other statements and lets its factory use outside variables
 * only if their names start with `mock`. The functions below read the map when they are called,
 * after it has been created.
 */
const mockEntries = new Map<string, string>();
jest.mock('app/platform/key-value-store', () => ({
  keyValueStore: {
    keys: async () => [...mockEntries.keys()],
    // A missing key gives null in its own place, so the values still line up with the keys that
    // were asked for.
    getMany: async (keys) => keys.map((key) => mockEntries.get(key) ?? null),
    set: async (key, value) => void mockEntries.set(key, value),
    removeMany: async (keys) => keys.forEach((key) => mockEntries.delete(key)),
  } satisfies KeyValueStore,
}));
// The real filter functions stay in place, and only the sending of the report is replaced.
jest.mock('./error-reporting', () => ({ ...jest.requireActual('./report-filters'), captureApiError: jest.fn() }));

const URL = 'https://services.test/esb/advancements/youth/7/ranks/2/requirements';
/**
 * `getState` hands out this same object, so a change made in the middle of a request is seen by
 * the next read of the state.
 */
const state = {
  app: { online: true, environment: 'production' },
  nativeNav: { root: 'main' },
  settings: { user: { isOfflineModeEnabled: false } },
  user: { id: 1, token: 'old-token' },
};
const dispatch = jest.fn();
const fetchMock = jest.fn<Promise<unknown>, [string, Record<string, unknown> & { headers: Record<string, string> }]>();

const answer = (status: number, text: string) => ({
  status,
  statusText: '',
  url: URL,
  headers: new Headers(),
  // Unlike the body of a real Response, this text can be read repeatedly, so one answer can serve
  // several calls.
  text: async () => text,
});

beforeEach(() => {
  // This clears the recorded calls but not the implementations. The default answer is therefore
  // set again below, and a `mockImplementationOnce` left unused by one test would answer a call in
  // the next.
  jest.clearAllMocks();
  mockEntries.clear();
  bindStore({ getState: () => state, dispatch, subscribe: () => () => undefined });
  setSessionCheck(async () => undefined);
  Object.assign(state.user, { id: 1, token: 'old-token' });
  Object.assign(state.app, { online: true });
  state.settings.user.isOfflineModeEnabled = false;
  globalThis.fetch = fetchMock as unknown as typeof fetch;
  fetchMock.mockImplementation(async () => answer(200, '{"ok":true}'));
});
afterEach(() => jest.useRealTimers());

test('sends the token that the session check has just renewed', async () => {
  // The token changes during the check, so the header is right only if the token is read after the
  // check has finished.
  setSessionCheck(async () => {
    state.user.token = 'new-token';
  });
  // Unencoded, the `&` and `=` inside the value would start a second parameter. `x & y=z` has to
  // arrive as `x%20%26%20y%3Dz`.
  const query = { a: 'x & y=z', b: 1 };
  expect((await httpClient.get(URL, query, { headers: { Accept: 'text' }, timeout: 5 })).body).toEqual({ ok: true });
  // `timeout` is an option for the client itself, so the comparison fails if it is handed on to
  // `fetch`.
  expect(fetchMock).toHaveBeenCalledWith(`${URL}?a=x%20%26%20y%3Dz&b=1`, {
    method: 'GET',
    credentials: 'omit',
    headers: { Authorization: 'Bearer new-token', Accept: 'text' },
  });
  // Header names ignore case, so `fetch` would join `authorization` and `Authorization` into one
  // value. The caller's spelling must therefore suppress the default header, and its value must
  // stay as given, including both spaces.
  await httpClient.post(URL, {}, { headers: { authorization: 'Bearer  own' } });
  expect(fetchMock.mock.lastCall?.[1]).toMatchObject({ body: '{}', headers: { authorization: 'Bearer  own' } });
  expect(fetchMock.mock.lastCall?.[1].headers).not.toHaveProperty('Authorization');
});

// Parsing an empty text throws a SyntaxError just as parsing a page does. Both rows therefore fail
// despite a status of 204 or 200, and their reports show 110 instead of that status.
test.each([
  ['an error status', answer(400, '{"code":"C4"}'), { status: 400, body: { code: 'C4' } }, 'POST 400: ranks/user/requirements  Code: C4'],
  ['an empty body', answer(204, ''), { parseError: expect.any(SyntaxError) }, 'POST 110: ranks/user/requirements '],
  ['a page instead of JSON', answer(200, '<html>'), { parseError: expect.any(SyntaxError) }, 'POST 110: ranks/user/requirements '],
])('rejects with the details of the request after %s, and reports it once without secrets', async (_, response, expected, report) => {
  fetchMock.mockResolvedValue(response);
  const error = await httpClient.post(`${URL}?SessionToken=s3cret`, { a: 1 }).catch((reason: unknown) => reason);
  expect(error).toMatchObject({ request: { method: 'POST' }, requestBody: { a: 1 }, response: expected });
  expect(JSON.stringify(error)).not.toContain('old-token');
  expect(generateAPIError(error, 'saveFailed').message).toBe('saveFailed');
  expect(captureApiError).toHaveBeenCalledTimes(1);
  const [message, context] = jest.mocked(captureApiError).mock.lastCall ?? [];
  expect(message).toBe(`[API] ${report}`);
  // The address has `s3cret` in its query and the request carries the token in a header, so
  // copying either one unchanged into the context fails here.
  expect(JSON.stringify(context)).not.toMatch(/old-token|s3cret/);
});

test('times out each request after its own limit, even while an answer is arriving', async () => {
  jest.useFakeTimers();
  // The status arrives at once but the body never does, so the limit has to cover the reading of
  // the text as well.
  fetchMock.mockResolvedValue({ ...answer(200, ''), text: () => new Promise(() => undefined) });
  const outcomes = [1000, 2000].map((timeout) => httpClient.get(URL, {}, { timeout }).catch((error: unknown) => error));
  await jest.advanceTimersByTimeAsync(2000);
  const errors = await Promise.all(outcomes);
  // Both requests run side by side, and each error must name its own threshold, so they can't
  // share one timer or limit.
  expect(errors).toMatchObject([1000, 2000].map((threshold) => ({ response: { status: 110, __timeoutInfo: { threshold } } })));
  // A timeout brings its own message, whereas other failures keep the one passed by the caller,
  // such as `saveFailed` above.
  expect(generateAPIError(errors[0], 'loadFailed').message).toBe('timeOut');
});

test('sends nothing without a valid session, and opens the login screen', async () => {
  // The check rejects without a reason, so the expected message has to come from the client.
  setSessionCheck(() => Promise.reject());
  await expect(httpClient.get(URL)).rejects.toThrow('Unable to refresh session');
  expect(fetchMock).not.toHaveBeenCalled();
  expect(dispatch).toHaveBeenCalledWith({ type: 'SET_NAV_ROOT_SUB_ROUTE', root: 'login', subRoute: 'LoginBlocked' });
});

test('does not renew the session while the login screen asks for the password', async () => {
  const check = jest.fn(async () => undefined);
  setSessionCheck(check);
  Object.assign(state.user, { token: null });
  state.nativeNav.root = 'login';
  await expect(httpClient.get(URL)).rejects.toThrow('Unable to refresh session');
  // `beforeEach` doesn't restore the navigation root, so it is put back here for the following
  // tests.
  state.nativeNav.root = 'main';
  expect(check).not.toHaveBeenCalled();
});

test('refuses reads in offline mode only while there is no network', async () => {
  state.settings.user.isOfflineModeEnabled = true;
  // A read is refused only if offline mode is on and `online` is false. Here just the first holds,
  // so the request goes out.
  await httpClient.get(URL);
  state.app.online = false;
  await expect(httpClient.get(URL)).rejects.toEqual({ message: 'app is offline' });
});

describe('late writes', () => {
  // The posts all start at once, so their order depends on the queue. The `own` header is there to
  // show that a caller's authorization isn't stored either.
  const queue = (names: string[]) =>
    Promise.all(names.map((name) => httpClient.post(URL, { name }, { headers: { Accept: 'x', Authorization: 'own' } }, true)));
  const replayAll = async () => {
    const { fetchRequest, total } = await httpClient.fetchOffline();
    const outcomes: string[] = [];
    // The next entry is asked for only after the last one has settled. A replay that stops early
    // therefore gives fewer outcomes than `total`.
    for (const sent of fetchRequest)
      outcomes.push(
        await sent.then(
          () => 'sent',
          () => 'failed',
        ),
      );
    return { total, outcomes };
  };
  // Fits only tests in which every call has a JSON body, because parsing a missing one would
  // throw.
  const sentNames = () => fetchMock.mock.calls.map(([, init]) => (JSON.parse(String(init.body)) as { name: string }).name);

  test('keep their order within one second, are stored without a token, and are sent only once', async () => {
    expect(await queue(['a', 'b', 'c'])).toEqual(Array(3).fill({ saveOffline: true }));
    expect([...mockEntries.values()].join()).not.toMatch(/old-token|own/);
    state.user.token = 'later-token';
    fetchMock.mockImplementationOnce(async () => answer(500, '{}'));
    // The 500 neither stops the writes behind it nor leaves its own write in the queue: the next
    // replay finds 0.
    expect(await replayAll()).toEqual({ total: 3, outcomes: ['failed', 'sent', 'sent'] });
    expect(sentNames()).toEqual(['a', 'b', 'c']);
    expect(fetchMock.mock.lastCall?.[1].headers).toEqual({ Accept: 'x', Authorization: 'Bearer later-token' });
    expect((await replayAll()).total).toBe(0);
  });

  test('stay queued when a gateway answers for a service that is down, in JSON or with a page', async () => {
    await queue(['kept']);
    fetchMock.mockImplementationOnce(async () => answer(503, '{}')).mockImplementationOnce(async () => answer(502, '<html>'));
    // The third replay gets the default 200. A total of 1 each time shows that neither gateway
    // answer used up the write.
    for (const outcome of ['failed', 'failed', 'sent']) expect(await replayAll()).toEqual({ total: 1, outcomes: [outcome] });
  });

  // Either status ends the replay after `first`, so `second` isn't tried. After the 401 the next
  // replay sends both. With `Retry-After: 60` it sends none until the clock is 61 seconds ahead,
  // or until it has been set back a day, which must not stretch the wait.
  test.each([
    ['until the next replay after a 401', 401, undefined, true, 61_000],
    ['as long as the service asks after a 429', 429, '60', false, 61_000],
    ['no longer than that when the clock is set back', 429, '60', false, -24 * 60 * 60_000],
  ])('all wait %s', async (_, status, retryAfter, isNextSent, shift) => {
    await queue(['first', 'second']);
    const headers = new Headers(retryAfter ? { 'Retry-After': retryAfter } : {});
    fetchMock.mockImplementationOnce(async () => ({ ...answer(status, '{}'), headers }));
    expect(await replayAll()).toEqual({ total: 2, outcomes: ['failed'] });
    expect(await replayAll()).toEqual({ total: 2, outcomes: isNextSent ? ['sent', 'sent'] : [] });
    // Moves the date while `setTimeout` and the listed callbacks stay real, so the replay can run
    // without advancing timers by hand.
    jest.useFakeTimers({ now: Date.now() + shift, doNotFake: ['setTimeout', 'setImmediate', 'nextTick', 'queueMicrotask'] });
    expect(await replayAll()).toEqual(isNextSent ? { total: 0, outcomes: [] } : { total: 2, outcomes: ['sent', 'sent'] });
  });

  test('stay queued after a 503 when their answers are not parsed', async () => {
    await httpClient.put(URL, {}, { __parseJSON: false }, true);
    // An empty text that isn't parsed raises no parse error, so the status alone has to show that
    // the write failed.
    fetchMock.mockImplementationOnce(async () => answer(503, ''));
    for (const outcome of ['failed', 'sent']) expect(await replayAll()).toEqual({ total: 1, outcomes: [outcome] });
  });

  test('stop when their owner leaves, and never use the session of the next user', async () => {
    let answerLookup = (): void => undefined;
    setLateWriteChecks({
      findMade: async ({ input }, ask) => {
        await ask(input);
        return undefined;
      },
      isHeld: () => false,
      isRefused: () => false,
    });
    fetchMock.mockImplementationOnce(() => new Promise((resolve) => (answerLookup = () => resolve(answer(200, '{}')))));
    await queue(['mine']);
    const replayed = replayAll();
    // Waits until the lookup is under way. Otherwise the user would change before the replay
    // reached the point that is tested here.
    while (fetchMock.mock.calls.length === 0) await new Promise((resolve) => setTimeout(resolve));
    Object.assign(state.user, { id: 2, token: 'of-the-next' });
    answerLookup();
    expect(await replayed).toEqual({ total: 1, outcomes: ['failed'] });
    // The single call is the lookup. The write itself must not follow it under the new user's
    // token.
    expect(fetchMock).toHaveBeenCalledTimes(1);
    setLateWriteChecks({ findMade: async () => undefined, isHeld: () => false, isRefused: () => false });
    await dropQueueOf(1);
  });

  test('count as sent when the refusal means that the service already has the record', async () => {
    setLateWriteChecks({
      findMade: async () => undefined,
      isHeld: ({ init }, { status }) => init.body.includes('begun') && status === 409,
      isRefused: () => false,
    });
    await queue(['begun', 'begun', 'other']);
    // Both conditions of `isHeld` must be met: `begun` with 409 counts as sent, while `begun` with
    // 400 and `other` with 409 fail.
    for (const status of [409, 400, 409]) fetchMock.mockImplementationOnce(async () => answer(status, '{}'));
    expect(await replayAll()).toEqual({ total: 3, outcomes: ['sent', 'failed', 'failed'] });
  });

  test("are sent before a later write, which fails while they can't be sent", async () => {
    setReplay(replayAll);
    await queue(['ticked']);
    fetchMock.mockRejectedValueOnce(new TypeError('no network'));
    await expect(httpClient.post(URL, { name: 'taken back' })).rejects.toThrow('waiting');
    await httpClient.post(URL, { name: 'taken back' });
    // The first post tries `ticked`, fails and never sends its own body. The second post sends
    // `ticked` again and only then itself.
    expect(sentNames()).toEqual(['ticked', 'ticked', 'taken back']);
  });

  test('hold back only later writes of the same record, whatever their address', async () => {
    const esb = 'https://services.test/esb/advancements';
    // Puts the person in the address and the rank in the body, while `save` does the reverse. The
    // two can be matched as one record only if both places are read.
    const addRank = (person: number) => httpClient.post(`${esb}/youth/${person}/ranks`, { id: 2 }, {}, true);
    const save = (kind: string, userId: number, offline: boolean) =>
      httpClient.post(`${esb}/v2/youth/${kind}/2/requirements`, [{ userId }], {}, offline);
    const sent = () => fetchMock.mock.calls.map(([url]) => url.replace(esb, ''));
    setReplay((service) => {
      expect(service).toBe('https://services.test/esb');
      return replayAll();
    });
    await httpClient.put('https://services.test/notifications/history/notification/5', {}, {}, true);
    await addRank(7);
    await save('ranks', 7, true);
    await save('meritBadges', 7, true);
    await addRank(8);
    fetchMock.mockImplementation(async (url) => {
      if (/notification|youth\/7\/ranks/.test(url)) throw new TypeError('dropped');
      return answer(200, '[{}]');
    });
    await expect(save('ranks', 7, false)).rejects.toThrow('waiting');
    await replayAll();
    // The filter drops the addresses that fail. `/v2/youth/ranks/2/requirements` passes it but is
    // still absent, because that write waits behind the unsent rank of person 7.
    expect(sent().filter((url) => !/notification|youth\/7\/ranks/.test(url))).toEqual([
      '/v2/youth/meritBadges/2/requirements',
      '/youth/8/ranks',
    ]);

    // No older writes of these records are waiting, so nothing else is sent first.
    fetchMock.mockClear();
    await save('meritBadges', 7, false);
    await save('ranks', 8, false);
    expect(sent()).toEqual(['/v2/youth/meritBadges/2/requirements', '/v2/youth/ranks/2/requirements']);
    fetchMock.mockImplementation(async () => answer(200, '{}'));
    fetchMock.mockClear();
    await replayAll();
    // Once the service answers, the rank goes before its requirements, in the order in which they
    // were queued.
    expect(sent().filter((url) => url.includes('ranks'))).toEqual(['/youth/7/ranks', '/v2/youth/ranks/2/requirements']);
  });

  test('delay reads of their own record, but other reads of the same scout only briefly', async () => {
    await httpClient.post(URL, [{ userId: 7 }], {}, true);
    // A replay that never ends shows which reads stop waiting by themselves.
    setReplay(() => new Promise(() => undefined));
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
    const done: string[] = [];
    for (const kind of ['ranks', 'meritBadges']) void sendWaitingFirst({ kind, person: '7' }, true).then(() => done.push(kind));
    await jest.advanceTimersByTimeAsync(1000);
    expect(done).toEqual([]);
    // After 31 seconds in all, the read of the other kind has gone ahead, while the read of the
    // queued record is still waiting.
    await jest.advanceTimersByTimeAsync(30_000);
    expect(done).toEqual(['meritBadges']);
    await dropQueueOf(1);
  });

  test('belong to the signed-in person while they act as another member, and use their own token', async () => {
    // `id` and `token` are the member's here, while `sessionId` and `masqueradeToken` belong to
    // the person who signed in. The queue must go by the latter pair.
    Object.assign(state.user, { id: 2, sessionId: 1, masquerade: true, masqueradeToken: 'own-token', token: 'of-the-member' });
    await queue(['mine']);
    expect(await replayAll()).toEqual({ total: 1, outcomes: ['sent'] });
    expect(fetchMock.mock.lastCall?.[1].headers.Authorization).toBe('Bearer own-token');
    // `beforeEach` restores only `id` and `token`, so these fields have to be cleared here.
    Object.assign(state.user, { masquerade: undefined, sessionId: undefined });
  });

  test.each([
    ['nothing answers', () => Promise.reject(new TypeError('no network'))],
    ['the service answers everything but this write', async () => answer(200, '')],
  ])('stay queued after repeated timeouts while %s', async (_, probe) => {
    await queue(['slow']);
    jest.useFakeTimers();
    // Only HEAD requests get the answer of the row. The write never gets one, so each try has to
    // end by its timeout.
    fetchMock.mockImplementation((_url, { method }) => (method === 'HEAD' ? probe() : new Promise(() => undefined)));
    for (let tries = 0; tries < 6; tries += 1) {
      const replayed = replayAll();
      // This must be longer than the timeout of a write, or `await replayed` would hang, as fake
      // time stands still after it.
      await jest.advanceTimersByTimeAsync(40_000);
      await replayed;
    }
    expect((await httpClient.fetchOffline()).total).toBe(1);
    await dropQueueOf(1);
  });

  test('wait for their owner and for a valid session', async () => {
    await queue(['mine']);
    state.user.id = 2;
    expect((await replayAll()).total).toBe(0);
    state.user.id = 1;
    setSessionCheck(() => Promise.reject());
    // For user 2 the write wasn't even counted. Without a valid session it is counted and fails
    // before any request, and it stays queued for the replay below.
    expect(await replayAll()).toEqual({ total: 1, outcomes: ['failed'] });
    expect(fetchMock).not.toHaveBeenCalled();
    setSessionCheck(async () => undefined);
    // A write that is queued during a replay waits for the next one.
    fetchMock.mockImplementationOnce(async () => {
      await queue(['meanwhile']);
      return answer(200, '{}');
    });
    expect((await replayAll()).total).toBe(1);
    expect(await replayAll()).toEqual({ total: 1, outcomes: ['sent'] });
    expect(sentNames()).toEqual(['mine', 'meanwhile']);
  });

  test('can be changed and taken back while they are being sent, and changes to a sent one follow it', async () => {
    await queue(['first', 'second', 'third']);
    const [first, second, third] = (await readQueue(1)).map(({ id }) => id) as [number, number, number];
    // All three changes arrive while `first` is on its way. Its own change goes out as a further
    // write, `second` is sent only in its changed form, and `third`, changed to nothing, is not
    // sent.
    fetchMock.mockImplementationOnce(async () => {
      expect(await changeQueued(first, { name: 'first, changed' })).toBe(true);
      expect(await changeQueued(second, { name: 'changed' })).toBe(true);
      expect(await changeQueued(third)).toBe(true);
      return answer(200, '{}');
    });
    await replayAll();
    expect(sentNames()).toEqual(['first', 'first, changed', 'changed']);
    expect(await changeQueued(second)).toBe(false);
  });

  test('are sent as last changed, even after they were taken back, or refused and dismissed in another tab', async () => {
    await queue(['refused', 'taken back']);
    for (const status of [500, 503]) fetchMock.mockImplementationOnce(async () => answer(status, '{}'));
    await replayAll();
    // The 503 keeps `taken back` in the queue and the 500 moves `refused` to the refused writes,
    // so `ids` lists `taken back` first.
    const ids = [...(await readQueue(1)), ...(await readRefused(1))].map(({ id }) => id) as [number, number];
    await changeQueued(ids[0]);
    for (const id of ids) await changeQueued(id, { name: `changed ${ids.indexOf(id)}` });
    await forgetRefused(ids);
    await replayAll();
    // `refused` became `changed 1` and `taken back` became `changed 0`. They are sent in the order
    // in which they were first queued, not in the order of the changes.
    expect(sentNames().slice(2)).toEqual(['changed 1', 'changed 0']);
  });
});
