export interface DeviceFacts {
  /** The version with its build number, such as 2.4.0.1520. Empty if the device doesn't provide it. */
  appVersion: string;
  osVersion: string;
  model: string;
}
