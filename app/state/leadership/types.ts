/** One period in a leadership position with one rank, as the service lists it. */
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

/** A whole position, with all the ranks during which it was held. */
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
  /** The youth whose positions are shown. */
  userId?: string;
  /** The last list received for each youth. */
  histories?: Record<string, LeadershipPosition[]>;
}
