import { AWARDED, COUNSELOR_APPROVED, LEADER_APPROVED } from 'app/state/advancements/status';
import type { AdvancementStatus } from 'app/state/advancements/types';

export type ForcedStatuses = Partial<Record<AdvancementStatus, AdvancementStatus>>;

/** What is approved as a whole shows so in every requirement, by the status given. */
export const forcedStatuses = (approved: AdvancementStatus): ForcedStatuses => ({
  [COUNSELOR_APPROVED]: approved,
  [LEADER_APPROVED]: approved,
  [AWARDED]: AWARDED,
});
