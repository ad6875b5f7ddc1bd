import { Platform } from 'react-native';

export type PlatformName = 'android' | 'ios';

export const platformName: PlatformName = Platform.OS === 'ios' ? 'ios' : 'android';
export const platformVersion: string = String(Platform.Version);
/** Pages may not set some request headers (Origin), phones may. */
export const isBrowser = false;
