/*
 * Lists the roles that a member has, derived from memberships and approved parent connections. Own
 * positions come first, then the "Parent" roles, and the entry for a registration in progress is
 * added for adults who have at least one role. Every role goes through `entry`, so they all have
 * the same fields.
 */
import type { Member } from '../seed/members';
import type { Organization } from '../seed/organizations';
import { placesOf, scoutsOf, unitsOf } from './people';
import type { ServiceState } from './service-state';

/**
 * Unit numbers are filled up to four digits, so "12" becomes "0012"; longer ones stay as they are.
 * `roleTypes` is filled only for roles with `isMarklogRole`, here the positions of adults.
 */
const entry = (organization: Organization, role: string, isMarklogRole: boolean, denDetails: Record<string, unknown> = {}) => ({
  organizationGuid: organization.guid,
  organizationName: `${organization.number.padStart(4, '0')} ${organization.unitType}`,
  organizationNumber: organization.number.padStart(4, '0'),
  sponsorOrgName: organization.sponsor,
  role,
  roleTypes: isMarklogRole ? [{ roleType: role }] : [],
  programTypeId: organization.programTypeId,
  programType: organization.program,
  isMarklogRole,
  acceptGender: organization.acceptGender,
  denDetails,
});

/** A member's roles: one for each position, and "Parent" in every unit of their scouts. */
export const rolesOf = (state: ServiceState, member: Member) => {
  const own = placesOf(state, member).flatMap(({ organization, memberships }) =>
    memberships.map((membership) =>
      member.isAdult
        ? entry(organization, membership.position, true)
        : entry(organization, 'Youth Member', false, membership.denId ? { denId: membership.denId, denName: membership.den } : {}),
    ),
  );
  // The set compares objects. `unitsOf` returns the organisations held in the state, so two scouts
  // in the same unit lead to one "Parent" role.
  const units = new Set(scoutsOf(state, member).flatMap((scout) => unitsOf(state, scout)));
  // The order matters for the "Applicant" entry, which copies the first role: an own position if
  // there is one, otherwise a "Parent" role.
  const roles = [...own, ...[...units].map((unit) => entry(unit, 'Parent', false))];
  // The role of a registration that is still in progress. The application must ignore it.
  return roles[0] && member.isAdult ? [...roles, { ...roles[0], mkRoleId: 1, role: 'Applicant', roleTypes: [] }] : roles;
};
