/*
 * Pins down how spellings become status constants and how statuses compare in rank.
 */
import { isAboveStatus, isAtLeastStatus, isBelowStatus, parseStatus } from './status';

// Missing or empty input means not started, but unrecognised text doesn't: one leading space
// already makes it unknown.
test.each([
  [undefined, 'NOT_STARTED'],
  [null, 'NOT_STARTED'],
  ['', 'NOT_STARTED'],
  ['Not Started', 'NOT_STARTED'],
  ['leaderApproved', 'LEADER_APPROVED'],
  ['Leader Approved', 'LEADER_APPROVED'],
  ['LEADER_APPROVED', 'LEADER_APPROVED'],
  ['Counselor Approved', 'COUNSELOR_APPROVED'],
  ['Earned', 'EARNED'],
  ['In Progress', 'UNKNOWN_STATUS'],
  [' completed', 'UNKNOWN_STATUS'],
  [5, 'UNKNOWN_STATUS'],
])('the spelling %p means %s', (spelling, status) => {
  expect(parseStatus(spelling)).toBe(status);
});

// Since both comparisons are false, negating `isBelowStatus` can't replace `isAtLeastStatus`.
test('an unknown status is neither below nor above any other', () => {
  expect(isBelowStatus('UNKNOWN_STATUS', 'COMPLETED')).toBe(false);
  expect(isAtLeastStatus('UNKNOWN_STATUS', 'COMPLETED')).toBe(false);
  // LEADER_SIGNED ranks above IN_PROGRESS but below COMPLETED.
  expect(isAboveStatus('LEADER_SIGNED', 'IN_PROGRESS')).toBe(true);
  expect(isAtLeastStatus('LEADER_SIGNED', 'COMPLETED')).toBe(false);
});
