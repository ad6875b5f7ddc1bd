/*
 * Combines the catalogue's adventures with the scout's own record and derives what the screens
 * show from the result. Entries are merged by id, then expired ones are dropped and the rest are
 * grouped by den. The selectors for the counts, the panel and the progress all start from the
 * group of the current den. Time isn't part of the state, so the grouping step returns a function
 * of the current time that keeps its last result until an entry expires.
 */
import { createSelector } from 'app/utils/create-selector';
import { mergeDeep } from 'app/utils/merge-deep';
import { mergeFromEntriesWith } from 'app/utils/records';
import { toDate } from 'app/utils/dates';
import { advancementListConfig, type AdvancementFilter } from '../advancements/list-config';
import {
  getAllAdvancementsSelector,
  getFavoritesAsObject,
  getHelpersFor,
  getUserAdvancementsSelector,
  toPanelRecord,
  type FavoritesRecord,
} from '../advancements/panel-helpers';
import { AWARDED, COMPLETED, COUNSELOR_APPROVED, LEADER_APPROVED } from '../advancements/status';
import { countByStatus, type StatusCounts } from '../advancements/status-counts';
import type { RootState } from '../types';
import { getCurrentAdventure } from './current-den';
import type { AdventureEntry } from './types';

const byName = Object.fromEntries(advancementListConfig.filters.map((filter) => [filter.name, filter]));
/**
 * These names must exist in the shared filter list. An unknown one would put undefined into the
 * array, and the cast would hide that from the compiler.
 */
const inOrder = ['inProgress', 'notStarted', 'completed', 'approved', 'awarded'].map((name) => byName[name] as AdvancementFilter);

export const adventuresListConfig = {
  elementsInPanel: 3,
  filters: [
    byName.favorites as AdvancementFilter,
    { name: 'required', type: 'category', value: 'required', restrict: true },
    { name: 'elective', type: 'category', value: 'elective', restrict: true },
    ...inOrder,
  ] as readonly AdvancementFilter[],
} as const;

type AdventuresById = Readonly<Record<string, AdventureEntry | undefined>>;

/**
 * The first entry with an id is taken as it is, and a later one is merged over it. The order of
 * the arguments therefore decides which source wins.
 */
const merge = mergeFromEntriesWith<AdventureEntry>(
  ({ id }) => id,
  (entry, before) => (before ? mergeDeep(before, entry) : entry),
);

const allEntries = (state: RootState) => getAllAdvancementsSelector('adventure')(state).entries;
const ownEntries = (state: RootState) => getUserAdvancementsSelector('adventure')(state).entries;

/** Each adventure once, by id: its versions merged, with the scout's own record on top. */
export const getAdventures = createSelector([allEntries, ownEntries], (all, own): AdventuresById => merge(all, own));

export const getAdventuresHelpers = getHelpersFor.adventure;

type Dens = Readonly<Record<string, AdventureEntry[] | undefined>>;

/** Whether the adventure is still offered. Without an expiry date, it always is. */
const isOffered = ({ expiryDt }: AdventureEntry, now: number): boolean => !expiryDt || !(toDate(expiryDt).getTime() < now);

/** Adventures can expire while the state stays the same, so each grouping is only valid until the next expiry. */
const groupByDen = createSelector([getAdventures], (adventures) => {
  const entries = Object.values(adventures) as AdventureEntry[];
  // Belongs to one merged record. When the adventures change, a new closure starts without a
  // cached grouping.
  let known: { dens: Dens; until: number } | undefined;
  return (now: number): Dens => {
    if (known && now < known.until) return known.dens;
    const dens: Record<string, AdventureEntry[]> = {};
    let until = Infinity;
    for (const entry of entries) {
      if (!isOffered(entry, now)) continue;
      // An adventure is still offered in the very millisecond of its expiry, so the grouping ends
      // one later: with an expiry at 1000, it's reused at 1000 and rebuilt at 1001. An unreadable
      // date gives NaN, which counts as still offered. Without `|| Infinity` that NaN would spread
      // through Math.min, and each call would build new groups.
      if (entry.expiryDt) until = Math.min(until, toDate(entry.expiryDt).getTime() + 1 || Infinity);
      (dens[entry.rank ?? ''] ??= []).push(entry);
    }
    known = { dens, until };
    return dens;
  };
});

/** The adventures that are offered now, by den. */
export const getAdventuresDen = (state: RootState): Dens => groupByDen(state)(Date.now());

/**
 * One shared array, so that a den without adventures gives the same reference each time and
 * doesn't make dependent selectors compute again.
 */
const NO_ADVENTURES: AdventureEntry[] = [];

/**
 * The current den is the default for an omitted argument. An explicit null isn't replaced by it,
 * but selects the adventures without a rank, which are grouped under the empty key.
 */
export const getDenAdventures = (state: RootState, den: string | null = getCurrentAdventure(state)): AdventureEntry[] =>
  getAdventuresDen(state)[den ?? ''] ?? NO_ADVENTURES;

export interface AdventuresStatusAmount {
  awarded: number;
  required: number;
  elective: number;
}

/**
 * Awarded adventures are missing here because they have their own count. Two completed required
 * adventures, one approved elective and one awarded adventure give required 2, elective 1 and
 * awarded 1.
 */
const DONE: ReadonlySet<string> = new Set([COMPLETED, COUNSELOR_APPROVED, LEADER_APPROVED]);

export const getAdventuresStatusAmount = createSelector(
  [(state: RootState) => getDenAdventures(state)],
  (adventures): AdventuresStatusAmount => {
    const done = adventures.filter(({ status }) => DONE.has(status));
    const countOf = (category: string): number => done.filter((adventure) => adventure.category === category).length;
    return {
      awarded: adventures.filter(({ status }) => status === AWARDED).length,
      required: countOf('required'),
      elective: countOf('elective'),
    };
  },
);

export interface AdventuresForPanel {
  hasFavorites: boolean;
  favorites: FavoritesRecord;
  adventuresForPanel: AdventureEntry[];
  currentDen: string | null;
}

/** Adventures in progress, favourites first. */
export const getAdventuresForPanel = createSelector(
  [(state: RootState) => getDenAdventures(state), getFavoritesAsObject('adventure'), getCurrentAdventure],
  (adventures, favorites, currentDen): AdventuresForPanel => {
    // The panel gets a limited number of entries, while `favorites` is passed on whole below.
    const { entries, hasFavorites } = toPanelRecord(adventures, favorites, adventuresListConfig.elementsInPanel);
    return { hasFavorites, favorites, adventuresForPanel: entries, currentDen };
  },
);

export const getDenAdventuresProgress = createSelector([(state: RootState) => getDenAdventures(state)], (adventures): StatusCounts =>
  countByStatus(adventures),
);
