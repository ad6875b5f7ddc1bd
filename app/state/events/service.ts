import * as api from 'app/api/events';
import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import { saving, watchSaves } from '../offline/fresh-reads';
import { getEventDates, getStatisticsDate } from './event-times';
import { buildEventRows, changeInvitations, readInvitees, readMeetingPlan, readStatistics } from './transforms';
import type { InvitationChange } from './transforms';
import type { EventId, EventRow, EventStatistics } from './types';

type UserId = string | number;
type UnitId = string | number;

const EVENTS = StorageKey.events.key;
const STATISTICS = StorageKey.eventsStatistics.key;

/** Names answers, attendance and changes of the family for the reads beside them. */
export const EVENT_SAVES = 'events';

/** A member's family calendar, and his events of one unit, are kept apart. */
const familyId = (userId: UserId): string => `parent-${userId}`;
const unitEventsId = (userId: UserId, unitId: UnitId): string => `${userId}-${unitId}`;

const orFail = async <Result>(message: string, read: () => Promise<Result>): Promise<Result> => {
  try {
    return await read();
  } catch (apiError) {
    throw { message, apiError };
  }
};

const load = async <Data>(key: string, id: string, message: string): Promise<Data> => {
  try {
    return await storage.loadSecure<Data>({ key, id });
  } catch {
    throw { message };
  }
};

/** Nobody waits for the copy: without it the calendar is only missing offline. */
const keep = (key: string, id: string, data: unknown): void => {
  void storage.saveSecure({ key, id, data }).catch(() => undefined);
};

const fetchEvents = (id: string, request: Omit<api.EventsRequest, 'fromDate' | 'toDate'>): Promise<EventRow[]> =>
  orFail('unableToRetrieve', async () => {
    const isFresh = watchSaves(EVENT_SAVES);
    const body = await api.requestEvents({ ...request, ...getEventDates() });
    const rows = buildEventRows(body);
    if (isFresh()) keep(EVENTS, id, body);
    return rows;
  });

export const getEvents = (userId: UserId, unitId: UnitId): Promise<EventRow[]> =>
  fetchEvents(unitEventsId(userId, unitId), { unitId: Number(unitId), invitedUserId: [Number(userId)] });

export const getMyScoutsEvents = (userId: UserId, invitedUserId: number[]): Promise<EventRow[]> =>
  fetchEvents(familyId(userId), { invitedUserId });

export const loadEvents = (userId: UserId, unitId: UnitId): Promise<unknown> =>
  load(EVENTS, unitEventsId(userId, unitId), 'getEventFailed');

export const loadMyScoutsEvents = (userId: UserId): Promise<unknown> => load(EVENTS, familyId(userId), 'getEventFailed');

let lastChange = Promise.resolve();

/** Keeps the stored calendar as true as the shown one, for a start without a connection. */
export const rememberInvitations = (userId: UserId, eventId: EventId, changes: readonly InvitationChange[]): Promise<void> => {
  const address = { key: EVENTS, id: familyId(userId) };
  const change = async () => {
    const body = await storage.loadSecure(address);
    await storage.saveSecure({ ...address, data: changeInvitations(body, eventId, changes) });
  };
  // One after the other: each writes the whole calendar.
  lastChange = lastChange.then(change).catch(() => undefined);
  return lastChange;
};

export const getEventInvitees = (eventId: EventId) =>
  orFail('unableToRetrieveInvitees', async () => readInvitees(await api.requestInvitees(eventId)));

export const updateEventInvitees = (eventId: EventId, body: { users: object[] }) =>
  orFail('unableToUpdateInvitees', () => saving(EVENT_SAVES, () => api.sendInvitees(eventId, body)));

export const getEventsStatistics = (userId: UserId, unitId: UnitId): Promise<EventStatistics> =>
  orFail('unableToRetrieveStatistics', async () => {
    const statistics = readStatistics(await api.requestStatistics(userId, { unitId, ...getStatisticsDate() }));
    keep(STATISTICS, unitEventsId(userId, unitId), statistics);
    return statistics;
  });

export const loadEventsStatistics = (userId: UserId, unitId: UnitId): Promise<EventStatistics> =>
  load(STATISTICS, unitEventsId(userId, unitId), 'getEventStatisticsFailed');

export const getMeetingDetails = (meetingId: EventId) =>
  orFail('unableToRetrieveMeeting', async () => readMeetingPlan(await api.requestMeetingPlan(meetingId)));

/** Whether the work was recorded; the service may answer that it was not. */
export const updateEventAdvancement = (eventId: EventId, userId: number): Promise<boolean> =>
  orFail('unableToUpdateAdvancement', async () => {
    const answer = (await saving(EVENT_SAVES, () => api.sendCatchUp(Number(eventId), Number(userId)))) as {
      advancementUpdateStatus?: string;
    } | null;
    return answer?.advancementUpdateStatus === 'Success';
  });
