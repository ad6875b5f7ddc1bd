/*
 * Tests how the device facts and the store version are read at the start, and which updates can be
 * postponed. Platform and service modules are mocked, and run calls a thunk with a fake dispatch
 * to see both its result and the action it sent.
 */
import { biometrics } from 'app/platform/biometrics';
import { readOrientation } from 'app/platform/screen-orientation';
import { lookupsApi } from '../lookups/service';
import type { AppThunk } from '../types';
import { checkSkipAppUpdate, getDeviceInfo, getStoreVersion } from './device-information';

jest.mock('../lookups/service', () => ({ lookupsApi: { getItunesStoreDetails: jest.fn() } }));
jest.mock('app/platform/device-facts', () => ({
  deviceFacts: { appVersion: '2.4.0.1520', osVersion: '18', model: 'Phone' },
  isTablet: false,
}));
jest.mock('app/platform/biometrics', () => ({
  biometrics: { hasHardware: jest.fn(), isEnrolled: jest.fn(), supportedKinds: jest.fn() },
}));
jest.mock('app/platform/screen-orientation', () => ({ readOrientation: jest.fn() }));
jest.mock('app/platform/google-sign-in', () => ({ googleSignIn: { isAvailable: async () => false } }));
jest.mock('app/services/http-client', () => ({}));
jest.mock('app/services/storage', () => ({}));

const run = async <Result>(thunk: AppThunk<Promise<Result>>) => {
  const dispatch = jest.fn();
  const result = await thunk(dispatch, jest.fn(), undefined);
  // The last dispatched action, or undefined if the thunk dispatched nothing.
  return { result, action: dispatch.mock.lastCall?.[0] as object };
};

test('records the device and continues the start-up even if every reading fails or hangs', async () => {
  jest.useFakeTimers();
  jest.mocked(biometrics.hasHardware).mockRejectedValue(new Error());
  jest.mocked(biometrics.isEnrolled).mockRejectedValue(new Error());
  jest.mocked(biometrics.supportedKinds).mockRejectedValue(new Error());
  // This promise never settles, so only the time limit on a reading can end the wait.
  jest.mocked(readOrientation).mockReturnValue(new Promise(() => undefined));
  const gathered = run(getDeviceInfo());
  // Moves the fake clock past the limit of 3000 ms and lets the promises in between run. The thunk
  // has to start before this, or its timer wouldn't exist yet.
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(await gathered).toMatchObject({
    action: {
      type: 'DEVICE_INFO',
      appVersion: '2.4.0.1520',
      currentVersion: '2.4.0',
      latestVersion: '2.4.0',
      releaseNotes: null,
      touchId: false,
      supportedAuthenticationTypes: [],
      orientation: 'PORTRAIT',
    },
  });
});

test('reports a newer version in the store with its release notes', async () => {
  const { getItunesStoreDetails } = jest.mocked(lookupsApi);
  getItunesStoreDetails.mockResolvedValueOnce({ version: '2.4.1', releaseNotes: '* Fixes' });
  expect(await run(getStoreVersion())).toEqual({
    result: true,
    action: { type: 'STORE_VERSION', latestVersion: '2.4.1', releaseNotes: '* Fixes' },
  });
  // A failed lookup leaves no version, so the installed one is compared with itself. The result is
  // false and nothing is dispatched.
  getItunesStoreDetails.mockRejectedValueOnce({});
  expect(await run(getStoreVersion())).toEqual({ result: false, action: undefined });
});

// The limit is two patch versions within the same major and minor version: for 2.4.0, patch 2
// passes and patch 3 doesn't. The last two rows show that a higher minor or major version can't
// wait, however low its patch number.
test.each([
  ['2.4.2', '2.4.0', true],
  ['2.4.3', '2.4.0', false],
  ['2.5.0', '2.4.9', false],
  ['3.0.0', '2.9.9', false],
])('the update to %s from %s can wait: %s', (latest, current, expected) => expect(checkSkipAppUpdate(latest, current)).toBe(expected));
