/*
 * Filters, sorts and groups lists of records whose fields are looked up by name at run time.
 * Missing or unusable values turn into an empty text, 0 or an early date, so the comparisons still
 * get something they can order. The comparators build on each other: a result of 0 is falsy, so
 * `||` passes a tie on to the next criterion, often the name. `sort` picks a comparator by its
 * kind and, like `sortByDate`, reorders the array it is given, while `filter` and `lowercaseProp`
 * return a new one.
 */
import type { TextKey } from 'app/i18n/texts';

type Item = object;

const read = (item: Item, field: string): unknown => (item as Record<string, unknown>)[field];
const readText = (item: Item, field: string): string => String(read(item, field) ?? '');

export interface FilterOption {
  name?: string;
  type: string;
  /**
   * An array means that the item's field may equal any one of its elements.
   */
  value: unknown;
  restrict?: boolean;
  selected?: boolean;
}

/**
 * Compares strictly, without conversion: an option with the value '2' doesn't match an item whose
 * field holds the number 2.
 */
const matches = (item: Item, { type, value }: FilterOption): boolean => {
  const own = read(item, type);
  return Array.isArray(value) ? value.includes(own) : own === value;
};

/** Follows a path of field names and returns the text there, or an empty text if the path doesn't exist. */
export const readPath = (item: Item, path: readonly string[]): string => {
  // The optional chaining carries null or undefined through the remaining steps, so a gap in the
  // middle of the path doesn't throw.
  const value = path.reduce<unknown>((inner, field) => (inner as Record<string, unknown> | null | undefined)?.[field], item);
  return String(value ?? '');
};

/** An item must match one of the selected restricting options, one of the other selected options, and the text. */
export const filter = <T extends Item>(
  items: readonly T[] = [],
  query = '',
  options: readonly FilterOption[] = [],
  searchPath?: readonly string[],
): T[] => {
  const selected = options.filter((option) => option.selected);
  // An empty group sets no condition. Without this rule, selecting only restricting options would
  // reject every item, because `some` is false for an empty array.
  const groups = [selected.filter(({ restrict }) => restrict), selected.filter(({ restrict }) => !restrict)];
  const text = query.toLowerCase();
  const isFound = (item: T): boolean => {
    const name = (readText(item, 'name') || readText(item, 'firstName')).toLowerCase();
    if (name.includes(text)) return true;
    if (!searchPath) return false;
    const further = readPath(item, searchPath).toLowerCase();
    // The joined text lets a query span both fields: "anna sm" finds the name "Anna" with the
    // further text "Smith", though neither contains it alone.
    return further.includes(text) || `${name} ${further}`.includes(text);
  };
  return items.filter(
    (item) =>
      groups.every((group) => group.length === 0 || group.some((option) => matches(item, option))) && (text === '' || isFound(item)),
  );
};

/** Puts "Item 2" before "Item 10". */
const naturalOrder = new Intl.Collator('en', { numeric: true });

type Comparator = (a: Item, b: Item) => number;

export const compareName = (a: Item, b: Item, field = 'name'): number => naturalOrder.compare(readText(a, field), readText(b, field));

/** Items without a date count as older than all others. */
const NO_DATE = Date.parse('1910-01-01');

const readDate = (item: Item, field: string): number => {
  const value = read(item, field);
  // A missing field becomes the text "undefined", which parses to NaN just as an invalid Date
  // does. Both then get the fallback, because a NaN difference would leave the sort without a
  // usable order.
  const moment = value instanceof Date ? value.getTime() : Date.parse(String(value));
  return Number.isNaN(moment) ? NO_DATE : moment;
};

export const compareDate = (a: Item, b: Item, field: string): number => readDate(a, field) - readDate(b, field);

const readNumber = (item: Item, field: string): number => {
  const value = read(item, field);
  return typeof value === 'number' && !Number.isNaN(value) ? value : 0;
};

/**
 * Subtracts a from b, so the highest progress comes first: 80 goes before 20. Missing or
 * non-numeric progress counts as 0.
 */
export const compareProgress = (a: Item, b: Item, field = 'progress'): number =>
  readNumber(b, field) - readNumber(a, field) || compareName(a, b);

/** Advancements in progress come first. Only statuses that are missing here come before them. */
export const statusSortRank: Readonly<Record<string, number | undefined>> = {
  STARTED: 0,
  LEADER_SIGNED: 1,
  NOT_STARTED: 2,
  '': 2,
  COMPLETED: 3,
  LEADER_APPROVED: 4,
  COUNSELOR_APPROVED: 5,
  AWARDED: 6,
};

/**
 * A missing status ranks as NOT_STARTED, which is 2, while a status that the table doesn't list
 * gets -1 and so precedes STARTED with 0.
 */
const readStatusRank = (item: Item): number => statusSortRank[String(read(item, 'status') ?? 'NOT_STARTED')] ?? -1;

export const compareStatus = (a: Item, b: Item): number => readStatusRank(a) - readStatusRank(b);

const byDateThenName =
  (field: string): Comparator =>
  (a, b) =>
    compareDate(a, b, field) || compareName(a, b);

/**
 * Only `percentCompleted` uses the field passed in. The other kinds ignore it and read fixed
 * fields.
 */
const comparators: Readonly<Record<string, (field: string) => Comparator>> = {
  name: () => (a, b) => compareName(a, b),
  progress: () => (a, b) => compareProgress(a, b),
  percentCompleted: (field) => (a, b) => compareProgress(a, b, field),
  statusProgress: () => (a, b) => compareStatus(a, b) || compareProgress(a, b),
  categoryName: () => (a, b) => compareName(a, b, 'category') || compareName(a, b),
  date: () => byDateThenName('date'),
  dateCompleted: () => byDateThenName('dateCompleted'),
  lastUpdated: () => byDateThenName('lastUpdated'),
  dateEarned: () => byDateThenName('dateEarned'),
};

/** Sorts the given array in place, so pass a copy. An unknown kind keeps the order. */
export const sort = <T extends Item>(kind: string, items: T[] = [], field = 'percentCompleted'): T[] => {
  // The own-property check keeps a kind such as "toString" from picking up an inherited function
  // as if it were a comparator.
  const comparator = Object.hasOwn(comparators, kind) ? comparators[kind]?.(field) : undefined;
  return comparator ? items.sort(comparator) : items;
};

/** Sorts the given array in place by any date field. */
export const sortByDate = <T extends Item>(items: T[], field: string): T[] => items.sort(byDateThenName(field));

export interface SortOption {
  type?: string;
  direction?: 'asc' | 'desc';
  orderBy?: string;
  isDefault?: boolean;
  [field: string]: unknown;
}

/**
 * The first option marked as default wins, or else the first in the list. Its fields overwrite the
 * values above it, so an option without a direction still gets "asc". With no options, the spread
 * of undefined adds nothing.
 */
export const getDefaultSort = (options: readonly SortOption[] = []): SortOption => ({
  type: 'alphabetically',
  direction: 'asc',
  orderBy: 'name',
  ...(options.find(({ isDefault }) => isDefault === true) ?? options[0]),
});

export interface SortGroup<Option extends SortOption = SortOption> {
  translateTitle: TextKey;
  title: string;
  data: Option[];
}

export const groupSortList = <Option extends SortOption>(options: readonly Option[] = []): SortGroup<Option>[] => {
  // A Map keeps insertion order, so groups appear in the order in which their types first occur,
  // and options keep their order within a group.
  const groups = new Map<string, SortGroup<Option>>();
  for (const option of options) {
    const title = String(option.type);
    const group = groups.get(title) ?? { translateTitle: `sorting.types.${title}.name` as TextKey, title, data: [] };
    group.data.push(option);
    groups.set(title, group);
  }
  return [...groups.values()];
};

export const lowercaseProp = <T extends Item>(items: readonly T[], field: string): T[] =>
  items.map((item) => {
    const value = read(item, field);
    // Copies the item instead of changing it, since the list may be shared. Items without text in
    // this field are passed on as the same objects.
    return typeof value === 'string' ? { ...item, [field]: value.toLowerCase() } : item;
  });

/**
 * `Math.random()` stays below 1, so the index is at most the length minus 1. Anything that isn't a
 * filled array gives null.
 */
export const getRandomItem = <T>(items: readonly T[] | unknown = []): T | null =>
  Array.isArray(items) && items.length > 0 ? (items[Math.floor(Math.random() * items.length)] as T) : null;

/** If a key occurs more than once, its first position stays and its last record wins. */
export const generateMapFromArray = <T>(items: readonly T[] = [], getKey?: (item: T, position: number) => unknown): Map<unknown, T> =>
  new Map(items.map((item, position) => [getKey?.(item, position) || position, item]));
