/*
 * Runs the settings thunks against a real store, with the storage service replaced by a map in
 * memory. `start` builds a store for a given user id, and the hook empties the map and renews the
 * mocks before each test. The tests then compare what the store shows with what was stored, also
 * when writes overlap, the user leaves or a write is refused.
 */
import { applyMiddleware, compose, legacy_createStore as createStore } from 'redux';
import type { StoreEnhancer } from 'redux';
import { thunk } from 'redux-thunk';
import { storage } from 'app/services/storage';
import { globalReducer } from '../root-reducer';
import type { AppDispatch, RootState } from '../types';
import { withIdentities } from '../identities';
import { loadUserSettings, updateAppSettings, updateUserSettings } from './thunks';

const records = new Map<string, unknown>();
// Jest lifts this call above the imports, so the thunks receive the mocked storage as well. The
// bare mocks get their behaviour in `beforeEach`.
jest.mock('app/services/storage', () => ({ storage: { loadRecord: jest.fn(), saveRecord: jest.fn(), refresh: async () => undefined } }));

const address = ({ key, id = '' }: { key: string; id?: unknown }) => `${key}/${String(id)}`;
/**
 * A real timer lets other thunks run between the start and the end of a storage call, which the
 * tests of overlapping writes need.
 */
const pause = () => new Promise((resolve) => setTimeout(resolve, 1));

const start = (userId?: string) => {
  // This store only supplies a complete initial state, into which the user id is then put.
  const store = createStore(globalReducer, applyMiddleware(thunk));

  const state = { ...store.getState(), user: { ...store.getState().user, id: userId } } as RootState;
  const withUser = createStore(globalReducer, state, compose(applyMiddleware(thunk), withIdentities) as StoreEnhancer);
  return { dispatch: withUser.dispatch as unknown as AppDispatch, settings: () => withUser.getState().settings };
};

beforeEach(() => {
  records.clear();
  // A missing record rejects, so a load for an unknown user takes the error path.
  jest.mocked(storage.loadRecord).mockImplementation(async (record) => {
    await pause();
    if (!records.has(address(record))) throw new Error('not found');
    return records.get(address(record)) as never;
  });
  jest.mocked(storage.saveRecord).mockImplementation(async (record) => {
    await pause();
    records.set(address(record), (record as { data: unknown }).data);
    return undefined as never;
  });
});

test('keeps the changes of overlapping writes, and stores the whole record', async () => {
  const { dispatch, settings } = start('42');
  await Promise.all([
    dispatch(updateUserSettings({ fontSize: 1.2 })),
    dispatch(updateUserSettings({ isPinEnabled: true })),
    dispatch(updateAppSettings({ username: 'robin' })),
  ]);
  // `isOfflineModeEnabled` is in none of the writes: it comes from the defaults and shows that
  // they survive the merges.
  expect(settings().user).toMatchObject({ fontSize: 1.2, isPinEnabled: true, isOfflineModeEnabled: false });
  expect(records.get('userSettings/42')).toEqual(settings().user);
  expect(settings().app).toMatchObject({ username: 'robin', language: { defaultLocale: 'en' } });
});

// The id '42' is passed explicitly while the store has no user or a different one, so the argument
// must decide which record is read and written.
test.each([undefined, 'someone else'])("updates the new user's stored record at sign-in while %s is loaded", async (loaded) => {
  records.set('userSettings/42', { fontSize: 1.5, isPinEnabled: true, pinBlocked: true });
  const { dispatch, settings } = start(loaded);
  await dispatch(updateUserSettings({ pinBlocked: false, accountBlocked: false }, '42'));
  expect(records.get('userSettings/42')).toMatchObject({ fontSize: 1.5, isPinEnabled: true, pinBlocked: false });
  expect(settings().user).toMatchObject({ fontSize: 1.5, pinBlocked: false });
  expect(records.size).toBe(1);
});

test("stores a user's choice after they have left, without showing it to the next user", async () => {
  records.set('userSettings/42', { fontSize: 1 });
  const { dispatch, settings } = start('42');
  // Neither call is awaited before the state is cleared, so their storage work ends after the user
  // has gone.
  const writes = [dispatch(updateUserSettings({ fontSize: 1.3 })), dispatch(loadUserSettings('42'))];
  dispatch({ type: 'CLEAR_STATE' });
  await Promise.all(writes);
  expect(records.get('userSettings/42')).toMatchObject({ fontSize: 1.3 });
  // Clearing restores the default size 1; a 1.3 here would have leaked from the previous user.
  expect(settings().user.fontSize).toBe(1);
});

// The stored choice is light, but the dark device decides while the theme is automatic. Turning
// that off must store dark, or the screen would jump back to light.
test('keeps the current theme when it stops following the device', async () => {
  records.set('userSettings/42', { isNightModeEnabled: false });
  const { dispatch, settings } = start('42');
  dispatch({ type: 'COLOR_SCHEME', colorScheme: 'dark' });
  await dispatch(updateUserSettings({ isAutoNightModeEnabled: false }));
  expect(settings().user.isNightModeEnabled).toBe(true);
  expect(records.get('userSettings/42')).toMatchObject({ isNightModeEnabled: true });
});

test('changes the settings but stores nothing without a user', async () => {
  const { dispatch, settings } = start();
  await dispatch(updateUserSettings({ isNightModeEnabled: true }));
  expect(settings().user.isNightModeEnabled).toBe(true);
  expect(records.size).toBe(0);
});

// The last column is both the thunk's result and whether the changes show in the store. In the
// second row the note doesn't carry the font size through with it. In the last row
// `isTouchIdEnabled` equals the stored value, so it is no new choice.
test.each([
  ['refuses a choice', { fontSize: 2 }, false],
  ['refuses a choice beside a note', { fontSize: 2, accountBlocked: true }, false],
  ['refuses a new lock', { isPinEnabled: true, isPinSet: true }, false],
  ['blocks the account', { accountBlocked: true }, true],
  ['turns offline mode off, and keeps an older choice', { isOfflineModeEnabled: false, isTouchIdEnabled: true }, true],
])('%s on a full device', async (_name, changes, isSaved) => {
  const stored = { fontSize: 1, isOfflineModeEnabled: true, isTouchIdEnabled: true };
  records.set('userSettings/42', stored);
  const { dispatch, settings } = start('42');
  await dispatch(loadUserSettings('42'));
  // Replaced only after the load, this mock rejects each save that isn't marked `mayStayInMemory`.
  jest.mocked(storage.saveRecord).mockImplementation(async ({ mayStayInMemory }) => {
    if (!mayStayInMemory) throw new Error('full');
  });
  expect(await dispatch(updateUserSettings(changes))).toBe(isSaved);
  expect(settings().user).toMatchObject(isSaved ? { ...stored, ...changes } : stored);
});

test('uses a stored service environment in test builds only', async () => {
  records.set('userSettings/42', { apiType: 'qa', isPinSet: true });
  const { dispatch, settings } = start('42');
  // The loaded record keeps 'qa' in the thunk's result, whereas the store shows 'prod'; `isPinSet`
  // reaches both.
  await expect(dispatch(loadUserSettings('42'))).resolves.toMatchObject({ apiType: 'qa', isPinSet: true });
  expect(settings().user).toMatchObject({ apiType: 'prod', isPinSet: true });
  await expect(dispatch(loadUserSettings('nobody'))).resolves.toEqual({});
});
