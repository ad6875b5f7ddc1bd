/*
 * Derives from the store what the screens show about the way to the top rank. Small selectors read
 * one section of the application each and add a `completed` flag, by rules that differ from step
 * to step. `getZenithStatus` combines them with the Keystone rank's status, which comes from the
 * ranks slice, and counts the finished steps. Missing sections fall back to empty values, so the
 * selectors also work before the application has been read.
 */
import { createSelector } from 'app/utils/create-selector';
import { fromEntriesWith, isNilOrEmpty } from 'app/utils/records';
import type { AdvancementEntry } from '../advancements/types';
import { getZenithMBRecord, type RecordBadge, type RecordSlot } from '../merit-badges/zenith-record';
import { linkedMeritBadgesConfig } from '../ranks/config';
import { getKeystoneScoutDateEarned, getKeystoneScoutStatus } from '../ranks/selectors';
import type { RootState } from '../types';
import { countLeadershipDays } from './leadership-days';
import type {
  LifeStatement,
  Reference,
  ReferenceKind,
  ScoutServiceSection,
  ZenithApplication,
  ZenithBadge,
  ZenithPdf,
  ZenithPosition,
} from './types';

/**
 * These fallbacks are shared constants because a new `{}` or `[]` on each call would be a new
 * reference, which looks like a change to whoever compares by reference.
 */
const NO_APPLICATION: ZenithApplication = {};
const NO_STATEMENT: LifeStatement = {};
const NO_POSITIONS: ZenithPosition[] = [];
const NO_BADGES: AdvancementEntry[] = [];

/**
 * An unread application and an empty one look the same here, and `isApplicationKnown` relies on
 * that.
 */
export const getApplication = ({ pathToZenith }: RootState): ZenithApplication => pathToZenith.application ?? NO_APPLICATION;

/** False until the scout's application has been read. Until then, its steps are unknown, not incomplete. */
export const isApplicationKnown = (state: RootState): boolean => Object.keys(getApplication(state)).length > 0;

export const getDocuments = createSelector(
  [({ pathToZenith }: RootState) => pathToZenith],
  ({ applicationPath, lifeStatementPath, zenithGenerationDate }): ZenithPdf => ({
    applicationPath,
    lifeStatementPath,
    zenithGenerationDate,
  }),
);

const REFERENCE_KINDS: readonly ReferenceKind[] = ['parent', 'religious', 'educational', 'employer', 'other'];

export type ScoutSpiritStatus = Record<ReferenceKind, Reference[]> & { completed: boolean };

export const getScoutSpiritStatus = createSelector(
  [(state: RootState) => getApplication(state).scoutSpirit],
  (section = {}): ScoutSpiritStatus => {
    // Gives each kind a list, if only an empty one, so readers can go through the kinds without
    // checking for missing ones.
    const lists = Object.fromEntries(REFERENCE_KINDS.map((kind) => [kind, section[kind] ?? []])) as Record<ReferenceKind, Reference[]>;
    // One completed reference of any kind completes the step.
    return { completed: REFERENCE_KINDS.some((kind) => lists[kind].some(({ completed }) => completed === true)), ...lists };
  },
);

export interface ScoutMeritBadgesStatus {
  completed: boolean;
  meritBadges: RecordSlot<ZenithBadge>[];
  progress: string;
  earned: number;
  counts: Record<string, number>;
}

/** The application always lists the badges of this version, even if the scout works on another version of the rank. */
const APPLICATION_VERSION = 42;

/** Badges without a date come last, so that they don't take the places of earned ones. */
const compareDates = (a = '', b = ''): number => {
  // With `a` missing and `b` set, this is 1 - 0 = 1, so `a` goes last. With both missing it is 0,
  // and the caller's next criterion decides.
  if (!a || !b) return Number(!a) - Number(!b);
  // Compares text, which matches the order in time only for dates written year first, such as
  // 2021-02-01.
  return a < b ? -1 : Number(a > b);
};

/**
 * Each later criterion counts only when the one before gives 0: earliest completion, then most
 * progress, then earliest start. Of two undated badges at 80 and 30, the one at 80 comes first.
 */
const byCompletion = (a: RecordBadge, b: RecordBadge): number =>
  compareDates(a.dateCompleted, b.dateCompleted) || (b.progress ?? 0) - (a.progress ?? 0) || compareDates(a.dateStarted, b.dateStarted);

export const getScoutMeritBadgesStatus = createSelector(
  [getApplication, (state: RootState) => state.meritBadges.all.entries as AdvancementEntry[] | undefined],
  ({ zenithRequiredMeritBadges = [], nonZenithRequiredMeritBadges = [] }, catalogue = NO_BADGES): ScoutMeritBadgesStatus => {
    const config = linkedMeritBadgesConfig.zenith?.[APPLICATION_VERSION];
    if (!config) throw new Error('The top rank has no such version');
    // The spread builds a new array, so `sort` doesn't reorder the lists held in the state.
    const badges = [...zenithRequiredMeritBadges, ...nonZenithRequiredMeritBadges].sort(byCompletion);
    const known: Record<string, ZenithBadge> = fromEntriesWith(catalogue, ({ id }) => id);
    const { allEarned, meritBadges, progress, earnedCount, counts } = getZenithMBRecord(config, badges, known);
    return { completed: allEarned, meritBadges, progress, earned: earnedCount, counts };
  },
);

/**
 * The count must exceed this number, so 183 days are needed. After a board date of 2021-02-01, a
 * position held without a break completes the step on 2021-08-03, not the day before.
 */
const DAYS_AS_LEADER = 182;

/**
 * Turns a `Date` into ISO text so that it can be compared with dates stored as text. A missing
 * start becomes empty and sorts last.
 */
const startOf = ({ startDate }: ZenithPosition): string => String(startDate instanceof Date ? startDate.toISOString() : (startDate ?? ''));

/** Positions from the leadership history always count. Positions added by hand count only if they are selected. */
const getCountedPositions = createSelector(
  [(state: RootState) => getApplication(state).leadershipPositionsAfterKeystoneBoardReview],
  (positions = NO_POSITIONS) =>
    positions.filter(({ hiddenByUser, userInput }) => !(hiddenByUser && userInput)).sort((a, b) => compareDates(startOf(a), startOf(b))),
);

/** The days of a current position grow every day, so the date is an input of the selector. */
const today = (): string => new Date().toDateString();

/**
 * The result function ignores the third input, which serves only to bring a new calculation when
 * the day changes. Without a Keystone date the count is 0, so the step stays open.
 */
export const getLeadershipStatus = createSelector([getCountedPositions, getKeystoneScoutDateEarned, today], (history, keystoneDate) => ({
  completed: countLeadershipDays(history, keystoneDate) > DAYS_AS_LEADER,
  history,
}));

export const getScoutServiceStatus = createSelector(
  [(state: RootState) => getApplication(state).scoutService],
  (section = {}): ScoutServiceSection & { completed: boolean } => {
    const { projectName, totalHours, endDateTime } = section;
    return { completed: ![projectName, totalHours, endDateTime].some(isNilOrEmpty), ...section };
  },
);

/**
 * A `Date` has no enumerable keys of its own, so a check for emptiness by keys would take it for
 * empty. It is therefore accepted before that check.
 */
export const getLeaderConferenceStatus = createSelector(
  [(state: RootState) => getApplication(state).leaderConference?.conferenceDate],
  (conferenceDate) => ({ completed: conferenceDate instanceof Date || !isNilOrEmpty(conferenceDate), conferenceDate }),
);

export const getLifeStatement = (state: RootState): LifeStatement => getApplication(state).lifeStatement ?? NO_STATEMENT;

/** The seven steps to the top rank. */
export const getZenithStatus = createSelector(
  [
    getScoutServiceStatus,
    getKeystoneScoutStatus,
    getScoutSpiritStatus,
    getScoutMeritBadgesStatus,
    getLeaderConferenceStatus,
    getLeadershipStatus,
    getLifeStatement,
  ],
  (
    scoutServiceStatus,
    keystoneScoutStatus,
    scoutSpiritStatus,
    scoutMbStatus,
    leaderConferenceStatus,
    leadershipStatus,
    lifeStatementStatus,
  ) => {
    const steps = [
      scoutServiceStatus,
      keystoneScoutStatus,
      scoutSpiritStatus,
      scoutMbStatus,
      leaderConferenceStatus,
      leadershipStatus,
      lifeStatementStatus,
    ];
    // The strict comparison counts a step without a `completed` field, such as a life statement
    // that was never uploaded, as open.
    return {
      zenithTotal: steps.length,
      zenithCompleted: steps.filter(({ completed }) => completed === true).length,
      keystoneScoutStatus,
      scoutSpiritStatus,
      scoutMbStatus,
      leadershipStatus,
      scoutServiceStatus,
      leaderConferenceStatus,
      lifeStatementStatus,
    };
  },
);
