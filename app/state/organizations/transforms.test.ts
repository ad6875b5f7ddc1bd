/*
 * Checks which rank the roster shows for a youth when approved and awarded ranks of several
 * programmes and levels compete.
 */
import { transformYouthRoster } from './transforms';
import type { HighestRank } from './types';

/**
 * The default programme 2 is the one the test asks for. The cast stands in for the missing `rank`
 * text.
 */
const rank = (id: number, level: number, programId = 2) => ({ id, level, programId }) as HighestRank;

test.each([
  ['the higher of two approved ranks', [rank(5, 3), rank(6, 4)], [], 6],
  ['an awarded rank above the approved one', [rank(5, 3)], [rank(6, 4)], 6],
  ['the approved one of two equal ranks', [rank(5, 3)], [rank(6, 3)], 5],
  ['no rank of another programme', [rank(5, 3), rank(9, 8, 1)], [rank(10, 9, 1)], 5],
  ['nothing without a rank of the programme', [rank(9, 8, 1)], [], undefined],
])('the roster shows %s', (_, highestRanksApproved, highestRanksAwarded, id) => {
  const [member] = transformYouthRoster([{ userId: '1', personGuid: 'G-1', highestRanksApproved, highestRanksAwarded }], 2);
  expect(member?.highestRankApproved?.id).toBe(id);
});
