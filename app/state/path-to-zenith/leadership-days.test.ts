/*
 * Checks the leadership day count against a fixed board date and a fixed today, so the results
 * don't depend on when the tests run. A row gives its positions as pairs of start and end date.
 */
import { countLeadershipDays } from './leadership-days';

const SINCE = '2021-02-01';
/**
 * Months count from 0 here, so this is 1 September 2021.
 */
const TODAY = new Date(2021, 8, 1);

// In the first row, 1 February to 31 March gives 58 days, and the second position adds the 125
// days after that: 183.
test.each([
  [
    'counts overlapping positions once',
    [
      ['2021-01-01', '2021-03-31'],
      ['2021-03-15', '2021-08-03'],
    ],
    183,
  ],
  [
    'skips the gap between two positions',
    [
      ['2021-03-01', '2021-03-11'],
      ['2021-04-01', '2021-04-11'],
    ],
    20,
  ],
  [
    'adds nothing for a position within another',
    [
      ['2021-03-01', '2021-06-01'],
      ['2021-04-01', '2021-04-11'],
    ],
    92,
  ],
  ['ignores a position that ended before the board of review', [['2020-01-01', '2021-02-01']], 0],
  ['counts a position still held up to today', [['2021-08-01', null]], 31],
  ['counts whole days when the clocks change', [['2021-03-13', '2021-03-15']], 2],
] as const)('%s', (_, periods, days) => {
  expect(
    countLeadershipDays(
      periods.map(([startDate, endDate]) => ({ startDate, endDate })),
      SINCE,
      TODAY,
    ),
  ).toBe(days);
});

test('counts nothing without the date of the board of review', () => {
  expect(countLeadershipDays([{ startDate: '2021-01-01', endDate: null }], undefined)).toBe(0);
});
