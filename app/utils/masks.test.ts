/*
 * Checks the masks as a field uses them, one handler call per change. The date mask is shared by
 * all cases and remembers its last length, so typing starts with an empty text.
 */
import { dateMask, maskFactory, phoneMask } from './masks';

const phone = () => maskFactory({ template: '(ddd) ddd-dddd', pattern: { d: /^\d$/ }, placeholder: '' });

/** Types a text key by key, as in a field: each key is added to the text that the mask returned. */
const type = (mask: typeof dateMask, keys: string) => [...keys].reduce((text, key) => mask.handler(text + key), mask.handler(''));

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

test('completes a day or month that the user replaces together with its separator', () => {
  // In the first text "05/" was replaced by 5, in the second "02/" by 5. Both get their zero and
  // slash back, and the year stays in place.
  expect(['02/52026', '515/2026'].map(dateMask.handler)).toEqual(['02/05/2026', '05/15/2026']);
});

// If the remaining digits moved up to fill the gap, part of the year would become the day.
test.each(['02/1/2026', '2/15/2026', '02//2026', '02/2026'])('leaves the date %s as it is while the user corrects it', (text) => {
  expect(dateMask.handler(text)).toBe(text);
});

test("typing adds the fixed characters that follow, deleting doesn't", () => {
  expect(phone().handler('123')).toBe('(123) ');
  expect(phoneMask.handler('1234567890')).toBe('(123) 456-7890');
  type(dateMask, '12');
  expect(dateMask.handler('12')).toBe('12');
});
