/** What was read about the device at the start. Only `orientation` is there before that. */
export interface DeviceState {
  orientation: string;
  os?: string;
  osVersion?: string;
  model?: string;
  isTablet?: boolean;
  colorScheme?: 'light' | 'dark' | null;
  appVersion?: string;
  currentVersion?: string;
  latestVersion?: string;
  releaseNotes?: string | null;
  touchId?: boolean;
  supportedAuthenticationTypes?: readonly (string | number)[];
  readStorage?: unknown;
  writeStorage?: unknown;
  camera?: unknown;
  googlePlayServicesAvailable?: boolean;
  /** Push registration token. */
  token?: string;
}
