import type { AdvancementSlice } from '../advancements/list-state';
import type { AdvancementId } from '../advancements/types';

export interface AwardsState extends AdvancementSlice {
  isSuccess: boolean;
  loading: boolean;
  /** The number of the palm that was started last, counted from 1. */
  palmNumber?: number;
  startPalmError?: unknown;
  isEarningPalm?: boolean;
}

export interface OneAward {
  awardId: AdvancementId;
  userId: string;
  /** Tells the scout's records of one award apart. */
  userAwardId?: AdvancementId;
}
