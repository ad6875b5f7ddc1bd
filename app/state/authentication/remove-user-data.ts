import { forgetPerson } from 'app/config/errands';
import { StorageKey } from 'app/config/storage-keys';
import { files } from 'app/platform/files';
import { keychain } from 'app/services/keychain';
import { storage } from 'app/services/storage';

/** Removes the person from the device, except what still has to be sent. One failure doesn't keep the other records. */
export const removeUserData = async (userId: string): Promise<void> => {
  forgetPerson(userId);
  await Promise.allSettled([
    keychain.deleteItem(StorageKey.userCredentials.key, userId),
    keychain.deleteItem(StorageKey.accessPin.key, userId),
    storage.removeOwner(userId),
    // One file of each name serves everybody, and any of them can be made again.
    storage.clearKey(StorageKey.zenithApplicationPdf.key),
    ...['zenithApplication.pdf', 'lifeStatement.pdf'].map(async (name) => files.remove(name)),
  ]);
};
