/*
 * Checks the parsers and input masks for dates and times, partly by feeding the output of a mask
 * back into its parser. The dates written out with slashes expect a locale with the order month,
 * day, year, since `dateMask` takes its order from the device.
 */
import { dateMask, formatDate, mergeDateAndTime, parseDate, parseTime, timeMask } from './dates';

// With AM or PM, the hour is first reduced modulo 12, so 12 becomes 0. PM then adds 12.
test.each([
  ['12:15 PM', 12, 15],
  ['12:15 AM', 0, 15],
  ['01:05 pm', 13, 5],
  ['07:30', 7, 30],
])('reads %s as a 12-hour or 24-hour time', (text, hour, minute) => {
  const time = parseTime(text);
  expect([time.getHours(), time.getMinutes()]).toEqual([hour, minute]);
});

// The hour in ":30" is empty. `Number('')` would be 0, so the parser turns empty parts into NaN
// first.
test.each(['', 'soon', '99:99', ':30'])('%p is not a valid time', (text) => expect(parseTime(text).getTime()).toBeNaN());

test('parses the dates and times that the masks produce', () => {
  const day = new Date(2024, 1, 29);
  expect(parseDate(dateMask.handler(formatDate(day).replace(/\D/g, '')))).toEqual(day);
  expect(parseTime(timeMask.handler('0730')).getHours()).toBe(7);
  // 2023 has no February 29. `Date` would roll over to March 1, which the parser notices by the
  // changed month.
  expect(parseDate(formatDate(day).replace('2024', '2023')).getTime()).toBeNaN();
});

// Each key is added to the text that the mask returned before. "1" stays as it is until the
// separator follows and makes it "01/".
test.each([
  [dateMask, '1/5/2024', '01/05/2024'],
  [dateMask, '01052024', '01/05/2024'],
  [timeMask, '7:05', '07:05'],
  [timeMask, '7:5 pm', '07:05 pm'],
])('a separator adds the leading zero to a single digit (%#)', ({ handler }, keys, expected) =>
  expect([...keys].reduce((text, key) => handler(text + key), '')).toBe(expected),
);

test.each(['02/1/2026', '02//2026', '/15/2026', '02/15/2'])('leaves the date %s as it is while the user corrects it', (text) => {
  expect(dateMask.handler(text)).toBe(text);
});

// Six or seven digits can't fill the mask, so the text stays. The eighth digit completes the date,
// and the mask restores the separator.
test('keeps the year while the user retypes a day that they deleted with its separator', () => {
  for (const text of ['02/2026', '020/2026']) expect(dateMask.handler(text)).toBe(text);
  expect(dateMask.handler('0203/2026')).toBe('02/03/2026');
});

test('copies a time, including its seconds, to another day', () => {
  expect(mergeDateAndTime(new Date(2024, 4, 1), new Date(2020, 0, 1, 9, 8, 7))).toEqual(new Date(2024, 4, 1, 9, 8, 7));
});
