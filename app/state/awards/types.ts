import type { AdvancementSlice } from '../advancements/list-state';

export interface AwardsState extends AdvancementSlice {
  isSuccess: boolean;
  loading: boolean;
}
