/*
 * Pins the clock around the 60-day warning limit and the expiry day to show that the status
 * changes at local midnight: March 13 leaves 61 days, March 14 leaves 60.
 */
import { getDaysLeft, getTrainingStatus } from './training-status';

afterEach(() => jest.useRealTimers());

test.each([
  ['2026-03-13T23:30', 'valid'],
  ['2026-03-14T00:30', 'expiring'],
  ['2026-05-12T12:00', 'expiring'],
  ['2026-05-13T00:00', 'expired'],
  ['2026-06-01T12:00', 'expired'],
])('on %s a course that ends on 05/13/2026 is %s', (now, status) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect(getTrainingStatus(getDaysLeft('05/13/2026'))).toBe(status);
});

test('keeps a course without an expiration date valid', () => {
  expect(getTrainingStatus(getDaysLeft(null))).toBe('valid');
});
