import { isForgotten } from 'app/config/async-context';
import { credentialStore } from 'app/platform/credential-store';

const entryName = (key: string, id: string | number = ''): string => `${key}_${id}`;

/** Stores passwords, identity tokens and access PINs. Everything else belongs in `storage`. */
export const keychain = {
  get: (key: string, id?: string | number): Promise<string | null> => credentialStore.get(entryName(key, id)),
  set: (key: string, id: string | number = '', value: string): Promise<void> => {
    if (typeof value !== 'string') throw { message: 'value must be a string' };
    if (isForgotten(String(id))) return Promise.resolve();
    return credentialStore.set(entryName(key, id), value);
  },
  deleteItem: (key: string, id?: string | number): Promise<void> => credentialStore.remove(entryName(key, id)),
};
