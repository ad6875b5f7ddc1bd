import { compare } from 'app/utils/compare';
import type { RosterEntry } from 'app/state/organizations/types';

export const SORT_CHOICES = [
  'firstName-asc',
  'firstName-desc',
  'lastName-asc',
  'lastName-desc',
  'rank-asc',
  'rank-desc',
  'age-asc',
  'age-desc',
] as const;
export type SortChoice = (typeof SORT_CHOICES)[number];

export interface RosterFilters {
  selectedRanks?: readonly string[];
  selectedSubUnits?: readonly number[];
}

interface RosterView extends RosterFilters {
  query: string;
  sortBy: SortChoice;
  unitTypeId?: number;
}

const awardedLevel = ({ highestRanksAwarded }: RosterEntry, unitTypeId?: number): number =>
  highestRanksAwarded.find((rank) => rank.unitTypeId === unitTypeId)?.level ?? 0;

/** Removes accents and case, so that "pena" finds "Peña". */
const plain = (text: string): string => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** Matches the start of the member number or any part of the name. */
export const isFound = ({ memberId, personFullName = '' }: RosterEntry, query: string): boolean => {
  const wanted = plain(query.trim());
  return String(memberId ?? '').startsWith(wanted) || plain(personFullName).includes(wanted);
};

/** Youth with equal sort keys keep the order of the roster, which is reversed if the order is descending. */
export const arrangeRoster = (
  youth: readonly RosterEntry[],
  { query, sortBy, unitTypeId, selectedRanks = [], selectedSubUnits = [] }: RosterView,
): RosterEntry[] => {
  const [key, direction] = sortBy.split('-') as ['firstName' | 'lastName' | 'rank' | 'age', 'asc' | 'desc'];
  const keyOf = (member: RosterEntry): string | number => {
    if (key === 'rank') return awardedLevel(member, unitTypeId);
    return key === 'age' ? (member.age ?? 0) : (member[key] ?? '');
  };
  const ranks = new Set(selectedRanks);
  const subUnits = new Set(selectedSubUnits);
  const shown = youth
    .filter(
      (member) =>
        (ranks.size === 0 || ranks.has(member.highestRankApproved?.rank ?? '')) &&
        (subUnits.size === 0 || subUnits.has(member.subUnitId)) &&
        isFound(member, query),
    )
    .sort((one, other) => compare(keyOf(one), keyOf(other)));
  return direction === 'desc' ? shown.reverse() : shown;
};
