import type { DeviceState } from '../device/types';
import type { UserSettings } from './types';

/**
 * Returns the settings with the current theme: while the theme changes automatically, the device decides, whatever the user
 * chose before. A change of the device's theme causes no write, so a slow write of one theme can't trigger the next.
 */
export const withThemeInUse = <Settings extends Partial<UserSettings>>(settings: Settings, { colorScheme }: DeviceState): Settings => {
  const { isAutoNightModeEnabled = true, isNightModeEnabled } = settings;
  const isNight = colorScheme === 'dark';
  const isInUse = !isAutoNightModeEnabled || colorScheme === undefined || isNightModeEnabled === isNight;
  return isInUse ? settings : { ...settings, isNightModeEnabled: isNight };
};
