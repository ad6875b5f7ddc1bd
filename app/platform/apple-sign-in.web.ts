import type { AppleSignIn } from './apple-sign-in.types';
import { testDevice } from './test-hook';

/** Only test builds can sign in this way in the browser. Otherwise the button is hidden. */
export const appleSignIn: AppleSignIn = {
  isAvailable: async () => testDevice !== undefined,
  signIn: async () => {
    if (!testDevice) throw new Error('Apple sign-in is not available here');
    return { identityToken: 'apple:adult', email: 'eli.marsh@example.org' };
  },
};
