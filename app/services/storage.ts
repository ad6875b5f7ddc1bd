import { isForgotten } from 'app/config/async-context';
import { MEMBERS_DATA, PIN_TRIES, StorageKey } from 'app/config/storage-keys';
import { getBoundStore } from 'app/config/store-access';
import { keyValueStore } from 'app/platform/key-value-store';
import { isBrowser } from 'app/platform/platform-name';
import { runExclusively } from 'app/platform/run-exclusively';
import { getDeviceUserId } from './device-user';
import { decryptText, encryptText } from './encryption';
import { RecordStore, type ReadOptions, type RecordAddress, type RecordId, type RecordRules, type WriteOptions } from './record-store';
import { getStoragePassPhrase } from './storage-pass-phrase';

type Fields = Record<string, unknown>;

interface ListAddress {
  key: string;
  storageId?: RecordId | null;
}

type MayStayInMemory = Pick<WriteOptions, 'mayStayInMemory'>;

interface ItemUpdate extends ListAddress {
  itemId: RecordId;
  item: object;
  expires?: number | null;
  idName?: string;
  /** The field of the stored record that holds the list. */
  pairKey?: string;
}

const asList = (data: unknown): unknown[] => {
  if (!Array.isArray(data)) throw new TypeError('The stored record is no list');
  return data;
};

const updatedList = (list: unknown, { itemId, item, idName = 'id' }: ItemUpdate): unknown[] =>
  asList(list).map((element) => ((element as Fields)[idName] === itemId ? { ...(element as Fields), ...item } : element));

/** Everything that the application keeps between runs: caches, settings, encrypted sessions and late writes. */
export class LocalStorage extends RecordStore {
  /**
   * The key's row in `StorageKey` decides whether a record is encrypted. These two methods only show that a caller relies on
   * it.
   */
  loadSecure<Data = unknown>(options: ReadOptions): Promise<Data> {
    return this.loadRecord<Data>(options);
  }

  async saveSecure<Data>(options: Omit<WriteOptions, 'data'> & { data: Data }): Promise<Data> {
    await this.saveRecord(options);
    return options.data;
  }

  /** Merges the fields of `data` into the stored value. */
  async updateSecure<Data = unknown>({ key, id, data }: RecordAddress & { data: object }): Promise<Data> {
    return this.modify({ key, id }, (stored) => {
      const result = { ...(stored as object), ...data };
      return { data: result, result: result as Data };
    });
  }

  /** For keys that other browser tabs write too: this tab's copy may be out of date. */
  async refresh(key: string): Promise<void> {
    if (isBrowser) await this.rereadNames(key);
  }

  /** Runs reads and writes of such a key as one step. No other tab can write in between. */
  inTurn<Result>(key: string, work: () => Promise<Result>): Promise<Result> {
    return runExclusively(key, async () => {
      await this.refresh(key);
      return work();
    });
  }

  async addItemById<Item>({ key, storageId, item, expires }: ListAddress & { item: Item; expires?: number | null }): Promise<Item[]> {
    return this.modify({ key, id: storageId }, (data) => {
      const result = [...asList(data), item] as Item[];
      return { data: result, expires, result };
    });
  }

  /** Changes a stored list as one step: no other write of that record comes in between. */
  async changeList<Item>({
    change,
    mayStayInMemory,
    ...address
  }: RecordAddress & MayStayInMemory & { change: (list: Item[]) => Item[] }): Promise<void> {
    await this.modify(address, (data) => ({ data: change(asList(data) as Item[]), mayStayInMemory, result: undefined }));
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

  async deleteItem({ key, storageId, itemId, mayStayInMemory }: ListAddress & MayStayInMemory & { itemId: RecordId }): Promise<Fields> {
    return this.modify({ key, id: storageId }, (data) => {
      const result = { ...(data as Fields) };
      delete result[itemId];
      return { data: result, mayStayInMemory, result };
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

  /** All of one scout's records under a key, by the id of their advancement. */
  async getKeyData<Data = unknown>({ key, userId }: { key: string; userId: RecordId }): Promise<Record<string, Data>> {
    const start = `${userId}-`;
    const ids = (await this.listIds(key)).filter((id) => id.startsWith(start) && /^\d+$/.test(id.slice(start.length)));
    const records = await this.loadRecords<Data>(ids.map((id) => ({ key, id, refetchInBackground: true })));
    return Object.fromEntries(records.map((record, position) => [ids[position]?.slice(start.length) ?? '', record]));
  }
}

const rules = new Map<string, RecordRules>([...Object.values(StorageKey), PIN_TRIES].map((row) => [row.key, row]));

export const storage = new LocalStorage({
  store: keyValueStore,
  size: 5000,
  // A key that isn't in the table may hold anything, so it is treated as members' data.
  rulesOf: (key) => rules.get(key) ?? MEMBERS_DATA,
  getOwner: () => (getBoundStore() ? getDeviceUserId() : 'nobody'),
  isForgotten,
  seal: async (text) => encryptText(text, await getStoragePassPhrase()),
  unseal: async (text) => {
    const passPhrase = await getStoragePassPhrase();
    try {
      return decryptText(text, passPhrase);
    } catch {
      return null;
    }
  },
});
