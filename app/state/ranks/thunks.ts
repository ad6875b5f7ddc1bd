import { getRequirementsTree, transformAdvancementArray } from '../advancements/entries';
import { countSave, readFresh } from '../advancements/fresh-reads';
import { named, runRead, toAction } from '../read-guard';
import { mergeChangesToRequirements, transformAdvancementRequirementsForUpdate } from '../advancements/requirement-changes';
import { generateRequirementTree, getRequirementListFromTree } from '../advancements/requirement-trees';
import type { RequirementChanges, RequirementNode } from '../advancements/types';
import type { AppThunk } from '../types';
import * as service from './service';
import { getRankProgress, groupAndSortRanks } from './transforms';
import type { RankEntry, RanksByProgram, RanksList } from './types';

type ProgramId = number | string | undefined;
type Read = AppThunk<Promise<void>>;

const transform = <Result>(work: () => Result, message: string): Result => {
  try {
    return work();
  } catch (transformError) {
    throw { message, transformError };
  }
};

const readCatalogue = async (): Promise<{ ranks: RanksByProgram }> => {
  const ranks = await service.getRanks();
  return { ranks: transform(() => groupAndSortRanks(transformAdvancementArray('rank', ranks)), 'transformRanksFailed') };
};

const toUserRanks = ({ ranks, requirements }: service.UserRanksRecord, message: string): { ranks: RanksByProgram } => ({
  ranks: transform(() => groupAndSortRanks(transformAdvancementArray('rank', ranks, requirements, true)), message),
});

export const forceGetRanks = (): Read => runRead({ type: 'GET_RANKS' }, readCatalogue);

export const getRanks = (): Read => named(forceGetRanks(), { realName: 'GET_RANKS_THUNK' });

export const forceGetUserRanks = (userId: string): Read =>
  runRead({ type: 'GET_USER_RANKS', ids: { userId } }, async (apiType) =>
    toUserRanks(await readFresh(userId, () => service.getUserRanks(userId, apiType)), 'transformRanksFailed'),
  );

export const getUserRanks = (userId: string): Read =>
  named(forceGetUserRanks(userId), { realName: 'GET_USER_RANKS_THUNK' });

/** The catalogue is built in, so this works offline too. */
export const loadRanks = (): Read => async (dispatch) => {
  dispatch({ type: 'LOAD_RANKS' });
  try {
    const outcome = await readCatalogue();
    await dispatch(toAction('LOAD_RANKS_SUCCESS', outcome));
  } catch (error) {
    dispatch(toAction('LOAD_RANKS_FAILURE', { error }));
    await dispatch(forceGetRanks());
  }
};

/** Shows the ranks that the device holds; the network is asked only when it holds none. */
export const loadUserRanks =
  (userId: string): Read =>
  async (dispatch, getState) => {
    if ((getState().ranks[userId] as RanksList | undefined)?.isSuccess) {
      dispatch(toAction('LOAD_USER_RANKS_SKIPPED', { userId }));
      return;
    }
    dispatch(toAction('LOAD_USER_RANKS', { userId }));
    try {
      const outcome = toUserRanks(await service.loadUserRanks(userId), 'transformUserRanksFailed');
      await dispatch(toAction('LOAD_USER_RANKS_SUCCESS', { userId, ...outcome }));
    } catch (error) {
      dispatch(toAction('LOAD_USER_RANKS_FAILURE', { userId, error }));
      await dispatch(forceGetUserRanks(userId));
    }
  };

export const getRankRequirements = (rankId: number, programId: ProgramId): Read =>
  named(
    runRead({ type: 'GET_RANK_REQUIREMENTS', ids: { rankId, programId } }, async (apiType) => {
      const requirements = await service.getRankRequirements(rankId, apiType);
      return { requirements: transform(() => getRequirementsTree('rank', rankId, requirements), 'transformRanksFailed') };
    }),
    { realName: 'GET_RANK_REQUIREMENTS_THUNK', rankId },
  );

export const getUserRankRequirements = (userId: string, rankId: number, programId: ProgramId): Read =>
  named(
    runRead({ type: 'GET_USER_RANK_REQUIREMENTS', ids: { rankId, userId, programId } }, async (apiType) => {
      const { requirements, rank } = await readFresh(userId, () =>
        service.getUserRankRequirements(userId, rankId, apiType),
      );
      return {
        requirements: transform(() => getRequirementsTree('rank', rankId, requirements), 'transformUserRanksFailed'),
        progress: rank.progress,
        status: rank.status,
      };
    }),
    { realName: 'GET_USER_RANK_REQUIREMENTS_THUNK', rankId },
  );

/** Rejects with the error record, so that a submission that depends on it stops. */
export const addRankToUserRecord =
  (userId: string, rank: RankEntry, programId: ProgramId): Read =>
  async (dispatch, getState) => {
    const { app, settings } = getState();
    const added = { ...rank, isInYouthRecord: true };
    dispatch(toAction('ADD_RANK_TO_USER_RECORD', { rank, programId, userId }));
    try {
      await service.addRankToUserRecord(userId, added, settings.user.apiType, app.online);
    } catch (error) {
      dispatch(toAction('ADD_RANK_TO_USER_RECORD_FAILURE', { rank, programId, userId, error }));
      throw error;
    }
    countSave(userId);
    dispatch(toAction('ADD_RANK_TO_USER_RECORD_SUCCESS', { rank: added, programId, userId }));
  };

/** The scout's merit badges are joined to the requirements for the screen only; they have records of their own. */
const withoutMeritBadges = (tree: readonly RequirementNode[] = []): RequirementNode[] =>
  tree.map(({ meritBadges, notStartedMeritBadges, ...requirement }) => requirement);

/** Saves what a scout, parent or leader has ticked. A rank that is not on record yet is added to it first. */
export const updateUserRankRequirements =
  (userId: string, shownRank: RankEntry, programId: ProgramId, changes: RequirementChanges): Read =>
  async (dispatch, getState) => {
    const { app, settings, user } = getState();
    const { online } = app;
    const rank = { ...shownRank, requirements: withoutMeritBadges(shownRank.requirements) };
    const ids = { rankId: rank.id, userId, programId };
    try {
      const merged = mergeChangesToRequirements(getRequirementListFromTree(rank.requirements), changes);
      const fraction = getRankProgress(merged);
      const tree = generateRequirementTree(merged);
      if (!rank.isInYouthRecord) await dispatch(addRankToUserRecord(userId, rank, programId));
      dispatch(toAction('UPDATE_USER_RANK_REQUIREMENTS', { ...ids, offline: !online }));
      const saved = await service.setUserRankRequirement({
        rankId: rank.id,
        userId,
        items: transformAdvancementRequirementsForUpdate(changes),
        tree,
        localItem: { status: fraction === 1 ? 'completed' : 'started', percentCompleted: fraction },
        apiType: settings.user.apiType,
        online,
        organizationGuid: user.viewYouthAsLeader ? user.unitOrganizationGuid : undefined,
      });
      countSave(userId);
      const item = { ...saved, requirements: tree };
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
