/*
 * Reads events, invitees, attendance statistics and meeting plans, and saves attendance and
 * catch-up work. Requests under the advancements path share one address helper, while meeting
 * plans come from a different service. Requests that send a body through writeOptions carry an
 * Origin header; the plain reads use the common JSON options.
 */
import { serviceAddresses } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

const eventsUrl = (path = ''): string => `${esb()}/advancements${path}`;

/**
 * A function instead of a constant, so that the origin is looked up for each request and matches
 * the service address chosen at the same time.
 */
const writeOptions = () => ({ headers: { ...JSON_OPTIONS.headers, Origin: serviceAddresses().origin } });

export interface EventsRequest {
  /** Only for the events of one unit. */
  unitId?: number;
  invitedUserId: number[];
  fromDate: string;
  toDate: string;
}

/**
 * Only reads, although it is a POST, because the filter with its list of users goes into the body.
 */
export const requestEvents = (body: EventsRequest): Promise<unknown> => bodyOf(httpClient.post(eventsUrl('/events'), body, writeOptions()));

export const requestInvitees = (eventId: string | number): Promise<unknown> =>
  bodyOf(httpClient.get(eventsUrl(`/events/${segment(eventId)}/invitees`), {}, JSON_OPTIONS));

/** Saves answers to an invitation as well as attendance. */
export const sendInvitees = (eventId: string | number, body: object): Promise<unknown> =>
  bodyOf(httpClient.put(eventsUrl(`/v2/events/${segment(eventId)}/invitees`), body, writeOptions()), 'anything');

export const requestStatistics = (userId: string | number, query: Record<string, string | number>): Promise<unknown> =>
  bodyOf(httpClient.get(eventsUrl(`/events/users/${segment(userId)}/statistics`), query, JSON_OPTIONS));

/**
 * Both ids go into the body, so the path is the same for every event and user.
 */
export const sendCatchUp = (eventId: number, userId: number): Promise<unknown> =>
  bodyOf(httpClient.post(eventsUrl('/v2/recordCatchUpWorkCompletion'), { eventId, userId }, writeOptions()));

export const requestMeetingPlan = (meetingId: string | number): Promise<unknown> =>
  bodyOf(httpClient.get(`${serviceAddresses().wpKestrel}/${segment(meetingId)}`, {}, JSON_OPTIONS));
