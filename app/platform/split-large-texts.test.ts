/*
 * Checks text splitting against an in-memory store whose map can be inspected directly. The single
 * test writes, restarts, fails an overwrite, shrinks and deletes, so each step depends on the
 * entries left by the one before.
 */
import type { KeyValueStore } from './key-value-store.types';
import { splitLargeTexts } from './split-large-texts';

const entries = new Map<string, string>();
let isFull = false;
const plain: KeyValueStore = {
  keys: async () => [...entries.keys()],
  getMany: async (keys) => keys.map((key) => entries.get(key) ?? null),
  set: async (key, value) => {
    // The first write leaves four entries: the head and parts of 4, 4 and 2 characters. The
    // overwrite therefore fails at its first part, before the head changes.
    if (isFull && entries.size > 3) throw new Error('full');
    entries.set(key, value);
  },
  removeMany: async (keys) => keys.forEach((key) => entries.delete(key)),
};

test('stores and reads a large text, also after a restart, and deletes all its parts', async () => {
  await splitLargeTexts(plain, 4).set('a', '0123456789');
  expect(Math.max(...[...entries].filter(([name]) => name !== 'a').map(([, text]) => text.length))).toBe(4);

  const restarted = splitLargeTexts(plain, 4);
  // Listing the keys also teaches the new instance which parts exist. Without this, the later
  // short text would leave the old parts behind.
  expect(await restarted.keys()).toEqual(['a']);
  expect(await restarted.getMany(['b', 'a'])).toEqual([null, '0123456789']);

  // If there is no space left, the old text stays unchanged.
  isFull = true;
  await expect(restarted.set('a', 'abcdefghij')).rejects.toThrow('full');
  isFull = false;
  expect(await restarted.getMany(['a'])).toEqual(['0123456789']);

  await restarted.set('a', 'abc');
  expect([...entries]).toEqual([['a', 'abc']]);
  await restarted.set('a', 'abcdefgh');
  await restarted.removeMany(['a']);
  expect(entries.size).toBe(0);
});
