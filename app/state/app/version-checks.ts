import { appConfig } from 'app/config/app-config';
import { StorageKey } from 'app/config/storage-keys';
import { deviceFacts } from 'app/platform/device-facts';
import { storage } from 'app/services/storage';

/** Older versions stored user data in another format. */
const FIRST_VERSION_WITH_THIS_DATA = '2.3.1';

/** NaN for a missing or unreadable part. */
const toNumbers = (version: string): number[] => version.split('.').map((part) => (part ? Number(part) : NaN));

/** Compares the first three numbers. Missing or unreadable numbers are ignored. */
export const isLowerVersion = (first = '1.1.1', second = '1.1.1'): boolean => {
  const others = toNumbers(second);
  for (const [position, part] of toNumbers(first).slice(0, 3).entries()) {
    const other = others[position] ?? NaN;
    if (part < other) return true;
    if (part > other) return false;
  }
  return false;
};

const CLEARED_BY_ID = [
  StorageKey.awardRequirements,
  StorageKey.awards,
  StorageKey.lookups,
  StorageKey.ranks,
  StorageKey.ranksRequirements,
  StorageKey.scoutLogsCamping,
  StorageKey.scoutLogsHiking,
  StorageKey.scoutLogsService,
  StorageKey.userOrganizationPositions,
  StorageKey.userRoles,
  StorageKey.user,
  StorageKey.workingAwards,
  StorageKey.appSettings,
  StorageKey.userSettings,
  StorageKey.scouts,
  StorageKey.sessions,
  StorageKey.sgtTraining,
  // Also stored for each person, and personal like the rest.
  StorageKey.profiles,
  StorageKey.completedTraining,
];

const CLEARED_SINGLE = [
  StorageKey.profiles,
  StorageKey.user,
  StorageKey.appSettings,
  StorageKey.userSettings,
  StorageKey.sessions,
  StorageKey.completedTraining,
];

/** Deletes the stored user data. Access PINs, credentials and late writes stay. */
export const clearUser = async (): Promise<void> => {
  await Promise.all([
    ...CLEARED_BY_ID.map(({ key }) => storage.clearKey(key)),
    ...CLEARED_SINGLE.map(({ key }) => storage.removeRecord({ key })),
  ]);
};

const tryToSave = (key: string, data: string): Promise<void> => storage.saveRecord({ key, data }).catch(() => undefined);

export const checkVersion = async (isOnline: boolean): Promise<void> => {
  const { key } = StorageKey.appVersion;
  const { appVersion } = deviceFacts;
  try {
    const stored = await storage.loadRecord<string>({ key });
    // Offline, the user can't sign in again, so they must not lose the data on the device.
    if (!isOnline || stored === appVersion) return;
    if (isLowerVersion(stored, FIRST_VERSION_WITH_THIS_DATA)) await clearUser();
    await tryToSave(key, appVersion);
  } catch {
    await tryToSave(key, appVersion);
  }
};

export const checkEnvironment = async (environment: string = appConfig.environment): Promise<void> => {
  const { key } = StorageKey.appEnvironment;
  try {
    if ((await storage.loadRecord<string>({ key })) === environment) return;
    await clearUser();
    await tryToSave(key, environment);
  } catch {
    await tryToSave(key, environment);
  }
};
