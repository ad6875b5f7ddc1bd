/*
 * Checks the group label and the parent flag that the scout screen derives from the state. The
 * label tests pass plain objects and a real translator, so they also pin the wording. The flag
 * test copies the real store's state and overrides only the user fields under test.
 */
import { createFormatter } from 'app/i18n/formatter';
import { store } from 'app/state/store';
import { getGroupLabel, scoutProfileTabSelector } from './scout-profile-selector';

// Jest lifts this call above the imports, so the store is already loaded with the mocked storage.
jest.mock('app/platform/key-value-store');

const { translate } = createFormatter('en');

test.each([
  [{ programCode: 'sprigTrevana', unitDen: 'heron', den: '3' }, 'Heron Den 3'],
  [{ programCode: 'sprigTrevana', unitDen: 'heron', den: '' }, 'Heron Den'],
  [{ programCode: 'sprigTrevana', unitDen: 'lanternCrest', den: '3' }, 'Lantern Crest Den 3'],
  [{ programCode: 'sprigTrevana', unitDen: '', den: '3' }, 'Den 3'],
  [{ programCode: 'sprigTrevana', patrol: 'Foxes' }, ''],
  [{ programCode: 'mosselTrevana', patrol: 'Orca' }, 'Orca crew'],
  [{ programCode: 'scoutsTRV', patrol: 'Foxes' }, 'Foxes patrol'],
  [{ programCode: 'scoutsTRV', patrol: '' }, ''],
])('labels the group %j as "%s"', (group, label) => {
  expect(getGroupLabel(group, translate)).toBe(label);
});

test('puts the word for a den where the language has it', () => {
  const group = { programCode: 'sprigTrevana', unitDen: 'heron', den: '1' };
  expect(getGroupLabel(group, createFormatter('es').translate)).toBe('Manada Heron 1');
});

// The third row leaves isParent out, so it relies on the store's initial state having no value
// there, which the selector counts as a parent.
test.each([
  ['a youth', { isYouth: true }, false],
  ['a parent who acts as a youth', { isYouth: true, isParent: true }, false],
  ['a parent whose scouts are not loaded yet', { isYouth: false }, true],
  ['a leader without children', { isYouth: false, isParent: false }, false],
])('shows the unit leaders to parents only: %s', (_person, fields, isOffered) => {
  const state = store.getState();
  expect(scoutProfileTabSelector({ ...state, user: { ...state.user, ...fields } }).isUserParent).toBe(isOffered);
});
