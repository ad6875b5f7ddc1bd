/*
 * Checks the text helpers with exact results, including odd ones that callers may depend on, such
 * as the hyphen that `camelCase` keeps.
 */
import { breakInto, camelCase, capitalize, capitalizeWords, initials, mask, parseBool, removeHTMLTags, splitSentence } from './text';

test.each([
  ['Hello World', 'helloWorld'],
  ['foo-bar', 'foo-Bar'],
  ['ABC Test', 'aBCTest'],
  [' leading', 'Leading'],
  ['item 0', 'item0'],
  ['Scouts TRV', 'scoutsTRV'],
  [undefined, ''],
])('the camel case of %p is %p', (text, expected) => expect(camelCase(text)).toBe(expected));

// The match keeps the case of the text, not of the query. Flags without "i" make the search
// case-sensitive, and an empty query matches at 0.
test('finds a query as plain text, even if it contains special characters', () => {
  expect(breakInto('Pitch a tent (small)', 'TENT')).toEqual({
    pieces: ['Pitch a ', 'tent', ' (small)'],
    matchIndex: 1,
    index: 8,
  });
  expect(breakInto('a.b (c*', '(C*')?.index).toBe(4);
  expect(breakInto('abc', '.')).toBeUndefined();
  expect(breakInto('abc', 'B', '')).toBeUndefined();
  expect(breakInto('abc', '')?.pieces).toEqual(['', '', 'abc']);
});

// Fixed characters are added only before the next character, so "202" gets its ")" only on
// request. The "x" is skipped without using up a place in the pattern.
test.each([
  ['2025550143', false, '(202) 555-0143'],
  ['202', false, '(202'],
  ['202', true, '(202) '],
  ['20x25550143999', false, '(202) 555-0143'],
])('formats %p as a telephone number', (digits, trailing, expected) =>
  expect(mask(digits, '(ddd) ddd-dddd', { d: /\d/ }, trailing)).toBe(expected),
);

test('formats texts word by word', () => {
  // Expects the default setting, in which `setSentenceCase` hasn't been turned on.
  expect(capitalize('first aid of TRV')).toBe('First Aid Of TRV');
  expect(capitalizeWords('ángel élodie')).toBe('Ángel Élodie');
  expect(initials('robin  trail')).toBe('RT');
  // The joining blank isn't counted: 3 + 3 is within 7, but 7 + 5 isn't.
  expect(splitSentence('one two three', 7)).toEqual(['one two', 'three']);
  expect(removeHTMLTags('<p>Tie\nknots</p>')).toBe('Tie knots');
  expect([parseBool('TRUE'), parseBool('True'), parseBool(true)]).toEqual([false, true, true]);
});
