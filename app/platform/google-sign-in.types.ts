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
  /** Whether the device has the Google services that the sign-in needs. */
  isAvailable: () => Promise<boolean>;
  signIn: () => Promise<GoogleIdentity>;
  signOut: () => Promise<void>;
  revokeAccess: () => Promise<void>;
}
