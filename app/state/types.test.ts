import { emptySlice } from './advancements/list-state';
import type { AdvancementEntry } from './advancements/types';
import type { RootState } from './types';

/** Checked by the compiler: the marked lines must stay errors. */
test('a misspelt name in the state or in an entry does not compile', () => {
  const { ranks } = { ranks: emptySlice } as unknown as RootState;
  const entry = { isAwarded: true } as AdvancementEntry;
  // @ts-expect-error a misspelt field of a slice
  expect(ranks.enties).toBeUndefined();
  // @ts-expect-error a misspelt field of an entry
  expect(entry.isAwraded).toBeUndefined();
  expect([ranks.all.entries, entry.isAwarded]).toEqual([[], true]);
});
