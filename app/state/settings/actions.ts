/*
 * Names the actions that report how loading or updating the user and app settings ended, and types
 * what they carry: partial settings after a success, none after a failure.
 */
import type { NoFields } from '../read-actions';
import type { AppSettings, UserSettings } from './types';

export const SETTINGS_USER_LOAD_SUCCESS = 'SETTINGS_USER_LOAD_SUCCESS';
export const SETTINGS_USER_LOAD_FAILURE = 'SETTINGS_USER_LOAD_FAILURE';
export const SETTINGS_USER_UPDATE_SUCCESS = 'SETTINGS_USER_UPDATE_SUCCESS';
export const SETTINGS_USER_UPDATE_FAILURE = 'SETTINGS_USER_UPDATE_FAILURE';
export const SETTINGS_APP_LOAD_SUCCESS = 'SETTINGS_APP_LOAD_SUCCESS';
export const SETTINGS_APP_LOAD_FAILURE = 'SETTINGS_APP_LOAD_FAILURE';
export const SETTINGS_APP_UPDATE_SUCCESS = 'SETTINGS_APP_UPDATE_SUCCESS';
export const SETTINGS_APP_UPDATE_FAILURE = 'SETTINGS_APP_UPDATE_FAILURE';
export const SET_NIGHT_MODE = 'SET_NIGHT_MODE';

/**
 * The template keys expand to one entry per combination, so the first `Record` alone covers four
 * actions: USER and APP, each with LOAD and UPDATE.
 */
export interface SettingsActions
  extends
    Record<`SETTINGS_${'USER' | 'APP'}_${'LOAD' | 'UPDATE'}_FAILURE`, NoFields>,
    Record<`SETTINGS_USER_${'LOAD' | 'UPDATE'}_SUCCESS`, { settings: Partial<UserSettings> }>,
    Record<`SETTINGS_APP_${'LOAD' | 'UPDATE'}_SUCCESS`, { settings: Partial<AppSettings> }> {
  SET_NIGHT_MODE: { enabled: boolean };
}
