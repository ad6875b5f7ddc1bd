/** One list of advancements: the catalogue under "all", a scout's record under his user id. */
export interface AdventuresList {
  loading?: boolean;
  entries: unknown[];
  error?: unknown;
  fetchDate?: Date | null;
  expiredDate?: number;
}

export interface AdventuresState {
  all: AdventuresList;
  favorites: unknown[];
  [userId: string]: unknown;
}
