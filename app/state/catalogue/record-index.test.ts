/*
 * Checks that `recordIndex` reads again after a failed first read, keeps the last of two records
 * with one id and tells 1 from '1'.
 */
import { recordIndex } from './record-index';

test("a look-up before the records are loaded doesn't break later ones", () => {
  const read = jest.fn(() => [
    { id: 1, version: 2015 },
    { id: 1, version: 2024 },
  ]);
  read.mockImplementationOnce(() => {
    throw new Error('Not loaded yet');
  });
  const find = recordIndex(read, ({ id }) => id, 'last');
  expect(() => find(1)).toThrow('Not loaded yet');
  expect(find(1)?.version).toBe(2024);
  expect(find('1')).toBeUndefined();
});
