import type { PlatformName } from './platform-name';

/** Code that depends on the platform treats the browser as Android. */
export const platformName: PlatformName = 'android';
export const platformVersion: string =
  (typeof navigator !== 'undefined' && /(?:Chrome|Firefox|Version)\/([\d.]+)/.exec(navigator.userAgent)?.[1]) || 'web';
export const isBrowser = true;
