/*
 * Tests how event times are read as written, which periods the calendar and the statistics cover,
 * and how reversed dates are put in order.
 */
import { getEventDates, getStatisticsDate, spanOf, toWallClock } from './event-times';

test.each([
  ['2024-06-14T19:30:00', '2024-06-14T19:30:00'],
  ['2024-06-14 19:30', '2024-06-14T19:30:00'],
  ['2024-06-14', '2024-06-14T00:00:00'],
  // Times are shown as written, even if a service adds a time zone.
  ['2024-06-14T19:30:00Z', '2024-06-14T19:30:00'],
  ['2024-02-31T10:00:00', ''],
  ['soon', ''],
  [null, ''],
  [new Date(2024, 5, 14, 7, 5), '2024-06-14T07:05:00'],
])('reads %s as %s', (given, shown) => expect(toWallClock(given)).toBe(shown));

// Months in the Date constructor count from 0, so the first row is 31 May. Going back three months
// has to start from day 1, because 31 February would roll over into March.
test.each([
  [new Date(2024, 4, 31), '2024-02-01', '2026-02-01'],
  [new Date(2024, 0, 31), '2023-10-01', '2025-10-01'],
])('on %s, covers the calendar from %s to %s', (now, fromDate, toDate) => expect(getEventDates(now)).toEqual({ fromDate, toDate }));

// The last day of July still belongs to the year that began in August 2023; a day later a new one
// starts.
test.each([
  [new Date(2024, 6, 31), '2023-08-01', '2024-07-31'],
  [new Date(2024, 7, 1), '2024-08-01', '2024-08-01'],
])('on %s, starts the programme year on %s', (now, startDate, endDate) => expect(getStatisticsDate(now)).toEqual({ startDate, endDate }));

test('swaps start and end of an event that was saved the wrong way round', () => {
  expect(spanOf({ startDate: '2024-06-15T09:00:00', endDate: '2024-06-14T10:00:00' })).toEqual([
    '2024-06-14T10:00:00',
    '2024-06-15T09:00:00',
  ]);
});
