/** @jest-environment node */
import 'fake-indexeddb/auto';
import { inTable } from './browser-database.web';
import type { CredentialStore } from './credential-store.types';

// The replacement that the test environment installs can't copy encryption keys.
globalThis.structuredClone = (value) => value;

/** Each start has its own memory, like a tab or the next run. */
const start = (): CredentialStore => {
  let store: CredentialStore | undefined;
  // A separate module registry gives each store its own key promise and database connection. The
  // simulated IndexedDB is global, so its data outlives a start.
  jest.isolateModules(() => {
    ({ credentialStore: store } = jest.requireActual<{ credentialStore: CredentialStore }>('./credential-store.web'));
  });
  return store!;
};

/**
 * Makes both kinds of write fail, the key's add and the secret's put. Returns a function that
 * undoes this.
 */
const fill = () => {
  const refusals = (['add', 'put'] as const).map((name) =>
    jest.spyOn(IDBObjectStore.prototype, name).mockImplementation(() => {
      throw new DOMException('The device is full', 'QuotaExceededError');
    }),
  );
  return () => refusals.forEach((refusal) => refusal.mockRestore());
};

test('secrets stay readable when the device was full at first, and when two tabs start together', async () => {
  const tabs = [start(), start()];
  const makeRoom = fill();
  // The expectation is attached before the next await, so the rejection never goes unhandled.
  const refused = expect(tabs[0]?.set('pin', '1')).rejects.toThrow('The device is full');
  expect(await tabs[0]?.get('password')).toBeNull();
  await refused;
  makeRoom();
  // No key is stored yet, so both tabs may generate one. The second add fails because the name is
  // taken, and that tab then uses the stored key.
  await Promise.all(tabs.map((tab, position) => tab.set(`of ${position}`, 'secret')));
  for (const tab of [...tabs, start()]) expect(await Promise.all([tab.get('of 0'), tab.get('of 1')])).toEqual(['secret', 'secret']);
});

test('a secret whose key is lost counts as missing, but not one that can only be read later', async () => {
  await start().set('phrase', 'older');
  await inTable('credentials', 'readwrite', (table) => table.delete('#key'));
  expect(await start().get('phrase')).toBeNull();
  await start().set('pin', '1');
  // A new key exists now, but it didn't encrypt "phrase", so decryption fails and gives null.
  expect(await start().get('phrase')).toBeNull();

  const failure = jest.spyOn(IDBObjectStore.prototype, 'get').mockImplementation(() => {
    throw new Error('The database is closed');
  });
  // A failed read must reject, because null would make an intact secret look missing.
  await expect(start().get('pin')).rejects.toThrow('The database is closed');
  failure.mockRestore();
  expect(await start().get('pin')).toBe('1');
});

test('a browser that stores no keys remembers secrets until the page closes', async () => {
  await inTable('credentials', 'readwrite', (table) => table.clear());
  // Only add fails, so the secret itself is still saved with put, while its key stays in the
  // store's memory.
  jest.spyOn(IDBObjectStore.prototype, 'add').mockImplementation(() => {
    throw new DOMException('A key cannot be copied', 'DataCloneError');
  });
  const store = start();
  await store.set('pin', '1');
  expect(await store.get('pin')).toBe('1');
  expect(await start().get('pin')).toBeNull();
});
