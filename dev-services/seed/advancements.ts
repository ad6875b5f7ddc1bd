/*
 * Builds the advancement progress that each seeded scout starts with. The tables in records hold
 * short rows of id, progress and days ago; listed and awarded pass each row to worked, which looks
 * up the catalogue's definitions and fills in a full record with dated requirements. Helpers pick
 * den adventures, electives and badges from the catalogue, so the result depends on its content
 * and order. advancementSeed comes last: it fills the missing sections and then credits adventures
 * on the complete set.
 */
import { adventuresCatalogue, defaultElectiveRequirements, meritBadgesCatalogue, ranksCatalogue } from 'catalogue/index';

import { currentVersion, definitionsOf, type Kind } from '../advancement/definitions';
import { creditAdventures } from '../advancement/rank-adventures';
import { newRecord, untouched, type AdvancementRecord } from '../advancement/record';
import { day } from './dates';

export interface ElectiveProgress {
  dateCompleted: string;
  leaderApprovedDate: string;
}

/**
 * Each section maps an id to its record. Ranks, adventures and badges are keyed by their own id,
 * so a scout can hold each of them only once.
 */
export interface MemberAdvancements {
  ranks: Record<string, AdvancementRecord>;
  adventures: Record<string, AdvancementRecord>;
  meritBadges: Record<string, AdvancementRecord>;
  /** By user award id, because a scout may hold the same award several times. */
  awards: Record<string, AdvancementRecord>;
  /** By requirement id. */
  electives: Record<string, ElectiveProgress>;
}

/**
 * A function rather than a constant, so that each member gets objects of their own and a change to
 * one doesn't reach another.
 */
export const noAdvancements = (): MemberAdvancements => ({ ranks: {}, adventures: {}, meritBadges: {}, awards: {}, electives: {} });

/** A scout's progress: a share of the requirements, or the status of a completed advancement. */
type Reached = number | 'completed' | 'approved' | 'awarded';

/**
 * User ids of the people who sign off the seeded work: the leader marks, approves and awards, and
 * the counsellor replaces the leader on some badge requirements.
 */
const LEADER = 100;
const COUNSELOR = 104;

/**
 * Creates a record that was started `from` days ago and, if completed, completed `until` days ago. The requirements are
 * spread evenly in between.
 */
const worked = (kind: Kind, id: number, reached: Reached, from: number, until = 3): AdvancementRecord | undefined => {
  const version = currentVersion(kind, id);
  // An id that the catalogue doesn't know gives no record; listed and awarded then leave the row
  // out instead of failing.
  if (!version) return undefined;
  const definitions = definitionsOf(kind, id);
  // Only requirements without required children are marked directly. Optional ones at the top
  // level are left out, while nested ones stay in even if optional.
  const leaves = definitions.filter(
    ({ childrenRequired, isRequired, parentId }) => childrenRequired === 0 && (isRequired || parentId !== null),
  );
  // Rounds up, so a share above 0 marks at least one requirement if there are any: 0.5 of 7 gives
  // 4. A share of 0 marks none, though the record still counts as started. A status marks them
  // all.
  const done = leaves.slice(0, typeof reached === 'number' ? Math.ceil(leaves.length * reached) : leaves.length);
  const isApproved = reached === 'approved' || reached === 'awarded';
  // Approval falls one day after completion and the award two days after. With the default `until`
  // of 3 that is 3, 2 and 1 days ago; an awarded row with `until` below 2 would get an award date
  // in the future.
  return newRecord(id, version, {
    isStarted: true,
    dateStarted: day(-from),
    dateCompleted: typeof reached === 'number' ? '' : day(-until),
    leaderApprovedDate: isApproved ? day(-until + 1) : '',
    leaderApprovedUserId: isApproved ? LEADER : null,
    isAwarded: reached === 'awarded',
    dateAwarded: reached === 'awarded' ? day(-until + 2) : '',
    awardedUserId: reached === 'awarded' ? LEADER : null,
    lastUpdated: day(-until),
    requirements: Object.fromEntries(
      done.map(({ id: requirementId }, index) => {
        // Steps from just after the start to the day of completion. With from 100, until 20 and 4
        // requirements, they fall 80, 60, 40 and 20 days ago, so the last one agrees with the
        // completion date of the record.
        const date = day(-Math.round(from - ((index + 1) * (from - until)) / done.length));
        return [
          requirementId,
          { ...untouched, started: true, completed: true, dateStarted: date, dateCompleted: date, markedUserId: LEADER },
        ];
      }),
    ),
  });
};

/**
 * A row without `until` passes undefined on, and worked then uses its default of 3 days.
 */
type Worked = readonly [id: number, reached: Reached, from: number, until?: number];

/**
 * Keyed by advancement id, so a second row with the same id would replace the first. Repeated
 * awards need awarded instead.
 */
const listed = (kind: Kind, rows: readonly Worked[]): Record<string, AdvancementRecord> =>
  Object.fromEntries(
    rows.flatMap(([id, reached, from, until]) => {
      const record = worked(kind, id, reached, from, until);
      return record ? [[id, record]] : [];
    }),
  );

const awarded = (userId: number, rows: readonly Worked[]): Record<string, AdvancementRecord> =>
  Object.fromEntries(
    rows.flatMap(([id, reached, from, until], index) => {
      const record = worked('awards', id, reached, from, until);
      // Built from the user and the place in the table, which keeps repeated awards apart: scout
      // 202 holds award 22 as 20201 and again as 20204. Inserting a row in the middle changes the
      // ids after it.
      const userAwardId = userId * 100 + index + 1;
      return record ? [[userAwardId, { ...record, userAwardId }]] : [];
    }),
  );

/** The first adventures that the catalogue has for a den, each with the given progress. */
const denAdventures = (den: string, reached: readonly Reached[]): Worked[] => {
  const rankId = ranksCatalogue().find(({ name }) => name === den)?.id;
  const ids = adventuresCatalogue()
    .filter((adventure) => adventure.rankId === rankId && adventure.version >= 2024)
    .map(({ id }) => id);
  // Repeated ids are removed before the cut, so that each progress value gets an adventure of its
  // own. Each next adventure starts 20 days later and ends 30 days later than the one before: the
  // first runs from 240 to 200 days ago, the seventh from 120 to 20. The lower limit of 3 keeps
  // the end of longer lists in the past.
  return [...new Set(ids)]
    .slice(0, reached.length)
    .map((id, index) => [id, reached[index] ?? 0, 240 - index * 20, Math.max(3, 200 - index * 30)]);
};

/** The first requirements of an elective, completed one after the other. */
const electives = (electiveId: number, count: number, from: number): Record<string, ElectiveProgress> =>
  Object.fromEntries(
    (defaultElectiveRequirements()[electiveId] ?? [])
      .filter(({ childrenRequired }) => !childrenRequired)
      .toSorted((one, other) => one.sortOrder - other.sortOrder)
      .slice(0, count)
      .map(({ moElectiveRequirementId }, index) => [
        moElectiveRequirementId,
        { dateCompleted: day(index * 10 - from), leaderApprovedDate: '' },
      ]),
  );

/** Gives the badges a counsellor who has approved the first requirement of each. */
const counseled = (records: Record<string, AdvancementRecord>, ids: readonly number[]): Record<string, AdvancementRecord> => {
  // Changes the given records in place and returns the same object, so the call can wrap listed
  // directly. Ids without a record are skipped.
  for (const id of ids) {
    const record = records[id];
    if (!record) continue;
    record.counselorUserId = COUNSELOR;
    // Object keys that are whole numbers come in ascending order, so with such ids this is the
    // completed requirement with the lowest id. A badge with nothing completed gets only the
    // counsellor.
    const [first] = Object.values(record.requirements);
    if (first) Object.assign(first, { markedUserId: COUNSELOR, counselorUserId: COUNSELOR });
  }
  return records;
};

/** The badges that the top rank requires, for a scout who has all of them. */
const ZENITH_BADGES = [20, 24, 25, 26, 30, 33, 42, 46, 47, 51, 62, 84, 85, 154];

/**
 * Takes the first ids in catalogue order that aren't required badges, so they can be joined to
 * ZENITH_BADGES without overlap. Scout 213 gets 14 + 23 = 37 badges, the last completed 50 days
 * ago; at the same spacing a 38th would be completed today and awarded in the future.
 */
const otherBadges = (count: number): number[] =>
  meritBadgesCatalogue()
    .map(({ id }) => Number(id))
    .filter((id) => !ZENITH_BADGES.includes(id))
    .slice(0, count);

/**
 * Keyed by user id, with only the sections a scout has. As a function it works out the dates anew
 * on each call, so the ages in days stay right. The leadership terms in the event seed name ranks
 * by date and have to agree with these rows.
 */
const records = (): Record<number, Partial<MemberAdvancements>> => ({
  201: {
    ranks: listed('ranks', [
      [8, 'awarded', 780, 520],
      [9, 'awarded', 500, 260],
      [10, 0, 240],
    ]),
    adventures: listed('adventures', denAdventures('Heron', ['awarded', 'approved', 'completed', 0.6, 0.3, 0, 'approved'])),
    awards: awarded(201, [
      [22, 'awarded', 300, 200],
      [102, 0.5, 60],
      [3379, 0.4, 40],
    ]),
  },
  202: {
    ranks: listed('ranks', [
      [1, 'awarded', 1090, 1040],
      [2, 'awarded', 1040, 900],
      [3, 'awarded', 890, 720],
      [4, 'awarded', 700, 430],
      [5, 0.5, 400],
    ]),
    meritBadges: counseled(
      listed('meritBadges', [
        [30, 'awarded', 800, 640],
        [20, 0.5, 200],
        [33, 'approved', 420, 60],
        [142, 'completed', 150, 6],
        [11, 'awarded', 500, 380],
        [24, 0.3, 90],
      ]),
      [20, 24],
    ),
    awards: awarded(202, [
      [22, 'awarded', 700, 600],
      [30, 0.4, 120],
      [99, 'approved', 150, 30],
      [22, 'completed', 200, 20],
    ]),
  },
  203: {
    ranks: listed('ranks', [
      [1, 'awarded', 2100, 2050],
      [2, 'awarded', 2040, 1900],
      [3, 'awarded', 1890, 1700],
      [4, 'awarded', 1690, 1400],
      [5, 'awarded', 1390, 1100],
      [6, 'awarded', 1090, 500],
      [7, 0.8, 480],
    ]),
    meritBadges: listed('meritBadges', [
      ...ZENITH_BADGES.map((id, index): Worked => [id, 'awarded', 1500 - index * 60, 1400 - index * 60]),
      ...[4, 8, 9, 11, 12, 16, 18, 21].map((id, index): Worked => [id, 'awarded', 900 - index * 50, 850 - index * 50]),
    ]),
    awards: awarded(203, [
      [22, 'awarded', 1500, 1300],
      [30, 'awarded', 900, 700],
    ]),
  },
  204: {
    ranks: listed('ranks', [
      [1, 'awarded', 380, 330],
      [2, 0.6, 300],
    ]),
    meritBadges: listed('meritBadges', [[30, 0.2, 60]]),
    awards: awarded(204, [[22, 0.5, 80]]),
  },
  205: {
    ranks: listed('ranks', [
      [19, 'awarded', 480, 300],
      [20, 0.5, 290],
    ]),
    awards: awarded(205, [[22, 0.5, 100]]),
  },
  206: {
    ranks: listed('ranks', [
      [15, 'awarded', 440, 260],
      [16, 0.5, 250],
    ]),
    electives: { ...electives(3, 4, 200), ...electives(10, 2, 60) },
    awards: awarded(206, [[15, 0.5, 90]]),
  },
  207: {
    awards: awarded(207, [
      [3622, 'awarded', 200, 90],
      [3626, 0.5, 120],
      [3641, 0.3, 60],
    ]),
  },
  208: { awards: awarded(208, [[3634, 'completed', 150, 40]]) },
  209: { awards: awarded(209, [[3626, 0.4, 80]]) },
  211: {
    ranks: listed('ranks', [
      [8, 'awarded', 290, 40],
      [9, 0, 200],
    ]),
    adventures: listed('adventures', denAdventures('Finch', ['completed', 0.5])),
    awards: awarded(211, [[22, 0.5, 40]]),
  },
  213: {
    ranks: listed('ranks', [
      [1, 'awarded', 2300, 2250],
      [2, 'awarded', 2240, 2100],
      [3, 'awarded', 2090, 1900],
      [4, 'awarded', 1890, 1600],
      [5, 'awarded', 1590, 1300],
      [6, 'awarded', 1290, 700],
      [7, 'awarded', 690, 60],
    ]),
    meritBadges: listed(
      'meritBadges',
      [...ZENITH_BADGES, ...otherBadges(23)].map((id, index): Worked => [id, 'awarded', 1900 - index * 50, 1850 - index * 50]),
    ),
    awards: awarded(213, [
      [22, 'awarded', 1500, 1300],
      [90, 0.3, 50],
    ]),
  },
  212: { ranks: listed('ranks', [[1, 0.7, 100]]) },
});

export const advancementSeed = (): Record<string, MemberAdvancements> =>
  Object.fromEntries(
    Object.entries(records()).map(([userId, record]) => {
      // The empty sections go first so that the scout's own ones replace them. creditAdventures
      // needs the merged object, and since its result isn't used, it has to make its changes
      // there.
      const advancements = { ...noAdvancements(), ...record };
      creditAdventures(advancements);
      return [userId, advancements];
    }),
  );
