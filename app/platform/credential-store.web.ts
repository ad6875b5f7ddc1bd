import { inTable, readEntries } from './browser-database.web';
import type { CredentialStore } from './credential-store.types';

interface SealedText {
  iv: Uint8Array<ArrayBuffer>;
  text: ArrayBuffer;
}

const KEY_NAME = '#key';
let preparing: Promise<CryptoKey> | undefined;

const readKey = async (): Promise<CryptoKey | undefined> => (await readEntries('credentials', [KEY_NAME]))[0] as CryptoKey | undefined;

/**
 * This page can use the key but never export it, so a copy of the database doesn't reveal the secrets. Fails if the key can't be
 * stored: after a restart, nobody could decrypt what it has encrypted.
 */
const getKey = (): Promise<CryptoKey> => {
  preparing ??= (async () => {
    const stored = await readKey();
    if (stored) return stored;
    const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    try {
      await inTable('credentials', 'readwrite', (store) => store.add(made, KEY_NAME));
      return made;
    } catch (error) {
      // Another tab may have stored a key first. Both tabs then use that key.
      const other = await readKey();
      if (other) return other;
      // Some browsers can't store keys in a private window, whose data is gone when it closes.
      if ((error as Error | null)?.name === 'DataCloneError') return made;
      throw error;
    }
  })().catch((error: unknown) => {
    preparing = undefined;
    throw error;
  });
  return preparing;
};

/** Without HTTPS, browsers offer no encryption. Secrets are then lost when the page closes. */
const inMemory = new Map<string, string>();
const canSeal = (): boolean => Boolean(globalThis.crypto?.subtle);

export const credentialStore: CredentialStore = {
  get: async (name) => {
    if (!canSeal()) return inMemory.get(name) ?? null;
    const [sealed, stored] = (await readEntries('credentials', [name, KEY_NAME])) as [SealedText?, CryptoKey?];
    if (!sealed) return null;
    // Another call that can't store a new key has encrypted nothing.
    const key = stored ?? (await preparing?.catch(() => undefined));
    if (!key) return null;
    try {
      return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, key, sealed.text));
    } catch {
      // An earlier version encrypted it with a key that was never stored. As a missing secret, it can be made or entered again.
      return null;
    }
  },
  set: async (name, value) => {
    if (!canSeal()) {
      inMemory.set(name, value);
      return;
    }
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getKey(), new TextEncoder().encode(value));
    await inTable('credentials', 'readwrite', (store) => store.put({ iv, text } satisfies SealedText, name));
  },
  remove: async (name) => {
    inMemory.delete(name);
    if (canSeal()) await inTable('credentials', 'readwrite', (store) => store.delete(name));
  },
};
