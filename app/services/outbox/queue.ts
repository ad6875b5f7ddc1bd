import { StorageKey } from 'app/config/storage-keys';
import type { FailedResponse } from '../http-errors';
import { storage } from '../storage';

/** A write made without a network. All that is known of it stands here, so that every tab and every later run can go on with it. */
export interface OfflineRequest {
  id: number;
  input: string;
  /** Method, body, the caller's headers and options; never an Authorization header. */
  init: Record<string, unknown> & { method: string; body: string; headers?: Record<string, string> };
  /** Nobody else's session may send it, and nobody else hears what became of it. */
  userId?: string | number | null;
  /** The bodies that went out without an answer: one of them may be what the service has. None: it only waits. */
  sent?: readonly string[];
  /** Ids of records like it that others made, or other writes: none of them is what became of it. */
  known?: readonly unknown[];
  /** Its owner has taken it back after it went out. */
  isTakenBack?: boolean;
  /** It got no answer, though its service may give others one. */
  isSilent?: boolean;
  /** Until this moment its service wants to be left alone. */
  notBefore?: number;
  /** The service has said no: the write stays until its owner has read that. */
  refusal?: Pick<FailedResponse, 'status' | 'body'>;
}

/** Earlier versions noted only that a write had gone out. */
type StoredRequest = OfflineRequest & { isTried?: boolean };

const upgrade = ({ isTried, ...request }: StoredRequest): OfflineRequest => ({
  known: [],
  ...(isTried ? { sent: [request.init.body] } : {}),
  ...request,
});

const { key } = StorageKey.offlineRequests;

/** Other tabs of a browser write to the same queue, so it is read anew at every turn there. */
const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => storage.inTurn(key, work);

const nextId = async (): Promise<number> => {
  const ids = (await storage.listIds(key)).map(Number);
  return Math.max(Math.floor(Date.now() / 1000), ...ids.map((id) => id + 1));
};

const save = (request: OfflineRequest): Promise<void> => storage.saveRecord({ key, id: request.id, data: request });

/** Ids are whole seconds. Writes of the same second take the following ones, so none replaces another. */
export const queueRequest = (request: Omit<OfflineRequest, 'id'>): Promise<void> =>
  inTurn(async () => save({ ...request, id: await nextId() }));

export const isOwner = (request: OfflineRequest, userId: unknown): boolean => String(request.userId) === String(userId);

const loadAll = async (): Promise<OfflineRequest[]> => (await storage.loadAllRecords<StoredRequest>(key)).map(upgrade);

/** One user's writes in the order in which they were made, with those that a service has refused. */
export const readOwn = async (userId: unknown): Promise<OfflineRequest[]> =>
  (await inTurn(loadAll)).filter((request) => isOwner(request, userId)).sort((one, other) => one.id - other.id);

/** Those that no service has answered. */
export const readQueue = async (userId: unknown): Promise<OfflineRequest[]> => (await readOwn(userId)).filter(({ refusal }) => !refusal);

/** What the services refused, and its owner hasn't read of yet. */
export const readRefused = async (userId: unknown): Promise<OfflineRequest[]> => (await readOwn(userId)).filter(({ refusal }) => refusal);

const find = (id: number): Promise<OfflineRequest | undefined> =>
  storage.loadRecord<StoredRequest>({ key, id }).then(upgrade, () => undefined);

const remove = (id: number): Promise<void> => storage.removeRecord({ key, id });

/** Their owner has read of them. One that he has changed meanwhile, in another tab, waits to be sent again. */
export const forgetRefused = (ids: readonly number[]): Promise<void> =>
  inTurn(async () => {
    const requests = await Promise.all(ids.map(find));
    await Promise.all(requests.map((request) => request?.refusal && remove(request.id)));
  });

/** The write as it stands at its turn; nothing when its owner has taken it back. From here on it may have arrived. */
export const claimQueued = ({ id }: OfflineRequest): Promise<OfflineRequest | undefined> =>
  inTurn(async () => {
    const request = await find(id);
    if (!request || request.refusal) return undefined;
    const { init, sent = [] } = request;
    if (!sent.includes(init.body)) await save({ ...request, sent: [...sent, init.body] });
    return request;
  });

/** Nobody has answered: it waits as before. */
export const releaseQueued = (
  { id }: OfflineRequest,
  { isSilent, notBefore }: Pick<OfflineRequest, 'isSilent' | 'notBefore'>,
): Promise<void> =>
  inTurn(async () => {
    const request = await find(id);
    if (!request || (!notBefore && (!isSilent || request.isSilent))) return;
    await save({ ...request, isSilent: request.isSilent || isSilent, notBefore });
  });

interface Outcome {
  /** The id of the record that the service made of it. */
  made?: unknown;
  refusal?: OfflineRequest['refusal'];
}

/** A record found on the service answers for one write only. */
const tellOthers = async ({ id, input }: OfflineRequest, made: unknown): Promise<void> => {
  const others = (await loadAll()).filter((other) => other.id !== id && other.input === input);
  await Promise.all(others.map((other) => save({ ...other, known: [...(other.known ?? []), made] })));
};

/**
 * Ends a write that was answered. False when its owner has changed it or taken it back meanwhile: then there is still
 * something to send.
 */
export const settleQueued = (answered: OfflineRequest, { made, refusal }: Outcome = {}): Promise<boolean> =>
  inTurn(async () => {
    const { id, init } = answered;
    const request = await find(id);
    if (!request) return true;
    if (made !== undefined) await tellOthers(request, made);
    if (request.init.body !== init.body || request.isTakenBack !== answered.isTakenBack) {
      if (refusal) await save({ ...request, sent: request.sent?.filter((body) => body !== init.body) });
      return false;
    }
    await (refusal ? save({ ...request, refusal }) : remove(id));
    return true;
  });

/**
 * Gives a waiting write another body, or takes it back when there is none. One that went out is kept for that: what may
 * have become of it has to follow. False when there is none any more.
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

/** For the deletion of an account: its unsent writes have no one left to belong to. */
export const dropQueueOf = async (userId: string | number): Promise<void> => {
  const own = await readOwn(userId);
  await inTurn(() => Promise.all(own.map(({ id }) => remove(id))));
};
