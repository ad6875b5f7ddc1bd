export type GrantType = 'password-portal' | 'credentials-google-header' | 'credentials-apple-header';

export interface SignInProfile {
  firstName?: string;
  lastName?: string;
  gender?: string;
}

/** The signed-in user with their tokens. Only stored on the device in encrypted form. */
export interface AuthenticatedUser {
  id: string;
  /** The person who signed in. Doesn't change while they act as another member. */
  sessionId: string;
  username?: string;
  personGuid: string | null;
  memberId?: string | number;
  profile?: SignInProfile;
  userProfile?: unknown;
  hasMasqueradeRole?: boolean;
  token: string;
  masqueradeToken: string;
  sessionToken?: string;
  /** The time when the service answered the sign-in, in ms. */
  sessionRefreshDate: number;
  grantType?: GrantType;
}

/** A user who has signed in on this device, as shown in the user picker. */
export interface StoredSession {
  id: string;
  username?: string | null;
  firstName?: string;
  lastName?: string;
  gender?: string;
  isAdult?: boolean;
  isYouth?: boolean;
  programs?: { programCode?: string; rank?: string }[];
  imagePath?: string;
  imageLargePath?: string;
  imageSmallPath?: string;
  grantType?: GrantType;
  firstLoginDate?: string;
}

/** The fields of the user slice that signing in, renewing and acting as another member write. */
export interface SignInState {
  id?: string | null;
  sessionId?: string | null;
  username?: string | null;
  token?: string | null;
  sessionToken?: string | null;
  /** Unchanged from the member portal's answer to the sign-in. */
  userProfile?: unknown;
  masqueradeToken?: string | null;
  masqueradeSessionToken?: string | null;
  sessionRefreshDate?: number | null;
  refreshingSession?: boolean;
  refreshSessionPromise?: Promise<unknown> | null;
  grantType?: string | null;
  hasMasqueradeRole?: boolean;
  masqueradeLoading?: boolean;
}

export interface PinMessage {
  message: unknown;
  internal?: boolean;
  skipSentry?: boolean;
}

/** State of the access-PIN screens. */
export interface SecurityState {
  validPin?: boolean;
  loading?: boolean;
  setError?: PinMessage | null;
  validateError?: PinMessage | null;
  resetError?: PinMessage | null;
  tries?: number;
}
