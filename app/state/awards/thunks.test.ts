/*
 * Runs the award thunks against a real test store in which only the HTTP calls and the key-value
 * store are replaced. Most tests set the answers of `get` and `post`, dispatch a thunk, and then
 * compare the entries in the state or the bodies that were posted. The entries are looked up by
 * list key, which is a scout's id or 'all' for the catalogue. Two fixtures serve several tests:
 * `tick` builds a change to one requirement, and `split` plays a service that holds two records of
 * one award.
 */
import { waitFor } from '@testing-library/react-native';
import { storage } from 'app/services/storage';
import { listOf } from '../advancements/list-state';
import { getRequirementListFromTree } from '../advancements/requirement-trees';
import { getDefaultAwardRequirements } from '../catalogue/awards';
import { lateWriteChecks } from '../offline/late-write-checks';
import { createTestStore, get, post, readWaiting, refusal } from '../test-store';
import { startEarningAward } from './start-award';
import {
  forceGetUserAwards,
  getUserAwardRequirements,
  loadAwards,
  loadUserAwards,
  setUserAwardRequirements,
  setUserAwardStatus,
  startZenithPalm,
} from './thunks';

// Jest hoists this call above the imports, so the modules imported above already get the
// replacement.
jest.mock('app/platform/key-value-store');

/**
 * Each call makes a new store, so a second call in the same test acts as a restart of the
 * application. entriesOf reads the state anew every time, and gives an empty array for a list that
 * isn't there.
 */
const start = (online = true) => {
  const store = createTestStore({ app: { online } });
  const entriesOf = (key: string, id: number) => (listOf(store.getState().awards, key)?.entries ?? []).filter((award) => award.id === id);
  return { ...store, entriesOf };
};

/**
 * The flags are the strings 'True' and 'False', not booleans. An undone tick has no dates.
 * childrenRequired 0 marks a requirement without children; a parent has to override it.
 */
const tick = (id: number, completed = true) => ({
  id,
  childrenRequired: 0,
  completed: completed ? 'True' : 'False',
  started: completed ? 'True' : 'False',
  ...(completed ? { dateCompleted: '2024-03-01', dateEarned: '2024-03-01' } : {}),
});

// Requirement 1 needs both children. The user ticks all three, but the service refuses 3, so the
// tick on 1 has to go as well although the service never mentions it, while 2 stays.
test('removes ticks that the service refuses, and parents that were only complete because of them', async () => {
  const { dispatch, entriesOf } = start();
  const requirements = [
    {
      id: 1,
      listNumber: '1',
      childrenRequired: 2,
      required: 'True',
      status: 'NOT_STARTED',
      requirements: [2, 3].map((id) => ({
        id,
        parentRequirementId: '1',
        listNumber: String(id),
        sortOrder: id,
        required: 'True',
        status: 'NOT_STARTED',
      })),
    },
  ];
  // The answer gives the percentage as a fraction, and the state holds it as progress from 0 to
  // 100: 0.5 becomes 50.
  post.mockResolvedValue([
    {
      userAwardId: 88,
      status: 'Started',
      percentCompleted: 0.5,
      requirements: [
        { id: 2, status: 'Success' },
        { id: 3, status: 'Failed' },
      ],
    },
  ]);
  get.mockResolvedValue([]);
  const changes = { 1: { ...tick(1), childrenRequired: 2 }, 2: tick(2), 3: tick(3) };
  await dispatch(setUserAwardRequirements(22, undefined, '42', requirements as never, changes));
  const [award] = entriesOf('42', 22);
  expect(award).toMatchObject({ userAwardId: 88, status: 'STARTED', progress: 50, dateEarned: '' });
  expect(award?.requirements[0]).toMatchObject({
    status: 'NOT_STARTED',
    requirements: [
      { id: 2, status: 'COMPLETED' },
      { id: 3, status: 'NOT_STARTED' },
    ],
  });
});

test('an award is earned on the day of its last requirement', async () => {
  const { dispatch, entriesOf } = start();
  const requirements = [{ id: 2, listNumber: '1', required: 'True', status: 'NOT_STARTED' }];
  // No requirements in the answer means that none was refused, and it has no date either. The
  // expected day can therefore only come from the tick itself.
  post.mockResolvedValue([{ userAwardId: 88, status: 'Completed', percentCompleted: 1 }]);
  await dispatch(setUserAwardRequirements(22, 88, '42', requirements as never, { 2: tick(2) }));
  expect(entriesOf('42', 22)).toMatchObject([{ status: 'COMPLETED', dateEarned: '2024-03-01' }]);
});

// The columns are the test's name, status and date before the tick, the status that the service
// answers, and the expected date. In the third row the award still has an old date but isn't
// complete, so the day of the new tick replaces it. In the last row the award falls back below
// completed and loses its date.
test.each([
  ['the day of its last required requirement', 'Started', '', 'Completed', '2024-03-01'],
  ['the day that a leader has recorded', 'Completed', '2024-01-15', 'Completed', '2024-01-15'],
  ['a new day when it is completed again', 'In Progress', '2024-01-15', 'Completed', '2024-03-01'],
  ['no day while it is in progress', 'Completed', '2024-01-15', 'In Progress', ''],
])('after a tick, an award has %s', async (_, before, dateEarned, after, expected) => {
  const { dispatch, entriesOf } = start();
  get.mockResolvedValue([{ awardId: 22, userAwardId: 88, status: before, dateEarned }]);
  await dispatch(forceGetUserAwards('42'));
  // Requirement 3 is optional and has a later day than the tick. If optional requirements counted,
  // the first and third rows would give 2024-05-01.
  const requirements = [
    { id: 2, listNumber: '1', required: 'True', status: 'NOT_STARTED' },
    { id: 3, listNumber: '2', required: 'False', status: 'COMPLETED', dateCompleted: '2024-05-01' },
  ];
  post.mockResolvedValue([{ userAwardId: 88, status: after, percentCompleted: 1 }]);
  await dispatch(setUserAwardRequirements(22, 88, '42', requirements as never, { 2: tick(2) }));
  expect(entriesOf('42', 22)).toMatchObject([{ dateEarned: expected }]);
});

// The first store changes the date offline and keeps the result in its state; the second knows
// only what is on the device. Both must show the same award, so the state and the stored list have
// to be updated alike. The null row removes the date.
test.each([
  ['2026-01-02', { status: 'LEADER_APPROVED', dateEarned: '2026-01-02', progress: 100 }],
  [null, { status: 'STARTED', dateEarned: '', progress: 0 }],
])('an award saved with the date %s is the same after a restart', async (day, expected) => {
  // The scout's stored list is empty, so the award that the second store finds must have been
  // added by the save.
  await storage.saveRecord({ key: 'awards', id: 'user-42', data: [] });
  const first = start(false);
  await first.dispatch(loadAwards());
  await first.dispatch(setUserAwardStatus(3640, undefined, '42', day));
  // A waiting write holds the body as it will be sent: the scout's id has become a number, and a
  // removed date is an explicit null.
  expect((await readWaiting())[0]?.[1]).toMatchObject([{ userId: 42, awards: [{ id: 3640, dateEarned: day }] }]);
  const again = start(false);
  await again.dispatch(loadUserAwards('42'));
  for (const { entriesOf } of [first, again]) expect(entriesOf('42', 3640)).toMatchObject([expected]);
});

// In the first row the id 471 comes out of the text in Details. In the second it is missing, so
// the record has to be found in the scout's list. In the third the service refuses, although the
// request itself succeeds.
test.each([
  ['with its number', { Status: 'Success', Details: ['UserAward Id :471 created'] }, [471]],
  ['without its number', { Status: 'Success' }, [471]],
  ['with a refusal', { Status: 'Failed' }, []],
])('starts an award with approved requirements when the service answers %s', async (_, body, records) => {
  const { dispatch, entriesOf } = start();
  await dispatch(loadAwards());
  post.mockResolvedValue(body);
  const list = records.map((userAwardId) => ({ awardId: 22, userAwardId, status: 'Started', percentCompleted: 0.5 }));
  // One function answers both reads: the requirements of a single record, and the scout's list for
  // every other address. After a refusal that list is empty, so the reload that follows the
  // failure adds no award.
  get.mockImplementation(async (address = '') =>
    address.endsWith('/requirements') ? { requirements: [], status: 'Started', percentCompleted: 0.5 } : list,
  );
  await dispatch(startEarningAward(22, '42', { 501: { id: 501 } }));
  // Only the values of the approved requirements are sent; the ids that they are keyed by are
  // dropped.
  expect(post.mock.calls[0]?.[1]).toEqual({ approvalList: [{ approvedRequirements: [{ id: 501 }], userId: '42' }] });
  expect(entriesOf('42', 22).map(({ userAwardId, status, progress }) => [userAwardId, status, progress])).toEqual(
    records.map((number) => [number, 'STARTED', 50]),
  );
  // The error belongs to the catalogue's entry, because after a refusal the scout has no record
  // that could show it.
  expect(entriesOf('all', 22)).toMatchObject([{ loading: false, error: records.length > 0 ? null : 'startAwardFailed' }]);
});

// The thunk is called without a record id, and the scout's list is not loaded beforehand. The
// service already has record 5, so the error must end up on that entry, and the modal must stop
// loading.
test('a rejected day is reported on an award that somebody else has started in the meantime', async () => {
  const { dispatch, entriesOf } = start();
  await dispatch(loadAwards());
  get.mockImplementation(async (address = '') =>
    address.endsWith('/requirements') ? { requirements: [] } : [{ awardId: 3640, userAwardId: 5, status: 'Started' }],
  );
  post.mockRejectedValue(refusal(500));
  await dispatch(setUserAwardStatus(3640, undefined, '42', '2026-01-02'));
  expect(entriesOf('42', 3640)).toMatchObject([{ error: 'setRequirementsFailed', modalLoading: false }]);
});

// Both records have the same award id, so only userAwardId tells them apart. Saving a date and
// then reading the requirements of record 2 must each leave record 1 alone, including its 'unread'
// state.
test('changes only the given record if a scout has several of an award', async () => {
  const { dispatch, entriesOf } = start();
  const record = { awardId: 22, status: 'Started', percentCompleted: 0.5 };
  get.mockResolvedValue([
    { ...record, userAwardId: 1 },
    { ...record, userAwardId: 2 },
  ]);
  await dispatch(forceGetUserAwards('42'));
  post.mockResolvedValue([{ userAwardId: 2 }]);
  await dispatch(setUserAwardStatus(22, 2, '42', '2026-01-02'));
  expect(entriesOf('42', 22).map(({ userAwardId, status }) => [userAwardId, status])).toEqual([
    [1, 'STARTED'],
    [2, 'LEADER_APPROVED'],
  ]);

  get.mockResolvedValue({ requirements: [], status: 'Awarded' });
  await dispatch(getUserAwardRequirements(22, 2, 'Trail Keeper', '42'));
  expect(entriesOf('42', 22).map(({ status, requirementsState }) => [status, requirementsState])).toEqual([
    ['STARTED', 'unread'],
    ['AWARDED', 'fresh'],
  ]);
});

/**
 * Requirements that need no children can be ticked directly. Parents are left out, because their
 * completion follows from their children.
 */
const leaves = getDefaultAwardRequirements('102')
  .filter(({ childrenRequired }) => !Number(childrenRequired))
  .map(({ id }) => Number(id));
const [first = 0, second = 0, third = 0] = leaves;

/** Two records of award 102, each with a different requirement completed. */
const split = (url = '') => {
  // Exactly one requirement is complete in each record, with a day in February. The ticks made in
  // the tests are from March, so the date shows where a tick came from.
  const requirementsOf = (done: number) => {
    const requirements = getDefaultAwardRequirements('102').map((requirement) => {
      const completed = Number(requirement.id) === done;
      return {
        ...requirement,
        status: completed ? 'Completed' : 'Not Started',
        completed: completed ? 'True' : 'False',
        dateCompleted: completed ? '2024-02-01' : '',
      };
    });
    return { requirements, status: 'Started', percentCompleted: 0.1 };
  };
  if (url.endsWith('/awards/102/7/requirements')) return requirementsOf(first);
  if (url.endsWith('/awards/102/8/requirements')) return requirementsOf(second);
  // Record 8 comes last and therefore represents the award; record 7 is the other open one.
  return [7, 8].map((userAwardId) => ({ awardId: 102, userAwardId, status: 'Started', percentCompleted: 0.1 }));
};

// The user ticks `first` and `third` without knowing that the award has been started elsewhere.
// Record 7 already has `first` and record 8 has `second`, so the award must show all three, and
// the save must go to record 8.
test('merges ticks when another device has started the same award, and shows and saves two records as one', async () => {
  const { dispatch, entriesOf } = start();
  await dispatch(loadAwards());
  get.mockImplementation(async (url) => split(url));
  post.mockImplementation(async () => [{ userAwardId: 8, status: 'Started', percentCompleted: 0.3, requirements: [] }]);
  // Reads the last entry, the one that represents the award. sort() without a comparator orders
  // numbers as text, which does no harm as long as the expected ids are sorted the same way.
  const done = () => {
    const list = getRequirementListFromTree(entriesOf('42', 102).at(-1)?.requirements ?? []);
    return list
      .filter(({ id, status }) => leaves.includes(Number(id)) && status === 'COMPLETED')
      .map(({ id }) => Number(id))
      .sort();
  };
  await dispatch(
    setUserAwardRequirements(102, undefined, '42', entriesOf('all', 102)[0]?.requirements ?? [], {
      [first]: tick(first),
      [third]: tick(third),
    }),
  );
  expect(entriesOf('42', 102)).toHaveLength(2);
  expect(done()).toEqual([first, second, third].sort());
  // Requirements that were already on the record keep their date.
  const [{ userAwardId, requirements }] = post.mock.calls[0]?.[1] as [
    { userAwardId: number; requirements: { id: number; dateCompleted: string }[] },
  ];
  // `first` is sent with its day from record 7, 2024-02-01, and not with the day of the new tick.
  // `third` was on neither record, so it keeps 2024-03-01.
  expect([userAwardId, requirements.map(({ id, dateCompleted }) => [id, dateCompleted])]).toEqual([
    8,
    expect.arrayContaining([
      [first, '2024-02-01'],
      [third, '2024-03-01'],
    ]),
  ]);

  // Forgets the earlier calls but keeps the answers. Undoing `first` must then reach record 7
  // before record 8; if it stayed in 7, the next joined read would bring it back.
  post.mockClear();
  await dispatch(setUserAwardRequirements(102, 8, '42', entriesOf('42', 102).at(-1)?.requirements ?? [], { [first]: tick(first, false) }));
  expect(post.mock.calls.map(([, body]) => body)).toMatchObject(
    [7, 8].map((number) => [
      { userAwardId: number, requirements: expect.arrayContaining([{ id: first, completed: false, started: false }]) },
    ]),
  );
});

test('merges ticks when two people start the same award at the same moment', async () => {
  const { dispatch, entriesOf } = start();
  await dispatch(loadAwards());
  // The scout has no award until the first post. Both records appear only afterwards, so the merge
  // can't happen before the save and needs a second request.
  get.mockImplementation(async (url) => (post.mock.calls.length > 0 ? split(url) : []));
  post.mockImplementation(async () => [{ userAwardId: 8, status: 'Started', percentCompleted: 0.1, requirements: [] }]);
  await dispatch(setUserAwardRequirements(102, undefined, '42', entriesOf('all', 102)[0]?.requirements ?? [], { [second]: tick(second) }));
  // The second request may follow after the dispatch has settled, hence the wait. It copies only
  // `first`, from record 7 into 8, because `second` is already there.
  await waitFor(() => expect(post).toHaveBeenCalledTimes(2));
  expect(post.mock.calls[1]?.[1]).toMatchObject([{ userAwardId: 8, requirements: [{ id: first, dateCompleted: '2024-02-01' }] }]);
});

// The last column says whether the waiting date counts as made. The second row holds a different
// day from the one that is waiting and still counts, because an award has only one date.
test.each([
  ["isn't sent again if its answer was lost", '2026-01-02', true],
  ["doesn't create a second record if another device has already saved one", '2026-01-01', true],
  ['is sent if the award has none', '', false],
])("an award's date saved offline %s", async (_, dateEarned, expected) => {
  const ask = async () => [{ awardId: 3640, userAwardId: 5, dateEarned }] as never;
  const body = JSON.stringify([{ userId: 42, awards: [{ id: 3640, dateEarned: '2026-01-02' }] }]);
  const request = { id: 1, input: 'https://services.test/advancements/youth/awards', init: { method: 'POST', body } };
  expect((await lateWriteChecks.findMade(request, ask)) !== undefined).toBe(expected);
});

// Award 3376 is complete and depends on requirement 3174 of award 3375. The undo has to be stopped
// before anything is sent, and the error names the award that blocks it.
test("a requirement that unlocked another award can't be undone once that award is completed", async () => {
  const { dispatch, entriesOf } = start();
  get.mockResolvedValue([
    { awardId: 3376, userAwardId: 1, status: 'Completed', name: 'Archery' },
    { awardId: 3375, userAwardId: 2, status: 'Started' },
  ]);
  await dispatch(forceGetUserAwards('42'));
  await dispatch(setUserAwardRequirements(3375, 2, '42', [], { 3174: tick(3174, false) }));
  expect(post).not.toHaveBeenCalled();
  expect(entriesOf('42', 3375)[0]?.error).toMatchObject({
    errorCode: 'blockUndoCompletion',
    awardName: 'Archery',
    reqName: 'Level 1 Archery',
  });
});

// The columns are the HTTP status, the expected error code and the number of reads afterwards. A
// 409 ends like a success, with no error and one read of the list; a 500 leaves an error and reads
// nothing.
test.each([
  [409, undefined, 1],
  [500, 'apiRequestFailed', 0],
  [200, undefined, 1],
])('starts a palm, and handles the answer %i', async (status, code, reads) => {
  const { dispatch, getState } = start();
  get.mockResolvedValue([]);
  if (status === 200) post.mockResolvedValue({});
  else post.mockRejectedValue(refusal(status));
  await dispatch(startZenithPalm(2));
  expect(getState().awards).toMatchObject({ palmNumber: 3, isEarningPalm: false });
  // Turns null into undefined, so that one comparison covers the rows without an error.
  expect(getState().awards.startPalmError ?? undefined).toBe(code);
  expect(get).toHaveBeenCalledTimes(reads);
});

// The body matches both conditions of hasNoAwards; with another code or text, the same 404 would
// be reported as a failure.
test('a scout without awards gets an empty list, not an error', async () => {
  const { dispatch, getState } = start();
  get.mockRejectedValue(refusal(404, { errorCode: 'M404', errorDesc: 'No user awards found' }));
  await dispatch(forceGetUserAwards('42'));
  expect(listOf(getState().awards, '42')).toMatchObject({ entries: [], isSuccess: true, error: null });
});
