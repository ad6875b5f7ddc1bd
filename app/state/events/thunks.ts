/*
 * Thunks that carry events, invitations, attendance, statistics and meeting plans between the
 * service module and the store. Most of them take the member and the connection from the state,
 * dispatch a start action, call the service, and finish with a success or failure action, so
 * callers learn of errors from the state or the returned value instead of a rejection. Calendar
 * reads fall back to the stored copy when the screen is empty, and they go through readAfterSaves,
 * which the saves of answers and attendance also affect. Confirmed changes go to the store first
 * and then, in the background, to the stored family calendar.
 */
import type { ActionError } from 'app/services/http-errors';
import type { ActionOf } from '../action-types';
import { readAfterSaves } from '../offline/fresh-reads';
import { saveInTurn } from '../offline/save-turns';
import type { AppDispatch, AppThunk, RootState } from '../types';
import type { EventActions } from './actions';
import * as service from './service';
import { buildEventRows } from './transforms';
import type { Answer, AnswerCode, EventId, EventRow, EventStatistics, Invitee, LocalEvent } from './types';

type UserId = string | number;
type EventAction = ActionOf<keyof EventActions>;

/**
 * Gives failures found on the device the same shape as those of the service, so the reducer
 * handles both alike.
 */
const code = (message: string): ActionError => ({ message });

/** After a failed read, shows the stored calendar if there is nothing on the screen. */
const showStored = async (
  dispatch: AppDispatch,
  getState: () => RootState,
  userId: UserId | null,
  load: () => Promise<unknown>,
): Promise<void> => {
  // Rows on the screen stay as they are, because the stored copy may be older. An empty list
  // counts as nothing on the screen.
  if (getState().events.data?.length) return;
  try {
    // A stored value that isn't a list makes buildEventRows throw, which is treated like an empty
    // storage.
    const events = buildEventRows(await load());
    dispatch({ type: 'LOAD_CALENDAR_EVENT_SUCCESS', events, userId });
  } catch {
    // Nothing is stored. The caller then reports the failure.
  }
};

/**
 * Reads one member's events in one unit. The profile selected in the state wins over the userId
 * argument, but the unitId argument wins over the unit in the state.
 */
export const getEvents =
  (userId?: UserId, unitId?: UserId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    const member = user.selectedProfile ?? userId ?? '';
    const unit = unitId ?? user.unitId;
    dispatch({ type: 'GET_CALENDAR_EVENT', userId: member });
    // The stored calendar is shown before the failure is dispatched, so the failure is the last
    // action of the read and not followed by a success.
    const fail = async (error: ActionError) => {
      if (unit) await showStored(dispatch, getState, member, () => service.loadEvents(member, unit));
      dispatch({ type: 'GET_CALENDAR_EVENT_FAILURE', userId: member, error });
    };
    // The first check that applies decides the error code. An offline member without a unit, for
    // example, gets invalidUnitId and not eventsOfflineMode.
    if (user.programHardCoded) return fail(code('programHardCoded'));
    if (!unit) return fail(code('invalidUnitId'));
    if (!app.online) return fail(code('eventsOfflineMode'));
    try {
      const events = await readAfterSaves(service.EVENT_SAVES, () => service.getEvents(member, unit));
      dispatch({ type: 'GET_CALENDAR_EVENT_SUCCESS', events, userId: member });
    } catch (error) {
      await fail(error as ActionError);
    }
    return undefined;
  };

/**
 * Reads storage first and turns to the service if that fails. The rows are returned after a
 * successful load; after a fetch the result is undefined, and the rows are found in the state.
 */
export const loadEvents =
  (userId: UserId, unitId?: UserId): AppThunk<Promise<EventRow[] | void>> =>
  async (dispatch, getState) => {
    // Without a unit this is an empty text, which getEvents keeps because it replaces just null
    // and undefined. It then ends with an error code instead of sending a request.
    const unit = unitId ?? getState().user.unitId ?? '';
    try {
      const events = buildEventRows(await service.loadEvents(userId, unit));
      dispatch({ type: 'LOAD_CALENDAR_EVENT_SUCCESS', events, userId });
      return events;
    } catch (error) {
      dispatch({ type: 'LOAD_CALENDAR_EVENT_FAILURE', error: error as ActionError });
      return dispatch(getEvents(userId, unit));
    }
  };

/** The calendar of the signed-in member and their connected scouts. */
export const getMyScoutsEvents =
  (userId?: UserId, scoutIds?: readonly UserId[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    // The family calendar belongs to the signed-in member, so the selected profile plays no part
    // here. The saves below use the same id to find the stored calendar.
    const member = user.id ?? userId ?? '';
    // The list of scouts may change while the calendar is being read. The calendar is then read again with the new list.
    const invited = () => [...(getState().user.scouts ?? scoutIds ?? []), member].map(Number);
    dispatch({ type: 'GET_MY_SCOUTS_EVENT', userId: member });
    if (!app.online) {
      await showStored(dispatch, getState, member, () => service.loadMyScoutsEvents(member));
      // Being offline ends the read as canceled, with a code, while a failed request ends it as a
      // failure.
      dispatch({ type: 'GET_MY_SCOUTS_EVENT_CANCELED', userId: member, error: code('eventsOfflineMode') });
      return;
    }
    try {
      // The list of members is built inside the callback, so a repeated read picks up scouts who
      // were connected in the meantime. Scouts 11 and 12 with member 5 give 11, 12, 5.
      const events = await readAfterSaves(service.EVENT_SAVES, () => service.getMyScoutsEvents(member, invited()));
      dispatch({ type: 'GET_MY_SCOUTS_EVENT_SUCCESS', userId: member, events });
    } catch (error) {
      await showStored(dispatch, getState, member, () => service.loadMyScoutsEvents(member));
      dispatch({ type: 'GET_MY_SCOUTS_EVENT_FAILURE', userId: member, error: error as ActionError });
    }
  };

/**
 * The counterpart of loadEvents for the family calendar: storage first, then the service, with
 * rows returned only from storage.
 */
export const loadMyScoutsEvents =
  (userId?: UserId, scoutIds?: readonly UserId[]): AppThunk<Promise<EventRow[] | void>> =>
  async (dispatch, getState) => {
    const member = getState().user.id ?? userId ?? '';
    try {
      const events = buildEventRows(await service.loadMyScoutsEvents(member));
      dispatch({ type: 'LOAD_CALENDAR_EVENT_SUCCESS', events, userId: member });
      return events;
    } catch (error) {
      dispatch({ type: 'LOAD_CALENDAR_EVENT_FAILURE', error: error as ActionError });
      return dispatch(getMyScoutsEvents(userId, scoutIds));
    }
  };

/**
 * Offline this returns before the start action, so no loading state is left behind.
 */
export const getEventInvitees =
  (eventId: EventId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    if (!app.online) return;
    dispatch({ type: 'GET_EVENT_INVITEES', eventId });
    try {
      const invitees = await readAfterSaves(service.EVENT_SAVES, () => service.getEventInvitees(eventId));
      // The profile is the one selected when the read began, even if the user has switched since.
      dispatch({ type: 'GET_EVENT_INVITEES_SUCCESS', eventId, invitees, viewedUserId: user.selectedProfile });
    } catch (error) {
      dispatch({ type: 'GET_EVENT_INVITEES_FAILURE', eventId, error: error as ActionError });
    }
  };

/**
 * One member's attendance as it is sent to the service. Both null and undefined are allowed
 * besides a clear yes or no.
 */
export interface AttendanceMark {
  userId: number;
  attended: boolean | null | undefined;
}

/** Saves attendance and returns whether it was saved. Offline, nothing is sent, now or later. */
export const updateEventInvitees =
  (eventId: EventId, body: { users: AttendanceMark[] }, invitees: Invitee[]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    if (!app.online) return false;
    dispatch({ type: 'UPDATE_EVENT_INVITEES', eventId });
    try {
      // Only the request is inside the try block, so an error from the steps after it can't be
      // reported as a failed save.
      await service.updateEventInvitees(eventId, body);
    } catch (error) {
      dispatch({ type: 'UPDATE_EVENT_INVITEES_FAILURE', eventId, error: error as ActionError });
      return false;
    }
    // The reducer gets the marks that were sent as well as the full list. Another leader may have
    // changed the other members meanwhile, so the two must not be mixed up.
    dispatch({ type: 'UPDATE_EVENT_INVITEES_SUCCESS', eventId, users: body.users, invitees });
    // Not awaited, because the save is already confirmed. The promise doesn't reject, so nothing
    // is left unhandled.
    void service.rememberInvitations(user.id ?? '', eventId, body.users);
    return true;
  };

/** Answers an invitation and returns whether the answer arrived. Offline, nothing is sent, now or later. */
export const updateEventRsvp =
  (eventId: EventId, userId: UserId, rsvp: Answer, rsvpCode: AnswerCode | '' = ''): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    if (!app.online) return false;
    // An empty code is left out of the request, since spreading an empty text adds no fields. The
    // answer null with the code maybe is sent with both.
    const answer = { userId: Number(userId), rsvp, ...(rsvpCode && { rsvpCode }) };
    dispatch({ type: 'UPDATE_EVENT_RSVP', eventId });
    try {
      // The turn is named after the event and the member, so a second answer to the same
      // invitation waits for the first. Answers of different members have different names.
      await saveInTurn(`answer ${eventId} ${userId}`, () => service.updateEventInvitees(eventId, { users: [answer] }));
    } catch (error) {
      // Answers and attendance share one service call, whose error code speaks of invitees. It is
      // replaced here by the code for answers.
      dispatch({ type: 'UPDATE_EVENT_RSVP_FAILURE', eventId, error: { ...(error as ActionError), message: 'unableToUpdateRsvp' } });
      return false;
    }
    dispatch({ type: 'UPDATE_EVENT_RSVP_SUCCESS', eventId, userId: answer.userId, rsvp, rsvpCode });
    // Here the code is passed on even when it is empty. Otherwise an earlier maybe would stay in
    // the stored calendar beside the new answer.
    void service.rememberInvitations(user.id ?? '', eventId, [{ ...answer, rsvpCode }]);
    return true;
  };

/**
 * Without a connection or a unit this does nothing and reports nothing. The statistics in the
 * state stay as they were.
 */
export const getEventsStatistics =
  (userId?: UserId, unitId?: UserId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    const member = user.selectedProfile ?? userId ?? '';
    const unit = unitId ?? user.unitId;
    if (!app.online || !unit) return;
    dispatch({ type: 'GET_EVENT_STATISTICS', userId: member });
    try {
      const statistics = await service.getEventsStatistics(member, unit);
      dispatch({ type: 'GET_EVENT_STATISTICS_SUCCESS', statistics, userId: member });
    } catch (error) {
      dispatch({ type: 'GET_EVENT_STATISTICS_FAILURE', error: error as ActionError });
    }
  };

/**
 * Tries storage before the service. The stored statistics are already percentages and go into the
 * state unchanged.
 */
export const loadEventsStatistics =
  (userId: UserId, unitId?: UserId): AppThunk<Promise<EventStatistics | void>> =>
  async (dispatch, getState) => {
    try {
      const statistics = await service.loadEventsStatistics(userId, unitId ?? getState().user.unitId ?? '');
      dispatch({ type: 'LOAD_EVENT_STATISTICS_SUCCESS', statistics, userId });
      return statistics;
    } catch (error) {
      dispatch({ type: 'LOAD_EVENT_STATISTICS_FAILURE', error: error as ActionError });
      return dispatch(getEventsStatistics(userId));
    }
  };

/** Returns the error code after a failure, otherwise undefined. */
export const getMeetingDetails =
  (meetingId: EventId): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    // Dispatched before the connection is checked, so that being offline takes the same path
    // through the catch block as a failed request.
    dispatch({ type: 'GET_MEETING_DETAILS', meetingId });
    try {
      if (!getState().app.online) throw code('sprig123OfflineMode');
      const content = await service.getMeetingDetails(meetingId);
      dispatch({ type: 'GET_MEETING_DETAILS_SUCCESS', meetingId, content });
      return undefined;
    } catch (error) {
      dispatch({ type: 'GET_MEETING_DETAILS_FAILURE', meetingId, error: error as ActionError });
      return (error as ActionError).message;
    }
  };

/**
 * Records the work of a missed meeting as done, separately for each youth. Returns the youth whom the service has confirmed,
 * or undefined while offline.
 */
export const updateEventAdvancement =
  (eventId: EventId, youth: readonly { userId: UserId }[]): AppThunk<Promise<number[] | undefined>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    if (!app.online) return undefined;
    const ids = youth.map(({ userId }) => Number(userId));
    // Each youth gets a start action of their own before the first request goes out.
    ids.forEach(() => dispatch({ type: 'UPDATE_EVENT_ADVANCEMENT', eventId }));
    // Waits for all requests, so one failure doesn't hide the youth whose work was recorded. The
    // results have the same order as the ids.
    const results = await Promise.allSettled(ids.map((userId) => service.updateEventAdvancement(eventId, userId)));
    // Pairs each id with the result at the same place. A request that succeeded but returned false
    // doesn't count: if 11 gives true and 12 gives false, the result is 11 alone.
    const confirmed = ids.filter((_, place) => {
      const result = results[place];
      return result?.status === 'fulfilled' && result.value;
    });
    confirmed.forEach((userId) => dispatch({ type: 'UPDATE_EVENT_ADVANCEMENT_SUCCESS', eventId, userId }));
    if (confirmed.length > 0) {
      const done = confirmed.map((userId) => ({ userId, isAdvancementUpdated: true }));
      void service.rememberInvitations(user.id ?? '', eventId, done);
    }
    // One failure stands for all youth who weren't confirmed. The first rejected request supplies
    // the error; if the service answered every time, there is none, and the general code is used.
    if (confirmed.length < ids.length) {
      const failure = results.find((result) => result.status === 'rejected');
      const error = (failure?.reason as ActionError | undefined) ?? code('unableToUpdateAdvancement');
      dispatch({ type: 'UPDATE_EVENT_ADVANCEMENT_FAILURE', eventId, error });
    }
    return confirmed;
  };

/**
 * Builds the action without dispatching it, so the caller has to dispatch the result.
 */
export const cleanEventError = (eventId: EventId): EventAction => ({ type: 'CLEAR_EVENT_ADVANCEMENT_ERROR', eventId });

/** Adds an event made on this device to the calendar, until the next fetch. */
export const addEventSuccess = (event: LocalEvent): EventAction => ({ type: 'ADD_NEW_EVENT_SUCCESS', event });
