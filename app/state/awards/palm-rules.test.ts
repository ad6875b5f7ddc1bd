/*
 * Checks which palm comes next. With five extra badges two palms are allowed, so a scout holding
 * one gets position 1.
 */
import { findNextPalm } from './palm-rules';

test.each([
  ['the first palm comes with the top rank', 4, [], 0],
  ['four extra badges are not enough for the second palm', 4, [90], undefined],
  ['five extra badges are enough for the second palm', 5, [90], 1],
  ['a missing palm comes first', 10, [90, 92], 1],
  ['fewer badges than the rank needs start no palm', -6, [], undefined],
])('%s', (_, extra, held, next) => {
  expect(findNextPalm(extra, held)).toBe(next);
});
