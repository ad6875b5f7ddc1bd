/*
 * Pins down how the list helpers filter, sort and group, mostly through small lists whose expected
 * order or selection shows one rule at a time. The edge cases matter most: values of the wrong
 * type, missing fields, equal dates and repeated keys.
 */
import { filter, generateMapFromArray, getDefaultSort, getRandomItem, groupSortList, lowercaseProp, sort } from './list-helpers';

const names = (items: { name?: string }[]) => items.map(({ name }) => name);

const favorite = { type: 'favorite', value: true, restrict: true };
const required = { type: 'required', value: true, restrict: true };
const working = { type: 'status', value: ['STARTED', 'LEADER_SIGNED'] };
/**
 * Each badge fails or passes for a different reason. Chess has a fitting status but is neither
 * favourite nor required, Canoeing is a favourite with the wrong status, and Art has the text
 * 'True', which doesn't count as `true`.
 */
const badges = [
  { name: 'Camping', favorite: true, status: 'STARTED' },
  { name: 'Cooking', required: true, status: 'LEADER_SIGNED' },
  { name: 'Chess', status: 'STARTED' },
  { name: 'Canoeing', favorite: true, status: 'AWARDED' },
  { name: 'Art', favorite: 'True', status: 'STARTED' },
];

test.each([
  ['nothing selected', [favorite, working], '', ['Camping', 'Cooking', 'Chess', 'Canoeing', 'Art']],
  ['an item needs to match only one of the restricting options', [favorite, required], '', ['Camping', 'Cooking', 'Canoeing']],
  ['an item must match both groups of options', [favorite, required, working], '', ['Camping', 'Cooking']],
  ['an item must also match the text', [favorite, required, working], 'COOK', ['Cooking']],
])('filter: %s', (title, options, query, expected) => {
  // The first case passes the same kind of options unselected, which must leave the list whole.
  const selected = options.map((option) => ({ ...option, selected: title !== 'nothing selected' }));
  expect(names(filter(badges, query, selected))).toEqual(expected);
});

// 'an' matches the start of Ann and of Anders, and 'ann l' matches only across both names. Cy has
// no last name, which must not break the search.
test('finds people by first name, last name or both', () => {
  const people = [{ firstName: 'Ann', lastName: 'Lee' }, { firstName: 'Ben', lastName: 'Anders' }, { firstName: 'Cy' }];
  const find = (query: string) => filter(people, query, [], ['lastName']).map(({ firstName }) => firstName);
  expect(find('an')).toEqual(['Ann', 'Ben']);
  expect(find('ann l')).toEqual(['Ann']);
});

// For 'statusProgress', an item without a status ranks between started and awarded ones, and a
// status without a rank, here APPROVED, goes to the top. For 'date', a missing date and an
// unreadable one are treated alike.
test.each<[string, string, ({ name: string } & Record<string, unknown>)[], string[]]>([
  ['numbers in names by their value', 'name', [{ name: 'Item 10' }, { name: 'Item 2' }], ['Item 2', 'Item 10']],
  [
    'advancements in progress first, those with the most progress at the top',
    'statusProgress',
    [
      { name: 'awarded', status: 'AWARDED' },
      { name: 'half', status: 'STARTED', progress: 50 },
      { name: 'open' },
      { name: 'most', status: 'STARTED', progress: 80 },
      { name: 'unranked', status: 'APPROVED' },
    ],
    ['unranked', 'most', 'half', 'open', 'awarded'],
  ],
  [
    'items without a date first, and equal dates by name',
    'date',
    [
      { name: 'b', date: new Date('2022-05-03') },
      { name: 'a', date: new Date('2022-05-03') },
      { name: 'old', date: '1999-01-01' },
      { name: 'none', date: null },
      { name: 'unreadable', date: 'soon' },
    ],
    ['none', 'unreadable', 'old', 'a', 'b'],
  ],
  ['an unknown kind keeps the order', 'userAwardId', [{ name: 'b' }, { name: 'a' }], ['b', 'a']],
])('sort: %s', (_, kind, items, expected) => {
  const sorted = sort(kind, items);
  expect(names(sorted)).toEqual(expected);
  // The array is sorted in place and returned, so callers that must keep the old order have to
  // pass a copy.
  expect(sorted).toBe(items);
});

test('picks the default sort option, and groups options by type', () => {
  expect(getDefaultSort()).toEqual({ type: 'alphabetically', direction: 'asc', orderBy: 'name' });
  // The option marked `isDefault` wins over the first one, and the direction is filled in.
  expect(getDefaultSort([{ type: 'x' }, { type: 'date', isDefault: true }])).toMatchObject({ type: 'date', direction: 'asc' });
  // Groups follow the first appearance of their type, so 'date' with its two options comes before
  // 'alphabetically'.
  const groups = groupSortList([{ type: 'date' }, { type: 'alphabetically' }, { type: 'date' }]);
  expect(groups.map(({ translateTitle, data }) => [translateTitle, data.length])).toEqual([
    ['sorting.types.date.name', 2],
    ['sorting.types.alphabetically.name', 1],
  ]);
});

// The number 5 has no lower case and stays as it is, and an object instead of an array yields no
// random item. In the map, the later item with id 5 replaces the earlier one but keeps its place,
// and the item with id 0 is filed under 1, its index in the array.
test('changes texts to lower case, picks a random item, and builds a map by key', () => {
  expect(lowercaseProp([{ status: 'AWARDED' }, { status: 5 }], 'status')).toEqual([{ status: 'awarded' }, { status: 5 }]);
  expect(getRandomItem([7])).toBe(7);
  expect(getRandomItem({ a: 1 })).toBeNull();
  expect([...generateMapFromArray([{ id: 5 }, { id: 0 }, { id: 5, last: true }], ({ id }) => id)]).toEqual([
    [5, { id: 5, last: true }],
    [1, { id: 0 }],
  ]);
});
