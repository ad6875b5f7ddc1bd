/** One stretch of a leadership position, held with one rank; as the service lists it. */
export interface LeadershipPosition {
  id: number;
  positionId?: number;
  position?: string;
  positionImageUrl200?: string;
  startDate?: string;
  endDate?: string | null;
  numberOfDaysInPosition?: number;
  rank?: string;
  rankId?: number;
  image?: unknown;
  [field: string]: unknown;
}

export interface LeadershipState {
  loading: boolean;
  /** The viewed youth's positions; empty while none are known. */
  history: LeadershipPosition[];
  error: unknown;
  expiredDate?: number | null;
  /** Whose positions are viewed. */
  userId?: string;
  /** Per youth the last list received. */
  histories?: Record<string, LeadershipPosition[]>;
}
