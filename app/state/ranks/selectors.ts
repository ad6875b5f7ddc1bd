import { PROGRAM_CODES, PROGRAM_ID_BY_CODES } from 'app/config/programs';
import { createSelector } from 'app/utils/create-selector';
import { toDate } from 'app/utils/dates';
import { camelCase } from 'kit/utils/text';
import { listOf } from '../advancements/list-state';
import { IN_PROGRESS, isAboveStatus } from '../advancements/status';
import { getCurrentAdventure } from '../adventures/current-den';
import type { RootState } from '../types';
import { settleRanks } from './rank-rules';
import type { RanksByProgram, RanksList, UserRank, UserRanksByProgram } from './types';

const NO_RANKS: RanksByProgram = {};
const NO_LIST: UserRank[] = [];
const NO_RANK: Partial<UserRank> = {};

const readEntries = (list?: RanksList): RanksByProgram => (list?.entries as RanksByProgram | undefined) ?? NO_RANKS;

export const getAllRanks = (state: RootState): RanksByProgram => readEntries(state.ranks.all);

const getOwnRanks = (state: RootState): RanksByProgram => readEntries(listOf(state.ranks, state.user.selectedProfile));

/** The viewed scout's ranks by programme id. Each rank appears once, with its final status. */
export const getUserRanks = createSelector([getAllRanks, getOwnRanks, getCurrentAdventure], (all, own, den): UserRanksByProgram =>
  Object.fromEntries(Object.entries(all).map(([programId, ranks]) => [programId, settleRanks(ranks ?? [], own[programId] ?? [], den)])),
);

export const getUserRanksByProgramId = (state: RootState, programId?: number | string): UserRank[] =>
  getUserRanks(state)[programId ?? ''] ?? NO_LIST;

export const getUserRanksForCurrentProgram = (state: RootState): UserRank[] => getUserRanksByProgramId(state, state.user.program?.id);

const isHeld = ({ status }: UserRank): boolean => isAboveStatus(status, IN_PROGRESS);

/** The highest rank that the scout holds in the viewed programme, or an empty record. */
export const getCurrentRank = createSelector(
  [getUserRanksForCurrentProgram],
  (ranks): Partial<UserRank> => ranks.findLast(isHeld) ?? NO_RANK,
);

/** The rank to work on next: in the junior programme the den's rank, otherwise the one after the current rank. */
export const getNextRank = createSelector(
  [getUserRanksForCurrentProgram, (state: RootState) => state.user.program?.id, getCurrentAdventure],
  (ranks, programId, den): Partial<UserRank> => {
    const isJunior = String(programId) === PROGRAM_ID_BY_CODES[PROGRAM_CODES.SPRIG_TREVANA];
    const next = isJunior ? ranks.find(({ name }) => camelCase(name) === den) : ranks[ranks.findLastIndex(isHeld) + 1];
    return next ?? NO_RANK;
  },
);

const KEYSTONE_RANK_ID = 6;
const MONTHS_AS_KEYSTONE = 6;

/** The day on which the scout became a Keystone Scout, whatever programme is viewed. */
export const getKeystoneScoutDateEarned = (state: RootState): string | undefined =>
  getUserRanksByProgramId(state, PROGRAM_ID_BY_CODES[PROGRAM_CODES.SCOUTS_TRV]).find(({ id }) => id === KEYSTONE_RANK_ID)?.dateEarned;

export interface KeystoneScoutStatus {
  progress: number;
  completed: boolean;
  keystoneStartedDate?: string;
  activeMonths: number;
}

/** Counts calendar months and ignores the days. */
const monthsSince = (date?: string): number => {
  const [start, now] = [toDate(date || NaN), new Date()];
  return 12 * (now.getFullYear() - start.getFullYear()) + now.getMonth() - start.getMonth() || 0;
};

/** Months pass while the state stays the same, so they are an input of their own. */
export const getKeystoneScoutStatus = createSelector(
  [getKeystoneScoutDateEarned, (state: RootState) => monthsSince(getKeystoneScoutDateEarned(state))],
  (keystoneStartedDate, activeMonths): KeystoneScoutStatus => ({
    progress: Math.min(100, Math.round((activeMonths / MONTHS_AS_KEYSTONE) * 100)),
    completed: activeMonths >= MONTHS_AS_KEYSTONE,
    keystoneStartedDate,
    activeMonths,
  }),
);
