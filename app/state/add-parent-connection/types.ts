import type { ErrorType } from 'app/services/http-client';

/** The checked values of the form. The date of birth is a local calendar day. */
export interface SearchValues {
  firstName: string;
  lastName: string;
  memberId: number;
  dateOfBirth: Date | string;
}

export interface FoundScout {
  userId: string | number;
  memberId?: string | number;
  firstName?: string;
  lastName?: string;
  emailAddress?: string;
  zipCode?: string;
  [field: string]: unknown;
}

/** The scout found, with the name as the adult typed it. */
export type ScoutToConnect = Omit<FoundScout, keyof SearchValues> & SearchValues;

export interface SearchFailure {
  errorType: ErrorType;
  /** Code of a text under "scouts.errors.". */
  message: string;
  error: unknown;
}

export interface AddParentConnectionState {
  isSearchingScout: boolean;
  searchScoutError: unknown;
  scoutFound: FoundScout[] | null;
  searchValues?: SearchValues;
  isConnectingScout: boolean;
  connectError: unknown;
  connectedScout: ScoutToConnect | null;
}
