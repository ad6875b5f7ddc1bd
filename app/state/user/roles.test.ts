/*
 * Runs `transformRoles` as a whole, from raw service entries to finished roles. The table checks
 * which roles remain and in what order, and the second test checks the rights computed for the
 * first role of each result.
 */
import type { RoleEntry } from './role-types';
import { transformRoles } from './roles';

/**
 * Program type '3' leads to unit type 2, so these entries pass the final filter unless a case
 * overrides the field.
 */
const troop = { organizationGuid: 'T', organizationName: '0045 Troop', programTypeId: '3', acceptGender: 'BT' };
const entry = (role: string, more: RoleEntry = {}): RoleEntry => ({ ...troop, role, ...more });
const chair = 'Unit Advancement Chair';

// Each row holds a title, the entries and the expected role names in order. The counsellor row has
// a program type without a unit type, so it also needs the feature flag
// `unitLeader.showCounseledYouth` to be off.
test.each<[string, RoleEntry[], (string | undefined)[]]>([
  ['ranks a leader above the advancement chair', [entry(chair), entry('Scoutmaster')], ['Scoutmaster']],
  ['keeps the highest role in any order', [entry('Committee Chairman'), entry('Merit Badge Counselor')], ['Committee Chairman']],
  ['keeps the first of two equal roles', [entry('Den Leader'), entry('Mate')], ['Den Leader']],
  ['considers roles from the record keeping last', [entry('Den Leader', { isMarklogRole: true }), entry('Mate')], ['Mate']],
  ['lists a parent role separately', [entry('Scoutmaster'), entry('Parent')], ['Parent', 'Scoutmaster']],
  ['lists only the parent role if there is no other', [entry('Parent')], ['Parent']],
  ['ignores copies from the record keeping', [entry('Scoutmaster', { mkRoleId: 1 })], []],
  ['leaves out a counsellor without a unit type', [entry('Merit Badge Counselor', { programTypeId: 8 })], []],
  ['lists an officer without a unit', [{ role: 'District Executive' }], ['District Executive']],
])('%s', (_rule, entries, expected) => {
  expect(transformRoles(entries, 'GUID').map(({ role }) => role)).toEqual(expected);
});

test('determines the rights of a role', () => {
  const rightsOf = (...entries: RoleEntry[]) => transformRoles(entries, 'GUID')[0];
  expect(rightsOf(entry('Scoutmaster'))).toMatchObject({
    organizationName: '45 Troop',
    unitTypeId: 2,
    unitGender: 'BOYS',
    isMarklogRole: true,
    canApproveAdvancements: false,
    canEditSubUnits: true,
    personGuid: 'GUID',
  });
  expect(rightsOf(entry(chair))).toMatchObject({ isMarklogRole: false, canApproveAdvancements: false });
  // Differs from the line above only in the flag on the entry, which alone decides whether a chair
  // may approve.
  expect(rightsOf(entry(chair, { isMarklogRole: true }))).toMatchObject({ isMarklogRole: true, canApproveAdvancements: true });
  // Both entries belong to one organisation and merge. Level 4 beats level 3, and the trio role
  // then rules out `isMarklogRole`.
  expect(rightsOf(entry('Unit Trio'), entry('Scoutmaster'))).toMatchObject({ role: 'Unit Trio', isUnitTrio: true, isMarklogRole: false });
  expect(rightsOf({ role: 'Council Admin' })).toMatchObject({ isCouncil: true, hasCouncilEditRights: true });
});
