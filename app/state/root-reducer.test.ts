/*
 * Runs actions through the whole reducer tree and checks what comes out: initial values, unchanged
 * references, the reach of root handlers, what survives a change of user, and the theme in use.
 * Most tests start from `first`, the tree after one unknown action, so nothing may modify that
 * object. The last two tests cover the table helpers on their own.
 */
import type { Action } from 'redux';
import { advancementInitialState } from './advancement-initial-state';
import { masqueradeSuccess } from './authentication/actions';
import { authRootHandlers } from './authentication/root-handlers';
import { digestReducerObject, getAdvancementIndex, type FamilyHandlers } from './reducer-tables';
import { globalReducer } from './root-reducer';
import type { RootState } from './types';

// Jest hoists this call above the imports, so the reducers already load with the mocked store.
jest.mock('app/platform/key-value-store');

const first = globalReducer(undefined, { type: '@@start' });

test('the first action gives every slice its initial value', () => {
  expect(first.scoutLogs).toEqual({ payment: {} });
  // 29 slices plus `scoutLogs`. `sessions` and `security` have no initial value, so they are
  // missing here. A new slice raises this number.
  expect(Object.keys(first)).toHaveLength(30);
  expect(Object.values(first)).not.toContain(undefined);
});

// Each row could produce a new tree by a different route: `constructor` must not be found on the
// table's prototype, and the refresh reducer returns a new `{}` that only equals the old one by
// content.
test.each([
  ['an unknown type', { type: 'NOBODY_KNOWS' }],
  ['a type named like an inherited property', { type: 'constructor' }],
  ['a slice rebuilt with equal content', { type: 'LOAD_REFRESH_STATUS', refresh: {} }],
])('returns the same tree for %s', (_name, action) => {
  expect(globalReducer(first, action)).toBe(first);
});

test('a root handler can write keys without a slice, and keeps every slice object', () => {
  const sessions = [{ id: '7' }];
  const handlers = authRootHandlers as FamilyHandlers<RootState>;
  // The handler goes into the imported table itself. The `globalReducer` imported above copied
  // that table when it loaded and doesn't know the new type, hence the isolated second copy below.
  handlers.TEST_SESSIONS = (state: RootState) => ({ ...state, sessions });
  // The table is read when the reducer loads.
  jest.isolateModules(() => {
    // Unlike `jest.mock`, `doMock` isn't hoisted, so the factory can hand over the table extended
    // above.
    jest.doMock('./authentication/root-handlers', () => ({ authRootHandlers }));
    const isolated = jest.requireActual<typeof import('./root-reducer')>('./root-reducer').globalReducer;
    const next = isolated(first, { type: 'TEST_SESSIONS' });
    expect(next.sessions).toBe(sessions);
    expect(next.user).toBe(first.user);
    expect(isolated(next, { type: 'NOBODY_KNOWS' })).toBe(next);
  });
  // The imported table was changed in place, so the handler has to be taken out again.
  delete handlers.TEST_SESSIONS;
});

test.each([
  ['a change of users', { type: 'CLEAR_STATE' }, []],
  ['acting as another member', masqueradeSuccess({ user: { id: '12', token: 'other' } as never }), ['settings.user', 'user']],
])('%s keeps only the listed data of the previous user', (_name, action, own) => {
  // Marks a branch as data of the previous user. A branch that still has the mark after the action
  // was kept, one without it was reset.
  const filled = (value: unknown) => ({ ...(value as object), ofRobin: true });
  // `first` lacks `sessions` and `security`, so they are named here. For them, the spread of
  // undefined leaves an object with just the mark.
  const tree = Object.fromEntries(['sessions', 'security', ...Object.keys(first)].map((key) => [key, filled(first[key as never])]));
  const { app, user } = first.settings;
  const settings = { app: filled(app), user: filled(user) };
  const next = globalReducer({ ...tree, settings } as unknown as RootState, action);
  // `settings` itself carries no mark, only its two parts do, so they are listed under names of
  // their own.
  const parts = { ...next, 'settings.app': next.settings.app, 'settings.user': next.settings.user };
  const left = Object.entries(parts).flatMap(([key, value]) => (value && 'ofRobin' in value ? [key] : []));
  expect(left.sort()).toEqual(['app', 'device', 'nativeNav', 'sessions', 'settings.app', ...own].sort());
});

test('acting as another member keeps the user’s session, but not their children and roles', () => {
  const session = { sessionId: '7', masqueradeToken: 'own' };
  const own = { ...session, scouts: ['42'], roles: [{ isCouncil: true }], isParent: true, viewYouthAsLeader: true };
  const tree = { ...first, user: { ...first.user, ...own } } as RootState;
  const { user } = globalReducer(tree, masqueradeSuccess({ user: { id: '12', token: 'other' } as never }));
  expect(user).toMatchObject({ ...session, scouts: undefined, roles: [], isParent: undefined, viewYouthAsLeader: false });
});

test.each([
  ['hides a failed save from another user', '12'],
  ['still shows a failed save to its own user, even if they acted as a member', '7'],
])('a sign-in after an ended session %s', (_name, id) => {
  // User 7 signs in, acts as member 42, and a save is then refused. The refusal belongs to 7,
  // although 42 was the last user set, so a new sign-in as 7 must keep it and one as 12 must not.
  const before = [
    { type: 'LOAD_USER_SUCCESS', user: { id: '7', sessionId: '7' } },
    masqueradeSuccess({ user: { id: '42', token: 'other' } as never }),
    { type: 'APP_OFFLINE_FETCH_REQ', total: 1 },
    { type: 'APP_OFFLINE_FETCH_FAIL_INC', refused: { name: 'Ridge', numbers: [] }, requestId: 5 },
  ].reduce(globalReducer, first);
  const { app } = globalReducer(before, { type: 'AUTHENTICATION_SUCCESS', user: { id, sessionId: id } } as Action);
  const { departures, loading } = before.app;
  // For another user, the expected result is what `CLEAR_STATE` leaves, except that `departures`
  // and `loading` keep their values from before the sign-in.
  const cleared = { ...globalReducer(before, { type: 'CLEAR_STATE' }).app, departures, loading };
  expect(app).toEqual(id === '7' ? before.app : cleared);
});

test('follows the device’s theme until the user chooses one, whatever was stored', () => {
  const after = (...actions: object[]) =>
    actions.reduce<RootState>((tree, action) => globalReducer(tree, action as Action), first).settings.user.isNightModeEnabled;
  const device = (colorScheme: string | null) => ({ type: 'COLOR_SCHEME', colorScheme });
  const stored = (settings: object) => ({ type: 'SETTINGS_USER_LOAD_SUCCESS', settings });
  // Following the device is on unless the stored settings turn it off, so the stored false loses
  // to the dark device.
  expect(after(device('dark'), stored({ isNightModeEnabled: false }))).toBe(true);
  expect(after(device('dark'), device(null))).toBe(false);
  // With following turned off and no theme stored, the dark theme reached so far stays, and the
  // later change to light has no effect.
  expect(after(device('dark'), stored({ isAutoNightModeEnabled: false }), device('light'))).toBe(true);
  expect(after(device('dark'), stored({ isAutoNightModeEnabled: false, isNightModeEnabled: false }))).toBe(false);
});

test('a reducer table returns its input for unknown types', () => {
  // The undefined state becomes the initial 5, `ADD` turns 1 into 2, and `toString`, which is only
  // inherited, leaves 1 as it is.
  const reduce = digestReducerObject<number>({ ADD: (state: number) => state + 1 } as FamilyHandlers<number>, 5);
  expect([reduce(undefined, { type: 'X' }), reduce(1, { type: 'ADD' }), reduce(1, { type: 'toString' })]).toEqual([5, 2, 1]);
});

// Null entries are passed over but still count as positions, and the first of two equal ids wins,
// so the first row gives 1. The text '5' doesn't match the number 5.
test.each([
  [{ all: { entries: [null, { id: 5 }, { id: 5 }] } }, 5, 1],
  [{ all: { entries: [{ id: '5' }] } }, 5, -1],
  [{ all: { entries: null } }, 5, -1],
  [{}, 5, -1],
  [undefined, 5, -1],
  [advancementInitialState, 5, -1],
])('finds the index of an entry in %j', (state, id, position) => {
  expect(getAdvancementIndex(state, id, 'all')).toBe(position);
});
