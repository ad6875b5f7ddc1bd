/*
 * Stores one device record per loaded user, with the expiry as ISO text; reading returns only the
 * ids.
 */
import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';

const { key } = StorageKey.userLoaded;

export const getUserLoaded = (): Promise<string[]> => storage.listIds(key);

export const saveUser = (userId: string, expiredTime: Date): Promise<void> =>
  storage.saveRecord({ key, id: userId, data: expiredTime.toISOString(), mayStayInMemory: true });
