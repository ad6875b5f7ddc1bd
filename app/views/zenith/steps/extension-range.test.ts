/*
 * Checks isInExtension at both edges of the period and in the cases where no limit applies.
 */
import { isInExtension } from './extension-range';

const extension = { isZenithExtension: 'True', zenithExtEffectiveDt: '2019-02-01', zenithExtExpiryDt: '2020-12-31', gender: 'F' };

// Months count from zero, so (2020, 11, 31, 23) is December 31 at 23:00, still within the last
// day.
test.each([
  [new Date(2021, 0, 5), extension, false],
  [new Date(2020, 11, 31, 23), extension, true],
  [new Date(2019, 1, 1), extension, true],
  [new Date(2019, 0, 31, 23), extension, false],
  [new Date(2021, 0, 5), { ...extension, gender: 'M' }, true],
  [new Date(2021, 0, 5), { ...extension, isZenithExtension: 'False' }, true],
  [new Date(2021, 0, 5), { ...extension, zenithExtExpiryDt: null }, true],
])('checks whether %s is allowed with the extension %o: %s', (date, holder, expected) =>
  expect(isInExtension(date, holder)).toBe(expected),
);
