import { APPROVED, IN_PROGRESS, NOT_STARTED, STARTED, isAtLeastStatus } from 'app/state/advancements/status';
import { isWorkingRank } from 'app/state/ranks/transforms';
import type { UserRank } from 'app/state/ranks/types';

/** Selectors give an empty record where there is no rank. */
export type MaybeRank = Partial<UserRank>;

const OPEN_STATUSES: readonly string[] = [NOT_STARTED, STARTED, IN_PROGRESS];

export const exists = (rank: MaybeRank): rank is UserRank => rank.id !== undefined;

/** The ranks still ahead, from the current or the next one on. */
export const getRanksAhead = (ranks: readonly UserRank[], current: MaybeRank, next: MaybeRank): UserRank[] => {
  const placeOf = ({ id }: MaybeRank): number => ranks.findIndex((rank) => rank.id === id);
  return ranks.slice(Math.max(placeOf(current), placeOf(next), 0)).filter(({ status }) => OPEN_STATUSES.includes(status));
};

interface NoteInput {
  current: MaybeRank;
  next: MaybeRank;
  ahead: readonly UserRank[];
  hasZenith: boolean;
  programCode: string;
}

/** What to tell the scout about his way: the end of a text's key, and what it names. */
export const getRanksNote = ({ current, next, ahead, hasZenith, programCode }: NoteInput): [string, object?] | undefined => {
  if (!exists(current)) return exists(next) && isWorkingRank(next) ? ['firstRank'] : [`welcome.${programCode}`];
  if (exists(next)) {
    return ['earnedWorking', { name: current.name, next: ahead.map(({ name }) => name).join(', ') || next.name }];
  }
  return hasZenith ? ['zenithRank'] : undefined;
};

export interface Column {
  rank?: UserRank;
  labelKey: 'global.previous' | 'global.next' | 'myAdvancements.lastApproved';
}

/** The last approved rank between its neighbours; before the first approval the way starts in the middle. */
export const getLeaderColumns = (ranks: readonly UserRank[]): [left: Column, centre: Column, right: Column] => {
  const place = ranks.findLastIndex(({ status }) => isAtLeastStatus(status, APPROVED));
  const centre: Column =
    place < 0 ? { rank: ranks[0], labelKey: 'global.next' } : { rank: ranks[place], labelKey: 'myAdvancements.lastApproved' };
  return [
    { rank: ranks[place - 1], labelKey: 'global.previous' },
    centre,
    { rank: ranks[Math.max(place, 0) + 1], labelKey: 'global.next' },
  ];
};

export type Id = number | string | undefined;

/** The place of the asked rank; the first stands in only when a loaded list lacks it. */
export const findShownRank = (ranks: readonly { id: number }[], id: Id): number =>
  Math.max(
    0,
    ranks.findIndex((rank) => rank.id === Number(id)),
  );
