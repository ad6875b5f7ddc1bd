import type { AdvancementListState } from '../advancements/list-state';

export interface AwardsState {
  all: AdvancementListState<unknown[]>;
  favorites: unknown[];
  isSuccess: boolean;
  loading: boolean;
  [userId: string]: unknown;
}
