import type { AdvancementListState } from '../advancements/list-state';

export interface AdventuresState {
  all: AdvancementListState<unknown[]>;
  favorites: unknown[];
  [userId: string]: unknown;
}
