import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import type { StoredSession } from './types';

const { key } = StorageKey.sessions;

/**
 * All users who have signed in on this device, in the order of their first sign-in. If it was full then, it may have only their
 * session and not the user's own record, without which nothing opens. They sign in again.
 */
export const loadAllSessions = async (): Promise<StoredSession[]> => {
  const users = await storage.listIds(StorageKey.user.key);
  return (await storage.loadAllRecords<StoredSession>(key)).filter(({ id }) => users.includes(String(id)));
};

export const loadSession = (userId: string): Promise<StoredSession> => storage.loadSecure<StoredSession>({ key, id: userId });

export const saveSession = (session: StoredSession, username?: string | null): Promise<StoredSession> =>
  storage.saveSecure({
    key,
    id: session.id,
    data: { ...session, firstLoginDate: new Date().toISOString(), username },
    mayStayInMemory: true,
  });

export const updateSession = (session: StoredSession, username?: string | null): Promise<StoredSession> =>
  storage.updateSecure<StoredSession>({ key, id: session.id, data: { ...session, username } });

export const removeSession = (userId: string): Promise<void> => storage.removeRecord({ key, id: userId });
