/**
 * Shapes the positions state that the person reducer fills and `getPersonPositions` checks.
 */
export interface PersonPosition {
  PKPositionId?: number | string;
  [field: string]: unknown;
}

/**
 * Any entry, even one with an error, keeps `getPersonPositions` from reading again.
 */
export interface PersonPositions {
  loading?: boolean;
  positions?: PersonPosition[];
  error?: unknown;
}

export interface PersonState {
  /** By person guid. */
  positions: Record<string, PersonPositions>;
}
