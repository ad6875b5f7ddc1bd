import { loadLeadershipHistory } from '../leadership/thunks';
import { getProfile } from '../profiles/thunks';
import type { AppThunk } from '../types';
import { saveUser } from '../users-loaded/store';
import { scoutLoaders } from './data-loaders';

const TIME_TO_LIVE = 3 * 60 * 60 * 1000;

/** Keeps one scout's record fresh: from the services when it is due, from the device without a connection. */
export const getScoutData =
  (scoutId: string | number, withProfile = false, force = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app, leadership, usersLoaded } = getState();
    const userId = String(scoutId);
    const freshUntil = usersLoaded[userId];
    // Whoever is known from an earlier run is due from the moment at which the list was read, which may be this one.
    const isDue = !freshUntil || freshUntil.getTime() <= Date.now();
    const loads: Promise<unknown>[] = [];
    if (app.online) {
      if (!force && !isDue) {
        // Another scout's positions must not stand in for a list that never arrived.
        if (!leadership.histories?.[userId]) await dispatch(loadLeadershipHistory(userId));
        return;
      }
      for (const load of scoutLoaders.network) loads.push(Promise.resolve(dispatch(load(userId, force))));
      if (withProfile) loads.push(dispatch(getProfile(userId)));
    } else {
      if (!freshUntil) return;
      for (const load of scoutLoaders.storage) loads.push(Promise.resolve(dispatch(load(userId))));
    }
    try {
      await Promise.all(loads);
    } catch {
      // The failed load has told of it itself; the scout stays due.
      return;
    }
    const expiredTime = new Date(Date.now() + TIME_TO_LIVE);
    void saveUser(userId, expiredTime).catch(() => undefined);
    dispatch({ type: 'UPDATE_USER_LOADED', userId, expiredTime });
  };
