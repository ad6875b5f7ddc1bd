import type { StoreDetails } from 'app/api/lookups';
import { appConfig } from 'app/config/app-config';
import { exitContext } from 'app/config/async-context';
import { biometrics } from 'app/platform/biometrics';
import { readColourScheme } from 'app/platform/colour-scheme';
import { deviceFacts, isTablet } from 'app/platform/device-facts';
import { googleSignIn } from 'app/platform/google-sign-in';
import { requestPermissions } from 'app/platform/permissions';
import { isBrowser, platformName } from 'app/platform/platform-name';
import { getPlayStoreVersion } from 'app/platform/play-store-version';
import { readOrientation } from 'app/platform/screen-orientation';
import { isLowerVersion } from '../app/version-checks';
import { lookupsApi } from '../lookups/service';
import type { AppThunk, RootState } from '../types';
import { DEVICE_INFO, STORE_VERSION, type DeviceInfoAction } from './actions';

export { deviceOrientation, setColorScheme, setToken } from './actions';
export * from './authentication-types';

/** No part of the device may keep the user on the loading screen. */
const LONGEST_READ = 3000;

const readOr = async <Value>(fallback: Value, read: () => Promise<Value>): Promise<Value> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise<Value>((resolve) => {
    timer = setTimeout(resolve, LONGEST_READ, fallback);
  });
  try {
    return await Promise.race([read(), patience]);
  } catch {
    return fallback;
  } finally {
    clearTimeout(timer);
  }
};

const getStoreDetails = async (): Promise<StoreDetails> => {
  const [details, playStore] = await Promise.all([
    lookupsApi.getItunesStoreDetails(appConfig.itunesId).catch(() => undefined),
    getPlayStoreVersion?.(String(appConfig.appId)).then(
      (version) => ({ version }),
      () => ({ version: '' }),
    ),
  ]);
  return { ...details, ...playStore };
};

/** The version without its build number, as the stores name it. */
const withoutBuild = (version: string): string => {
  const parts = version.split('.');
  return parts.length === 4 ? parts.slice(0, 3).join('.') : version || '1.1.1';
};

/** Reads the device into its slice, whatever part of it fails. */
export const getDeviceInfo = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { appVersion, osVersion, model } = deviceFacts;
  const currentVersion = withoutBuild(appVersion);
  const [hasHardware, isEnrolled, supportedAuthenticationTypes, permissions, googlePlayServicesAvailable, orientation] = await Promise.all([
    readOr(false, biometrics.hasHardware),
    readOr(false, biometrics.isEnrolled),
    readOr([], biometrics.supportedKinds),
    // Waits for the user's answer, which may take its time.
    requestPermissions(),
    readOr(false, googleSignIn.isAvailable),
    readOr('PORTRAIT' as const, readOrientation),
  ]);
  dispatch({
    type: DEVICE_INFO,
    os: platformName,
    osVersion,
    model,
    isTablet,
    colorScheme: readColourScheme(),
    orientation,
    appVersion,
    currentVersion,
    latestVersion: currentVersion,
    releaseNotes: null,
    touchId: hasHardware && isEnrolled,
    supportedAuthenticationTypes,
    ...permissions,
    googlePlayServicesAvailable,
  } satisfies DeviceInfoAction);
};

/** Resolves whether the store has a newer version. A slow store keeps nobody waiting, so this goes on beside the start. */
export const getStoreVersion = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  // No store serves a page, and none could update it.
  if (isBrowser) return false;
  const currentVersion = withoutBuild(deviceFacts.appVersion);
  const { version: latestVersion = '', releaseNotes } = await getStoreDetails();
  if (!isLowerVersion(currentVersion, latestVersion || currentVersion)) return false;
  // People may have changed places meanwhile.
  exitContext(() => dispatch({ type: STORE_VERSION, latestVersion, releaseNotes: releaseNotes || null }));
  return true;
};

/** An update may be put off while it is at most two small versions ahead. */
export const checkSkipAppUpdate = (latest: string, current: string): boolean => {
  const [major, minor, patch = NaN] = latest.split('.').map(Number);
  const [currentMajor, currentMinor, currentPatch = NaN] = current.split('.').map(Number);
  return major === currentMajor && minor === currentMinor && patch <= currentPatch + 2;
};

/** The store has a version that the user may not put off. */
export const isUpdateRequired = ({ device: { currentVersion = '1.1.1', latestVersion = '1.1.1' } }: RootState): boolean =>
  isLowerVersion(currentVersion, latestVersion) && !checkSkipAppUpdate(latestVersion, currentVersion);
