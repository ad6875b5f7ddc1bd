/*
 * Answers calls about people: profiles and contact data, picture uploads, roles, positions,
 * trainings, the youth search, connections to scouts and membership cards. Several routes resolve
 * the person through findCharge, which ties access to responsibility for that person. Connecting
 * takes two calls: the search finds a scout by personal details, then connectToScout checks the
 * details again and stores an unapproved connection. That connection shows up in the myScout list
 * only once it is approved.
 */
import { asFields, asList, asNumber, asText } from '../http/fields';
import { bodyOf, openRoute, page, route, type MemberCall } from '../http/router';
import { refuse } from '../http/service-error';
import { day } from '../seed/dates';
import type { Member } from '../seed/members';
import { allowUpload } from '../state/files';
import { findCharge, findMember, findPerson, fullName } from '../state/people';
import { profileOf } from '../state/profile';
import { rolesOf } from '../state/roles';
import { newId } from '../state/service-state';

/**
 * The only fields a profile update may write. The update copies by these names, so other keys in
 * the body, such as a member id, are ignored; adding a name here makes it editable.
 */
const CONTACT_FIELDS = [
  'address1',
  'address2',
  'city',
  'email',
  'nickName',
  'homePhone',
  'mobilePhone',
  'state',
  'workPhone',
  'zip',
] as const;

/**
 * All four details must agree, and adults and deleted members never match. Names ignore case and
 * surrounding spaces in the request, so ' anna ' finds 'Anna', while the date of birth must be the
 * exact stored text.
 */
const matches = (member: Member, sought: Readonly<Record<string, unknown>>): boolean =>
  !member.isAdult &&
  !member.isDeleted &&
  member.firstName.toLowerCase() === asText(sought.firstName).trim().toLowerCase() &&
  member.lastName.toLowerCase() === asText(sought.lastName).trim().toLowerCase() &&
  member.memberId === asNumber(sought.memberId) &&
  member.dateOfBirth === asText(sought.dateOfBirth);

/**
 * Goes from guid to person to user id, because findCharge takes a user id, and then back to the
 * guid that keys the trainings. The result may be undefined, so the callers supply an empty list
 * or object.
 */
const trainingsOf = ({ state, member, params }: MemberCall<'personGuid'>) =>
  state.trainings[findCharge(state, member, findPerson(state, params.personGuid).userId).personGuid];

export const personRoutes = [
  route('GET', '/esb/persons/v2/:userId/personprofile', ({ state, member, params, origin }) => {
    const person = findMember(state, params.userId);
    // Adults' contact data is visible to everyone in their units anyway. Only people responsible for a scout may open the
    // scout's profile.
    return profileOf(state, person.isAdult ? person : findCharge(state, member, params.userId), origin);
  }),

  route('PUT', '/esb/advancements/users/:userId', (call) => {
    const person = findCharge(call.state, call.member, call.params.userId);
    const body = bodyOf(call);
    const email = asText(body.email);
    // An empty address passes, which lets a user clear it; 'a@b' fails for want of a dot after the
    // @. The check stands before the loop so that a refused request changes no field.
    if (email && !/^\S+@\S+\.\S+$/.test(email)) refuse(400, 'The e-mail address is not valid');
    for (const field of CONTACT_FIELDS) {
      // An absent field keeps its value, whereas an empty text overwrites it.
      if (body[field] !== undefined) person[field] = asText(body[field]);
    }
    return { message: 'Profile updated' };
  }),

  route('POST', '/esb/advancements/:userId/pictureUpload', (call) => {
    const person = findCharge(call.state, call.member, call.params.userId);
    const type = asText(bodyOf(call).contentType);
    if (!type.startsWith('image/')) refuse(400, 'Only pictures can be uploaded');
    // The new id gives each upload its own path, so a later picture does not take the place of an
    // earlier one. This call only hands out the address; the picture itself is sent there
    // separately.
    const path = `pictures/${person.userId}-${newId(call.state)}`;
    return {
      preSignedUrl: allowUpload(call.state, call.origin, { path, type, tagging: `scoutUserId=${person.userId}` }),
    };
  }),

  route('GET', '/esb/persons/:personGuid/roleTypes', ({ state, member, params }) => {
    // Members may read their own roles; those of others need the masquerade role.
    if (member.personGuid !== params.personGuid && !member.hasMasqueradeRole) refuse(403, 'You may not see these roles');
    return rolesOf(state, findPerson(state, params.personGuid));
  }),

  route('GET', '/esb/persons/:personGuid/positions', ({ state, params }) => {
    const person = findPerson(state, params.personGuid);
    // Explicit position ids win even when the list is empty, since ?? falls back to the
    // memberships only for null or undefined.
    const ids = person.positionIds ?? person.memberships.map(({ positionId }) => positionId);
    return ids.map((PKPositionId) => ({ PKPositionId }));
  }),

  // Lists a scout twice if there are two connections.
  route('GET', '/esb/persons/:userId/myScout', ({ state, member, params }) => {
    const adult = findCharge(state, member, params.userId);
    return state.connections
      .filter(({ adultUserId, userId, isApproved }) => adultUserId === adult.userId && isApproved && !state.members[userId]?.isDeleted)
      .map(({ userId }) => ({ userId: String(userId) }));
  }),

  route('POST', '/esb/persons/trvYouthSearch', (call) =>
    Object.values(call.state.members)
      .filter((member) => matches(member, bodyOf(call)))
      .map((youth) => ({
        userId: String(youth.userId),
        memberId: String(youth.memberId),
        firstName: youth.firstName,
        lastName: youth.lastName,
        emailAddress: youth.email,
        zipCode: youth.zip,
      })),
  ),

  route('POST', '/esb/advancements/connectToScout', (call) => {
    const { state, member } = call;
    const body = bodyOf(call);
    if (asNumber(body.adultUserId) !== member.userId) refuse(403, 'You can only connect yourself');
    const requested = asList(body.scouts).map(asFields);
    // The details are checked again here because the caller may send any user id. The names are
    // filled in from the found member, so in effect the member id and the date of birth are what
    // the caller must know, and the member must be an undeleted youth.
    const scouts = requested.map((scout) => {
      const found = findMember(state, scout.userId);
      return matches(found, { ...scout, firstName: found.firstName, lastName: found.lastName })
        ? found
        : refuse(400, 'The details do not match this scout');
    });
    if (scouts.length === 0) refuse(400, 'No scout was named');
    // All scouts are checked before the next loop stores anything. If the second of two is already
    // connected, the first is not added either.
    for (const scout of scouts) {
      const known = state.connections.find(({ adultUserId, userId }) => adultUserId === member.userId && userId === scout.userId);
      if (known) {
        refuse(
          409,
          known.isApproved
            ? `You are already connected to ${fullName(scout)}.`
            : `Your request for ${fullName(scout)} is waiting for approval.`,
        );
      }
    }
    for (const { userId } of scouts) {
      // Starts unapproved; until that changes, a further request for the same scout is answered
      // with the 'waiting for approval' message.
      state.connections.push({ adultUserId: member.userId, userId, relationship: 'Parent', isApproved: false });
    }
    return {};
  }),

  route('POST', '/esb/persons/:personGuid/trainings', (call) => trainingsOf(call)?.courses ?? []),

  route('GET', '/esb/persons/v2/:personGuid/trainings/sgt', (call) => trainingsOf(call)?.safeguarding ?? {}),

  route('POST', '/core/api/passbook', (call) => {
    const { memberId, name, location, position } = bodyOf(call);
    if (!memberId || !name) refuse(400, 'Member id and name are required');
    const passbookId = `pass-${newId(call.state)}`;
    call.state.passes[passbookId] = {
      memberId: asText(memberId),
      name: asText(name),
      location: asText(location),
      position: asText(position),
      issued: day(0),
    };
    return { passbookId };
  }),

  openRoute('GET', '/core/api/passbook', ({ state, query }) => {
    // This route is open, so the pass id alone selects the card.
    const pass = state.passes[query.get('passbookId') ?? ''] ?? refuse(404, 'There is no such pass');
    // Number leaves nothing but a numeral or NaN in the markup, whatever text was stored as the
    // member id.
    return page(`Membership card of ${pass.name}`, `<p>Member ${Number(pass.memberId)}</p>`);
  }),
];
