import { refuse } from '../http/service-error';
import type { Member, Membership } from '../seed/members';
import type { Organization } from '../seed/organizations';
import type { ServiceState } from './service-state';

const COUNCIL_POSITIONS = new Set(['Council Admin', 'Scout Executive']);

/** Finds a member by user id, given as a number or a string. Refuses unknown and deleted members. */
export const findMember = (state: ServiceState, userId: unknown): Member => {
  const member = state.members[String(userId)];
  return member && !member.isDeleted ? member : refuse(404, 'There is no such person', 'C404');
};

export const findPerson = (state: ServiceState, personGuid: string): Member =>
  Object.values(state.members).find((member) => member.personGuid === personGuid && !member.isDeleted) ??
  refuse(404, 'There is no such person', 'C404');

export const findOrganization = (state: ServiceState, guid: string): Organization =>
  state.organizations[guid] ?? refuse(404, 'There is no such organisation', 'C404');

export const fullName = (member: Member): string => `${member.firstName} ${member.lastName}`;

export interface Place {
  organization: Organization;
  memberships: Membership[];
}

/** A member's positions, grouped by organisation in the order in which they joined. */
export const placesOf = (state: ServiceState, member: Member): Place[] => {
  const places = new Map<string, Place>();
  for (const membership of member.memberships) {
    const organization = state.organizations[membership.organizationGuid];
    if (!organization) continue;
    const place = places.get(organization.guid) ?? { organization, memberships: [] };
    place.memberships.push(membership);
    places.set(organization.guid, place);
  }
  return [...places.values()];
};

export const unitsOf = (state: ServiceState, member: Member): Organization[] =>
  placesOf(state, member)
    .map(({ organization }) => organization)
    .filter(({ programId }) => programId > 0);

/** All members of a unit, once for each position that they hold there. */
export const positionsIn = (state: ServiceState, guid: string): { member: Member; membership: Membership }[] =>
  Object.values(state.members)
    .filter((member) => !member.isDeleted)
    .flatMap((member) =>
      member.memberships.filter(({ organizationGuid }) => organizationGuid === guid).map((membership) => ({ member, membership })),
    );

/** A parent's scouts, each listed once. */
export const scoutsOf = (state: ServiceState, adult: Member): Member[] => {
  const ids = new Set(
    state.connections.filter((connection) => connection.adultUserId === adult.userId && connection.isApproved).map(({ userId }) => userId),
  );
  return [...ids].flatMap((id) => state.members[id] ?? []).filter(({ isDeleted }) => !isDeleted);
};

export const parentsOf = (state: ServiceState, youth: Member): Member[] =>
  Object.values(state.members).filter((adult) => !adult.isDeleted && scoutsOf(state, adult).includes(youth));

/** Leaders are responsible for the youth of their units, and council officers for all youth. */
const isLeaderOf = (state: ServiceState, adult: Member, youth: Member): boolean =>
  adult.isAdult &&
  !youth.isAdult &&
  adult.memberships.some(
    ({ organizationGuid, position }) =>
      COUNCIL_POSITIONS.has(position) || youth.memberships.some((membership) => membership.organizationGuid === organizationGuid),
  );

const isCounselorOf = (state: ServiceState, adult: Member, youth: Member): boolean =>
  Object.values(state.advancements[youth.userId]?.meritBadges ?? {}).some((badge) => badge.counselorUserId === adult.userId);

/** Returns the person whose record is requested, if the caller may see and change it. */
export const findCharge = (state: ServiceState, caller: Member, userId: unknown): Member => {
  const person = findMember(state, userId);
  const allowed =
    caller.userId === person.userId ||
    scoutsOf(state, caller).includes(person) ||
    isLeaderOf(state, caller, person) ||
    isCounselorOf(state, caller, person);
  return allowed ? person : refuse(403, 'You may not see the record of this person');
};

/** Returns the scout to approve an advancement for, if the caller leads one of the scout's units. */
export const findApprovable = (state: ServiceState, caller: Member, userId: unknown): Member => {
  const youth = findMember(state, userId);
  return isLeaderOf(state, caller, youth) ? youth : refuse(403, 'You may not approve advancements of this person');
};
