/*
 * Signs the user in with Google or Apple and reduces both answers to the same token and optional
 * email. Failures are rethrown in one shape as well, with a readable `message` and the original
 * error in `apiError`.
 */
import { GOOGLE_IOS_CLIENT_ID, GOOGLE_WEB_CLIENT_ID } from 'app/config/environments';
import { appleSignIn } from 'app/platform/apple-sign-in';
import { googleSignIn } from 'app/platform/google-sign-in';
import { platformName } from 'app/platform/platform-name';

export interface ProviderIdentity {
  authenticationToken: string;
  email?: string;
}

export const googleSigninConfig = {
  webClientId: GOOGLE_WEB_CLIENT_ID,
  iosClientId: GOOGLE_IOS_CLIENT_ID,
  offlineAccess: true,
};

interface ProviderError {
  message?: string;
  userInfo?: { NSLocalizedDescription?: string };
}

export const signInWithGoogle = async (): Promise<ProviderIdentity> => {
  try {
    const { idToken, user } = await googleSignIn.signIn();
    return { authenticationToken: idToken, email: user.email };
  } catch (apiError) {
    const { message, userInfo } = apiError as ProviderError;
    // On iOS, the localized description is preferred. Elsewhere, or if it is missing, the plain
    // `message` is used.
    const described = platformName === 'ios' ? userInfo?.NSLocalizedDescription : undefined;
    // `getLoginErrorMessage` takes `message` first and looks into `apiError` only if there is
    // neither a message nor an `errorCode`.
    throw { message: described ?? message, apiError };
  }
};

export const signInWithApple = async (): Promise<ProviderIdentity> => {
  try {
    const { identityToken, email } = await appleSignIn.signIn();
    return { authenticationToken: identityToken, email };
  } catch (apiError) {
    throw { message: (apiError as ProviderError).message, apiError };
  }
};
