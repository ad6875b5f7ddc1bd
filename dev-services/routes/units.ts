/*
 * Answers requests about a unit: its profile and web site, its adults, parents and youths, its
 * sub-units and its forum. The routes that list people first pass through rosterOf, which returns
 * the unit or refuses the call, and both youth lists are built by youthsOf with ranks from
 * highestRank. Handlers work directly on the shared service state, so a change made by one call
 * shows up in the next. The forum spans two routes: the POST stores a slug, and later profile
 * reads count down until they reveal it.
 */
import { ranksCatalogue } from 'catalogue/index';

import { summaryOf } from '../advancement/record';
import { asText } from '../http/fields';
import { bodyOf, route } from '../http/router';
import { refuse } from '../http/service-error';
import { bornYearsAgo, today } from '../seed/dates';
import type { Member } from '../seed/members';
import type { Organization } from '../seed/organizations';
import { findOrganization, fullName, parentsOf, positionsIn } from '../state/people';
import { pictureOf } from '../state/profile';
import type { ServiceState } from '../state/service-state';

/**
 * Position ids whose holders may create the forum of their unit; the POST to /discourse compares
 * them with the caller's memberships.
 */
const FORUM_POSITIONS = new Set([152, 154, 3]);

/**
 * City, state and zip come from the organization in both uses, so the meeting place and the
 * primary address can differ only in their first line.
 */
const addressOf = (organization: Organization, addressLine1: string) => ({
  addressLine1,
  city: organization.city,
  state: organization.state,
  zip5: organization.zip,
});

/**
 * Takes the difference of the calendar years, then takes one off if the birthday is still to come
 * this year. Born 2012-09-10 and asked on 2024-05-01, the difference is 12, but somebody who is 12
 * that day was born on 2011-09-10, so the answer is 11. On the birthday itself the dates match and
 * the full difference counts.
 */
const ageOf = (dateOfBirth: string): number => {
  const years = Number(today().slice(0, 4)) - Number(dateOfBirth.slice(0, 4));
  return bornYearsAgo(years, dateOfBirth.slice(5)) === dateOfBirth ? years : years - 1;
};

/**
 * Finds a unit whose list of people the caller may see. The list contains the families' contact data, so only members of
 * the unit, their parents and council officers may.
 */
const rosterOf = (state: ServiceState, caller: Member, guid: string): Organization => {
  const organization = findOrganization(state, guid);
  // Parents usually hold no membership in the unit themselves, so the memberships of their
  // children count as their own. The caller is found among the parents by object identity, so both
  // must come from the same state.
  const own = [caller, ...Object.values(state.members).filter((youth) => parentsOf(state, youth).includes(caller))];
  // One matching membership is enough, in the unit itself or in the council it belongs to.
  const isAllowed = own.some(({ memberships }) =>
    memberships.some(({ organizationGuid }) => organizationGuid === guid || organizationGuid === organization.councilGuid),
  );
  return isAllowed ? organization : refuse(403, 'You may not see the people of this unit');
};

/**
 * Returns a list with one rank or none, because the response carries ranks as an array. The caller
 * decides through isEnough which statuses count, so the same search serves approved and awarded
 * ranks.
 */
const highestRank = (state: ServiceState, member: Member, organization: Organization, isEnough: (status: string) => boolean) => {
  const held = ranksCatalogue()
    .filter(({ id, programId }) => {
      // A member without any advancements, or without this rank, gives undefined here and the rank
      // drops out. The program check keeps out ranks that a scout earned in another kind of unit.
      const record = state.advancements[member.userId]?.ranks[id];
      return programId === organization.programId && record && isEnough(summaryOf('ranks', record).status);
    })
    .toSorted((one, other) => other.level - one.level)[0];
  return held ? [{ id: held.id, rank: held.name, level: held.level, programId: held.programId, unitTypeId: held.programId }] : [];
};

/**
 * Makes one row per position, not per person, so a youth with two positions in the unit appears
 * twice. A missing den or patrol becomes null for ids and an empty text for names.
 */
const youthsOf = (state: ServiceState, organization: Organization, origin: string) =>
  positionsIn(state, organization.guid)
    .filter(({ member }) => !member.isAdult)
    .map(({ member, membership }) => ({
      userId: String(member.userId),
      personGuid: member.personGuid,
      memberId: member.memberId,
      firstName: member.firstName,
      lastName: member.lastName,
      personFullName: fullName(member),
      gender: member.gender,
      age: ageOf(member.dateOfBirth),
      dateOfBirth: member.dateOfBirth,
      pictureUrl: pictureOf(member, origin),
      position: membership.position,
      positions: [
        {
          denId: membership.denId ?? null,
          denType: membership.den ?? '',
          denNumber: membership.denNumber ?? '',
          patrolId: membership.patrolId ?? null,
          patrolName: membership.patrol ?? '',
        },
      ],
      highestRanksApproved: highestRank(state, member, organization, (status) => status === 'Leader Approved' || status === 'Awarded'),
      highestRanksAwarded: highestRank(state, member, organization, (status) => status === 'Awarded'),
    }));

const hasSubUnits = ({ programId }: Organization): boolean => programId === 1 || programId === 2;

export const unitRoutes = [
  route('GET', '/esb/organizations/v2/:guid/profile', ({ state, params }) => {
    const organization = findOrganization(state, params.guid);
    const council = state.organizations[organization.councilGuid];
    // Worked out before the countdown below, so the read that brings the counter to 0 still hides
    // the forum. With readsUntilForum at 2, the first two reads after creation return no forum and
    // the third returns the slug. Without a slug the counter stands still.
    const isForumReady = organization.forumSlug !== '' && organization.readsUntilForum === 0;
    if (organization.forumSlug && !isForumReady) organization.readsUntilForum -= 1;
    return {
      name: organization.name,
      mkOrganizationId: organization.id,
      ...(council ? { councilGuid: council.guid, councilName: council.name, districtName: 'Lakes' } : {}),
      primaryAddress: addressOf(organization, organization.address),
      ...(organization.programId ? { unitMeetingInformation: addressOf(organization, organization.meetingPlace) } : {}),
      long: organization.long,
      lat: organization.lat,
      unitTrio: organization.keyLeaders.map((personFullName) => ({ personFullName })),
      webContact: organization.webSite ? [{ contact: organization.webSite }] : [],
      tinyUrl: organization.joinAddress,
      unitForums: isForumReady ? [{ discourseCategorySlug: organization.forumSlug }] : [],
    };
  }),

  route('PUT', '/esb/organizations/v2/:guid/profile', (call) => {
    const organization = findOrganization(call.state, call.params.guid);
    // The caller must be an adult and also hold a position in this very unit; being a parent or a
    // council member is not enough here.
    if (!call.member.isAdult || !positionsIn(call.state, organization.guid).some(({ member }) => member === call.member)) {
      refuse(403, 'Only leaders of the unit may change its web site');
    }
    const address = asText(bodyOf(call).unitWebSite).trim();
    // Accepts an optional http or https scheme, at least two names joined by dots, and an optional
    // path without spaces. Empty text doesn't match. The check relies on refuse ending the call,
    // since the next statement stores the address.
    if (!/^(https?:\/\/)?[\w-]+(\.[\w-]+)+(\/\S*)?$/.test(address)) refuse(400, 'The web address is not valid');
    organization.webSite = address;
    return {};
  }),

  route('POST', '/esb/organizations/v2/:guid/adults', ({ state, member: caller, params, origin }) => ({
    members: positionsIn(state, rosterOf(state, caller, params.guid).guid)
      .filter(({ member }) => member.isAdult)
      .map(({ member, membership }) => {
        // Only the day part is compared, as text, which works because both sides are
        // year-month-day. A training that expires today is still current; a missing training or
        // date counts as expired.
        const expires = state.trainings[member.personGuid]?.safeguarding.sgtExpireDate;
        return {
          userId: member.userId,
          firstName: member.firstName,
          lastName: member.lastName,
          position: membership.position,
          positionId: membership.positionId,
          sgtStatus: expires && expires.slice(0, 10) >= today() ? 'Current' : 'Expired',
          pictureUrl: pictureOf(member, origin),
          primaryEmailInfo: { emailAddress: member.email },
          primaryPhoneInfo: {
            phoneAreaCode: member.mobilePhone.slice(0, 3),
            phonePrefix: member.mobilePhone.slice(3, 6),
            phoneLineNumber: member.mobilePhone.slice(6),
          },
        };
      }),
  })),

  route('GET', '/esb/organizations/v2/units/:guid/parents', ({ state, member: caller, params }) => {
    // The set removes youths who hold several positions, so their parents aren't repeated. A
    // parent with two children in the unit is still listed once for each child.
    const youths = new Set(
      positionsIn(state, rosterOf(state, caller, params.guid).guid).flatMap(({ member }) => (member.isAdult ? [] : [member])),
    );
    return [...youths].flatMap((youth) =>
      parentsOf(state, youth).map((parent) => ({
        parentUserId: parent.userId,
        parentInformation: {
          firstName: parent.firstName,
          lastName: parent.lastName,
          email: parent.email,
          mobilePhone: parent.mobilePhone,
          homePhone: parent.homePhone,
          workPhone: parent.workPhone,
        },
      })),
    );
  }),

  route('GET', '/esb/organizations/v2/units/:guid/youths', ({ state, member, params, origin }) => {
    // The right to see the unit is checked first, so a stranger gets 403 even for a unit that
    // would answer 404.
    const organization = rosterOf(state, member, params.guid);
    return hasSubUnits(organization)
      ? { users: youthsOf(state, organization, origin) }
      : refuse(404, 'This unit has no such roster', 'C404');
  }),

  route('GET', '/esb/advancements/:guid/youths', ({ state, member, params, origin }) => ({
    members: youthsOf(state, rosterOf(state, member, params.guid), origin),
  })),

  route('GET', '/esb/organizations/v2/units/:guid/subUnits', ({ state, params }) => findOrganization(state, params.guid).subUnits),

  route('POST', '/discourse', (call) => {
    const organization = findOrganization(call.state, asText(bodyOf(call).unitGuid));
    // Unit and position must match in the same membership; a suitable position in another unit
    // doesn't help.
    const mayCreate = call.member.memberships.some(
      ({ organizationGuid, positionId }) => organizationGuid === organization.guid && FORUM_POSITIONS.has(positionId),
    );
    if (!mayCreate) refuse(403, 'Only a senior patrol leader or an administrator of the unit may create its forum.');
    // An existing slug is kept, so asking again returns the same forum. A unit of type "Troop"
    // with number 45 gets "troop-45".
    organization.forumSlug ||= `${organization.unitType.toLowerCase()}-${organization.number}`;
    return { slug: organization.forumSlug };
  }),
];
