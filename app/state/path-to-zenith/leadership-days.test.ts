import { countLeadershipDays } from './leadership-days';

const SINCE = '2021-02-01';
const TODAY = new Date(2021, 8, 1);

test.each([
  [
    'overlapping positions count once',
    [
      ['2021-01-01', '2021-03-31'],
      ['2021-03-15', '2021-08-03'],
    ],
    183,
  ],
  [
    'a gap does not count',
    [
      ['2021-03-01', '2021-03-11'],
      ['2021-04-01', '2021-04-11'],
    ],
    20,
  ],
  [
    'a position within another adds nothing',
    [
      ['2021-03-01', '2021-06-01'],
      ['2021-04-01', '2021-04-11'],
    ],
    92,
  ],
  ['what ended before does not count', [['2020-01-01', '2021-02-01']], 0],
  ['a position still held counts up to today', [['2021-08-01', null]], 31],
  ['a day remains a day when the clocks change', [['2021-03-13', '2021-03-15']], 2],
] as const)('%s', (_, periods, days) => {
  expect(
    countLeadershipDays(
      periods.map(([startDate, endDate]) => ({ startDate, endDate })),
      SINCE,
      TODAY,
    ),
  ).toBe(days);
});

test('without the date of the board of review nothing counts', () => {
  expect(countLeadershipDays([{ startDate: '2021-01-01', endDate: null }], undefined)).toBe(0);
});
