import { compare } from 'app/utils/compare';
import { createSelector } from 'app/utils/create-selector';
import type { RootState } from '../types';
import type { AdvancementFilter, FilterContext } from './list-config';
import { readPath } from './list-helpers';
import { kinds } from './kinds';
import { listOf, type AdvancementListState } from './list-state';
import { COMPLETED, NOT_STARTED, statusValuesForPanels } from './status';
import { countByStatus, type StatusCounts } from './status-counts';
import type { AdvancementEntry, AdvancementId, AdvancementType } from './types';

export type { AdvancementFilter, FilterContext } from './list-config';

const NO_LIST: AdvancementListState = {};

const readList = (state: RootState, type: AdvancementType, key: string): AdvancementListState =>
  (listOf<AdvancementListState<unknown>>(state[kinds[type].slice], key) as AdvancementListState | undefined) ?? NO_LIST;

export const getAllAdvancementsSelector =
  (type: AdvancementType) =>
  (state: RootState): AdvancementListState =>
    readList(state, type, 'all');

/** The viewed scout's own entries. */
export const getUserAdvancementsSelector =
  (type: AdvancementType) =>
  (state: RootState): AdvancementListState =>
    readList(state, type, state.user.selectedProfile ?? '');

/** Before the first read, the scout's work is unknown. Showing only the catalogue would look as if it was lost. */
export const isRecordUnread = (type: AdvancementType, state: RootState): boolean =>
  getUserAdvancementsSelector(type)(state).entries === undefined;

/** The scout's list is still being read: it has neither arrived nor failed. */
export const isRecordAwaited = (type: AdvancementType, state: RootState): boolean =>
  state.app.online && isRecordUnread(type, state) && !getUserAdvancementsSelector(type)(state).error;

export type FetchState = Pick<AdvancementListState, 'loading' | 'error' | 'isSuccess'>;

const getFetchState = (type: AdvancementType) =>
  createSelector([getUserAdvancementsSelector(type), getAllAdvancementsSelector(type)], (own, all): FetchState => ({
    loading: own.loading || all.loading,
    error: own.error || all.error,
    isSuccess: own.isSuccess || all.isSuccess,
  }));

export const getHelpersFor: Readonly<Record<AdvancementType, (state: RootState) => FetchState>> = {
  award: getFetchState('award'),
  meritBadge: getFetchState('meritBadge'),
  rank: getFetchState('rank'),
  elective: getFetchState('elective'),
  adventure: getFetchState('adventure'),
};

export type FavoritesRecord = Readonly<Record<string, true | undefined>>;

/** Returns the same record for the same ids in the same order. */
const favoritesRecords = new Map<string, FavoritesRecord>();

export const getFavoritesAsObject =
  (type: AdvancementType) =>
  (state: RootState): FavoritesRecord => {
    const ids: readonly AdvancementId[] = state.favorites[kinds[type].slice] ?? [];
    const key = ids.join(',');
    let record = favoritesRecords.get(key);
    if (!record) {
      record = Object.fromEntries(ids.map((id) => [String(id), true]));
      favoritesRecords.set(key, record);
    }
    return record;
  };

interface PanelItem {
  id?: AdvancementId;
  status?: string | null;
  progress?: number | null;
}

/** Advancements in progress have the panel value 0 and come first, as do those without a value. */
const panelValue = ({ status }: PanelItem): number => statusValuesForPanels[status ?? 'UNKNOWN_STATUS'] || Infinity;

/** Favourites first, then by status, then by progress. */
export const advancementsForPanelComparator =
  (favorites: FavoritesRecord, statusDescending = true, progressDescending = false) =>
  (a: PanelItem, b: PanelItem): number => {
    const isFavorite = ({ id }: PanelItem): number => Number(Object.hasOwn(favorites, String(id)));
    const byStatus = compare(panelValue(a), panelValue(b));
    const byProgress = compare(a.progress ?? NaN, b.progress ?? NaN);
    return isFavorite(b) - isFavorite(a) || (statusDescending ? -byStatus : byStatus) || (progressDescending ? -byProgress : byProgress);
  };

/** Whether the advancement is too far along to appear on the panels as work in progress. */
export const greaterThanPanelTarget = (status?: string | null): boolean =>
  (statusValuesForPanels[status ?? 'UNKNOWN_STATUS'] ?? NaN) > (statusValuesForPanels[COMPLETED] ?? NaN);

/** Returns a new sorted list without the omitted items. */
export const sort = <Item>(
  comparator: (a: Item, b: Item) => number,
  items: readonly Item[] | Readonly<Record<string, Item>>,
  { omit = () => false }: { omit?: (item: Item) => boolean } = {},
): Item[] => (Object.values(items) as Item[]).filter((item) => !omit(item)).sort(comparator);

export interface PanelRecord<Entry> {
  hasFavorites: boolean;
  favorites: FavoritesRecord;
  /** Advancements in progress, favourites first. */
  entries: Entry[];
  progress: StatusCounts;
}

export const toPanelRecord = <Entry extends AdvancementEntry>(
  entries: readonly Entry[],
  favorites: FavoritesRecord,
  limit: number,
): PanelRecord<Entry> => ({
  hasFavorites: Object.keys(favorites).length > 0,
  favorites,
  entries: sort(advancementsForPanelComparator(favorites), entries, {
    omit: ({ status }) => status === NOT_STARTED || greaterThanPanelTarget(status),
  }).slice(0, limit),
  progress: countByStatus(entries),
});

const passes = (item: object, { handler, type, value }: AdvancementFilter, context: FilterContext): boolean => {
  if (handler) return Boolean(handler(item, context));
  const own = (item as Record<string, unknown>)[type];
  return Array.isArray(value) ? value.includes(own) : own === value;
};

/**
 * Creates the filter of the merit badge, award and adventure lists. The typed text is an alternative to the restricting
 * filters: with "favourites" switched on, an item passes if it is a favourite or its name matches.
 */
export const buildFilter =
  ({ queryPropPaths }: { queryPropPaths: readonly (readonly string[])[] }) =>
  <Item extends object>(filters: readonly AdvancementFilter[], items: readonly Item[], context: FilterContext = {}): readonly Item[] => {
    const query = (context.query ?? '').toLowerCase();
    const toTest = (filter: AdvancementFilter) => (item: Item) => passes(item, filter, context);
    const selected = filters.filter((filter) => filter.selected);
    const restricting = selected.filter(({ restrict }) => restrict).map(toTest);
    const open = selected.filter(({ restrict }) => !restrict).map(toTest);
    if (query !== '' && queryPropPaths.length > 0) {
      restricting.push((item) => queryPropPaths.some((path) => readPath(item, path).toLowerCase().includes(query)));
    }
    const groups = [restricting, open].filter((group) => group.length > 0);
    return groups.length === 0 ? items : items.filter((item) => groups.every((group) => group.some((test) => test(item))));
  };
