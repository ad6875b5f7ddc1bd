import { AWARDED, COUNSELOR_APPROVED, LEADER_APPROVED } from 'app/state/advancements/status';
import type { AdvancementStatus } from 'app/state/advancements/types';

export type ForcedStatuses = Partial<Record<AdvancementStatus, AdvancementStatus>>;

/** If an advancement is approved as a whole, all of its requirements show the given status. */
export const forcedStatuses = (approved: AdvancementStatus): ForcedStatuses => ({
  [COUNSELOR_APPROVED]: approved,
  [LEADER_APPROVED]: approved,
  [AWARDED]: AWARDED,
});
