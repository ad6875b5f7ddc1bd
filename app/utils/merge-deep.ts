import { isPlainRecord } from 'kit/utils/records';

/** Merges records key by key at every depth. Later values win, and lists are replaced as a whole. */
export const mergeDeep = <First, Second>(first: First, second: Second): First & Second => {
  if (!isPlainRecord(first) || !isPlainRecord(second)) return second as First & Second;
  const merged: Record<string, unknown> = { ...first };
  for (const [key, value] of Object.entries(second)) {
    const before = Object.hasOwn(merged, key) ? merged[key] : undefined;
    const result = isPlainRecord(before) && isPlainRecord(value) ? mergeDeep(before, value) : value;
    // If a service's response contains a key such as "__proto__", it must become normal data, not change the prototype.
    Object.defineProperty(merged, key, { value: result, enumerable: true, configurable: true, writable: true });
  }
  return merged as First & Second;
};
