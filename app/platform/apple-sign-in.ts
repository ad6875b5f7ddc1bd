/*
 * Asks the system for an Apple identity and reduces the answer to the token and, if there is one,
 * the email address.
 */
import * as AppleAuthentication from 'expo-apple-authentication';
import type { AppleSignIn } from './apple-sign-in.types';

const { FULL_NAME, EMAIL } = AppleAuthentication.AppleAuthenticationScope;

export const appleSignIn: AppleSignIn = {
  isAvailable: AppleAuthentication.isAvailableAsync,
  signIn: async () => {
    const { identityToken, email } = await AppleAuthentication.signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
    if (!identityToken) throw new Error('The identity provider sent no identity');
    // Without an email, the key is left out entirely instead of being null.
    return { identityToken, ...(email ? { email } : {}) };
  },
};
