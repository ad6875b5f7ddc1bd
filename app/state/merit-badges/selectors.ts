/*
 * Derives what the badge screens show from the scout's own list and the catalogue. The own list is
 * filtered and sorted into earned and in-progress lists, once for all badges and once for each
 * kind, and these then fill the places that the senior ranks require. Single badges and counsellor
 * contacts are looked up in the same two lists, with the scout's record preferred to the
 * catalogue's. The selectors build on one another, so a change in an early one, such as its order,
 * reaches the rank records as well.
 */
import { PROGRAM_CODES, PROGRAM_ID_BY_CODES } from 'app/config/programs';
import { compare } from 'app/utils/compare';
import { createSelector } from 'app/utils/create-selector';
import { fromEntriesWith } from 'app/utils/records';
import type { AdvancementFilter } from '../advancements/list-config';
import { getFavoritesAsObject, getHelpersFor, toPanelRecord } from '../advancements/panel-helpers';
import { filter } from '../advancements/list-helpers';
import { listOf } from '../advancements/list-state';
import { NOT_STARTED, isAboveStatus } from '../advancements/status';
import type { AdvancementId } from '../advancements/types';
import { linkedMeritBadgesConfig } from '../ranks/config';
import { getUserRanksByProgramId } from '../ranks/selectors';
import type { RootState } from '../types';
import { meritBadgesListConfig } from './list-config';
import type { CounselorRecord, MeritBadgeEntry } from './types';
import { getZenithMBRecord, isChoice, type RecordSlot } from './zenith-record';
import { linkMeritBadges, type RankLinkedMeritBadges } from './rank-links';

/**
 * One shared array stands for a missing list. A new one on each call would look like changed data
 * to anything that compares by reference.
 */
const NO_BADGES: MeritBadgeEntry[] = [];

export const getUserBadges = ({ meritBadges, user }: RootState): MeritBadgeEntry[] =>
  listOf(meritBadges, user.selectedProfile)?.entries ?? NO_BADGES;

export const getAllBadges = ({ meritBadges }: RootState): MeritBadgeEntry[] => meritBadges.all.entries ?? NO_BADGES;

/** Each badge once, by id: the scout's own record of it, or else the catalogue's. */
export const getMeritBadges = createSelector([getAllBadges, getUserBadges], (all, own): Record<string, MeritBadgeEntry> =>
  fromEntriesWith([...all, ...own], ({ id }) => id),
);

export const getNotStartedMeritBadges = createSelector([getMeritBadges], (badges) =>
  Object.values(badges).filter(({ status }) => status === NOT_STARTED),
);

const choose = (badges: readonly MeritBadgeEntry[], ...names: string[]): MeritBadgeEntry[] => {
  // Copies the configured filters and selects just the named ones, whatever was selected in the
  // configuration. A name that matches no configured filter has no effect and raises no error.
  const options: AdvancementFilter[] = meritBadgesListConfig.filters.map((option) => ({
    ...option,
    selected: names.includes(option.name),
  }));
  return filter(badges, '', options);
};

const byText = (field: 'dateCompleted' | 'dateStarted') => (a: MeritBadgeEntry, b: MeritBadgeEntry) => compare(a[field], b[field]);

const earned = (badges: readonly MeritBadgeEntry[], ...kind: string[]): MeritBadgeEntry[] =>
  choose(badges, ...kind, 'completed', 'approved', 'awarded').sort(byText('dateCompleted'));

/**
 * Most progress first. With progress 20, 60 and 60, the two at 60 lead; their difference is 0, so
 * `dateStarted` decides between them.
 */
const inProgress = (badges: readonly MeritBadgeEntry[], ...kind: string[]): MeritBadgeEntry[] =>
  choose(badges, ...kind, 'inProgress').sort((a, b) => b.progress - a.progress || byText('dateStarted')(a, b));

/**
 * Builds the earned list, the in-progress list and the two joined, in that order; the exports
 * below unpack them by position. Called without a kind, it selects by status alone.
 */
const listsOf = (...kind: string[]) => {
  const getEarned = createSelector([getUserBadges], (badges) => earned(badges, ...kind));
  const getInProgress = createSelector([getUserBadges], (badges) => inProgress(badges, ...kind));
  return [getEarned, getInProgress, createSelector([getEarned, getInProgress], (done, begun) => [...done, ...begun])] as const;
};

/** Completed badges first, then those with the most progress. */
export const [, , getSortedMeritBadgesRecord] = listsOf();
export const [getEarnedZenithBadges, getInProgressZenithBadges, getZenithMeritBadgesRecord] = listsOf('zenithRequired');
export const [getEarnedNonZenithBadges, getInProgressNonZenithBadges, getNonZenithMeritBadgesRecord] = listsOf('elective');

/** All badges that the top rank requires, started or not, and all others. */
export const getZenithBadges = createSelector([getMeritBadges], (badges) => choose(Object.values(badges), 'zenithRequired'));
export const getNonZenithBadges = createSelector([getMeritBadges], (badges) => choose(Object.values(badges), 'elective'));

const TOP_RANK = { id: 7, key: 'zenith', version: 73 };
const BEACON = { id: 5, key: 'beacon', version: 40 };
const KEYSTONE = { id: 6, key: 'keystone', version: 41 };

const getSeniorRanks = (state: RootState) => getUserRanksByProgramId(state, PROGRAM_ID_BY_CODES[PROGRAM_CODES.SCOUTS_TRV]);

/** The merit badges that the scout's version of a rank needs. An unknown version is treated as the newest. */
const configOf =
  ({ id, key, version }: typeof TOP_RANK) =>
  (state: RootState) => {
    // The scout's own version is tried first, then the default one. For `keystone`, a scout
    // without that rank gets version 41, and so does one whose version is not configured. If the
    // default is missing too, the selector throws rather than showing a rank that needs no badges.
    const versions = linkedMeritBadgesConfig[key];
    const own = getSeniorRanks(state).find((rank) => rank.id === id)?.versionId;
    const config = versions?.[own ?? version] ?? versions?.[version];
    if (!config) throw new Error(`No merit badges are known for ${key}`);
    return config;
  };

/**
 * Takes both the sorted own badges and the full map, so that places can also be filled with badges
 * the scout has not started.
 */
export const getZenithRankMBRecord = createSelector(
  [configOf(TOP_RANK), getSortedMeritBadgesRecord, getMeritBadges],
  (config, sorted, badges): RecordSlot<MeritBadgeEntry>[] => getZenithMBRecord(config, sorted, badges).meritBadges,
);

/**
 * The order of the keys matters: `beacon` takes its badges first and `keystone` gets what is left.
 * Say a rank needs 6 badges, 4 of them required, and the scout has 5 required and 3 others. Four
 * required ones fill their places, the fifth takes an open place if it leads the first other
 * badge, and one other badge fills the last. The `zenith` record is worked out separately, so
 * badges used for the two lower ranks can appear in it again.
 */
export const getRankLinkedMeritBadges = createSelector(
  [configOf(BEACON), configOf(KEYSTONE), getZenithMeritBadgesRecord, getNonZenithMeritBadgesRecord, getZenithRankMBRecord],
  (beacon, keystone, required, others, zenith): RankLinkedMeritBadges => ({
    ...linkMeritBadges({ beacon, keystone }, required, others),
    zenith,
  }),
);

/** The badges of the top rank's record that the scout has started. */
export const getActiveZenithRecordMeritBadges = createSelector([getZenithRankMBRecord], (slots) =>
  slots.filter((slot): slot is MeritBadgeEntry => !isChoice(slot) && isAboveStatus(slot.status, NOT_STARTED)),
);

export interface CounselorDetails {
  counselorId?: AdvancementId;
  name?: string;
  phone?: string;
  email?: string;
  picture?: string;
}

/**
 * One filled field of these is enough for the profile to be used. A profile with only a picture or
 * a middle name does not count as having contact details.
 */
const CARD_FIELDS = ['firstName', 'lastName', 'mobilePhone', 'homePhone', 'email'] as const;

/** The contact details of a badge's counsellor. If their profile has none, uses those that came with the badge. */
export const getCounselorDetails = (
  state: RootState,
  counselorId?: AdvancementId | null,
  meritBadgeId?: AdvancementId,
): CounselorDetails => {
  if (counselorId == null) return {};
  const profile = state.profiles[String(counselorId)] as CounselorRecord | undefined;
  const fromBadge = getUserBadges(state).find(({ id }) => id === meritBadgeId)?.counselorDetails as CounselorRecord | undefined;
  // One source is used whole and the two are never mixed: a profile with just an email hides the
  // phone number that came with the badge.
  const source = (CARD_FIELDS.some((field) => profile?.[field]) ? profile : fromBadge) ?? {};
  const { firstName = '', middleName = '', lastName = '', mobilePhone, homePhone, picture, email } = source;
  // An empty mobile number falls through to the home number. Missing name parts are dropped before
  // joining, so no double spaces appear, and a counsellor without names gets an empty string.
  return {
    counselorId,
    phone: mobilePhone || homePhone,
    picture,
    email,
    name: [firstName, middleName, lastName].filter(Boolean).join(' ').trim(),
  };
};

export const getMeritBadgesForPanel = createSelector([getUserBadges, getFavoritesAsObject('meritBadge')], (badges, favorites) =>
  toPanelRecord(badges, favorites, meritBadgesListConfig.elementsInPanel),
);

export const getMeritBadgesHelpers = getHelpersFor.meritBadge;

/**
 * Integer-like keys of an object are listed in ascending order, so the badges come out by id, 51
 * before 102, and not in the order of either list.
 */
export const getBadgesInOrder = createSelector([getMeritBadges], (badges) => Object.values(badges));

const NO_BADGE: Partial<MeritBadgeEntry> = {};

export interface FoundBadge {
  badge: Partial<MeritBadgeEntry>;
  /** Whether the badge is on the viewed scout's record. */
  isStarted: boolean;
}

/**
 * The map of results belongs to one pair of lists: when a new reader is made for changed lists, it
 * starts with an empty map and no outdated result survives. Within one reader, the same id gives
 * the same object again, also for an unknown id, which yields an empty badge that is not started.
 * Ids are compared strictly, so a numeric string finds nothing.
 */
const getBadgeReader = createSelector([getUserBadges, getAllBadges], (own, all) => {
  const found = new Map<number, FoundBadge>();
  return (id: number): FoundBadge => {
    const known = found.get(id);
    if (known) return known;
    const record = own.find((badge) => badge.id === id);
    const result = { badge: record ?? all.find((badge) => badge.id === id) ?? NO_BADGE, isStarted: record !== undefined };
    found.set(id, result);
    return result;
  };
});

export const findBadge = (state: RootState, id: number): FoundBadge => getBadgeReader(state)(id);
