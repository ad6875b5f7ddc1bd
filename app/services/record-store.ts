import type { KeyValueStore } from 'app/platform/key-value-store.types';
import { isTooFarAhead } from 'app/utils/clock';

export type RecordId = string | number;

export interface RecordAddress {
  key: string;
  id?: RecordId | null;
}

/** Parameters of a refetch handler. It refuses to run without `online`. */
export interface RefetchParams {
  online?: boolean;
  id?: RecordId;
  [name: string]: unknown;
}

/**
 * Fetches a record again and stores it. A reader that waits for the result passes both callbacks, and the handler must call
 * one of them. A reader that already has the stale data passes none.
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
  /**
   * If the device has no room for the record, it stays in memory until the application ends. Leave it out for everything that
   * users are told is saved: then the write fails.
   */
  mayStayInMemory?: boolean;
}

export interface RecordStoreSettings {
  store: KeyValueStore;
  /** How many records with an id to keep. Beyond that, the oldest caches are removed. */
  size: number;
  /** How the records of a key are stored. */
  rulesOf: (key: string) => RecordRules;
  /** The person at the device. Without one, owned records are neither read nor written. */
  getOwner: () => string | undefined;
  /** True once this person's data must not be stored any more. */
  isForgotten?: (owner: string) => boolean;
  seal: (text: string) => Promise<string>;
  /**
   * Returns null for a text that this device can no longer decrypt. Rejects while nothing can be decrypted, as on a locked
   * phone.
   */
  unseal: (text: string) => Promise<string | null>;
}

export interface RecordRules {
  /** Each user of the device has their own records under this key. */
  isOwned?: boolean;
  /** The id of a record is the id of the person it belongs to. */
  isOfPerson?: boolean;
  isSealed?: boolean;
  /** The records stay on the device while their owner is logged out. */
  isLasting?: boolean;
  /** The records can be fetched again, so they may be removed to make room. */
  isCache?: boolean;
  /** The longest time to live in ms that a write passes. */
  expires?: number;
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
/** Separates the key from the owner. */
const OF = '@';
/** Making room has to go through all records, so it removes several at once. */
const EVICTED_AT_ONCE = 50;

const isExpired = (record?: StoredRecord): boolean => record?.expiresAt !== undefined && record.expiresAt < Date.now();

/** Where a record is stored. Under an owned key, each owner has a shelf of their own. */
interface Place {
  shelf: string;
  id?: RecordId | null;
  /** True once the owner's records have been removed since the call. Then the call must not write any more. */
  isGone?: () => boolean;
}

const keyOf = (shelf: string): string => shelf.split(OF)[0] ?? '';

const hasId = (id: RecordId | null | undefined): id is RecordId => id !== undefined && id !== null;

/**
 * Stores records by key and optional id in the platform's key-value store. Each record is one entry. The entry's name
 * contains a running number, so the names alone show which records exist and in which order they were created.
 */
export class RecordStore {
  readonly refetchHandlers: Record<string, RefetchHandler> = {};

  private readonly settings: RecordStoreSettings;

  /** Entry names by shelf and id, in the order in which they were first written. */
  private readonly names = new Map<string, Map<string, string>>();
  /** Every text read or written in this run. Null if there is no such entry. */
  private readonly texts = new Map<string, string | null>();
  /** The entries that this run has only in memory, with the encrypted text that the device has instead, or null. */
  private readonly unstored = new Map<string, string | null>();
  private readonly queues = new Map<string, Promise<unknown>>();
  private count = 0;
  private lastNumber = 0;
  private opening: Promise<void> | undefined;
  /** How often each owner's records were removed in this run. */
  private readonly removals = new Map<string, number>();

  constructor(settings: RecordStoreSettings) {
    this.settings = settings;
  }

  /**
   * Undefined if the record would need an owner and nobody is signed in. Call it before the first `await`, because the user
   * may change meanwhile.
   */
  private placeOf({ key, id }: RecordAddress): Place | undefined {
    const { isOwned, isOfPerson, isLasting } = this.settings.rulesOf(key);
    if (!isOwned && !isOfPerson) return { shelf: key, id };
    const owner = isOwned ? this.settings.getOwner() : String(id);
    if (!owner) return undefined;
    const shelf = isOwned ? key + OF + owner : key;
    if (isLasting) return { shelf, id };
    if (this.settings.isForgotten?.(owner)) return undefined;
    const removals = this.removals.get(owner);
    return { shelf, id, isGone: () => this.removals.get(owner) !== removals };
  }

  async loadRecord<Data = unknown>(options: ReadOptions): Promise<Data> {
    const { key, refetch = true, refetchInBackground = true, refetchParams } = options;
    const place = this.placeOf(options);
    const record = place && (await this.readSettled(place));
    const handler = refetch && Object.hasOwn(this.refetchHandlers, key) ? this.refetchHandlers[key] : undefined;
    const { expires = Infinity } = this.settings.rulesOf(key);
    const isDue = isExpired(record) || (handler !== undefined && isTooFarAhead(Number(record?.expiresAt), expires));
    if (record && !isDue) return record.data as Data;
    if (!handler) throw new StorageError(record ? 'ExpiredError' : 'NotFoundError', options);
    if (record && refetchInBackground) {
      try {
        handler(refetchParams);
      } catch {
        // The reader has the stale data, and the next read tries again.
      }
      return record.data as Data;
    }
    return new Promise<Data>((resolve, reject) => handler(refetchParams, resolve as (value?: unknown) => void, reject));
  }

  async saveRecord(options: WriteOptions): Promise<void> {
    // Creates the text before the first `await`, so that later changes to the caller's object aren't stored.
    const text = this.toText(options);
    const place = this.placeOf(options);
    if (!place) return;
    await this.open();
    await this.exclusively(place, () => this.write(place, text, options.mayStayInMemory));
  }

  async removeRecord(address: RecordAddress): Promise<void> {
    const place = this.placeOf(address);
    if (!place) return;
    await this.open();
    await this.exclusively(place, () => this.erase(place));
  }

  async listIds(key: string): Promise<string[]> {
    const place = this.placeOf({ key });
    await this.open();
    return place ? [...(this.names.get(place.shelf)?.keys() ?? [])] : [];
  }

  /** Skips records that can no longer be decrypted, such as after a move to another phone. */
  async loadAllRecords<Data = unknown>(key: string): Promise<Data[]> {
    const reads = (await this.listIds(key)).map((id) => ({ key, id }));
    await this.readTogether(reads);
    const records = await Promise.allSettled(reads.map((read) => this.loadRecord<Data>(read)));
    return records.flatMap((record) => (record.status === 'fulfilled' ? [record.value] : []));
  }

  /** Loads the records of one person, no matter who is at the device. */
  async loadRecordsOf<Data = unknown>(owner: string, key: string): Promise<Data[]> {
    await this.open();
    const shelf = key + OF + owner;
    const reads = [...(this.names.get(shelf)?.keys() ?? [])].map((id) => this.readSettled({ shelf, id }));
    const records = await Promise.allSettled(reads);
    return records.flatMap((record) => (record.status === 'fulfilled' && record.value ? [record.value.data as Data] : []));
  }

  async loadRecords<Data = unknown>(reads: readonly ReadOptions[]): Promise<Data[]> {
    await this.readTogether(reads);
    return Promise.all(reads.map((read) => this.loadRecord<Data>(read)));
  }

  private async readTogether(reads: readonly ReadOptions[]): Promise<void> {
    await this.open();
    const places = reads.flatMap((read) => this.placeOf(read) ?? []);
    await this.readTexts(places.flatMap((place) => this.nameOf(place) ?? []));
  }

  /** Removes every record with an id under the key, for all owners. */
  async clearKey(key: string): Promise<void> {
    await this.open();
    await this.clear((shelf) => keyOf(shelf) === key);
  }

  /**
   * Removes a person's records, including those that are just being written, but not those that stay while they are logged
   * out.
   */
  async removeOwner(owner: string): Promise<void> {
    this.removals.set(owner, (this.removals.get(owner) ?? 0) + 1);
    await this.open();
    const isOwners = (shelf: string, id: string): boolean =>
      (shelf.endsWith(OF + owner) && !this.settings.rulesOf(keyOf(shelf)).isLasting) ||
      (id === owner && this.settings.rulesOf(shelf).isOfPerson === true);
    // Another tab may have written records since this one read the names.
    await this.readNames(isOwners);
    await this.clear(isOwners);
  }

  private async clear(isMeant: (shelf: string, id: string) => boolean): Promise<void> {
    const places = [...this.names].flatMap(([shelf, ids]) =>
      [...ids].filter(([id]) => isMeant(shelf, id)).map(([id, name]) => ({ shelf, id, name })),
    );
    await Promise.allSettled(places.map((place) => this.queues.get(this.queueName(place))));
    await this.settings.store.removeMany(places.map(({ name }) => name));
    for (const { shelf, id, name } of places) this.forget(shelf, id, name);
  }

  /**
   * Reads a record, changes it and writes it back. No other write of that record can happen in between. Any refetch runs
   * first, outside the record's queue, because its handler writes the record itself.
   */
  protected async modify<Result>(
    address: RecordAddress,
    change: (data: unknown) => Omit<WriteOptions, 'key' | 'id'> & { result: Result },
  ): Promise<Result> {
    const place = this.placeOf(address);
    if (!place) throw new StorageError('NotFoundError', address);
    // Without a refetch handler, don't wait here: changes to a record must happen in the order of the calls.
    const hasHandler = Object.hasOwn(this.refetchHandlers, address.key);
    const first = hasHandler ? await this.loadRecord(address) : undefined;
    await this.open();
    return this.exclusively(place, async () => {
      const record = await this.read(place);
      if (!hasHandler && isExpired(record)) throw new StorageError('ExpiredError', address);
      if (!record && (!hasHandler || first !== undefined)) throw new StorageError('NotFoundError', address);
      const { result, ...written } = change(record?.data);
      await this.write(place, this.toText({ ...address, ...written }), written.mayStayInMemory);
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

  /** Reads the names again, for keys that other tabs write too. For an owned key, it reads only those of the current owner. */
  async rereadNames(key: string): Promise<void> {
    const place = this.placeOf({ key });
    if (!place) return;
    await this.open();
    const { shelf } = place;
    await this.followOtherTabs(shelf);
    const known = new Set([...(this.names.get(shelf)?.values() ?? [])].filter((name) => !this.unstored.has(name)));
    const listed = await this.settings.store.keys();
    // Don't `await` anything from here until the names are back: a read at the same time must not find the shelf empty.
    const ids = this.names.get(shelf) ?? new Map<string, string>();
    for (const [id, name] of [...ids]) {
      // A record written since then may be missing from the list, and one that is only in memory always is.
      if (!known.has(name) || this.unstored.has(name)) continue;
      this.texts.delete(name);
      ids.delete(id);
      this.count -= 1;
    }
    await this.readNames((other) => other === shelf, listed);
  }

  /** If another tab has changed or removed what the device has in place of a record in memory, the other tab wins. */
  private async followOtherTabs(shelf: string): Promise<void> {
    const names = [...(this.names.get(shelf)?.values() ?? [])].filter((name) => this.unstored.has(name));
    if (names.length === 0) return;
    const found = await this.settings.store.getMany(names);
    names.forEach((name, position) => {
      if (this.unstored.get(name) !== (found[position] ?? null)) this.unstored.delete(name);
    });
  }

  private async readNames(isMeant: (shelf: string, id: string) => boolean = () => true, listed?: readonly string[]): Promise<void> {
    const found = (listed ?? (await this.settings.store.keys()))
      .map((name) => ({ name, parts: name.split(SEPARATOR) }))
      .filter(({ parts }) => parts[0] === PREFIX && parts.length > 3)
      .map(({ name, parts }) => ({ name, shelf: parts[1] ?? '', number: Number(parts[2]), id: parts.slice(3).join(SEPARATOR) }))
      .filter(({ shelf, id }) => isMeant(shelf, id))
      .sort((one, other) => one.number - other.number);
    const useless: string[] = [];
    for (const { name, shelf, number, id } of found) {
      this.lastNumber = Math.max(this.lastNumber, number);
      // An earlier version stored this record unencrypted and for all users.
      if (!shelf.includes(OF) && this.settings.rulesOf(shelf).isOwned) {
        useless.push(name);
        continue;
      }
      const older = this.names.get(shelf)?.get(id);
      if (older !== undefined && older !== name) useless.push(older);
      this.register(shelf, id, name);
    }
    // Two browser tabs may have created the same record. The later one wins.
    if (useless.length > 0) await this.settings.store.removeMany(useless);
  }

  private register(shelf: string, id: string, name: string): void {
    const ids = this.names.get(shelf) ?? new Map<string, string>();
    this.names.set(shelf, ids);
    if (!ids.has(id)) this.count += 1;
    ids.set(id, name);
  }

  private nameOf({ shelf, id }: Place): string | undefined {
    return hasId(id) ? this.names.get(shelf)?.get(String(id)) : [PREFIX, shelf].join(SEPARATOR);
  }

  /** Waits for pending writes first, so that a read returns what was saved before it. */
  private async readSettled(place: Place): Promise<StoredRecord | undefined> {
    await this.open();
    await this.queues.get(this.queueName(place))?.catch(() => undefined);
    return this.read(place);
  }

  private async read(place: Place): Promise<StoredRecord | undefined> {
    const name = this.nameOf(place);
    if (name === undefined) return undefined;
    // `rereadNames` may forget the text again at any moment.
    while (!this.texts.has(name)) await this.readTexts([name]);
    const text = this.texts.get(name);
    return typeof text === 'string' ? (JSON.parse(text) as StoredRecord) : undefined;
  }

  private isSealed(name: string): boolean {
    return this.settings.rulesOf(keyOf(name.split(SEPARATOR)[1] ?? '')).isSealed === true;
  }

  private async readTexts(names: readonly string[]): Promise<void> {
    const unread = names.filter((name) => !this.texts.has(name));
    if (unread.length === 0) return;
    const found = await this.settings.store.getMany(unread);
    const texts = await Promise.all(
      unread.map((name, position) => {
        const text = found[position] ?? null;
        return text !== null && this.isSealed(name) ? this.settings.unseal(text) : text;
      }),
    );
    unread.forEach((name, position) => {
      // A write or removal may have finished meanwhile. Its result is newer.
      if (!this.texts.has(name)) this.texts.set(name, texts[position] ?? null);
    });
  }

  private async write({ shelf, id, isGone }: Place, text: string, mayStayInMemory = false): Promise<void> {
    const known = this.nameOf({ shelf, id });
    const name = known ?? [PREFIX, shelf, (this.lastNumber += 1), id].join(SEPARATOR);
    let stored: string | undefined;
    let older: string | null | undefined;
    try {
      stored = this.isSealed(name) ? await this.settings.seal(text) : text;
      if (isGone?.()) return;
      await this.settings.store.set(name, stored);
    } catch (error) {
      if (!mayStayInMemory) throw error;
      [older = null] = await this.settings.store.getMany([name]);
      // Rejects on a locked phone. Nobody could read the older record, so the new one may lack what it contains.
      if (stored === undefined && older !== null) await this.settings.unseal(older);
    }
    if (isGone?.()) {
      await this.settings.store.removeMany([name]);
      return;
    }
    if (older === undefined) this.unstored.delete(name);
    else this.unstored.set(name, older);
    this.texts.set(name, text);
    if (known !== undefined) return;
    this.register(shelf, String(id), name);
    // Not awaited: it waits for the queues of other records, which may be waiting for this one.
    void this.makeRoom(name).catch(() => undefined);
  }

  private async erase(place: Place): Promise<void> {
    const { shelf, id } = place;
    const name = this.nameOf(place);
    if (name === undefined) return;
    await this.settings.store.removeMany([name]);
    this.forget(shelf, id, name);
  }

  private forget(shelf: string, id: RecordId | null | undefined, name: string): void {
    this.texts.set(name, null);
    this.unstored.delete(name);
    if (hasId(id) && this.names.get(shelf)?.delete(String(id))) this.count -= 1;
  }

  /** Removes only caches. Settings, sessions and late writes always stay, however many there are. */
  private async makeRoom(justWritten: string): Promise<void> {
    const { rulesOf, size } = this.settings;
    if (this.count <= size) return;
    const caches = [...this.names]
      .filter(([shelf]) => rulesOf(keyOf(shelf)).isCache)
      .flatMap(([shelf, ids]) => [...ids].map(([id, name]) => ({ shelf, id, name, number: Number(name.split(SEPARATOR)[2]) })))
      .filter(({ name }) => name !== justWritten);
    const usedInThisRun = ({ name }: { name: string }): number => (this.texts.get(name) ? 1 : 0);
    caches.sort((one, other) => usedInThisRun(one) - usedInThisRun(other) || one.number - other.number);
    const evicted = caches.slice(0, Math.max(this.count - size, Math.min(EVICTED_AT_ONCE, size / 10)));
    await Promise.all(evicted.map((place) => this.exclusively(place, () => this.erase(place))));
  }

  private queueName({ shelf, id }: Place): string {
    return hasId(id) ? [shelf, id].join(SEPARATOR) : shelf;
  }

  /** Runs one write per record at a time, in the order of the calls. */
  private exclusively<Result>(place: Place, work: () => Promise<Result>): Promise<Result> {
    const name = this.queueName(place);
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
