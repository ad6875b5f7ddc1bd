import { Platform } from 'react-native';

export type PlatformName = 'android' | 'ios';

export const platformName: PlatformName = Platform.OS === 'ios' ? 'ios' : 'android';
export const platformVersion: string = String(Platform.Version);
/** Browsers don't let pages set some request headers, such as Origin. Phones do. */
export const isBrowser = false;
