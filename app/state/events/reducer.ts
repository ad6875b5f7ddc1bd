/*
 * Keeps the calendar's events together with the progress of the requests about them. Attendance,
 * meeting and advancement have a record for each event or meeting id, while the event list,
 * statistics and answers to invitations have one status each. A request action sets the loading
 * flag, and its success or failure clears it. Saved attendance, answers and advancement are also
 * copied into the event rows, so that the list agrees with the details without being read again.
 */
import { errorCode, type ActionError } from 'app/services/http-errors';
import { digestReducerObject } from '../reducer-tables';
import type { ActionWith } from '../types';
import type { EventActions } from './actions';
import type { EventId, EventRow, EventsState, Invitee, LocalEvent } from './types';

/**
 * Gives each handler the payload of its own action type. A type may go without a handler.
 */
type Handlers = {
  [Type in keyof EventActions]?: (state: EventsState, action: ActionWith<EventActions[Type]>) => EventsState;
};

export const initialState: EventsState = { attendance: {}, rsvp: {}, statistics: {}, data: [], meeting: {}, advancement: {} };

const codeOf = (error: ActionError): string => String(errorCode(error));

/** Removes another member's events at once. The same member's events stay until the new ones have arrived. */
const start = (state: EventsState, { userId }: EventActions['GET_CALENDAR_EVENT']): EventsState => ({
  ...state,
  data: userId === state.userId ? (state.data ?? []) : [],
  error: null,
  userId: null,
  loading: true,
});
/**
 * Names the owner of the rows again, which start had set to null. The next start compares its
 * member with this one.
 */
const receive = (state: EventsState, { events, userId }: EventActions['GET_CALENDAR_EVENT_SUCCESS']): EventsState => ({
  ...state,
  data: events,
  userId: userId as string,
  loading: false,
});
/**
 * Keeps the rows that start left, so a failed refresh for the same member still has events to
 * show.
 */
const fail = (state: EventsState, { error }: { error: ActionError }): EventsState => ({
  ...state,
  error: codeOf(error),
  loading: false,
});

/**
 * The parts that hold one record per id. Statistics and rsvp have a different shape, so change
 * can't update them.
 */
type Part = 'attendance' | 'meeting' | 'advancement';

/** Merges the fields into one record of a part. The record may be new. */
const change = <Key extends Part>(
  state: EventsState,
  part: Key,
  id: EventId,
  fields: NonNullable<EventsState[Key]>[EventId],
): EventsState => ({ ...state, [part]: { ...state[part], [id]: { ...state[part]?.[id], ...fields } } });

/**
 * Matches both ids, because the same event can be listed once for each invited member. Events
 * without an invitedUser never match.
 */
const isRowOf =
  (eventId: EventId, userId: number) =>
  (row: EventRow | LocalEvent): row is EventRow =>
    row.id === eventId && 'invitedUser' in row && row.invitedUser?.userId === userId;

/** Changes the first row that matches. Returns the same list if none does. */
const changeRow = <Row>(rows: Row[] | undefined, passes: (row: Row) => boolean, fields: Partial<Row>): Row[] | undefined => {
  // A missing list counts as one without a match and comes back as undefined.
  const place = rows?.findIndex(passes) ?? -1;
  return place < 0 ? rows : rows?.map((row, index) => (index === place ? { ...row, ...fields } : row));
};

/** Marks each member's rows with that member's own attendance. Members who aren't on the list keep their mark. */
const withAttendance = (state: EventsState, eventId: EventId, invitees: Invitee[], viewedUserId: unknown): EventsState => {
  // Anything but true, such as a missing mark, counts as not attended.
  const marks = new Map(invitees.map(({ userId, attended }) => [userId, attended === true]));
  return {
    ...state,
    data: state.data?.map((row) => {
      // Events with a createdBy field are left alone.
      if (row.id !== eventId || 'createdBy' in row) return row;
      // A row with an invited member takes that member's mark, or undefined if the member isn't on
      // the list. A row without one belongs to the viewed member and falls back to false. If the
      // list marks just member 12 as attended, a row of member 12 becomes true, a row of member 30
      // stays as it is, and a row without a member becomes true only if 12 is being viewed.
      const isAttended = row.invitedUser ? marks.get(row.invitedUser.userId) : (marks.get(Number(viewedUserId)) ?? false);
      // Returns the same row object when the mark doesn't change, so that comparisons by reference
      // still hold.
      return isAttended === undefined || isAttended === row.isAttended ? row : { ...row, isAttended };
    }),
  };
};

/**
 * Serves both reading and saving. The list from an earlier reading stays in the record meanwhile.
 */
const askInvitees = (state: EventsState, { eventId }: { eventId: EventId }): EventsState =>
  change(state, 'attendance', eventId, { error: null, loading: true });
const receiveInvitees = (
  state: EventsState,
  { eventId, invitees, viewedUserId }: EventActions['GET_EVENT_INVITEES_SUCCESS'],
): EventsState =>
  withAttendance(change(state, 'attendance', eventId, { data: invitees, loaded: true, loading: false }), eventId, invitees, viewedUserId);
/** Changes only the saved marks, because another leader may have made the others since this leader read the list. */
const receiveMarks = (state: EventsState, { eventId, users, invitees }: EventActions['UPDATE_EVENT_INVITEES_SUCCESS']): EventsState => {
  let { data } = state;
  // Prefers the list in the state, and uses the one from the action if none was read for this
  // event.
  let list: Invitee[] | undefined = state.attendance?.[eventId]?.data ?? invitees;
  for (const { userId, attended } of users) {
    data = changeRow(data, isRowOf(eventId, userId), { isAttended: attended === true });
    list = changeRow(list, (invitee) => invitee.userId === userId, { attended });
  }
  // The changed rows must come after the spread, because change copies the old ones from the
  // state.
  return { ...change(state, 'attendance', eventId, { data: list, loaded: true, loading: false }), data };
};
/**
 * Leaves data and loaded alone, so an earlier list remains usable.
 */
const failInvitees = (state: EventsState, { eventId, error }: EventActions['GET_EVENT_INVITEES_FAILURE']): EventsState =>
  change(state, 'attendance', eventId, { loading: false, error: codeOf(error) });

const handlers: Handlers = {
  GET_CALENDAR_EVENT: start,
  GET_CALENDAR_EVENT_SUCCESS: receive,
  GET_CALENDAR_EVENT_FAILURE: fail,
  GET_MY_SCOUTS_EVENT: start,
  GET_MY_SCOUTS_EVENT_SUCCESS: receive,
  GET_MY_SCOUTS_EVENT_FAILURE: fail,
  GET_MY_SCOUTS_EVENT_CANCELED: fail,
  // Doesn't touch the loading flag, so a request under way still counts as loading.
  LOAD_CALENDAR_EVENT_SUCCESS: (state, { events, userId }) => ({ ...state, data: events, error: null, userId: userId as string }),

  // Follows the same rule as start: figures of another member go at once, those of the same member
  // stay until new ones arrive.
  GET_EVENT_STATISTICS: (state, { userId }) => ({
    ...state,
    statistics: {
      ...state.statistics,
      ...(userId !== state.statistics?.userId && { data: {} }),
      error: null,
      userId: null,
      loading: true,
    },
  }),
  GET_EVENT_STATISTICS_SUCCESS: (state, { statistics, userId }) => ({
    ...state,
    statistics: { ...state.statistics, data: statistics, userId: userId as string, loading: false },
  }),
  GET_EVENT_STATISTICS_FAILURE: (state, { error }) => ({
    ...state,
    statistics: { ...state.statistics, loading: false, error: codeOf(error) },
  }),
  LOAD_EVENT_STATISTICS_SUCCESS: (state, { statistics, userId }) => ({
    ...state,
    statistics: { ...state.statistics, data: statistics, userId: userId as string, error: null },
  }),

  GET_EVENT_INVITEES: askInvitees,
  GET_EVENT_INVITEES_SUCCESS: receiveInvitees,
  GET_EVENT_INVITEES_FAILURE: failInvitees,
  UPDATE_EVENT_INVITEES: askInvitees,
  UPDATE_EVENT_INVITEES_SUCCESS: receiveMarks,
  UPDATE_EVENT_INVITEES_FAILURE: failInvitees,

  // There is one record for all answers; eventId tells which event the latest one is for.
  UPDATE_EVENT_RSVP: (state, { eventId }) => ({ ...state, rsvp: { ...state.rsvp, error: null, eventId, loading: true } }),
  UPDATE_EVENT_RSVP_SUCCESS: (state, { eventId, userId, rsvp, rsvpCode }) => {
    const record = state.attendance?.[eventId];
    // Without a list for this event, or without this member on it, changeRow returns what it was
    // given. The comparison below then leaves attendance out, so no record without a list is
    // created.
    const invitees = changeRow(record?.data, (invitee) => invitee.userId === userId, { rsvp, rsvpCode });
    return {
      ...state,
      rsvp: { ...state.rsvp, loading: false },
      data: changeRow(state.data, isRowOf(eventId, userId), { userRsvp: rsvp, rsvpCode }),
      ...(invitees !== record?.data && { attendance: { ...state.attendance, [eventId]: { ...record, data: invitees } } }),
    };
  },
  UPDATE_EVENT_RSVP_FAILURE: (state, { error }) => ({
    ...state,
    rsvp: { ...state.rsvp, error: codeOf(error), loading: false },
  }),

  GET_MEETING_DETAILS: (state, { meetingId }) => change(state, 'meeting', meetingId, { error: null, loading: true }),
  GET_MEETING_DETAILS_SUCCESS: (state, { meetingId, content }) => {
    // Picks the fields to keep, so that the rest of the content stays out of the state.
    const { requirements, makeUpContent, name, adventure, denMeetingNumber } = content;
    const shown = { requirements, makeUpContent, name, adventure, denMeetingNumber };
    return change(state, 'meeting', meetingId, { ...shown, loaded: true, loading: false });
  },
  GET_MEETING_DETAILS_FAILURE: (state, { meetingId, error }) =>
    change(state, 'meeting', meetingId, { loading: false, error: codeOf(error) }),

  UPDATE_EVENT_ADVANCEMENT: (state, { eventId }) => change(state, 'advancement', eventId, { error: null, loading: true }),
  UPDATE_EVENT_ADVANCEMENT_SUCCESS: (state, { eventId, userId }) => {
    const isRow = isRowOf(eventId, userId);
    const row = state.data?.find(isRow);
    // The flag goes on both the row and its invited member. If no row matches, this is undefined
    // and changeRow leaves the list as it is.
    const invitedUser = row?.invitedUser && { ...row.invitedUser, isAdvancementUpdated: true };
    const next = change(state, 'advancement', eventId, { loading: false, success: true });
    return { ...next, data: changeRow(state.data, isRow, { isAdvancementUpdated: true, invitedUser }) };
  },
  // Stores the whole error, where the other failures store just its code as text.
  UPDATE_EVENT_ADVANCEMENT_FAILURE: (state, { eventId, error }) => change(state, 'advancement', eventId, { error, loading: false }),
  // Resets just the error; the other fields of the record stay.
  CLEAR_EVENT_ADVANCEMENT_ERROR: (state, { eventId }) => change(state, 'advancement', eventId, { error: false }),

  // Adds the event at the end, whatever its date, so the order of the list can't be relied on. The
  // next successful reading replaces the whole list.
  ADD_NEW_EVENT_SUCCESS: (state, { event }) => ({ ...state, data: [...(state.data ?? []), event], loading: false }),
};

export const eventsReducer = digestReducerObject<EventsState>(handlers, initialState);
