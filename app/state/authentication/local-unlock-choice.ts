import type { UserSettings } from '../settings/types';

/** How the user comes back in on this device; the biometric goes before the PIN. */
export const getLocalUnlock = (
  { isTouchIdEnabled, isPinEnabled, isPinSet, pinBlocked }: Partial<UserSettings>,
  hasBiometrics: boolean,
): 'biometrics' | 'pin' | undefined => {
  if (isTouchIdEnabled && hasBiometrics) return 'biometrics';
  return isPinEnabled && isPinSet && !pinBlocked ? 'pin' : undefined;
};
