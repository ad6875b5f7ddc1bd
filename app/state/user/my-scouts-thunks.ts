import { EVENT_SAVES } from '../events/service';
import { getMyScoutsEvents } from '../events/thunks';
import { validateSubscriptions } from '../notifications/subscriptions';
import { readAfterSaves, saving } from '../offline/fresh-reads';
import { getProfile, loadProfile } from '../profiles/thunks';
import type { ProfilesState } from '../profiles/types';
import { fetchCanceled } from '../read-guard';
import type { AppThunk } from '../types';
import {
  GET_MY_SCOUTS,
  GET_MY_SCOUTS_CANCELED,
  GET_MY_SCOUTS_FAILURE,
  GET_MY_SCOUTS_SUCCESS,
  LOAD_MY_SCOUTS,
  LOAD_MY_SCOUTS_FAILURE,
  LOAD_MY_SCOUTS_SUCCESS,
} from './actions';
import * as service from './my-scouts-service';

export interface MyScouts {
  scouts: string[];
  /** For each scout, the profile or the error of its read. */
  profiles: unknown[];
}

/** Reads only the scouts without a profile. An entry that only contains the error of a failed read isn't a profile. */
const withProfiles = async (scouts: string[], known: ProfilesState, read: (scoutId: string) => Promise<unknown>): Promise<MyScouts> => ({
  scouts,
  profiles: await Promise.all(
    scouts.map((scoutId) => (known[scoutId]?.profile ? known[scoutId] : read(scoutId).catch((error: unknown) => error))),
  ),
});

export const loadMyScouts =
  (userId?: string | null): AppThunk<Promise<MyScouts>> =>
  async (dispatch, getState) => {
    const { app, profiles, user } = getState();
    const id = String(userId || user.id || '');
    dispatch({ type: LOAD_MY_SCOUTS, userId: id });
    let scouts: string[];
    try {
      scouts = await service.loadMyScouts(id, app.online);
    } catch (error) {
      dispatch({ type: LOAD_MY_SCOUTS_FAILURE, userId: id, error });
      throw error;
    }
    dispatch({ type: LOAD_MY_SCOUTS_SUCCESS, scouts, userId: id });
    return withProfiles(scouts, profiles, (scoutId) => dispatch(loadProfile(scoutId)));
  };

/** Shows the list that is stored on the device, if there is one. */
const showOlderScouts =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const scouts = await service.loadMyScouts(userId, false).catch(() => undefined);
    if (!scouts) return;
    dispatch({ type: LOAD_MY_SCOUTS_SUCCESS, scouts, userId });
    await withProfiles(scouts, getState().profiles, (scoutId) => dispatch(loadProfile(scoutId)));
  };

/**
 * Shows the new list. If it has changed, this device also follows new scouts, and the calendar is read again. The change
 * counts as a save of events, so that a late answer for the old list can't replace the new calendar.
 */
const takeScouts =
  (scouts: string[], userId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { device, events, user } = getState();
    const show = async () => dispatch({ type: GET_MY_SCOUTS_SUCCESS, scouts, userId });
    const hasChanged = String([...(user.scouts ?? [])].sort()) !== String([...scouts].sort());
    await (hasChanged ? saving(EVENT_SAVES, show) : show());
    // At a sign-in, the device is subscribed after the scouts anyway, unless their first read failed. Youth follow no scouts.
    // Without a push token, the check would switch notifications off, so it waits for the next start.
    const isLate = !user.scouts && user.isAdult && user.loadComplete && device.token;
    if (isLate || (user.scouts && hasChanged)) void dispatch(validateSubscriptions());
    if (!hasChanged) return;
    // At a sign-in, the calendar is read after the scouts anyway. After a failed read, it may still show older events.
    const isRequested = events.loading || events.userId || events.error;
    if (isRequested) void dispatch(getMyScoutsEvents());
  };

export const getMyScouts =
  (userId?: string | null): AppThunk<Promise<MyScouts>> =>
  async (dispatch, getState) => {
    const { app, profiles, user } = getState();
    const id = String(userId || user.id || '');
    dispatch({ type: GET_MY_SCOUTS, userId: id });
    if (app.online === false || !user.token) {
      dispatch({ type: GET_MY_SCOUTS_CANCELED, userId: id, error: fetchCanceled });
      throw fetchCanceled;
    }
    let scouts: string[];
    try {
      scouts = await readAfterSaves(service.SCOUT_SAVES, () => service.getMyScouts(id));
    } catch (error) {
      if (!getState().user.scouts) await dispatch(showOlderScouts(id));
      dispatch({ type: GET_MY_SCOUTS_FAILURE, userId: id, error });
      throw error;
    }
    await dispatch(takeScouts(scouts, id));
    return withProfiles(scouts, profiles, (scoutId) => dispatch(getProfile(scoutId)));
  };
