import { fetchScoutLogs, postScoutLog, putScoutLog, removeScoutLog, writeAddress } from 'app/api/scout-logs';
import { StorageKey } from 'app/config/storage-keys';
import { getDeviceUserId } from 'app/services/device-user';
import type { LateWriteChecks } from 'app/services/outbox/late-write-checks';
import { changeQueued, readQueue } from 'app/services/outbox/queue';
import type { OfflineRequest } from 'app/services/outbox/queue';
import { ensureGone, withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { watchSaves } from '../offline/fresh-reads';
import { noteAttempt } from '../offline/lost-attempts';
import { transformPaymentResponse } from '../payments/transforms';
import type { PaymentLogsBody } from '../payments/transforms';
import type { PaymentLogResult } from '../payments/types';
import { logSaves } from './log-saves';
import { entriesOf, isNewEntry, transformLogsRequest, transformLogsResponse } from './transforms';
import type { LogsBody, ServiceEntry } from './transforms';
import type { ActivityLog, LogEntry, LogSummary, LogType, WaitingWrite } from './types';
import { findArrived, findSentEntry, withWaitingWrites } from './waiting-entries';

export type LogContent = { entries: LogEntry[]; summary: LogSummary } | PaymentLogResult;

export const LOG_KEYS = {
  hiking: StorageKey.scoutLogsHiking,
  service: StorageKey.scoutLogsService,
  camping: StorageKey.scoutLogsCamping,
  longCruise: StorageKey.scoutLogsLongCruise,
  payment: StorageKey.paymentLogs,
} as const;

const readWaiting = async (userId: string, logType: LogType): Promise<OfflineRequest[]> => {
  const address = writeAddress(userId, logType);
  const queue = await readQueue(getDeviceUserId()).catch(() => []);
  return queue.filter(({ input }) => input === address || input.startsWith(`${address}/`));
};

const toContent = (userId: string, logType: LogType, body: unknown, waiting: readonly OfflineRequest[]): LogContent =>
  logType === 'payment'
    ? transformPaymentResponse(logType, body as PaymentLogsBody)
    : transformLogsResponse(logType, withWaitingWrites(logType, writeAddress(userId, logType), body as LogsBody, waiting));

/** Finds a new entry that has arrived although its answer was lost. */
export const findMadeEntry: LateWriteChecks['findMade'] = async (request, ask) => {
  const { input, init, sent = [] } = request;
  const logType = /\/scoutLogs\/(\w+)Logs$/.exec(input)?.[1] as ActivityLog | undefined;
  if (sent.length === 0 || !logType || init.method !== 'POST') return undefined;
  const arrived = findArrived(entriesOf(logType, await ask<LogsBody>(input)), request);
  const id = arrived?.entry?.id;
  return id === undefined ? undefined : { id, address: `${input}/${String(id)}`, body: arrived?.body };
};

/** The time to live of a log that can still be shown, but should be fetched again at the next opportunity. */
const DUE = -1;

/**
 * Stores the log as the service sent it, so that each read can apply the late writes that still wait. Returns false if the
 * device has no room. The log then stays in memory. It counts as due there, because it misses what other tabs store.
 */
const store = async (userId: string, logType: LogType, data: unknown, expires: number | undefined): Promise<boolean> => {
  const record = { key: LOG_KEYS[logType].key, id: userId, data };
  try {
    await storage.saveRecord({ ...record, expires });
    return true;
  } catch {
    await storage.saveRecord({ ...record, expires: DUE, mayStayInMemory: true }).catch(() => undefined);
    return false;
  }
};

/** Another tab may have changed the stored log since this one read it. */
const followOtherTabs = (logType: LogType): Promise<void> => storage.refresh(LOG_KEYS[logType].key).catch(() => undefined);

/**
 * An entry that has left the queue during the read may have arrived only after the service answered. The log is then read
 * again. An entry that still waits may be sent while nobody looks at the log, so the stored copy doesn't count as fresh.
 */
const fetchBesideQueue = async (userId: string, logType: LogType): Promise<{ body: unknown; waiting: OfflineRequest[] }> => {
  const before = await readWaiting(userId, logType);
  const body = await fetchScoutLogs<unknown>(userId, logType);
  const waiting = await readWaiting(userId, logType);
  const isWaiting = ({ id }: OfflineRequest): boolean => waiting.some((request) => request.id === id);
  return before.every(isWaiting) ? { body, waiting } : fetchBesideQueue(userId, logType);
};

export const getScoutLogs = async (userId: string, logType: LogType): Promise<LogContent> => {
  const isFresh = watchSaves(logSaves(userId));
  try {
    const { body, waiting } = await fetchBesideQueue(userId, logType);
    // An answer that can't be used must not replace the last good one.
    const content = toContent(userId, logType, body, waiting);
    await followOtherTabs(logType);
    if (isFresh()) await store(userId, logType, body, waiting.length > 0 ? DUE : LOG_KEYS[logType].expires);
    return content;
  } catch (apiError) {
    throw { message: 'getScoutLogsFailed', apiError, logType };
  }
};

/** Shows offline entries even if the log itself was never read on this device. */
export const loadScoutLogs = async (userId: string, logType: LogType, online: boolean): Promise<LogContent> => {
  const waiting = await readWaiting(userId, logType);
  const refetchParams = { id: userId, logType, online };
  await followOtherTabs(logType);
  const body = await storage.loadRecord({ key: LOG_KEYS[logType].key, id: userId, refetchParams }).catch((error: unknown) => {
    if (waiting.length === 0) throw error;
    return {};
  });
  if (body === undefined) throw new Error('The log was fetched, not read');
  return toContent(userId, logType, body, waiting);
};

/**
 * Runs before a change is sent, because the user may leave or close the page before the answer. A full device can't note that
 * its copy is due, and would show it as current after a restart, without the change. So the copy is deleted, unless there is
 * no network to read the log again.
 */
const markAsDue = async (userId: string, logType: LogType, offline: boolean): Promise<void> => {
  await followOtherTabs(logType);
  const address = { key: LOG_KEYS[logType].key, id: userId };
  // Without parameters, this also returns a log that is due, and doesn't fetch it.
  const data = await storage.loadRecord(address).catch(() => undefined);
  if (data === undefined || (await store(userId, logType, data, DUE)) || offline) return;
  await storage.removeRecord(address).catch(() => undefined);
  await store(userId, logType, data, DUE);
};

const sentEntryId = async (userId: string, logType: LogType, waiting: WaitingWrite): Promise<number | string> => {
  const entry = findSentEntry(entriesOf(logType as ActivityLog, await fetchScoutLogs<LogsBody>(userId, logType)), waiting);
  if (!entry) throw new Error('The entry has not arrived');
  return entry.id as number | string;
};

export type LogAction = 'create' | 'update';

interface SavedLog {
  /** The reply; absent while the write waits for the network. */
  response?: unknown;
  isWaiting: boolean;
}

export type LogForm = Readonly<Record<string, unknown>> & { id?: number | string; waiting?: WaitingWrite };

const update = async (userId: string, logType: LogType, form: LogForm, offline: boolean) => {
  const { id, waiting } = form;
  const body = transformLogsRequest(form, logType);
  if (waiting && (await changeQueued(waiting.requestId, body))) return { saveOffline: true } as const;
  const entryId = isNewEntry(id) && waiting ? await sentEntryId(userId, logType, waiting) : id;
  if (entryId === undefined) throw new Error('An update needs an entry');
  return putScoutLog(userId, logType, entryId, { ...body, id: entryId }, offline);
};

/** Identifies the form of a new entry, with the entries that the device knew when it was sent. */
export interface Draft {
  draft: string;
  known: readonly unknown[];
}

/**
 * If an earlier attempt has stored the entry without an answer, this changes it instead of creating it again. Offline, the
 * queue checks that before it sends the entry.
 */
const create = async (userId: string, logType: LogType, form: LogForm, offline: boolean, draft: Draft) => {
  const record = transformLogsRequest(form, logType);
  const find = (entries: readonly ServiceEntry[], sent: ServiceEntry) => findSentEntry(entries, { requestId: 0, record: sent });
  const isSame = (sent: ServiceEntry): boolean => find([sent], record) !== undefined;
  const { earlier, forget } = await noteAttempt<ServiceEntry>({ ...draft, list: `${userId}-${logType}`, form: record, isSame });
  const isTried = earlier.tried.length > 0;
  const entries = isTried && !offline ? entriesOf(logType as ActivityLog, await fetchScoutLogs<LogsBody>(userId, logType)) : [];
  const made = entries.filter(({ id }) => !earlier.known.includes(id));
  const id = earlier.tried.map((sent) => find(made, sent)?.id).find(Boolean) as number | string | undefined;
  const saving =
    id === undefined
      ? postScoutLog(userId, logType, record, offline, {
          sent: earlier.tried.map((sent) => JSON.stringify(sent)),
          known: earlier.known,
        })
      : putScoutLog(userId, logType, id, { ...record, id }, false);
  // An entry that the device had no room for was never sent. So an equal one on the service is another entry.
  if (offline && !isTried) await saving.catch(forget);
  const answer = await saving;
  await forget();
  return answer;
};

const CODES: Readonly<Record<LogAction, string>> = { create: 'addScoutLogsFailedFailed', update: 'updateScoutLogsFailed' };

export const setScoutLogs = async (
  userId: string,
  logType: LogType,
  action: LogAction,
  form: LogForm,
  offline: boolean,
  draft: Draft,
): Promise<SavedLog> => {
  if (!Object.hasOwn(CODES, action)) throw { message: 'unknow action' };
  return withErrorCode(CODES[action], async () => {
    await markAsDue(userId, logType, offline);
    const answer = await (action === 'update' ? update(userId, logType, form, offline) : create(userId, logType, form, offline, draft));
    return answer.saveOffline ? { isWaiting: true } : { isWaiting: false, response: answer.body };
  });
};

/** An entry that was never sent is only removed from the queue. */
export const deleteScoutLogs = (
  userId: string,
  logType: LogType,
  entryId: number | string,
  offline: boolean,
  waiting?: WaitingWrite,
): Promise<void> =>
  withErrorCode('deleteScoutLogsFailed', async () => {
    await markAsDue(userId, logType, offline);
    if (!isNewEntry(entryId)) {
      await ensureGone(removeScoutLog(userId, logType, entryId));
      if (waiting) await changeQueued(waiting.requestId);
    } else {
      if (!waiting) throw new Error('The entry has been sent meanwhile');
      if (await changeQueued(waiting.requestId)) return;
      await ensureGone(removeScoutLog(userId, logType, await sentEntryId(userId, logType, waiting)));
    }
  });
