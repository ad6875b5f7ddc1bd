import * as Application from 'expo-application';
import * as AuthSession from 'expo-auth-session';
import type { GoogleSignIn, GoogleSignInSettings } from './google-sign-in.types';
import { platformName } from './platform-name';

const discovery: AuthSession.DiscoveryDocument = {
  authorizationEndpoint: 'https://accounts.google.com/o/oauth2/v2/auth',
  tokenEndpoint: 'https://oauth2.googleapis.com/token',
  revocationEndpoint: 'https://oauth2.googleapis.com/revoke',
};

let settings: GoogleSignInSettings = { webClientId: '', iosClientId: '', offlineAccess: false };
/** Kept for this run only, to take the access back at the log-out. */
let accessToken: string | undefined;

export const configureGoogleSignIn = (given: GoogleSignInSettings): void => {
  settings = given;
};

const clientId = (): string =>
  platformName === 'ios' ? settings.iosClientId : process.env.EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID || '';

/** The provider hands its token over inside the identity token; the part in the middle names the person. */
const emailOf = (idToken: string): string => {
  const part = (idToken.split('.')[1] ?? '').replace(/-/g, '+').replace(/_/g, '/');
  const { email } = JSON.parse(atob(part)) as { email?: string };
  return email ?? '';
};

export const googleSignIn: GoogleSignIn = {
  isAvailable: async () => clientId() !== '',
  signIn: async () => {
    const redirectUri = `${Application.applicationId}:/oauthredirect`;
    const request = new AuthSession.AuthRequest({
      clientId: clientId(),
      redirectUri,
      scopes: ['openid', 'profile', 'email'],
      extraParams: settings.offlineAccess ? { access_type: 'offline' } : {},
    });
    const answer = await request.promptAsync(discovery);
    if (answer.type !== 'success') {
      throw new Error(answer.type === 'error' ? (answer.error?.message ?? 'Sign in failed') : 'The user canceled the sign in request.');
    }
    const tokens = await AuthSession.exchangeCodeAsync(
      {
        clientId: clientId(),
        redirectUri,
        code: answer.params.code ?? '',
        extraParams: { code_verifier: request.codeVerifier ?? '' },
      },
      discovery,
    );
    if (!tokens.idToken) throw new Error('The identity provider sent no identity');
    accessToken = tokens.accessToken;
    return { idToken: tokens.idToken, user: { email: emailOf(tokens.idToken) } };
  },
  signOut: async () => {
    accessToken = undefined;
  },
  revokeAccess: async () => {
    if (accessToken) await AuthSession.revokeAsync({ token: accessToken }, discovery);
  },
};
