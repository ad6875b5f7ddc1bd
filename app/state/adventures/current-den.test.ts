/*
 * Checks how a scout's den is derived from the names of their positions, including other spellings
 * and missing data.
 */
import type { RootState } from '../types';
import { getCurrentAdventure } from './current-den';

/**
 * An `undefined` argument makes an organization without a `positions` list.
 */
const stateWith = (...organizations: (string[] | undefined)[]) =>
  ({
    user: { selectedProfile: '7' },
    profiles: { 7: { organizationPositions: organizations.map((names) => ({ positions: names?.map((name) => ({ name })) })) } },
  }) as unknown as RootState;

// Osprey wins over Heron as the later position, and 'Member' doesn't reset it. Within one name the
// leftmost den counts, so 'Finch and Heron' gives finch.
test.each([
  [[], null],
  [[undefined, ['Youth Member']], null],
  [[['Lantern Crest Scout']], 'lanternCrest'],
  [[['Heron Den'], ['Osprey Scout', 'Member']], 'osprey'],
  [[['Finch and Heron']], 'finch'],
  [[['Pack Heron']], 'heron'],
  [[['HERON']], 'heron'],
  [[['Lantern-Crest']], 'lanternCrest'],
])('positions %j are in den %s', (organizations, den) => {
  expect(getCurrentAdventure(stateWith(...organizations))).toBe(den);
});

test('a scout without a profile has no den', () => {
  expect(getCurrentAdventure({ user: { selectedProfile: null }, profiles: {} } as unknown as RootState)).toBeNull();
});
