import { isNumber, isURL } from './validation';

test.each([
  ['1.25', 2, true],
  ['1.255', 2, false],
  ['', 0, true],
  ['1.5', 0, false],
  [2.5, 0, false],
  [2, 0, true],
  [0.0000001, 2, false],
  [null, 0, false],
])('%j is a number with at most %i decimals: %s', (value, decimals, expected) => expect(isNumber(value, decimals)).toBe(expected));

test.each([
  ['see www.trevana.org today', true],
  ['www.trevana.ORG', false],
  ['a.org', false],
  ['trevana.scouting', false],
])('"%s" contains a web address: %s', (text, expected) => expect(isURL(text)).toBe(expected));
