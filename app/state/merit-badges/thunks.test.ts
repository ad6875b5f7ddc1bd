/*
 * Runs the merit badge thunks against a real test store with a mocked network and key-value store.
 * Each test starts, ticks or resets one badge of scout 42 and then checks the state, in some cases
 * also that of a second store that reads what the first one left on the device. Failed requests
 * are paired with different answers to the reads that follow, since those decide whether a failure
 * is final.
 */
import { storage } from 'app/services/storage';
import { listOf } from '../advancements/list-state';
import { createTestStore, get, post, refusal, remove } from '../test-store';
import {
  getMeritBadgeRequirements,
  loadMeritBadges,
  loadUserMeritBadges,
  startEarningMeritBadge,
  unstartMeritBadge,
  updateUserMeritBadgeRequirements,
} from './thunks';

// Jest lifts this call above the imports, so the storage service is loaded with the mock already
// in place.
jest.mock('app/platform/key-value-store');

const CAMPING = 51;

/**
 * A second call stands for a restart of the app: the new store shares only the stored records with
 * the first. `own` reads the state anew on each call, and returns a list so that duplicates would
 * show.
 */
const start = (online = true) => {
  const store = createTestStore({ app: { online } });
  return { ...store, own: () => (listOf(store.getState().meritBadges, '42')?.entries ?? []).filter(({ id }) => id === CAMPING) };
};

// By default reads fail while starts and resets succeed, so a test that needs an answer from the
// service has to set one. Setting all three again also replaces what the previous test put in
// place.
beforeEach(() => {
  get.mockRejectedValue(refusal(500));
  post.mockResolvedValue({});
  remove.mockResolvedValue({ message: 'Success' });
});

test('a badge that is started, reset and started again appears once, even after a restart', async () => {
  // Begins with an empty stored list, so a badge found after the restart must have been written by
  // this test.
  await storage.saveRecord({ key: 'meritBadges', id: 'user-42', data: [] });
  const first = start();
  await first.dispatch(loadMeritBadges());
  await first.dispatch(startEarningMeritBadge(CAMPING, '42'));
  await first.dispatch(unstartMeritBadge(CAMPING, '', '42'));
  expect(first.own()).toEqual([]);
  await first.dispatch(startEarningMeritBadge(CAMPING, '42'));
  // Starts a badge that is already held, which must not add a second entry.
  await first.dispatch(startEarningMeritBadge(CAMPING, '42'));
  // An online start does not wait for its writes to the device. The pause gives them time to
  // finish before the second store reads them.
  await new Promise((resolve) => setTimeout(resolve, 20));
  const again = start(false);
  await again.dispatch(loadUserMeritBadges('42'));
  // The name and version can only come from the catalogue entry for id 51, since the mocked answer
  // to the start is empty.
  for (const { own } of [first, again])
    expect(own()).toMatchObject([{ status: 'STARTED', progress: 0, name: 'First Aid', versionId: 816 }]);
});

test('ticks made offline in a badge that was started offline are still there after a restart', async () => {
  await storage.saveRecord({ key: 'meritBadges', id: 'user-42', data: [] });
  const first = start(false);
  await first.dispatch(loadMeritBadges());
  await first.dispatch(startEarningMeritBadge(CAMPING, '42'));
  const requirements = first.own()[0]?.requirements ?? [];
  const id = Number(requirements[0]?.id);
  // Ticks carry their flags as text, `True`, while the entry read back shows the status
  // `COMPLETED`.
  const tick = { id, childrenRequired: 0, completed: 'True', started: 'True', dateCompleted: '2024-03-01', dateStarted: '2024-03-01' };
  await first.dispatch(updateUserMeritBadgeRequirements(CAMPING, '42', requirements, { [id]: tick }));
  // No pause is needed here, because an offline start waits for its writes.
  const again = start(false);
  await again.dispatch(loadUserMeritBadges('42'));
  expect(again.own()[0]?.requirementsState).not.toBe('unread');
  expect(again.own()[0]?.requirements.find((node) => Number(node.id) === id)?.status).toBe('COMPLETED');
});

test.each([
  ['the service refuses', () => remove.mockRejectedValue(refusal(500))],
  ['the answer reports no success', () => remove.mockResolvedValue({ message: 'Failed' })],
])('a reset fails when %s, and the badge stays', async (_, prepare) => {
  prepare();
  const { dispatch, own } = start();
  await dispatch(loadMeritBadges());
  await dispatch(startEarningMeritBadge(CAMPING, '42'));
  await dispatch(unstartMeritBadge(CAMPING, '', '42'));
  expect(own()).toMatchObject([{ loading: false, error: { message: 'unstartMeritBadgeFailed' } }]);
});

// The reads fail here too, so nothing can confirm that the scout holds the badge, and even the
// conflict stays an error.
test.each([
  [409, 'userAlreadyHaveMeritBadge'],
  [500, 'apiRequestFailed'],
])('a start refused with %i shows the error %s', async (status, code) => {
  post.mockRejectedValue(refusal(status));
  const { dispatch, getState, own } = start();
  await dispatch(startEarningMeritBadge(CAMPING, '42'));
  expect(own()).toEqual([]);
  expect(getState().meritBadges.startedState).toMatchObject({ loading: false, error: code });
});

test('accepts that a badge was already started or reset on another device', async () => {
  // The mocked read returns this variable's current value, so emptying it later acts like a reset
  // on another device.
  let record: object[] = [{ id: CAMPING, name: 'Camping', status: 'Started', percentCompleted: 0.2 }];
  get.mockImplementation(async (url) =>
    url.endsWith('/meritBadges') ? record : { requirements: [], status: 'Started', percentCompleted: 0.2 },
  );
  post.mockRejectedValue(refusal(409));
  const { dispatch, getState, own } = start();
  // The start is refused as a conflict, but the list read afterwards holds the badge, so it counts
  // as started. Its fraction of 0.2 becomes a progress of 20.
  expect(await dispatch(startEarningMeritBadge(CAMPING, '42'))).toBe(true);
  expect(own()).toMatchObject([{ status: 'STARTED', progress: 20 }]);
  expect(getState().meritBadges.startedState?.error).toBeFalsy();

  record = [];
  // The service no longer knows the badge and the list is empty, so the reset has reached its goal
  // despite the refusal.
  remove.mockRejectedValue(refusal(404));
  await dispatch(unstartMeritBadge(CAMPING, '', '42'));
  expect(own()).toEqual([]);
});

test('reports a tick in a badge that was reset elsewhere, and keeps the message while the requirements are read', async () => {
  const { dispatch, getState, own } = start();
  await dispatch(loadMeritBadges());
  await dispatch(startEarningMeritBadge(CAMPING, '42'));
  // The badge is missing from the list that is read after the failed save, so the tick cannot be
  // recovered.
  get.mockImplementation(async (url = '') => (url.endsWith('/meritBadges') ? [] : { requirements: [] }));
  post.mockRejectedValue(refusal(404));
  expect(await dispatch(updateUserMeritBadgeRequirements(CAMPING, '42', [], {}))).toBe(false);
  // This read clears the error of the start but has to leave `lostTickError` alone, or the scout
  // would not learn that the tick was lost.
  await dispatch(getMeritBadgeRequirements(CAMPING));
  expect(own()).toEqual([]);
  expect(getState().meritBadges).toMatchObject({ lostTickError: 'setRequirementsFailed', startedState: { id: CAMPING, error: null } });
});
