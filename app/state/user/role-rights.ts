/*
 * Decides which rights and which rank a role name gives, by looking it up in the role tables. Two
 * builders make the tests: one looks only at `role`, the other also accepts a match in
 * `roleTypes`. The ranking applies these tests from the highest level down, and merging the roles
 * of an organisation uses it to pick the one that counts.
 */
import {
  adminOrrinRoles,
  canApproveMKRoles,
  marklogRoles,
  organizationRoles,
  subUnitMKAdminRoles,
  subUnitMKMasterRoles,
} from './role-tables';
import type { RoleEntry } from './role-types';

type Named = Pick<RoleEntry, 'role' | 'roleTypes'>;
type Test = (entry: Named) => boolean;

const { ADMIN, ADVANCEMENT_COORDINATOR, COUNCIL_ADMINS, DISTRICT_EXECUTIVES, MERIT_BADGE_COUNSELOR, PARENT_GUARDIAN, YOUTH_MEMBER } =
  organizationRoles;

const isOneOf = (names: readonly string[], role: string | undefined): boolean => names.includes(role ?? '');

/** Checks only the role itself. */
const byRole =
  (...names: readonly string[]): Test =>
  ({ role }) =>
    isOneOf(names, role);

/** Checks the role and its other names in `roleTypes`. */
const byAnyName =
  (...names: readonly string[]): Test =>
  ({ role, roleTypes }) =>
    isOneOf(names, role) || (roleTypes ?? []).some(({ roleType }) => isOneOf(names, roleType));

export const hasAdminRights = byAnyName(...ADMIN);
export const hasAdvancementsCoordinatorRights = byRole(ADVANCEMENT_COORDINATOR);
export const hasCouncilRights = byRole(...COUNCIL_ADMINS, ...DISTRICT_EXECUTIVES);
export const hasMeritBadgeCounselRights = byRole(MERIT_BADGE_COUNSELOR);
export const hasYouthMemberRights = byAnyName(...YOUTH_MEMBER);
export const hasParentGuardianRights = byAnyName(...PARENT_GUARDIAN);

export const isYouthRole = byRole(...YOUTH_MEMBER);
export const isCouncilAdmin = byRole(...COUNCIL_ADMINS);
/**
 * Uses the same table as `isAdminOrrin` but ignores `roleTypes`. A 'Scoutmaster' with the role
 * type 'Advancement' passes `isAdminOrrin` and not this test.
 */
export const isUnitTrio = byRole(...adminOrrinRoles);
export const isAdminOrrin = byAnyName(...adminOrrinRoles);
export const isMarklog = byAnyName(...marklogRoles);
export const canApprove = byAnyName(...canApproveMKRoles);
export const hasSubUnitsRights = byAnyName(...subUnitMKAdminRoles, ...subUnitMKMasterRoles);

/**
 * Must stay sorted from high to low, because the first matching test decides. A 'Merit Badge
 * Counselor' with the role type 'Den Leader' gets 3, not 1.
 */
const LEVELS: readonly [level: number, test: Test][] = [
  [6, isCouncilAdmin],
  [5, byRole(...DISTRICT_EXECUTIVES)],
  [4, isUnitTrio],
  [3, isMarklog],
  [2, hasAdvancementsCoordinatorRights],
  [1, hasMeritBadgeCounselRights],
];

/**
 * A missing role gives -1 and an unranked one 0, so any named role, even 'Youth', outranks having
 * none.
 */
export const getRoleLevel = (role?: string, roleTypes?: RoleEntry['roleTypes']): number =>
  role ? (LEVELS.find(([, test]) => test({ role, roleTypes }))?.[0] ?? 0) : -1;

/** Returns the higher role. The current one is compared only by its name, and stays if both have the same level. */
export const getHighestRole = (
  current: string | undefined,
  candidate: string | undefined,
  roleTypes?: RoleEntry['roleTypes'],
): string | undefined => (getRoleLevel(current) >= getRoleLevel(candidate, roleTypes) ? current : candidate);
