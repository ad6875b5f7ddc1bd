/*
 * Types the payloads of the award actions that the awards reducer handles. The shared list and
 * requirement actions are taken over for awards, apart from the three that save requirements.
 * Those are declared again here, so that saving requirements and saving a status carry the same
 * fields.
 */
import type { ListActions, RequirementActions } from '../advancements/kind-actions';
import type { AdvancementEntry, AdvancementId } from '../advancements/types';
import type { OneAward } from './types';

interface Saved extends OneAward {
  award: Partial<AdvancementEntry>;
  /** The scout had no record of the award before this save. */
  isNewUserAwardId: boolean;
}

/**
 * The three keys are omitted first because an interface can't redeclare an inherited property with
 * an incompatible type.
 */
export interface AwardActions
  extends
    ListActions<'award'>,
    Omit<
      RequirementActions<'award'>,
      'UPDATE_USER_AWARD_REQUIREMENTS' | 'UPDATE_USER_AWARD_REQUIREMENTS_SUCCESS' | 'UPDATE_USER_AWARD_REQUIREMENTS_FAILURE'
    > {
  UPDATE_USER_AWARD_REQUIREMENTS: OneAward;
  UPDATE_USER_AWARD_REQUIREMENTS_SUCCESS: Saved;
  UPDATE_USER_AWARD_REQUIREMENTS_FAILURE: OneAward & { error: unknown };
  UPDATE_USER_AWARD_STATUS: OneAward;
  UPDATE_USER_AWARD_STATUS_SUCCESS: Saved;
  UPDATE_USER_AWARD_STATUS_FAILURE: OneAward & { error: unknown };
  START_EARNING_AWARD: { awardId: AdvancementId };
  START_EARNING_AWARD_SUCCESS: OneAward & { award: Partial<AdvancementEntry> };
  START_EARNING_AWARD_FAILURE: { awardId: AdvancementId; error: unknown };
  START_EARNING_ZENITH_PALM: { palmIndex: number };
  START_EARNING_ZENITH_PALM_SUCCESS: object;
  START_EARNING_ZENITH_PALM_FAILURE: { error: unknown };
}
