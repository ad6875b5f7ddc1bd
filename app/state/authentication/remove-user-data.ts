import { forgetPerson } from 'app/config/async-context';
import { StorageKey } from 'app/config/storage-keys';
import { keychain } from 'app/services/keychain';
import { storage } from 'app/services/storage';
import { removeDocumentsOf } from '../path-to-zenith/document-files';

/** Removes the user's data from the device, except for unsent changes. If one step fails, the others still run. */
export const removeUserData = async (userId: string): Promise<void> => {
  forgetPerson(userId);
  // Documents come first, because the records that list them are removed below.
  await removeDocumentsOf(userId).catch(() => undefined);
  await Promise.allSettled([
    keychain.deleteItem(StorageKey.userCredentials.key, userId),
    keychain.deleteItem(StorageKey.accessPin.key, userId),
    storage.removeOwner(userId),
  ]);
};
