import { newDayBeginOfDay } from 'app/utils/dates';
import type { HighestRank, RosterMember, YouthRecord } from './types';

/** Whole years from the birthday to now. */
const ageSince = (dateOfBirth: string): number => {
  const birthday = newDayBeginOfDay(dateOfBirth);
  const now = new Date();
  const years = now.getFullYear() - birthday.getFullYear();
  const isDue = now.getMonth() > birthday.getMonth() || (now.getMonth() === birthday.getMonth() && now.getDate() >= birthday.getDate());
  return isDue ? years : years - 1;
};

/** Approved ranks come first in the list, so an approved rank wins over an awarded one of the same level. */
const highestRank = (ranks: readonly HighestRank[], programId?: number): HighestRank | undefined => {
  let highest: HighestRank | undefined;
  for (const rank of ranks) {
    if (rank.programId === programId && (!highest || rank.level > highest.level)) highest = rank;
  }
  return highest;
};

const toMember = (record: YouthRecord, programId?: number): RosterMember => ({
  ...record,
  isAdult: false,
  unitPositions: record.positions,
  userId: Number(record.userId),
  age: record.age || (record.dateOfBirth ? ageSince(record.dateOfBirth) : undefined),
  highestRankApproved: highestRank([...record.highestRanksApproved, ...record.highestRanksAwarded], programId),
  positions: [{ position: record.position }],
});

/** Merges the records into one member per person, with all positions. */
export const transformYouthRoster = (records: readonly YouthRecord[], programId?: number): RosterMember[] => {
  const people = new Map<string, RosterMember>();
  for (const record of records) {
    const member = toMember(record, programId);
    const known = people.get(record.personGuid);
    people.set(record.personGuid, known ? { ...member, positions: [...known.positions, ...member.positions] } : member);
  }
  return [...people.values()];
};
