import { defaultKeyExtractor, gridCells } from './grid';

const items = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));

test.each([
  [8, 4, undefined, 8],
  [5, 4, undefined, 8],
  [3, 2, undefined, 4],
  [10, 6, 1, 6],
  [0, 3, undefined, 0],
  [5, 3, 0, 6],
])('%s items in %s columns and %s rows take %s cells', (count, columns, maxRows, cells) =>
  expect(gridCells(items(count), columns, maxRows)).toHaveLength(cells));

test('every cell has a key of its own', () => {
  expect(gridCells(items(5), 4).map(defaultKeyExtractor).slice(4, 6)).toEqual(['id:4', 'id:mock-0']);
  expect(defaultKeyExtractor({}, 3)).toBe('index:3');
});
