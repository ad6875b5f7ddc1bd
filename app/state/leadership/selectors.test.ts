/*
 * Checks how periods in leadership positions become a total of days and the lists of current and
 * past positions. The clock is fixed, because a position without an end date runs until today.
 */
import type { RootState } from '../types';
import { getCurrentPositions, getPastPositions, totalLeadershipDaysSelector } from './selectors';
import type { LeadershipPosition } from './types';

const SENIOR = 3;
const JUNIOR = 12;
/**
 * By default a current position with a senior rank. The 10 days stand for the service's count,
 * from which the selectors take one.
 */
const position = (id: number, startDate: string, endDate: string | null = null, more: object = {}): LeadershipPosition => ({
  id,
  startDate,
  endDate,
  rankId: SENIOR,
  numberOfDaysInPosition: 10,
  ...more,
});
const stateOf = (history: LeadershipPosition[], code = 'scoutsTRV') =>
  ({ leadership: { history }, user: { program: { code } } }) as unknown as RootState;
const ids = (list: { id: number }[]) => list.map(({ id }) => id);

// Months count from 0, so today is 31 March 2024, half an hour after midnight local time.
beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 2, 31, 0, 30) }));
afterEach(() => jest.useRealTimers());

// The expected days follow from the dates. For the overlap, 1 to 10 March gives 9 and 10 to 20
// March another 10, so 19. With the current position, 11 to 27 March gives 16 and 27 to 31 March
// another 4, so 20.
test.each([
  ['overlapping positions', [position(1, '2024-03-01', '2024-03-10'), position(2, '2024-03-05', '2024-03-20')], 19],
  ['one position inside the other', [position(1, '2024-03-01', '2024-03-10'), position(2, '2024-03-03', '2024-03-08')], 9],
  ['a gap and a current position', [position(1, '2024-03-11', '2024-03-27'), position(2, '2024-03-21')], 20],
  ['a change to summer time', [position(1, '2024-03-09', '2024-03-11')], 2],
  ['a position of one day', [position(1, '2024-03-09', '2024-03-09')], 0],
  ['a position without a start', [position(1, ''), position(2, '2024-03-30')], 1],
])('counts the days in leadership with %s', (_, history, days) => {
  expect(totalLeadershipDaysSelector(stateOf(history))).toBe(days);
});

test('lists positions latest first, each once with its ranks', () => {
  const state = stateOf([
    position(5, '2024-03-01', null, { rank: 'Second' }),
    position(5, '2024-01-01', null, { rank: 'First', position: 'Scribe' }),
    position(6, '2024-03-01'),
    position(8, '2023-01-01', '2023-02-01'),
    position(7, '2023-01-01', '2023-02-01'),
    position(9, '2023-01-01', '2023-03-01'),
    position(4, '2022-01-01', '2022-03-01', { rankId: JUNIOR }),
  ]);
  // Both start on 1 March, so the higher id comes first.
  expect(ids(getCurrentPositions(state))).toEqual([6, 5]);
  // The later period of position 5 has no name of its own, so 'Scribe' stays from the earlier one,
  // while its start date wins. From 1 to 31 March makes 30 days.
  expect(getCurrentPositions(state)[1]).toMatchObject({
    position: 'Scribe',
    startDate: '2024-03-01',
    totalNumberOfDays: 30,
    rankPositions: [{ rank: 'First', numberOfDaysInPosition: 9 }, { rank: 'Second' }],
  });
  // All three start on the same day: 9 ended last, and 7 comes before 8 by its lower id. Position
  // 4 has a junior rank and is left out.
  expect(ids(getPastPositions(state))).toEqual([9, 7, 8]);
  // The same state must give the same array, not just an equal one.
  expect(getPastPositions(state)).toBe(getPastPositions(state));
  expect(ids(getPastPositions(stateOf(state.leadership.history, 'sprigTrevana')))).toEqual([4]);
});
