import type { UserSettings } from '../settings/types';

/** How the user unlocks the application on this device. Biometrics take precedence over the PIN. */
export const getLocalUnlock = (
  { isTouchIdEnabled, isPinEnabled, isPinSet, pinBlocked }: Partial<UserSettings>,
  hasBiometrics: boolean,
): 'biometrics' | 'pin' | undefined => {
  if (isTouchIdEnabled && hasBiometrics) return 'biometrics';
  return isPinEnabled && isPinSet && !pinBlocked ? 'pin' : undefined;
};
