/*
 * Checks how records are merged and cleaned, and how comments are selected by requirement.
 */
import { filterComments } from './comments';
import { cleanProps, mergeAllRight } from './records';

test("an unset value overwrites a set one only in fields that aren't protected", () => {
  expect(
    mergeAllRight([
      { color: 'red', size: 1 },
      { color: null, size: 2 },
    ] as object[]),
  ).toEqual({ color: 'red', size: 2 });
  // Naming `size` leaves `color` unprotected, so its null wins. Without names, every field is
  // protected.
  expect(mergeAllRight([{ color: 'red' }, { color: null }] as object[], ['size'])).toEqual({ color: null });
});

test('keeps 0 and false when it removes empty values', () => {
  expect(cleanProps({ a: '', b: null, c: 0, d: false, e: [], f: {} })).toEqual({ c: 0, d: false });
});

test('returns the comments on one requirement, or those on the whole advancement', () => {
  const comments = [{ requirementId: 12 }, { requirementId: '12' }, { requirementId: 3 }, { requirementId: null }, {}];
  // A number and a string with the same digits count as the same requirement.
  expect(filterComments(comments, '12')).toEqual(comments.slice(0, 2));
  expect(filterComments(comments, 0)).toEqual(comments.slice(3));
});
