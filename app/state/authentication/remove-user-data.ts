import { PIN_TRIES, StorageKey } from 'app/config/storage-keys';
import { keychain } from 'app/services/keychain';
import { storage } from 'app/services/storage';
import { removeSession } from './stored-sessions';

/** Not a user's: the device's own facts, and writes that wait for their owner to come back. */
const KEPT = new Set<string>(
  [
    StorageKey.appSettings,
    StorageKey.appVersion,
    StorageKey.appEnvironment,
    StorageKey.offlineRequests,
    StorageKey.sessions,
  ].map(({ key }) => key),
);

const USER_KEYS = [...Object.values(StorageKey), PIN_TRIES].map(({ key }) => key).filter((key) => !KEPT.has(key));

/** Lists belong to "user-1" or "parent-1", single records to "1-…", fetch dates to "ranks-1", trainings to the person. */
const belongsTo = (userId: string, personGuid?: string | null) => {
  const owners = new Set([userId, `user-${userId}`, `parent-${userId}`, ...(personGuid ? [personGuid] : [])]);
  return (key: string, id: string): boolean =>
    owners.has(id) || id.startsWith(`${userId}-`) || (key === StorageKey.fetchDate.key && id.endsWith(`-${userId}`));
};

const removeRecords = async (key: string, isRemoved: (key: string, id: string) => boolean): Promise<void> => {
  const ids = (await storage.listIds(key)).filter((id) => isRemoved(key, id));
  await Promise.allSettled(ids.map((id) => storage.removeRecord({ key, id })));
};

/** Removes the person from the device. One record that cannot be removed doesn't keep the others. */
export const removeUserData = async (userId: string, personGuid?: string | null): Promise<void> => {
  await Promise.allSettled([
    keychain.deleteItem(StorageKey.userCredentials.key, userId),
    keychain.deleteItem(StorageKey.accessPin.key, userId),
    removeSession(userId),
  ]);
  const remaining = await storage.listIds(StorageKey.sessions.key).catch(() => [userId]);
  // Rosters, units and connected scouts are shared by the people of the device; the last one takes them along.
  const isRemoved = remaining.length > 0 ? belongsTo(userId, personGuid) : () => true;
  await Promise.allSettled(USER_KEYS.map((key) => removeRecords(key, isRemoved)));
  if (remaining.length === 0) await Promise.allSettled(USER_KEYS.map((key) => storage.removeRecord({ key })));
};
