import { loadCatalogue } from 'catalogue/index';
import { getMyScoutsEvents, loadMyScoutsEvents } from '../events/thunks';
import { getNotificationsHistory, loadNotificationsHistory } from '../notifications/history-thunks';
import { validateSubscriptions } from '../notifications/subscriptions';
import { loadProfile } from '../profiles/thunks';
import { loadRefreshStatus } from '../refresh/thunks';
import { getDefaultScout } from '../settings/default-profile';
import type { DefaultProfile } from '../settings/default-profile';
import type { AppThunk } from '../types';
import { getUserLoaded } from '../users-loaded/thunks';
import { hasMovedOn } from '../identities';
import {
  GET_USER_DATA,
  GET_USER_DATA_FAILURE,
  GET_USER_DATA_SUCCESS,
  LOAD_USER_DATA,
  LOAD_USER_DATA_FAILURE,
  LOAD_USER_DATA_SUCCESS,
} from './actions';
import { getMyScouts, loadMyScouts } from './my-scouts-thunks';
import { getUserRoles, loadUserRoles } from './roles-thunks';
import { getScoutData } from './scout-data';
import { showDefaultUnit } from './switching';

/** Runs another feature's read, which reports its own failure. */
const start =
  (read: AppThunk<Promise<unknown>>): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    dispatch(read).catch(() => undefined);

/** Call this after the user's scouts are known, because the first subscription names them. */
const followNotifications = (): AppThunk<Promise<unknown>> => async (dispatch) => {
  await dispatch(start(validateSubscriptions()));
  return dispatch(start(getNotificationsHistory()));
};

/** Loads everything that the screens need about the signed-in user from the device. */
export const loadUserData = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { settings, user } = getState();
  const defaults: Partial<DefaultProfile> = settings.user;
  const { id } = user;
  if (!id) {
    dispatch({ type: LOAD_USER_DATA_FAILURE });
    throw new Error('Nobody is signed in');
  }
  dispatch({ type: LOAD_USER_DATA });
  // Everything below may use these two.
  await Promise.all([loadCatalogue(), dispatch(getUserLoaded())]);
  void dispatch(start(loadNotificationsHistory()));
  void dispatch(loadRefreshStatus());

  if (!user.isAdult) {
    dispatch(showDefaultUnit(defaults));
    void dispatch(start(loadMyScoutsEvents(id)));
    // Nothing waits for this: the screens fill as the data arrives, and a slow service must not keep a youth on the loading screen.
    void dispatch(getScoutData(id));
    void dispatch(followNotifications());
    dispatch({ type: LOAD_USER_DATA_SUCCESS });
    return;
  }
  const openDefaultScout = async (): Promise<void> => {
    try {
      // The default scout's programmes are in their profile, which comes with the list.
      await dispatch(loadMyScouts()).catch(async (error: unknown) => {
        // Without a stored list, it was fetched instead and is in the slice.
        if (getState().user.scouts) return;
        // The default scout opens even if the list can't be read.
        const unlisted = getDefaultScout(defaults, user);
        if (!unlisted) throw error;
        await dispatch(loadProfile(unlisted));
      });
      const defaultScout = getDefaultScout(defaults, getState().user);
      // If the user has opened a scout meanwhile, that scout stays open.
      if (!hasMovedOn(getState)) dispatch(showDefaultUnit(defaults, defaultScout));
      if (defaultScout) void dispatch(getScoutData(defaultScout));
      void dispatch(start(loadMyScoutsEvents(id)));
    } finally {
      void dispatch(followNotifications());
      dispatch({ type: LOAD_USER_DATA_SUCCESS });
    }
  };
  await Promise.allSettled([dispatch(loadUserRoles(id)), openDefaultScout()]);
};

/** Reads the same data from the services, after a sign-in. */
export const getUserData = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { settings, user } = getState();
  // The defaults belong to the user, not to the member that they act as.
  const defaults: Partial<DefaultProfile> = user.masquerade ? {} : settings.user;
  const { id } = user;
  if (!id) {
    dispatch({ type: GET_USER_DATA_FAILURE });
    throw new Error('Nobody is signed in');
  }
  dispatch({ type: GET_USER_DATA });
  await loadCatalogue();
  // Replaces the previous user's notifications, even if the service can't be reached.
  const isShown = user.masquerade ? undefined : dispatch(start(loadNotificationsHistory()));
  const follow = () => void isShown?.then(() => dispatch(followNotifications()));

  if (!user.isAdult) {
    dispatch(showDefaultUnit(defaults));
    void dispatch(start(getMyScoutsEvents()));
    void dispatch(getScoutData(id, true));
    follow();
    dispatch({ type: GET_USER_DATA_SUCCESS });
    return;
  }
  const openDefaultScout = async (): Promise<void> => {
    try {
      await dispatch(getMyScouts());
      const defaultScout = getDefaultScout(defaults, getState().user);
      // If the user has opened a scout meanwhile, that scout stays open.
      if (!hasMovedOn(getState)) dispatch(showDefaultUnit(defaults, defaultScout));
      if (defaultScout) void dispatch(getScoutData(defaultScout, true, true));
    } finally {
      void dispatch(start(getMyScoutsEvents()));
      follow();
      dispatch({ type: GET_USER_DATA_SUCCESS });
    }
  };
  await Promise.allSettled([dispatch(getUserRoles(id, user.personGuid)), openDefaultScout()]);
};
