/*
 * Drives the real store, thunks and storage services through sign-in, renewal, locks, acting as a
 * member and logout. The key-value store, the credential store and `fetch` are replaced, along
 * with some functions for navigation, error reports and subscriptions. What the code stores ends
 * up in two maps that the tests read and change directly, and `fetchMock` records the requests.
 * All tests share one store, so `beforeEach` has to empty the state, the maps and the device
 * flags. Work that nobody awaits goes on after a dispatch, which is why many tests call `settle`
 * before they look at the result.
 */
import { StorageKey } from 'app/config/storage-keys';
import { BiometricError, biometrics } from 'app/platform/biometrics';
import { credentialStore } from 'app/platform/credential-store';
import { setUserContext } from 'app/services/error-reporting';
import { httpClient, type ApiError } from 'app/services/http-client';
import { keychain } from 'app/services/keychain';
import { openModal, returnTabsToStart } from 'app/services/navigation-ref';
import { noteTouch } from 'app/services/renewal-pace';
import { storage } from 'app/services/storage';
import { setAppState } from '../app/actions';
import { setNavRoot } from '../native-nav/actions';
import { store } from '../store';
import { updateUserSettings } from '../settings/thunks';
import { initializeUser } from '../user/thunks';
import { setPIN, validatePIN } from './access-pin';
import { CLEAR_STATE, masqueradeSuccess } from './actions';
import { authenticatePIN, authenticateRemote } from './authenticate';
import { loginLocal } from './local-unlock';
import { masquerade } from './masquerade';
import { login } from './sign-in';
import { deleteAccount, followLogout, logout, softLogout } from './sign-out';
import { loadAllSessions, saveSession } from './stored-sessions';

/**
 * Jest moves the `jest.mock` calls above the imports and accepts outer variables in their
 * factories if the names begin with `mock`. The maps aren't initialised while the imports load, so
 * the fakes touch them only inside their methods.
 */
const mockEntries = new Map<string, string>();
const mockSecrets = new Map<string, string>();
/**
 * `isFull` concerns the key-value store only. A full keychain refuses writes but can still be
 * read, while a locked one refuses both. Removing works in every case.
 */
const mockDevice = { isFull: false, isKeychainFull: false, isKeychainLocked: false };
jest.mock('app/platform/key-value-store', () => ({
  keyValueStore: {
    keys: async () => [...mockEntries.keys()],
    getMany: async (names: string[]) => names.map((name) => mockEntries.get(name) ?? null),
    set: async (name: string, text: string) => {
      if (mockDevice.isFull) throw new Error('full');
      mockEntries.set(name, text);
    },
    removeMany: async (names: string[]) => names.forEach((name) => mockEntries.delete(name)),
  },
}));
jest.mock('app/platform/credential-store', () => ({
  credentialStore: {
    get: async (name: string) => {
      if (mockDevice.isKeychainLocked) throw new Error('locked');
      return mockSecrets.get(name) ?? null;
    },
    set: async (name: string, value: string) => {
      if (mockDevice.isKeychainFull || mockDevice.isKeychainLocked) throw new Error('not stored');
      mockSecrets.set(name, value);
    },
    // `void` turns the boolean that `delete` returns into `undefined`.
    remove: async (name: string) => void mockSecrets.delete(name),
  },
}));

jest.mock('app/services/navigation-ref', () => ({
  ...jest.requireActual('app/services/navigation-ref'),
  openModal: jest.fn(),
  returnTabsToStart: jest.fn(),
}));
jest.mock('app/services/error-reporting', () => ({ ...jest.requireActual('app/services/error-reporting'), setUserContext: jest.fn() }));
// Both are thunks that do nothing, so subscriptions add no requests to the ones that the tests
// count.
jest.mock('../notifications/subscriptions', () => ({
  endSubscriptions: () => async () => undefined,
  validateSubscriptions: () => async () => undefined,
}));

/**
 * The id 1 is the beginning of 12. If data were matched by the start of an id, removing robin's
 * would take rowan's too, and the logout tests would fail.
 */
const IDS: Record<string, string> = { robin: '1', rowan: '12', dana: '3' };
const MINUTE = 60000;
const fetchMock = jest.fn();
const { dispatch, getState } = store;

/** Signs in every user whose password is their name. */
const portal = async (url: string, init: { body?: string; headers?: Record<string, string> }) => {
  // An address such as `users/robin/authenticate` yields `robin`. For other addresses the name is
  // undefined, nothing is refused and the answer has status 200.
  const name = /users\/([^/]+)\/authenticate/.exec(url)?.[1];
  // The quotes make it a match of a whole JSON string, so 'an old password' is refused for robin.
  const isRefused = name && !init.body?.includes(`"${name}"`);
  // The token is random, so a renewed session can be told from the one before it.
  const body = isRefused
    ? { message: 'Wrong password' }
    : {
        account: { userId: IDS[name ?? ''] },
        token: `t-${Math.random()}`,
        personGuid: `guid-${IDS[name ?? '']}`,
        grantType: 'password-portal',
        profile: {},
      };
  // There is no `ok` here, because `isSilence` takes a failure with `ok: true` for the login page
  // of a network and wouldn't count it as a refusal.
  return { status: isRefused ? 401 : 200, url, headers: new Headers(), text: async () => JSON.stringify(body) };
};
/**
 * Counts since the last time the mock was cleared, and the sign-in that prepares a test counts as
 * well.
 */
const signInsSent = () => fetchMock.mock.calls.filter(([url]) => String(url).includes('/authenticate')).length;
const tokensFor = (address: string) =>
  fetchMock.mock.calls.filter(([url]) => url === address).map(([, init]) => init.headers.Authorization);
/**
 * The pass phrase belongs to the device and not to a user. It stays in the keychain when users
 * leave, so it is filtered out.
 */
const secrets = () => [...mockSecrets.keys()].filter((name) => name !== 'storagePassPhrase');
/**
 * Reads the settings through the storage service, whereas `getState` shows what the app currently
 * applies.
 */
const settingsOf = (id: string) => storage.loadRecord<Record<string, unknown>>({ key: StorageKey.userSettings.key, id });
/**
 * Waits in real time, so it also works while `Date.now` is mocked.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

/**
 * The name doubles as the password, which is what `portal` accepts. The session is also saved and
 * put on the list, so several users can be signed in one after another on the same device.
 */
const signIn = async (name: string) => {
  const user = await dispatch(authenticateRemote(name, name));
  await saveSession({ id: user.id }, name);
  dispatch({ type: 'UPDATE_SESSIONS', user: { id: user.id }, username: name });
  return user;
};

/**
 * Moves the refresh date in the state into the past. The id stays the same, so the reducer keeps
 * the rest of the user. The stored record keeps its newer date, but `readRenewed` ignores it
 * because its token is the same. The tests place the limit at 210 minutes: 210 is still valid and
 * 211 is too old.
 */
const age = (minutes: number, fields: object = {}) =>
  dispatch({
    type: 'AUTHENTICATION_SUCCESS',
    user: { ...getState().user, masqueradeToken: '', sessionRefreshDate: Date.now() - minutes * MINUTE, ...fields },
  } as never);

beforeEach(async () => {
  Object.assign(mockDevice, { isFull: false, isKeychainFull: false, isKeychainLocked: false });
  dispatch({ type: CLEAR_STATE });
  // CLEAR_STATE keeps the session list, and this action is the one that empties it.
  dispatch({ type: 'LOAD_SESSION_FAILURE' });
  for (const { key } of Object.values(StorageKey)) await storage.clearKey(key);
  await storage.clearKey('pinTries');
  // Deleting entries of a map during a loop over its keys is allowed and skips none of the others.
  for (const name of mockSecrets.keys()) if (name !== 'storagePassPhrase') mockSecrets.delete(name);
  // `mockReset` drops the answers of the previous test along with its recorded calls.
  fetchMock.mockReset().mockImplementation(portal);
  globalThis.fetch = fetchMock;
});

describe('renewal', () => {
  test('renews an old session once for ten requests, and sends them with the new token', async () => {
    await signIn('robin');
    age(211);
    await Promise.all(Array.from({ length: 10 }, () => httpClient.get('https://x.example/data')));
    // One sign-in comes from `signIn` and one from the renewal that all ten requests share. They
    // are the first two calls, so the slice below holds just the ten requests for data.
    expect(signInsSent()).toBe(2);
    const tokens = fetchMock.mock.calls.slice(2).map(([, init]) => init.headers.Authorization);
    expect(tokens).toEqual(Array(10).fill(`Bearer ${getState().user.token}`));
  });

  test.each([
    ['210 minutes old', 210, {}, 0],
    ["a provider's, which only the user can renew", 300, { grantType: 'credentials-google-header' }, 0],
  ])("doesn't sign in again for a session that is %s", async (_name, minutes, fields, expected) => {
    await signIn('robin');
    age(minutes, fields);
    fetchMock.mockClear();
    await httpClient.get('https://x.example/data').catch(() => undefined);
    expect(signInsSent()).toBe(expected);
    // At 210 minutes no renewal begins. At 300 the provider's session is too old, `signInAgain`
    // throws before it sends anything, and `endSession` stores the block.
    expect(getState().settings.user.accountBlocked).toBe(minutes > 210);
  });

  // The three rows match the conditions of `isSilence`: a `TypeError`, a status of at least 500,
  // and a failure although the response is `ok`. None of them says anything about the password, so
  // the renewal is cancelled and the token kept.
  test.each([
    ['a network that leads nowhere', async () => Promise.reject(new TypeError('Network request failed'))],
    ['a service with an error', async () => ({ status: 503, text: async () => '{}' })],
    ['the login page of a hotel', async () => ({ status: 200, ok: true, text: async () => '<html>' })],
  ])('keeps the session despite %s', async (_name, answer) => {
    const { token } = await signIn('robin');
    age(211, { token });
    fetchMock.mockImplementation(answer);
    await expect(httpClient.get('https://x.example/data')).rejects.toThrow();
    expect(getState()).toMatchObject({ user: { token, refreshingSession: false }, settings: { user: { accountBlocked: false } } });
  });

  test('blocks the account before the requests that waited for a refused renewal fail', async () => {
    await signIn('robin');
    age(211);
    // Only the keychain gets the wrong password. The renewal reads it from there, and `portal`
    // refuses it.
    await keychain.set(StorageKey.userCredentials.key, '1', 'an old password');
    const requests = [1, 2].map(() => httpClient.get('https://x.example/data'));
    for (const request of requests) {
      // Both requests wait for the same promise. `endSession` awaits the settings before that
      // promise is rejected, so the block must already be visible here.
      await expect(request).rejects.toThrow('Unable to refresh session');
      expect(getState().settings.user.accountBlocked).toBe(true);
    }
    expect(getState().nativeNav).toMatchObject({ root: 'login', subRoute: 'LoginBlocked' });
  });

  test("renews the user's own session while they act as a member, which ends the acting", async () => {
    await signIn('robin');
    await settle();
    age(211);
    // The member's token replaces only `token`. The user's own session is still 211 minutes old,
    // so the next request starts a renewal.
    dispatch(masqueradeSuccess({ user: { id: '12', token: 'other', personGuid: null, sessionRefreshDate: 0 } }));
    void httpClient.get('https://x.example/data');
    await settle();
    await settle();
    expect(fetchMock.mock.calls.filter(([url]) => String(url).includes('/robin/authenticate'))).toHaveLength(2);
    // The request waited for the renewal and still went out for the member, because
    // REFRESH_SESSION_SUCCESS leaves `token` alone during the acting.
    expect(tokensFor('https://x.example/data')).toEqual(['Bearer other']);
    expect(getState().user).toMatchObject({ id: '1', token: getState().user.masqueradeToken });
    expect(getState().user.masquerade).toBeFalsy();
    // The renewal stores the password under the user's own id and leaves nothing under the
    // member's.
    expect(secrets()).toEqual(['userCredentials_1']);
  });

  test("doesn't return from the member to the user's own record when the session is renewed during a logout", async () => {
    await signIn('robin');
    dispatch(masqueradeSuccess({ user: { id: '12', token: 'other', personGuid: null, sessionRefreshDate: 0 } }));
    // With this root `leaveMember` does nothing, so the renewed token arrives but the member
    // stays.
    dispatch(setNavRoot('loading'));
    dispatch({ type: 'REFRESH_SESSION_SUCCESS', token: 'renewed' });
    await settle();
    expect(getState()).toMatchObject({ user: { id: '12', masqueradeToken: 'renewed' }, nativeNav: { root: 'loading' } });
  });

  test.each([
    ['a renewal', 211],
    ['a request', 1],
  ])('stores nothing on the device when %s is answered after the logout', async (_name, minutes) => {
    await signIn('robin');
    age(minutes);
    // Holds back the answer until the test calls `answer`, so the logout falls between the request
    // and its response. At 211 minutes the renewal is what hangs, and at 1 minute it is the
    // request itself.
    let answer: () => void = () => undefined;
    fetchMock.mockImplementation(async (url, init) => {
      await new Promise<void>((resolve) => {
        answer = resolve;
      });
      return portal(url, init);
    });
    httpClient.get('https://x.example/data').catch(() => undefined);
    await settle();
    await dispatch(logout());
    // By now the state has no user, so the late session must reach neither the state, the storage
    // nor the keychain.
    answer();
    await settle();
    expect(secrets()).toEqual([]);
    expect(await storage.listIds(StorageKey.user.key)).toEqual([]);
    expect(getState().user.token).toBeNull();
  });
});

describe('a keychain without room', () => {
  const { key } = StorageKey.userCredentials;

  test('keeps the newest password in memory, until another tab or a logout replaces it, but never a PIN', async () => {
    await keychain.set(key, '1', 'an old password');
    mockDevice.isKeychainFull = true;
    await signIn('robin');
    // The write was refused, and the map still holds the old password. The new one can therefore
    // only come from memory.
    expect(await keychain.get(key, '1')).toBe('robin');
    // A PIN gets no such fallback, and the caller learns that it wasn't stored.
    await expect(keychain.set(StorageKey.accessPin.key, '1', '0123')).rejects.toThrow();
    // Writes past the service, as another tab would. The changed entry now counts more than the
    // password in memory.
    mockSecrets.set(`${key}_1`, 'of the other tab');
    expect(await keychain.get(key, '1')).toBe('of the other tab');
    await signIn('robin');
    await dispatch(logout());
    expect(await keychain.get(key, '1')).toBeNull();
  });

  test('keeps no password of a user who logs out while it is being stored', async () => {
    await signIn('robin');
    age(211);
    let refuse: () => void = () => undefined;
    // Catches only the next write, which is the renewal storing the password. It stays open until
    // `refuse` is called after the logout, when the fallback must no longer take the password into
    // memory.
    const write = jest.spyOn(credentialStore, 'set').mockImplementationOnce(
      () =>
        new Promise((_resolve, reject) => {
          refuse = () => reject(new Error('full'));
        }),
    );
    httpClient.get('https://x.example/data').catch(() => undefined);
    await settle();
    await dispatch(logout());
    refuse();
    await settle();
    write.mockRestore();
    expect(await keychain.get(key, '1')).toBeNull();
  });

  // A locked keychain is treated differently from a full one: nothing is kept in memory, the
  // sign-in is rejected and no token reaches the state.
  test('refuses the sign-in when it is only locked', async () => {
    mockDevice.isKeychainLocked = true;
    await expect(dispatch(authenticateRemote('robin', 'robin'))).rejects.toBeDefined();
    expect(getState().user.token).toBeFalsy();
  });
});

describe('a refused token', () => {
  /** The service accepts only the newest token. */
  const answerNewest = () => {
    // While this is empty, every existing token is refused until someone signs in. Calling
    // `answerNewest` again therefore has the same effect as a sign-in on another device.
    let newest = '';
    fetchMock.mockImplementation(async (url, init) => {
      if (url.includes('/authenticate')) {
        const answer = await portal(url, init);
        newest = (JSON.parse(await answer.text()) as { token: string }).token;
        // The answer names user 1 whatever the address is, so this helper suits robin only.
        return { ...answer, text: async () => JSON.stringify({ account: { userId: '1' }, token: newest }) };
      }
      const status = init.headers?.Authorization === `Bearer ${newest}` ? 200 : 401;
      return { status, url, headers: new Headers(), text: async () => '{"profile":{}}' };
    });
  };
  // Turns a refusal into its status, so that answers and refusals can be compared in the same way.
  const ask = () => httpClient.get('https://x.example/data').then(() => 'answered', statusOfError);
  const statusOfError = ({ response }: ApiError) => response.status;
  const realNow = Date.now;
  // How far the mocked clock is ahead of the real one, in ms. It is shared by the whole group and
  // never reset. `wait` moves only `Date.now`, and timers still run in real time.
  let passed = 0;
  const wait = (time: number) => {
    passed += time;
  };
  beforeEach(async () => {
    // The pace of renewals is remembered from test to test.
    wait(10 * MINUTE);
    jest.spyOn(Date, 'now').mockImplementation(() => realNow() + passed);
    await signIn('robin');
    // `endSession` and `leaveMember` hold back while the root is 'loading', so the tests begin on
    // an ordinary screen.
    dispatch(setNavRoot('main-navigator-adult'));
  });
  afterEach(() => jest.mocked(Date.now).mockRestore());

  test('is renewed once for all waiting requests, and again only after a touch or a minute', async () => {
    answerNewest();
    expect(await Promise.all([ask(), ask(), ask()])).toEqual(['answered', 'answered', 'answered']);
    expect(signInsSent()).toBe(2);

    // Another device signs in, again and again.
    answerNewest();
    // This follows the renewal directly, so `mayTakeBack` doesn't allow another one. The 401 goes
    // to the caller and no sign-in is sent.
    expect(await ask()).toBe(401);
    expect(signInsSent()).toBe(2);
    wait(1000);
    // One second is enough after a touch. Further down, a full minute passes without one and also
    // permits a renewal.
    noteTouch();
    expect(await ask()).toBe('answered');
    answerNewest();
    expect(await ask()).toBe(401);
    wait(MINUTE);
    expect(await ask()).toBe('answered');
  });

  test('is renewed after the clock was ahead, but not without end', async () => {
    wait(1000 * MINUTE);
    noteTouch();
    answerNewest();
    expect(await ask()).toBe('answered');
    // The last renewal and the last touch now lie far in the future. One renewal must still be
    // possible, but the next refusal straight after it has to reach the caller.
    wait(-1000 * MINUTE);
    answerNewest();
    expect(await ask()).toBe('answered');
    answerNewest();
    expect(await ask()).toBe(401);
  });

  test('is also renewed during the sign-in, which then goes on with the new one', async () => {
    answerNewest();
    const signedIn = dispatch(login({ username: 'robin', password: 'robin' }));
    await settle();
    // Another device signs in.
    await fetchMock('https://x.example/users/robin/authenticate', { body: '"robin"' });
    await signedIn;
    await settle();
    expect(getState().user).toMatchObject({ logging: false, error: null });
    expect(await ask()).toBe('answered');
  });

  test("is also renewed for a call that doesn't parse its answer", async () => {
    answerNewest();
    expect(await httpClient.put('https://x.example/data', {}, { __parseJSON: false })).toMatchObject({ status: 200 });
  });

  test('is replaced by the session that another tab has already renewed', async () => {
    answerNewest();
    await ask();
    // The date has to be strictly later than the one in the state, and the extra millisecond
    // ensures this. The token must differ too, or `readRenewed` returns nothing.
    const stored = { token: 'of-the-other-tab', sessionRefreshDate: Date.now() + 1 };
    // Changes the device only. The state keeps the old token, which the service below refuses.
    await storage.updateSecure({ key: StorageKey.user.key, id: '1', data: stored });
    fetchMock.mockClear().mockImplementation(async (url, { headers }) => {
      const status = headers.Authorization === 'Bearer of-the-other-tab' ? 200 : 401;
      return { status, url, headers: new Headers(), text: async () => '{}' };
    });
    wait(MINUTE);
    expect(await ask()).toBe('answered');
    // `findSession` returns the stored session before it gets to `signInAgain`, so no password is
    // sent.
    expect(signInsSent()).toBe(0);
  });

  test.each([
    ['with a password', {}, 1],
    ['with a provider', { grantType: 'credentials-google-header' }, 0],
    ['and acting as a member', { masquerade: true }, 0],
  ])("of a single call doesn't end the session of a user signed in %s", async (_name, fields, expected) => {
    await signIn('rowan');
    // Changes the state directly, because an action would also replace the token or the records.
    Object.assign(getState().user, fields);
    fetchMock.mockClear().mockImplementation(async (url, init) => {
      const answer = await portal(url, init);
      // Refuses only the requests for data. The check of `isStillGood` goes to another address and
      // succeeds, so the session counts as valid.
      return url.startsWith('https://x.example') ? { ...answer, status: 401 } : answer;
    });
    // The pauses let `mayTakeBack` permit another attempt. With a password, the first refusal
    // causes a sign-in. After that `isRepeated` is true, and the portal's answer ends the attempt
    // without another one, which makes 1 in total. For a provider or a member the portal is asked
    // from the start, which makes 0.
    for (const time of [0, MINUTE, MINUTE]) {
      wait(time);
      expect(await ask()).toBe(401);
    }
    expect(signInsSent()).toBe(expected);
    expect(getState().nativeNav.root).toBe('main-navigator-adult');
  });

  test("of a member ends the acting with a message, and fails the save instead of sending it in the user's own name", async () => {
    dispatch(masqueradeSuccess({ user: { id: '12', token: 'other', personGuid: null, sessionRefreshDate: 0 } }));
    fetchMock.mockImplementation(async (url, init) => {
      const answer = await portal(url, init);
      // The check with the member's token fails as well, so the user's own session is renewed, and
      // that ends the acting.
      return init.headers?.Authorization === 'Bearer other' ? { ...answer, status: 401 } : answer;
    });
    expect(await httpClient.post('https://x.example/data').catch(statusOfError)).toBe(401);
    await settle();
    await settle();
    // One entry means that the save wasn't sent again after the renewal, neither with the member's
    // token nor with the user's.
    expect(tokensFor('https://x.example/data')).toEqual(['Bearer other']);
    expect(getState().user.id).toBe('1');
    expect(openModal).toHaveBeenLastCalledWith('StateDialog', expect.objectContaining({ message: expect.stringMatching(/masquerade/) }));
  });

  test('leads to the sign-in if the password has changed', async () => {
    await signIn('dana');
    // The request is refused, and so is the sign-in with the stored password, so `endSession`
    // opens the blocked screen.
    fetchMock.mockImplementation(async (url) => ({ status: 401, url, headers: new Headers(), text: async () => '{}' }));
    await expect(httpClient.get('https://x.example/data')).rejects.toThrow('Unable to refresh session');
    expect(getState().nativeNav).toMatchObject({ root: 'login', subRoute: 'LoginBlocked' });
  });
});

test.each([
  ['ann@example.org', 'ann@example.org'],
  // Apple only sends the address at the first sign-in.
  ['Ann Lee', 'lee@example.org'],
])('deletes the account of %s, who signed in with a provider, by their email address', async (username, named) => {
  await signIn('robin');
  dispatch({ type: 'AUTHENTICATION_SUCCESS', user: { ...getState().user, username, grantType: 'credentials-apple-header' } } as never);
  // Puts an address into the profile. It is needed for 'Ann Lee', which is no address, while in
  // the first row the username itself is used.
  dispatch({ type: 'GET_PROFILE_SUCCESS', userId: '1', profile: { emails: [{ email: 'lee@example.org' }], profile: {} } } as never);
  await dispatch(deleteAccount());
  // The address is encoded in the path, with `%40` for the @ sign.
  expect(fetchMock.mock.calls.at(-1)?.[0]).toMatch(new RegExp(`/users/${encodeURIComponent(named)}$`));
  await settle();
});

describe('access PIN', () => {
  // Gives either 'in' or the error code, so that several attempts can be compared as one list.
  const tryPin = (pin: string) =>
    dispatch(authenticatePIN(pin, '1')).then(
      () => 'in',
      ({ errorCode }: { errorCode: string }) => errorCode,
    );
  beforeEach(async () => {
    await signIn('robin');
    await keychain.set(StorageKey.accessPin.key, '1', '0123');
  });

  test('locks after three wrong PINs in a row, however fast they are entered, and then refuses the right one too', async () => {
    // This wrong PIN must not count later. The right one after it starts the count again, so the
    // three wrong ones below are numbers 1 to 3.
    expect(await tryPin('123')).toBe('invalidPin');
    expect(await tryPin('0123')).toBe('in');
    // All four start at the same moment. Their results still have to come out as if they had been
    // entered in turn, so each attempt must be counted before the next is compared. The last one
    // is right but finds the lock closed.
    expect(await Promise.all(['1', '2', '3', '0123'].map(tryPin))).toEqual([
      'invalidPin',
      'invalidPinOneMoreTry',
      'tooManyAttempts',
      'tooManyAttempts',
    ]);
    expect(await settingsOf('1')).toMatchObject({ pinBlocked: true });
    // The lock doesn't open with time. Even two days later only a sign-in with the password ends
    // it.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 48 * 60 * MINUTE);
    expect(await tryPin('0123')).toBe('tooManyAttempts');
    jest.mocked(Date.now).mockRestore();
    await dispatch(authenticateRemote('robin', 'robin'));
    expect(await settingsOf('1')).toMatchObject({ pinBlocked: false });
  });

  test.each([
    ['none is set', {}, null],
    ['one is set but off', { isPinSet: true, isPinEnabled: false }, '0123'],
    ['one is on', { isPinSet: true, isPinEnabled: true }, '4567'],
  ])('a new one on a full device, when %s', async (_name, settings, expected) => {
    await settle();
    if (expected === null) await keychain.deleteItem(StorageKey.accessPin.key, '1');
    await dispatch(updateUserSettings(settings));
    // From here the settings can't be saved, although the keychain still takes the PIN. A PIN that
    // would have to be switched on in the settings must therefore be undone, leaving none in the
    // first row and the old one in the second. In the third the PIN is on already, so the new one
    // stands.
    mockDevice.isFull = true;
    await dispatch(setPIN('4567'));
    expect(await keychain.get(StorageKey.accessPin.key, '1')).toBe(expected);
    expect(getState().security?.setError?.message).toBe(expected === '4567' ? undefined : 'defaultError');
    expect(getState().settings.user).toMatchObject(settings);
  });

  test('unlocks nothing while the settings check the PIN, nor after three wrong PINs', async () => {
    // Isn't awaited, so that the next line sees the state during the comparison.
    const check = dispatch(validatePIN('0123'));
    expect(getState().security?.validPin).toBe(false);
    await check;
    expect(getState().security?.validPin).toBe(true);
    // The right PIN comes fourth. It neither unlocks anything nor raises the count above 3.
    for (const pin of ['1', '2', '3', '0123']) await dispatch(validatePIN(pin));
    expect(getState().security).toMatchObject({ validPin: false, tries: 3, validateError: { message: 'invalidPinBlock' } });
  });
});

/**
 * `loginLocal` compares the PIN if it gets one and asks for the biometric otherwise. Both ways in
 * have to pass the same tests.
 */
const LOCKS: [string, Parameters<typeof loginLocal>[0]][] = [
  ['a PIN', { accessPin: '0123', userId: '1' }],
  ['a biometric', { userId: '1' }],
];

test.each(LOCKS)('turns offline mode off after an unlock with %s', async (_lock, input) => {
  jest.spyOn(biometrics, 'authenticate').mockResolvedValue();
  await signIn('robin');
  await keychain.set(StorageKey.accessPin.key, '1', '0123');
  await dispatch(updateUserSettings({ isOfflineModeEnabled: true }));
  await dispatch(loginLocal(input));
  expect(getState()).toMatchObject({ settings: { user: { isOfflineModeEnabled: false } }, nativeNav: { root: 'main-navigator-scout' } });
});

test('keeps data locked while the only lock, a fingerprint, is missing, and locks nobody out for good', async () => {
  const hasSensor = (touchId: boolean) => dispatch({ type: 'DEVICE_INFO', touchId } as never);
  // Locks the app, enters in the given way and returns the screen that is then open. The sub-route
  // is preferred, because 'LoginBlocked' lies below the root 'login'.
  const open = async (enter: ReturnType<typeof initializeUser>) => {
    dispatch(softLogout());
    await dispatch(enter);
    const { root, subRoute } = getState().nativeNav;
    return subRoute || root;
  };
  const prompt = jest.spyOn(biometrics, 'authenticate').mockResolvedValue();
  hasSensor(true);
  await signIn('robin');
  await settle();
  await dispatch(updateUserSettings({ isTouchIdEnabled: true }));

  // Fails once, as on a device without the sensor. Later prompts succeed again.
  prompt.mockRejectedValueOnce(new BiometricError('FingerprintScannerNotSupported'));
  expect(await open(loginLocal({ userId: '1' }))).toBe('login');
  expect(await open(initializeUser('1', true, false))).toBe('LoginBlocked');
  // The fingerprint stays switched on. Turning it off because the sensor is missing would leave
  // the data without any lock.
  expect(await settingsOf('1')).toMatchObject({ isTouchIdEnabled: true, pinBlocked: true });

  hasSensor(true);
  // With the sensor back, the user has to unlock first, and the fingerprint then opens the record.
  expect(await open(initializeUser('1'))).toBe('login');
  expect(await open(loginLocal({ userId: '1' }))).toBe('main-navigator-scout');

  hasSensor(false);
  expect(await open(initializeUser('1'))).toBe('LoginBlocked');
  // The password is the way out while the sensor is missing. After it, the record opens without
  // the fingerprint.
  await dispatch(authenticateRemote('robin', 'robin'));
  expect(await open(initializeUser('1'))).toBe('main-navigator-scout');
});

test('on a full device, a sign-in ends the block although the missing fingerprint stays on, and a switch ends offline mode', async () => {
  await signIn('robin');
  await settle();
  await dispatch(updateUserSettings({ isTouchIdEnabled: true }));
  mockDevice.isFull = true;
  await dispatch(updateUserSettings({ accountBlocked: true }));
  await dispatch(authenticateRemote('robin', 'robin'));
  // The device can't store the end of the block, so the state has to show it.
  expect(getState().settings.user.accountBlocked).toBe(false);

  await dispatch(updateUserSettings({ isOfflineModeEnabled: true }));
  dispatch(softLogout());
  await settle();
  expect((await settingsOf('1')).isOfflineModeEnabled).toBeUndefined();
});

test.each([
  ['a start', () => initializeUser('1')],
  ['an unlock', () => loginLocal({ userId: '1' })],
])('after %s, a late refusal of the password leads to the sign-in, and the password is sent only once', async (_name, enter) => {
  jest.spyOn(biometrics, 'authenticate').mockResolvedValue();
  await signIn('robin');
  await settle();
  await storage.saveSecure({ key: StorageKey.profiles.key, id: '1', data: { profile: { isAdult: 'True' } } });
  // Ages the stored record, which is what a start or an unlock reads. Changing the state, as `age`
  // does, wouldn't be enough.
  await storage.updateSecure({ key: StorageKey.user.key, id: '1', data: { sessionRefreshDate: Date.now() - 211 * MINUTE } });
  await keychain.set(StorageKey.userCredentials.key, '1', 'an old password');
  fetchMock.mockClear().mockImplementation(async (url, init) => {
    // 600 ms is longer than the 500 ms of `PATIENCE`. The stored data stops waiting before the
    // password is refused, so the refusal arrives late.
    if (url.includes('/authenticate')) await new Promise((resolve) => setTimeout(resolve, 600));
    return portal(url, init);
  });
  dispatch(setNavRoot('loading'));
  const roots = new Set<string | undefined>();
  // Collects the roots in the order in which they first appear. The user's record must not show up
  // between 'loading' and 'login'.
  const stop = store.subscribe(() => roots.add(getState().nativeNav.root));
  await dispatch(enter());
  await new Promise((resolve) => setTimeout(resolve, 1000));
  stop();
  expect([...roots]).toEqual(['loading', 'login']);
  expect(getState().nativeNav.subRoute).toBe('LoginBlocked');
  expect(signInsSent()).toBe(1);
});

test('lists nobody whose own record is missing, because the device had no room for it at the sign-in', async () => {
  await signIn('robin');
  // Adds rowan to the saved sessions without a sign-in, so no user record of theirs exists.
  await saveSession({ id: '12' }, 'rowan');
  expect((await loadAllSessions()).map(({ id }) => id)).toEqual(['1']);
});

test('offers the password next time to a user who signed in with it instead of Google', async () => {
  const session = { id: '1', grantType: 'credentials-google-header' as const };
  await saveSession(session);
  // The session is already on the list, so the sign-in has to update its grant type instead of
  // adding a second entry for the same id.
  dispatch({ type: 'LOAD_SESSION_SUCCESS', sessions: [session] });
  await dispatch(login({ username: 'robin', password: 'robin' }));
  await settle();
  expect(getState().sessions).toEqual([expect.objectContaining({ id: '1', grantType: 'password-portal' })]);
});

test.each(LOCKS)('loads the same data after an unlock with %s as without a lock, both offline and online', async (_lock, input) => {
  jest.spyOn(biometrics, 'authenticate').mockResolvedValue();
  // Only the positions have content, so they show whether data was loaded. Other lists are empty,
  // and a profile has to be an object.
  fetchMock.mockImplementation(async (url, init) => {
    const body = url.includes('leadershipPositionHistory') ? [{ id: 7 }] : url.includes('personprofile') ? { profile: {} } : [];
    return url.includes('/authenticate')
      ? portal(url, init)
      : { status: 200, url, headers: new Headers(), text: async () => JSON.stringify(body) };
  });
  await signIn('robin');
  await keychain.set(StorageKey.accessPin.key, '1', '0123');
  const comeBack = async (wayIn: ReturnType<typeof loginLocal>) => {
    dispatch(softLogout());
    fetchMock.mockClear();
    await dispatch(wayIn);
    await settle();
    const { leadership, nativeNav } = getState();
    // The requests run side by side in no fixed order, so they are sorted before they are
    // compared.
    return { root: nativeNav.root, positions: leadership.history, requests: fetchMock.mock.calls.map(([url]) => String(url)).sort() };
  };
  // The first time stores the data on the device.
  await comeBack(initializeUser('1'));
  const { requests } = await comeBack(initializeUser('1'));
  // Makes sure that the start without a lock did ask for data. Otherwise the comparison at the end
  // could succeed with two empty lists.
  expect(requests.filter((url) => /myScout|\/events/.test(url))).toHaveLength(2);
  dispatch(setAppState('online', false));
  const offline = await comeBack(loginLocal(input));
  dispatch(setAppState('online', true));
  // The positions come from the device here, as no request was sent.
  expect(offline).toEqual({ root: 'main-navigator-scout', positions: [{ id: 7 }], requests: [] });
  expect(await comeBack(loginLocal(input))).toMatchObject({ requests });
});

describe('users of one device', () => {
  test("never applies a user's settings to another user, or to the member that they act as", async () => {
    await signIn('robin');
    dispatch(masqueradeSuccess({ user: { id: '12', token: 'other', personGuid: null, sessionRefreshDate: 0 } }));
    // The state's id is 12 at this point, but the settings have to be stored under 1, the user who
    // is really signed in.
    await dispatch(updateUserSettings({ isPinSet: true, isPinEnabled: true, fontSize: 1.4, pinBlocked: true }));
    await signIn('rowan');
    expect((await settingsOf('12')).isPinSet).toBeUndefined();
    // Rowan signs in under the same id that robin was acting as and gets the initial settings.
    expect(getState().settings.user).toMatchObject({ isPinEnabled: false, fontSize: 1 });
    expect(await settingsOf('1')).toMatchObject({ pinBlocked: true, fontSize: 1.4 });
  });

  test("removes the user's data at logout, but keeps their favourites and the data of other users", async () => {
    // Saves the same three records for whoever is signed in, so that only the owner tells the two
    // sets apart.
    const save = () =>
      Promise.all(
        [
          ['ranks', 'user-7'],
          ['youthRoster', 'unit-1'],
          ['favorites', '1-7'],
        ].map(([key = '', id]) => storage.saveRecord({ key, id, data: [1] })),
      );
    await signIn('rowan');
    await save();
    await signIn('robin');
    await save();
    await keychain.set(StorageKey.accessPin.key, '1', '5');
    await storage.saveRecord({ key: 'offlineRequests', id: '1700000000', data: {} });

    await dispatch(logout());
    // Names consist of parts divided by bars. The second part is the key, followed by `@` and the
    // owner if the record has one.
    const left = () => [...mockEntries.keys()].map((name) => name.split('|')[1]).sort();
    const ofRowan = ['favorites@12', 'ranks@12', 'sessions', 'user', 'userSettings', 'youthRoster@12'];
    expect(left()).toEqual([...ofRowan, 'favorites@1', 'offlineRequests', 'pinTries'].sort());
    expect(secrets()).toEqual(['userCredentials_12']);
    expect(getState().sessions?.map(({ id }) => id)).toEqual(['12']);
    expect(getState().nativeNav.root).toBe('login');

    await signIn('rowan');
    await dispatch(logout());
    // Rowan was the last user, so the shared entries for users, sessions and settings have gone
    // too.
    expect(left()).toEqual(['favorites@1', 'favorites@12', 'offlineRequests']);

    await signIn('robin');
    await dispatch(deleteAccount());
    await settle();
    // Unlike a logout, deleting the account also removes robin's favourites. Rowan's stay.
    expect(left()).toEqual(['favorites@12', 'offlineRequests']);
  });

  test('removes the user from the error reports after a logout in another tab', async () => {
    await signIn('robin');
    jest.mocked(setUserContext).mockClear();
    await dispatch(followLogout('1'));
    expect(setUserContext).toHaveBeenCalledWith({});
  });

  test("opens the user who was picked last, even while the previous one's session is still being renewed", async () => {
    await signIn('robin');
    await signIn('rowan');
    await settle();
    // Makes robin's stored session too old, so opening it has to wait for a renewal.
    await storage.updateSecure({ key: StorageKey.user.key, id: '1', data: { sessionRefreshDate: Date.now() - 211 * MINUTE } });
    dispatch(softLogout());
    let answer: () => void = () => undefined;
    fetchMock.mockImplementation(async (url, init) => {
      // Holds back only robin's requests, so rowan can open in the meantime.
      if (url.includes('/robin/'))
        await new Promise<void>((resolve) => {
          answer = resolve;
        });
      return portal(url, init);
    });
    const first = dispatch(initializeUser('1', true));
    await settle();
    await dispatch(initializeUser('12', true));
    // Robin's renewal finishes after rowan has opened. Its result belongs to a user who is no
    // longer current and must not bring them back.
    answer();
    await first;
    expect(getState()).toMatchObject({ user: { id: '12' }, nativeNav: { root: 'main-navigator-scout' } });
  });

  test.each([
    ['was ended elsewhere', 210, 401],
    ['is due', 211, 200],
  ])("switches to a second member and stays there when the user's own session %s", async (_name, minutes, status) => {
    const { token } = await signIn('robin');
    await settle();
    fetchMock.mockImplementation(async (url, init) => {
      const member = /users\/(\d+)\/sessions/.exec(url)?.[1];
      const profile = { profile: { fullName: url, isAdult: url.includes('/3/') ? 'False' : 'True' } };
      const body = member ? { account: { userId: member }, token: `token-${member}` } : /personprofile/.test(url) ? profile : [];
      // True only for requests sent with the user's own first token while they act as a member. In
      // the first row these get a 401. In the second the session is too old and is renewed because
      // of its age.
      const isOld = getState().user.masquerade && init.headers?.Authorization === `Bearer ${token}`;
      return url.includes('/authenticate')
        ? portal(url, init)
        : { status: isOld ? status : 200, url, headers: new Headers(), text: async () => JSON.stringify(body) };
    });
    await dispatch(masquerade({ userId: '12', targetType: 'USER_ID' }));
    // `sessionId` still names the user's own session, while `id` is the member's.
    expect(getState().user).toMatchObject({ id: '12', sessionId: '1', masquerade: true });

    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * MINUTE);
    // The renewal happens during this switch. `masqueradeLoading` is set then, so the renewed
    // session doesn't lead back to the user's own record.
    await dispatch(masquerade({ userId: '3', targetType: 'USER_ID' }));
    await settle();
    jest.mocked(Date.now).mockRestore();
    expect(getState().user).toMatchObject({ id: '3', sessionId: '1', token: 'token-3', masquerade: true });
    expect(getState().nativeNav).toMatchObject({ root: 'main-navigator-scout', modalLoader: false });
  });

  test("returns to the user's own record with a message when the member's profile can't be read, and closes each person's screens", async () => {
    await signIn('robin');
    await settle();
    fetchMock.mockImplementation(async (url, init) => {
      const answer = await portal(url, init);
      if (url.includes('masquerade')) return { ...answer, text: async () => JSON.stringify({ account: { userId: '12' }, token: 'other' }) };
      // The switch itself is granted, and only the member's own addresses fail. The user is
      // already acting as 12 at that moment and has to be brought back.
      return url.includes('/12/') ? { ...answer, status: 500 } : answer;
    });
    jest.mocked(openModal).mockClear();
    const left: unknown[] = [];
    // Notes whose screens are closed. The tabs have to return to the start while the old person is
    // still in the state, first for 1 and then for 12.
    jest.mocked(returnTabsToStart).mockImplementation(() => left.push(getState().user.id));
    await dispatch(masquerade({ userId: '12', targetType: 'USER_ID' }));
    expect(getState()).toMatchObject({ user: { id: '1', masquerade: false }, nativeNav: { modalLoader: false } });
    expect(openModal).toHaveBeenCalledTimes(1);
    expect(left).toEqual(['1', '12']);
  });

  test('keeps the data when the user switches, and keeps them signed in when a deletion is refused', async () => {
    await signIn('robin');
    fetchMock.mockRejectedValue(new Error('no network'));
    // The refusal must stop the deletion before anything is removed from the device.
    await expect(dispatch(deleteAccount())).rejects.toMatchObject({ type: 'DELETE_ACCOUNT_FAILURE' });
    expect(getState().user.id).toBe('1');
    dispatch(softLogout());
    expect(getState().user.id).toBeFalsy();
    // After the soft logout the record and the password are still there, so the user can come back
    // without typing it.
    expect(await storage.listIds('user')).toEqual(['1']);
    expect(mockSecrets.get('userCredentials_1')).toBe('robin');
  });

  test('stores no readable secret on the device', async () => {
    const { token } = await signIn('robin');
    await settle();
    const stored = [...mockEntries.values()].join();
    // Joins the values of all entries, so the token would be found in whichever record held it.
    expect(stored).not.toContain(token);
    expect(stored).toMatch(/^U2FsdGVk/);
  });
});
