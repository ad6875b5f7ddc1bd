/*
 * Prepares one rank of the viewed programme with its requirements as a tree. The selector combines
 * the ranks with the merit badge data and returns a reader function, which prepares a rank when it
 * is first asked for. Later calls with the same id get the same object.
 */
import { createSelector } from 'app/utils/create-selector';
import { isNilOrEmpty } from 'app/utils/records';
import { generateRequirementTree } from '../advancements/requirement-trees';
import { states } from '../advancements/requirement-states';
import type { AdvancementStatus, RequirementNode } from '../advancements/types';
import { getNotStartedMeritBadges, getRankLinkedMeritBadges } from '../merit-badges/selectors';
import type { RootState } from '../types';
import { getUserRanksForCurrentProgram } from './selectors';
import type { UserRank } from './types';

export type RankDetailsRecord = Partial<UserRank> & { requirements: RequirementNode[] };

/**
 * The strongest evidence is checked first: a requirement that is both completed and approved by a
 * leader counts as approved.
 */
const settleStatus = (requirement: RequirementNode): AdvancementStatus => {
  if (!isNilOrEmpty(requirement.leaderApprovedUserId)) return states.approved;
  if (requirement.completed === 'True' || !isNilOrEmpty(requirement.dateCompleted)) return states.submit;
  return requirement.started === 'True' ? states.check : states.initial;
};

/** Prepares each rank only once, until the ranks or the merit badges change. */
const getRankReader = createSelector(
  [getUserRanksForCurrentProgram, getRankLinkedMeritBadges, getNotStartedMeritBadges],
  (ranks, linkedMeritBadges, notStartedMeritBadges) => {
    // Belongs to one result of the selector. When an input changes, a new map replaces it, so no
    // outdated rank is returned.
    const prepared = new Map<unknown, RankDetailsRecord>();
    const prepare = (id: unknown): RankDetailsRecord => {
      const rank = ranks.find((candidate) => candidate.id === id);
      const requirements = (rank?.requirements ?? []).map((requirement): RequirementNode => {
        // A status from the service wins. Only an empty one is derived.
        const status = isNilOrEmpty(requirement.status) ? settleStatus(requirement) : requirement.status;
        // Only requirements that ask for merit badges get the badge lists. "6" gives 6 and passes,
        // while a missing number gives NaN, which isn't above 0.
        return parseInt(String(requirement.totalMBRequired), 10) > 0
          ? { ...requirement, status, meritBadges: linkedMeritBadges[rank?.short?.toLowerCase() ?? ''], notStartedMeritBadges }
          : { ...requirement, status };
      });
      return { ...rank, requirements: generateRequirementTree(requirements) };
    };
    // Unknown ids are remembered too, so they also get a stable object.
    return (id: unknown): RankDetailsRecord => {
      const known = prepared.get(id) ?? prepare(id);
      prepared.set(id, known);
      return known;
    };
  },
);

/** One rank of the viewed programme for its screen. An unknown rank gives a record with only an empty list of requirements. */
export const getUserRankById = (state: RootState, rankId: unknown): RankDetailsRecord => getRankReader(state)(rankId);
