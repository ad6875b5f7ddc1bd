/*
 * Derives the awards that the screens show from the catalogue and the viewed scout's records. Both
 * lists are merged by id, cleaned of old versions and then filtered for the scout; the panel and
 * the career groups build on these results. Palms take another path: they are read from the
 * scout's own records, because filterAwards leaves them out, and use the merged awards just for
 * their names.
 */
import { ALL_PROGRAMS } from 'app/config/programs';
import { compare } from 'app/utils/compare';
import { createSelector } from 'app/utils/create-selector';
import { mergeDeep } from 'app/utils/merge-deep';
import { fromEntriesWith } from 'app/utils/records';
import { getCurrentAdventure } from '../adventures/current-den';
import { advancementListConfig } from '../advancements/list-config';
import { listOf, type AdvancementListState } from '../advancements/list-state';
import { getFavoritesAsObject, getHelpersFor, toPanelRecord, type FetchState } from '../advancements/panel-helpers';
import { IN_PROGRESS, NOT_STARTED, STARTED } from '../advancements/status';
import type { AdvancementEntry } from '../advancements/types';
import type { RootState } from '../types';
import { getChurchUnit, getUserProgramCode } from '../user/selectors';
import { cleanOldVersions, filterAwards, vocataAwardType, type CareerKind } from './rules';

/**
 * Shared constants give the same reference on each call. A fresh [] or {} would look like a
 * changed input to the selectors built on it.
 */
const NO_AWARDS: AdvancementEntry[] = [];
const NO_LIST: AdvancementListState = {};

const getOwnList = ({ awards, user }: RootState): AdvancementListState => listOf(awards, user.selectedProfile) ?? NO_LIST;

export const getUserAwardsList = (state: RootState): AdvancementEntry[] => getOwnList(state).entries ?? NO_AWARDS;

const isEmptyList = (value: unknown): boolean => Array.isArray(value) && value.length === 0;

/**
 * The fields of a scout's record that replace the catalogue's. Empty lists don't, because they would hide its requirements.
 * Neither do the requirements of an award that isn't started: this device may still have ticks that were undone elsewhere.
 */
const getOwnFields = (award: AdvancementEntry): Partial<AdvancementEntry> =>
  Object.fromEntries(
    Object.entries(award).filter(([field, value]) => !isEmptyList(value) && !(field === 'requirements' && award.status === NOT_STARTED)),
  );

interface AwardLists {
  allAwards?: readonly AdvancementEntry[];
  userAwards?: readonly AdvancementEntry[];
}

/** Each award once, by id: the scout's last record of it, merged over the catalogue's. */
export const mergeAwards = ({ allAwards = [], userAwards = [] }: AwardLists): Record<string, AdvancementEntry> => {
  // Indexing by id makes the lookups below direct. The scout's records are indexed in the same way
  // first, so that one award is merged once and not once per record.
  const merged = fromEntriesWith(allAwards, ({ id }) => id);
  for (const own of Object.values(fromEntriesWith(userAwards, ({ id }) => id))) {
    const known = merged[own.id];
    // An award that the catalogue lacks gets defaults: getVocataAwards sorts by lower-cased name
    // and needs a text, and ALL_PROGRAMS lets the award pass the programme check in filterAwards.
    merged[own.id] = known
      ? (mergeDeep(known, getOwnFields(own)) as AdvancementEntry)
      : { ...own, name: own.name ?? '', program: own.program ?? ALL_PROGRAMS };
  }
  return merged;
};

/**
 * Merging has to come before cleaning, because the status that counts is the scout's. An old
 * version that is NOT_STARTED in the catalogue but STARTED on the scout's record is therefore
 * kept.
 */
export const getAwards = createSelector([({ awards }: RootState) => awards.all.entries, getUserAwardsList], (allAwards, userAwards) =>
  cleanOldVersions(mergeAwards({ allAwards, userAwards })),
);

/** The awards in the viewed scout's list. */
export const getAwardsFiltered = createSelector(
  [getCurrentAdventure, getUserProgramCode, getAwards, getChurchUnit],
  (den, programCode, awards, isChurchUnit): AdvancementEntry[] => {
    const all = Object.values(awards);
    // For an empty result the shared list is returned, so the reference stays the same while
    // nothing is loaded.
    return all.length === 0 ? NO_AWARDS : filterAwards(all, { den, programCode, isChurchUnit: Boolean(isChurchUnit) });
  },
);

export const getAwardsForPanel = createSelector([getAwardsFiltered, getFavoritesAsObject('award')], (awards, favorites) =>
  toPanelRecord(awards, favorites, advancementListConfig.elementsInPanel),
);

export const getAwardsHelpers = getHelpersFor.award;

export interface Palms extends FetchState {
  entries: AdvancementEntry[];
}

/** The palms on the scout's record, each once. Of several records, a started one wins over one that isn't. */
export const getPalms = createSelector(
  [getUserAwardsList, getAwards, getAwardsHelpers],
  (own, awards, { isSuccess, loading, error }): Palms => {
    const palms = new Map<number, AdvancementEntry>();
    for (const award of own) {
      if (!advancementListConfig.palms[award.id]) continue;
      const known = palms.get(award.id);
      // The first record of a palm stays unless it isn't started and a later one is. With
      // NOT_STARTED, STARTED and AWARDED in that order, the STARTED one is kept. This differs from
      // mergeAwards, where the last record wins.
      if (!known || (known.status === NOT_STARTED && award.status !== NOT_STARTED)) palms.set(award.id, award);
    }
    // The catalogue's name is preferred, and the record's own name is used if the merged awards
    // have none. Each palm is copied, so the entries in the state aren't changed.
    const entries = [...palms.values()].sort((a, b) => a.id - b.id).map((palm) => ({ ...palm, name: awards[palm.id]?.name ?? palm.name }));
    return { entries, isSuccess, loading, error };
  },
);

export const getPalmsForPanel = (state: RootState): AdvancementEntry[] => getPalms(state).entries;

/**
 * The fetch state is that of the scout's own list, although the awards come from the catalogue as
 * well.
 */
export interface VocataAwards extends FetchState, Record<CareerKind, AdvancementEntry[]> {
  startedCareersIds: number[];
}

/** The awards of the career programme by category, sorted by name. */
export const getVocataAwards = createSelector([getAwards, getOwnList], (awards, { loading, error, isSuccess }): VocataAwards => {
  const groups: Record<CareerKind, AdvancementEntry[]> = { postCareers: [], clubCareers: [], vocataAwards: [], lawEnforcementAwards: [] };
  // Sorting before grouping leaves each group in order of name, because awards are pushed in turn.
  // Object.values returns a new array, so sorting it in place doesn't touch the selector's input.
  for (const award of Object.values(awards).sort((a, b) => compare(a.name.toLowerCase(), b.name.toLowerCase()))) {
    const kind = vocataAwardType(award);
    if (kind !== 'none') groups[kind].push(award);
  }
  // Just the two career kinds are searched. An award of another kind doesn't count as a started
  // career, even if it is in progress.
  const startedCareersIds = [...groups.postCareers, ...groups.clubCareers]
    .filter(({ status }) => status === STARTED || status === IN_PROGRESS)
    .map(({ id }) => id);
  return { loading, error, isSuccess, ...groups, startedCareersIds };
});
