import type { ActionError } from 'app/services/http-errors';
import { readFresh, saving } from '../advancements/fresh-reads';
import { listReads, prepareSubmission, save, toEntries, toScoutEntries, toTree, withoutMeritBadges } from '../advancements/reads';
import type { RequirementChanges } from '../advancements/types';
import { named, runRead, toAction } from '../read-guard';
import type { AppThunk } from '../types';
import * as service from './service';
import { getRankProgress, groupAndSortRanks } from './transforms';
import type { RankEntry } from './types';

type ProgramId = number | string | undefined;
type Read = AppThunk<Promise<void>>;

export const rankReads = listReads('rank', {
  catalogue: async () => groupAndSortRanks(toEntries('rank', await service.getRanks(), 'transformRanksFailed')),
  service: async (userId) => groupAndSortRanks(toScoutEntries('rank', await service.getUserRanks(userId), 'transformRanksFailed')),
  device: async (userId) => groupAndSortRanks(toScoutEntries('rank', await service.loadUserRanks(userId), 'transformUserRanksFailed')),
});

export const { getAll: getRanks, forceGetAll: forceGetRanks, loadAll: loadRanks } = rankReads;
export const { getOwn: getUserRanks, forceGetOwn: forceGetUserRanks, loadOwn: loadUserRanks } = rankReads;

export const getRankRequirements = (rankId: number, programId: ProgramId): Read =>
  named(
    runRead({ type: 'GET_RANK_REQUIREMENTS', ids: { rankId, programId } }, async () => ({
      requirements: toTree('rank', rankId, await service.getRankRequirements(rankId), 'transformRanksFailed'),
    })),
    { realName: 'GET_RANK_REQUIREMENTS_THUNK', rankId },
  );

export const getUserRankRequirements = (userId: string, rankId: number, programId: ProgramId): Read =>
  named(
    runRead({ type: 'GET_USER_RANK_REQUIREMENTS', ids: { rankId, userId, programId } }, async () => {
      const { requirements, summary } = await readFresh({ kind: 'ranks', person: userId }, () =>
        service.getUserRankRequirements(userId, rankId),
      );
      return {
        requirements: toTree('rank', rankId, requirements, 'transformUserRanksFailed'),
        progress: summary.progress,
        status: summary.status,
      };
    }),
    { realName: 'GET_USER_RANK_REQUIREMENTS_THUNK', rankId },
  );

/** Rejects with the error record, so that what depends on it stops. */
export const addRankToUserRecord =
  (userId: string, rank: RankEntry, programId: ProgramId): Read =>
  async (dispatch, getState) => {
    const added = { ...rank, requirements: withoutMeritBadges(rank.requirements), isInYouthRecord: true };
    dispatch(toAction('ADD_RANK_TO_USER_RECORD', { rank, programId, userId }));
    try {
      await saving(userId, () => service.addRankToUserRecord(userId, added, getState().app.online));
    } catch (error) {
      dispatch(toAction('ADD_RANK_TO_USER_RECORD_FAILURE', { rank, programId, userId, error }));
      throw error;
    }
    dispatch(toAction('ADD_RANK_TO_USER_RECORD_SUCCESS', { rank: added, programId, userId }));
  };

/** For an approval, which needs the rank on record; one that was there already is as good. */
export const ensureRankOnRecord =
  (userId: string, rank: RankEntry, programId: ProgramId): Read =>
  async (dispatch) => {
    if (rank.isInYouthRecord) return;
    try {
      await dispatch(addRankToUserRecord(userId, rank, programId));
    } catch (error) {
      if ((error as ActionError).message !== 'rankAlreadyAdded') throw error;
    }
  };

/** Saves what a scout, parent or leader has ticked. A rank that is not on record yet is added to it first. */
export const updateUserRankRequirements =
  (userId: string, rank: RankEntry, programId: ProgramId, changes: RequirementChanges): Read =>
  async (dispatch, getState) => {
    const ids = { rankId: rank.id, userId, programId };
    try {
      const { merged, submission } = prepareSubmission(getState(), userId, rank.id, rank.requirements, changes);
      if (!rank.isInYouthRecord) await dispatch(addRankToUserRecord(userId, rank, programId));
      dispatch(toAction('UPDATE_USER_RANK_REQUIREMENTS', { ...ids, offline: !submission.online }));
      const item = await save({ ...submission, fraction: getRankProgress(merged) }, service.setUserRankRequirement);
      dispatch(toAction('UPDATE_USER_RANK_SUCCESS_REQUIREMENTS', { ...ids, rank: item }));
    } catch (error) {
      dispatch(toAction('UPDATE_USER_RANK_FAILURE_REQUIREMENTS', { ...ids, error }));
    }
  };

/** The user has read that his changes wait for the network. */
export const updateRankOffline =
  (rankId: number, userId: string, programId: ProgramId): AppThunk =>
  (dispatch) => {
    dispatch(toAction('UPDATE_USER_RANK_REQUIREMENTS_OFFLINE', { rankId, userId, programId }));
  };
