/*
 * Moves ranks between the service and the store, and dispatches the actions that record how each
 * read or save went. Reads turn the service's records into entries or requirement trees. Saving a
 * tick first makes sure that the rank is on the scout's record, then merges the changes into its
 * requirements and sends them. When a save fails, the record is read back before the failure is
 * reported, because the request may have arrived although its answer was lost.
 */
import type { ActionError } from 'app/services/http-errors';
import { readFresh, saving } from '../offline/fresh-reads';
import {
  listReads,
  prepareSubmission,
  save,
  toEntries,
  toOwnFields,
  toScoutEntries,
  toTree,
  withoutMeritBadges,
  type Save,
} from '../advancements/reads';
import { hasOthersWork, holds, readHeld, recover, withoutHeld } from '../advancements/shared-work';
import { NOT_STARTED } from '../advancements/status';
import type { RequirementChanges } from '../advancements/types';
import { named, runRead, toAction } from '../read-guard';
import type { AppThunk } from '../types';
import { findOwnRank } from './reducer';
import * as service from './service';
import { getRankProgress, groupAndSortRanks } from './transforms';
import type { RankEntry } from './types';

type ProgramId = number | string | undefined;
type Read = AppThunk<Promise<void>>;

/**
 * Whatever the source, the ranks end up grouped by programme id and sorted by level. Code that
 * takes "the next rank" by position relies on that order.
 */
export const rankReads = listReads('rank', {
  refused: 'getUserRanksFailed',
  catalogue: async () => groupAndSortRanks(toEntries('rank', await service.getDefaultRanks(), 'transformRanksFailed')),
  service: async (userId) => groupAndSortRanks(toScoutEntries('rank', await service.getUserRanks(userId), 'transformRanksFailed')),
  device: async (userId) => groupAndSortRanks(toScoutEntries('rank', await service.loadUserRanks(userId), 'transformUserRanksFailed')),
});

export const { getAll: getRanks, forceGetAll: forceGetRanks, loadAll: loadRanks } = rankReads;
export const { getOwn: getUserRanks, forceGetOwn: forceGetUserRanks, loadOwn: loadUserRanks } = rankReads;

export const getRankRequirements = (rankId: number, programId: ProgramId): Read =>
  named(
    runRead({ type: 'GET_RANK_REQUIREMENTS', ids: { rankId, programId } }, async () => ({
      rank: { requirements: toTree('rank', rankId, await service.getRankRequirements(rankId), 'transformRanksFailed') },
    })),
    { realName: 'GET_RANK_REQUIREMENTS_THUNK', rankId },
  );

export const getUserRankRequirements = (userId: string, rankId: number, programId: ProgramId): Read =>
  named(
    runRead({ type: 'GET_USER_RANK_REQUIREMENTS', ids: { rankId, userId, programId } }, async () => {
      // The summary goes into the state together with the requirements, so the rank's status and
      // progress change with its ticks. This is how a rank reopens when somebody else undoes
      // theirs.
      const { requirements, summary } = await readFresh({ kind: 'ranks', person: userId }, 'getRequirementsFailed', () =>
        service.getUserRankRequirements(userId, rankId),
      );
      return { rank: toOwnFields(summary, toTree('rank', rankId, requirements, 'transformUserRanksFailed')) };
    }),
    { realName: 'GET_USER_RANK_REQUIREMENTS_THUNK', rankId },
  );

/**
 * Gives `recover` what it needs to read the rank back after a failed save: the thunk that
 * refreshes the scout's list, the lookup in the state and the thunk for the requirements.
 */
const readHeldRank = (userId: string, rankId: number, programId: ProgramId) =>
  readHeld({
    list: forceGetUserRanks(userId),
    find: ({ ranks }) => findOwnRank(ranks, userId, programId, rankId),
    requirements: () => getUserRankRequirements(userId, rankId, programId),
  });

/**
 * Returns the rank as it is on the record. If somebody else had already added it, it includes their ticks. Rejects with
 * the error, so that dependent steps stop.
 */
export const addRankToUserRecord =
  (userId: string, rank: RankEntry, programId: ProgramId): AppThunk<Promise<RankEntry>> =>
  async (dispatch, getState) => {
    // The screen shows a blocked rank as disabled. On the record, it would then rank below the catalogue's older versions.
    const added: RankEntry = { ...rank, status: NOT_STARTED, requirements: withoutMeritBadges(rank.requirements), isInYouthRecord: true };
    dispatch(toAction('ADD_RANK_TO_USER_RECORD', { rank, programId, userId }));
    try {
      await saving(userId, () => service.addRankToUserRecord(userId, added, getState().app.online));
    } catch (error) {
      // Somebody else has added the rank, or an earlier request did and its answer was lost.
      const held = await dispatch(
        recover(error, {
          read: readHeldRank(userId, rank.id, programId),
          // Finding the rank in the list isn't enough. The caller compares its changes with these
          // requirements and builds its submission on them, so they must have been read anew.
          isSaved: ({ requirementsState }) => requirementsState === 'fresh',
          saved: (known) => toAction('ADD_RANK_TO_USER_RECORD_SUCCESS', { rank: known, programId, userId }),
          failed: toAction('ADD_RANK_TO_USER_RECORD_FAILURE', { rank, programId, userId, error }),
        }),
      );
      // The original error goes on to the callers. It keeps `updateUserRankRequirements` from
      // sending ticks for a rank that isn't on the record.
      if (!held) throw error;
      return held;
    }
    dispatch(toAction('ADD_RANK_TO_USER_RECORD_SUCCESS', { rank: added, programId, userId }));
    return added;
  };

/** Adds the rank to the scout's record before an approval, which needs it there. It may already be there. */
export const ensureRankOnRecord =
  (userId: string, rank: RankEntry, programId: ProgramId): Read =>
  async (dispatch) => {
    // A rank that is already on the record needs no request.
    if (rank.isInYouthRecord) return;
    try {
      await dispatch(addRankToUserRecord(userId, rank, programId));
    } catch (error) {
      // This code arrives when the rank was refused as a duplicate and couldn't be read back
      // either. An approval only needs the rank to be there, so it may go on; other errors stop
      // it.
      if ((error as ActionError).message !== 'rankAlreadyAdded') throw error;
    }
  };

/** Saves the ticks of a scout, parent or leader. If the rank isn't on the record yet, it is added first. */
export const updateUserRankRequirements =
  (userId: string, rank: RankEntry, programId: ProgramId, changes: RequirementChanges): Save =>
  async (dispatch, getState) => {
    const ids = { rankId: rank.id, userId, programId };
    try {
      // `held` is the version to build on. For a rank that had to be added, it may already contain
      // another person's ticks, so the changes are compared with it before they are sent.
      const held = rank.isInYouthRecord ? rank : await dispatch(addRankToUserRecord(userId, rank, programId));
      const own = rank.isInYouthRecord ? changes : withoutHeld(changes, held.requirements);
      const { merged, submission } = prepareSubmission(getState(), userId, rank.id, held.requirements, own);
      dispatch(toAction('UPDATE_USER_RANK_REQUIREMENTS', { ...ids, offline: !submission.online }));
      // The share is worked out on the merged tree, so that it counts the ticks already held as
      // well as the new ones.
      const fraction = getRankProgress(merged);
      const item = await save({ ...submission, fraction }, service.setUserRankRequirement);
      dispatch(toAction('UPDATE_USER_RANK_SUCCESS_REQUIREMENTS', { ...ids, rank: item }));
      // Reads the requirements again if the answer points to work by others. It isn't awaited,
      // because the user's own save is already complete.
      if (hasOthersWork(item, fraction)) void dispatch(getUserRankRequirements(userId, rank.id, programId));
      return true;
    } catch (error) {
      // Errors from adding the rank arrive here as well as those from sending the ticks. If the
      // record read back holds all the changes, the save counts as successful.
      const known = await dispatch(
        recover(error, {
          read: readHeldRank(userId, rank.id, programId),
          isSaved: holds(changes),
          saved: (held) => toAction('UPDATE_USER_RANK_SUCCESS_REQUIREMENTS', { ...ids, rank: held }),
          failed: toAction('UPDATE_USER_RANK_FAILURE_REQUIREMENTS', { ...ids, error }),
        }),
      );
      // A failed save gives false and doesn't reject, so callers have to look at the result.
      return known !== undefined;
    }
  };

/** The user has read that their changes wait for the network. */
export const updateRankOffline =
  (rankId: number, userId: string, programId: ProgramId): AppThunk =>
  (dispatch) => {
    dispatch(toAction('UPDATE_USER_RANK_REQUIREMENTS_OFFLINE', { rankId, userId, programId }));
  };
