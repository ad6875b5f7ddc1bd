/*
 * Checks the rank transforms with plain values and without a store: how status texts are read, how
 * progress is counted and how ranks are matched to programmes.
 */
import { getRankProgramCode, getRankProgress, isRankDisabledForProgram, isWorkingRank, transformUserRanksRequirements } from './transforms';

test.each([
  ['Earned', 'COMPLETED'],
  ['Not Started', 'NOT_STARTED'],
  [undefined, 'NOT_STARTED'],
  ['Leader Approved', 'leader approved'],
])('a requirement with the status %p becomes %s', (status, expected) => {
  // A text without a meaning of its own here, such as 'Leader Approved', is only put in lower
  // case.
  expect(transformUserRanksRequirements([{ id: 1, status }])[0]?.status).toBe(expected);
});

test('progress counts requirements with a completion date as done, and ignores optional ones', () => {
  const list = [
    { required: 'True', completed: 'True' },
    { required: 'True', completed: true },
    { required: 'True', dateCompleted: '2024-01-05' },
    { required: 'True' },
    { required: 'False', completed: 'True' },
  ];
  // Four of the five are required and three of those are done: 3 / 4 = 0.75.
  expect(getRankProgress(list)).toBe(0.75);
  expect(getRankProgress([])).toBeNaN();
});

test('tells whether a rank is in progress or blocked, and which programme it belongs to', () => {
  expect(isWorkingRank({ status: 'NOT_STARTED', progress: 10 })).toBe(true);
  expect(isWorkingRank({ status: 'NOT_STARTED', progress: 0 })).toBe(false);
  // A missing status is neither empty text nor 'NOT_STARTED', so it counts as working.
  expect(isWorkingRank({})).toBe(true);
  expect(isRankDisabledForProgram('DISABLED', 'mosselTrevana')).toBe(false);
  expect(isRankDisabledForProgram('DISABLED', 'scoutsTRV')).toBe(true);
  expect(getRankProgramCode(17)).toBe('mosselTrevana');
  expect(getRankProgramCode(999)).toBeUndefined();
});
