import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import { formatDateForAPI } from 'app/utils/dates';
import { progressFromPercent } from './entries';
import { kinds } from './kinds';
import { getLatestDay } from './requirement-changes';
import { COMPLETED, isBelowStatus, parseStatus } from './status';
import type { AdvancementStatus, AdvancementType, RequirementRecord, SourceRecord } from './types';

type Id = number | string;

export type StoredRequirements = Record<string, RequirementRecord[]>;

/** A scout's list and the requirement lists that have been read so far, by advancement id. */
export interface ScoutRecords {
  list: SourceRecord[];
  requirements?: StoredRequirements;
}

/**
 * A failed write does no harm: the screen has its data, and the next read writes the record again. So callers needn't
 * wait, unless they tell the user that something is saved on the device.
 */
const inBackground = (write: Promise<unknown>): Promise<void> =>
  write.then(
    () => undefined,
    () => undefined,
  );

const listAddress = (type: AdvancementType, userId: Id) => ({ key: StorageKey[kinds[type].slice].key, id: `user-${userId}` });
const requirementsKey = (type: AdvancementType): string => StorageKey[kinds[type].requirements].key;

export const readStoredRequirements = (type: AdvancementType, userId: Id): Promise<StoredRequirements> =>
  storage.getKeyData<RequirementRecord[]>({ key: requirementsKey(type), userId });

export const loadStoredList = (type: AdvancementType, userId: Id): Promise<SourceRecord[]> =>
  storage.loadRecord<SourceRecord[]>(listAddress(type, userId));

export const storeList = (type: AdvancementType, userId: Id, data: readonly object[]): Promise<void> =>
  inBackground(storage.saveRecord({ ...listAddress(type, userId), data, mayStayInMemory: true }));

const hasId = (type: AdvancementType, advancementId: Id) => (record: SourceRecord) =>
  String(record[kinds[type].recordId]) === String(advancementId);

const changeStoredList = (type: AdvancementType, userId: Id, change: (list: SourceRecord[]) => SourceRecord[]): Promise<void> =>
  inBackground(storage.changeList({ ...listAddress(type, userId), change, mayStayInMemory: true }));

/** Adds an advancement that the scout has started. If they start it again, it replaces the older record. */
export const addToStoredList = (type: AdvancementType, userId: Id, advancementId: Id, item: object): Promise<void> =>
  changeStoredList(type, userId, (list) => [...list.filter((record) => !hasId(type, advancementId)(record)), item as SourceRecord]);

/** A scout can have several records of an award. Finds the one with the same `userAwardId`, or else the first. */
export const findRecord = (records: readonly (object | undefined)[], { userAwardId }: { userAwardId?: unknown }): number => {
  const own = records.findIndex((record) => {
    const number = (record as { userAwardId?: unknown } | undefined)?.userAwardId;
    return number != null && userAwardId != null && String(number) === String(userAwardId);
  });
  return own < 0 ? records.findIndex((record) => record !== undefined) : own;
};

/** If the list doesn't contain the advancement, `newRecord` is added to it together with the item. */
export const patchStoredList = (
  type: AdvancementType,
  userId: Id,
  advancementId: Id,
  item: object,
  newRecord?: SourceRecord,
): Promise<void> =>
  changeStoredList(type, userId, (list) => {
    const place = findRecord(
      list.map((record) => (hasId(type, advancementId)(record) ? record : undefined)),
      item,
    );
    if (place < 0) return newRecord ? [...list, { ...newRecord, ...item }] : list;
    return list.map((record, index) => (index === place ? { ...record, ...item } : record));
  });

/** `owner` is a scout's id, or "all" for the catalogue's requirements. */
export const storeRequirements = (type: AdvancementType, owner: Id, advancementId: Id, data: readonly object[]): Promise<void> =>
  inBackground(storage.saveRecord({ key: requirementsKey(type), id: `${owner}-${advancementId}`, data, mayStayInMemory: true }));

export const removeStoredRequirements = (type: AdvancementType, userId: Id, advancementId: Id): Promise<void> =>
  inBackground(storage.removeRecord({ key: requirementsKey(type), id: `${userId}-${advancementId}` }));

/** Removes an advancement that the scout has given up from the device. */
export const removeFromStorage = async (type: AdvancementType, userId: Id, advancementId: Id): Promise<void> => {
  await Promise.all([
    changeStoredList(type, userId, (list) => list.filter((record) => !hasId(type, advancementId)(record))),
    removeStoredRequirements(type, userId, advancementId),
  ]);
};

export interface AdvancementSummary extends SourceRecord {
  percentCompleted?: number;
  progress: number;
  status: AdvancementStatus;
  dateCompleted?: string;
  dateAwarded?: string;
}

const NOT_COMPLETED = {
  dateCompleted: '',
  dateEarned: '',
  markedCompletedDate: '',
  markedCompletedUserId: null,
  leaderApprovedDate: '',
  leaderApprovedUserId: null,
  dateAwarded: '',
  awardedDate: '',
  awardedUserId: null,
};

/**
 * Converts a service's answer to the fields of an entry. An open advancement must lose the dates of an earlier
 * completion. Otherwise users would still see 100 % after somebody has undone a requirement, here or on another device.
 */
export const readSummary = (source: object): AdvancementSummary => {
  const item = source as SourceRecord & { percentCompleted?: number; dateCompleted?: string };
  const status = parseStatus(item.status);
  return {
    ...item,
    progress: progressFromPercent(item.percentCompleted),
    status,
    // The next rank unlocks when this one has `dateEarned`, which otherwise only comes with lists.
    ...(item.dateCompleted ? { dateEarned: item.dateCompleted } : {}),
    ...(isBelowStatus(status, COMPLETED) ? NOT_COMPLETED : {}),
  };
};

/**
 * If an advancement is complete after a save, it gets the day of its last requirement, unless the service sends a day.
 * Leaders approve it with this day.
 */
export const readSavedItem = (source: object, requirements: readonly RequirementRecord[]): AdvancementSummary => {
  const item = readSummary(source);
  if (item.percentCompleted !== 1) return item;
  const day = item.dateCompleted || getLatestDay(requirements) || formatDateForAPI(new Date());
  return { dateEarned: day, ...item, dateCompleted: day };
};
