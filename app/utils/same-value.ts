/**
 * Compares two values recursively, from the cheapest test to the most expensive: identity, dates,
 * lists, then plain records. Class instances fail the prototype test and so never count as equal
 * by their fields.
 */
const isPlain = (value: object): boolean => {
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/** Equality by value of JSON-like data and dates. Anything else, such as a promise, is equal only to itself. */
export const sameValue = (left: unknown, right: unknown): boolean => {
  // Unlike ===, this makes NaN equal to itself, but 0 and -0 different.
  if (Object.is(left, right)) return true;
  if (typeof left !== 'object' || typeof right !== 'object' || left === null || right === null) return false;
  if (left instanceof Date && right instanceof Date) return Object.is(left.getTime(), right.getTime());
  if (Array.isArray(left) && Array.isArray(right)) {
    return left.length === right.length && left.every((item, index) => sameValue(item, right[index]));
  }
  // Also rejects mixed pairs, such as a list and a record, or a date and a record.
  if (!isPlain(left) || !isPlain(right)) return false;
  const keys = Object.keys(left);
  // Equal counts aren't enough: { a: undefined } and { b: undefined } differ only in the name of
  // their key.
  return (
    keys.length === Object.keys(right).length &&
    keys.every(
      (key) =>
        Object.hasOwn(right, key) &&
        sameValue((left as Record<string, unknown>)[key], (right as Record<string, unknown>)[key]),
    )
  );
};
