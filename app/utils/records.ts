import { isNilOrEmpty } from 'kit/utils/records';

export type RecordKey = string | number;

/** Creates one entry per key. Later items replace earlier ones with the same key. */
export const fromEntriesWith = <Item>(
  list: readonly Item[],
  getKey: (item: Item, position: number) => RecordKey = (_, position) => position,
): Record<string, Item> => Object.fromEntries(list.map((item, position) => [getKey(item, position), item]));

/** Merges any number of lists into one record by key. Missing lists are ignored. */
export const mergeFromEntriesWith =
  <Item, Value = Item>(
    getKey: (item: Item) => RecordKey,
    merge: (item: Item, before: Value | undefined) => Value = (item) => item as unknown as Value,
  ) =>
  (...lists: (readonly Item[] | null | undefined)[]): Record<string, Value> => {
    const merged = new Map<string, Value>();
    for (const list of lists) {
      for (const item of list ?? []) {
        const key = String(getKey(item));
        merged.set(key, merge(item, merged.get(key)));
      }
    }
    return Object.fromEntries(merged);
  };

export { isNilOrEmpty };

export const isPropNilOrEmpty = (record: object | null | undefined, name: RecordKey): boolean =>
  isNilOrEmpty((record as Record<RecordKey, unknown> | null | undefined)?.[name]);

export const isPropNotEmpty = (record: object | null | undefined, name: RecordKey): boolean => !isPropNilOrEmpty(record, name);

export const keysLength = (record: object): number => Object.keys(record).length;
