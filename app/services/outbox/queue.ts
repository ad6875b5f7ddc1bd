import { StorageKey } from 'app/config/storage-keys';
import { runExclusively } from 'app/platform/run-exclusively';
import type { FailedResponse } from '../http-errors';
import { storage } from '../storage';

/** A write made without a network, waiting on the device until its owner is online again. */
export interface OfflineRequest {
  id: number;
  input: string;
  /** Method, body, the caller's headers and options; never an Authorization header. */
  init: Record<string, unknown> & { method: string; body: string; headers?: Record<string, string> };
  /** Nobody else's session may send it. */
  userId?: string | number | null;
  /** It was on its way before, and nobody knows whether it arrived. */
  isTried?: boolean;
  /** Ids of the records like it that there were before: none of them is what became of it. */
  known?: readonly unknown[];
}

const { key } = StorageKey.offlineRequests;

/** Other tabs of a browser write to the same queue, so it is read anew at every turn there. */
const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> =>
  runExclusively(key, async () => {
    await storage.refresh(key);
    return work();
  });

const nextId = async (): Promise<number> => {
  const ids = (await storage.listIds(key)).map(Number);
  return Math.max(Math.floor(Date.now() / 1000), ...ids.map((id) => id + 1));
};

/** Ids are whole seconds. Writes of the same second take the following ones, so none replaces another. */
export const queueRequest = (request: Omit<OfflineRequest, 'id'>): Promise<void> =>
  inTurn(async () => {
    const id = await nextId();
    await storage.saveRecord({ key, id, data: { ...request, id } satisfies OfflineRequest });
  });

export const isOwner = (request: OfflineRequest, userId: unknown): boolean => String(request.userId) === String(userId);

/** One user's writes in the order in which they were made. */
export const readQueue = async (userId: unknown): Promise<OfflineRequest[]> => {
  const requests = await inTurn(() => storage.loadAllRecords<OfflineRequest>(key));
  return requests.filter((request) => isOwner(request, userId)).sort((one, other) => one.id - other.id);
};

/** Writes on their way to the service: what is changed on the device now would not reach it any more. */
const underway = new Set<number>();
/** Writes that got no answer, though their service may give others one. */
const silent = new Set<number>();

export const isSilent = ({ id }: OfflineRequest): boolean => silent.has(id);

export const removeFromQueue = ({ id }: OfflineRequest): Promise<void> =>
  inTurn(() => storage.removeRecord({ key, id })).finally(() => {
    underway.delete(id);
    silent.delete(id);
  });

const findQueued = (id: number): Promise<OfflineRequest | undefined> =>
  storage.loadRecord<OfflineRequest>({ key, id }).catch(() => undefined);

/** The write as it stands at its turn; nothing when its owner has taken it back. It can't be changed from here on. */
export const claimQueued = ({ id }: OfflineRequest): Promise<OfflineRequest | undefined> =>
  inTurn(async () => {
    const request = await findQueued(id);
    if (!request) return undefined;
    underway.add(id);
    if (!request.isTried) await storage.saveRecord({ key, id, data: { ...request, isTried: true } });
    return request;
  });

/** What the features know of their own writes. */
export interface LateWriteChecks {
  /** For a write that must not be sent twice: whether the service has it, from a try whose answer got lost or from somebody else. */
  hasArrived: (request: OfflineRequest) => Promise<boolean>;
  /** Whether a refusal means that the service has the record already. */
  isHeld: (request: OfflineRequest, refusal: FailedResponse) => boolean;
  /** Whether an answer that looks like success refuses. */
  isRefused: (request: OfflineRequest, body: unknown) => boolean;
}

let checks: LateWriteChecks = { hasArrived: async () => false, isHeld: () => false, isRefused: () => false };

export const setLateWriteChecks = (known: LateWriteChecks): void => {
  checks = known;
};

/** Without an answer to that, a write rather goes out twice than never. */
export const hasArrived = (request: OfflineRequest): Promise<boolean> => checks.hasArrived(request).catch(() => false);

/** What the service already holds is success. */
export const isHeldAlready: LateWriteChecks['isHeld'] = (request, refusal) => checks.isHeld(request, refusal);

export const isRefusedBy: LateWriteChecks['isRefused'] = (request, body) => checks.isRefused(request, body);

/** Nobody has answered: it waits as before. */
export const releaseQueued = ({ id }: OfflineRequest, isServiceSilent: boolean): void => {
  underway.delete(id);
  if (!isServiceSilent) silent.add(id);
};

/** Gives a waiting write another body, or takes it back when there is none. False when it is too late for that. */
export const changeQueued = (id: number, body?: unknown): Promise<boolean> =>
  inTurn(async () => {
    const request = underway.has(id) ? undefined : await findQueued(id);
    if (!request) return false;
    if (body === undefined) await storage.removeRecord({ key, id });
    else await storage.saveRecord({ key, id, data: { ...request, init: { ...request.init, body: JSON.stringify(body) } } });
    return true;
  });

/** For the deletion of an account: its unsent writes have no one left to belong to. */
export const dropQueueOf = async (userId: string | number): Promise<void> => {
  await Promise.all((await readQueue(userId)).map(removeFromQueue));
};
