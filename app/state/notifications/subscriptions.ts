import { toEndedSubscription } from 'app/api/notifications';
import { exitContext, hasIdentityChanged } from 'app/config/async-context';
import { featureFlags } from 'app/config/feature-flags';
import { errorCode, isUnanswered, type ActionError } from 'app/services/http-errors';
import { getOwnId, getOwnToken } from 'app/utils/own-session';
import { updateUserSettings } from '../settings/thunks';
import type { AppThunk, RootState } from '../types';
import * as types from './actions';
import { keepEnded, sendEnded, takeBackEnded } from './ended-subscriptions';
import { readLastSession } from './last-session';
import { NotificationService } from './notification-service';
import { forgetSubscriptions } from './stored-notifications';
import type { SubscriptionMap, Topic } from './types';

export const SUBSCRIPTIONS: readonly Topic[] = ['advancements', 'settings'];

const ownId = ({ user }: RootState): string => String(user.id ?? '');

/** Adults get messages about their scouts, everybody else about themselves. */
const defaultMap = (state: RootState): SubscriptionMap => {
  const { isAdult, scouts = [] } = state.user;
  const ids = isAdult && scouts.length > 0 ? scouts : [ownId(state)];
  return Object.fromEntries(ids.map((id) => [id, SUBSCRIPTIONS]));
};

const areScoutsKnown = ({ user }: RootState): boolean => !user.isAdult || Boolean(user.scouts);

export const loadSubscriptions =
  (subscriberId?: string): AppThunk<Promise<SubscriptionMap>> =>
  async (dispatch, getState) => {
    dispatch({ type: types.LOAD_USER_SUBSCRIPTIONS });
    try {
      const subscriptions = (await NotificationService.loadSubscriptions(subscriberId ?? ownId(getState()))) ?? {};
      dispatch({ type: types.LOAD_USER_SUBSCRIPTIONS_SUCCESS, subscriptions });
      return subscriptions;
    } catch (error) {
      dispatch({ type: types.LOAD_USER_SUBSCRIPTIONS_FAILURE, error });
      throw error;
    }
  };

export const getSubscriptions =
  (subscriberId?: string): AppThunk<Promise<SubscriptionMap>> =>
  async (dispatch, getState) => {
    const { device } = getState();
    const id = subscriberId ?? ownId(getState());
    dispatch({ type: types.GET_USER_SUBSCRIPTIONS });
    try {
      const subscriptions = (await NotificationService.getSubscriptions(id, device.token)) ?? {};
      dispatch({ type: types.GET_USER_SUBSCRIPTIONS_SUCCESS, subscriptions });
      return subscriptions;
    } catch (error) {
      dispatch({ type: types.GET_USER_SUBSCRIPTIONS_FAILURE, error: errorCode(error) });
      throw error;
    }
  };

/** An empty map means the default subscription. Resolves with the subscription that was sent. */
const send = async (state: RootState, subscriptions: SubscriptionMap, remove?: readonly string[]): Promise<SubscriptionMap> => {
  const { currentVersion: appVersion, os, token } = state.device;
  const subscription = Object.keys(subscriptions).length > 0 ? { ...subscriptions } : defaultMap(state);
  await NotificationService.subscribe({ subscriberId: ownId(state), subscription, token, os, appVersion, remove });
  return subscription;
};

/** `remove` lists people about whom this device no longer gets messages. */
export const subscribe =
  (subscriptions: SubscriptionMap = {}, remove?: readonly string[]): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const state = getState();
    let subscription: SubscriptionMap;
    dispatch({ type: types.SUBSCRIBE_USERS });
    try {
      subscription = await send(state, subscriptions, remove);
    } catch (error) {
      dispatch({ type: types.SUBSCRIBE_USERS_FAILURE, error: errorCode(error) });
      throw error;
    }
    return dispatch({ type: types.SUBSCRIBE_USERS_SUCCESS, subscriptions: subscription });
  };

export const unsubscribe =
  (subscriberId?: string): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    dispatch({ type: types.UNSUBSCRIBE_USERS });
    try {
      await NotificationService.unsubscribe(subscriberId ?? ownId(getState()));
    } catch (error) {
      dispatch({ type: types.UNSUBSCRIBE_USERS_FAILURE, error: errorCode(error) });
      throw error;
    }
    return dispatch({ type: types.UNSUBSCRIBE_USERS_SUCCESS });
  };

/**
 * For the settings, which stay on if this fails. If the service has done it, and only the device has no room to note it, the
 * earlier choice is subscribed again, now or at the next start.
 */
export const switchOff = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  const { subscriptions = {} } = getState().notifications;
  try {
    return await dispatch(unsubscribe());
  } catch (error) {
    if ('storageError' in (error as object) && !hasIdentityChanged()) {
      // Without the stored map, the next start asks the service.
      await forgetSubscriptions(ownId(getState())).catch(() => undefined);
      void send(getState(), subscriptions).catch(() => undefined);
    }
    throw error;
  }
};

/** Called at sign-out. Doesn't wait for the service: a request that doesn't reach it now is sent later, without the user. */
export const endSubscriptions = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  NotificationService.showCount(0);
  const { user } = getState();
  const subscriberId = getOwnId(user);
  if (!subscriberId || !featureFlags.notifications) return;
  const { token, getNewToken } = await readLastSession(subscriberId, getState).catch(() => ({
    token: getOwnToken(user),
    getNewToken: undefined,
  }));
  if (!token) return;
  // First: if the application closes now, the user is still signed in at the next start, which must then ask the service.
  await forgetSubscriptions(subscriberId).catch(() => undefined);
  await keepEnded(toEndedSubscription(NotificationService.deviceId, subscriberId, token));
  // In a context of its own, it goes on with the user's session after they have left. If they had already left, this one does.
  const sendNow = () => sendEnded(getNewToken);
  void (hasIdentityChanged() ? sendNow() : exitContext(sendNow)).catch(() => undefined);
};

/**
 * Changes the subscription to what it should be by now. An earlier version stored an empty map at log-out, a subscription from
 * before the scouts were known contains the parent instead of them, and scouts may have been connected or disconnected later. A
 * scout with an empty list was switched off by the user.
 */
const correct =
  (subscriptions: SubscriptionMap): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (!areScoutsKnown(state)) return subscriptions;
    const own = ownId(state);
    const wanted = defaultMap(state);
    const known = Object.keys(subscriptions);
    if (known.every((id) => id === own && !(own in wanted))) return dispatch(subscribe({}, known));
    const added = Object.entries(wanted).filter(([id]) => id !== own && !(id in subscriptions));
    // Everybody else only follows themselves, and the list of scouts says nothing about them.
    const ended = state.user.isAdult ? known.filter((id) => id !== own && !(id in wanted)) : [];
    // A user who has switched everything off gets no messages anyway. An empty map would subscribe them again.
    const isSilent = Object.values(subscriptions).every((topics) => topics.length === 0);
    if (added.length === 0 && (ended.length === 0 || isSilent)) return subscriptions;
    const kept = Object.entries(subscriptions).filter(([id]) => !ended.includes(id));
    return dispatch(subscribe(Object.fromEntries([...kept, ...added]), ended));
  };

/** If the service knows this device without any topic, it was signed out in the meantime and must subscribe again. */
const getSubscribed = (): AppThunk<Promise<SubscriptionMap>> => async (dispatch) => {
  const subscriptions = await dispatch(getSubscriptions());
  if (Object.keys(subscriptions).length === 0) throw new Error('Nothing is subscribed');
  return subscriptions;
};

/** Tries again to unsubscribe this device, unless the service has confirmed it: only then is the stored map empty. */
const endUnwanted = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const subscriberId = ownId(getState());
  const stored = await NotificationService.loadSubscriptions(subscriberId).catch(() => undefined);
  if (stored && Object.keys(stored).length === 0) return;
  await NotificationService.unsubscribe(subscriberId).catch(() => undefined);
};

/**
 * Makes sure that this device is subscribed: accepts the stored subscription, else asks the service, else subscribes. If all of
 * that fails, the setting is switched off.
 */
export const validateSubscriptions = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  const { masquerade } = getState().user;
  // The user may log out or switch notifications off while the service is slow.
  const isWanted = () => !hasIdentityChanged() && getState().settings.user.isPushNotificationsEnabled;
  if (masquerade || !isWanted()) {
    if (!masquerade && !hasIdentityChanged()) void dispatch(endUnwanted());
    return dispatch({ type: types.CANCEL_VALIDATE_USER_SUBSCRIPTIONS });
  }
  dispatch({ type: types.VALIDATE_USER_SUBSCRIPTIONS });
  await takeBackEnded(ownId(getState())).catch(() => undefined);
  for (const step of [loadSubscriptions, getSubscribed]) {
    // If a step fails, the next one may still succeed.
    const subscriptions = await dispatch(step()).catch(() => undefined);
    // The push token may arrive later than the user.
    await NotificationService.registration;
    if (!isWanted()) return undefined;
    if (!subscriptions) continue;
    // If the correction fails, the subscription stays as it was. The next start tries again.
    return dispatch(correct(subscriptions)).catch(() => dispatch({ type: types.LOAD_USER_SUBSCRIPTIONS_SUCCESS, subscriptions }));
  }
  // The next start subscribes.
  if (!areScoutsKnown(getState())) return undefined;
  try {
    return await dispatch(subscribe());
  } catch (error) {
    // The service couldn't be asked. The next start tries again.
    if (!getState().app.online || isUnanswered((error as ActionError).apiError)) return undefined;
    // Without a subscription, the setting must not say that there is one.
  }
  return dispatch(updateUserSettings({ isPushNotificationsEnabled: false }));
};
