/*
 * Runs the rank thunks on a test store, with `get` and `post` as mocked network calls, and checks
 * the actions sent, the requests made and the resulting state. The tests follow one rank, id 6 in
 * programme 2, through adding, ticking, undoing and approving. They cover being offline, refused
 * requests, lost answers and work by a second person. Catalogue ranks have to be loaded before a
 * test can take the shown rank from the 'all' list.
 */
import { storage } from 'app/services/storage';
import { approveAdvancements } from '../advancements/approval';
import { listOf } from '../advancements/list-state';
import { createTestStore, get, post, readWaiting, refusal } from '../test-store';
import { getUserRanksForCurrentProgram } from './selectors';
import {
  ensureRankOnRecord,
  forceGetUserRanks,
  getUserRankRequirements,
  loadRanks,
  loadUserRanks,
  updateUserRankRequirements,
} from './thunks';
import type { RankEntry } from './types';

jest.mock('app/platform/key-value-store');

/**
 * `rankOf` looks in programme 2 only. The key 'all' reads the catalogue's list, and a user id
 * reads that scout's own list. The list has to be in the state already: without entries the lookup
 * throws instead of returning undefined.
 */
const start = (online = true) => {
  const store = createTestStore({ app: { online } });
  const rankOf = (key: string, id: number): RankEntry | undefined =>
    (listOf(store.getState().ranks, key)?.entries as Record<string, RankEntry[]>)[2]?.find((rank) => rank.id === id);
  return { ...store, rankOf };
};

/**
 * A tick in the form that the thunk accepts, with 'True' as text. The request body expected below
 * has the boolean true instead and leaves out `childrenRequired`.
 */
const change = { id: 603, childrenRequired: 0, completed: 'True', started: 'True', dateCompleted: '2024-03-01', dateStarted: '2024-03-01' };

test('offline, adds a new rank to the record before saving its ticks, and still has both after a restart', async () => {
  const first = start(false);
  await first.dispatch(loadRanks());
  // The scout's stored record exists but is empty, so rank 6 is known from the catalogue alone and
  // has to be added before the tick.
  await storage.saveRecord({ key: 'ranks', id: 'user-42', data: [] });
  await first.dispatch(loadUserRanks('42'));
  const shown = first.rankOf('all', 6) as RankEntry;

  await first.dispatch(updateUserRankRequirements('42', shown, 2, { 603: change }));

  // Loading the lists sent actions too, so only the last four are compared. The add has to succeed
  // before the update starts.
  expect(first.sent.slice(-4)).toEqual([
    'ADD_RANK_TO_USER_RECORD',
    'ADD_RANK_TO_USER_RECORD_SUCCESS',
    'UPDATE_USER_RANK_REQUIREMENTS',
    'UPDATE_USER_RANK_SUCCESS_REQUIREMENTS',
  ]);
  // The order of the waiting requests matters: the rank has to be on the record before its ticks
  // arrive. The user id '42' becomes the number 42 in the body for the ticks.
  expect((await readWaiting()).map(([url, body]) => [url.replace(/^.*\/advancements/, ''), body])).toEqual([
    ['/youth/42/ranks', { id: 6 }],
    [
      '/v2/youth/ranks/6/requirements',
      [{ userId: 42, requirements: [{ id: 603, completed: true, started: true, dateCompleted: '2024-03-01', dateStarted: '2024-03-01' }] }],
    ],
  ]);
  // Storage is written in the background.
  await new Promise((resolve) => setTimeout(resolve, 20));
  // A new store has nothing in memory, so the rank and its tick can only come from storage here.
  const again = start(false);
  await again.dispatch(loadUserRanks('42'));
  for (const rank of [first.rankOf('42', 6), again.rankOf('42', 6)]) {
    expect(rank?.status).toBe('STARTED');
    expect(rank?.progress).toBeGreaterThan(0);
    expect(rank?.requirements.find(({ id }) => Number(id) === 603)?.status).toBe('COMPLETED');
  }
  // `shown` is the catalogue's own entry. The tick has to go into a copy, or the catalogue would
  // show it as well.
  expect(shown.requirements.find(({ id }) => Number(id) === 603)?.status).toBe('NOT_STARTED');
});

// A rank that is already there can be reported in two ways: as status 409, or as status 400 with
// the text 'Conflict'. Both have to give the same code.
test.each([
  [refusal(409), 'rankAlreadyAdded'],
  [refusal(400, {}, 'Conflict'), 'rankAlreadyAdded'],
  [refusal(500), 'startRankFailed'],
])('when adding a rank fails with %j, sends no ticks and shows the error %s', async (response, code) => {
  const { dispatch, sent, rankOf } = start();
  await dispatch(loadRanks());
  post.mockRejectedValue(response);
  // The thunk catches the failure, so this dispatch resolves and the error has to be read from the
  // state.
  await dispatch(updateUserRankRequirements('42', rankOf('all', 6) as RankEntry, 2, { 603: change }));
  expect(post).toHaveBeenCalledTimes(1);
  expect(sent).not.toContain('UPDATE_USER_RANK_REQUIREMENTS');
  // The scout has no entry of their own for this rank, so the error is shown on the catalogue's
  // entry.
  expect(rankOf('all', 6)?.error).toMatchObject({ message: code });
});

test('merges ticks when two people have started the same rank, and reopens the rank when the other person undoes theirs', async () => {
  const { dispatch, rankOf } = start();
  await dispatch(loadRanks());
  const shown = rankOf('all', 6) as RankEntry;
  // The mocked `get` reads this variable at each call, so assigning a new value later changes what
  // the next read answers.
  let own = {
    id: 6,
    name: 'Keystone Scout',
    level: 6,
    version: shown.version,
    versionId: shown.versionId,
    status: 'Started',
    percentCompleted: 0.1,
    dateEarned: '',
  };
  const theirs = { id: 604, listNumber: '2', required: 'True', status: 'Completed', completed: 'True', dateCompleted: '2024-02-01' };
  const untouched = { id: 603, listNumber: '1', required: 'True', status: 'Not Started', completed: 'False' };
  get.mockImplementation(async (url) =>
    url.endsWith('/ranks') ? { program: [{ programId: 2, ranks: [own] }] } : { ...own, requirements: [untouched, theirs] },
  );
  // The first post adds the rank and is refused, because the other person added it earlier. The
  // second post sends the tick and gets the answer that completes the rank.
  post.mockRejectedValueOnce(refusal(409));
  post.mockResolvedValue([{ id: 6, status: 'Completed', percentCompleted: 1, dateCompleted: '2024-03-01' }]);
  await dispatch(updateUserRankRequirements('42', shown, 2, { 603: change }));
  // 603 is this user's tick. 604 keeps the other person's date, so the save didn't overwrite it.
  expect(rankOf('42', 6)).toMatchObject({
    status: 'COMPLETED',
    dateEarned: '2024-03-01',
    requirements: [{ status: 'COMPLETED' }, { status: 'COMPLETED', dateCompleted: '2024-02-01' }],
  });
  // The refused add was recovered by reading the record, so no error may remain on the catalogue's
  // entry.
  expect(rankOf('all', 6)?.error).toBeNull();

  // The status is still 'Started' and the date empty, as first set. The fraction 0.5 becomes
  // progress 50, and the completion dates have to be cleared.
  own = { ...own, percentCompleted: 0.5 };
  await dispatch(getUserRankRequirements('42', 6, 2));
  expect(rankOf('42', 6)).toMatchObject({ status: 'STARTED', progress: 50, dateEarned: '', dateCompleted: '' });
});

// One round loses the answer to adding the rank, the other the answer to saving the ticks.
test.each(['/youth/42/ranks', '/requirements'])('a tick is saved even if the answer to %s is lost', async (lost) => {
  const { dispatch, rankOf } = start();
  await dispatch(loadRanks());
  const shown = rankOf('all', 6) as RankEntry;
  const own = {
    id: 6,
    name: 'Keystone Scout',
    level: 6,
    version: shown.version,
    versionId: shown.versionId,
    status: 'Started',
    percentCompleted: 0,
  };
  const received: string[] = [];
  // The requirement reads as completed only once the ticks have been received, as on a service
  // that saved them.
  const status = () => (received.some((url) => url.endsWith('/requirements')) ? 'Completed' : 'Not Started');
  get.mockImplementation(async (url) =>
    url.endsWith('/ranks')
      ? { program: [{ programId: 2, ranks: [own] }] }
      : { ...own, requirements: [{ id: 603, listNumber: '1', required: 'True', status: status() }] },
  );
  post.mockImplementation(async (url) => {
    // Recorded before the throw: the request has arrived, and only its answer is lost.
    received.push(url);
    if (url.endsWith(lost)) throw refusal(502);
    return [{ id: 6, status: 'Started', percentCompleted: 1 }];
  });
  await dispatch(updateUserRankRequirements('42', shown, 2, { 603: change }));
  // One request for the rank and one for the ticks. A lost answer leads to a read and not to a
  // second post.
  expect(received).toHaveLength(2);
  expect(rankOf('42', 6)).toMatchObject({ error: null, requirements: [{ status: 'COMPLETED' }] });
});

// The number is the status with which the first post fails, and undefined lets it succeed. The
// paths are the posts expected, in order.
test.each<[string, number | undefined, string[]]>([
  ['is added first', undefined, ['/youth/42/ranks', '/youth/ranks']],
  ['counts as added if it was already there', 409, ['/youth/42/ranks', '/youth/ranks']],
  ["isn't approved if it can't be added", 500, ['/youth/42/ranks']],
])("a rank to approve that isn't on the record %s", async (_, status, expected) => {
  const { dispatch, rankOf } = start();
  await dispatch(loadRanks());
  // Only the adding of the rank is refused. The approval that follows gets the empty answer set on
  // the next line.
  if (status) post.mockRejectedValueOnce(refusal(status));
  post.mockResolvedValue([]);
  // With status 500 the callback rejects, and the approval must then not be posted.
  await dispatch(approveAdvancements('ranks', [{}], () => dispatch(ensureRankOnRecord('42', rankOf('all', 6) as RankEntry, 2))));
  expect(post.mock.calls.map(([url]) => url.replace(/^.*\/advancements/, ''))).toEqual(expected);
});

// Reads through the selector, which combines the catalogue with the scout's own list, and
// therefore needs a selected profile and a programme in the state.
test('shows the same version of a blocked rank after it was added to the record', async () => {
  const { dispatch, getState } = createTestStore({ user: { selectedProfile: '42', program: { id: 2 } } });
  await dispatch(loadRanks());
  const find = () => getUserRanksForCurrentProgram(getState()).find(({ id }) => id === 6) as RankEntry;
  const shown = find();
  post.mockResolvedValue([]);
  await dispatch(ensureRankOnRecord('42', shown, 2));
  // The thunk adds the rank as not started, yet the selector still has to show it as disabled and
  // with the same version.
  expect(find()).toMatchObject({ status: 'DISABLED', versionId: shown.versionId, isInYouthRecord: true });
});

test('a failed save keeps the old requirements and shows its error', async () => {
  const { dispatch, rankOf } = start();
  const ranks = [{ id: 6, name: 'Keystone Scout', level: 6, version: 1, versionId: 41, status: 'Started', percentCompleted: 0.2 }];
  get.mockResolvedValue({ program: [{ programId: 2, ranks }] });
  await dispatch(forceGetUserRanks('42'));
  const before = rankOf('42', 6) as RankEntry;
  // Reading the record back has to fail as well, or the thunk could take the outcome from there.
  get.mockRejectedValue(refusal(500));
  post.mockRejectedValue(refusal(500));
  await dispatch(updateUserRankRequirements('42', before, 2, { 603: change }));
  expect(rankOf('42', 6)).toMatchObject({ error: 'setUserRankRequirementsFailed', progress: 20, updateOffline: false });
  // Compares by reference: the failed save must leave the very same requirements in place.
  expect(rankOf('42', 6)?.requirements).toBe(before.requirements);
});

test('undoing a requirement reopens a completed rank', async () => {
  const { dispatch, rankOf } = start();
  // Both dates have to be gone after the undo, although the answer to the save carries only an
  // empty `dateCompleted`.
  const done = { status: 'Completed', percentCompleted: 1, dateEarned: '2024-03-02', markedCompletedDate: '2024-03-02' };
  const ranks = [{ id: 6, name: 'Keystone Scout', level: 6, version: 2022, versionId: 41, ...done }];
  get.mockResolvedValue({ program: [{ programId: 2, ranks }] });
  await dispatch(forceGetUserRanks('42'));
  post.mockResolvedValue([{ id: 6, status: 'Started', percentCompleted: 0.9, dateCompleted: '' }]);
  const undo = { id: 603, childrenRequired: 0, completed: 'False', started: 'False' };
  await dispatch(updateUserRankRequirements('42', rankOf('42', 6) as RankEntry, 2, { 603: undo }));
  expect(rankOf('42', 6)).toMatchObject({ status: 'STARTED', progress: 90, dateEarned: '', markedCompletedDate: '' });
});

test("an older answer that arrives during a save doesn't remove the ticks", async () => {
  const { dispatch, rankOf } = start();
  const record = { id: 6, name: 'Keystone Scout', level: 6, version: 2022, versionId: 41, status: 'Started' };
  const answer = (percentCompleted: number) => ({ program: [{ programId: 2, ranks: [{ ...record, percentCompleted }] }] });
  get.mockResolvedValueOnce(answer(0.2));
  await dispatch(forceGetUserRanks('42'));
  let arrive: (late: unknown) => void = () => undefined;
  // This read stays open until `arrive` is called, which lets the save finish first.
  get.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  const refresh = dispatch(forceGetUserRanks('42'));
  post.mockResolvedValue([{ id: 6, status: 'Started', percentCompleted: 0.3 }]);
  await dispatch(updateUserRankRequirements('42', rankOf('42', 6) as RankEntry, 2, { 603: change }));
  // Has a current answer ready in case the refresh reads again after the outdated one.
  get.mockResolvedValueOnce(answer(0.3));
  arrive(answer(0.2));
  await refresh;
  // 30 is the saved value. The late answer with 0.2 would have set it back to 20.
  expect(rankOf('42', 6)?.progress).toBe(30);
});

test('without a network, reads are cancelled and change nothing', async () => {
  const { dispatch, getState, sent } = start(false);
  const before = getState().ranks;
  await dispatch(forceGetUserRanks('42'));
  await dispatch(getUserRankRequirements('42', 6, 2));
  // No start action comes before the cancelled ones, so the state object stays the same.
  expect(sent).toEqual(['GET_USER_RANKS_CANCELED', 'GET_USER_RANK_REQUIREMENTS_CANCELED']);
  expect(getState().ranks).toBe(before);
  expect(get).not.toHaveBeenCalled();
});
