/*
 * Saves the same record twice while the first write is still on its way, and checks that a single
 * row with the newer values remains. The saves run through the real store and thunks. A fake
 * `fetch` keeps the rows in memory and holds back the first write until a test calls `arrive`.
 * Tests therefore wait for `arrive` to be set, which shows that the first write has been sent,
 * before they release it.
 */
import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import { NEW_OPTION } from '../activity-logs/activity-types';
import { findActivityToEdit } from '../activity-logs/selectors';
import { saveActivity } from '../activity-logs/thunks';
import { newActivityForUser, transformActivity } from '../activity-logs/transforms';
import type { Activity } from '../activity-logs/types';
import { setAppState } from '../app/actions';
import { setScoutLogs } from '../scout-logs/thunks';
import { store } from '../store';
import type { AppThunk } from '../types';

jest.mock('app/platform/key-value-store');

type Row = Record<string, unknown>;
const { dispatch } = store;
const youth = { userId: '202', memberId: '1200202', personGuid: 'G-202' };

/** The service's data. The first write reaches it late. */
let rows: Row[];
let arrive: (() => void) | undefined;

const signIn = (id: string) =>
  dispatch({
    type: 'LOAD_USER_SUCCESS',
    user: { id, sessionId: id, token: 't', sessionRefreshDate: Date.now(), username: id, selectedProfile: '202' },
  } as never);

beforeEach(async () => {
  // An attempt noted by one test could pass for an earlier try of the same record in the next, as
  // the tests reuse their values.
  await storage.clearKey(StorageKey.lostAttempts.key);
  rows = [];
  arrive = undefined;
  let isFirst = true;
  global.fetch = jest.fn(async (url: string, { method, body: text }: { method: string; body?: string }) => {
    const body = JSON.parse(text ?? '{}') as Row;
    // Requests with paging in their URL count as reads whatever their method, so they are answered
    // at once and don't use up the one slow write.
    const isRead = method === 'GET' || url.includes('perPage');
    if (!isRead && isFirst) {
      isFirst = false;
      await new Promise<void>((resolve) => (arrive = resolve));
    }
    const id = Number(url.split('/').at(-1));
    if (/(activities\/add|Logs)$/.test(url) && method === 'POST') rows.push({ ...body, id: 100 + rows.length });
    // The id comes last so that the body can't replace it. Changed rows are copies, so `stored`
    // keeps its values for later tests.
    if (method === 'PUT') rows = rows.map((row) => (row.id === id ? { ...row, ...body, id } : row));
    const answer = { activityId: rows.at(-1)?.id, activities: rows.map((row) => ({ ...row, registeredYouths: [] })), hikingLogs: rows };
    return { ok: true, status: 200, headers: new Headers(), text: async () => JSON.stringify(answer) };
  }) as never;
  dispatch(setAppState('online', true));
  signIn('202');
});

const moments = { startDateTime: '2024-05-03T15:00:00.000Z', endDateTime: '2024-05-03T17:00:00.000Z' };
const typed = (): Activity => ({
  ...newActivityForUser('202', 'hikingLogs'),
  ...moments,
  activityIdentifier: { value: NEW_OPTION, label: 'Ridge' },
});
const stored = { ...moments, id: 7, name: 'Ridge', activityTypeId: 3, isPersonalActivity: true };
const edited = (name: string): Activity => {
  const activity = transformActivity(stored);
  return { ...activity, activityIdentifier: { ...activity.activityIdentifier, label: name } };
};
const entry = (comments: string) => ({ location: 'Ridge', miles: 5, completedDate: '2024-05-05', comments });

/**
 * Title, first save, second save, rows held beforehand, and the fields expected in the one
 * remaining row. The saves are functions, so each is built only when its test runs, after the user
 * has signed in.
 */
const cases: [string, () => AppThunk<Promise<unknown>>, () => AppThunk<Promise<unknown>>, Row[], Row][] = [
  [
    'an activity entered again is stored once',
    () => saveActivity(typed(), youth, 'ORG'),
    () => saveActivity(typed(), youth, 'ORG'),
    [],
    { name: 'Ridge' },
  ],
  [
    'an activity edited again keeps the newer value',
    () => saveActivity(edited('Older'), youth, 'ORG'),
    () => saveActivity(edited('Newer'), youth, 'ORG'),
    [stored],
    { name: 'Newer' },
  ],
  [
    'a log entry entered again is stored once',
    () => setScoutLogs('202', 'hiking', 'create', entry('')),
    () => setScoutLogs('202', 'hiking', 'create', entry('')),
    [],
    { location: 'Ridge' },
  ],
  [
    'a log entry edited again keeps the newer value',
    () => setScoutLogs('202', 'hiking', 'update', { ...entry('Older'), id: 7 }),
    () => setScoutLogs('202', 'hiking', 'update', { ...entry('Newer'), id: 7 }),
    [{ id: 7 }],
    { comments: 'Newer' },
  ],
];

test.each(cases)('while its first save is slow, %s', async (_, first, second, held, expected) => {
  rows = held;
  arrive = undefined;
  const saves = [dispatch(first())];
  while (!arrive) await new Promise((resolve) => setTimeout(resolve, 1));
  saves.push(dispatch(second()));
  // If the second save didn't wait for its turn, it would be finished by now.
  await new Promise((resolve) => setTimeout(resolve, 50));
  // TypeScript still takes `arrive` for undefined after the assignment above, as it doesn't see
  // that the fake service sets it. Hence the cast.
  (arrive as () => void)();
  await Promise.all(saves);
  expect(rows).toEqual([expect.objectContaining(expected)]);
});

test('a form opened during a slow save shows the typed values until the service has them', async () => {
  rows = [stored];
  const shown = () => findActivityToEdit(store.getState(), 'hikingLogs', 7)?.activityIdentifier.label;
  const first = dispatch(saveActivity(edited('Older'), youth, 'ORG'));
  // Nothing is awaited before this check, so the typed values must be in the store by the time
  // dispatch returns.
  expect(shown()).toBe('Older');
  const second = dispatch(saveActivity(edited('Newer'), youth, 'ORG'));
  while (!arrive) await new Promise((resolve) => setTimeout(resolve));
  arrive();
  await first;
  // The end of the first save must not clear the values of the second, which is still unfinished.
  expect(shown()).toBe('Newer');
  await second;
  expect(store.getState().activityLogs.activityDetails.unsaved).toEqual({ 7: undefined });
});
