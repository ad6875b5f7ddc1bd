type AnyRecord = Record<string, unknown>;

const isNil = (value: unknown): value is null | undefined => value === null || value === undefined;

const isEmpty = (value: unknown): boolean => {
  if (value === '') return true;
  if (Array.isArray(value)) return value.length === 0;
  return isPlainRecord(value) && Object.keys(value).length === 0;
};

export const isPlainRecord = (value: unknown): value is AnyRecord => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/** True for a missing value, null, and an empty string, list or record. Zero, false and a space aren't empty. */
export const isNilOrEmpty = (value: unknown): boolean => isNil(value) || isEmpty(value);

/** Takes the field's name first. The application's function with the same name takes the record first. */
export const isPropNilOrEmpty = (name: string, record: object | null | undefined): boolean =>
  isNilOrEmpty((record as AnyRecord | null | undefined)?.[name]);

const without = <T extends object>(record: T, isDropped: (value: unknown) => boolean): Partial<T> =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => !isDropped(value))) as Partial<T>;

export const cleanEmptyProps = <T extends object>(record: T) => without(record, isEmpty);
export const cleanNilProps = <T extends object>(record: T) => without(record, isNil);
export const cleanProps = <T extends object>(record: T) => without(record, isNilOrEmpty);

/**
 * Merges records from left to right. An unset value doesn't overwrite a set one. If names are given, this applies only to
 * those fields.
 */
export const mergeAllRight = <T extends object>(
  records: readonly (T | null | undefined)[] = [{} as T],
  protectedNames: readonly string[] = [],
): T => {
  if (records.length === 1) return records[0] as T;
  const merged: AnyRecord = {};
  for (const record of records) {
    for (const [name, value] of Object.entries(record ?? {})) {
      const isProtected = protectedNames.length === 0 || protectedNames.includes(name);
      if (name in merged && isProtected && isNil(value)) continue;
      merged[name] = value;
    }
  }
  return merged as T;
};

export type DeepPartial<T> = {
  [K in keyof T]?: T[K] extends (...parameters: never[]) => unknown ? T[K] : T[K] extends object ? DeepPartial<T[K]> : T[K];
};

/** Merges records field by field. Any other value on the right replaces the value on the left. */
export const mergeDeepRight = <T extends object>(left: T, right: DeepPartial<T>): T => {
  const merged = { ...left } as AnyRecord;
  for (const [name, value] of Object.entries(right)) {
    const current = merged[name];
    merged[name] = isPlainRecord(current) && isPlainRecord(value) ? mergeDeepRight(current, value) : value;
  }
  return merged as T;
};
