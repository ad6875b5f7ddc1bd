import type { DeviceState } from '../device/types';
import type { UserSettings } from './types';

/**
 * The settings with the theme that is in use: while it changes by itself, that is the device's, whatever was chosen before.
 * Worked out, never written back, so that a slow write of one theme can't bring about the next.
 */
export const withThemeInUse = <Settings extends Partial<UserSettings>>(settings: Settings, { colorScheme }: DeviceState): Settings => {
  const { isAutoNightModeEnabled = true, isNightModeEnabled } = settings;
  const isNight = colorScheme === 'dark';
  const isInUse = !isAutoNightModeEnabled || colorScheme === undefined || isNightModeEnabled === isNight;
  return isInUse ? settings : { ...settings, isNightModeEnabled: isNight };
};
