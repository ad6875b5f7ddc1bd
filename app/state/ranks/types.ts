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
