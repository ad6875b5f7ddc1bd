import * as SecureStore from 'expo-secure-store';
import type { CredentialStore } from './credential-store.types';

const options: SecureStore.SecureStoreOptions = {
  keychainService: 'myKeychain',
  // Readable when a push message wakes the application, and never copied to another device.
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/** The store accepts only letters, digits, ".", "-" and "_" in names. */
const entryName = (name: string): string => name.replace(/[^\w-]/g, (character) => `.${character.codePointAt(0)?.toString(16)}.`);

export const credentialStore: CredentialStore = {
  get: (name) => SecureStore.getItemAsync(entryName(name), options),
  set: (name, value) => SecureStore.setItemAsync(entryName(name), value, options),
  remove: (name) => SecureStore.deleteItemAsync(entryName(name), options),
};
