import fs from 'node:fs';
import path from 'node:path';

import { ROOT } from './tables';

type Row = Readonly<Record<string, unknown>>;

/** The rows of a catalogue table by id. If a row has several versions, the first one counts. */
export const catalogueRows = (table: string): Map<number, Row> => {
  const content = JSON.parse(fs.readFileSync(path.join(ROOT, 'catalogue', `${table}.json`), 'utf8')) as Row[] | Record<string, Row>;
  const rows = new Map<number, Row>();
  for (const row of Object.values(content)) {
    const id = Number(row.id);
    if (!rows.has(id)) rows.set(id, row);
  }
  return rows;
};

export const namesOf = (rows: ReadonlyMap<number, Row>): Map<number, string> =>
  new Map([...rows].map(([id, row]) => [id, String(row.name)]));

/** "5-7, 9" are the ids 5, 6, 7 and 9. */
export const idRange = (text: string): number[] =>
  text.split(',').flatMap((part) => {
    const [from = 0, to = from] = part.split('-').map(Number);
    return Array.from({ length: to - from + 1 }, (_, index) => from + index);
  });
