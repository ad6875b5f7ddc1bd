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

/** In milliseconds. Slower readings must not keep the user on the loading screen. */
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

/** Reads the facts about the device into the state. Readings that fail get a default value. */
export const getDeviceInfo = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { appVersion, osVersion, model } = deviceFacts;
  const currentVersion = withoutBuild(appVersion);
  const [hasHardware, isEnrolled, supportedAuthenticationTypes, permissions, googlePlayServicesAvailable, orientation] = await Promise.all([
    readOr(false, biometrics.hasHardware),
    readOr(false, biometrics.isEnrolled),
    readOr([], biometrics.supportedKinds),
    // Has no time limit, because it waits for the user's answer.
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

/** Resolves with whether the store has a newer version. Runs beside the start-up, so that a slow store delays nobody. */
export const getStoreVersion = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  // The browser loads the application from a website, so no store can update it.
  if (isBrowser) return false;
  const currentVersion = withoutBuild(deviceFacts.appVersion);
  const { version: latestVersion = '', releaseNotes } = await getStoreDetails();
  if (!isLowerVersion(currentVersion, latestVersion || currentVersion)) return false;
  // Another user may have signed in meanwhile, but the version belongs to the device.
  exitContext(() => dispatch({ type: STORE_VERSION, latestVersion, releaseNotes: releaseNotes || null }));
  return true;
};

/** The user can postpone an update that is at most two patch versions ahead. */
export const checkSkipAppUpdate = (latest: string, current: string): boolean => {
  const [major, minor, patch = NaN] = latest.split('.').map(Number);
  const [currentMajor, currentMinor, currentPatch = NaN] = current.split('.').map(Number);
  return major === currentMajor && minor === currentMinor && patch <= currentPatch + 2;
};

/** Whether the store has an update that the user can't postpone. */
export const isUpdateRequired = ({ device: { currentVersion = '1.1.1', latestVersion = '1.1.1' } }: RootState): boolean =>
  isLowerVersion(currentVersion, latestVersion) && !checkSkipAppUpdate(latestVersion, currentVersion);
