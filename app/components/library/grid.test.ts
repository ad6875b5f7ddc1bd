/*
 * Checks the arithmetic behind the grid without rendering it: the number of cells, the columns
 * that fit a width and the keys.
 */
import { columnsThatFit, defaultKeyExtractor, gridCells } from './grid';

const items = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));

// Five items in four columns leave three places open in the second row, so fillers bring the count
// to 8.
test.each([
  [8, 4, undefined, 8],
  [5, 4, undefined, 8],
  [3, 2, undefined, 4],
  [10, 6, 1, 6],
  [0, 3, undefined, 0],
  [5, 3, 0, 6],
])('%s items in %s columns and %s rows take %s cells', (count, columns, maxRows, cells) =>
  expect(gridCells(items(count), columns, maxRows)).toHaveLength(cells),
);

test.each([
  ['a small phone', 292, 100, 2],
  ['a phone', 332, 100, 3],
  ['a phone with the largest text', 384, 130, 2],
  ['a tablet', 1000, 100, 3],
  ['a very narrow screen', 60, 100, 1],
])('shows up to three columns on %s', (_where, width, cell, columns) => expect(columnsThatFit(3, width, cell)).toBe(columns));

test('gives every cell a unique key', () => {
  // Index 4 holds the last item and index 5 the first filler.
  expect(gridCells(items(5), 4).map(defaultKeyExtractor).slice(4, 6)).toEqual(['id:4', 'id:mock-0']);
  expect(defaultKeyExtractor({}, 3)).toBe('index:3');
});
