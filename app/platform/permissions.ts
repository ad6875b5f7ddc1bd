import { PermissionsAndroid, type Permission } from 'react-native';
import type { PermissionOutcome, RequestPermissions } from './permissions.types';
import { platformName, platformVersion } from './platform-name';
import { takeTurns } from './take-turns';

const { PERMISSIONS, RESULTS } = PermissionsAndroid;
/**
 * From this Android version on, file pickers give access only to the chosen file, and the old storage permissions are
 * always refused.
 */
const NO_STORAGE_PERMISSIONS = 33;

/** iOS asks for permission itself when the camera or the photo library opens. */
export const requestPermissions: RequestPermissions = async () => {
  if (platformName === 'ios') return { readStorage: 'granted', writeStorage: 'granted', camera: 'granted' };
  const needsStorage = Number(platformVersion) < NO_STORAGE_PERMISSIONS;
  const storage = [PERMISSIONS.READ_EXTERNAL_STORAGE, PERMISSIONS.WRITE_EXTERNAL_STORAGE];
  const asked = [...(needsStorage ? storage : []), PERMISSIONS.CAMERA] as Permission[];
  // Android refuses a request while another permission dialog is open.
  const answers: Partial<Record<Permission, string>> = await takeTurns('permissions', () =>
    PermissionsAndroid.requestMultiple(asked),
  ).catch(() => ({}));
  const outcome = (permission: Permission): PermissionOutcome => (answers[permission] === RESULTS.GRANTED ? 'granted' : 'denied');
  return {
    readStorage: needsStorage ? outcome(PERMISSIONS.READ_EXTERNAL_STORAGE) : 'granted',
    writeStorage: needsStorage ? outcome(PERMISSIONS.WRITE_EXTERNAL_STORAGE) : 'granted',
    camera: outcome(PERMISSIONS.CAMERA),
  };
};
