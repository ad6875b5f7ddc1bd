import { StorageKey } from 'app/config/storage-keys';
import type { FailedResponse } from '../http-errors';
import { storage } from '../storage';
import { isSameRecord, recordOf } from './written-record';

/** A write made without a network. Everything known about it is stored here, so that any tab and any later run can continue. */
export interface OfflineRequest {
  id: number;
  input: string;
  /** Method, body, the caller's headers and options; never an Authorization header. */
  init: Record<string, unknown> & { method: string; body: string; headers?: Record<string, string> };
  /** The owner. Only their session may send it, and only they are told how it ended. */
  userId?: string | number | null;
  /** Bodies that were sent without an answer. The service may have stored any of them. Empty for a write that only waits. */
  sent?: readonly string[];
  /** Ids of similar records that belong to other people or other writes. None of them was created from this write. */
  known?: readonly unknown[];
  /** The owner took it back after it had been sent. */
  isTakenBack?: boolean;
  /** It got no answer, although its service may answer other writes. */
  isSilent?: boolean;
  /** Its service has asked for no requests before this time, in ms since the epoch. */
  notBefore?: number;
  /** The service refused it. The write stays stored until its owner has read about that. */
  refusal?: Pick<FailedResponse, 'status' | 'body'>;
}

/** Earlier versions stored only that a write had been sent. */
type StoredRequest = OfflineRequest & { isTried?: boolean };

const upgrade = ({ isTried, ...request }: StoredRequest): OfflineRequest => ({
  known: [],
  ...(isTried ? { sent: [request.init.body] } : {}),
  ...request,
});

const { key } = StorageKey.offlineRequests;

/** Other browser tabs write to the same queue, so each step reads it again there. */
const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => storage.inTurn(key, work);

const nextId = async (): Promise<number> => {
  const ids = (await storage.listIds(key)).map(Number);
  return Math.max(Math.floor(Date.now() / 1000), ...ids.map((id) => id + 1));
};

const save = (request: OfflineRequest, mayStayInMemory = false): Promise<void> =>
  storage.saveRecord({ key, id: request.id, data: request, mayStayInMemory });

/**
 * Notes how far the sending of a write has got. If the device has no room, the note stays in memory, and this returns false:
 * other tabs and later runs won't know of it.
 */
const note = (request: OfflineRequest): Promise<boolean> =>
  save(request).then(
    () => true,
    () => save(request, true).then(() => false),
  );

/** Ids are timestamps in whole seconds. Writes in the same second get the next numbers, so that none replaces another. */
export const queueRequest = (request: Omit<OfflineRequest, 'id'>): Promise<void> =>
  inTurn(async () => save({ ...request, id: await nextId() }));

export const isOwner = (request: OfflineRequest, userId: unknown): boolean => String(request.userId) === String(userId);

const loadAll = async (): Promise<OfflineRequest[]> => (await storage.loadAllRecords<StoredRequest>(key)).map(upgrade);

/** One user's writes in the order in which they were made, including those that a service has refused. */
export const readOwn = async (userId: unknown): Promise<OfflineRequest[]> =>
  (await inTurn(loadAll)).filter((request) => isOwner(request, userId)).sort((one, other) => one.id - other.id);

/** The writes that no service has answered yet. */
export const readQueue = async (userId: unknown): Promise<OfflineRequest[]> => (await readOwn(userId)).filter(({ refusal }) => !refusal);

/** The refused writes that their owner hasn't read about yet. */
export const readRefused = async (userId: unknown): Promise<OfflineRequest[]> => (await readOwn(userId)).filter(({ refusal }) => refusal);

const find = (id: number): Promise<OfflineRequest | undefined> =>
  storage.loadRecord<StoredRequest>({ key, id }).then(upgrade, () => undefined);

const remove = (id: number): Promise<void> => storage.removeRecord({ key, id });

/**
 * Removes refused writes that their owner has read about. If they changed one in another tab meanwhile, it stays and is sent
 * again.
 */
export const forgetRefused = (ids: readonly number[]): Promise<void> =>
  inTurn(async () => {
    const requests = await Promise.all(ids.map(find));
    await Promise.all(requests.map((request) => request?.refusal && remove(request.id)));
  });

/**
 * Returns the latest version of a write and notes that its body is sent, because it may arrive from now on. Returns
 * undefined if the write was taken back or refused meanwhile. The note is written even if it is already known, because it may
 * be in memory only.
 */
export const claimQueued = ({ id }: OfflineRequest): Promise<OfflineRequest | undefined> =>
  inTurn(async () => {
    const request = await find(id);
    if (!request || request.refusal) return undefined;
    const { init, sent = [] } = request;
    const claimed = { ...request, sent: [...new Set([...sent, init.body])] };
    // Without room for this note, there may have been none for an earlier one either. So the write may have arrived already.
    return (await note(claimed)) ? request : claimed;
  });

/** Keeps a write without an answer in the queue. */
export const releaseQueued = (
  { id }: OfflineRequest,
  { isSilent, notBefore }: Pick<OfflineRequest, 'isSilent' | 'notBefore'>,
): Promise<void> =>
  inTurn(async () => {
    const request = await find(id);
    if (request) await note({ ...request, isSilent: request.isSilent || isSilent, notBefore });
  });

interface Outcome {
  /** The id of the record that the service created from the write. */
  made?: unknown;
  refusal?: OfflineRequest['refusal'];
}

/** Each record on the service belongs to only one write, so the other writes to this address must not match it. */
const tellOthers = async ({ id, input }: OfflineRequest, made: unknown): Promise<void> => {
  const others = (await loadAll()).filter((other) => other.id !== id && other.input === input);
  await Promise.all(others.map((other) => note({ ...other, known: [...(other.known ?? []), made] })));
};

const hasLater = async (request: OfflineRequest): Promise<boolean> =>
  (await loadAll()).some(({ id, ...other }) => id > request.id && isSameRecord(recordOf(other), recordOf(request)));

/**
 * Finishes a write that was answered. Returns false if its owner has changed it or taken it back meanwhile, because then
 * there is still something to send.
 */
export const settleQueued = (answered: OfflineRequest, { made, refusal }: Outcome = {}): Promise<boolean> =>
  inTurn(async () => {
    const { id, init } = answered;
    const request = await find(id);
    if (!request) return true;
    if (made !== undefined) await tellOthers(request, made);
    if (request.init.body !== init.body || request.isTakenBack !== answered.isTakenBack) {
      if (refusal) await note({ ...request, sent: request.sent?.filter((body) => body !== init.body) });
      return false;
    }
    const refused = refusal && { ...request, refusal };
    // Without room for the refusal, a later run sends the write again, so that its owner hears of it even if they are away now.
    if (refused && ((await note(refused)) || !(await hasLater(request)))) return true;
    await remove(id);
    // Only this tab knows of the refusal. Another one must not find the write on the device, and send it after later ones.
    if (refused) await note(refused);
    return true;
  });

/**
 * Changes the body of a waiting write, or takes the write back if there is no body. A write that was already sent stays in
 * the queue when it is taken back, because the service may have to delete its record. Returns false if the write no longer
 * exists.
 */
export const changeQueued = (id: number, body?: unknown): Promise<boolean> =>
  inTurn(async () => {
    const request = await find(id);
    if (!request) return false;
    const { init, isTakenBack, refusal, sent = [], ...rest } = request;
    if (body !== undefined) await save({ ...rest, sent, init: { ...init, body: JSON.stringify(body) } });
    else if (sent.length > 0 && !refusal) await save({ ...request, isTakenBack: true });
    else await remove(id);
    return true;
  });

/** For the deletion of an account: its unsent writes no longer belong to anybody. */
export const dropQueueOf = async (userId: string | number): Promise<void> => {
  const own = await readOwn(userId);
  await inTurn(() => Promise.all(own.map(({ id }) => remove(id))));
};
