import type { TextKey } from 'app/i18n/texts';
import type { ActivityLog } from '../scout-logs/types';

/** An entry made offline that a service refused, in words that its writer knows. */
export interface RefusedEntry {
  /** An advancement's name, or the log that it was for. */
  name?: string;
  log?: ActivityLog;
  /** What has no name of its own. */
  title?: TextKey;
  /** It was no late write: it failed when its writer had left, and is told now that he is back. */
  isLeftBehind?: boolean;
  /** The numbers of its requirements. */
  numbers: readonly string[];
  userId?: string;
}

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
  /** To how many services late writes are being sent; they don't wait for each other. */
  offlineServices?: number;
  /** What the services refused in that replay. */
  offlineRefused?: readonly RefusedEntry[];
  /** The queue's ids of what was refused, until its user has read it. */
  toldRefusals?: readonly number[];
  /** Grows when somebody leaves the device: what was begun in his time is not shown to the next one. */
  departures?: number;
  /** The dialog has still to open: a short replay may be over before a screen could notice it. */
  isReplayUntold?: boolean;
  /** A forced new read of the advancements is running. */
  loading?: boolean;
}
