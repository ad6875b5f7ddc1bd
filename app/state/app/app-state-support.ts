import { atDevice } from 'app/config/errands';
import { FIRST_PAUSE, longerPause } from 'app/config/retry-pauses';
import { onColourSchemeChange } from 'app/platform/colour-scheme';
import type { ColourScheme } from 'app/platform/colour-scheme';
import { onConnectivityChange } from 'app/platform/connectivity';
import { onForegroundChange } from 'app/platform/foreground-state';
import { isTablet } from 'app/platform/device-facts';
import { lockPortrait, onOrientationChange, unlockOrientation } from 'app/platform/screen-orientation';
import type { OrientationName } from 'app/platform/screen-orientation.types';
import { logEvent } from 'app/services/analytics';
import { clearSent, getDataToReport, markAsSent } from 'app/services/benchmarks';
import { readWaitingServices } from 'app/services/outbox/waiting-writes';
import { getOwnId } from '../authentication/user-name';
import { deviceOrientation, setColorScheme } from '../device/actions';
import { store } from '../store';
import { APP_OFFLINE_QUEUE_EMPTY, setAppState } from './actions';
import { appOfflineFetch } from './offline-replay';

/** Screens laid out for upright use only, in lower case. */
export const PORTRAIT_SCREENS: ReadonlySet<string> = new Set([
  'pathtozenith',
  'zenithsteps',
  'zenithmain',
  'recommendation',
  'zenithapplication',
]);

const ignoreFailure = (request: Promise<unknown>): void => {
  request.catch(() => undefined);
};

/** Phones stay upright all the time; a tablet only on the screens that need it. A dialog keeps the lock of the screen below it. */
export const toggleScreenOrientation = (routeName = ''): void => {
  if (!isTablet || routeName === 'TvAppModal') return;
  ignoreFailure(PORTRAIT_SCREENS.has(routeName.toLowerCase()) ? lockPortrait() : unlockOrientation());
};

export interface OfflineSyncState {
  accountBlocked?: boolean;
  offlineLoading?: boolean;
  isOfflineModeEnabled?: boolean;
  online?: boolean;
  userLoadComplete?: boolean;
}

export const shouldTriggerOfflineSync = (state: OfflineSyncState): boolean =>
  Boolean(state.online && !state.isOfflineModeEnabled && !state.accountBlocked && state.userLoadComplete && !state.offlineLoading);

const readSyncState = (): Required<OfflineSyncState> => {
  const { app, settings, user } = store.getState();
  return {
    online: app.online ?? true,
    offlineLoading: app.offlineLoading ?? false,
    isOfflineModeEnabled: settings.user.isOfflineModeEnabled ?? false,
    accountBlocked: settings.user.accountBlocked ?? false,
    userLoadComplete: user.loadComplete ?? false,
  };
};

/** Keeps the state in step with the device for as long as the application runs. */
export class AppStateSupport {
  private orientationLocked = false;
  private isOfflineModeEnabled = false;
  private netInfoOnline?: boolean;
  /** Whose writes could be sent when the state was last looked at, and in which session; empty while they could not. */
  private readyFor = '';
  /** Services that did not answer, and when they are tried again. Without a timer one is being sent to. */
  private retries = new Map<string, { pause: number; timer?: ReturnType<typeof setTimeout> }>();

  constructor() {
    onOrientationChange(this._handleOrientationChange);
    onConnectivityChange(this._handleNetInfoChange);
    onForegroundChange(this._handleAppStateChange);
    store.subscribe(this.onStoreUpdate);
    onColourSchemeChange(this._handleAppearanceChange);
  }

  onStoreUpdate = (): void => {
    if (!this.orientationLocked && !store.getState().device.isTablet) {
      this.orientationLocked = true;
      ignoreFailure(lockPortrait());
    }
    this.applyOfflineMode(readSyncState().isOfflineModeEnabled);
    // Read anew: a dispatch above has already been through here, and one change starts one replay only.
    const state = readSyncState();
    // What changes during a replay counts at its end.
    if (state.offlineLoading) return;
    const { user } = store.getState();
    const session = (user.masquerade && user.masqueradeToken) || user.token;
    const readyFor = shouldTriggerOfflineSync(state) ? `${getOwnId(user)} ${session}` : '';
    if (readyFor === this.readyFor) return;
    this.readyFor = readyFor;
    // What is still under way for somebody else must not count for this one.
    for (const { timer } of this.retries.values()) clearTimeout(timer);
    this.retries = new Map();
    if (readyFor) setTimeout(() => void this.sendWaiting(), 0);
  };

  private sendWaiting = async (): Promise<void> => {
    const services = await readWaitingServices().catch(() => []);
    if (services.length === 0) store.dispatch({ type: APP_OFFLINE_QUEUE_EMPTY });
    services.forEach((service) => void this.sendTo(service));
  };

  private sendTo = async (service: string): Promise<void> => {
    const { retries } = this;
    const { pause = FIRST_PAUSE, timer } = retries.get(service) ?? {};
    clearTimeout(timer);
    retries.set(service, { pause });
    const least = await store.dispatch(appOfflineFetch(service));
    if (retries !== this.retries) return;
    clearTimeout(retries.get(service)?.timer);
    if (least === undefined) retries.delete(service);
    else
      retries.set(service, {
        pause: longerPause(pause),
        timer: setTimeout(this.retryNow, Math.max(pause, least), service),
      });
  };

  /**
   * Without a network nothing is tried: its return starts a replay by itself. Whoever acts as another member since the last
   * try is told on the screens of now.
   */
  private retryNow = (only?: string): void => {
    if (!this.readyFor) return;
    for (const [service, { timer }] of this.retries) {
      if (timer !== undefined && (only === undefined || service === only)) atDevice(() => void this.sendTo(service));
    }
  };

  private applyOfflineMode(isEnabled: boolean): void {
    if (isEnabled === this.isOfflineModeEnabled) return;
    this.isOfflineModeEnabled = isEnabled;
    // Without any report yet the device counts as connected, as it did at the start.
    store.dispatch(setAppState('online', isEnabled ? false : (this.netInfoOnline ?? true)));
  }

  _handleNetInfoChange = (isConnected: boolean): void => {
    if (isConnected) this.retryNow();
    if (isConnected === this.netInfoOnline) return;
    this.netInfoOnline = isConnected;
    if (!this.isOfflineModeEnabled) store.dispatch(setAppState('online', isConnected));
  };

  _handleAppStateChange = (state: string): void => {
    store.dispatch(setAppState('active', state));
    if (state === 'active') this.retryNow();
    if (state === 'inactive') ignoreFailure(this._handleBenchmarking());
  };

  /** What could not be sent stays for the next time. */
  _handleBenchmarking = async (): Promise<void> => {
    const rows = getDataToReport();
    const answers = await Promise.allSettled(rows.map((row) => logEvent(`benchmark_${row.name}`, row)));
    markAsSent(rows.filter((_row, index) => (answers[index] as { value?: unknown }).value === true));
    clearSent();
  };

  _handleOrientationChange = (orientation: OrientationName): void => {
    if (store.getState().device.isTablet) store.dispatch(deviceOrientation(orientation));
  };

  _handleAppearanceChange = (colorScheme: ColourScheme): void => {
    store.dispatch(setColorScheme(colorScheme));
  };
}
