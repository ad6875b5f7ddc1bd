import { StorageKey } from 'app/config/storage-keys';
import { runExclusively } from 'app/platform/run-exclusively';
import type { FailedResponse } from './http-errors';
import { storage } from './storage';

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

type ArrivalCheck = (request: OfflineRequest) => Promise<boolean>;
const arrivalChecks: ArrivalCheck[] = [];

/** For writes that must not be sent twice: tells whether the service has a write whose answer got lost. */
export const addArrivalCheck = (check: ArrivalCheck): void => {
  arrivalChecks.push(check);
};

/** Without an answer to that, a write rather goes out twice than never. */
export const hasArrived = async (request: OfflineRequest): Promise<boolean> => {
  if (!request.isTried) return false;
  const answers = await Promise.all(arrivalChecks.map((check) => check(request).catch(() => false)));
  return answers.includes(true);
};

type HeldCheck = (request: OfflineRequest, refusal: FailedResponse) => boolean;
const heldChecks: HeldCheck[] = [];

/** For writes that the service refuses when it has their record already: tells whether a refusal means that. */
export const addHeldCheck = (check: HeldCheck): void => {
  heldChecks.push(check);
};

/** What the service already holds is success. */
export const isHeldAlready = (request: OfflineRequest, refusal: FailedResponse): boolean =>
  heldChecks.some((check) => check(request, refusal));

type AnswerCheck = (request: OfflineRequest, body: unknown) => boolean;
const refusalChecks: AnswerCheck[] = [];

/** For writes that may be refused by an answer that looks like success: tells whether one says so. */
export const addRefusalCheck = (check: AnswerCheck): void => {
  refusalChecks.push(check);
};

export const isRefusedBy = (request: OfflineRequest, body: unknown): boolean => refusalChecks.some((check) => check(request, body));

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
