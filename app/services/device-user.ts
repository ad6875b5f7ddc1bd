import { readState } from 'app/config/store-access';

interface SignedIn {
  user?: { id?: string | number | null; sessionId?: string | number | null };
}

/** The person at the device, also while he acts as another member. Undefined while nobody is signed in. */
export const getDeviceUserId = (): string | undefined => {
  const { id, sessionId } = readState<SignedIn>()?.user ?? {};
  return id ? String(sessionId || id) : undefined;
};
