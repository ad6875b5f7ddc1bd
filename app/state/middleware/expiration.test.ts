/*
 * Runs the four expiration steps in a real store and checks which dates they add to an action and
 * what they write to storage. The reducer only records what reaches it, so the tests see actions
 * as a reducer would, after all the steps.
 */
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { storage } from 'app/services/storage';
import { loadFetchDate, reviewExpiration, setFetchDate, updateExpiration } from './expiration';

jest.mock('app/services/storage', () => ({ storage: { loadRecord: jest.fn(), saveRecord: jest.fn() } }));

const now = new Date('2026-04-05T14:03:22.517Z');
const seen: Record<string, unknown>[] = [];
const steps = [loadFetchDate, reviewExpiration, updateExpiration, setFetchDate] as never[];
const store = createStore(
  (state = {}, action) => {
    seen.push(action as unknown as Record<string, unknown>);
    return state;
  },
  applyMiddleware(...steps),
);
const send = async (action: Record<string, unknown> & { type: string }) => {
  // Drops what earlier sends recorded, and the action that Redux itself dispatches when the store
  // is created. The first entry is then the action sent here.
  seen.length = 0;
  // A LOAD action reaches the reducer only after its stored date has been read, so the dispatch
  // must be awaited.
  await store.dispatch(action);
  return seen[0];
};

beforeEach(() => {
  // The clock stands still, so the expiry times can be compared exactly.
  jest.useFakeTimers({ now });
  jest.mocked(storage.loadRecord).mockReset();
  // A reset also removes the mock's result. The step calls catch on what saveRecord returns, so it
  // needs a promise again.
  jest
    .mocked(storage.saveRecord)
    .mockReset()
    .mockResolvedValue(undefined as never);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['GET_USER_RANKS_SUCCESS', 'ranks-42', 6 * 3600000],
  ['GET_MO_ELECTIVES_SUCCESS', 'moElectives-all', 24 * 3600000],
  ['GET_SCOUT_LOGS_SUCCESS', 'scoutLogs-camping-42', undefined],
  ['GET_LEADERSHIP_HISTORY_SUCCESS', undefined, 3 * 3600000],
  ['GET_AWARD_REQUIREMENTS_SUCCESS', undefined, 48 * 3600000],
  ['GET_USER_AWARD_REQUIREMENTS_SUCCESS', undefined, 45000],
  ['SET_NAV_ROOT', undefined, undefined],
])('adds the fetch and expiry dates to %s', async (type, id, timeToLive) => {
  const action = await send({ type, userId: 42, logType: 'camping' });
  // Without an id the type has no stored fetch date, so the field must stay undefined and nothing
  // may be written.
  expect(action?.fetchDate).toEqual(id && now);
  expect(action?.expiredDate).toBe(timeToLive && now.getTime() + timeToLive);
  const written = { key: 'fetchDate', id, data: '2026-04-05T14:03:22.517Z' };
  expect(jest.mocked(storage.saveRecord).mock.calls).toMatchObject(id ? [[written]] : []);
});

test('adds the fetch date to a list loaded from the device, or null if it is unknown', async () => {
  jest.mocked(storage.loadRecord).mockResolvedValueOnce('2026-01-02T03:04:05.000Z' as never);
  const type = 'LOAD_USER_RANKS_SUCCESS';
  expect((await send({ type, userId: 42 }))?.fetchDate).toEqual(new Date('2026-01-02T03:04:05.000Z'));
  expect(storage.loadRecord).toHaveBeenCalledWith({ key: 'fetchDate', id: 'ranks-42' });
  // A failed read must not hold the action back: it still reaches the reducer, with null as its
  // date.
  jest.mocked(storage.loadRecord).mockRejectedValueOnce(new Error('not found'));
  expect((await send({ type, userId: 42 }))?.fetchDate).toBeNull();
});
