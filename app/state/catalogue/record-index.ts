/**
 * Finds catalogue records by id without searching the list each time. Ids keep their type: a number finds nothing in a
 * table with text ids. If several records have the same id, `keep` says which one counts.
 */
export const recordIndex = <R>(read: () => readonly R[], idOf: (record: R) => unknown, keep: 'first' | 'last') => {
  let index: Map<unknown, R> | undefined;
  return (id: unknown): R | undefined => {
    // Only store a complete index: a look-up before the tables are loaded must not leave an empty one behind.
    index ??= read().reduce((records, record) => {
      if (keep === 'last' || !records.has(idOf(record))) records.set(idOf(record), record);
      return records;
    }, new Map<unknown, R>());
    return index.get(id);
  };
};

/** Returns a list of a requirement table, or an empty list. The id may be a number or a text. */
export const listUnder = <R>(table: Readonly<Record<string, readonly R[] | undefined>>, id: unknown): readonly R[] =>
  Object.hasOwn(table, String(id)) ? (table[String(id)] ?? []) : [];
