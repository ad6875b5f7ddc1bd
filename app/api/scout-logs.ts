/*
 * Reads, adds, changes and removes the log entries of a user. One table maps each log type to its
 * paths, and one function turns a user, a type and a use into the address that the four calls
 * build on. New entries go to the write address, while changes and removals add the entry's id to
 * it.
 */
import { serviceAddresses } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';
import type { ParsedAnswer, RequestOptions, SavedOffline } from 'app/services/http-client';
import { bodyOf, segment } from './request';

type Id = number | string;

/** The payment log has one path for reading and another for writing. */
const PATHS = {
  hiking: { read: 'scoutLogs/hikingLogs', write: 'scoutLogs/hikingLogs', isYouthRecord: true },
  service: { read: 'scoutLogs/serviceLogs', write: 'scoutLogs/serviceLogs', isYouthRecord: true },
  camping: { read: 'scoutLogs/campingLogs', write: 'scoutLogs/campingLogs', isYouthRecord: true },
  longCruise: { read: 'scoutLogs/longCruiseLogs', write: 'scoutLogs/longCruiseLogs', isYouthRecord: true },
  payment: { read: 'paymentLogs', write: 'payment-logs', isYouthRecord: false },
} as const;

export type LogType = keyof typeof PATHS;

const OPTIONS = { headers: { Accept: 'application/json; version=1', 'Content-Type': 'application/json' } };

/**
 * User 7 reads payments at `/advancements/7/paymentLogs` and writes them at
 * `/advancements/7/payment-logs`; hiking logs use `/advancements/youth/7/scoutLogs/hikingLogs` for
 * both.
 */
const logAddress = (userId: Id, logType: LogType, use: 'read' | 'write'): string => {
  const path = PATHS[logType];
  return `${serviceAddresses().esb}/advancements${path.isYouthRecord ? '/youth' : ''}/${segment(userId)}/${path[use]}`;
};

/** The address for new entries. For an existing entry, its id is added. */
export const writeAddress = (userId: Id, logType: LogType): string => logAddress(userId, logType, 'write');

/**
 * Promises no fields, so a list or a record passes, and null or plain text rejects.
 */
export const fetchScoutLogs = <Body>(userId: Id, logType: LogType): Promise<Body> =>
  bodyOf(httpClient.get(logAddress(userId, logType, 'read')));

/**
 * `queued` travels in a copy of the shared options, so one call's value does not reach the next.
 */
export const postScoutLog = (
  userId: Id,
  logType: LogType,
  entry: object,
  offline: boolean,
  queued: RequestOptions['queued'],
): Promise<ParsedAnswer | SavedOffline> => httpClient.post(writeAddress(userId, logType), entry, { ...OPTIONS, queued }, offline);

export const putScoutLog = (
  userId: Id,
  logType: LogType,
  entryId: Id,
  entry: object,
  offline: boolean,
): Promise<ParsedAnswer | SavedOffline> => httpClient.put(`${writeAddress(userId, logType)}/${segment(entryId)}`, entry, OPTIONS, offline);

export const removeScoutLog = async (userId: Id, logType: LogType, entryId: Id): Promise<void> => {
  await httpClient.remove(`${writeAddress(userId, logType)}/${segment(entryId)}`, OPTIONS);
};
