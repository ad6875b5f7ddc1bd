/**
 * Finds catalogue records by id in one step. Ids keep their type: a table of text ids holds nothing under a number.
 * Where an id stands several times, `keep` says which record counts.
 */
export const recordIndex = <R>(read: () => readonly R[], idOf: (record: R) => unknown, keep: 'first' | 'last') => {
  let index: Map<unknown, R> | undefined;
  return (id: unknown): R | undefined => {
    if (!index) {
      index = new Map();
      for (const record of read()) {
        if (keep === 'last' || !index.has(idOf(record))) index.set(idOf(record), record);
      }
    }
    return index.get(id);
  };
};

/** A member of a requirement table, or an empty list; the id may be a number or its decimal text. */
export const listUnder = <R>(table: Readonly<Record<string, readonly R[] | undefined>>, id: unknown): readonly R[] =>
  Object.hasOwn(table, String(id)) ? (table[String(id)] ?? []) : [];
