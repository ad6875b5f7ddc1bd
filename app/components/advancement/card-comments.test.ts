/*
 * Checks that `groupByCard` sorts comments by card and reuses the arrays of cards whose comments
 * are the same.
 */
import type { RequirementComment } from 'kit/components/requirement-types';
import type { RequirementNode } from 'app/state/advancements/types';
import { groupByCard } from './card-comments';

/**
 * Requirement 11 is a part of card 1, so its comments belong to the first group.
 */
const cards = [{ id: '1', requirements: [{ id: '11' }] }, { id: '2' }, { id: '3' }] as RequirementNode[];
const comment = (id: number, requirementId: number | null): RequirementComment => ({
  id,
  requirementId,
  author: 'Robin',
  date: '',
  message: `${id}`,
  userId: 4,
});

// The second call gets new comment objects, so reuse must come from comparing contents. Comment 3
// has no requirement and lands in no group.
test('changes only the list of the card with a new comment, even when all comments were read again', () => {
  const before = groupByCard(cards, [comment(1, 11), comment(2, 3), comment(3, null)]);
  expect(before.map((group) => group.map(({ id }) => id))).toEqual([[1], [], [2]]);
  const after = groupByCard(cards, [comment(1, 11), comment(2, 3), comment(3, null), comment(4, 3)], before);
  expect(after.map((group, place) => group === before[place])).toEqual([true, true, false]);
  expect(after[2]).toHaveLength(2);
});
