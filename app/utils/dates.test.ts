/*
 * Checks how the date helpers format, parse, compare and convert dates, with emphasis on input
 * that isn't a date and on time zones. Expected values avoid depending on the device's zone: they
 * use local parts, a named zone or UTC.
 */
import {
  addCurrentTimeToDate,
  convertToCentral,
  countDays,
  formatDate,
  formatDateForAPI,
  isBeforeToday,
  isWithinRange,
  mergeDateAndTime,
  newDayBeginOfDay,
  newDayEndOfDay,
  parseDateToUTC,
} from './dates';

/** The dates are built from local parts, so that the tests pass in every time zone. */
test.each([
  [new Date(2024, 11, 31, 23, 30), '2024-12-31'],
  ['2024-03-10', '2024-03-10'],
  ['2024-03-10T23:59:59', '2024-03-10'],
  [new Date(2024, 2, 10).toISOString(), '2024-03-10'],
])('sends %s to the services as %s', (date, expected) => expect(formatDateForAPI(date)).toBe(expected));

// An undefined pattern selects the default format. 31 February must be reported as invalid instead
// of rolling over into March.
test.each([
  ['2024-03-05', undefined, '03/05/2024'],
  ['2024-03-05', 'MMM D, YYYY', 'Mar 5, 2024'],
  ['2024-03-05T04:07:09', 'YYYY-MM-DDTHH:mm:ss', '2024-03-05T04:07:09'],
  ['2024-02-31', undefined, 'Invalid Date'],
])('formats %s with the pattern %s as %s', (date, pattern, expected) => expect(formatDate(date, pattern)).toBe(expected));

test.each([null, undefined, '', 'soon', {}, NaN, new Date(NaN)])('handles %p, which a service sent instead of a date', (sent) => {
  const date = sent as string;
  expect([formatDate(date), formatDateForAPI(date), convertToCentral(date)]).toEqual(Array(3).fill('Invalid Date'));
  // `toEqual` treats NaN as equal to NaN, which `===` would not.
  expect([parseDateToUTC(date), countDays(date, date), mergeDateAndTime(date, date).getTime()]).toEqual([NaN, NaN, NaN]);
  // Comparisons with NaN are false, so the range check returns false here instead of throwing.
  expect([isBeforeToday(date), isWithinRange(date, date, date)]).toEqual([false, false]);
  // `undefined` means today for these two functions.
  if (sent !== undefined) expect([newDayBeginOfDay(date).getTime(), newDayEndOfDay(date).getTime()]).toEqual([NaN, NaN]);
});

test('converts the time to another time zone and adds its offset, including summer time', () => {
  const options = { timeZone: 'America/Chicago', convertTimeZone: true };
  // Chicago is five hours behind UTC in July and six in January, so both conversions land on the
  // previous day.
  expect(convertToCentral('2024-07-01T02:00:00Z')).toBe('2024-06-30T21:00:00');
  expect(formatDate('2024-01-01T02:00:00Z', 'HH:mm Z', options)).toBe('20:00 -06:00');
  // Without `convertTimeZone`, the zone still determines the offset: 330 minutes become +0530.
  expect(formatDate('2024-01-01T02:00:00Z', 'ZZ', { timeZone: 'Asia/Kolkata' })).toBe('+0530');
});

test.each([
  ['2024-03-10T23:59:59-07:00', Date.UTC(2024, 2, 10)],
  [new Date(Date.UTC(2024, 2, 11, 2)), Date.UTC(2024, 2, 11)],
  ['soon', NaN],
])('reads the calendar day of %s as written, without converting the time zone', (date, expected) =>
  expect(parseDateToUTC(date)).toBe(expected),
);

test('keeps the milliseconds at the end of a day, and gives a chosen day the current time', () => {
  // The 45 milliseconds survive because only hours, minutes and seconds are set.
  expect(newDayEndOfDay(new Date(2024, 0, 1, 1, 2, 3, 45))).toEqual(new Date(2024, 0, 1, 23, 59, 59, 45));
  const picked = new Date(2024, 0, 1);
  // `toBe` checks identity: the given date itself is changed and returned.
  expect(addCurrentTimeToDate(picked)).toBe(picked);
  expect(picked.getHours()).toBe(new Date().getHours());
});

test("a range includes its first and last date, and can't end before it starts", () => {
  expect([1, 2, 3, 4].map((date) => isWithinRange(date, 2, 3))).toEqual([false, true, true, false]);
  expect(() => isWithinRange(2, 3, 1)).toThrow(RangeError);
});
