/*
 * Turns the kinds of biometrics a device supports into a name for texts and an icon. The kinds
 * come from the device state, the name depends on the platform, and the icon is looked up by that
 * name.
 */
import type { BiometricKind } from 'app/platform/biometrics.types';
import { platformName } from 'app/platform/platform-name';
import type { RootState } from '../types';

export type AuthenticationTypeName = 'touchId' | 'faceId' | 'iris' | 'biometrics' | 'fingerprint' | 'facialRecognition' | 'multiple';

const NAMES: Readonly<Record<BiometricKind, AuthenticationTypeName>> =
  platformName === 'ios'
    ? { fingerprint: 'touchId', facialRecognition: 'faceId', iris: 'iris' }
    : { fingerprint: 'fingerprint', facialRecognition: 'facialRecognition', iris: 'iris' };

const ICONS: Readonly<Record<AuthenticationTypeName, string>> = {
  touchId: 'fingerprint',
  fingerprint: 'fingerprint',
  faceId: 'face',
  facialRecognition: 'face',
  iris: 'remove-red-eye',
  biometrics: 'fingerprint',
  multiple: 'fingerprint',
};

export const getSupportedAuthenticationTypes = ({ device }: Pick<RootState, 'device'>) => device.supportedAuthenticationTypes ?? [];

/** The name of the unlock method in texts: the key after "settings.". */
export const getAuthenticationTypeName = (types: readonly (string | number)[] = []): AuthenticationTypeName => {
  if (types.length > 1) return 'multiple';
  // An empty list reads undefined here, and an unknown kind finds no entry; both give
  // "biometrics". On iOS, ["fingerprint"] gives "touchId", whose icon is "fingerprint".
  return NAMES[types[0] as BiometricKind] ?? 'biometrics';
};

export const getAuthenticationTypeIcon = (types?: readonly (string | number)[]): string => ICONS[getAuthenticationTypeName(types)];
