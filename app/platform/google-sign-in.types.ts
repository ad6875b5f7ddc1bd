export interface GoogleSignInSettings {
  webClientId: string;
  iosClientId: string;
  offlineAccess: boolean;
}

export interface GoogleIdentity {
  idToken: string;
  user: { email: string };
}

export interface GoogleSignIn {
  /** Whether the services that the sign-in needs are there. */
  isAvailable: () => Promise<boolean>;
  signIn: () => Promise<GoogleIdentity>;
  signOut: () => Promise<void>;
  revokeAccess: () => Promise<void>;
}
