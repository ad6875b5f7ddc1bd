import { toOwnFields, toTree } from '../advancements/reads';
import { transformAdvancement } from '../advancements/entries';
import type { AdvancementEntry, AdvancementId } from '../advancements/types';
import { saving } from '../offline/fresh-reads';
import { toAction } from '../read-guard';
import type { AppThunk } from '../types';
import * as service from './service';
import { forceGetUserAwards, readHeldAward } from './thunks';

const readStarted = async (awardId: AdvancementId, userAwardId: AdvancementId, userId: string): Promise<Partial<AdvancementEntry>> => {
  const { requirements, award } = await service.getUserAwardRequirements(awardId, userAwardId, userId);
  return {
    ...transformAdvancement('award', { ...service.newRecord(awardId), userAwardId }, true),
    ...toOwnFields(award, toTree('award', awardId, requirements, 'transformUserAwardRequirementsFailed')),
    requirementsState: 'fresh',
  };
};

/**
 * Starts an award with requirements that are already approved. It is never queued for later, because nobody can work on
 * the award before the service has given it an id.
 */
export const startEarningAward =
  (awardId: AdvancementId, userId: string, approved: service.ApprovedRequirements): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(toAction('START_EARNING_AWARD', { awardId }));
    try {
      const told = await saving(userId, () => service.startEarningAward(awardId, approved, userId));
      const userAwardId = told ?? (await dispatch(readHeldAward(Number(awardId), userId)))?.userAwardId;
      if (!userAwardId) throw { message: 'startAwardFailed' };
      const award = await readStarted(awardId, userAwardId, userId);
      dispatch(toAction('START_EARNING_AWARD_SUCCESS', { awardId, userId, award }));
    } catch (error) {
      dispatch(toAction('START_EARNING_AWARD_FAILURE', { awardId, error }));
      // The award may be on the scout's record anyway.
      await dispatch(forceGetUserAwards(userId));
    }
  };
