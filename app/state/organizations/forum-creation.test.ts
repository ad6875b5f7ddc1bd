/*
 * Checks canCreateForum for organisation 7 with one position per case, varying the position id,
 * its expiry date and its organisation. Ids come as text and as numbers, and both must match.
 */
import type { RootState } from '../types';
import { canCreateForum } from './forum-creation';

jest.mock('app/platform/key-value-store');

const YESTERDAY = new Date(Date.now() - 86400000).toISOString().slice(0, 10);

test.each([
  ['an administrator of the troop', { id: '154' }, true],
  ['a senior patrol leader whose position is still valid', { id: 3, expirationDate: '2999-01-01' }, true],
  ['an administrator whose position has expired', { id: 154, expirationDate: YESTERDAY }, false],
  ['an administrator of a ship', { id: 213 }, false],
  ['an administrator of another unit', { id: 154, organizationId: 8 }, false],
])('%s may create a forum: %s', (_, position, isAllowed) => {
  // The case is spread last, so its own `organizationId` of 8 replaces the 7.
  const positions = [{ organizationId: 7, ...position }];
  // The viewed scout's positions don't count.
  const state = { user: { id: '1', selectedProfile: '2' }, profiles: { 1: { positions }, 2: { positions: [] } } } as unknown as RootState;
  expect(canCreateForum(state, '7')).toBe(isAllowed);
});
