import { BENCHMARKS, withBenchmark } from 'app/services/benchmarks';
import { readFresh, saving } from '../advancements/fresh-reads';
import { advancementListConfig } from '../advancements/list-config';
import { listOf } from '../advancements/list-state';
import { listReads, toEntries, toScoutEntries, toTree, type Save } from '../advancements/reads';
import { copyTree, getRequirementListFromTree } from '../advancements/requirement-trees';
import { blockUpdate } from '../advancements/shooting-sports-links';
import { LEADER_APPROVED, NOT_STARTED, STARTED } from '../advancements/status';
import type { AdvancementId, RequirementChanges, RequirementNode } from '../advancements/types';
import { named, runRead, toAction } from '../read-guard';
import type { AppThunk, RootState } from '../types';
import * as service from './service';
import type { OneAward } from './types';

type Read = AppThunk<Promise<void>>;

export const awardReads = listReads('award', {
  catalogue: async () => toEntries('award', await service.getDefaultAwards(), 'transformAwardsFailed'),
  service: async (userId) => toScoutEntries('award', await service.getUserAwards(userId), 'transformUserAwardsFailed'),
  device: async (userId) => toScoutEntries('award', await service.loadUserAwards(userId), 'transformUserAwardsFailed'),
});

export const { getAll: getAwards, forceGetAll: forceGetAwards, loadAll: loadAwards } = awardReads;
export const { getOwn: getUserAwards, forceGetOwn: forceGetUserAwards, loadOwn: loadUserAwards } = awardReads;

export const getAwardRequirements = (awardId: number, eventLabel?: string): Read =>
  named(
    runRead({ type: 'GET_AWARD_REQUIREMENTS', ids: { awardId, eventLabel } }, async () => {
      const requirements = await service.getAwardRequirements(awardId);
      return { award: { requirements: toTree('award', awardId, requirements, 'transformAwardRequirementsFailed') } };
    }),
    { realName: 'GET_AWARD_REQUIREMENTS_THUNK', awardId },
  );

export const getUserAwardRequirements = (awardId: number, userAwardId: AdvancementId, eventLabel: string | undefined, userId: string): Read =>
  named(
    runRead({ type: 'GET_USER_AWARD_REQUIREMENTS', ids: { awardId, userAwardId, eventLabel, userId } }, async () => {
      const { requirements, award } = await readFresh({ kind: 'awards', person: userId }, () =>
        service.getUserAwardRequirements(awardId, userAwardId, userId),
      );
      return {
        award: {
          requirements: toTree('award', awardId, requirements, 'transformUserAwardRequirementsFailed'),
          dateCompleted: '',
          dateAwarded: '',
          progress: award.progress,
          status: award.status,
        },
      };
    }),
    { realName: 'GET_USER_AWARD_REQUIREMENTS_THUNK', awardId },
  );

interface Refusal {
  errorCode: 'blockUndoCompletion';
  awardName: string;
  reqName: string;
  modalError: true;
}

/** A requirement that opens another award cannot be taken back once that award has gone past its start. */
const findBlockedUndo = ({ awards }: RootState, userId: string, changes: RequirementChanges): Refusal | undefined => {
  for (const id of Object.keys(changes).sort((a, b) => Number(a) - Number(b))) {
    const blocked = blockUpdate[id];
    if (!blocked || changes[id]?.dateEarned) continue;
    const award = listOf(awards, userId)?.entries?.find((entry) => entry.id === Number(blocked.id));
    if (award && award.status !== NOT_STARTED && award.status !== STARTED) {
      return { errorCode: 'blockUndoCompletion', awardName: award.name, reqName: blocked.reqName, modalError: true };
    }
  }
  return undefined;
};

/** Saves what a scout, parent or leader has ticked. */
export const setUserAwardRequirements =
  (
    awardId: number,
    userAwardId: AdvancementId | undefined,
    userId: string,
    requirements: readonly RequirementNode[],
    changes: RequirementChanges,
  ): Save =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    const ids: OneAward = { awardId, userId, userAwardId };
    const refusal = findBlockedUndo(getState(), userId, changes);
    if (refusal) {
      dispatch(toAction('UPDATE_USER_AWARD_REQUIREMENTS_FAILURE', { ...ids, error: refusal }));
      return false;
    }
    const list = getRequirementListFromTree(copyTree(requirements));
    dispatch(toAction('UPDATE_USER_AWARD_REQUIREMENTS', ids));
    const benchmark = withBenchmark(BENCHMARKS.SUBMIT_REQUIREMENTS, `award-${awardId}`);
    benchmark.startStep(BENCHMARKS.REQUIREMENT_API_CALL, { userId, requirementsLength: Object.keys(changes).length });
    const organizationGuid = user.viewYouthAsLeader ? user.unitOrganizationGuid : undefined;
    try {
      const submission = { ...ids, changes, list, online: app.online, organizationGuid };
      const award = await saving(userId, () => service.setUserAwardRequirements(submission));
      benchmark.endStep(BENCHMARKS.REQUIREMENT_API_CALL);
      dispatch(toAction('UPDATE_USER_AWARD_REQUIREMENTS_SUCCESS', { ...ids, award, isNewUserAwardId: !userAwardId }));
      return true;
    } catch (error) {
      benchmark.endStep(BENCHMARKS.REQUIREMENT_API_CALL);
      dispatch(toAction('UPDATE_USER_AWARD_REQUIREMENTS_FAILURE', { ...ids, error }));
      return false;
    }
  };

/** Gives an award its day, "YYYY-MM-DD", or takes it back. `shownIn` is the list that shows the progress. */
export const setUserAwardStatus =
  (
    awardId: number,
    userAwardId: AdvancementId | undefined,
    userId: string,
    dateEarned: string | null | undefined,
    organizationGuid?: string | null,
    shownIn: string = userAwardId ? userId : 'all',
  ): Save =>
  async (dispatch, getState) => {
    const ids: OneAward = { awardId, userId, userAwardId };
    dispatch(toAction('UPDATE_USER_AWARD_STATUS', { ...ids, userId: shownIn }));
    try {
      const { online } = getState().app;
      const number = await saving(userId, () => service.setUserAwardStatus({ ...ids, dateEarned, organizationGuid, online }));
      const award = {
        dateEarned: dateEarned ?? '',
        status: dateEarned ? LEADER_APPROVED : STARTED,
        progress: dateEarned ? 100 : 0,
        ...(number ? { userAwardId: Number(number) } : {}),
      } as const;
      dispatch(toAction('UPDATE_USER_AWARD_STATUS_SUCCESS', { ...ids, award, isNewUserAwardId: !userAwardId }));
      return true;
    } catch (error) {
      dispatch(toAction('UPDATE_USER_AWARD_STATUS_FAILURE', { ...ids, userId: shownIn, error }));
      return false;
    }
  };

/** Puts the next palm on the viewed scout's record. One that he has already is no failure. */
export const startZenithPalm =
  (palmIndex: number): Read =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    const userId = String(user.selectedProfile ?? '');
    dispatch(toAction('START_EARNING_ZENITH_PALM', { palmIndex }));
    try {
      await service.startEarningZenithPalm(advancementListConfig.palmsList[palmIndex] ?? '', userId, app.online);
    } catch (error) {
      if ((error as { message?: string }).message === 'userAlreadyHaveAward') dispatch(toAction('START_EARNING_ZENITH_PALM_SUCCESS'));
      else dispatch(toAction('START_EARNING_ZENITH_PALM_FAILURE', { error }));
      return;
    }
    dispatch(toAction('START_EARNING_ZENITH_PALM_SUCCESS'));
    await dispatch(forceGetUserAwards(userId));
  };
