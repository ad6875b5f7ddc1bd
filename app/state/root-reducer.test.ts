import { advancementInitialState } from './advancement-initial-state';
import { authRootHandlers } from './authentication/root-handlers';
import { digestReducerObject, getAdvancementIndex, type FamilyHandlers } from './reducer-tables';
import { globalReducer } from './root-reducer';
import type { RootState } from './types';

jest.mock('app/platform/key-value-store');

const first = globalReducer(undefined, { type: '@@start' });

test('the first action gives every slice its initial value', () => {
  expect(first.scoutLogs).toEqual({ payment: {} });
  expect(Object.keys(first)).toHaveLength(30);
  expect(Object.values(first)).not.toContain(undefined);
});

test.each([
  ['a type nobody knows', { type: 'NOBODY_KNOWS' }],
  ['a type named like an inherited property', { type: 'constructor' }],
  ['a slice built anew with equal content', { type: 'LOAD_REFRESH_STATUS', refresh: {} }],
])('%s gives the very same tree', (_name, action) => {
  expect(globalReducer(first, action)).toBe(first);
});

test('a root handler writes keys without a slice and keeps every slice object', () => {
  const sessions = [{ id: '7' }];
  const handlers = authRootHandlers as FamilyHandlers<RootState>;
  handlers.TEST_SESSIONS = (state: RootState) => ({ ...state, sessions });
  // The table is read when the reducer loads.
  jest.isolateModules(() => {
    jest.doMock('./authentication/root-handlers', () => ({ authRootHandlers }));
    const isolated = jest.requireActual<typeof import('./root-reducer')>('./root-reducer').globalReducer;
    const next = isolated(first, { type: 'TEST_SESSIONS' });
    expect(next.sessions).toBe(sessions);
    expect(next.user).toBe(first.user);
    expect(isolated(next, { type: 'NOBODY_KNOWS' })).toBe(next);
  });
  delete handlers.TEST_SESSIONS;
});

test('a reducer table hands foreign types through', () => {
  const reduce = digestReducerObject<number>({ ADD: (state: number) => state + 1 } as FamilyHandlers<number>, 5);
  expect([reduce(undefined, { type: 'X' }), reduce(1, { type: 'ADD' }), reduce(1, { type: 'toString' })]).toEqual([5, 2, 1]);
});

test.each([
  [{ all: { entries: [null, { id: 5 }, { id: 5 }] } }, 5, 1],
  [{ all: { entries: [{ id: '5' }] } }, 5, -1],
  [{ all: { entries: null } }, 5, -1],
  [{}, 5, -1],
  [undefined, 5, -1],
  [advancementInitialState, 5, -1],
])('the position of an entry in %j', (state, id, position) => {
  expect(getAdvancementIndex(state, id, 'all')).toBe(position);
});
