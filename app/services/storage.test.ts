/*
 * Runs `LocalStorage` against a `Map` that acts as the device's store, with real encryption.
 * `makeDevice` holds what outlives the app: the entries, and the flags for the owner, a full store
 * and a locked phone. Each `start()` builds a new `LocalStorage` on the same entries, so a second
 * one acts as a restart, or as another tab when both are in use. The flags are read at the time of
 * each call, so a test can change them between two steps.
 */
import type { KeyValueStore } from 'app/platform/key-value-store.types';
import { decrypt, decryptText, encrypt, encryptText } from './encryption';
import { LocalStorage } from './storage';

jest.mock('app/platform/key-value-store');
jest.mock('app/platform/credential-store', () => ({ credentialStore: {} }));
jest.mock('app/platform/random-bytes', () => ({
  randomBytes: (count: number) => globalThis.crypto.getRandomValues(new Uint8Array(count)),
}));

/**
 * Returns `null` for text that this phrase can't open, whereas `unseal` throws while the phone is
 * locked. The storage needs the difference: the first record is lost for good, the second is
 * readable again later.
 */
const openText = (text: string): string | null => {
  try {
    return decryptText(text, 'a phrase');
  } catch {
    return null;
  }
};

const makeDevice = () => {
  const entries = new Map<string, string>();
  const device: { owner?: string; isFull?: boolean; isLocked?: boolean } = { owner: '1' };
  // A `Map` would answer at once. The short delay makes overlapping calls really interleave, so
  // that a missing queue shows up.
  const pause = () => new Promise((resolve) => setTimeout(resolve, 1));
  const store: KeyValueStore = {
    keys: async () => [...entries.keys()],
    getMany: jest.fn(async (keys: readonly string[]) => {
      await pause();
      return keys.map((key) => entries.get(key) ?? null);
    }),
    set: async (key, value) => {
      await pause();
      // Checked after the pause, so the flag also affects writes that are already waiting. Only
      // writing fails on a full device; removing still works.
      if (device.isFull) throw new Error('QuotaExceededError');
      entries.set(key, value);
    },
    removeMany: async (keys) => keys.forEach((key) => entries.delete(key)),
  };
  const start = (size = 5000) =>
    new LocalStorage({
      store,
      size,
      // Tests pick a behaviour by picking a key. `owned` is encrypted and kept per user, `lasting`
      // is per user but survives a logout, `user` is encrypted and personal without belonging to
      // an owner, and names such as `ranks` or `list` have no special rule.
      rulesOf: (key) => ({
        isOwned: key === 'owned' || key === 'lasting',
        isLasting: key === 'lasting',
        isOfPerson: key === 'user',
        isSealed: key === 'owned' || key === 'user',
        isCache: key === 'cache',
        expires: 60_000,
      }),
      getOwner: () => device.owner,
      seal: async (text) => {
        if (device.isLocked) throw new Error('locked');
        return encryptText(text, 'a phrase');
      },
      unseal: async (text) => {
        if (device.isLocked) throw new Error('locked');
        return openText(text);
      },
    });
  return { device, entries, store, start };
};

test('keeps records in their first order after a restart, and reads only those requested', async () => {
  const { store, start } = makeDevice();
  const first = start();
  // `b` comes before `a|x`, so sorted ids would fail the test. The `|` inside an id must not be
  // mistaken for the separator in the entry names.
  for (const id of ['b', 'a|x', 'c']) await first.saveRecord({ key: 'ranks', id, data: { id } });
  // Saving `b` again must change its data but leave it in first place.
  await first.saveRecord({ key: 'ranks', id: 'b', data: { id: 'again' } });
  await first.saveRecord({ key: 'ranks', data: 'without id' });
  const second = start();
  expect(await second.listIds('ranks')).toEqual(['b', 'a|x', 'c']);
  // Ids come from the entry names alone. Values are fetched only by the next call, all three in
  // one `getMany`.
  expect(store.getMany).not.toHaveBeenCalled();
  expect(await second.loadAllRecords('ranks')).toEqual([{ id: 'again' }, { id: 'a|x' }, { id: 'c' }]);
  expect(store.getMany).toHaveBeenCalledTimes(1);
  expect(await second.loadRecord({ key: 'ranks' })).toBe('without id');
  // Clears the records with an id. The one saved under the bare key stays, as the last line of
  // this test checks.
  await second.clearKey('ranks');
  expect(await start().listIds('ranks')).toEqual([]);
  await expect(second.loadRecord({ key: 'ranks', id: 'b' })).rejects.toThrow('NotFoundError');
  expect(await second.loadRecord({ key: 'ranks' })).toBe('without id');
});

test("reads what was saved before, without later changes to the caller's object", async () => {
  const storage = makeDevice().start();
  const data = { value: 1 };
  // Not awaited, so `data` changes while the write is still pending. The storage has to copy the
  // data during the call, and to answer the read before the store has the record.
  const saved = storage.saveRecord({ key: 'user', id: 1, data });
  data.value = 2;
  expect(await storage.loadRecord({ key: 'user', id: 1 })).toEqual({ value: 1 });
  await saved;
});

test('loses nothing when changes to one record overlap', async () => {
  const storage = makeDevice().start();
  await storage.saveRecord({ key: 'list', id: 1, data: [{ id: 1 }, { id: 2 }] });
  await storage.saveSecure({ key: 'user', id: 1, data: { a: 1 } });
  // Each call reads a record, changes it and writes it back. If two of them read the same state,
  // the later write would drop the other's change, for example the `done` of item 1.
  await Promise.all([
    storage.updateItem({ key: 'list', storageId: 1, itemId: 1, item: { done: true } }),
    storage.updateItem({ key: 'list', storageId: 1, itemId: 2, item: { done: true } }),
    storage.addItemById({ key: 'list', storageId: 1, item: { id: 3 } }),
    storage.updateSecure({ key: 'user', id: 1, data: { b: 2 } }),
    storage.updateSecure({ key: 'user', id: 1, data: { c: 3 } }),
  ]);
  expect(await storage.loadRecord({ key: 'list', id: 1 })).toEqual([{ id: 1, done: true }, { id: 2, done: true }, { id: 3 }]);
  expect(await storage.loadSecure({ key: 'user', id: 1 })).toEqual({ a: 1, b: 2, c: 3 });
});

test('loads the other records when one can no longer be decrypted', async () => {
  const { entries, start } = makeDevice();
  const first = start();
  for (const id of [1, 2, 3]) await first.saveRecord({ key: 'user', id, data: id });
  const name = [...entries.keys()].find((entry) => entry.endsWith('|2')) ?? '';
  // `openText` gives `null` for this entry. Reading all records then skips it, while asking for it
  // by id rejects.
  entries.set(name, encryptText('{}', 'the phrase of another phone'));
  const storage = start();
  expect(await storage.loadAllRecords('user')).toEqual([1, 3]);
  await expect(storage.loadRecord({ key: 'user', id: 2 })).rejects.toThrow();
});

test('changes and saves a list in the order of the calls', async () => {
  const { start } = makeDevice();
  const address = { key: 'list', id: 1 };
  await start().saveRecord({ ...address, data: [1] });
  const storage = start();
  // The first change must wait for the store, because this instance hasn't read the record yet.
  // The save needs no reading and could overtake it, which would end in `[3, 2, 4]`. In call
  // order, `[1, 2]` is replaced by `[3]`, and 4 is added.
  await Promise.all([
    storage.changeList({ ...address, change: (list) => [...list, 2] }),
    storage.saveRecord({ ...address, data: [3] }),
    storage.changeList({ ...address, change: (list) => [...list, 4] }),
  ]);
  expect(await storage.loadRecord(address)).toEqual([3, 4]);
});

// The columns are the title, the lifetime given on saving, the options, the data or the error's
// name, and the number of callbacks the handler gets. Two callbacks mean that the caller waits for
// the handler, none that it already has the stale data. 90,000 exceeds the 60,000 in the rules, so
// such a record counts as expired too.
test.each([
  ['missing, waits for the handler', undefined, {}, 'fetched', 2],
  ['missing, refetch off', undefined, { refetch: false }, 'NotFoundError', 0],
  ['expired, stale data at once', -1, {}, 'stale', 0],
  ['stored while the clock was ahead, stale data at once', 90_000, {}, 'stale', 0],
  ['expired, waits', -1, { refetchInBackground: false }, 'fetched', 2],
  ['expired, refetch off', -1, { refetch: false }, 'ExpiredError', 0],
])('reading a record: %s', async (_, expires, options, outcome, callbacks) => {
  const storage = makeDevice().start();
  const given: unknown[][] = [];
  storage.refetchHandlers.profiles = (params, resolve, reject) => {
    given.push([params, ...[resolve, reject].filter(Boolean)]);
    resolve?.('fetched');
  };
  // No `expires` means that nothing is saved, which is the missing record of the first two rows.
  if (expires) await storage.saveRecord({ key: 'profiles', id: 1, data: 'stale', expires });
  const refetchParams = { online: true };
  const read = await storage.loadRecord({ key: 'profiles', id: 1, refetchParams, ...options }).catch((error: Error) => error.name);
  expect(read).toBe(outcome);
  // The rows that name `refetch` switch it off, so there the handler must not be called at all.
  expect(given).toEqual('refetch' in options ? [] : [[refetchParams, ...Array(callbacks).fill(expect.any(Function))]]);
});

test('removes the oldest caches when it is full, never other records', async () => {
  const { start } = makeDevice();
  const storage = start(10);
  for (let id = 0; id < 8; id += 1) await storage.saveRecord({ key: 'settings', id, data: id });
  for (let id = 0; id < 5; id += 1) await storage.saveRecord({ key: 'cache', id, data: id });
  // Caches may still be removed after the last save has resolved. The 8 settings must stay, which
  // leaves room for 2 of the 5 caches in a size of 10, and the newest has to be among them.
  await new Promise((resolve) => setTimeout(resolve, 20));
  const ids = await storage.listIds('cache');
  expect(ids).toContain('4');
  expect(ids.length).toBeLessThanOrEqual(2);
  expect(await start().listIds('settings')).toHaveLength(8);
});

test('keeps separate records for each user, removes them on logout, and stores nothing late', async () => {
  const { device, entries, start } = makeDevice();
  const storage = start();
  const roster = { key: 'owned', id: 'unit' };
  await storage.saveRecord({ ...roster, data: 'of one' });
  device.owner = '2';
  await expect(storage.loadRecord(roster)).rejects.toThrow('NotFoundError');
  await storage.saveRecord({ ...roster, data: 'of two' });
  // Encrypted text is base64 and contains no space, so `of ` could only come from a record stored
  // in clear.
  expect([...entries.values()].join()).not.toContain('of ');

  device.owner = '1';
  await storage.saveRecord({ key: 'lasting', id: 1, data: 'waits' });
  // These saves are still running when the logout starts, and none of them may leave an entry
  // behind. The `user` record has no owner in its rules, but must go as well because it is
  // personal.
  const late = [
    storage.saveRecord({ key: 'user', id: 1, data: 'late' }),
    storage.saveRecord({ ...roster, data: 'late' }),
    storage.saveRecord({ key: 'owned', id: 'new', data: 'late' }),
  ];
  await storage.removeOwner('1');
  await Promise.all(late);
  device.owner = undefined;
  // Without an owner the save resolves, but stores nothing.
  await storage.saveRecord({ ...roster, data: 'of nobody' });
  expect([...entries.keys()]).toEqual([expect.stringContaining('owned@2'), expect.stringContaining('lasting@1')]);
  device.owner = '2';
  expect(await start().loadRecord(roster)).toBe('of two');
});

test('sees the records of another tab after reading the names again, and never loses sight of one meanwhile', async () => {
  const { start } = makeDevice();
  const [one, other] = [start(), start()];
  const address = { key: 'owned', id: 'log' };
  await one.saveRecord({ ...address, data: 'old' });
  expect(await other.loadRecord(address)).toBe('old');
  await one.saveRecord({ ...address, data: 'new' });
  await one.saveRecord({ ...address, id: 'second', data: 'new' });
  // Not awaited, so that the load falls into the middle of the rereading. It would reject if the
  // known names were dropped before the new ones had arrived.
  const reading = other.rereadNames('owned');
  await other.loadRecord(address);
  await reading;
  expect(await other.loadAllRecords('owned')).toEqual(['new', 'new']);
});

test('a full device keeps notes in memory until there is room, but refuses what users are told is saved', async () => {
  const { device, entries, start } = makeDevice();
  const [storage, otherTab] = [start(), start()];
  const save = (id: string, data: string, mayStayInMemory?: boolean) => storage.saveRecord({ key: 'owned', id, data, mayStayInMemory });
  const readAll = async (from: LocalStorage) => (await from.loadAllRecords<string>('owned')).sort();
  for (const id of ['changed', 'removed', 'untouched']) await save(id, `${id} stored`);
  device.isFull = true;
  // Without `mayStayInMemory` the caller has to learn that nothing was stored. The same save with
  // it resolves, and the data is kept in memory.
  await expect(save('untouched', 'told')).rejects.toThrow('QuotaExceededError');
  for (const id of ['added', 'changed', 'removed', 'untouched']) await save(id, `${id} noted`, true);
  // The store has no entry for `added`, so rereading the names must not forget records that exist
  // only in memory.
  await storage.rereadNames('owned');
  expect(await readAll(storage)).toEqual(['added noted', 'changed noted', 'removed noted', 'untouched noted']);

  device.isFull = false;
  await otherTab.saveRecord({ key: 'owned', id: 'changed', data: 'changed elsewhere' });
  await otherTab.removeRecord({ key: 'owned', id: 'removed' });
  // What another tab has stored or removed in the meantime wins over the notes in memory. `added`
  // and `untouched` weren't touched there, so their notes stay.
  await storage.rereadNames('owned');
  expect(await readAll(storage)).toEqual(['added noted', 'changed elsewhere', 'untouched noted']);
  await save('added', 'added noted', true);
  // A new instance sees only what was stored. `added` was saved again once there was room, but the
  // note for `untouched` never left the memory of the first instance.
  expect(await readAll(start())).toEqual(['added noted', 'changed elsewhere', 'untouched stored']);

  device.isFull = true;
  // This save can only end up in memory, and a logout has to discard it there too.
  const late = save('untouched', 'late', true);
  await storage.removeOwner('1');
  await late;
  expect(await readAll(storage)).toEqual([]);
  expect(entries.size).toBe(0);
});

test('a locked phone never replaces a record that it cannot read, not even in memory', async () => {
  const { device, start } = makeDevice();
  await start().saveRecord({ key: 'user', id: 1, data: 'chosen' });
  device.isLocked = true;
  // The new instance has nothing in memory, so it must find out from the store that a record
  // exists. `mayStayInMemory` helps with a full device, not with a locked one: a default in memory
  // would hide the user's choice.
  const storage = start();
  await expect(storage.saveRecord({ key: 'user', id: 1, data: 'a default', mayStayInMemory: true })).rejects.toThrow('locked');
  device.isLocked = false;
  expect(await storage.loadRecord({ key: 'user', id: 1 })).toBe('chosen');
});

test("removes members' records that an earlier version stored unencrypted", async () => {
  const { entries, start } = makeDevice();
  entries.set('trv|owned|1|unit', '{"data":"in clear"}');
  // Listing the ids is enough to delete the entry; no record has to be loaded.
  expect(await start().listIds('owned')).toEqual([]);
  expect(entries.size).toBe(0);
});

test('finds requirement lists by the whole user id', async () => {
  const storage = makeDevice().start();
  // `142-7` ends with a matching id and `42-7-x` starts with one, so a comparison of parts would
  // accept them. The result uses the number after the dash as its key.
  for (const id of ['42-7', '42-15', '142-7', 'all-7', '42-7-x']) await storage.saveRecord({ key: 'ranks', id, data: id });
  expect(await storage.getKeyData({ key: 'ranks', userId: 42 })).toEqual({ 7: '42-7', 15: '42-15' });
});

test('leaves a list as it is when it cannot be updated', async () => {
  const storage = makeDevice().start();
  await storage.saveRecord({ key: 'list', id: 1, data: { items: [{ key: 1 }] } });
  // The record is an object, not a list, so the update needs `pairKey` for the field with the list
  // and `idName` for the field with the id. The second call gives both, and succeeds only if the
  // refused one left the record intact.
  await expect(storage.updateItem({ key: 'list', storageId: 1, itemId: 1, item: {} })).rejects.toMatchObject({
    message: 'unableToUpdateItem',
  });
  await storage.updateItem({ key: 'list', storageId: 1, itemId: 1, item: { a: 1 }, idName: 'key', pairKey: 'items' });
  expect(await storage.loadRecord({ key: 'list', id: 1 })).toEqual({ items: [{ key: 1, a: 1 }] });
});

test('encrypts records with a salt, in the format of openssl', async () => {
  // echo -n '{"name":"Zoë"}' | openssl enc -aes-256-cbc -md md5 -S 0102030405060708 -k 'a phrase'
  expect(decrypt('U2FsdGVkX18BAgMEBQYHCMC4r0abxiQjGugal5yxKIo=', 'a phrase')).toEqual({ name: 'Zoë' });
  const { entries, start } = makeDevice();
  expect(await start().saveSecure({ key: 'user', id: 1, data: { token: 'secret-value' } })).toEqual({ token: 'secret-value' });
  expect([...entries.values()].join()).not.toContain('secret-value');
  // Long text with characters of several bytes, which would break if it were cut or counted by
  // characters instead of bytes.
  const foreign = 'Zoë 日本 👩‍🚀 '.repeat(3000);
  expect(decrypt(encrypt(foreign, 'a'), 'a')).toBe(foreign);
  expect(atob(encrypt(1, 'a'))).toMatch(/^Salted__/);
  // A new salt for each call makes equal data look different in the store.
  expect(encrypt('same', 'a')).not.toBe(encrypt('same', 'a'));
  expect(() => decrypt(encrypt(1, 'a'), 'b')).toThrow();
});
