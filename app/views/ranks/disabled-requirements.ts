import { toDate } from 'app/utils/dates';

interface HeldRank {
  id: number;
  dateEarned?: string;
}

export interface DisabledRequirement {
  id: number;
  reason: string;
}

const MONTHS_AT_RANK = 6;
const [BEACON, KEYSTONE] = [5, 6];

/** The requirements for holding a rank for six months, and that rank. */
const HOLDS = [
  { id: 1508, reason: 'error1508', rankId: KEYSTONE },
  { id: 603, reason: 'error603', rankId: BEACON },
  { id: 611, reason: 'error611', rankId: KEYSTONE },
];

/** The same day of a later month, or the last day of that month if it is shorter. */
const addMonths = (date: Date, months: number): Date => {
  const later = new Date(date);
  later.setMonth(date.getMonth() + months);
  if (later.getDate() !== date.getDate()) later.setDate(0);
  return later;
};

/** The requirements that the scout can't complete yet, because they haven't held the rank for six months. */
export const getDisabledRequirements = (ranks: readonly HeldRank[]): DisabledRequirement[] =>
  HOLDS.filter(({ rankId }) => {
    const dateEarned = ranks.find((rank) => rank.id === rankId)?.dateEarned;
    return !dateEarned || addMonths(toDate(dateEarned), MONTHS_AT_RANK).getTime() > Date.now();
  }).map(({ id, reason }) => ({ id, reason }));
