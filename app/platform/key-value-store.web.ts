/*
 * Stores texts in the `records` table of the browser's database. `getMany` returns null for a
 * missing entry or one that isn't a text, and empty lists of keys are answered without using the
 * database.
 */
import { inTable, readEntries } from './browser-database.web';
import type { KeyValueStore } from './key-value-store.types';

export const keyValueStore: KeyValueStore = {
  keys: async () => ((await inTable('records', 'readonly', (store) => store.getAllKeys())) ?? []).map(String),
  getMany: async (keys) =>
    keys.length === 0 ? [] : (await readEntries('records', keys)).map((value) => (typeof value === 'string' ? value : null)),
  set: async (key, value) => {
    await inTable('records', 'readwrite', (store) => store.put(value, key));
  },
  removeMany: async (keys) => {
    if (keys.length === 0) return;
    await inTable('records', 'readwrite', (store) => {
      for (const key of keys) store.delete(key);
      return undefined;
    });
  },
};
