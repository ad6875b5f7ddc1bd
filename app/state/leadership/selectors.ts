/*
 * Turns the viewed youth's leadership history into a total of days and into lists of current and
 * past positions. All of them start from the same list, limited to the viewed programme and sorted
 * by start date. The total relies on that order to count overlapping days once, and the grouping
 * relies on it to let the latest period win.
 */
import { PROGRAM_CODES } from 'app/config/programs';
import { compare } from 'app/utils/compare';
import { createSelector } from 'app/utils/create-selector';
import { countDays, toDate } from 'app/utils/dates';
import { getRankProgramCode } from '../ranks/transforms';
import type { RootState } from '../types';
import type { LeadershipGroup, LeadershipPosition } from './types';

const { SPRIG_TREVANA } = PROGRAM_CODES;
/**
 * One shared array, so that a missing history is the same input on each call and not a new one.
 */
const NO_HISTORY: readonly LeadershipPosition[] = [];

/**
 * Only the presence of an end date counts; it isn't compared with today.
 */
const isHeld = ({ endDate }: LeadershipPosition): boolean => !endDate;
const isDate = (date?: string | null): date is string => Boolean(date) && !Number.isNaN(toDate(date as string).getTime());

/** The periods with ranks of the viewed programme, oldest first. Only the junior programme is kept apart. */
const getPositions = createSelector(
  [({ leadership }: RootState) => leadership.history ?? NO_HISTORY, ({ user }: RootState) => user.program],
  (history, program) => {
    // Until the programme is known, it can't be told which ranks belong to it, so nothing is
    // listed.
    if (!program || Object.keys(program).length === 0) return [];
    // A position without a rank never counts as junior, so it is listed with the other programmes.
    const isJunior = program.code === SPRIG_TREVANA;
    // Filtering makes a new array first, so the sort doesn't reorder the history in the state. A
    // service count of 10 days becomes 9, and a missing count or 0 stays 0.
    return (
      history
        .filter(({ rankId }) => (rankId !== undefined && getRankProgramCode(rankId) === SPRIG_TREVANA) === isJunior)
        // The service counts both the first and the last day.
        .map((position) => ({ ...position, numberOfDaysInPosition: Math.max((position.numberOfDaysInPosition ?? 0) - 1, 0) }))
        .sort((one, other) => compare(one.startDate ?? '', other.startDate ?? ''))
    );
  },
);

/** The days on which any position was held. Positions held at the same time count once. */
export const totalLeadershipDaysSelector = createSelector([getPositions], (positions) => {
  const today = new Date();
  let total = 0;
  // The end of the days counted so far. As the positions are sorted by start, this one date is
  // enough to find an overlap. For 1 to 10 March and 8 to 15 March, the first adds 9 days, and the
  // second counts from the 10th and adds 5, so 14 in total.
  let coveredUntil: Date | undefined;
  for (const { startDate, endDate } of positions) {
    if (!isDate(startDate)) continue;
    const start = toDate(startDate);
    const from = coveredUntil && start < coveredUntil ? coveredUntil : start;
    const end = isDate(endDate) ? toDate(endDate) : today;
    // A position that lies wholly within the counted days adds nothing, and must not move
    // `coveredUntil` back.
    if (end <= from) continue;
    total += countDays(from, end);
    coveredUntil = end;
  }
  return total;
});

/**
 * Without a valid start there is nothing to count from, so the result is 0. A missing or invalid
 * end means until now.
 */
export const getTotalNumberOfDaysInPosition = ({ startDate, endDate }: Pick<LeadershipPosition, 'startDate' | 'endDate'>): number =>
  isDate(startDate) ? countDays(startDate, isDate(endDate) ? endDate : new Date()) : 0;

/** Joins the periods of one position, one per rank, into one entry. The fields of a later period win. */
const toGroup = (stretches: LeadershipPosition[]): LeadershipGroup => {
  // A field that the later period lacks keeps its earlier value, but a null is copied, so an open
  // end replaces an earlier end date. The total below therefore runs from the start of the last
  // period that has one.
  const { id, positionId, position, positionImageUrl200, startDate, endDate } = Object.assign({}, ...stretches) as LeadershipPosition;
  return {
    id,
    positionId,
    position,
    positionImageUrl200,
    startDate,
    endDate,
    totalNumberOfDays: getTotalNumberOfDaysInPosition({ startDate, endDate }),
    rankPositions: stretches.map(({ rank, rankId, image, numberOfDaysInPosition }) => ({ rank, rankId, image, numberOfDaysInPosition })),
  };
};

/**
 * Callers filter before they group, so a position with both an ended and an open period has an
 * entry in each list. The order within a group is that of the input, oldest first, as `toGroup`
 * needs it.
 */
const toGroups = (positions: readonly LeadershipPosition[]): LeadershipGroup[] => {
  const stretches = new Map<number, LeadershipPosition[]>();
  for (const position of positions) {
    const known = stretches.get(position.id);
    if (known) known.push(position);
    else stretches.set(position.id, [position]);
  }
  return [...stretches.values()].map(toGroup);
};

/**
 * The arguments are swapped to get the latest first; an entry without a start date goes last.
 */
const byStart = (one: LeadershipGroup, other: LeadershipGroup): number => compare(other.startDate ?? '', one.startDate ?? '');

/** Latest first. */
export const getCurrentPositions = createSelector([getPositions], (positions) =>
  toGroups(positions.filter(isHeld)).sort((one, other) => byStart(one, other) || other.id - one.id),
);

/** Latest first. */
export const getPastPositions = createSelector([getPositions], (positions) =>
  toGroups(positions.filter((position) => !isHeld(position))).sort(
    (one, other) => byStart(one, other) || compare(other.endDate ?? '', one.endDate ?? '') || one.id - other.id,
  ),
);
