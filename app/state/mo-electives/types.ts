/** One list of advancements: the catalogue under "all", a scout's record under his user id. */
export interface MoElectivesList {
  loading?: boolean;
  entries: unknown[];
  error?: unknown;
  fetchDate?: Date | null;
  expiredDate?: number;
}

export interface MoElectivesState {
  all: MoElectivesList;
  favorites: unknown[];
  [userId: string]: unknown;
}
