/*
 * Serves the log of activities: searching, adding, changing and deleting them, registering scouts
 * with their values, and summing those values toward goals. Everything lives in the shared service
 * state, and the handlers change its objects in place. Handlers that touch a scout's data pass the
 * scout through findCharge, which refuses callers who are not in charge of that scout. Sent fields
 * are laid over an activity first and checked afterwards, and a new activity joins the state only
 * once its participants are accepted. Answers that contain activities go through a copy that adds
 * the names of the value types.
 */
import { asFields, asFlag, asList, asNumber, asText, type Fields } from '../http/fields';
import { bodyOf, route, type MemberCall } from '../http/router';
import { refuse, ServiceError } from '../http/service-error';
import type { Activity, ActivityValue } from '../seed/activities';
import type { Member } from '../seed/members';
import { findCharge, fullName } from '../state/people';
import { newId, type ServiceState } from '../state/service-state';

/**
 * Several numbers share a name or differ only in case, such as 2 and 9 or 1 and 10. Sums therefore
 * go by the number, not the name. A number without an entry, such as 8, is shown with an empty
 * name.
 */
const VALUE_NAMES: Readonly<Record<number, string>> = {
  1: 'hours',
  2: 'days',
  3: 'nights',
  4: 'frostPoints',
  5: 'miles',
  6: 'lowestPoint',
  7: 'highestPoint',
  9: 'days',
  10: 'Hours',
};
/** State codes in the order of the numbers that service projects use. */
const STATE_CODES =
  'AA AE AK AL AP AR AS AZ CA CO CT DC DE FL FM GA GU HI IA ID IL IN KS KY LA MA MD ME MH MI MN MO MP MS MT NC ND NE NH NJ NM NV NY OH OK OR PA PR PW RI SC SD TN TT TX UT VA VI VT WA WI WV WY'.split(
    ' ',
  );
/**
 * Only these codes are stored with their name: 'CA' becomes 'CA-CALIFORNIA', while 'WA' stays
 * 'WA'.
 */
const STATE_NAMES: Readonly<Record<string, string>> = { CA: 'CALIFORNIA', NV: 'NEVADA', OR: 'OREGON', TX: 'TEXAS' };

const stateText = (code: string): string => (STATE_NAMES[code] ? `${code}-${STATE_NAMES[code]}` : code);

/**
 * Copies each level that it extends, so the type names appear in the answer but are not written
 * into the state.
 */
const shown = (activity: Activity) => ({
  ...activity,
  registeredYouths: activity.registeredYouths.map((participant) => ({
    ...participant,
    activityValues: participant.activityValues.map((value) => ({
      ...value,
      activityValueType: VALUE_NAMES[value.activityValueTypeId] ?? '',
    })),
  })),
});

/**
 * The id from the path is text, so the stored number is turned into text for the comparison.
 * refuse doesn't return, which lets the result be typed as an Activity.
 */
const findActivity = (state: ServiceState, id: string): Activity =>
  state.activities.find((activity) => String(activity.id) === id) ?? refuse(404, 'There is no such activity');

/**
 * Finds an activity if the caller may change it: all its scouts must be the caller's own children or in the caller's unit.
 */
const chargedActivity = ({ state, member, params }: MemberCall<'activityId'>): Activity => {
  const activity = findActivity(state, params.activityId);
  // Called just for its refusal: a single scout outside the caller's charge stops the whole
  // change.
  for (const { userId } of activity.registeredYouths) findCharge(state, member, userId);
  return activity;
};

const TEXTS = [
  'name',
  'description',
  'startDateTime',
  'endDateTime',
  'location',
  'addressLine1',
  'addressLine2',
  'city',
  'zip5',
  'zip4',
  'benefitGroup',
] as const;

/**
 * Touches only what was sent, so the same function fills a new activity and applies a partial
 * change. It checks nothing, and callers must run checkTimes afterwards.
 */
const lay = (activity: Activity, sent: Fields): void => {
  // An omitted field keeps its value, while an explicit null clears it.
  for (const field of TEXTS)
    if (sent[field] !== undefined) Object.assign(activity, { [field]: sent[field] === null ? null : asText(sent[field]) });
  if (sent.activityTypeId !== undefined) activity.activityTypeId = asNumber(sent.activityTypeId);
  // Zero is turned into null, which stands for no category. The camp below follows the same rule.
  if (sent.categoryId !== undefined) activity.categoryId = asNumber(sent.categoryId) || null;
  if (sent.campId !== undefined) activity.campId = asNumber(sent.campId) || null;
  if (sent.isPersonalActivity !== undefined) activity.isPersonalActivity = asFlag(sent.isPersonalActivity);
  if (sent.isEveryChildOrg !== undefined) activity.isEveryChildOrg = asFlag(sent.isEveryChildOrg);
  if (sent.state !== undefined) activity.state = stateText(asText(sent.state));
  // The ids count from 1, hence the subtraction: 9 picks index 8, 'CA', and is stored as
  // 'CA-CALIFORNIA'. A number outside the list gives an empty state. This comes after the plain
  // state field, so the id wins when both are sent.
  if (sent.orrinStateId !== undefined) activity.state = stateText(STATE_CODES[asNumber(sent.orrinStateId) - 1] ?? '');
};

/**
 * Each value gets an id of its own, by which it can later be changed or deleted without naming the
 * scout.
 */
const newValue = (state: ServiceState, sent: Fields): ActivityValue => ({
  id: newId(state),
  activityValueTypeId: asNumber(sent.activityValueTypeId),
  activityValue: asNumber(sent.activityValue),
  note: asText(sent.note),
});

const refuseValues = (message: string): never => refuse(422, message);

const checkTimes = (activity: Activity): void => {
  if (!activity.name) refuseValues('Name is required');
  // Date.parse gives NaN for an empty or unreadable text, so the empty defaults of a new activity
  // are caught here.
  if (!Date.parse(activity.startDateTime) || !Date.parse(activity.endDateTime)) refuseValues('Start and end date are required');
  // The times are compared as text, which matches their order in time as long as both use the same
  // ISO form. An equal start and end is allowed.
  if (activity.endDateTime < activity.startDateTime) refuseValues('The end lies before the start');
};

const addParticipants = (state: ServiceState, caller: Member, activity: Activity, sent: unknown) =>
  asList(sent)
    .map(asFields)
    .flatMap((youth) => {
      // The caller's right to the scout is checked before anything is added for that scout. The id
      // of the member found is used from here on, not the one that was sent.
      const { userId } = findCharge(state, caller, youth.userId);
      // A scout who is already registered gets the new values added to the existing entry, so
      // nobody appears twice in one activity.
      let participant = activity.registeredYouths.find((known) => known.userId === userId);
      if (!participant) {
        participant = { userId, isApproved: false, isDeclined: false, activityValues: [] };
        activity.registeredYouths.push(participant);
      }
      const values = asList(youth.activityValues).map((value) => newValue(state, asFields(value)));
      participant.activityValues.push(...values);
      // Answers with one row per value, not per scout. A scout sent with two values gives two
      // rows, and one sent without values is registered but gives none.
      return values.map(({ id }) => ({ userId, updateStatus: 'Success', personDetailId: id }));
    });

/** Adds up one kind of value over a scout's activities of one type, without declined activities. */
const total = (state: ServiceState, userId: number, activityTypeId: number, valueTypeId: number): number =>
  state.activities
    .filter((activity) => activity.activityTypeId === activityTypeId)
    .flatMap(({ registeredYouths }) => registeredYouths.filter((youth) => youth.userId === userId && !youth.isDeclined))
    .flatMap(({ activityValues }) => activityValues.filter((value) => value.activityValueTypeId === valueTypeId))
    .reduce((sum, { activityValue }) => sum + activityValue, 0);

/**
 * A fraction that stops at 1: 5 of 20 nights gives 0.25, and 25 of 20 gives 1.
 */
const share = (reached: number, goal: number): number => Math.min(1, reached / goal);

export const activityRoutes = [
  route('GET', '/esb/advancements/v2/:userId/userActivitySummary', ({ state, member, params }) => {
    const scout = findCharge(state, member, params.userId);
    // The first number is the activity type and the second the value type, so sum(2, 3) adds up
    // the nights of type 2 activities. The counts are sent as text and the shares as numbers.
    const sum = (type: number, value: number) => total(state, scout.userId, type, value);
    return {
      memberId: scout.memberId,
      fullName: fullName(scout),
      campingLogs: {
        percentCompleteTowardGoal: share(sum(2, 3), 20),
        totalNumberOfNights: String(sum(2, 3)),
        totalNumberOfDays: String(sum(2, 2)),
      },
      hikingLogs: { percentCompleteTowardGoal: share(sum(3, 5), 100), totalNumberOfMiles: String(sum(3, 5)) },
      serviceLogs: { percentCompleteTowardGoal: share(sum(1, 1), 16), totalNumberOfHours: String(sum(1, 1)) },
      longCruiseLogs: { percentCompleteTowardGoal: share(sum(4, 9), 20), totalNumberOfDays: String(sum(4, 9)) },
    };
  }),

  route('POST', '/esb/advancements/v2/activities', (call) => {
    const { personGuid, hostOrganizationGuid, activityTypeId, startDate, endDate, includeActivities } = bodyOf(call);
    // With no match, person stays undefined. The search by participant then finds nothing, because
    // no userId equals undefined.
    const person = Object.values(call.state.members).find((member) => member.personGuid === personGuid);
    if (person) findCharge(call.state, call.member, person.userId);
    // The period is tested against the day on which an activity ends, with both limits included.
    // One that runs from 2024-07-01 to 2024-07-03 is found from a start date of 2024-07-03. The
    // limits are expected as bare days, since ten characters are compared with them as text.
    const found = call.state.activities.filter((activity) => {
      const isOfType = activityTypeId === undefined || activity.activityTypeId === asNumber(activityTypeId);
      const isInTime =
        (!startDate || activity.endDateTime.slice(0, 10) >= asText(startDate)) &&
        (!endDate || activity.endDateTime.slice(0, 10) <= asText(endDate));
      // A unit search takes the unit's shared activities and leaves personal ones out. Any other
      // search goes by participation, whether the activity is personal or not.
      const isMeant =
        includeActivities === 'unit'
          ? !activity.isPersonalActivity && activity.hostOrganizationGuid === hostOrganizationGuid
          : activity.registeredYouths.some(({ userId }) => userId === person?.userId);
      return isOfType && isInTime && isMeant;
    });
    const perPage = Number(call.query.get('perPage')) || 99;
    // Pages count from 1, so page 2 with 10 per page starts at index 10. A missing or zero page or
    // size falls back to page 1 and 99 entries.
    const from = ((Number(call.query.get('page')) || 1) - 1) * perPage;
    return { activities: found.slice(from, from + perPage).map(shown) };
  }),

  route('POST', '/esb/advancements/v2/activities/add', (call) => {
    const { state, member } = call;
    const body = bodyOf(call);
    if (asList(body.registeredYouths).length === 0) refuseValues('A participant is required');
    // Starts with empty defaults, which lay then overwrites. An empty name or date left over is
    // what checkTimes refuses.
    const activity: Activity = {
      id: newId(state),
      name: '',
      activityTypeId: 0,
      categoryId: null,
      isPersonalActivity: true,
      isEveryChildOrg: false,
      description: '',
      startDateTime: '',
      endDateTime: '',
      campId: null,
      location: null,
      addressLine1: null,
      addressLine2: null,
      city: null,
      state: null,
      zip5: null,
      zip4: null,
      benefitGroup: null,
      hostOrganizationGuid: asText(body.hostOrganizationGuid) || asText(body.organizationGuid),
      registeredYouths: [],
    };
    lay(activity, body);
    checkTimes(activity);
    const rows = addParticipants(state, member, activity, body.registeredYouths);
    // Comes after the participants on purpose: if one of them is refused, the activity never
    // enters the state.
    state.activities.push(activity);
    const [participant] = activity.registeredYouths;
    const scout = participant && state.members[participant.userId];
    // Type 5 is linked to a scout as the project, and only to the first participant. The deletion
    // below undoes this link.
    if (scout && activity.activityTypeId === 5) scout.zenithProjectNumber = activity.id;
    return { activityId: activity.id, activityYouths: rows.map(({ personDetailId }) => personDetailId) };
  }),

  route('PUT', '/esb/advancements/v2/activities/:activityId', (call) => {
    const activity = chargedActivity(call);
    // The change is tried on a copy, so a refusal by checkTimes leaves the stored activity as it
    // was. Afterwards the values are copied back into the same object, which keeps other
    // references to it valid. The copy is shallow and shares the participants, which lay doesn't
    // touch.
    const changed = { ...activity };
    lay(changed, bodyOf(call));
    checkTimes(changed);
    return shown(Object.assign(activity, changed));
  }),

  route('DELETE', '/esb/advancements/v2/activities/:activityId', (call) => {
    const activity = chargedActivity(call);
    call.state.activities = call.state.activities.filter((other) => other !== activity);
    // Clears the link from members whose project this was, so that no number points to a deleted
    // activity.
    for (const member of Object.values(call.state.members))
      if (member.zenithProjectNumber === activity.id) member.zenithProjectNumber = null;
    return {};
  }),

  route('GET', '/esb/advancements/activities/:activityId', (call) => {
    const activity = findActivity(call.state, call.params.activityId);
    // Only a personal activity needs the check of all its participants before it is shown.
    return shown(activity.isPersonalActivity ? chargedActivity(call) : activity);
  }),

  route('POST', '/esb/advancements/v2/activities/:activityId/registeredParticipants/add', ({ state, member, params, body }) =>
    addParticipants(state, member, findActivity(state, params.activityId), body),
  ),

  route('PUT', '/esb/advancements/activities/:activityId/registeredParticipants', (call) => {
    const activity = findActivity(call.state, call.params.activityId);
    for (const sent of asList(call.body).map(asFields)) {
      const { userId } = findCharge(call.state, call.member, sent.userId);
      const participant = activity.registeredYouths.find((youth) => youth.userId === userId) ?? refuse(404, 'The scout is not registered');
      if (sent.isDeclined !== undefined) participant.isDeclined = asFlag(sent.isDeclined);
      for (const value of asList(sent.activityValues).map(asFields)) {
        // Values are matched by id within this scout's entry, and unknown ids are passed over. An
        // omitted note is kept, but the number is replaced in any case, so it has to be sent.
        const known = participant.activityValues.find(({ id }) => id === asNumber(value.id));
        if (known)
          Object.assign(known, {
            activityValue: asNumber(value.activityValue),
            note: value.note === undefined ? known.note : asText(value.note),
          });
      }
    }
    return {};
  }),

  route('PUT', '/esb/advancements/activities/:activityId/registeredParticipants/:valueId', (call) => {
    const { value } = findValue(call);
    const sent = bodyOf(call);
    // A missing or zero type keeps the old one. The number itself has no such fallback.
    Object.assign(value, {
      activityValue: asNumber(sent.activityValue),
      activityValueTypeId: asNumber(sent.activityValueTypeId) || value.activityValueTypeId,
    });
    return {};
  }),

  route('DELETE', '/esb/advancements/activities/:activityId/registeredParticipants/:valueId', (call) => {
    const { activity, participant, value } = findValue(call);
    participant.activityValues = participant.activityValues.filter((other) => other !== value);
    // Removing the last value also takes the scout off the activity.
    if (participant.activityValues.length === 0)
      activity.registeredYouths = activity.registeredYouths.filter((other) => other !== participant);
    return {};
  }),

  route('POST', '/esb/organizations/camps/search', (call) => {
    const { name, id } = bodyOf(call);
    // The closing '%' of a wildcard search is dropped and the rest is matched as a prefix,
    // ignoring case: 'Pine%' finds names that start with 'pine'.
    const start = asText(name).replace(/%$/, '').toLowerCase();
    // An empty prefix would match every camp, so a search needs at least one letter or an id. When
    // both are sent, the id decides.
    if (!start && id === undefined) throw new ServiceError(400, 'A name or an id is required');
    return call.state.camps.filter((camp) => (id === undefined ? camp.campName.toLowerCase().startsWith(start) : camp.id === asNumber(id)));
  }),
];

/**
 * Being a const, this exists only after the route list above has been built. That works because
 * the handlers call it when a request arrives, not while the module loads.
 */
const findValue = ({ state, member, params }: MemberCall<'activityId' | 'valueId'>) => {
  const activity = findActivity(state, params.activityId);
  for (const participant of activity.registeredYouths) {
    // The path names no scout, so the participants are searched until one owns the value. The
    // right to change it is then checked for that owner.
    const value = participant.activityValues.find(({ id }) => String(id) === params.valueId);
    if (value) {
      findCharge(state, member, participant.userId);
      return { activity, participant, value };
    }
  }
  return refuse(404, 'There is no such value');
};
