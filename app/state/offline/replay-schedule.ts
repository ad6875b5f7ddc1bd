import { exitContext } from 'app/config/async-context';
import { FIRST_PAUSE, longerPause } from 'app/config/retry-pauses';
import { readWaitingServices } from 'app/services/outbox/waiting-writes';
import { getOwnId, getOwnToken } from 'app/utils/own-session';
import { APP_OFFLINE_QUEUE_EMPTY } from '../app/actions';
import { store } from '../store';
import { appOfflineFetch, hasAnswered } from './replay';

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

/** Decides when late writes are sent: as soon as possible, and again after growing pauses while a service doesn't answer. */
export class ReplaySchedule {
  /** The user and session whose writes could be sent at the last store update. Empty if they couldn't be sent. */
  private readyFor = '';
  /** Services that didn't answer, and when they are tried again. A service without a timer is being tried now. */
  private retries = new Map<string, { pause: number; timer?: ReturnType<typeof setTimeout> }>();

  onStoreUpdate = (): void => {
    const state = readSyncState();
    // Changes during a replay are handled when it has ended.
    if (state.offlineLoading) return;
    const { user } = store.getState();
    const readyFor = shouldTriggerOfflineSync(state) ? `${getOwnId(user)} ${getOwnToken(user)}` : '';
    if (readyFor === this.readyFor) return;
    this.readyFor = readyFor;
    // A replay that is still running for another user or session must not count for this one.
    for (const { timer } of this.retries.values()) clearTimeout(timer);
    this.retries = new Map();
    if (readyFor) setTimeout(() => void this.sendWaiting(), 0);
  };

  /**
   * Tries every silent service again, or only the given one. Does nothing without a network, whose return starts a replay
   * anyway. The result appears on the present screens, even if the user has begun to act as a member since the last try.
   */
  retryNow = (only?: string): void => {
    if (!this.readyFor) return;
    for (const [service, { timer }] of this.retries) {
      if (timer !== undefined && (only === undefined || service === only)) exitContext(() => void this.sendTo(service));
    }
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
    const next = hasAnswered(service) ? FIRST_PAUSE : pause;
    if (least === undefined) retries.delete(service);
    else
      retries.set(service, {
        pause: longerPause(next),
        timer: setTimeout(this.retryNow, Math.max(next, least), service),
      });
  };
}
