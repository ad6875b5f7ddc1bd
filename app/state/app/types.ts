import type { TextKey } from 'app/i18n/texts';
import type { ActivityLog } from '../scout-logs/types';

/** An offline entry that a service refused, described in the user's words. */
export interface RefusedEntry {
  /** An advancement's name, or the log that it was for. */
  name?: string;
  log?: ActivityLog;
  /** For entries without a name of their own. */
  title?: TextKey;
  /** Not a late write: this save failed after its user had left, and is reported now that they are back. */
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
  /** The number of services that are receiving late writes. They don't wait for each other. */
  offlineServices?: number;
  /** The entries that the services refused in this replay. */
  offlineRefused?: readonly RefusedEntry[];
  /** Queue ids of the refused entries, until the user has read about them. */
  toldRefusals?: readonly number[];
  /** Grows whenever a user leaves the device, so that work started by one user isn't shown to the next. */
  departures?: number;
  /** The dialog still has to open: a short replay may end before a screen could notice it. */
  isReplayUntold?: boolean;
  /** A forced new read of the advancements is running. */
  loading?: boolean;
}
