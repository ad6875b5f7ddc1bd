import type { AppleSignIn } from './apple-sign-in.types';
import { testDevice } from './test-hook';

/** Only tests have an identity to give here; the button stays away otherwise. */
export const appleSignIn: AppleSignIn = {
  isAvailable: async () => testDevice !== undefined,
  signIn: async () => {
    if (!testDevice) throw new Error('Apple sign-in is not available here');
    return { identityToken: 'apple:adult', email: 'eli.marsh@example.org' };
  },
};
