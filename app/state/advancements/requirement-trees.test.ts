/*
 * Tests the functions that build requirement trees and read them. generateRequirementTree makes a
 * tree from a flat list; the others turn a tree back into a list, attach linked adventures, awards
 * and merit badges, measure progress or find a single requirement. Several tests compare the input
 * with a clone, look at it again or freeze it, because these functions must not change what they
 * are given.
 */
import {
  findReqId,
  generateRequirementTree,
  getLinkedAdvancement,
  getMeritBadgeProgress,
  getProgress,
  getRequirementAdventures,
  getRequirementListFromTree,
  getRequirementsGroup,
  transformRequirements,
} from './requirement-trees';
import type { AdvancementEntry, RequirementNode, RequirementRecord } from './types';

const ids = (nodes: readonly RequirementNode[] = []) => nodes.map(({ id }) => id);
/** Shows the tree as nested ids: a requirement with children becomes [id, children]. */
const outline = (nodes: readonly RequirementNode[]): unknown[] =>
  nodes.map(({ id, requirements }) => (requirements ? [id, outline(requirements)] : id));

describe('a flat list', () => {
  // One child comes before its parent in the list and names it by a text id, the other comes after
  // it and uses a number. Only '2' is completed, which gives a `childs` of 1.
  test('becomes a tree with counted children, whatever its order and the type of its ids', () => {
    const list: RequirementRecord[] = [
      { id: 3, parentRequirementId: '1', listNumber: '(b)', status: 'NOT_STARTED' },
      { id: 1, listNumber: '1.', childrenRequired: '2', status: 'NOT_STARTED' },
      { id: '2', parentRequirementId: 1, listNumber: '(a)', status: 'COMPLETED' },
    ];
    const before = structuredClone(list);
    const tree = generateRequirementTree(list);
    expect(outline(tree)).toEqual([[1, ['2', 3]]]);
    expect(tree[0]).toMatchObject({ childrenRequired: 2, childs: 1 });
    expect(tree[0]?.requirements?.[0]).not.toHaveProperty('childs');
    expect(list).toEqual(before);
  });

  // The expected trees have the form that `outline` returns. In the last row, 1 is its own parent
  // and stays at the top. 2 and 3 name each other, so one of them has to be the top: 2 is, and 3
  // goes below it with its child 4.
  test.each<[string, RequirementRecord[], unknown[]]>([
    [
      'a note without a number and parent stays beside the requirements that name it',
      [{ id: 1 }, { id: 2, parentRequirementId: 1, listNumber: '1.' }],
      [1, 2],
    ],
    ['a requirement whose parent is missing stays at the top', [{ id: 2, parentRequirementId: 9, listNumber: '1.' }], [2]],
    [
      'a heading with a parent can have children',
      [
        { id: 1, listNumber: '1.' },
        { id: 2, parentRequirementId: 1 },
        { id: 3, parentRequirementId: 2 },
      ],
      [[1, [[2, [3]]]]],
    ],
    [
      'requirements that are their own ancestors still appear, each once',
      [
        { id: 1, parentRequirementId: 1, listNumber: '1.' },
        { id: 2, parentRequirementId: 3, listNumber: '2.' },
        { id: 3, parentRequirementId: 2, listNumber: '(a)' },
        { id: 4, parentRequirementId: 3, listNumber: '(b)' },
      ],
      [1, [2, [[3, [4]]]]],
    ],
  ])('%s', (_, list, expected) => {
    expect(outline(generateRequirementTree(list))).toEqual(expected);
  });

  // Each record's id is its place in the list, so the expected ids tell where each one came from.
  // In the first row, "1.10" counts as 1.1 and comes before 1.2 and 1.9, which gives 1, 2, 0.
  test.each<[string, Partial<RequirementRecord>[], unknown[]]>([
    ['sort orders are decimal numbers', [{ sortOrder: '1.9' }, { sortOrder: '1.10' }, { sortOrder: '1.2' }], [1, 2, 0]],
    ['list numbers count if a sort order is missing', [{ sortOrder: '1', listNumber: '10.' }, { listNumber: '9.' }], [1, 0]],
    ['the same number is ordered by its letters', [{ listNumber: '2.' }, { listNumber: '1b.' }, { listNumber: '1a.' }], [2, 1, 0]],
    ['a letter and a number keep their order', [{ listNumber: '2.' }, { listNumber: 'a' }], [0, 1]],
    ['equal sort orders keep their order', [{ sortOrder: 3 }, { sortOrder: 3 }, { sortOrder: 0.1 }], [2, 0, 1]],
  ])('siblings: %s', (_, records, expected) => {
    expect(ids(generateRequirementTree(records.map((record, id) => ({ ...record, id }))))).toEqual(expected);
  });
});

test('turns a tree into a list with children before their parents, without changing the tree', () => {
  const tree: RequirementNode[] = [
    { id: 'A', childs: 1, requirements: [{ id: 'P' }, { id: 'Q' }] },
    { id: 'B' },
    { id: 'C', childs: 0, requirements: [{ id: 'R' }] },
  ];
  const list = getRequirementListFromTree(tree);
  // R comes first although its parent C is last, since a child only has to precede its own parent.
  // The entries of the list no longer have `childs` or `requirements`.
  expect(list).toEqual(['R', 'P', 'Q', 'A', 'B', 'C'].map((id) => ({ id })));
  expect(tree[0]?.requirements).toHaveLength(2);
  // Here parents come before their children. The second argument is the level of the given
  // requirement, and each step down adds 1.
  expect(getRequirementsGroup({ id: 'T', requirements: tree }, 1).map(([level, { id }]) => `${level}${id}`)).toEqual([
    '1T',
    '2A',
    '3P',
    '3Q',
    '2B',
    '2C',
    '3R',
  ]);
});

test('a requirement links to the newest version of an adventure, and to an award only by a text id', () => {
  const link = (requirement: RequirementRecord) => transformRequirements([requirement])[0];
  expect(link({ linkedAdventureId: '142' })?.linkedAdventure).toMatchObject({ id: 142, version: 2024 });
  // An id that matches no adventure gives undefined, while a requirement without an id gets an
  // object, as shown below.
  expect(link({ linkedAdventureId: 99999 })?.linkedAdventure).toBeUndefined();
  expect(link({ linkedAwardId: '22' })?.linkedAward).toMatchObject({ id: '22' });
  expect(link({ linkedAwardId: 22 })?.linkedAward).toBeUndefined();
  expect(link({})).toMatchObject({ linkedAdventure: {}, linkedAward: {}, dateCompleted: '', dateStarted: '' });
  // An adventure that the requirement already contains isn't replaced by one looked up by id.
  expect(link({ linkedAdventureId: '142', linkedAdventure: { id: 1 } })?.linkedAdventure).toEqual({ id: 1 });
});

test('each requirement contains the entries that its children link to', () => {
  const camping = { id: 20 } as AdvancementEntry;
  const tree: RequirementNode[] = [
    {
      id: 1,
      linkedMeritBadgeId: '20',
      requirements: [
        { id: 2, linkedMeritBadgeId: '20' },
        { id: 3, linkedMeritBadgeId: '21' },
      ],
    },
  ];
  // Badge 21 has no entry and is left out. Camping appears once, although requirement 1 and its
  // child 2 both link to it.
  const [linked] = getLinkedAdvancement({ meritBadges: { 20: camping } }, tree);
  expect(linked).toMatchObject({ meritBadges: [camping], adventureLinked: [], awardsLinked: [] });
  expect(tree[0]).not.toHaveProperty('meritBadges');
});

test('progress counts the required requirements on all levels', () => {
  const done = { required: 'True', completed: 'True' };
  // The outer requirement is optional, but its children still count: one of two is completed.
  expect(getProgress([{ required: 'False', requirements: [done, { required: true }] }])).toBe(0.5);
  // Nothing is required, so this is 0 divided by 0.
  expect(getProgress([{ required: 'False', completed: 'True' }])).toBeNaN();
  const note = { id: 1, required: true, childrenRequired: 2 };
  const named = { parentRequirementId: '1', completed: 'True' };
  // Two requirements are required: the note and the first one that names it. The note needs two
  // completed among the three that name it and has them, so the result is 2 / 2. One of those two
  // is not required itself but still counts for the note.
  expect(getProgress([note, { ...done, ...named }, named, { parentRequirementId: '1' }])).toBe(1);
  // Only one of the two that the note needs is completed, so the note isn't done and the result is
  // 1 / 2.
  expect(getProgress([note, { ...done, ...named }, { parentRequirementId: '1' }])).toBe(0.5);
});

// Results are texts with two decimals, except for the number 0 when nothing is required. The older
// format has 2 of 3 completed, which is rounded to 0.67. In the last row, the optional requirement
// is left out of both counts, so 1 of 2 remains.
test.each<[string, RequirementRecord[], string | number]>([
  ['no requirements', [], 0],
  [
    'the older format',
    ['1', '2', '3'].map((number, place) => ({ number, optional: 'False', dateCompleted: place < 2 ? '2024-01-05' : '' })),
    '0.67',
  ],
  [
    'the newer format, where groups have no number',
    [{ required: 'True' }, { required: 'True', requirementNumber: '1', dateCompleted: '2024-01-05' }],
    '1.00',
  ],
  [
    "an optional requirement doesn't make up for a required one",
    [
      { required: 'True', requirementNumber: '1', dateCompleted: '2024-01-05' },
      { required: 'False', requirementNumber: '2a', dateCompleted: '2024-01-05' },
      { required: 'True', requirementNumber: '3' },
    ],
    '0.50',
  ],
])('progress of a merit badge: %s', (_, list, expected) => {
  expect(getMeritBadgeProgress(list)).toBe(expected);
});

// Among electives, a completed one wins over progress: 4 has the earliest date, and 2 is passed
// over in spite of its 0.9. If none is completed, one with progress is taken: 5 and 6 are equal
// and the later one wins, while 7 has none. 8 has no progress either, so its requirement offers
// nothing.
test.each<[string, RequirementNode | undefined, unknown[]]>([
  ['none without a requirement', undefined, []],
  ['its own linked adventure', { linkedAdventure: { id: 1, status: 'COMPLETED' } }, [{ id: 1, status: 'completed' }]],
  [
    'for each child, the linked adventure or the elective that was completed first',
    {
      requirements: [
        { linkedAdventure: { id: 1 } },
        {
          linkedElectiveAdventures: [
            { id: 2, status: 'STARTED', percentCompleted: 0.9 },
            { id: 3, status: 'COMPLETED', dateCompleted: '2024-02-01' },
            { id: 4, status: 'AWARDED', dateCompleted: '2024-01-01' },
          ],
        },
        { linkedElectiveAdventures: [{ id: 5, percentCompleted: 0.2 }, { id: 6, percentCompleted: 0.2 }, { id: 7 }] },
        { linkedElectiveAdventures: [{ id: 8 }] },
      ],
    },
    [
      { id: 1, status: '' },
      { id: 4, status: 'awarded' },
      { id: 6, status: '' },
    ],
  ],
])('adventures of a requirement: %s', (_, node, expected) => {
  const adventures = getRequirementAdventures(node).map(({ id, status }) => ({ id, status }));
  expect(adventures).toEqual(expected);
});

test('finds a requirement on any level by a number or text id, without changing the tree', () => {
  // Writing to a frozen object throws in a module. Freezing isn't deep, so the inner requirement
  // and its parent are frozen separately.
  const inner = Object.freeze({ id: '616', status: 'STARTED' });
  const tree = [{ id: 1 }, Object.freeze({ id: 2, status: 'STARTED', requirements: [inner] })];
  // The result must be the stored object itself, not a copy.
  expect(findReqId(tree, 616)).toBe(inner);
  expect(findReqId(tree, 617)).toBeUndefined();
});
