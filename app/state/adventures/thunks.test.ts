/*
 * Runs the adventure thunks against a test store with simulated device storage and network
 * answers. The tests cover first ticks made offline, restarts, answers that arrive late or side by
 * side, unusable answers and refused saves. Several of them create a second store, which knows
 * just what the first one left on the device. Answers queued with the Once methods are used up in
 * the order of the requests, so the order of the dispatches matters.
 */
import { storage } from 'app/services/storage';
import { findEntry, listOf } from '../advancements/list-state';
import { createTestStore, get, post, readWaiting, refusal } from '../test-store';
import {
  forceGetUserAdventures,
  getUserAdventureRequirements,
  loadAdventures,
  loadUserAdventures,
  updateUserAdventureRequirements,
} from './thunks';

// Jest moves this call above the imports, so the storage service is loaded with the mock in place.
jest.mock('app/platform/key-value-store');

/**
 * A second call within a test stands for a restart: the state is new, but the device storage is
 * the same. `find` takes 'all' for the catalogue or a user id for a scout's list.
 */
const start = (online = true) => {
  const store = createTestStore({ app: { online } });
  return { ...store, find: (key: string, id: number) => findEntry(store.getState().adventures, key, id) };
};

/**
 * Has the form in which the service sends it. The fraction 0.5 shows up as progress 50 in the
 * state.
 */
const record = {
  adventureId: 135,
  adventureName: 'An adventure',
  rankId: 10,
  version: 2024,
  versionId: 1,
  status: 'Started',
  percentCompleted: 0.5,
};
/**
 * The change for one requirement, keyed by its id, with its flags as text. Its completion date is
 * the one that a completed adventure falls back to in the tests below.
 */
const tick = (id: number) => ({
  [id]: { id, childrenRequired: 0, completed: 'True', started: 'True', dateCompleted: '2024-03-01', dateStarted: '2024-03-01' },
});

test('the first tick adds the adventure to the record, even offline and after a restart', async () => {
  // An empty list is on record, so the scout has no adventure 135 yet and the tick has to add it.
  await storage.saveRecord({ key: 'adventures', id: 'user-42', data: [] });
  const first = start(false);
  await first.dispatch(loadAdventures());
  await first.dispatch(loadUserAdventures('42'));
  const shown = first.find('all', 135);
  const id = Number(shown?.requirements[0]?.id);

  await first.dispatch(updateUserAdventureRequirements('42', 135, shown?.requirements ?? [], tick(id)));

  // This store doesn't load the catalogue, so the name and the status have to come from the saved
  // record.
  const again = start(false);
  await again.dispatch(loadUserAdventures('42'));
  for (const { find } of [first, again]) {
    expect(find('42', 135)).toMatchObject({ status: 'STARTED', name: shown?.name, adventureId: 135 });
    expect(find('42', 135)?.requirements.find((node) => Number(node.id) === id)?.status).toBe('COMPLETED');
  }
  // Starting the adventure must not change the catalogue's entry, from which other scouts start
  // too.
  expect(first.find('all', 135)).toMatchObject({ modalLoading: false, status: 'NOT_STARTED' });
  expect(await readWaiting()).toHaveLength(1);
});

// The columns are the title, whether the device is online, the date in the service's answer and
// the expected date. In the first row the service's date wins, although the ticks carry a later
// one.
test.each([
  ['the day that the service sends', true, '2024-02-20', '2024-02-20'],
  ['the day of its last requirement if the service sends none', true, undefined, '2024-03-01'],
  ['the day of its last requirement while offline', false, undefined, '2024-03-01'],
])('a completed adventure has %s', async (_, online, dateCompleted, expected) => {
  const { dispatch, find } = start(online);
  await dispatch(loadAdventures());
  const requirements = find('all', 135)?.requirements ?? [];
  post.mockResolvedValue([{ status: 'Completed', percentCompleted: 1, dateCompleted }]);
  // Each tick is an object with one key. Object.assign joins them into one set of changes that
  // completes every requirement at the top level.
  const ticks = requirements.map(({ id }) => tick(Number(id)));
  await dispatch(updateUserAdventureRequirements('42', 135, requirements, Object.assign({}, ...ticks)));
  expect(find('42', 135)).toMatchObject({ status: 'COMPLETED', dateCompleted: expected });
});

test('an elective whose oldest version was required stays an elective after its first tick and a restart', async () => {
  await storage.saveRecord({ key: 'adventures', id: 'user-42', data: [] });
  const first = start(false);
  await first.dispatch(loadAdventures());
  await first.dispatch(loadUserAdventures('42'));
  const requirements = first.find('all', 25)?.requirements ?? [];
  await first.dispatch(updateUserAdventureRequirements('42', 25, requirements, tick(Number(requirements[0]?.id))));
  const again = start(false);
  await again.dispatch(loadUserAdventures('42'));
  // The first store shows what the tick put into the state, the second what was written to the
  // device. The category has to survive both ways.
  for (const { find } of [first, again]) expect(find('42', 25)?.category).toBe('elective');
});

test("an older answer that arrives after the network is gone doesn't remove an offline tick from the device", async () => {
  await storage.saveRecord({ key: 'adventures', id: 'user-42', data: [record] });
  const { dispatch, find, setOnline } = start();
  await dispatch(loadUserAdventures('42'));
  // The promise below replaces this function with its own resolve, which lets the test decide when
  // the answer arrives.
  let arrive: (late: unknown) => void = () => undefined;
  get.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  // Not awaited yet, because the read has to be under way while the network goes and the tick is
  // made.
  const read = dispatch(getUserAdventureRequirements(135, '42'));
  setOnline(false);
  const requirements = find('42', 135)?.requirements ?? [];
  const id = Number(requirements[0]?.id);
  await dispatch(updateUserAdventureRequirements('42', 135, requirements, tick(id)));
  // From here on, a repeated read fails as well, so the tick can't be restored by asking the
  // service again.
  get.mockRejectedValue(new TypeError('Network request failed'));
  // This answer was asked for before the tick and lists the same requirement without a completion.
  arrive({ status: 'Started', percentCompleted: 0, requirements: [{ requirementId: id, listNumber: '1.', isRequired: true }] });
  await read;
  const again = start(false);
  await again.dispatch(loadUserAdventures('42'));
  for (const one of [find, again.find])
    expect(one('42', 135)?.requirements.find((node) => Number(node.id) === id)?.status).toBe('COMPLETED');
});

test("the catalogue's requirements don't count as the scout's own before those are read", async () => {
  const { dispatch, find } = start();
  get.mockResolvedValueOnce([record]);
  await dispatch(forceGetUserAdventures('42'));
  // The list answer has no requirements. Any that show at this point come from the catalogue and
  // say nothing about the scout's work.
  expect(find('42', 135)?.requirementsState).toBe('unread');

  // An answer without requirements is an error, not an empty tree, so the state has to stay
  // 'unread'.
  get.mockResolvedValueOnce({ status: 'Started', percentCompleted: 0.5 });
  await dispatch(getUserAdventureRequirements(135, '42'));
  expect(find('42', 135)).toMatchObject({ requirementsState: 'unread', error: 'saveUserAdventureRequirementsFailed' });

  const requirement = { requirementId: 9, requirementName: 'Walk', listNumber: '1.', isCompleted: true, isRequired: true };
  get.mockResolvedValueOnce({ status: 'Started', percentCompleted: 0.5, requirements: [requirement] });
  await dispatch(getUserAdventureRequirements(135, '42'));
  // A usable answer also clears the error of the attempt before.
  expect(find('42', 135)).toMatchObject({ requirementsState: 'fresh', error: null, requirements: [{ id: 9, status: 'COMPLETED' }] });
});

test('keeps both answers when a list and requirements are read at the same time', async () => {
  const { dispatch, find } = start();
  get.mockResolvedValueOnce([record]);
  await dispatch(forceGetUserAdventures('42'));
  const requirement = { requirementId: 9, requirementName: 'Walk', listNumber: '1.', isCompleted: true, isRequired: true };
  // The first queued answer is for the list and the second for the requirements, in the order of
  // the two dispatches below.
  get.mockResolvedValueOnce([{ ...record, percentCompleted: 0.6 }]);
  get.mockResolvedValueOnce({ status: 'Started', percentCompleted: 0.6, requirements: [requirement] });
  await Promise.all([dispatch(forceGetUserAdventures('42')), dispatch(getUserAdventureRequirements(135, '42'))]);
  // The progress could come from either answer, but the requirement comes from the second alone. A
  // list answer that replaced the whole entry would lose it.
  expect(find('42', 135)).toMatchObject({ progress: 60, requirements: [{ id: 9, status: 'COMPLETED' }] });
  expect(find('42', 135)?.requirementsState).not.toBe('unread');
});

// None of these bodies is a list. Taking one for an empty list would wipe the scout's adventures
// off the screen.
test.each([null, {}, '<html>'])('keeps the known list on the screen when the service answers %j', async (body) => {
  const { dispatch, find, getState } = start();
  get.mockResolvedValueOnce([record]);
  await dispatch(forceGetUserAdventures('42'));
  get.mockResolvedValueOnce(body);
  await dispatch(forceGetUserAdventures('42'));
  expect(find('42', 135)?.progress).toBe(50);
  expect(listOf(getState().adventures, '42')).toMatchObject({ loading: false, error: 'saveUserAdventuresFailed' });
});

test('a refused save keeps the record and shows the error', async () => {
  const { dispatch, find } = start();
  get.mockResolvedValueOnce([record]);
  await dispatch(forceGetUserAdventures('42'));
  const before = find('42', 135);
  post.mockRejectedValue(refusal(500));
  // The result tells the caller whether the ticks were saved.
  const isSafe = await dispatch(
    updateUserAdventureRequirements('42', 135, before?.requirements ?? [], tick(Number(before?.requirements[0]?.id))),
  );
  expect(isSafe).toBe(false);
  expect(find('42', 135)).toMatchObject({
    modalLoading: false,
    setSuccess: false,
    error: 'setUserAdventureRequirementsFailed',
    progress: 50,
  });
  // Compares by reference: the tree has to be the same object, not an equal copy.
  expect(find('42', 135)?.requirements).toBe(before?.requirements);
});
