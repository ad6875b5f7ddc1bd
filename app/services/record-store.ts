import type { KeyValueStore } from 'app/platform/key-value-store.types';

export type RecordId = string | number;

export interface RecordAddress {
  key: string;
  id?: RecordId | null;
}

/** What a refetch handler needs to know; without `online` it refuses. */
export interface RefetchParams {
  online?: boolean;
  id?: RecordId;
  [name: string]: unknown;
}

/**
 * Fetches a record anew and writes it. Both callbacks are absent when the reader already has the stale data;
 * otherwise the read waits for one of them.
 */
export type RefetchHandler = (
  params: RefetchParams | undefined,
  resolve?: (value?: unknown) => void,
  reject?: (reason?: unknown) => void,
) => void;

export interface ReadOptions extends RecordAddress {
  refetch?: boolean;
  refetchInBackground?: boolean;
  refetchParams?: RefetchParams;
}

export interface WriteOptions extends RecordAddress {
  data: unknown;
  /** Time to live in ms. */
  expires?: number | null;
}

export interface RecordStoreSettings {
  store: KeyValueStore;
  /** Records with an id to hold; beyond that the oldest caches go. */
  size: number;
  /** Keys whose records can be fetched again. */
  isCache: (key: string) => boolean;
}

class StorageError extends Error {
  constructor(
    readonly name: 'NotFoundError' | 'ExpiredError',
    address: RecordAddress,
  ) {
    super(`${name}: ${address.key}${address.id === undefined ? '' : ` ${address.id}`}`);
  }
}

interface StoredRecord {
  data: unknown;
  expiresAt?: number;
}

const PREFIX = 'trv';
const SEPARATOR = '|';
/** Making room costs a walk over the records, so it is done for several at once. */
const EVICTED_AT_ONCE = 50;

const isExpired = (record?: StoredRecord): boolean => record?.expiresAt !== undefined && record.expiresAt < Date.now();

const hasId = (id: RecordId | null | undefined): id is RecordId => id !== undefined && id !== null;

/**
 * Records by key and optional id over the platform's key-value store. Each record is an entry of its own, and
 * the entry's name carries a running number: the names alone tell what there is and in which order it came.
 */
export class RecordStore {
  readonly refetchHandlers: Record<string, RefetchHandler> = {};

  private readonly store: KeyValueStore;
  private readonly size: number;
  private readonly isCache: (key: string) => boolean;

  /** Entry names by key and id, in the order in which they were first written. */
  private readonly names = new Map<string, Map<string, string>>();
  /** Every text read or written in this run; null where there is none. */
  private readonly texts = new Map<string, string | null>();
  private readonly queues = new Map<string, Promise<unknown>>();
  private count = 0;
  private lastNumber = 0;
  private opening: Promise<void> | undefined;

  constructor({ store, size, isCache }: RecordStoreSettings) {
    this.store = store;
    this.size = size;
    this.isCache = isCache;
  }

  async loadRecord<Data = unknown>(options: ReadOptions): Promise<Data> {
    const { key, refetch = true, refetchInBackground = true, refetchParams } = options;
    const record = await this.readSettled(options);
    const handler = refetch && Object.hasOwn(this.refetchHandlers, key) ? this.refetchHandlers[key] : undefined;
    if (record && !isExpired(record)) return record.data as Data;
    if (!handler) throw new StorageError(record ? 'ExpiredError' : 'NotFoundError', options);
    if (record && refetchInBackground) {
      try {
        handler(refetchParams);
      } catch {
        // The reader has its data; the next read tries again.
      }
      return record.data as Data;
    }
    return new Promise<Data>((resolve, reject) => handler(refetchParams, resolve as (value?: unknown) => void, reject));
  }

  async saveRecord(options: WriteOptions): Promise<void> {
    // The text is made at once: a caller that goes on changing its record must not change what is stored.
    const text = this.toText(options);
    await this.open();
    await this.exclusively(options, () => this.write(options, text));
  }

  async removeRecord(address: RecordAddress): Promise<void> {
    await this.open();
    await this.exclusively(address, () => this.erase(address));
  }

  async listIds(key: string): Promise<string[]> {
    await this.open();
    return [...(this.names.get(key)?.keys() ?? [])];
  }

  async loadAllRecords<Data = unknown>(key: string): Promise<Data[]> {
    const ids = await this.listIds(key);
    return this.loadRecords<Data>(ids.map((id) => ({ key, id })));
  }

  async loadRecords<Data = unknown>(reads: readonly ReadOptions[]): Promise<Data[]> {
    await this.open();
    const missing = reads.map((read) => this.nameOf(read)).filter((name) => name !== undefined && !this.texts.has(name));
    await this.readTexts(missing as string[]);
    return Promise.all(reads.map((read) => this.loadRecord<Data>(read)));
  }

  async clearKey(key: string): Promise<void> {
    const ids = await this.listIds(key);
    await Promise.all(ids.map((id) => this.removeRecord({ key, id })));
  }

  /**
   * Reads a record, changes it and writes it back with no other write of that record in between.
   * A refetch happens before, outside the turn, since its handler writes the record itself.
   */
  protected async modify<Result>(
    address: RecordAddress,
    change: (data: unknown) => Omit<WriteOptions, 'key' | 'id'> & { result: Result },
  ): Promise<Result> {
    // Without a refetch nothing may pause here: changes of a record happen in the order in which they were asked for.
    const hasHandler = Object.hasOwn(this.refetchHandlers, address.key);
    const first = hasHandler ? await this.loadRecord(address) : undefined;
    await this.open();
    return this.exclusively(address, async () => {
      const record = await this.read(address);
      if (!hasHandler && isExpired(record)) throw new StorageError('ExpiredError', address);
      if (!record && (!hasHandler || first !== undefined)) throw new StorageError('NotFoundError', address);
      const { result, ...written } = change(record?.data);
      await this.write(address, this.toText({ ...address, ...written }));
      return result;
    });
  }

  private toText({ data, expires }: WriteOptions): string {
    const record: StoredRecord = { data: data === undefined ? null : data };
    if (expires) record.expiresAt = Date.now() + expires;
    return JSON.stringify(record);
  }

  /** Reads the entry names once per run, never the records themselves. */
  private open(): Promise<void> {
    this.opening ??= this.readNames().catch((error: unknown) => {
      this.opening = undefined;
      throw error;
    });
    return this.opening;
  }

  /** For keys that another page of the application writes too. No write of the key may be under way. */
  async rereadNames(key: string): Promise<void> {
    await this.open();
    const ids = this.names.get(key) ?? new Map<string, string>();
    for (const name of ids.values()) this.texts.delete(name);
    this.count -= ids.size;
    this.names.delete(key);
    await this.readNames(key);
  }

  private async readNames(onlyKey?: string): Promise<void> {
    const found = (await this.store.keys())
      .map((name) => ({ name, parts: name.split(SEPARATOR) }))
      .filter(({ parts }) => parts[0] === PREFIX && parts.length > 3)
      .map(({ name, parts }) => ({ name, key: parts[1] ?? '', number: Number(parts[2]), id: parts.slice(3).join(SEPARATOR) }))
      .filter(({ key }) => onlyKey === undefined || key === onlyKey)
      .sort((one, other) => one.number - other.number);
    const replaced: string[] = [];
    for (const { name, key, number, id } of found) {
      const older = this.names.get(key)?.get(id);
      if (older !== undefined && older !== name) replaced.push(older);
      this.register(key, id, name);
      this.lastNumber = Math.max(this.lastNumber, number);
    }
    // Two tabs of a browser may have written the same new record: the later one holds.
    if (replaced.length > 0) await this.store.removeMany(replaced);
  }

  private register(key: string, id: string, name: string): void {
    const ids = this.names.get(key) ?? new Map<string, string>();
    this.names.set(key, ids);
    if (!ids.has(id)) this.count += 1;
    ids.set(id, name);
  }

  private nameOf({ key, id }: RecordAddress): string | undefined {
    return hasId(id) ? this.names.get(key)?.get(String(id)) : [PREFIX, key].join(SEPARATOR);
  }

  /** Waits for writes under way, so that a read sees what was saved before it. */
  private async readSettled(address: RecordAddress): Promise<StoredRecord | undefined> {
    await this.open();
    await this.queues.get(this.queueName(address))?.catch(() => undefined);
    return this.read(address);
  }

  private async read(address: RecordAddress): Promise<StoredRecord | undefined> {
    const name = this.nameOf(address);
    if (name === undefined) return undefined;
    await this.readTexts([name]);
    const text = this.texts.get(name);
    return typeof text === 'string' ? (JSON.parse(text) as StoredRecord) : undefined;
  }

  private async readTexts(names: readonly string[]): Promise<void> {
    const unread = names.filter((name) => !this.texts.has(name));
    if (unread.length === 0) return;
    const found = await this.store.getMany(unread);
    unread.forEach((name, position) => {
      // A write or removal may have finished meanwhile; it is newer.
      if (!this.texts.has(name)) this.texts.set(name, found[position] ?? null);
    });
  }

  private async write({ key, id }: RecordAddress, text: string): Promise<void> {
    let name = this.nameOf({ key, id });
    if (name === undefined) {
      this.lastNumber += 1;
      name = [PREFIX, key, this.lastNumber, id].join(SEPARATOR);
      await this.store.set(name, text);
      this.register(key, String(id), name);
      this.texts.set(name, text);
      // Not waited for: it takes turns of other records, which may be waiting for this one.
      void this.makeRoom(name).catch(() => undefined);
      return;
    }
    await this.store.set(name, text);
    this.texts.set(name, text);
  }

  private async erase({ key, id }: RecordAddress): Promise<void> {
    const name = this.nameOf({ key, id });
    if (name === undefined) return;
    await this.store.removeMany([name]);
    this.texts.set(name, null);
    if (hasId(id) && this.names.get(key)?.delete(String(id))) this.count -= 1;
  }

  /** Settings, sessions and writes still to be sent are never given up, however many there are. */
  private async makeRoom(justWritten: string): Promise<void> {
    if (this.count <= this.size) return;
    const caches = [...this.names]
      .filter(([key]) => this.isCache(key))
      .flatMap(([key, ids]) => [...ids].map(([id, name]) => ({ key, id, name, number: Number(name.split(SEPARATOR)[2]) })))
      .filter(({ name }) => name !== justWritten);
    const usedInThisRun = ({ name }: { name: string }): number => (this.texts.get(name) ? 1 : 0);
    caches.sort((one, other) => usedInThisRun(one) - usedInThisRun(other) || one.number - other.number);
    const evicted = caches.slice(0, Math.max(this.count - this.size, Math.min(EVICTED_AT_ONCE, this.size / 10)));
    await Promise.all(evicted.map((address) => this.exclusively(address, () => this.erase(address))));
  }

  private queueName({ key, id }: RecordAddress): string {
    return hasId(id) ? [key, id].join(SEPARATOR) : key;
  }

  /** One writer per record at a time, in the order of asking. */
  protected exclusively<Result>(address: RecordAddress, work: () => Promise<Result>): Promise<Result> {
    const name = this.queueName(address);
    const before = this.queues.get(name) ?? Promise.resolve();
    const turn = before.then(work, work);
    this.queues.set(name, turn);
    const forget = (): void => {
      if (this.queues.get(name) === turn) this.queues.delete(name);
    };
    turn.then(forget, forget);
    return turn;
  }
}
