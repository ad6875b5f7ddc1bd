import { forgetPerson } from 'app/config/async-context';
import { StorageKey } from 'app/config/storage-keys';
import { keychain } from 'app/services/keychain';
import { storage } from 'app/services/storage';
import { removeDocumentsOf } from '../path-to-zenith/document-files';

/** Removes the person from the device, except what still has to be sent. One failure doesn't keep the other records. */
export const removeUserData = async (userId: string): Promise<void> => {
  forgetPerson(userId);
  // Before their records, which tell of them.
  await removeDocumentsOf(userId).catch(() => undefined);
  await Promise.allSettled([
    keychain.deleteItem(StorageKey.userCredentials.key, userId),
    keychain.deleteItem(StorageKey.accessPin.key, userId),
    storage.removeOwner(userId),
  ]);
};
