import { signInWithPassword } from 'app/api/authentication';
import { exitContext } from 'app/config/async-context';
import { StorageKey } from 'app/config/storage-keys';
import { keychain } from 'app/services/keychain';
import { storage } from 'app/services/storage';
import { getOwnToken } from 'app/utils/own-session';
import { isProviderGrant } from '../authentication/session-renewal';
import { readUser } from '../authentication/strategies';
import type { RootState } from '../types';
import type { GetNewToken } from './ended-subscriptions';

interface LastSession {
  token: string;
  getNewToken: GetNewToken;
}

/**
 * The session of a user who logs out. A sign-in elsewhere may have replaced its token, and only their password gets a new one. So
 * this reads the password before it is removed.
 */
export const readLastSession = async (userId: string, getState: () => RootState): Promise<LastSession> => {
  const tokenNow = (): string => getOwnToken(getState().user);
  const before = tokenNow();
  const readStored = async () => {
    // Another tab may have renewed the session, or the user may be back there.
    await storage.refresh(StorageKey.user.key);
    return readUser(userId);
  };
  const [{ grantType, token, username }, password] = await Promise.all([
    readStored(),
    keychain.get(StorageKey.userCredentials.key, userId),
  ]);
  const getNewToken: GetNewToken = async ({ subscriberId }) => {
    if (subscriberId !== userId || !username || !password || isProviderGrant(grantType)) return undefined;
    // If a renewal was running at the log-out, the user's last changes are sent with its token. Another sign-in would end it.
    await getState().user.refreshSessionPromise?.catch(() => undefined);
    const renewed = tokenNow();
    // A renewal that began after the log-out found no password, and left no token.
    if (renewed && renewed !== before) return renewed;
    // The user's own context no longer reads their records once they have left.
    const stored = await exitContext(readStored).catch(() => undefined);
    const isBack = stored !== undefined && stored.token !== token;
    return isBack ? undefined : (await signInWithPassword(username, password)).token;
  };
  return { token, getNewToken };
};
