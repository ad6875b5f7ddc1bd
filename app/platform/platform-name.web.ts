import type { PlatformName } from './platform-name';

/** Rules that ask for the platform treat the browser as Android. */
export const platformName: PlatformName = 'android';
export const platformVersion: string =
  (typeof navigator !== 'undefined' && /(?:Chrome|Firefox|Version)\/([\d.]+)/.exec(navigator.userAgent)?.[1]) || 'web';
export const isBrowser = true;
