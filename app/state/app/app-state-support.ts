import { onColourSchemeChange } from 'app/platform/colour-scheme';
import type { ColourScheme } from 'app/platform/colour-scheme';
import { onConnectivityChange } from 'app/platform/connectivity';
import { onForegroundChange } from 'app/platform/foreground-state';
import { isTablet } from 'app/platform/device-facts';
import { lockPortrait, onOrientationChange, unlockOrientation } from 'app/platform/screen-orientation';
import type { OrientationName } from 'app/platform/screen-orientation.types';
import { logEvent } from 'app/services/analytics';
import { clearSent, getDataToReport, markAsSent } from 'app/services/benchmarks';
import { deviceOrientation, setColorScheme } from '../device/actions';
import { store } from '../store';
import { setAppState } from './actions';
import { ReplaySchedule } from '../offline/replay-schedule';

/** Screens designed for portrait orientation only, in lower case. */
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

/** Phones always stay in portrait orientation, tablets only on screens that need it. A dialog keeps the lock of its screen. */
export const toggleScreenOrientation = (routeName = ''): void => {
  if (!isTablet || routeName === 'TvAppModal') return;
  ignoreFailure(PORTRAIT_SCREENS.has(routeName.toLowerCase()) ? lockPortrait() : unlockOrientation());
};

/** Keeps the state in sync with the device while the application runs. */
export class AppStateSupport {
  private orientationLocked = false;
  private isOfflineModeEnabled = false;
  private netInfoOnline?: boolean;
  private replays = new ReplaySchedule();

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
    this.applyOfflineMode(store.getState().settings.user.isOfflineModeEnabled ?? false);
    // If the line above dispatched, this listener has already run for that change. Only one replay starts all the same.
    this.replays.onStoreUpdate();
  };

  private applyOfflineMode(isEnabled: boolean): void {
    if (isEnabled === this.isOfflineModeEnabled) return;
    this.isOfflineModeEnabled = isEnabled;
    // Until the first report about the connection, the device counts as connected, as it did at the start.
    store.dispatch(setAppState('online', isEnabled ? false : (this.netInfoOnline ?? true)));
  }

  _handleNetInfoChange = (isConnected: boolean): void => {
    if (isConnected) this.replays.retryNow();
    if (isConnected === this.netInfoOnline) return;
    this.netInfoOnline = isConnected;
    if (!this.isOfflineModeEnabled) store.dispatch(setAppState('online', isConnected));
  };

  _handleAppStateChange = (state: string): void => {
    store.dispatch(setAppState('active', state));
    if (state === 'active') this.replays.retryNow();
    if (state === 'inactive') ignoreFailure(this._handleBenchmarking());
  };

  /** Events that couldn't be sent are kept for the next time. */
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
