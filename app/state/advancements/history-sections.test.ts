/*
 * Runs seven entries through the grouping and then through filters, text and order, and compares
 * the resulting sections as short lines of text. The entries are grouped once and the cases share
 * the result, so an arrangement that changed its input would upset the later ones.
 */
import type { HistoryEntry, HistoryType } from './history';
import { arrangeHistory, getHistoryFilters, groupHistory } from './history-sections';

/**
 * A time without a zone means local midnight. A bare '2021-01-01' would be read as UTC and fall in
 * 2020 west of Greenwich.
 */
const entry = (name: string, date: string | null, program = 'scoutsTRV', advancementType: HistoryType = 'meritBadge'): HistoryEntry => ({
  key: name,
  name,
  program,
  advancementType,
  status: 'AWARDED',
  id: 1,
  date: date ? new Date(`${date}T00:00`) : null,
});

/**
 * Camping and Archery share a date, so their names decide their order. Sea knots is in no expected
 * list, as no type filter takes a `moElective`.
 */
const history = groupHistory([
  entry('Sea knots', '2022-05-01', 'mosselTrevana', 'moElective'),
  entry('Camping', '2022-05-01'),
  entry('Archery', '2022-05-01'),
  entry('Old star', null, 'ALL_PROGRAMS', 'award'),
  entry('Trail', '2022-02-01', 'sprigTrevana', 'adventure'),
  entry('Swimming', '2021-12-31'),
  entry('Bronze palm', '2021-01-01', 'scoutsTRV', 'palm'),
]);

/**
 * Selects every filter unless `change` says otherwise, and prints a summary row as its types in
 * brackets.
 */
const list = (change: (name: string) => boolean = () => true, query = '', direction: 'asc' | 'desc' = 'desc') =>
  arrangeHistory(
    history,
    getHistoryFilters().map((item) => ({ ...item, selected: change(item.name) })),
    query,
    direction,
  ).map(
    ({ year, program, data }) =>
      `${year} ${program}: ${data.map((row) => ('name' in row ? row.name : `[${row.advancements.join()}]`)).join(', ')}`,
  );

test.each([
  [
    'newest first, with summaries for the years that have one',
    list(),
    [
      '2022 scoutsTRV: [meritBadge], Camping, Archery',
      '2022 sprigTrevana: [adventure], Trail',
      '2021 scoutsTRV: Swimming, Bronze palm',
      ' all: Old star',
    ],
  ],
  [
    'oldest first',
    list(undefined, '', 'asc'),
    [
      ' all: Old star',
      '2021 scoutsTRV: Bronze palm, Swimming',
      '2022 scoutsTRV: [meritBadge], Archery, Camping',
      '2022 sprigTrevana: [adventure], Trail',
    ],
  ],
  ['filtered by name', list(undefined, 'CAMP'), ['2022 scoutsTRV: [meritBadge], Camping']],
  ['with no programme selected', list((name) => !name.startsWith('program')), []],
])('arranges the history: %s', (_, shown, expected) => expect(shown).toEqual(expected));
