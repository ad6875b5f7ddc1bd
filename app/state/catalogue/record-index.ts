/**
 * Finds catalogue records by id in one step. Ids keep their type: a table of text ids holds nothing under a number.
 * Where an id stands several times, `keep` says which record counts.
 */
export const recordIndex = <R>(read: () => readonly R[], idOf: (record: R) => unknown, keep: 'first' | 'last') => {
  let index: Map<unknown, R> | undefined;
  return (id: unknown): R | undefined => {
    // Kept only when whole: a reader that comes before the tables are loaded must not leave an empty index behind.
    index ??= read().reduce((records, record) => {
      if (keep === 'last' || !records.has(idOf(record))) records.set(idOf(record), record);
      return records;
    }, new Map<unknown, R>());
    return index.get(id);
  };
};

/** A member of a requirement table, or an empty list; the id may be a number or its decimal text. */
export const listUnder = <R>(table: Readonly<Record<string, readonly R[] | undefined>>, id: unknown): readonly R[] =>
  Object.hasOwn(table, String(id)) ? (table[String(id)] ?? []) : [];
