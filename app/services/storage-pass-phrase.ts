import { credentialStore } from 'app/platform/credential-store';
import { runExclusively } from 'app/platform/run-exclusively';
import { randomBytes } from 'app/platform/random-bytes';
import { toBase64 } from './base64';

const ENTRY_NAME = 'storagePassPhrase';
let preparing: Promise<string> | undefined;

const readOrMake = async (): Promise<string> => {
  const stored = await credentialStore.get(ENTRY_NAME);
  if (stored) return stored;
  const made = toBase64(randomBytes(32));
  await credentialStore.set(ENTRY_NAME, made);
  return made;
};

/** The build may set the pass phrase. Otherwise each installation creates its own and stores it with the credentials. */
export const getStoragePassPhrase = (): Promise<string> => {
  const configured = process.env.EXPO_PUBLIC_SECURE_KEY;
  if (configured) return Promise.resolve(configured);
  preparing ??= runExclusively(ENTRY_NAME, readOrMake).catch((error: unknown) => {
    // The credential store may just be locked, and must not get a second phrase because of that. The next call tries again.
    preparing = undefined;
    throw error;
  });
  return preparing;
};
