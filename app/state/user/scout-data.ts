import { watchIdentity } from 'app/config/async-context';
import { isTooFarAhead } from 'app/utils/clock';
import { getActivityLogSummary, loadActivityLogSummary } from '../activity-logs/thunks';
import { getAdvancements, loadAdvancements } from '../advancements/thunks';
import { loadFavorites } from '../favorites/thunks';
import { forceGetLeadershipHistory, getLeadershipHistory, loadLeadershipHistory } from '../leadership/thunks';
import { getProfile } from '../profiles/thunks';
import { getScoutLogs, loadScoutLogs } from '../scout-logs/thunks';
import type { AppThunk } from '../types';
import { saveUser } from '../users-loaded/store';

/** All reads of a scout's record. `force` reads fresh data even if the last read is recent. */
const readsFromServices = (userId: string, force: boolean): AppThunk<Promise<unknown>>[] => [
  getAdvancements(userId, force),
  force ? forceGetLeadershipHistory(userId) : getLeadershipHistory(userId),
  getActivityLogSummary(userId),
  getScoutLogs(userId, 'payment'),
];

const readsFromDevice = (userId: string): AppThunk<Promise<unknown>>[] => [
  loadAdvancements(userId),
  loadLeadershipHistory(userId),
  loadActivityLogSummary(userId),
  loadScoutLogs(userId, 'payment'),
];

const TIME_TO_LIVE = 3 * 60 * 60 * 1000;

/** For each scout whose record is being read: whether the user who started the read is still here. */
const underWay = new Map<string, () => boolean>();

const readFromServices =
  (userId: string, withProfile: boolean, force: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isHere = watchIdentity();
    underWay.set(userId, isHere);
    const loads = readsFromServices(userId, force).map((read) => dispatch(read));
    if (withProfile) loads.push(dispatch(getProfile(userId)));
    try {
      await Promise.all(loads);
    } catch {
      // The failed read has reported its own error. The scout stays due.
      return;
    } finally {
      if (underWay.get(userId) === isHere) underWay.delete(userId);
    }
    const expiredTime = new Date(Date.now() + TIME_TO_LIVE);
    void saveUser(userId, expiredTime).catch(() => undefined);
    dispatch({ type: 'UPDATE_USER_LOADED', userId, expiredTime });
  };

/** Doesn't mark the scout as read, because the device may have old lists. */
const loadFromDevice =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await Promise.allSettled(readsFromDevice(userId).map((read) => dispatch(read)));
  };

/** Keeps a scout's record up to date. Reads it from the services when it is due, or from the device when offline. */
export const getScoutData =
  (scoutId: string | number, withProfile = false, force = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app, leadership, usersLoaded } = getState();
    const userId = String(scoutId);
    const freshUntil = usersLoaded[userId];
    // Scouts from an earlier run are due from the moment when the list was read, which may be this very moment.
    const isDue = !freshUntil || freshUntil.getTime() <= Date.now() || isTooFarAhead(freshUntil.getTime(), TIME_TO_LIVE);
    const isUnderWay = app.online && !withProfile && (underWay.get(userId)?.() ?? false);
    const hasLoads = app.online ? force || (isDue && !isUnderWay) : Boolean(freshUntil);
    if (hasLoads) {
      await dispatch(app.online ? readFromServices(userId, withProfile, force) : loadFromDevice(userId));
      return;
    }
    // The state only contains the favourites of one scout, and no other read loads them now.
    await dispatch(loadFavorites());
    // If this scout's positions never arrived, another scout's must not be shown instead.
    if (app.online && !isUnderWay && !leadership.histories?.[userId]) await dispatch(loadLeadershipHistory(userId));
  };
