/*
 * Sorts statuses into four groups through a lookup table and counts each group. STARTED,
 * LEADER_SIGNED and AWARDED together give two in progress and one approved.
 */
import { APPROVED, AWARDED, COMPLETED, COUNSELOR_APPROVED, LEADER_APPROVED, LEADER_SIGNED, NOT_STARTED, STARTED } from './status';

export interface StatusCounts {
  inProgress: number;
  completed: number;
  notStarted: number;
  approved: number;
}

const COUNTED: Readonly<Record<string, keyof StatusCounts | undefined>> = {
  [NOT_STARTED]: 'notStarted',
  [STARTED]: 'inProgress',
  [LEADER_SIGNED]: 'inProgress',
  [COMPLETED]: 'completed',
  [APPROVED]: 'approved',
  [LEADER_APPROVED]: 'approved',
  [COUNSELOR_APPROVED]: 'approved',
  [AWARDED]: 'approved',
};

/** Counts a scout's advancements for the cards that leaders see. Statuses that aren't listed above don't count. */
export const countByStatus = (entries: readonly { status: string }[] = []): StatusCounts => {
  const counts: StatusCounts = { inProgress: 0, completed: 0, notStarted: 0, approved: 0 };
  for (const { status } of entries) {
    // Matches the exact constant, so another spelling is skipped like an unlisted status. The four
    // counts can therefore add up to less than the number of entries.
    const name = COUNTED[status];
    if (name) counts[name] += 1;
  }
  return counts;
};
