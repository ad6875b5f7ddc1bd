import { postAwardStart } from 'app/api/awards';
import { toOwnFields, toTree } from '../advancements/reads';
import { transformAdvancement } from '../advancements/entries';
import { request } from '../advancements/service-steps';
import type { AdvancementEntry, AdvancementId } from '../advancements/types';
import { saving } from '../fresh-reads';
import { toAction } from '../read-guard';
import type { AppThunk } from '../types';
import { getUserAwardRequirements, newRecord } from './service';
import { forceGetUserAwards, readHeldAward } from './thunks';

/** The approved requirements by their ids. */
type Approved = Readonly<Record<string, unknown>>;

/** Gives the number of the scout's new record when the service tells it. */
const start = async (awardId: AdvancementId, userId: string, approved: Approved): Promise<string | undefined> => {
  const answer = await request(postAwardStart(awardId, userId, Object.values(approved)), 'startAwardFailed');
  if (answer.Status !== 'Success') throw { message: 'startAwardFailed', apiError: answer };
  return /UserAward Id :(\d+)/.exec(answer.Details?.[0] ?? '')?.[1];
};

const readStarted = async (awardId: AdvancementId, userAwardId: AdvancementId, userId: string): Promise<Partial<AdvancementEntry>> => {
  const { requirements, award } = await getUserAwardRequirements(awardId, userAwardId, userId);
  return {
    ...transformAdvancement('award', { ...newRecord(awardId), userAwardId }, true),
    ...toOwnFields(award, toTree('award', awardId, requirements, 'transformUserAwardRequirementsFailed')),
    areRequirementsUnread: false,
  };
};

/**
 * Begins an award with requirements that are approved already. It never waits for a network: nobody could work on the
 * award before the service has given it a number.
 */
export const startEarningAward =
  (awardId: AdvancementId, userId: string, approved: Approved): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(toAction('START_EARNING_AWARD', { awardId }));
    try {
      const told = await saving(userId, () => start(awardId, userId, approved));
      const userAwardId = told ?? (await dispatch(readHeldAward(Number(awardId), userId)))?.userAwardId;
      if (!userAwardId) throw { message: 'startAwardFailed' };
      const award = await readStarted(awardId, userAwardId, userId);
      dispatch(toAction('START_EARNING_AWARD_SUCCESS', { awardId, userId, award }));
    } catch (error) {
      dispatch(toAction('START_EARNING_AWARD_FAILURE', { awardId, error }));
      // It may be on record all the same.
      await dispatch(forceGetUserAwards(userId));
    }
  };
