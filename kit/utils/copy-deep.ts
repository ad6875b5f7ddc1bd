import { isPlainRecord } from './records';

/** Copies lists, records and dates. Other values are returned as they are. */
export const copyDeep = <T>(value: T): T => {
  if (Array.isArray(value)) return value.map(copyDeep) as T;
  if (value instanceof Date) return new Date(value) as T;
  if (!isPlainRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, copyDeep(entry)])) as T;
};
