/*
 * Turns the flat history of finished advancements into the sections of a list, one for each year
 * and programme. The grouping depends on the state alone and goes through a selector, while
 * filters, text and order are applied afterwards by `arrangeHistory`, which gets the sections as
 * an argument. Summary rows are added at the very end, so filtering and sorting deal with real
 * entries only.
 */
import { ALL_PROGRAMS, ENABLED_PROGRAMS, PROGRAM_CODES } from 'app/config/programs';
import { isEnabled } from 'app/config/feature-flags';
import { createSelector } from 'app/utils/create-selector';
import { capitalize } from 'kit/utils/text';
import { getTrevanaHistory } from './history';
import type { HistoryEntry, HistoryType } from './history';
import { filter, sort } from './list-helpers';
import type { FilterOption } from './list-helpers';

export const GENERAL_PROGRAM = 'all';

export interface SummaryRow {
  advancementType: 'summary';
  /** The kinds of advancement in the section. */
  advancements: HistoryType[];
  program: string;
  year: number;
}

export type HistoryRow = HistoryEntry | SummaryRow;

export interface HistorySection<Row = HistoryEntry> {
  /** Empty for entries without a date. */
  year: number | '';
  program: string;
  data: Row[];
}

export interface HistoryFilter extends FilterOption {
  name: string;
}

/**
 * Types restrict and programmes don't, which makes them two groups of options: where both have
 * selected options, an entry must match one of each.
 */
const typeFilter = (name: string, value: unknown): HistoryFilter => ({
  name,
  type: 'advancementType',
  value,
  restrict: true,
  selected: true,
});
const programFilter = (value: string): HistoryFilter => ({
  name: `program${capitalize(value)}`,
  type: 'program',
  value,
  restrict: false,
  selected: true,
});

export const getHistoryFilters = (): HistoryFilter[] => [
  // A palm is an award, so it has no filter of its own.
  typeFilter('advancementTypeAward', ['award', 'palm']),
  typeFilter('advancementTypeMeritBadge', 'meritBadge'),
  typeFilter('advancementTypeRank', 'rank'),
  typeFilter('advancementTypeAdventure', 'adventure'),
  ...[GENERAL_PROGRAM, ...ENABLED_PROGRAMS].map(programFilter),
];

/** Groups the history by year and programme, in the order in which the groups first appear. */
export const groupHistory = (entries: readonly HistoryEntry[]): HistorySection[] => {
  const sections = new Map<string, HistorySection>();
  for (const entry of entries) {
    const program = entry.program === ALL_PROGRAMS ? GENERAL_PROGRAM : entry.program;
    // The year in local time. An undated entry of all programmes gets the key '|all'.
    const year = entry.date?.getFullYear() ?? '';
    const key = `${year}|${program}`;
    const section = sections.get(key) ?? { year, program, data: [] };
    // The copy carries the section's programme, so that an entry of `ALL_PROGRAMS` agrees with the
    // filter whose value is 'all'.
    section.data.push({ ...entry, program });
    sections.set(key, section);
  }
  return [...sections.values()];
};

export const getHistorySections = createSelector([getTrevanaHistory], groupHistory);

const SUMMARISED: readonly string[] = [PROGRAM_CODES.SCOUTS_TRV, PROGRAM_CODES.SPRIG_TREVANA];

const addSummary = ({ year, program, data }: HistorySection): HistorySection<HistoryRow> => {
  if (year === '' || !SUMMARISED.includes(program) || !isEnabled(`advancements.summary.${year}`)) return { year, program, data };
  // Only entries that passed the filters are counted here. Two merit badges followed by a rank
  // give ['meritBadge', 'rank'].
  const advancements = [...new Set(data.map(({ advancementType }) => advancementType))];
  return { year, program, data: [{ advancementType: 'summary', advancements, program, year }, ...data] };
};

/** Applies the selected filters, the typed text and the order. Doesn't change the given sections. */
export const arrangeHistory = (
  sections: readonly HistorySection[],
  filters: readonly HistoryFilter[],
  query: string,
  direction: 'asc' | 'desc',
): HistorySection<HistoryRow>[] => {
  const isDescending = direction === 'desc';
  // With no programme selected this is empty, and no section gets through.
  const programs = filters.filter(({ type, selected }) => selected && type === 'program').map(({ value }) => value);
  // `Number('')` is 0, so the undated sections come last with the newest first, and first with the
  // oldest first. Sections of the same year keep their order from the grouping, because the sort
  // is stable.
  return sections
    .filter(({ program }) => programs.includes(program))
    .map((section) => {
      // `sort` reorders the array it gets, hence the filtered list and not `section.data`.
      // Reversing also turns round entries with equal dates: Archery, Camping becomes Camping,
      // Archery.
      const data = sort('date', filter(section.data, query, filters));
      return { ...section, data: isDescending ? data.reverse() : data };
    })
    .filter(({ data }) => data.length > 0)
    .sort((a, b) => (isDescending ? Number(b.year) - Number(a.year) : Number(a.year) - Number(b.year)))
    .map(addSummary);
};
