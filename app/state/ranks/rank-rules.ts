/*
 * Works out which version of each rank a scout sees, and with which status and progress.
 * `settleRanks` runs the steps in a fixed order: it merges the record into the catalogue, picks
 * one version per rank, settles each rank with the help of the one before it, and sorts the
 * result. The record must be merged first, because the choice of a version depends on the scout's
 * status in it.
 */
import { isNilOrEmpty } from 'app/utils/records';
import { camelCase } from 'kit/utils/text';
import {
  AWARDED,
  COMPLETED,
  DISABLED,
  LEADER_APPROVED,
  NOT_STARTED,
  STARTED,
  isAtLeastStatus,
  isBelowStatus,
  statusValues,
} from '../advancements/status';
import type { AdvancementEntry, AdvancementStatus } from '../advancements/types';
import { ADVENTURES_VALUE } from './config';
import { sortRanks } from './transforms';
import type { UserRank } from './types';

/** The short names of ranks that only open once the previous rank is earned. */
const NEEDS_PREVIOUS_RANK = new Set(['beacon', 'keystone', 'zenith', 'ordinary', 'able', 'quartermaster']);

/**
 * All three parts must agree. A record with a known `versionId` but another `version` doesn't
 * match.
 */
const versionKey = ({ id, version, versionId }: AdvancementEntry): string => `${id}/${version}/${versionId}`;

/** Merges the scout's record of the same version over each of the catalogue's ranks. */
const mergeRecord = (catalogue: readonly AdvancementEntry[], own: readonly AdvancementEntry[]): AdvancementEntry[] => {
  // If the record holds the same version twice, the first one counts.
  const ownByVersion = new Map<string, AdvancementEntry>();
  for (const rank of own) {
    if (!ownByVersion.has(versionKey(rank))) ownByVersion.set(versionKey(rank), rank);
  }
  // Walking through the catalogue drops versions that only the record has. The empty target keeps
  // the catalogue's own objects unchanged.
  return catalogue.map((rank) => Object.assign({}, rank, ownByVersion.get(versionKey(rank))));
};

/**
 * Two equal statuses are decided by the record, then by the version number: 2022 replaces 2016 if
 * neither or both are on the record.
 */
const replaces = (next: AdvancementEntry, kept: AdvancementEntry): boolean => {
  const [nextValue, keptValue] = [statusValues[next.status], statusValues[kept.status]];
  if (nextValue === keptValue) {
    if (next.isInYouthRecord !== kept.isInYouthRecord) return next.isInYouthRecord === true;
    return Number(next.version) > Number(kept.version);
  }
  // If just one status has no known value, the comparison with NaN is false and the kept version
  // stays.
  return (nextValue ?? NaN) > (keptValue ?? NaN);
};

/** Picks one version of each rank: the one with the highest status, then the one on the scout's record, then the newest. */
const pickVersions = (ranks: readonly AdvancementEntry[]): AdvancementEntry[] => {
  const byId = new Map<number, AdvancementEntry>();
  for (const rank of ranks) {
    const kept = byId.get(rank.id);
    if (!kept || replaces(rank, kept)) byId.set(rank.id, rank);
  }
  // The order by id matters, since `settleRanks` takes the entry before a rank as its previous
  // rank.
  return [...byId.values()].sort((a, b) => a.id - b.id);
};

/**
 * For the den "heron" (3), Osprey (4) is beyond and Finch (2) isn't. Fennick and Lantern Crest
 * share the value 5, so neither blocks the other. An unknown den or rank gives NaN and blocks
 * nothing.
 */
const isBeyondDen = (rank: AdvancementEntry, den: string | null): boolean =>
  (ADVENTURES_VALUE[camelCase(rank.name)] ?? NaN) > (ADVENTURES_VALUE[den ?? ''] ?? NaN);

/**
 * Used if the rank has no status or NOT_STARTED. The highest level that the fields prove comes
 * first.
 */
const deriveStatus = (rank: AdvancementEntry): AdvancementStatus => {
  if (rank.isAwarded) return AWARDED;
  if (rank.leaderApprovedUserId) return LEADER_APPROVED;
  if (!isNilOrEmpty(rank.dateEarned)) return COMPLETED;
  return rank.progress > 0 ? STARTED : NOT_STARTED;
};

/** Dates and approvals on the record raise a low status, even that of a blocked rank. */
const raiseStatus = (rank: AdvancementEntry, status: AdvancementStatus, progress: number): AdvancementStatus => {
  const hasAny = (...fields: (keyof AdvancementEntry)[]): boolean => fields.some((field) => !isNilOrEmpty(rank[field]));
  // A status above STARTED is final here. The checks below run from the highest level down, so the
  // strongest evidence decides.
  if (status !== STARTED && !isBelowStatus(status, STARTED)) return status;
  if (hasAny('awardedDate', 'awardedUserId') || rank.awarded === true) return AWARDED;
  if (hasAny('leaderApprovedDate', 'leaderApprovedUserId')) return LEADER_APPROVED;
  if (hasAny('dateCompleted', 'markedCompletedDate', 'markedCompletedUserId') || progress === 100) return COMPLETED;
  return status;
};

/**
 * Keeps progress in line with the status: 0 up to NOT_STARTED, 100 from COMPLETED on. In between,
 * a value such as 40 stays.
 */
const settleProgress = (status: AdvancementStatus, progress: number): number => {
  if (status === NOT_STARTED || isBelowStatus(status, NOT_STARTED)) return 0;
  return isAtLeastStatus(status, COMPLETED) ? 100 : progress;
};

const settleRank = (rank: AdvancementEntry, previous: AdvancementEntry | undefined, den: string | null): UserRank => {
  // Only the date counts, not the status. The first rank has no previous one and gets false, which
  // matters only if it requires one.
  const previousRankEarned = previous !== undefined && !isNilOrEmpty(previous.dateEarned);
  const previousRankRequired = NEEDS_PREVIOUS_RANK.has((rank.short ?? '').toLowerCase());
  const rankNotInDen = isBeyondDen(rank, den);
  const isBlocked = (previousRankRequired && !previousRankEarned) || rankNotInDen;
  const isOpen = isNilOrEmpty(rank.status) || rank.status === NOT_STARTED;
  const ownStatus = isOpen ? deriveStatus(rank) : rank.status;
  const progress = isBlocked ? 0 : rank.progress;
  // A blocked rank enters as DISABLED with progress 0, so progress alone can't raise it. A
  // `leaderApprovedDate` still can: the status becomes LEADER_APPROVED and the progress 100.
  const status = raiseStatus(rank, isBlocked ? DISABLED : ownStatus, progress);
  return { ...rank, previousRankEarned, previousRankRequired, rankNotInDen, status, progress: settleProgress(status, progress) };
};

/** One programme's ranks as the scout sees them, in the order in which they are earned. */
export const settleRanks = (catalogue: readonly AdvancementEntry[], own: readonly AdvancementEntry[], den: string | null): UserRank[] => {
  const ranks = pickVersions(mergeRecord(catalogue, own));
  return sortRanks(ranks.map((rank, place) => settleRank(rank, ranks[place - 1], den)));
};
