import { StorageKey } from 'app/config/storage-keys';
import { storage } from './storage';

/** A write made without a network, waiting on the device until its owner is online again. */
export interface OfflineRequest {
  id: number;
  input: string;
  /** Method, body, the caller's headers and options; never an Authorization header. */
  init: Record<string, unknown> & { method: string; body: string; headers?: Record<string, string> };
  /** Nobody else's session may send it. */
  userId?: string | number | null;
}

const { key } = StorageKey.offlineRequests;
let lastTurn: Promise<unknown> = Promise.resolve();

const nextId = async (): Promise<number> => {
  const ids = (await storage.listIds(key)).map(Number);
  return Math.max(Math.floor(Date.now() / 1000), ...ids.map((id) => id + 1));
};

/** Ids are whole seconds. Writes of the same second take the following ones, so none replaces another. */
export const queueRequest = (request: Omit<OfflineRequest, 'id'>): Promise<void> => {
  const write = async (): Promise<void> => {
    const id = await nextId();
    await storage.saveRecord({ key, id, data: { ...request, id } satisfies OfflineRequest });
  };
  const turn = lastTurn.then(write, write);
  lastTurn = turn;
  return turn;
};

export const isOwner = (request: OfflineRequest, userId: unknown): boolean => String(request.userId) === String(userId);

/** One user's writes in the order in which they were made. */
export const readQueue = async (userId: unknown): Promise<OfflineRequest[]> => {
  await lastTurn.catch(() => undefined);
  const requests = await storage.loadAllRecords<OfflineRequest>(key);
  return requests.filter((request) => isOwner(request, userId)).sort((one, other) => one.id - other.id);
};

export const removeFromQueue = ({ id }: OfflineRequest): Promise<void> => storage.removeRecord({ key, id });

/** For the deletion of an account: its unsent writes have no one left to belong to. */
export const dropQueueOf = async (userId: string | number): Promise<void> => {
  await Promise.all((await readQueue(userId)).map(removeFromQueue));
};
