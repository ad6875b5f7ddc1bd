/*
 * Holds the starting settings and merges loaded or updated ones into them. User and app settings
 * are separate halves of the state, and a success action changes just one half, so fields that it
 * doesn't mention keep their value. The failure actions have no handler here. The handlers build
 * new objects and leave the old state as it was.
 */
import { API_DEFAULT } from 'app/config/environments';
import { readColourScheme } from 'app/platform/colour-scheme';
import { availableLocales, defaultLocale, getDeviceLanguage } from 'app/i18n/translations';
import { digestReducerObject } from '../reducer-tables';
import {
  SET_NIGHT_MODE,
  SETTINGS_APP_LOAD_SUCCESS,
  SETTINGS_APP_UPDATE_SUCCESS,
  SETTINGS_USER_LOAD_SUCCESS,
  SETTINGS_USER_UPDATE_SUCCESS,
} from './actions';
import type { AppSettings, SettingsState, UserSettings } from './types';

/**
 * Makes new arrays on each call, so that the years don't share one list.
 */
const noSummary = () => ({ dismissed: [], viewed: [] });

/** The defaults at the start of the application. Signing out restores exactly these. */
export const settingInitial: SettingsState = {
  user: {
    isPushNotificationsEnabled: true,
    isAutoNightModeEnabled: true,
    isOfflineModeEnabled: false,
    isNightModeEnabled: readColourScheme() === 'dark',
    isTouchIdEnabled: false,
    apiType: API_DEFAULT,
    summary: { 2019: noSummary(), 2020: noSummary(), 2021: noSummary(), 2022: noSummary() },
    isPinEnabled: false,
    defaultProgram: {},
    defaultYouth: null,
    lastRefresh: {},
    fontSize: 1,
  },
  app: {
    sessionTimeout: 3000000,
    language: { locale: getDeviceLanguage(), availableLocales, defaultLocale },
  },
};

/** The compiler asks for the name of every new device setting. */
const appSettings: Record<keyof AppSettings, true> = { sessionTimeout: true, language: true, username: true };

/** The settings that belong to the device. All others belong to the user. */
export const appSettingsMap: ReadonlySet<string> = new Set(Object.keys(appSettings));

/**
 * The merge is shallow: a nested value in the action, such as `summary` or `lastRefresh`, replaces
 * the old one as a whole.
 */
const mergeUser = (state: SettingsState, action: { type: string; settings: Partial<UserSettings> }): SettingsState => ({
  ...state,
  user: { ...state.user, ...action.settings },
});

/**
 * `language` is replaced whole too, so an action that changes the locale must also bring the other
 * language fields.
 */
const mergeApp = (state: SettingsState, action: { type: string; settings: Partial<AppSettings> }): SettingsState => ({
  ...state,
  app: { ...state.app, ...action.settings },
});

export const settingsReducer = digestReducerObject<SettingsState>(
  {
    [SETTINGS_USER_LOAD_SUCCESS]: mergeUser,
    [SETTINGS_USER_UPDATE_SUCCESS]: mergeUser,
    [SETTINGS_APP_LOAD_SUCCESS]: mergeApp,
    [SETTINGS_APP_UPDATE_SUCCESS]: mergeApp,
    // Sets the theme alone; `isAutoNightModeEnabled` keeps its value.
    [SET_NIGHT_MODE]: (state, action) => ({
      ...state,
      user: { ...state.user, isNightModeEnabled: action.enabled },
    }),
  },
  settingInitial,
);
