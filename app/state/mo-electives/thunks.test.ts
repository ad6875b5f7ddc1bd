/*
 * Follows electives from the thunks through storage and the offline queue to the selectors, with
 * only the key-value store mocked. The tests save records first, then load them into a store,
 * because the loading thunks read what is on the device. The last test calls the transforms
 * directly.
 */
import { storage } from 'app/services/storage';
import { getRequirementUpdates } from '../advancements/requirement-changes';
import type { RequirementNode } from '../advancements/types';
import { createTestStore, readWaiting } from '../test-store';
import { getMoElectiveById, getMoElectivesForPanel } from './selectors';
import { loadMoElectives, loadUserMoElectives, updateUserMoElectiveRequirements } from './thunks';
import { cleanUserMoElectivesResponse, transformUserMoElectiveRequirements } from './transforms';

jest.mock('app/platform/key-value-store');

/**
 * Each call builds a new store, while the storage underneath stays the same. A second call
 * therefore acts as a restart of the app.
 */
const start = (favorites: number[] = []) => createTestStore({ app: { online: false }, favorites: { moElectives: favorites } });

/**
 * Searches the tree at any depth and gives undefined if no node has the id.
 */
const find = (nodes: readonly RequirementNode[] = [], id: number): RequirementNode | undefined =>
  nodes.map((node) => (node.id === id ? node : find(node.requirements, id))).find(Boolean);

test('a second-level requirement ticked offline stays ticked after a restart, and is queued with its date', async () => {
  // An empty list means that the scout hasn't begun any elective, so the tick below has to add
  // elective 1 to the record as well.
  await storage.saveRecord({ key: 'moElectives', id: 'user-42', data: [] });
  const first = start();
  await first.dispatch(loadMoElectives());
  const change = { id: 4, completed: 'True', started: 'True', dateCompleted: '2026-01-02' };
  // Makes sure that 4 really is a part of requirement 2, or the test would say nothing about the
  // second level.
  expect(find(getMoElectiveById(first.getState(), 1)?.requirements, 2)?.requirements?.map(({ id }) => id)).toContain(4);
  await first.dispatch(updateUserMoElectiveRequirements(1, '42', { 4: change }));
  // The queued update has the user id as a number, although the thunk got text, and carries the
  // date without the completed and started flags.
  expect((await readWaiting())[0]?.[1]).toEqual([{ userId: 42, moElectives: [{ requirementId: 4, dateCompleted: '2026-01-02' }] }]);
  const again = start();
  await again.dispatch(loadMoElectives());
  await again.dispatch(loadUserMoElectives('42'));
  // The first store shows the tick from its own state. The second can only know it from the
  // device.
  for (const { getState } of [first, again]) {
    expect(find(getMoElectiveById(getState(), 1)?.requirements, 4)).toMatchObject({ status: 'COMPLETED', dateCompleted: '2026-01-02' });
  }
});

test("one of two needed parts doesn't complete the requirement, even with the scout's requirements from the device", async () => {
  // These records don't say how many parts are needed, as the service doesn't send it. The merge
  // has to keep the catalogue's number.
  const ids = [1, 2, 3, 4, 5, 6].map((moElectiveRequirementId) => ({ moElectiveRequirementId }));
  await storage.saveRecord({ key: 'moElectives', id: 'user-42', data: [{ moElectiveId: 1 }] });
  await storage.saveRecord({ key: 'moElectivesRequirements', id: '42-1', data: transformUserMoElectiveRequirements(ids) });
  const { dispatch, getState } = start();
  await dispatch(loadMoElectives());
  await dispatch(loadUserMoElectives('42'));
  const requirement = find(getMoElectiveById(getState(), 1)?.requirements, 2) ?? {};
  // Ticking part 3 alone may change only that part. If the needed number were lost, requirement 2
  // would be completed too and its key would appear here.
  expect(Object.keys(getRequirementUpdates(requirement, [3], '2026-01-02'))).toEqual(['3']);
});

// Favourites move to the front and the rest keep the catalogue's order, so 7 is followed by 1 and
// 2. With four favourites, the limit of three cuts off 14.
test.each([
  [[], [1, 2, 3]],
  [[7], [7, 1, 2]],
  [
    [3, 9, 12, 14],
    [3, 9, 12],
  ],
])('with the favourites %j the panel shows %j', async (favorites, shown) => {
  const { dispatch, getState } = start(favorites);
  await dispatch(loadMoElectives());
  expect(getMoElectivesForPanel(getState()).map(({ id }) => id)).toEqual(shown);
});

test('removes duplicate electives, and derives the status and level of requirements', () => {
  const named = (moElectiveId: number, moElectiveName: string) => ({ moElectiveId, moElectiveName });
  expect(cleanUserMoElectivesResponse([named(3, 'A'), named(5, 'B'), named(3, 'A')])).toEqual([named(3, 'A'), named(5, 'B')]);
  // An empty approval date counts as none, so the first record is only completed. In the last one,
  // a moLevel of 0 gives way to moElectiveLevel.
  const dates = [
    { leaderApprovedDate: '', dateCompleted: '2024-03-05' },
    { leaderApprovedDate: '2024-03-06' },
    { moLevel: 0, moElectiveLevel: 2 },
  ];
  expect(transformUserMoElectiveRequirements(dates).map(({ status, moLevel }) => [status, moLevel])).toEqual([
    ['COMPLETED', undefined],
    ['LEADER_APPROVED', undefined],
    ['NOT_STARTED', 2],
  ]);
});
