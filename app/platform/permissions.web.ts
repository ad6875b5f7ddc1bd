import type { RequestPermissions } from './permissions.types';

/** Browsers ask for permission themselves when a file or the camera is used. */
export const requestPermissions: RequestPermissions = async () => ({
  readStorage: 'granted',
  writeStorage: 'granted',
  camera: 'granted',
});
