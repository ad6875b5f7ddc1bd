import { storage } from 'app/services/storage';
import { formatDateForAPI } from 'app/utils/dates';
import { progressFromPercent } from './entries';
import { COMPLETED, isBelowStatus, parseStatus } from './status';
import type { AdvancementStatus, RequirementRecord, SourceRecord } from './types';

type Id = number | string;

/** The storage keys of one type of advancement. */
export interface RecordKeys {
  list: string;
  requirements: string;
}

export type StoredRequirements = Record<string, RequirementRecord[]>;

/**
 * A failed write stays without consequences: the screen has its data, and the next read writes the record again.
 * So nobody needs to wait for these, except who tells the user that something is safe on the device.
 */
const inBackground = (write: Promise<unknown>): Promise<void> =>
  write.then(
    () => undefined,
    () => undefined,
  );

const listId = (userId: Id): string => `user-${userId}`;

export const readStoredRequirements = (keys: RecordKeys, userId: Id): Promise<StoredRequirements> =>
  storage.getKeyData<RequirementRecord[]>({ key: keys.requirements, userId });

export const loadStoredList = (keys: RecordKeys, userId: Id): Promise<SourceRecord[]> =>
  storage.loadRecord<SourceRecord[]>({ key: keys.list, id: listId(userId) });

export const storeList = (keys: RecordKeys, userId: Id, data: readonly object[]): Promise<void> =>
  inBackground(storage.saveRecord({ key: keys.list, id: listId(userId), data }));

export const addToStoredList = (keys: RecordKeys, userId: Id, item: object): Promise<void> =>
  inBackground(storage.addItemById({ key: keys.list, storageId: listId(userId), item }));

export const patchStoredList = (keys: RecordKeys, userId: Id, advancementId: Id, item: object): Promise<void> =>
  inBackground(
    storage.updateItem({ key: keys.list, storageId: listId(userId), itemId: parseInt(String(advancementId), 10), item }),
  );

/** `owner` is a scout's id, or "all" for the catalogue's requirements. */
export const storeRequirements = (keys: RecordKeys, owner: Id, advancementId: Id, data: readonly object[]): Promise<void> =>
  inBackground(storage.saveRecord({ key: keys.requirements, id: `${owner}-${advancementId}`, data }));

export interface AdvancementSummary extends SourceRecord {
  percentCompleted?: number;
  progress: number;
  status: AdvancementStatus;
}

/** Where an advancement stands, from the answer of a service, in the terms of the entries. */
export const readSummary = (source: object): AdvancementSummary => {
  const item = source as SourceRecord & { percentCompleted?: number };
  return { ...item, progress: progressFromPercent(item.percentCompleted), status: parseStatus(item.status) };
};

const NOT_COMPLETED = { dateCompleted: '', dateEarned: '', markedCompletedDate: '' };

/**
 * What is complete after a save counts as completed today. What is not must lose the dates of an earlier
 * completion: whoever has taken a requirement back would go on seeing 100 %.
 */
export const readSavedItem = (source: object): AdvancementSummary => {
  const item = readSummary(source);
  if (item.percentCompleted === 1) return { ...item, dateCompleted: formatDateForAPI(new Date()) };
  return isBelowStatus(item.status, COMPLETED) ? { ...item, ...NOT_COMPLETED } : item;
};
