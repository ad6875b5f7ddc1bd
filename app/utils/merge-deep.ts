import { isPlainRecord } from 'kit/utils/records';

/** Records merge key by key at every depth, the later value winning; lists are replaced whole. */
export const mergeDeep = <First, Second>(first: First, second: Second): First & Second => {
  if (!isPlainRecord(first) || !isPlainRecord(second)) return second as First & Second;
  const merged: Record<string, unknown> = { ...first };
  for (const [key, value] of Object.entries(second)) {
    const before = Object.hasOwn(merged, key) ? merged[key] : undefined;
    const result = isPlainRecord(before) && isPlainRecord(value) ? mergeDeep(before, value) : value;
    // A key such as "__proto__" in a service's answer must become data, not a prototype.
    Object.defineProperty(merged, key, { value: result, enumerable: true, configurable: true, writable: true });
  }
  return merged as First & Second;
};
