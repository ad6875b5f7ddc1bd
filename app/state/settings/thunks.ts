import { API_DEFAULT } from 'app/config/environments';
import { featureFlags } from 'app/config/feature-flags';
import { StorageKey } from 'app/config/storage-keys';
import { runExclusively } from 'app/platform/run-exclusively';
import { storage } from 'app/services/storage';
import { getOwnId } from 'app/utils/own-session';
import type { AppThunk } from '../types';
import {
  SETTINGS_APP_LOAD_FAILURE,
  SETTINGS_APP_LOAD_SUCCESS,
  SETTINGS_APP_UPDATE_FAILURE,
  SETTINGS_APP_UPDATE_SUCCESS,
  SETTINGS_USER_LOAD_FAILURE,
  SETTINGS_USER_LOAD_SUCCESS,
  SETTINGS_USER_UPDATE_FAILURE,
  SETTINGS_USER_UPDATE_SUCCESS,
} from './actions';
import { withThemeInUse } from './night-mode';
import { settingInitial } from './reducer';
import type { AppSettings, UserSettings } from './types';

const appRecord = { key: StorageKey.appSettings.key };
const userRecord = (id: string) => ({ key: StorageKey.userSettings.key, id });

/** Runs one task after the other, so that each write starts from the result of the previous one. */
const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => runExclusively('settings', work);

const readStored = async <Settings>(record: { key: string; id?: string }): Promise<Partial<Settings> | undefined> => {
  try {
    // Another tab may have changed the record.
    await storage.refresh(record.key);
    return ((await storage.loadRecord(record)) as Partial<Settings> | null | undefined) ?? undefined;
  } catch {
    return undefined;
  }
};

export const loadAppSettings = (): AppThunk<Promise<void>> => (dispatch) =>
  inTurn(async () => {
    const settings = await readStored<AppSettings>(appRecord);
    dispatch(settings ? { type: SETTINGS_APP_LOAD_SUCCESS, settings } : { type: SETTINGS_APP_LOAD_FAILURE });
  });

/** Resolves with the stored record, or with an empty one if there is none. */
export const loadUserSettings =
  (userId: string): AppThunk<Promise<Partial<UserSettings>>> =>
  (dispatch) =>
    inTurn(async () => {
      const stored = await readStored<UserSettings>(userRecord(userId));
      if (!stored) {
        dispatch({ type: SETTINGS_USER_LOAD_FAILURE });
        return {};
      }
      const settings = featureFlags.apiTypeSelect ? { ...stored } : { ...stored, apiType: API_DEFAULT };
      dispatch({ type: SETTINGS_USER_LOAD_SUCCESS, settings });
      return stored;
    });

export const updateAppSettings =
  (changes: Partial<AppSettings>): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    inTurn(async () => {
      const settings = { ...getState().settings.app, ...(await readStored<AppSettings>(appRecord)), ...changes };
      try {
        await storage.saveRecord({ ...appRecord, data: settings });
        dispatch({ type: SETTINGS_APP_UPDATE_SUCCESS, settings });
      } catch {
        dispatch({ type: SETTINGS_APP_UPDATE_FAILURE });
      }
    });

/** What the application notes by itself, and switches that must work without any room on the device. */
const NOTES: ReadonlySet<string> = new Set<keyof UserSettings>([
  'accountBlocked',
  'apiType',
  'error',
  'isOfflineModeEnabled',
  'pinBlocked',
]);

/** False if users would be told that a choice of theirs is saved. */
const mayStayInMemory = (changes: Partial<UserSettings>, before: Partial<UserSettings>): boolean =>
  Object.entries(changes).every(([name, value]) => NOTES.has(name) || value === before[name as keyof UserSettings]);

/**
 * Merges the changes into the stored record of the user whom they are for. A sign-in writes before this user's settings are
 * loaded, while memory still holds defaults or another user's settings. If the user has left in the meantime, the changes
 * are stored for their return.
 * Resolves with whether the changes are saved. A full device refuses what the user has chosen, and the settings stay as they
 * were.
 */
export const updateUserSettings =
  (changes: Partial<UserSettings>, userId?: string | null): AppThunk<Promise<boolean>> =>
  (dispatch, getState) =>
    inTurn(async () => {
      const { device, settings: current, user } = getState();
      // Settings belong to the person at the device, even while they act as another member.
      const ownId = getOwnId(user);
      const id = String(userId || ownId);
      if (!id) {
        dispatch({ type: SETTINGS_USER_UPDATE_SUCCESS, settings: changes });
        return true;
      }
      const isOwn = ownId === id;
      const memory = isOwn ? current.user : settingInitial.user;
      const stored = await readStored<UserSettings>(userRecord(id));
      // The current theme stays when it no longer follows the device.
      const settings: Partial<UserSettings> = withThemeInUse({ ...memory, ...stored }, device);
      if (!featureFlags.apiTypeSelect) settings.apiType = memory.apiType;
      const isNote = mayStayInMemory(changes, settings);
      Object.assign(settings, changes);
      try {
        await storage.saveRecord({ ...userRecord(id), data: settings, mayStayInMemory: isNote });
        // Clears the previous user's keys that this record doesn't have.
        const leftovers = isOwn ? {} : Object.fromEntries(Object.keys(current.user).map((key) => [key, undefined]));
        dispatch({ type: SETTINGS_USER_UPDATE_SUCCESS, settings: { ...leftovers, ...settings } });
        return true;
      } catch {
        dispatch({ type: SETTINGS_USER_UPDATE_FAILURE });
        return false;
      }
    });
