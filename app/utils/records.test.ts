/*
 * Checks merging lists into one record by key, and what counts as an empty field.
 */
import { mergeDeep } from './merge-deep';
import { isPropNilOrEmpty, mergeFromEntriesWith } from './records';

test("merges records by key, later lists overwriting earlier ones, and doesn't treat zero as empty", () => {
  const merge = mergeFromEntriesWith<{ id: number; name?: string; done?: boolean }>(
    ({ id }) => id,
    (item, before) => mergeDeep(before ?? {}, item),
  );
  expect(merge([{ id: 1, name: 'a' }, { id: 2 }], undefined, [{ id: 1, done: true }])).toEqual({
    1: { id: 1, name: 'a', done: true },
    2: { id: 2 },
  });
  // Zero, false and a single space are values that a user can enter, so only the last four count
  // as empty.
  expect([0, false, ' ', '', [], {}, null].map((field) => isPropNilOrEmpty({ field }, 'field'))).toEqual([
    false,
    false,
    false,
    true,
    true,
    true,
    true,
  ]);
});
