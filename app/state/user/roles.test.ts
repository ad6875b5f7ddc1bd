import type { RoleEntry } from './role-types';
import { transformRoles } from './roles';

const troop = { organizationGuid: 'T', organizationName: '0045 Troop', programTypeId: '3', acceptGender: 'BT' };
const entry = (role: string, more: RoleEntry = {}): RoleEntry => ({ ...troop, role, ...more });
const chair = 'Unit Advancement Chair';

test.each<[string, RoleEntry[], (string | undefined)[]]>([
  ['a leader outranks the chair', [entry(chair), entry('Scoutmaster')], ['Scoutmaster']],
  ['in either order', [entry('Committee Chairman'), entry('Merit Badge Counselor')], ['Committee Chairman']],
  ['of equals the first stays', [entry('Den Leader'), entry('Mate')], ['Den Leader']],
  ['roles of the record keeping come last', [entry('Den Leader', { isMarklogRole: true }), entry('Mate')], ['Mate']],
  ['a parent gets an entry of his own', [entry('Scoutmaster'), entry('Parent')], ['Parent', 'Scoutmaster']],
  ['and only that without another role', [entry('Parent')], ['Parent']],
  ['copies of the record keeping are ignored', [entry('Scoutmaster', { mkRoleId: 1 })], []],
  ['a counsellor without a unit type is not listed', [entry('Merit Badge Counselor', { programTypeId: 8 })], []],
  ['an officer needs no unit', [{ role: 'District Executive' }], ['District Executive']],
])('%s', (_rule, entries, expected) => {
  expect(transformRoles(entries, 'GUID').map(({ role }) => role)).toEqual(expected);
});

test('says what a role may do', () => {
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
  expect(rightsOf(entry(chair, { isMarklogRole: true }))).toMatchObject({ isMarklogRole: true, canApproveAdvancements: true });
  expect(rightsOf(entry('Unit Trio'), entry('Scoutmaster'))).toMatchObject({ role: 'Unit Trio', isUnitTrio: true, isMarklogRole: false });
  expect(rightsOf({ role: 'Council Admin' })).toMatchObject({ isCouncil: true, hasCouncilEditRights: true });
});
