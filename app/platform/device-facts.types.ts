export interface DeviceFacts {
  /** Version with its build number, for example 2.4.0.1520; empty when the device gives none. */
  appVersion: string;
  osVersion: string;
  model: string;
}
