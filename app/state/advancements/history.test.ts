/*
 * Builds the history from a small state in which each list holds a special case, and checks the
 * result, its reuse, and the helpers for dates and statuses. Award 90 is a palm that takes its
 * programme from the catalogue, and award 22 is finished twice under different `userAwardId`s.
 */
import type { RootState } from '../types';
import { getDate, getTrevanaHistory, statusFilter } from './history';

const state = {
  user: { selectedProfile: '7' },
  profiles: {},
  ranks: { all: { entries: {} } },
  moElectives: {},
  meritBadges: {
    7: {
      entries: [
        { id: 20, status: 'AWARDED', name: 'Camping', dateCompleted: '', dateAwarded: '2022-05-03' },
        { id: 21, status: 'STARTED' },
      ],
    },
  },
  adventures: { 7: { entries: [{ id: 112, status: 'LEADER_APPROVED', name: 'First Flight', dateCompleted: '2021-01-01' }] } },
  awards: {
    all: { entries: [{ id: 90, program: 'scoutsTRV' }] },
    7: {
      entries: [
        { id: 90, userAwardId: 1, status: 'AWARDED', dateEarned: '' },
        { id: 22, userAwardId: 2, status: 'COMPLETED', program: 'ALL_PROGRAMS', dateEarned: '2022-01-01' },
        { id: 22, userAwardId: 3, status: 'COMPLETED', program: 'ALL_PROGRAMS', dateEarned: '2023-01-01' },
        { id: 22, userAwardId: 4, status: 'EARNED' },
      ],
    },
  },
} as unknown as RootState;

// Camping has an empty `dateCompleted`, so its year comes from `dateAwarded`. The palm has no date
// at all and still appears, after the awards.
test('lists every finished advancement once, grouped by type', () => {
  const history = getTrevanaHistory(state);
  expect(history.map(({ key, program, date }) => [key, program, date?.getFullYear()])).toEqual([
    ['meritBadge-20', 'scoutsTRV', 2022],
    ['adventure-112', 'sprigTrevana', 2021],
    ['award-2', 'ALL_PROGRAMS', 2022],
    ['award-3', 'ALL_PROGRAMS', 2023],
    ['palm-1', 'scoutsTRV', undefined],
  ]);
  // A new state object with the same slices must give the very same array, or whatever is derived
  // from it would be worked out again.
  expect(getTrevanaHistory({ ...state })).toBe(history);
});

test('reads a day as local midnight, and knows which statuses are finished', () => {
  expect(getDate('2022-01-01')).toEqual(new Date(2022, 0, 1));
  // The empty first value hands over to the second, which isn't a readable date.
  expect(getDate('', 'no date')).toBeNull();
  expect(getDate(null, undefined)).toBeNull();
  expect(['EARNED', 'LEADER_SIGNED', undefined].some(statusFilter)).toBe(false);
});
