/*
 * Checks which direction is blocked near either bound, in an unbounded range and when neither step
 * fits.
 */
import { getBlockedSide } from './tv-number-picker';

test.each([
  [7, 5, 0, 10, 'next'],
  [2, 5, 0, 10, 'previous'],
  [5, 1, 0, 10, false],
  [0, 1, 0, Infinity, 'previous'],
  [0, 1, 0, 0, true],
])('at %p with step %p between %p and %p, the blocked side is %p', (value, step, lower, upper, side) =>
  expect(getBlockedSide(value, step, lower, upper)).toBe(side),
);
