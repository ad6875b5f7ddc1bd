/*
 * Maps the type of each calendar action to its payload, from which the events reducer types its
 * handlers. Most operations have a request, a success and a failure action, tied together by the
 * id of the member, event or meeting they carry.
 */
import type { ActionError } from 'app/services/http-errors';
import type { Answer, EventId, EventRow, EventStatistics, Invitee, LocalEvent, MeetingContent } from './types';

type Id = string | number | null | undefined;

/** The fields of each calendar action, apart from its type. */
export interface EventActions {
  /**
   * The reducer compares this id with the owner of the current rows, to decide whether they may
   * stay during loading.
   */
  GET_CALENDAR_EVENT: { userId: Id };
  GET_CALENDAR_EVENT_SUCCESS: { userId: Id; events: EventRow[] };
  GET_CALENDAR_EVENT_FAILURE: { userId: Id; error: ActionError };
  GET_MY_SCOUTS_EVENT: { userId: Id };
  GET_MY_SCOUTS_EVENT_SUCCESS: { userId: Id; events: EventRow[] };
  GET_MY_SCOUTS_EVENT_FAILURE: { userId: Id; error: ActionError };
  /**
   * Ends the loading in the same way as a failure, and also needs an error.
   */
  GET_MY_SCOUTS_EVENT_CANCELED: { userId: Id; error: ActionError };
  /**
   * Replaces the events without changing the loading flag, unlike the GET action.
   */
  LOAD_CALENDAR_EVENT_SUCCESS: { userId: Id; events: EventRow[] };
  LOAD_CALENDAR_EVENT_FAILURE: { error: ActionError };
  GET_EVENT_STATISTICS: { userId: Id };
  GET_EVENT_STATISTICS_SUCCESS: { userId: Id; statistics: EventStatistics };
  GET_EVENT_STATISTICS_FAILURE: { error: ActionError };
  LOAD_EVENT_STATISTICS_SUCCESS: { userId: Id; statistics: EventStatistics };
  LOAD_EVENT_STATISTICS_FAILURE: { error: ActionError };
  GET_EVENT_INVITEES: { eventId: EventId };
  /** `viewedUserId` counts for rows without an invited member. */
  GET_EVENT_INVITEES_SUCCESS: { eventId: EventId; invitees: Invitee[]; viewedUserId?: Id };
  GET_EVENT_INVITEES_FAILURE: { eventId: EventId; error: ActionError };
  UPDATE_EVENT_INVITEES: { eventId: EventId };
  /** `users` are the saved marks. `invitees` is the whole list, in case the device has none yet. */
  UPDATE_EVENT_INVITEES_SUCCESS: { eventId: EventId; users: Pick<Invitee, 'userId' | 'attended'>[]; invitees: Invitee[] };
  UPDATE_EVENT_INVITEES_FAILURE: { eventId: EventId; error: ActionError };
  UPDATE_EVENT_RSVP: { eventId: EventId };
  /**
   * Event and member together find the row to change, because an event can have a row for more
   * than one member.
   */
  UPDATE_EVENT_RSVP_SUCCESS: { eventId: EventId; userId: number; rsvp: Answer; rsvpCode: string };
  UPDATE_EVENT_RSVP_FAILURE: { eventId: EventId; error: ActionError };
  GET_MEETING_DETAILS: { meetingId: EventId };
  GET_MEETING_DETAILS_SUCCESS: { meetingId: EventId; content: MeetingContent };
  /**
   * The error is stored under the meeting's id, beside any content that was read earlier.
   */
  GET_MEETING_DETAILS_FAILURE: { meetingId: EventId; error: ActionError };
  UPDATE_EVENT_ADVANCEMENT: { eventId: EventId };
  UPDATE_EVENT_ADVANCEMENT_SUCCESS: { eventId: EventId; userId: number };
  UPDATE_EVENT_ADVANCEMENT_FAILURE: { eventId: EventId; error: ActionError };
  CLEAR_EVENT_ADVANCEMENT_ERROR: { eventId: EventId };
  /**
   * The event joins the current list, so it needs no member id.
   */
  ADD_NEW_EVENT_SUCCESS: { event: LocalEvent };
}
