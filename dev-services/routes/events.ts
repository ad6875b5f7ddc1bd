/*
 * Shows events to the people concerned and records their answers and attendance, along with two
 * summaries for a youth: event statistics and time in leadership positions. Answers and attendance
 * are stored on the invitees inside each event, so the update route changes them there, and both
 * the event list and the statistics read them back. An invitee's attended and rsvp can be null as
 * well as true or false, and null means that nothing has been recorded yet. Events point to their
 * unit by organizationGuid, while requests name it by the unit's id, so state.organizations
 * translates between them.
 */
import { ranksCatalogue } from 'catalogue/index';

import { asFields, asFlag, asList, asNumber, asText } from '../http/fields';
import { bodyOf, route } from '../http/router';
import { refuse } from '../http/service-error';
import { today } from '../seed/dates';
import type { Event, Invitee } from '../seed/events';
import type { Member } from '../seed/members';
import { findCharge, findMember, fullName, scoutsOf } from '../state/people';
import { pictureOf } from '../state/profile';
import type { ServiceState } from '../state/service-state';

/**
 * The empty text stands for no answer. It is also what a code outside this list is turned into
 * when an answer is saved.
 */
const ANSWERS: readonly Invitee['rsvpCode'][] = ['accepted', 'rejected', 'maybe', ''];
/**
 * Positions in which youth may take attendance: senior patrol leader, assistant senior patrol leader, troop guide, scribe
 * and webmaster.
 */
const ATTENDANCE_POSITIONS = new Set([3, 4, 8, 15, 20]);

/**
 * Converts the id first, so both the text of a path and a value from a body can be passed.
 */
const findEvent = (state: ServiceState, id: unknown): Event =>
  state.events.find((event) => event.id === asNumber(id)) ?? refuse(404, 'There is no such event');

/**
 * Unit and position must come from the same membership: a youth who is scribe in one unit may not
 * take attendance for another. For adults, membership of the unit is enough.
 */
const takesAttendance = (member: Member, event: Event): boolean =>
  member.memberships.some(
    ({ organizationGuid, positionId }) =>
      organizationGuid === event.organizationGuid && (member.isAdult || ATTENDANCE_POSITIONS.has(positionId)),
  );

/**
 * Follows the order of the ids, not that of the invitees. An id that is not invited, or has no
 * member, yields an empty list and so disappears from the result. Attendance not yet recorded is
 * shown as false here.
 */
const invited = (state: ServiceState, event: Event, ids: readonly number[], origin: string) =>
  ids.flatMap((id) => {
    const invitee = event.invitees.find(({ userId }) => userId === id);
    const member = state.members[id];
    return invitee && member
      ? [
          {
            ...invitee,
            attended: invitee.attended === true,
            fullName: fullName(member),
            profileImage: pictureOf(member, origin),
            isAdult: member.isAdult,
          },
        ]
      : [];
  });

const shown = (state: ServiceState, event: Event, ids: readonly number[], origin: string) => {
  // Takes these fields out so that the spread below does not send them. Above all, the full list
  // of invitees stays behind, and only the people asked for appear in invitedUsers.
  const { organizerUserId, asksForAnswer, organizationGuid, invitees, ...fields } = event;
  const organizer = state.members[organizerUserId];
  const unit = state.organizations[organizationGuid];
  return {
    ...fields,
    firstName: organizer?.firstName ?? '',
    lastName: organizer?.lastName ?? '',
    rsvp: asksForAnswer,
    units: unit ? [unit.id] : [],
    showDLEventsDens: event.dens,
    isAdvancementMeeting: event.linkedAdvancements.length > 0,
    invitedUsers: invited(state, event, ids, origin),
  };
};

export const eventRoutes = [
  route('POST', '/esb/advancements/events', (call) => {
    const { state, member, origin } = call;
    const { unitId, invitedUserId, fromDate, toDate } = bodyOf(call);
    // Converts before removing duplicates, so "7" and 7 become one id and the person is listed
    // once per event.
    const ids = [...new Set(asList(invitedUserId).map(asNumber))];
    // Youth must pass findCharge for this caller, while adults are only looked up.
    for (const id of ids) if (!findMember(state, id).isAdult) findCharge(state, member, id);
    // Dates are compared as text, which follows the calendar for the form YYYY-MM-DD. Cutting off
    // the time makes the last day count: 2024-05-10T18:00 becomes 2024-05-10 and fits a toDate of
    // 2024-05-10, whereas the longer text would sort after it.
    return state.events
      .filter(
        (event) =>
          event.invitees.some(({ userId }) => ids.includes(userId)) &&
          (unitId === undefined || state.organizations[event.organizationGuid]?.id === asNumber(unitId)) &&
          event.startDate.slice(0, 10) >= asText(fromDate) &&
          (!toDate || event.startDate.slice(0, 10) <= asText(toDate)),
      )
      .map((event) => shown(state, event, ids, origin));
  }),

  route('GET', '/esb/advancements/events/:eventId/invitees', ({ state, member: caller, params, origin }) => {
    const event = findEvent(state, params.eventId);
    // The list is open if the caller or one of their scouts is invited or belongs to the event's
    // unit.
    const family = [caller, ...scoutsOf(state, caller)];
    const isInvolved = family.some(
      ({ userId, memberships }) =>
        event.invitees.some((invitee) => invitee.userId === userId) ||
        memberships.some(({ organizationGuid }) => organizationGuid === event.organizationGuid),
    );
    if (!isInvolved) refuse(403, 'You may not see who is invited');
    // Invitees without a member are left out. The canTakeAttendance flag describes the person in
    // the row, not the caller.
    return event.invitees.flatMap(({ userId, attended, rsvp, rsvpCode }) => {
      const member = state.members[userId];
      return member
        ? [
            {
              userId,
              firstName: member.firstName,
              lastName: member.lastName,
              profileImage: pictureOf(member, origin),
              gender: member.gender,
              isAdult: member.isAdult,
              attended,
              rsvp,
              rsvpCode,
              canTakeAttendance: takesAttendance(member, event),
            },
          ]
        : [];
    });
  }),

  route('PUT', '/esb/advancements/v2/events/:eventId/invitees', (call) => {
    const { state, member } = call;
    const event = findEvent(state, call.params.eventId);
    // The first pass only finds the invitees and checks the rights. A change with attended needs
    // the right to take attendance, and one without it goes through findCharge.
    const changes = asList(bodyOf(call).users)
      .map(asFields)
      .map((sent) => {
        const invitee = event.invitees.find(({ userId }) => userId === asNumber(sent.userId)) ?? refuse(404, 'This person is not invited');
        if (sent.attended !== undefined && !takesAttendance(member, event)) refuse(403, 'You may not take attendance');
        if (sent.attended === undefined) findCharge(state, member, sent.userId);
        return { invitee, sent };
      });
    // Saves nothing unless all changes are allowed.
    for (const { invitee, sent } of changes) {
      // An absent field leaves the stored value alone, while null clears it.
      if (sent.attended !== undefined) invitee.attended = sent.attended === null ? null : asFlag(sent.attended);
      if (sent.rsvp !== undefined) invitee.rsvp = sent.rsvp === null || sent.rsvp === '' ? null : asFlag(sent.rsvp);
      // A code that was sent wins over one derived from the answer. The derivation reads
      // invitee.rsvp, so it has to follow the line that updates it: true gives accepted, false
      // gives rejected, and a cleared answer ends up as the empty code.
      const code = sent.rsvpCode ?? (invitee.rsvp === true ? 'accepted' : invitee.rsvp === false ? 'rejected' : undefined);
      // A change of attendance alone must not touch the code, hence the condition.
      if (sent.rsvp !== undefined || sent.rsvpCode !== undefined) invitee.rsvpCode = ANSWERS.find((answer) => answer === code) ?? '';
    }
    return {};
  }),

  route('GET', '/esb/advancements/events/users/:userId/statistics', ({ state, member, params, query }) => {
    const { userId } = findCharge(state, member, params.userId);
    // Without an endDate the range stops today, so events still to come do not count.
    const mine = state.events.filter(
      (event) =>
        (!query.get('unitId') || String(state.organizations[event.organizationGuid]?.id) === query.get('unitId')) &&
        event.startDate.slice(0, 10) >= (query.get('startDate') ?? '') &&
        event.startDate.slice(0, 10) <= (query.get('endDate') ?? today()),
    );
    // An event counts once attendance is recorded or the invitation is declined. Those with
    // neither stay out of both shares.
    const answers = mine.flatMap(({ invitees }) =>
      invitees.filter((invitee) => invitee.userId === userId && (invitee.attended !== null || invitee.rsvp === false)),
    );
    const attended = answers.filter((invitee) => invitee.attended).length;
    // The results are fractions from 0 to 1. With three events attended and one declined they are
    // 0.75 and 0.25, and with nothing to count both are 0 instead of a division by zero.
    const share = (count: number) => (answers.length > 0 ? count / answers.length : 0);
    return { percentageOfEventsAttended: share(attended), percentageOfEventsMissedDeclined: share(answers.length - attended) };
  }),

  route('POST', '/esb/advancements/v2/recordCatchUpWorkCompletion', (call) => {
    const { eventId, userId } = bodyOf(call);
    const youth = findCharge(call.state, call.member, userId);
    // A youth who is not invited gets a normal response saying so, not a refusal.
    const invitee = findEvent(call.state, eventId).invitees.find((known) => known.userId === youth.userId);
    if (invitee) invitee.isAdvancementUpdated = true;
    return { userId: youth.userId, advancementUpdateStatus: invitee ? 'Success' : 'Not invited' };
  }),

  route('GET', '/kestrel/wp-json/trv/v1/meeting/:meetingId', ({ state, params, origin }) => {
    const plan = state.meetingPlans[params.meetingId] ?? refuse(404, 'There is no such meeting plan');
    // Replacing the placeholder in the JSON text reaches it at whatever depth it stands. Parsing
    // then yields a new object, so the stored plan keeps its placeholders for requests from
    // another origin.
    return JSON.parse(JSON.stringify(plan).replaceAll('{pictures}', `${origin}/pictures`)) as unknown;
  }),

  route('GET', '/esb/advancements/youth/:userId/leadershipPositionHistory', ({ state, member, params, origin }) => {
    const { userId } = findCharge(state, member, params.userId);
    return state.leadership
      .filter((term) => term.userId === userId)
      .flatMap(({ ranks, userId: _, ...term }) =>
        ranks.map(({ rankId, from }, index) => {
          const nextFrom = ranks[index + 1]?.from;
          // Divides milliseconds by the length of a day. For ranks from 1 and 11 January in a term
          // ending on 20 January, the first row has 10 days. The second has 9 plus 1, because the
          // final day counts too, and together they cover all 20 days.
          const days = (Date.parse(nextFrom ?? term.endDate ?? today()) - Date.parse(from)) / 86_400_000;
          return {
            ...term,
            rankId,
            rank: ranksCatalogue().find(({ id }) => id === rankId)?.name ?? '',
            image: null,
            positionImageUrl200: `${origin}/pictures/images/positions/${term.positionId}_200.png`,
            // The day on which a new rank starts counts for the new rank.
            numberOfDaysInPosition: nextFrom ? days : days + 1,
          };
        }),
      );
  }),
];
