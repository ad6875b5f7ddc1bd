/*
 * Checks the rules for choosing positions: which ones the history offers, what counts as a
 * duplicate, the limit of two, and how a selection is merged into a list that has changed. The
 * functions return new lists, so the tests can feed the result of one call into the next.
 */
import type { LeadershipPosition } from 'app/state/leadership/types';
import type { ZenithPosition } from 'app/state/path-to-zenith/types';
import {
  getOfferedPositions,
  getPositionChoices,
  isAlreadyAdded,
  isReviewAfter,
  repeatSelection,
  togglePosition,
  withSelection,
} from './positions';

/**
 * An entry without an end date is still held. A typed position starts hidden, which means not
 * selected; a taken one comes from the history and is selected by being in the list.
 */
const held = (id: number, positionId: number, endDate?: string): LeadershipPosition => ({ id, positionId, endDate });
const typed = (positionId: number, hiddenByUser = true): ZenithPosition => ({ positionId, userInput: true, hiddenByUser });
const taken = (positionId: number): ZenithPosition => ({ positionId, userInput: false, hiddenByUser: false });

// Position 3 is judged by entry 1, which ended too early, so the later entry 2 doesn't help.
// Position 5 ended on the very day of the review, which isn't after it, and 999 isn't a known
// position. That leaves entries 4 and 5.
test('offers the positions held after the board of review, judged by the first entry of each', () => {
  const history = [
    held(1, 3, '2021-01-01'),
    held(2, 3, '2023-01-01'),
    held(3, 5, '2021-03-15'),
    held(4, 7, '2021-03-16'),
    held(5, 8),
    held(6, 999),
  ];
  expect(getOfferedPositions(history, '2021-03-15').map(({ id }) => id)).toEqual([4, 5]);
  expect(getOfferedPositions(history, undefined)).toEqual([]);
});

test.each([
  ['2021-03-15', false],
  ['2021-03-14', true],
  [undefined, false],
])('says whether the review of 15 March is after a position that ended on %s: %s', (endDate, expected) =>
  expect(isReviewAfter('2021-03-15', endDate)).toBe(expected),
);

// The edited id '5' is text and the new id 5 a number, because ids are compared as strings.
// Position 7 isn't a duplicate, since only positions added by hand are looked at.
test.each([
  ['adding a position that the user has added before', 5, undefined, true],
  ['adding a position that comes from the history', 7, undefined, false],
  ['editing an entry and keeping its position', 5, '5', false],
  ["editing an entry and choosing another entry's position", 5, 3, true],
])('checks for duplicates when %s', (_, id, editedId, isRejected) =>
  expect(isAlreadyAdded([typed(3), typed(5), taken(7)], id, editedId)).toBe(isRejected),
);

// Position 5 is disabled only while 3 and 7 are both selected. Rows that are selected stay
// enabled, or the user couldn't get below the limit again.
test('lets the user select at most two positions, and deselect each of them', () => {
  const offered = [held(1, 3), held(2, 5)];
  const choose = (chosen: ZenithPosition[]) => getPositionChoices(chosen, offered);
  const ofId = (chosen: ZenithPosition[], id: number) => {
    const { approved, manual } = choose(chosen);
    return [...approved, ...manual].find(({ positionId }) => positionId === id)!;
  };
  let chosen = togglePosition([typed(7)], ofId([typed(7)], 3));
  expect(choose(chosen).approved.map(({ positionId, selected }) => [positionId, selected])).toEqual([
    [3, true],
    [5, false],
  ]);
  expect(ofId(chosen, 5).disabled).toBe(false);
  chosen = togglePosition(chosen, ofId(chosen, 7));
  expect([3, 5, 7].map((id) => ofId(chosen, id).disabled)).toEqual([false, true, false]);
  chosen = togglePosition(chosen, ofId(chosen, 3));
  expect(chosen).toEqual([typed(7, false)]);
  expect(ofId(chosen, 5).disabled).toBe(false);

  // A saved list may hold more than two. Removing 9 from three leaves two, so 5 is still disabled.
  const three = [taken(3), taken(9), typed(7, false)];
  expect(ofId(togglePosition(three, ofId(three, 9)), 5).disabled).toBe(true);
});

// Position 3 was deselected and goes, 10 was added meanwhile and stays, and 13 was deleted
// meanwhile and isn't brought back.
test('saves a selection without undoing what was added or deleted since it was read', () => {
  const saved = [taken(3), typed(7), typed(10)];
  const chosen = [taken(5), typed(7, false), typed(13)];
  expect(withSelection(saved, chosen)).toEqual([typed(7, false), typed(10), taken(5)]);
});

// The columns are the newer list, the older list, the user's selection and the expected result. In
// the fifth row 5 was selected elsewhere, so 3 and 5 fill the limit and 9 is left out.
test.each([
  ['a selection beside a new position', [typed(9), typed(15)], [typed(9)], [typed(9, false)], [typed(9, false), typed(15)]],
  ['a selection from the history', [typed(15)], [], [taken(9)], [typed(15), taken(9)]],
  ['cleared positions', [taken(3), typed(7, false), typed(15)], [taken(3), typed(7, false)], [typed(7)], [typed(7), typed(15)]],
  ['a selection in place of a cleared one', [taken(3), taken(5)], [taken(3), taken(5)], [taken(5), taken(9)], [taken(5), taken(9)]],
  ['no third selection', [taken(3), taken(5)], [taken(3)], [taken(3), taken(9)], [taken(3), taken(5)]],
  ['no selection of a deleted position', [], [typed(9)], [typed(9, false)], []],
])('repeats on a newer list %s', (_, newer, older, chosen, expected) => expect(repeatSelection(newer, older, chosen)).toEqual(expected));
