import type { AdvancementListState } from '../advancements/list-state';

export interface MeritBadgesState {
  all: AdvancementListState<unknown[]>;
  favorites: unknown[];
  [userId: string]: unknown;
}
