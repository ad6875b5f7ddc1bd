import { StorageKey } from 'app/config/storage-keys';
import { keyValueStore } from 'app/platform/key-value-store';
import { decrypt, encrypt, encryptText } from './encryption';
import {
  RecordStore,
  type ReadOptions,
  type RecordAddress,
  type RecordId,
  type RecordStoreSettings,
  type WriteOptions,
} from './record-store';
import { getStoragePassPhrase } from './storage-pass-phrase';

type Fields = Record<string, unknown>;

interface ListAddress {
  key: string;
  storageId?: RecordId | null;
}

interface ItemUpdate extends ListAddress {
  itemId: RecordId;
  item: object;
  expires?: number | null;
  idName?: string;
  /** The list is this field of the stored record. */
  pairKey?: string;
}

const asList = (data: unknown): unknown[] => {
  if (!Array.isArray(data)) throw new TypeError('The stored record is no list');
  return data;
};

const updatedList = (list: unknown, { itemId, item, idName = 'id' }: ItemUpdate): unknown[] =>
  asList(list).map((element) => ((element as Fields)[idName] === itemId ? { ...(element as Fields), ...item } : element));

/** What the application remembers between runs: caches, settings, encrypted sessions and writes still to be sent. */
export class LocalStorage extends RecordStore {
  private readonly getPassPhrase: () => Promise<string>;

  constructor(settings: RecordStoreSettings & { getPassPhrase: () => Promise<string> }) {
    super(settings);
    this.getPassPhrase = settings.getPassPhrase;
  }

  async loadSecure<Data = unknown>(options: ReadOptions): Promise<Data> {
    const text = await this.loadRecord(options);
    // A refetch handler completes a missing record without a value: it has been fetched, not read.
    if (text === undefined) return undefined as Data;
    if (typeof text !== 'string') throw new Error('Not an encrypted record');
    return decrypt(text, await this.getPassPhrase()) as Data;
  }

  async saveSecure<Data>({ data, ...address }: Omit<WriteOptions, 'data'> & { data: Data }): Promise<Data> {
    // Made before the first pause: a caller that goes on changing its record must not change what is stored.
    const text = JSON.stringify(data);
    await this.saveRecord({ ...address, data: encryptText(text, await this.getPassPhrase()) });
    return data;
  }

  /** Lays the fields of `data` over the stored value. */
  async updateSecure<Data = unknown>({ key, id, data }: RecordAddress & { data: object }): Promise<Data> {
    const passPhrase = await this.getPassPhrase();
    return this.modify({ key, id }, (text) => {
      const result = { ...(decrypt(String(text), passPhrase) as object), ...data };
      return { data: encrypt(result, passPhrase), result: result as Data };
    });
  }

  async addItemById<Item>({ key, storageId, item, expires }: ListAddress & { item: Item; expires?: number | null }): Promise<Item[]> {
    return this.modify({ key, id: storageId }, (data) => {
      const result = [...asList(data), item] as Item[];
      return { data: result, expires, result };
    });
  }

  /** Changes a stored list as one step: no other write of that record comes in between. */
  async changeList<Item>({ change, ...address }: RecordAddress & { change: (list: Item[]) => Item[] }): Promise<void> {
    await this.modify(address, (data) => ({ data: change(asList(data) as Item[]), result: undefined }));
  }

  async addItem({ key, storageId, item }: ListAddress & { item: object }): Promise<Fields> {
    return this.modify({ key, id: storageId }, (data) => {
      const result = { ...(data as Fields), ...item };
      return { data: result, result };
    });
  }

  async addItemSecure({ key, storageId, item }: ListAddress & { item: object }): Promise<Fields> {
    return this.updateSecure({ key, id: storageId, data: item });
  }

  async loadItem<Item>({ key, storageId, itemId }: ListAddress & { itemId: RecordId }): Promise<Item | undefined> {
    const list = await this.loadRecord<(Item & { id?: RecordId })[]>({ key, id: storageId });
    return list.find(({ id }) => id === itemId);
  }

  async deleteItem({ key, storageId, itemId }: ListAddress & { itemId: RecordId }): Promise<Fields> {
    return this.modify({ key, id: storageId }, (data) => {
      const result = { ...(data as Fields) };
      delete result[itemId];
      return { data: result, result };
    });
  }

  async updateItem<Data = unknown>(update: ItemUpdate): Promise<Data> {
    const { key, storageId, expires, pairKey } = update;
    return this.modify({ key, id: storageId }, (data) => {
      try {
        const stored = data ?? [];
        const result = pairKey
          ? { ...(stored as Fields), [pairKey]: updatedList((stored as Fields)[pairKey], update) }
          : updatedList(stored, update);
        return { data: result, expires, result: result as Data };
      } catch (updateError) {
        throw { message: 'unableToUpdateItem', updateError };
      }
    });
  }

  /** All of one scout's records under a key, by the number of their advancement. */
  async getKeyData<Data = unknown>({ key, userId }: { key: string; userId: RecordId }): Promise<Record<string, Data>> {
    const start = `${userId}-`;
    const ids = (await this.listIds(key)).filter((id) => id.startsWith(start) && /^\d+$/.test(id.slice(start.length)));
    const records = await this.loadRecords<Data>(ids.map((id) => ({ key, id, refetchInBackground: true })));
    return Object.fromEntries(records.map((record, position) => [ids[position]?.slice(start.length) ?? '', record]));
  }
}

/** Answers of the services, which can be fetched again; nothing else is ever given up for room. */
const CACHES = new Set<string>(
  [
    StorageKey.ranks,
    StorageKey.ranksRequirements,
    StorageKey.meritBadges,
    StorageKey.meritBadgesRequirements,
    StorageKey.awards,
    StorageKey.awardRequirements,
    StorageKey.adventures,
    StorageKey.adventuresRequirements,
    StorageKey.moElectives,
    StorageKey.moElectivesRequirements,
    StorageKey.activityLogs,
    StorageKey.activityLogDetails,
    StorageKey.activityLogSummary,
    StorageKey.scoutLogsCamping,
    StorageKey.scoutLogsHiking,
    StorageKey.scoutLogsService,
    StorageKey.scoutLogsLongCruise,
    StorageKey.paymentLogs,
    StorageKey.events,
    StorageKey.eventsStatistics,
    StorageKey.organizationProfile,
    StorageKey.subUnits,
    StorageKey.youthRoster,
    StorageKey.unitLeaders,
    StorageKey.unitParents,
    StorageKey.leadership,
    StorageKey.notificationsHistory,
    StorageKey.sgtTraining,
    StorageKey.completedTraining,
    StorageKey.lookups,
    StorageKey.fetchDate,
  ].map(({ key }) => key),
);

export const storage = new LocalStorage({
  store: keyValueStore,
  size: 5000,
  isCache: (key) => CACHES.has(key),
  getPassPhrase: getStoragePassPhrase,
});
