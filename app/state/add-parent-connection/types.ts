import type { ErrorType } from 'app/services/http-client';

/** As the form gives them after its checks; the day of birth is a local calendar day. */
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

/** The scout found, named as the adult typed him. */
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
