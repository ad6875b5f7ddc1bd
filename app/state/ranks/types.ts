import type { AdvancementEntry } from '../advancements/types';

/** One list of advancements: the catalogue under "all", a scout's record under his user id. */
export interface RanksList {
  loading?: boolean;
  entries: unknown;
  error?: unknown;
  fetchDate?: Date | null;
  expiredDate?: number;
}

export interface RanksState {
  all: RanksList;
  favorites: unknown[];
  [userId: string]: unknown;
}

export type RanksByProgram = Readonly<Record<string, AdvancementEntry[] | undefined>>;

/** A rank of the viewed scout with its status and progress settled by the rank rules. */
export interface UserRank extends AdvancementEntry {
  previousRankEarned: boolean;
  previousRankRequired: boolean;
  /** The rank belongs to a den that the scout has not reached. */
  rankNotInDen: boolean;
}

export type UserRanksByProgram = Readonly<Record<string, UserRank[] | undefined>>;
