/*
 * Checks the line about the next level and the fading of the milestones as pure functions, without
 * rendering the card. The real formatter is used, so the expected strings also depend on the texts
 * of the app.
 */
import { createFormatter } from 'app/i18n/formatter';
import { levelLine } from './activity-log-summary-card';
import type { ActivityLogType } from './activity-log-summary-card';
import { milestoneOpacities } from './milestones';

const { translate } = createFormatter('en');

// Covers an empty log, singular and plural, an amount past the last step, and full progress, which
// gives no line whatever the amount.
test.each<[ActivityLogType, number, number, string]>([
  ['campingLogs', 0, 0, 'Log your first camping experience'],
  ['campingLogs', 7, 46, '3 more nights for the next level'],
  ['campingLogs', 9, 46, '1 more night for the next level'],
  ['campingLogs', 15, 90, ''],
  ['campingLogs', 12, 100, ''],
  ['hikingLogs', 25, 25, '25 more nights for the next level'],
])('%s with %s at %s per cent says "%s"', (type, amount, progress, line) =>
  expect(levelLine(type, { progress, total: { amount, unit: 'Nights' } }, translate)).toBe(line),
);

test('translates the unit together with the line', () =>
  expect(levelLine('campingLogs', { progress: 46, total: { amount: 7, unit: 'Nights' } }, createFormatter('es').translate)).toBe(
    '3 noches más para el siguiente nivel',
  ));

// Reached milestones are opaque. The others fade with their distance from the next one.
test.each([
  [0, [0.5, 0.3, 0.1]],
  [7, [1, 0.5, 0.3]],
  [15, [1, 1, 1]],
])('with %s nights, the milestones have the opacities %j', (total, opacities) =>
  expect(milestoneOpacities([5, 10, 15], total)).toEqual(opacities),
);
