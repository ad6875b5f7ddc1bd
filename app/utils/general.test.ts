/*
 * Exercises the input masks, the number and web address checks, record merging and the state list
 * through './general', so a re-export lost there fails too. The masks remember the length of their
 * last result, which makes the order of calls matter. The typing helper therefore sends an empty
 * text first, to forget the previous case.
 */
import {
  dateMask,
  LIST_STATES,
  isNumber,
  isPropNilOrEmpty,
  isURL,
  maskFactory,
  mergeDeep,
  mergeFromEntriesWith,
  phoneMask,
} from './general';
import { emailLink } from './send-email';

/**
 * Creates a new mask on each call, so the remembered length starts at zero and the first text
 * counts as typing.
 */
const phone = () => maskFactory({ template: '(ddd) ddd-dddd', pattern: { d: /^\d$/ }, placeholder: '' });

/** Types a text key by key, as in a field: each key is added to the text that the mask returned. */
const type = (mask: typeof dateMask, keys: string) => [...keys].reduce((text, key) => mask.handler(text + key), mask.handler(''));

// A key that can't continue the date is dropped: after 1 a month accepts 0 to 2, so the 3 of "13"
// disappears. A leading 4 can only be April and becomes 04.
test.each([
  ['13', '1'],
  ['00', '0'],
  ['12', '12/'],
  ['1239', '12/3'],
  ['12391', '12/31/'],
  ['12312024', '12/31/2024'],
  ['123120249', '12/31/2024'],
  ['1/5/2024', '01/05/2024'],
  ['4/5/2024', '04/05/2024'],
])('typing %s in a date field shows %s', (keys, expected) => expect(type(dateMask, keys)).toBe(expected));

test("typing adds the fixed characters that follow, deleting doesn't", () => {
  expect(phone().handler('123')).toBe('(123) ');
  expect(phoneMask.handler('1234567890')).toBe('(123) 456-7890');
  type(dateMask, '12');
  // The typing above ended with "12/", three characters long. Two characters are therefore a
  // deletion, and the slash must not return.
  expect(dateMask.handler('12')).toBe('12');
});

// JavaScript writes 0.0000001 as 1e-7, so its seven decimals have to be found without a decimal
// point.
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

test.each([
  [['a@b.org', 'c@d.org'], { subject: 'Two words' }, 'mailto:a%40b.org%2Cc%40d.org?subject=Two%20words'],
  ['a@b.org', { cc: [''], body: "it's" }, 'mailto:a%40b.org?cc=&body=it%27s'],
  [undefined, { subject: 'lost' }, 'mailto:'],
])('creates a mail link for %j with %j', (recipients, options, expected) => expect(emailLink(recipients, options)).toBe(expected));

test("merges records by key, later lists overwriting earlier ones, and doesn't treat zero as empty", () => {
  const merge = mergeFromEntriesWith<{ id: number; name?: string; done?: boolean }>(
    ({ id }) => id,
    (item, before) => mergeDeep(before ?? {}, item),
  );
  // The missing second list is skipped, and both items with id 1 end up in one entry.
  expect(merge([{ id: 1, name: 'a' }, { id: 2 }], undefined, [{ id: 1, done: true }])).toEqual({
    1: { id: 1, name: 'a', done: true },
    2: { id: 2 },
  });
  expect([0, false, ' ', '', [], {}, null].map((field) => isPropNilOrEmpty({ field }, 'field'))).toEqual([
    false,
    false,
    false,
    true,
    true,
    true,
    true,
  ]);
  expect(LIST_STATES).toHaveLength(62);
});
