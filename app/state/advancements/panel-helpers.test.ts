/*
 * Checks the selectors, panel order and filters against small hand-made states and lists. Besides
 * the values, several tests use `toBe` to require the very same object, since a selector that
 * returned an equal but new object would look like a change to its callers.
 */
import type { RootState } from '../types';
import {
  advancementsForPanelComparator,
  buildFilter,
  getFavoritesAsObject,
  getHelpersFor,
  getUserAdvancementsSelector,
  greaterThanPanelTarget,
  sort,
} from './panel-helpers';

/**
 * Holds just the fields that the tested selectors read, hence the cast. The default profile '7'
 * matches the key 7 that a test gives its slice.
 */
const stateWith = (slice: object, selectedProfile: string | null = '7') =>
  ({ user: { selectedProfile }, awards: slice, favorites: { awards: [3, 7] } }) as unknown as RootState;

test("combines the loading states of the scout's list and the catalogue, and shows the scout's error first", () => {
  const state = stateWith({ all: { loading: true, error: 'catalogue' }, 7: { loading: false, error: 'timeOut' } });
  expect(getHelpersFor.award(state)).toEqual({ loading: true, error: 'timeOut', isSuccess: undefined });
  // The outer state is new but both lists inside it are the same objects, so the earlier result
  // must be returned.
  expect(getHelpersFor.award(state)).toBe(getHelpersFor.award({ ...state }));
  const read = getUserAdvancementsSelector('award');
  // A scout without a list and no selected scout both lead to one shared empty list.
  expect(read(stateWith({}))).toBe(read(stateWith({}, null)));
});

test('returns the same record for the same favourites', () => {
  expect(getFavoritesAsObject('award')(stateWith({}))).toEqual({ 3: true, 7: true });
  // Each state has its own array of ids, so the sameness must come from the ids themselves.
  expect(getFavoritesAsObject('award')(stateWith({}))).toBe(getFavoritesAsObject('award')(stateWith({})));
});

test('panels show favourites first, then advancements in progress', () => {
  const items = [
    { id: 1, status: 'COMPLETED', progress: 80 },
    { id: 2, status: 'LEADER_SIGNED', progress: 10 },
    { id: 3, status: 'STARTED', progress: 10 },
    { id: 4, status: 'COMPLETED', progress: 20 },
    { id: 5, status: 'COMPLETED', progress: 90 },
    { id: 6, status: 'AWARDED', progress: 100 },
    { id: 7, progress: 5 },
  ];
  const omit = ({ status }: { status?: string }) => greaterThanPanelTarget(status);
  // Item 6 is omitted as too far along. Item 5 is the favourite. Items 7 and 3 count as in
  // progress and follow by rising progress, 5 before 10. Then come the completed items 4 and 1,
  // with 20 before 80, and last the signed item 2.
  const order = sort(advancementsForPanelComparator({ 5: true }), items, { omit }).map(({ id }) => id);
  expect(order).toEqual([5, 7, 3, 4, 1, 2]);
});

const badges = [
  { id: 1, name: 'Camping', status: 'STARTED', category: 'required' },
  { id: 2, name: 'Cooking', status: 'COMPLETED', category: 'required' },
  { id: 3, name: 'Chess', status: 'AWARDED', category: 'elective' },
];
const required = { name: 'required', type: 'category', value: 'required', restrict: true, selected: true };
const finished = { name: 'finished', type: 'status', value: ['COMPLETED', 'AWARDED'], selected: true };

// In the first case, "required" admits 1 and 2, and "finished" leaves only 2. In the second, 1 and
// 2 pass by category and 3 by its name.
test.each([
  ['an item must match both groups of filters', [required, finished], '', [2]],
  ['an item may match the text instead of a restricting filter', [required], 'CHESS', [1, 2, 3]],
  ['without filters, an item must match the text', [], 'CHESS', [3]],
])('filter: %s', (_, filters, query, expected) => {
  const filter = buildFilter({ queryPropPaths: [['name']] });
  expect(filter(filters, badges, { query }).map(({ id }) => id)).toEqual(expected);
  // With nothing selected and no text, the given array itself comes back, not a copy.
  expect(filter([], badges, { query: '' })).toBe(badges);
});
