import { leadershipPositionImages } from 'app/components/position-image';
import { programLogos } from 'app/components/library/program-logos';
import { PROGRAM_CODES, PROGRAM_ID_BY_CODES, PROGRAM_NAMES } from 'app/config/programs';
import type { LeadershipPosition } from 'app/state/leadership/types';
import type { ZenithPosition } from 'app/state/path-to-zenith/types';
import { toDate, type DateArgument } from 'app/utils/dates';

const { SCOUTS_TRV, HALDEN_TREVANA, ASCENDA, MOSSEL_TREVANA } = PROGRAM_CODES;

const NAMES: Readonly<Record<number, string>> = {
  3: 'Senior Patrol leader',
  4: 'Assistant Senior Patrol leader',
  5: 'Patrol leader',
  7: 'Instructor',
  8: 'Troop Guide',
  9: 'Quartermaster',
  10: 'Den Chief',
  12: 'Junior Assistant Scoutmaster',
  13: 'Historian',
  14: 'Chaplain Aide',
  15: 'Scribe',
  16: 'Librarian',
  17: 'Circle of Flint Troop Representative',
  18: 'Ascent Patrol Leader',
  20: 'Webmaster',
  35: 'President',
  36: 'Vice President',
  38: 'Secretary',
  39: 'Treasurer',
  49: 'Captain',
  50: 'CoCaptain',
  51: 'Program Manager',
  52: 'Squad Leader',
  53: 'Team Secretary',
  66: 'Guide',
  67: 'Boatswain',
  68: "Boatswain's Mate",
  69: 'Yeoman',
  70: 'Purser',
  71: 'Storekeeper',
  148: 'Crew Leader',
  150: 'Specialist',
  205: 'Outdoor Ethics Guide',
};

/** The positions of responsibility that count for the top rank, by id. */
export const keystoneScoutPositions = Object.fromEntries(
  Object.entries(NAMES).map(([id, name]) => [id, { id: Number(id), name, image: leadershipPositionImages[id] }]),
);

/** The positions that scouts of each programme can add by hand, in the order of the menu. */
export const leadershipByProgram: Readonly<Record<string, readonly string[]>> = {
  [SCOUTS_TRV]: ['3', '4', '5', '7', '8', '9', '10', '12', '13', '14', '15', '16', '17', '20', '205'],
  [HALDEN_TREVANA]: ['49', '50', '51', '52', '53', '17', '16', '13', '9', '14', '7', '10', '20', '205'],
  [ASCENDA]: ['35', '36', '38', '13', '10', '39', '66', '9', '14', '205'],
  [MOSSEL_TREVANA]: ['67', '68', '69', '70', '71', '148', '150', '10', '14'],
};

export const keystoneScoutPrograms = Object.fromEntries(
  [SCOUTS_TRV, ASCENDA, MOSSEL_TREVANA, HALDEN_TREVANA].map((code) => [
    code,
    { name: PROGRAM_NAMES[code], code, image: programLogos[code], programId: PROGRAM_ID_BY_CODES[code] ?? '' },
  ]),
);

type DateValue = DateArgument | null | undefined;

/** A position that the scout still holds counts as ending now. Without a review, this is always false. */
export const isReviewAfter = (review: DateValue, endDate: DateValue): boolean =>
  Boolean(review) && toDate(review as DateArgument) > (endDate ? toDate(endDate) : new Date());

export const isPosition =
  (id: unknown, isTyped: boolean) =>
  (position: ZenithPosition): boolean =>
    position.userInput === isTyped && String(position.positionId) === String(id);

/** Whether the user has already added this position by hand. The entry being edited may keep its own position. */
export const isAlreadyAdded = (section: readonly ZenithPosition[], id: unknown, editedId?: unknown): boolean =>
  String(id) !== String(editedId) && section.some(isPosition(id, true));

/** The positions from the leadership history that the user can select for the application. */
export const getOfferedPositions = (history: readonly LeadershipPosition[], review: DateValue): LeadershipPosition[] => {
  if (!review) return [];
  const seen = new Set<number>();
  // The history lists a position once for each rank in which the scout held it. Only the first entry counts.
  const candidates = history.filter(({ positionId = 0 }) => {
    if (!keystoneScoutPositions[positionId] || seen.has(positionId)) return false;
    seen.add(positionId);
    return true;
  });
  return candidates.filter(({ endDate }) => (endDate ? toDate(endDate) : new Date()) > toDate(review));
};

const MAX_SELECTED = 2;

export interface PositionChoice extends ZenithPosition {
  selected: boolean;
  disabled: boolean;
}

/** Positions from the history are only in the list while they are selected. */
const isSelected = ({ hiddenByUser, userInput }: ZenithPosition): boolean => !userInput || !hiddenByUser;

const isFull = (chosen: readonly ZenithPosition[]): boolean => chosen.filter(isSelected).length >= MAX_SELECTED;

/** The rows of both lists. At most two positions can be selected in total. */
export const getPositionChoices = (chosen: readonly ZenithPosition[], offered: readonly LeadershipPosition[]) => {
  const approved = chosen.filter(({ userInput }) => !userInput);
  const manual = chosen.filter(({ userInput }) => userInput);
  const toChoice = (position: ZenithPosition, selected: boolean): PositionChoice => ({
    ...position,
    selected,
    disabled: isFull(chosen) && !selected,
  });
  const open = offered.filter(({ positionId }) => !approved.some(isPosition(positionId, false)));
  const firstOfEach = approved.filter(({ positionId }, place) => approved.findIndex(isPosition(positionId, false)) === place);
  return {
    approved: [
      ...firstOfEach.map((position) => toChoice(position, true)),
      ...open.map((position) => toChoice(position as ZenithPosition, false)),
    ],
    manual: manual.map((position) => toChoice(position, isSelected(position))),
  };
};

/** Applies the selection to the section as it is saved now, so that positions added in the meantime aren't lost. */
export const withSelection = (saved: readonly ZenithPosition[], chosen: readonly ZenithPosition[]): ZenithPosition[] => {
  const findIn = (list: readonly ZenithPosition[], { positionId, userInput }: ZenithPosition) =>
    list.find(isPosition(positionId, userInput === true));
  const kept = saved.flatMap((one) => {
    const choice = findIn(chosen, one);
    if (!one.userInput) return choice ? [one] : [];
    return [choice ? { ...one, hiddenByUser: choice.hiddenByUser } : one];
  });
  return [...kept, ...chosen.filter((one) => !one.userInput && !findIn(saved, one))];
};

/** The selection after a tap on a row's checkbox. */
export const togglePosition = (
  chosen: readonly ZenithPosition[],
  { selected, disabled: _, ...position }: PositionChoice,
): ZenithPosition[] => {
  const isSame = isPosition(position.positionId, position.userInput === true);
  if (position.userInput) return chosen.map((one) => (isSame(one) ? { ...one, hiddenByUser: !one.hiddenByUser } : one));
  return selected ? chosen.filter((one) => !isSame(one)) : [...chosen, { ...position, userInput: false, hiddenByUser: false }];
};

/**
 * Repeats on a newer list what the user has selected and deselected on the older one. Another device may have selected
 * positions meanwhile, so a selection that would be the third is left out.
 */
export const repeatSelection = (
  newer: readonly ZenithPosition[],
  older: readonly ZenithPosition[],
  chosen: readonly ZenithPosition[],
): ZenithPosition[] => {
  const isSelectedIn = (list: readonly ZenithPosition[], { positionId, userInput }: ZenithPosition): boolean =>
    list.filter(isSelected).some(isPosition(positionId, userInput === true));
  const kept = newer.flatMap((one) => {
    if (!isSelectedIn(older, one) || isSelectedIn(chosen, one)) return [one];
    return one.userInput ? [{ ...one, hiddenByUser: true }] : [];
  });
  return chosen
    .filter((one) => isSelected(one) && !isSelectedIn(older, one) && !isSelectedIn(kept, one))
    .reduce((list, one) => (isFull(list) ? list : togglePosition(list, { ...one, selected: false, disabled: false })), kept);
};
