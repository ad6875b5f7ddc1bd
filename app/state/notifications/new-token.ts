import { signInWithPassword } from 'app/api/authentication';
import type { EndedSubscription } from 'app/api/notifications';
import { exitContext } from 'app/config/async-context';
import { StorageKey } from 'app/config/storage-keys';
import { keychain } from 'app/services/keychain';
import { storage } from 'app/services/storage';
import { isProviderGrant } from '../authentication/session-renewal';
import { readUser } from '../authentication/strategies';
import type { GetNewToken } from './ended-subscriptions';

/**
 * A sign-in elsewhere may have replaced the token of a user who logs out, and only their password gets a new one. So this reads
 * the password before it is removed.
 */
export const prepareNewToken = async (userId: string): Promise<GetNewToken> => {
  const [user, password] = await Promise.all([readUser(userId), keychain.get(StorageKey.userCredentials.key, userId)]);
  /** Also true if they have signed in in another tab. A new token would end that session. */
  const isBack = async (): Promise<boolean> => {
    await storage.refresh(StorageKey.user.key);
    const stored = await readUser(userId).catch(() => undefined);
    return stored !== undefined && stored.token !== user.token;
  };
  return async ({ subscriberId }: EndedSubscription) => {
    if (subscriberId !== userId || !user.username || !password || isProviderGrant(user.grantType)) return undefined;
    // The user's own context no longer reads their records once they have left.
    if (await exitContext(isBack)) return undefined;
    return (await signInWithPassword(user.username, password)).token;
  };
};
