export type PermissionOutcome = 'granted' | 'denied';

export interface DevicePermissions {
  readStorage: PermissionOutcome;
  writeStorage: PermissionOutcome;
  camera: PermissionOutcome;
}

/** Asks the user for what pictures and documents need; never fails. */
export type RequestPermissions = () => Promise<DevicePermissions>;
