/*
 * Checks how awards are converted to the older format and how they are counted by programme and
 * den. Stored requirements come from a small table keyed by award id, and the built-in ones are
 * expected where no table is passed.
 */
import { getAwardsStatusAmount, transformAwardsList, transformUserAward } from './older-records';

const trees = { 22: [{ id: 1, completed: 'True' }, { id: 2, started: 'True' }, { id: 3 }] };
const statusesOf = (requirements?: { status?: unknown }[]) => requirements?.map(({ status }) => status);

// Each pair holds fields that override the defaults in the test body, and the fields expected
// back. A fraction becomes a percentage, so 0.5 gives 50, and progress of 0 turns even "Started"
// into "notstarted".
test.each([
  [
    { status: 'In Progress', percentCompleted: '0.5' },
    { status: 'started', percentCompleted: 50 },
  ],
  [
    { status: 'Leader Approved', percentCompleted: 1 },
    { status: 'leader approved', percentCompleted: 100 },
  ],
  [
    { status: 'Started', percentCompleted: 0 },
    { status: 'notstarted', percentCompleted: 0 },
  ],
  [{ awardId: '111' }, { id: 111, isRetired: true, dateEarned: '', markedCompletedDate: '' }],
])("a scout's award with %j becomes %j in the older format", (record, expected) => {
  const award = transformUserAward({ awardId: '22', program: 'Scouts TRV', rank: 'Lantern Crest', userAwardId: '88', ...record }, trees);
  expect(award).toMatchObject({ program: 'scoutsTRV', rank: 'lanternCrest', userAwardId: 88, ...expected });
  // The id moves from awardId to id, and the old field must not stay beside it.
  expect(award).not.toHaveProperty('awardId');
});

test('uses the stored requirements, or else the built-in ones, and derives their status', () => {
  expect(statusesOf(transformUserAward({ awardId: 22, percentCompleted: 1 }, trees).requirements)).toEqual([
    'COMPLETED',
    'STARTED',
    'NOT_STARTED',
  ]);
  const [known] = transformAwardsList([{ id: '102', program: 'All', rank: '' }]);
  expect(known).toMatchObject({ id: 102, program: 'all', status: 'notstarted', percentCompleted: 0 });
  expect(known?.requirements?.length).toBeGreaterThan(0);
});

test('awards for all programmes or all dens count in each of them', () => {
  const award = (program: string, rank: string, status: string) => ({ program, rank, status });
  const counts = getAwardsStatusAmount([
    award('all', '', 'started'),
    award('ascenda', '', 'started'),
    award('ascenda', '', 'notstarted'),
    award('sprigTrevana', '', 'awarded'),
    award('sprigTrevana', 'heron', 'awarded'),
  ]);
  // Ascenda has one started award of its own plus the one for all programmes, which gives 2. Heron
  // has one awarded of its own plus the one without a den, also 2.
  expect(counts).toMatchObject({
    ascenda: { started: 2, notstarted: 1, awarded: 0 },
    haldenTrevana: { started: 1, awarded: 0 },
    sprigTrevana: { heron: { awarded: 2, started: 1 }, wren: { awarded: 1, started: 1 } },
  });
  expect(counts).not.toHaveProperty('all');
  expect(counts.sprigTrevana).not.toHaveProperty('lanternCrest');
  expect(getAwardsStatusAmount().sprigTrevana).toEqual({});
});
