/*
 * Checks which of three answers an empty history gets: still awaited, unread or really empty. A
 * case changes only the ranks list and the network flag, while the other four lists stay read and
 * empty, so they can't tip the answer.
 */
import type { RootState } from '../types';
import { getEmptyHistoryState } from './history-loads';

jest.mock('app/platform/key-value-store');

const read = { entries: [], isSuccess: true };

test.each<[string, object, boolean, string]>([
  ['all lists are read and empty', read, true, 'empty'],
  ['a list is still being read', { loading: true }, true, 'awaited'],
  ["a list's first read hasn't started yet", {}, true, 'awaited'],
  ['a list was never read, and there is no network', {}, false, 'unread'],
  ["a list can't be read", { error: 'getUserRanksFailed' }, true, 'unread'],
  ["an empty list can't be read again", { ...read, error: 'getUserRanksFailed' }, true, 'unread'],
])('when %s', (_, ranks, online, expected) => {
  // The key 7 matches `selectedProfile`, so these count as the viewed scout's own lists.
  const others = Object.fromEntries(['meritBadges', 'moElectives', 'adventures', 'awards'].map((slice) => [slice, { 7: read }]));
  const state = { app: { online }, user: { selectedProfile: '7' }, ranks: { 7: ranks }, ...others };
  expect(getEmptyHistoryState(state as unknown as RootState)).toBe(expected);
});
