export type PermissionOutcome = 'granted' | 'denied';

export interface DevicePermissions {
  readStorage: PermissionOutcome;
  writeStorage: PermissionOutcome;
  camera: PermissionOutcome;
}

/** Requests the permissions for pictures and documents. Never rejects. */
export type RequestPermissions = () => Promise<DevicePermissions>;
