import type { RequestPermissions } from './permissions.types';

/** Browsers ask when a file or the camera is used. */
export const requestPermissions: RequestPermissions = async () => ({
  readStorage: 'granted',
  writeStorage: 'granted',
  camera: 'granted',
});
