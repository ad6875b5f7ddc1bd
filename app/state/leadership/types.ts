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

/** A position as people know it, however many ranks were earned in it. */
export interface LeadershipGroup extends Pick<
  LeadershipPosition,
  'id' | 'positionId' | 'position' | 'positionImageUrl200' | 'startDate' | 'endDate'
> {
  totalNumberOfDays: number;
  rankPositions: Pick<LeadershipPosition, 'rank' | 'rankId' | 'image' | 'numberOfDaysInPosition'>[];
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
