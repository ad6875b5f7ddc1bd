/*
 * Checks the calendar arithmetic at its edges, such as short months, leap years and narrow strips.
 */
import { addMonths, fromDayKey, getDateAndDayArray, getDayWidth, getStripOffset, toDayKey } from './calendar-days';

test.each([
  ['2026-01-31', 1, '2026-02-28'],
  ['2028-01-31', 1, '2028-02-29'],
  ['2026-03-31', -1, '2026-02-28'],
  ['2026-12-15', 1, '2027-01-15'],
])('%s plus %i month(s) is %s', (from, count, to) => {
  expect(toDayKey(addMonths(fromDayKey(from), count))).toBe(to);
});

// West of Greenwich, midnight in UTC would still be the 7th.
test('converts a day key to midnight in the local time zone', () => {
  const day = fromDayKey('2026-03-08');
  expect([day.getDate(), day.getHours()]).toEqual([8, 0]);
  expect(getDateAndDayArray(day)).toHaveLength(31);
});

// Up to day 4 the strip stays at its start. From then on the offset is 46 per day, so day 5 gives
// 230.
test.each([
  [3, 0],
  [4, 0],
  [5, 230],
  [20, 920],
])('for day %i, the strip of days starts at %i', (day, offset) => {
  expect(getStripOffset(new Date(2026, 2, day))).toBe(offset);
});

// 344 / 56 rounds to 6, but seven days of at least 48 fit, so the strip shows 7. That minimum
// stops at 7, so 752 gets its 13 from rounding.
test.each([
  [304, 6],
  [344, 7],
  [374, 7],
  [396, 7],
  [752, 13],
])('a strip with a width of %i shows %i whole days', (width, days) => {
  expect(width / getDayWidth(width)).toBeCloseTo(days);
});
