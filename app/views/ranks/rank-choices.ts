import { PROGRAM_CODES } from 'app/config/programs';
import { APPROVED, IN_PROGRESS, NOT_STARTED, STARTED, isAboveStatus, isAtLeastStatus } from 'app/state/advancements/status';
import { isWorkingRank } from 'app/state/ranks/transforms';
import type { UserRank } from 'app/state/ranks/types';

/** Selectors return an empty record if there is no rank. */
export type MaybeRank = Partial<UserRank>;

export const FENNICK = 11;
export const LANTERN_CREST = 12;
const ZENITH = 7;

const OPEN_STATUSES: readonly string[] = [NOT_STARTED, STARTED, IN_PROGRESS];

export const exists = (rank: MaybeRank): rank is UserRank => rank.id !== undefined;

const isHeld = ({ status }: MaybeRank): boolean => isAboveStatus(status, IN_PROGRESS);

/** The next rank, unless it is already earned. After Fennick comes Lantern Crest, in the same den. */
export const getRankToEarn = (ranks: readonly UserRank[], next: MaybeRank): MaybeRank => {
  const candidates = next.id === FENNICK ? [next, ranks.find(({ id }) => id === LANTERN_CREST)] : [next];
  return candidates.find((rank) => rank && !isHeld(rank)) ?? {};
};

/** The open ranks, starting with the current or the next one. */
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

/** The text that tells the scout what comes next: the end of its key, and the names that it contains. */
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
  /** The next rank from the selector. A junior scout may already have earned it. */
  next: MaybeRank;
  programCode: string;
}

export interface PanelRanks {
  /** The rank that is shown large: the next one if the scout has started it, otherwise the held one. */
  hero?: UserRank;
  isHeroNext: boolean;
  /** The held rank, if the next one is shown large. */
  held?: UserRank;
  others: UserRank[];
  note?: [string, object?];
}

/** The ranks that the panel shows, and where. */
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
    // Scouts who work on their first rank don't need to see the later ones yet.
    others: hasNote && inWork && !held ? [] : ahead.filter(({ id }) => id !== hero?.id),
    note: hasNote ? getRanksNote({ current, next, ahead, hasZenith, programCode }) : undefined,
  };
};

export interface Column {
  rank?: UserRank;
  labelKey: 'global.previous' | 'global.next' | 'myAdvancements.lastApproved';
}

/** The last approved rank between its neighbours. Before the first approval, the first rank is in the middle. */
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

/** The position of the requested rank. If the list doesn't contain it, this is the first rank. */
export const findShownRank = (ranks: readonly { id: number }[], id: Id): number =>
  Math.max(
    0,
    ranks.findIndex((rank) => rank.id === Number(id)),
  );
