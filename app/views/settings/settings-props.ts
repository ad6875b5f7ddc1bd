/*
 * Collects the values for the settings rows from four parts of the store into one flat object and
 * fills in defaults. The screen reads it through useSettingsProps, and the row props extend the
 * same type with a colour and the update functions. A new field in the selector thus reaches the
 * types of screen and rows without further changes.
 */
import { shallowEqual } from 'react-redux';
import type { UserSettings, AppSettings } from 'app/state/settings/types';
import { useAppSelector } from 'app/state/hooks';
import type { RootState } from 'app/state/types';
import { programSelector } from 'app/state/user/selectors';
import type { UserProgram } from 'app/state/user/types';

/** The values that the settings screen passes to every row. */
const selectSettingsProps = (state: RootState) => {
  const { app, device, settings, user } = state;
  // Typed as partial, so the compiler asks for a default where a row needs a definite value.
  const own: Partial<UserSettings> = settings.user;
  // The ?? defaults replace only null and undefined: a stored false for isPushNotificationsEnabled
  // stays false, while a missing one becomes true. defaultYouth falls back to the user's own id.
  return {
    apiType: own.apiType ?? '',
    appVersion: device.appVersion ?? '',
    environment: app.environment ?? '',
    isAdult: user.isAdult ?? true,
    isYouth: user.isYouth ?? false,
    isParent: user.isParent ?? false,
    program: programSelector(state),
    hasMasqueradeRole: user.hasMasqueradeRole ?? false,
    isMasqueradeUser: Boolean(user.masquerade),
    defaultProgram: own.defaultProgram,
    defaultUnitId: own.defaultUnitId ?? '',
    defaultYouth: own.defaultYouth ?? user.id,
    isNotificationsEnabled: own.isPushNotificationsEnabled ?? true,
    isOfflineModeEnabled: own.isOfflineModeEnabled ?? false,
    isAutoNightModeEnabled: own.isAutoNightModeEnabled ?? true,
    isNightModeEnabled: own.isNightModeEnabled ?? false,
    isTouchIdEnabled: own.isTouchIdEnabled ?? false,
    isPinSet: own.isPinSet ?? false,
    deviceTouch: device.touchId ?? false,
    supportedAuthenticationTypes: device.supportedAuthenticationTypes,
    language: settings.app.language,
  };
};

export type SettingsScreenProps = ReturnType<typeof selectSettingsProps>;
/**
 * The selector returns a new object each time, so shallowEqual compares the fields. A field built
 * anew inside the selector would defeat this and re-render after each store update.
 */
export const useSettingsProps = (): SettingsScreenProps => useAppSelector(selectSettingsProps, shallowEqual);

export type AnySetting = keyof UserSettings | keyof AppSettings;

export interface SettingsRowProps extends SettingsScreenProps {
  /** The colour of active switches and selected radio buttons. */
  programColor?: string;
  /**
   * The value is unknown because one function serves all keys; the compiler doesn't check that it
   * fits the key.
   */
  updateSettings: (key: AnySetting, value: unknown) => Promise<unknown>;
  updateDefaultScout: (program: UserProgram | null, youthId?: string, unitId?: string | number) => Promise<unknown>;
}
