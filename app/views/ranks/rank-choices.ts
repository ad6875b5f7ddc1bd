import { PROGRAM_CODES } from 'app/config/programs';
import { APPROVED, IN_PROGRESS, NOT_STARTED, STARTED, isAboveStatus, isAtLeastStatus } from 'app/state/advancements/status';
import { isWorkingRank } from 'app/state/ranks/transforms';
import type { UserRank } from 'app/state/ranks/types';

/** Selectors give an empty record where there is no rank. */
export type MaybeRank = Partial<UserRank>;

export const FENNICK = 11;
export const LANTERN_CREST = 12;
const ZENITH = 7;

const OPEN_STATUSES: readonly string[] = [NOT_STARTED, STARTED, IN_PROGRESS];

export const exists = (rank: MaybeRank): rank is UserRank => rank.id !== undefined;

const isHeld = ({ status }: MaybeRank): boolean => isAboveStatus(status, IN_PROGRESS);

/** The rank to earn next: the given one until it is earned. After Fennick comes Lantern Crest, in the same den. */
export const getRankToEarn = (ranks: readonly UserRank[], next: MaybeRank): MaybeRank => {
  const candidates = next.id === FENNICK ? [next, ranks.find(({ id }) => id === LANTERN_CREST)] : [next];
  return candidates.find((rank) => rank && !isHeld(rank)) ?? {};
};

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
  if (!exists(current)) {
    if (exists(next) && isWorkingRank(next)) return ['firstRank'];
    return ahead.length > 0 ? [`welcome.${programCode}`] : undefined;
  }
  if (exists(next)) {
    return ['earnedWorking', { name: current.name, next: ahead.map(({ name }) => name).join(', ') || next.name }];
  }
  return hasZenith ? ['zenithRank'] : undefined;
};

interface PanelInput {
  ranks: readonly UserRank[];
  current: MaybeRank;
  /** As the selector gives it: a junior scout's may be earned already. */
  next: MaybeRank;
  programCode: string;
}

export interface PanelRanks {
  /** The rank shown large: the next one once the scout has begun, else the one held. */
  hero?: UserRank;
  isHeroNext: boolean;
  /** The rank held, where another one is the hero. */
  held?: UserRank;
  others: UserRank[];
  note?: [string, object?];
}

/** What the ranks panel shows, and where. */
export const getPanelRanks = ({ ranks, current, next: given, programCode }: PanelInput): PanelRanks => {
  const next = getRankToEarn(ranks, given);
  const hasNote = programCode === PROGRAM_CODES.SPRIG_TREVANA || programCode === PROGRAM_CODES.SCOUTS_TRV;
  const held = exists(current) ? current : undefined;
  const inWork = exists(next) && (held || isWorkingRank(next)) ? next : undefined;
  const hero = inWork ?? held;
  const ahead = getRanksAhead(ranks, current, next);
  const hasZenith = ranks.some((rank) => rank.id === ZENITH && isHeld(rank));
  return {
    hero,
    isHeroNext: inWork !== undefined,
    held: inWork ? held : undefined,
    // The later ranks don't matter yet to a scout who works on the first one.
    others: hasNote && inWork && !held ? [] : ahead.filter(({ id }) => id !== hero?.id),
    note: hasNote ? getRanksNote({ current, next, ahead, hasZenith, programCode }) : undefined,
  };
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
