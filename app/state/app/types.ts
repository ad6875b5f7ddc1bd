/** The running application: its identity, its connection and the progress of the offline replay. */
export interface AppState {
  /** Foreground state as the platform names it. */
  active: string;
  /** False in offline mode, whatever the connection. */
  online: boolean;
  environment: string;
  itunesId: string | number;
  appId: string | number;
  appLink: string;
  offlineTotal?: number;
  offlineDone?: number;
  offlineFail?: number;
  offlineLoading?: boolean;
  /** A forced new read of the advancements is running. */
  loading?: boolean;
}
