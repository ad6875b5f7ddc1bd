/*
 * Sorts an advancement's comments into one list per card, in the order of the cards. The hook
 * keeps the last input and result, and gives the old groups to `groupByCard` so that unchanged
 * lists can be reused.
 */
import { useState } from 'react';
import type { RequirementComment } from 'kit/components/requirement-types';
import { getRequirementsGroup } from 'app/state/advancements/requirement-trees';
import type { RequirementNode } from 'app/state/advancements/types';
import { isEqual } from 'kit/utils/is-equal';

type CardComments = readonly RequirementComment[][];

/** Groups the comments by card. A card with unchanged comments gets the same array as before, so it isn't rendered again. */
export const groupByCard = (
  cards: readonly RequirementNode[],
  comments: readonly RequirementComment[],
  last: CardComments = [],
): CardComments => {
  const places = new Map<string, number>();
  cards.forEach((card, place) => getRequirementsGroup(card, 1).forEach(([, { id }]) => places.set(String(id), place)));
  const groups = cards.map((): RequirementComment[] => []);
  // A comment without a known requirement gets place -1, where there is no group, so it is
  // skipped.
  for (const comment of comments) groups[places.get(String(comment.requirementId)) ?? -1]?.push(comment);
  return groups.map((group, place) => (isEqual(group, last[place]) ? (last[place] ?? group) : group));
};

/**
 * Setting state while rendering starts another pass, which ends at the check below because the
 * stored arrays now match. Callers must therefore pass stable arrays: arrays built anew in each
 * pass would never match.
 */
export const useCardComments = (cards: readonly RequirementNode[], comments: readonly RequirementComment[]): CardComments => {
  const [state, setState] = useState(() => ({ cards, comments, groups: groupByCard(cards, comments) }));
  if (state.cards === cards && state.comments === comments) return state.groups;
  const groups = groupByCard(cards, comments, state.groups);
  setState({ cards, comments, groups });
  return groups;
};
