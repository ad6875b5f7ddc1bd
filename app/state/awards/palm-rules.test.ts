import { findNextPalm } from './palm-rules';

test.each([
  ['the first palm comes with the top rank', 4, [], 0],
  ['four badges are not enough for the second', 4, [90], undefined],
  ['five are', 5, [90], 1],
  ['a gap is filled first', 10, [90, 92], 1],
  ['fewer badges than the rank needs start nothing', -6, [], undefined],
])('%s', (_, extra, held, next) => {
  expect(findNextPalm(extra, held)).toBe(next);
});
