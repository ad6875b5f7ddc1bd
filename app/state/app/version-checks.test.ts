/*
 * Runs both startup checks against a mocked store, with the application's version fixed at
 * 2.4.0.1520, and then reads the storage to see which version or environment was recorded and
 * whether personal data survived.
 */
import { storage } from 'app/services/storage';
import { checkEnvironment, checkVersion, isLowerVersion } from './version-checks';

jest.mock('app/platform/device-facts', () => ({ deviceFacts: { appVersion: '2.4.0.1520' } }));
jest.mock('app/platform/key-value-store');

// Parts are compared as numbers, so 10 beats 9 in the second place. An empty version becomes NaN,
// for which both comparisons are false, so it never counts as lower.
test.each([
  ['2.10.0', '2.9.9', false],
  ['2.3', '2.3.1', false],
  ['1.9.9', '2.0.0', true],
  ['2.3.0.812', '2.3.1', true],
  ['', '2.3.1', false],
])('%s is lower than %s: %s', (first, second, expected) => expect(isLowerVersion(first, second)).toBe(expected));

const read = (key: string, id?: number) => storage.loadRecord({ key, id }).catch(() => undefined);

test.each([
  ['keeps the data at the first start', undefined, true, '2.4.0.1520', true],
  ['clears the data of an old version when online', '2.3.0.812', true, '2.4.0.1520', false],
  ['keeps the data of an old version when offline', '2.3.0.812', false, '2.3.0.812', true],
  ['keeps the data of a recent version', '2.3.1.5', true, '2.4.0.1520', true],
])('%s', async (_, stored, isOnline, kept, keepsData) => {
  // The rows share one store, and a row without a stored version writes none, so a version left by
  // an earlier test would spoil the first start.
  await storage.removeRecord({ key: 'appVersion' });
  if (stored) await storage.saveRecord({ key: 'appVersion', data: stored });
  await storage.saveRecord({ key: 'profiles', id: 1, data: 'personal' });
  await storage.saveRecord({ key: 'offlineRequests', id: 1, data: 'unsent' });
  await checkVersion(isOnline);
  expect(await read('appVersion')).toBe(kept);
  expect(await read('profiles', 1)).toBe(keepsData ? 'personal' : undefined);
  expect(await read('offlineRequests', 1)).toBe('unsent');
});

test('clears the data when the build environment has changed', async () => {
  await storage.saveRecord({ key: 'appEnvironment', data: 'qa' });
  await storage.saveRecord({ key: 'userSettings', id: 1, data: 'personal' });
  await checkEnvironment('production');
  expect(await read('appEnvironment')).toBe('production');
  expect(await read('userSettings', 1)).toBeUndefined();
});
