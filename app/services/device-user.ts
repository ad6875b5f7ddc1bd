import { readState } from 'app/config/store-access';
import { getOwnId } from 'app/utils/own-session';

interface SignedIn {
  user?: { id?: string | number | null; sessionId?: string | number | null };
}

/** The id of the person who signed in, even while they act as another member. Undefined while nobody is signed in. */
export const getDeviceUserId = (): string | undefined => {
  const { user } = readState<SignedIn>() ?? {};
  return user?.id ? getOwnId(user) : undefined;
};
