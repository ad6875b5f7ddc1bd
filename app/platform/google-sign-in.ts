/*
 * Wraps Google's sign-in library. `configureGoogleSignIn` must run first: until it has accepted
 * the ids, sign-in counts as unavailable, and signing out or revoking access does nothing.
 */
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import type { GoogleSignIn, GoogleSignInSettings } from './google-sign-in.types';
import { platformName } from './platform-name';

let isConfigured = false;

/** Google's module fails if an id is missing, so it isn't configured in builds without these ids. */
export const configureGoogleSignIn = (settings: GoogleSignInSettings): void => {
  // The iOS id matters only on iOS. Other platforms need just the web id.
  isConfigured = settings.webClientId !== '' && (platformName !== 'ios' || settings.iosClientId !== '');
  if (isConfigured) GoogleSignin.configure(settings);
};

export const googleSignIn: GoogleSignIn = {
  isAvailable: async () => isConfigured && GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false }),
  signIn: async () => {
    const answer = await GoogleSignin.signIn();
    // The library resolves when the user cancels, so this turns it into an error for callers that
    // expect an identity.
    if (answer.type !== 'success') throw new Error('The user canceled the sign in request.');
    const { idToken, user } = answer.data;
    if (!idToken) throw new Error('The identity provider sent no identity');
    return { idToken, user: { email: user.email } };
  },
  signOut: async () => {
    if (isConfigured) await GoogleSignin.signOut();
  },
  revokeAccess: async () => {
    if (isConfigured) await GoogleSignin.revokeAccess();
  },
};
