/** One list of advancements: the catalogue under "all", a scout's record under his user id. */
export interface MeritBadgesList {
  loading?: boolean;
  entries: unknown[];
  error?: unknown;
  fetchDate?: Date | null;
  expiredDate?: number;
}

export interface MeritBadgesState {
  all: MeritBadgesList;
  favorites: unknown[];
  [userId: string]: unknown;
}
