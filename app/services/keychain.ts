import { isForgotten } from 'app/config/async-context';
import { credentialStore } from 'app/platform/credential-store';

const entryName = (key: string, id: string | number = ''): string => `${key}_${id}`;

/** The secrets that this run has only in memory, with what the device has instead. */
const unstored = new Map<string, { value: string; older: string | null }>();

/** Stores passwords, identity tokens and access PINs. Everything else belongs in `storage`. */
export const keychain = {
  get: async (key: string, id?: string | number): Promise<string | null> => {
    const name = entryName(key, id);
    const stored = await credentialStore.get(name);
    const kept = unstored.get(name);
    // If another tab has changed what the device has, the other tab wins.
    return kept && kept.older === stored ? kept.value : stored;
  },
  /** If the device has no room, a secret that may stay in memory is kept there until the application ends. */
  set: async (key: string, id: string | number = '', value: string, { mayStayInMemory = false } = {}): Promise<void> => {
    if (typeof value !== 'string') throw { message: 'value must be a string' };
    if (isForgotten(String(id))) return;
    const name = entryName(key, id);
    try {
      await credentialStore.set(name, value);
      unstored.delete(name);
    } catch (error) {
      if (!mayStayInMemory) throw error;
      // Rejects on a locked phone. A sign-in must not go on there, with defaults instead of the user's settings.
      const older = await credentialStore.get(name);
      // The user may have logged out meanwhile.
      if (!isForgotten(String(id))) unstored.set(name, { value, older });
    }
  },
  deleteItem: (key: string, id?: string | number): Promise<void> => {
    const name = entryName(key, id);
    unstored.delete(name);
    return credentialStore.remove(name);
  },
};
