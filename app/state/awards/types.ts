/** One list of advancements: the catalogue under "all", a scout's record under his user id. */
export interface AwardsList {
  loading?: boolean;
  entries: unknown[];
  error?: unknown;
  fetchDate?: Date | null;
  expiredDate?: number;
}

export interface AwardsState {
  all: AwardsList;
  favorites: unknown[];
  isSuccess: boolean;
  loading: boolean;
  [userId: string]: unknown;
}
