import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import type { StoredSession } from './types';

const { key } = StorageKey.sessions;

/** All users who have signed in on this device, in the order of their first sign-in. */
export const loadAllSessions = (): Promise<StoredSession[]> => storage.loadAllRecords<StoredSession>(key);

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
