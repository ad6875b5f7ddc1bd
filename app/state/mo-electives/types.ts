import type { AdvancementListState } from '../advancements/list-state';

export interface MoElectivesState {
  all: AdvancementListState<unknown[]>;
  favorites: unknown[];
  [userId: string]: unknown;
}
