import type { GoogleSignIn, GoogleSignInSettings } from './google-sign-in.types';
import { testDevice } from './test-hook';

export const configureGoogleSignIn = (settings: GoogleSignInSettings): void => void settings;

/** Only test builds can sign in this way in the browser. Otherwise the button is hidden. */
export const googleSignIn: GoogleSignIn = {
  isAvailable: async () => testDevice !== undefined,
  signIn: async () => {
    if (!testDevice) throw new Error('Google sign-in is not available here');
    return { idToken: 'google:adult', user: { email: 'dana.brook@example.org' } };
  },
  signOut: async () => undefined,
  revokeAccess: async () => undefined,
};
