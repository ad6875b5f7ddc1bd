import { getActivityLogSummary, loadActivityLogSummary } from '../activity-logs/thunks';
import { forceGetLeadershipHistory, getLeadershipHistory, loadLeadershipHistory } from '../leadership/thunks';
import { getMyScoutsEvents, loadMyScoutsEvents } from '../events/thunks';
import { getAdvancements, loadAdvancements } from '../advancements/thunks';
import { getNotificationsHistory, loadNotificationsHistory } from '../notifications/history-thunks';
import { validateSubscriptions } from '../notifications/subscriptions';
import { getScoutLogs, loadScoutLogs } from '../scout-logs/thunks';
import type { AppThunk } from '../types';

type Loader<Arguments extends unknown[] = []> = (...parameters: Arguments) => AppThunk<unknown>;

interface ScoutLoaders {
  /** From the services, side by side, started in this order. `force` asks for fresh data whatever its age. */
  network: readonly Loader<[userId: string, force: boolean]>[];
  /** From the device, without a connection. */
  storage: readonly Loader<[userId: string]>[];
}

/** All that makes up one scout's record. A feature that adds to it adds its loaders here. */
export const scoutLoaders: ScoutLoaders = {
  network: [
    getAdvancements,
    (userId, force) => (force ? forceGetLeadershipHistory(userId) : getLeadershipHistory(userId)),
    getActivityLogSummary,
    (userId) => getScoutLogs(userId, 'payment'),
  ],
  storage: [loadAdvancements, loadLeadershipHistory, loadActivityLogSummary, (userId) => loadScoutLogs(userId, 'payment')],
};

interface UserLoaders {
  validateSubscriptions?: Loader;
  loadNotificationsHistory?: Loader;
  getNotificationsHistory?: Loader;
  getMyScoutsEvents?: Loader;
  loadMyScoutsEvents?: Loader<[userId: string]>;
}

/** Loads of the signed-in user's own data that belong to other features; each adds its own here. */
export const userLoaders: UserLoaders = {
  validateSubscriptions,
  loadNotificationsHistory,
  getNotificationsHistory,
  getMyScoutsEvents,
  loadMyScoutsEvents,
};
