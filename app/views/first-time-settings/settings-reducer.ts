import type { DefaultProfile } from 'app/state/settings/default-profile';
import type { UserSettings } from 'app/state/settings/types';

export type SettingsAction =
  | { type: 'SET_FONT'; fontSize: number }
  | { type: 'TOGGLE_NOTIFICATIONS' | 'TOGGLE_AUTO_THEME' | 'TOGGLE_THEME' }
  | { type: 'SET_DEFAULT_PROFILE'; payload: DefaultProfile };

/** The choices on the screen of the first-time settings. They aren't saved until the user starts. */
export const settingsReducer = (settings: UserSettings, action: SettingsAction): UserSettings => {
  switch (action.type) {
    case 'SET_FONT':
      return { ...settings, fontSize: action.fontSize };
    case 'TOGGLE_NOTIFICATIONS':
      return { ...settings, isPushNotificationsEnabled: !settings.isPushNotificationsEnabled };
    case 'TOGGLE_AUTO_THEME':
      return { ...settings, isAutoNightModeEnabled: !settings.isAutoNightModeEnabled };
    case 'TOGGLE_THEME':
      return { ...settings, isNightModeEnabled: !settings.isNightModeEnabled };
    case 'SET_DEFAULT_PROFILE':
      return { ...settings, ...action.payload };
    default:
      return { ...settings };
  }
};

/** Only the settings on this screen, because the others may have changed since it opened. */
export const toChoices = (settings: UserSettings): Partial<UserSettings> => ({
  fontSize: settings.fontSize,
  isPushNotificationsEnabled: settings.isPushNotificationsEnabled,
  isAutoNightModeEnabled: settings.isAutoNightModeEnabled,
  isNightModeEnabled: settings.isNightModeEnabled,
  defaultProgram: settings.defaultProgram,
  defaultYouth: settings.defaultYouth,
  defaultUnitId: settings.defaultUnitId,
});
