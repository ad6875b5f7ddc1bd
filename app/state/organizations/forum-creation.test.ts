import type { RootState } from '../types';
import { canCreateForum } from './forum-creation';

jest.mock('app/platform/key-value-store');

const YESTERDAY = new Date(Date.now() - 86400000).toISOString().slice(0, 10);

test.each([
  ['an administrator of the troop', { id: '154' }, true],
  ['whose time is not over', { id: 3, expirationDate: '2999-01-01' }, true],
  ['whose time is over', { id: 154, expirationDate: YESTERDAY }, false],
  ['an administrator of a ship', { id: 213 }, false],
  ['of another unit', { id: 154, organizationId: 8 }, false],
])('a forum may be created by %s: %s', (_, position, isAllowed) => {
  const positions = [{ organizationId: 7, ...position }];
  // The scout whose record is viewed has no say.
  const state = { user: { id: '1', selectedProfile: '2' }, profiles: { 1: { positions }, 2: { positions: [] } } } as unknown as RootState;
  expect(canCreateForum(state, '7')).toBe(isAllowed);
});
