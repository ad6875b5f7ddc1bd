/*
 * Tests the way of a tick from the card to the service and the stored list. getRequirementUpdates
 * turns clicked ids into changes for the requirements and their parents. From these changes,
 * transformAdvancementRequirementsForUpdate picks what is sent, while mergeApproval and
 * mergeChangesToRequirements bring the list up to date. The clock is fixed, because a change also
 * contains today's date.
 */
import {
  getRequirementUpdates,
  mergeApproval,
  mergeChangesToRequirements,
  transformAdvancementRequirementsForUpdate,
} from './requirement-changes';
import { generateRequirementTree } from './requirement-trees';
import type { RequirementNode, RequirementRecord } from './types';

const TODAY = '2024-06-01';
// At 23:30 local time, the UTC date is already the next day in zones west of UTC, so a day taken
// from UTC would fail there.
beforeEach(() => jest.useFakeTimers({ now: new Date(`${TODAY}T23:30:00`) }));
afterEach(() => jest.useRealTimers());

/**
 * Months count from 0, so this is 5 March, the same day as `day` below.
 */
const picked = new Date(2024, 2, 5, 23, 30);

/**
 * Only the first tree is returned, so the records must form a single card. A record's own status
 * replaces the default.
 */
const cardOf = (...records: RequirementRecord[]): RequirementNode =>
  generateRequirementTree(records.map((record) => ({ status: 'NOT_STARTED', ...record })))[0] ?? {};

const top = { id: 1, listNumber: '1.', childrenRequired: '2' };
const child = (id: number, more: RequirementRecord = {}) => ({ id, parentRequirementId: 1, listNumber: `(${id})`, ...more });
const fresh = () => cardOf(top, child(2), child(3), child(4));
/**
 * Child 3 was completed after the picked day and child 2 before it, so the parent's new day shows
 * whether an undone child still counts.
 */
const stored = () =>
  cardOf(
    { ...top, status: 'COMPLETED' },
    child(2, { status: 'COMPLETED', dateCompleted: '2024-01-10' }),
    child(3, { status: 'COMPLETED', dateCompleted: '2024-05-12' }),
    child(4),
  );

/** A short form of the changes: the date of a completed requirement, or false for an undone one. */
const summary = (card: RequirementNode, clicked: (number | string)[]) =>
  Object.fromEntries(
    Object.values(getRequirementUpdates(card, clicked, picked)).map(({ id, completed, dateCompleted }) => [
      id,
      completed === 'True' && dateCompleted,
    ]),
  );

const day = '2024-03-05';

// The clicked order must not matter. In the row that needs three children, two are complete:
// undoing 4 first leaves 1, and completing 3 makes it 2, so the parent never changes. In the
// clicked order, the count would reach 3, and the parent would be completed and reopened, which
// adds a change for id 1. In the row where a group needs one, 5 completes group 2 and raises the
// count of requirement 1 to 1. Then 6 finds the group already started and doesn't count it again,
// so requirement 1 stays below 2.
test.each<[string, RequirementNode, (number | string)[], Record<string, string | false>]>([
  ["completing one of two needed children doesn't complete the parent", fresh(), ['2'], { 2: day }],
  ['completing both needed children completes the parent', fresh(), ['2', '3'], { 1: day, 2: day, 3: day }],
  ['undoing a needed child reopens the parent', stored(), ['3'], { 1: false, 3: false }],
  ["completing more children than needed doesn't change the parent", stored(), [4], { 4: day }],
  ['undoing one child and completing another keeps the parent complete', stored(), ['3', '4'], { 1: day, 3: false, 4: day }],
  [
    "completing one child and undoing another doesn't complete the parent",
    cardOf({ ...top, childrenRequired: 3 }, child(2, { status: 'COMPLETED' }), child(3), child(4, { status: 'COMPLETED' })),
    ['3', '4'],
    { 3: day, 4: false },
  ],
  ['undoes a single requirement', cardOf({ id: 7, listNumber: '7.', status: 'COMPLETED' }), [7], { 7: false }],
  ['ignores an id of another card', fresh(), [99], {}],
  [
    'undoing a child of an approved parent also undoes the approval',
    cardOf({ ...top, status: 'LEADER_APPROVED' }, child(2, { status: 'COMPLETED' }), child(3, { status: 'COMPLETED' })),
    [2],
    { 1: false, 2: false },
  ],
  [
    "doesn't change a parent with an unknown status",
    cardOf({ ...top, childrenRequired: 1, status: 'UNKNOWN_STATUS' }, child(2)),
    [2],
    { 2: day },
  ],
  [
    'completes the parents on all levels',
    cardOf({ ...top, childrenRequired: 1 }, child(2, { childrenRequired: 1 }), { id: 5, parentRequirementId: 2, listNumber: 'i.' }),
    [5],
    { 1: day, 2: day, 5: day },
  ],
  [
    'completing two children of a group that needs one counts the group once',
    cardOf(top, child(2, { childrenRequired: 1 }), child(3), ...[5, 6].map((id) => ({ id, parentRequirementId: 2, listNumber: `${id}.` }))),
    [5, 6],
    { 2: day, 5: day, 6: day },
  ],
  [
    "undoing one child and completing another changes the parents' day on all levels",
    cardOf(
      { ...top, childrenRequired: 1, status: 'COMPLETED' },
      child(2, { childrenRequired: 1, status: 'COMPLETED', dateCompleted: '2024-05-12' }),
      { id: 5, parentRequirementId: 2, listNumber: 'i.', status: 'COMPLETED', dateCompleted: '2024-05-12' },
      { id: 6, parentRequirementId: 2, listNumber: 'ii.' },
    ),
    [5, 6],
    { 1: day, 2: day, 5: false, 6: day },
  ],
])('%s', (_, card, clicked, expected) => {
  const before = structuredClone(card);
  expect(summary(card, clicked)).toEqual(expected);
  // The updates are worked out on a copy of the card, so the displayed one must stay the same.
  expect(card).toEqual(before);
});

test("a completed requirement has the picked day and today's date, both in local time", () => {
  // The record has no childrenRequired. The 0 comes from building the tree, and it later marks the
  // requirement as one without children, which may be sent.
  expect(getRequirementUpdates(fresh(), ['2'], picked)['2']).toEqual({
    id: 2,
    childrenRequired: 0,
    completed: 'True',
    started: 'True',
    dateCompleted: day,
    dateStarted: day,
    dateEarned: day,
    markedCompletedDate: TODAY,
  });
});

test('sends only changed requirements without children, ordered by id', () => {
  // Completing both children also completes requirement 1, so there are three changes, but the
  // parent needs two children and isn't sent.
  const changes = getRequirementUpdates(cardOf(top, child(12), child(7)), ['12', '7'], picked);
  expect(transformAdvancementRequirementsForUpdate(changes)).toEqual(
    [7, 12].map((id) => ({ id, completed: true, started: true, dateCompleted: day, dateStarted: day })),
  );
  expect(transformAdvancementRequirementsForUpdate(getRequirementUpdates(stored(), ['3'], picked))).toEqual([
    { id: 3, completed: false, started: false },
  ]);
  expect(transformAdvancementRequirementsForUpdate()).toEqual([]);
});

test('merges changes into the list: an undo keeps the start date, and an approval shows at once', () => {
  const list: RequirementRecord[] = [
    { id: 2, status: 'COMPLETED', dateStarted: '2024-01-02', dateCompleted: '2024-01-03', dateEarned: '2024-01-03' },
    { id: 3, status: 'NOT_STARTED' },
    { id: 4, status: 'NOT_STARTED' },
    { id: 5, status: 'NOT_STARTED' },
  ];
  const done = { childrenRequired: 0, completed: 'True', started: 'True' };
  // Id 3 stays merely completed because its approval date is empty, and id 9 is skipped because it
  // has no change.
  const changes = mergeApproval(
    { 2: { id: 2, childrenRequired: 0, completed: 'False', started: 'False' }, 3: { id: 3, ...done }, 4: { id: 4, ...done } },
    [
      { id: 4, leaderApprovedDate: day },
      { id: 3, leaderApprovedDate: '' },
      { id: 9, leaderApprovedDate: day },
    ],
  );
  expect(mergeChangesToRequirements(list, changes)).toMatchObject([
    { status: 'NOT_STARTED', dateStarted: '2024-01-02', dateCompleted: '', dateEarned: '' },
    { status: 'COMPLETED' },
    { status: 'LEADER_APPROVED' },
    { status: 'NOT_STARTED' },
  ]);
});
