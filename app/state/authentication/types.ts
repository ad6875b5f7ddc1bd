/** One user who signed in on this device, as the user picker shows him. */
export interface StoredSession {
  id: string;
  username?: string;
  firstName?: string;
  lastName?: string;
  [key: string]: unknown;
}

/** State of the access-PIN screens. */
export interface SecurityState {
  validPin?: boolean;
  loading?: boolean;
  setError?: unknown;
  validateError?: unknown;
  resetError?: unknown;
  tries?: number;
}
