/*
 * Connects the events API with secure storage, without touching the Redux state. Each request and
 * each read from storage is wrapped so that a failure carries an error code which the callers can
 * show. Fetched calendars are stored as the service sent them and must go through buildEventRows
 * again after loading, whereas statistics are stored already converted. Confirmed changes are
 * written into the stored family calendar through one queue, so that they don't overwrite each
 * other.
 */
import * as api from 'app/api/events';
import { StorageKey } from 'app/config/storage-keys';
import { withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { saving } from '../offline/fresh-reads';
import { keepAnswers } from '../offline/keep-answers';
import { getEventDates, getStatisticsDate } from './event-times';
import { buildEventRows, changeInvitations, readInvitees, readMeetingPlan, readStatistics } from './transforms';
import type { InvitationChange } from './transforms';
import type { EventId, EventRow, EventStatistics } from './types';

type UserId = string | number;
type UnitId = string | number;

const EVENTS = StorageKey.events.key;
const STATISTICS = StorageKey.eventsStatistics.key;

/** The name under which answers, attendance and changes to the family are reported to concurrent reads. */
export const EVENT_SAVES = 'events';

/** A member's family calendar is stored separately from their events of one unit. */
const familyId = (userId: UserId): string => `parent-${userId}`;
const unitEventsId = (userId: UserId, unitId: UnitId): string => `${userId}-${unitId}`;

/**
 * The caller picks the type, and the stored value isn't checked against it here. That is why the
 * calendar loaders declare unknown and leave the check to buildEventRows.
 */
const load = <Data>(key: string, id: string, message: string): Promise<Data> =>
  withErrorCode(message, () => storage.loadSecure<Data>({ key, id }), 'storageError');

const fetchEvents = (id: string, request: Omit<api.EventsRequest, 'fromDate' | 'toDate'>): Promise<EventRow[]> =>
  withErrorCode('unableToRetrieve', async () => {
    // Created before the request starts, and given the name of the saves that may happen during
    // the read.
    const keep = keepAnswers({ key: EVENTS, id }, EVENT_SAVES);
    const body = await api.requestEvents({ ...request, ...getEventDates() });
    // The rows are built before the body is kept. A body that isn't a list throws here, so it
    // doesn't replace the stored calendar.
    const rows = buildEventRows(body);
    keep(body);
    return rows;
  });

/**
 * The request needs numeric ids, but the storage id is text, so the member '5' and the member 5
 * share one stored calendar.
 */
export const getEvents = (userId: UserId, unitId: UnitId): Promise<EventRow[]> =>
  fetchEvents(unitEventsId(userId, unitId), { unitId: Number(unitId), invitedUserId: [Number(userId)] });

export const getMyScoutsEvents = (userId: UserId, invitedUserId: number[]): Promise<EventRow[]> =>
  fetchEvents(familyId(userId), { invitedUserId });

export const loadEvents = (userId: UserId, unitId: UnitId): Promise<unknown> =>
  load(EVENTS, unitEventsId(userId, unitId), 'getEventFailed');

export const loadMyScoutsEvents = (userId: UserId): Promise<unknown> => load(EVENTS, familyId(userId), 'getEventFailed');

/**
 * The end of the queue of changes to stored calendars. All members and events share it.
 */
let lastChange = Promise.resolve();

/** Applies the changes to the stored calendar too, for a start without a network. */
export const rememberInvitations = (userId: UserId, eventId: EventId, changes: readonly InvitationChange[]): Promise<void> => {
  const address = { key: EVENTS, id: familyId(userId) };
  // Reads the calendar when its turn comes, not when it is queued, so it sees the changes made
  // before it.
  const change = async () => {
    const body = await storage.loadSecure(address);
    await storage.saveSecure({ ...address, data: changeInvitations(body, eventId, changes), mayStayInMemory: true });
  };
  // One after the other, because each change writes the whole calendar.
  lastChange = lastChange.then(change).catch(() => undefined);
  // A failed change has been caught by now, so callers may ignore this promise, and the next
  // change still runs.
  return lastChange;
};

export const getEventInvitees = (eventId: EventId) =>
  withErrorCode('unableToRetrieveInvitees', async () => readInvitees(await api.requestInvitees(eventId)));

export const updateEventInvitees = (eventId: EventId, body: { users: object[] }) =>
  withErrorCode('unableToUpdateInvitees', () => saving(EVENT_SAVES, () => api.sendInvitees(eventId, body)));

export const getEventsStatistics = (userId: UserId, unitId: UnitId): Promise<EventStatistics> =>
  withErrorCode('unableToRetrieveStatistics', async () => {
    const keep = keepAnswers({ key: STATISTICS, id: unitEventsId(userId, unitId) });
    // Converted before storing, so loadEventsStatistics must not convert again. A share of 0.01
    // becomes 1 percent, and a second pass would turn that 1 into 100.
    return keep(readStatistics(await api.requestStatistics(userId, { unitId, ...getStatisticsDate() })));
  });

export const loadEventsStatistics = (userId: UserId, unitId: UnitId): Promise<EventStatistics> =>
  load(STATISTICS, unitEventsId(userId, unitId), 'getEventStatisticsFailed');

export const getMeetingDetails = (meetingId: EventId) =>
  withErrorCode('unableToRetrieveMeeting', async () => readMeetingPlan(await api.requestMeetingPlan(meetingId)));

/** Returns whether the work was recorded. The service may also answer that it wasn't. */
export const updateEventAdvancement = (eventId: EventId, userId: number): Promise<boolean> =>
  withErrorCode('unableToUpdateAdvancement', async () => {
    const answer = (await saving(EVENT_SAVES, () => api.sendCatchUp(Number(eventId), Number(userId)))) as {
      advancementUpdateStatus?: string;
    } | null;
    // An answer other than 'Success', or none at all, gives false instead of an error. Callers
    // must therefore check the value as well as the rejection.
    return answer?.advancementUpdateStatus === 'Success';
  });
