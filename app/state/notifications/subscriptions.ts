import { toEndedSubscription } from 'app/api/notifications';
import { hasIdentityChanged, watchIdentity } from 'app/config/async-context';
import { featureFlags } from 'app/config/feature-flags';
import { checkSession } from 'app/services/session-check';
import { getOwnId, getOwnToken } from 'app/utils/own-session';
import { updateUserSettings } from '../settings/thunks';
import type { AppThunk, RootState } from '../types';
import * as types from './actions';
import { keepEnded, sendEnded, takeBackEnded } from './ended-subscriptions';
import { NotificationService } from './notification-service';
import { forgetSubscriptions } from './stored-notifications';
import type { SubscriptionMap, Topic } from './types';

export const SUBSCRIPTIONS: readonly Topic[] = ['advancements', 'settings'];

const ownId = ({ user }: RootState): string => String(user.id ?? '');
const messageOf = (error: unknown): unknown => (error as { message?: unknown } | null)?.message;

/** Adults hear of their scouts, everybody else of himself. */
const defaultMap = (state: RootState): SubscriptionMap => {
  const { isAdult, scouts = [] } = state.user;
  const ids = isAdult && scouts.length > 0 ? scouts : [ownId(state)];
  return Object.fromEntries(ids.map((id) => [id, SUBSCRIPTIONS]));
};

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
      dispatch({ type: types.GET_USER_SUBSCRIPTIONS_FAILURE, error: messageOf(error) });
      throw error;
    }
  };

/** An empty map asks for the default. `remove` names those this device shall no longer tell of. */
export const subscribe =
  (subscriptions: SubscriptionMap = {}, remove?: readonly string[]): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { device } = state;
    const subscription = Object.keys(subscriptions).length > 0 ? { ...subscriptions } : defaultMap(state);
    dispatch({ type: types.SUBSCRIBE_USERS });
    try {
      await NotificationService.subscribe({
        subscriberId: ownId(state),
        subscription,
        token: device.token,
        os: device.os,
        appVersion: device.currentVersion,
        remove,
      });
    } catch (error) {
      dispatch({ type: types.SUBSCRIBE_USERS_FAILURE, error: messageOf(error) });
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
      dispatch({ type: types.UNSUBSCRIBE_USERS_FAILURE, error: messageOf(error) });
      throw error;
    }
    return dispatch({ type: types.UNSUBSCRIBE_USERS_SUCCESS });
  };

const keepOwnEnd =
  (subscriberId: string, isHere: () => boolean): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const token = getOwnToken(getState().user);
    // He may be gone already, and even back.
    if (!token || !isHere()) return;
    await keepEnded(toEndedSubscription(NotificationService.deviceId, subscriberId, token));
  };

/** At sign-out. What doesn't reach the service now is sent later, without him. */
export const endSubscriptions = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  NotificationService.showCount(0);
  const subscriberId = getOwnId(getState().user);
  if (!subscriberId || !featureFlags.notifications) return undefined;
  // Who was gone before, goes on with what he has left behind.
  const keepEnd = keepOwnEnd(subscriberId, hasIdentityChanged() ? () => true : watchIdentity());
  await dispatch(keepEnd);
  // He may still be here after the next start, should this one end now.
  await forgetSubscriptions(subscriberId).catch(() => undefined);
  // The token may be due for renewal.
  await checkSession().catch(() => undefined);
  await dispatch(keepEnd);
  const refused: string[] = [];
  await sendEnded((ended) => ended.subscriberId === subscriberId && refused.push(ended.token));
  if (refused.length === 0) return undefined;
  // A sign-in elsewhere has replaced it. It is renewed as for any other call, while the password is still here.
  await checkSession(refused[0]).catch(() => undefined);
  await dispatch(keepEnd);
  return sendEnded();
};

/** The first subscription may have been made before the scouts were known; it then names the parent in their place. */
const correct =
  (subscriptions: SubscriptionMap): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const state = getState();
    const own = ownId(state);
    const isOwnOnly = Object.keys(subscriptions).length === 1 && own in subscriptions;
    if (isOwnOnly && !(own in defaultMap(state))) return dispatch(subscribe({}, [own]));
    return subscriptions;
  };

/** A device that the service knows without any topic was signed out meanwhile: it has to subscribe anew. */
const getSubscribed = (): AppThunk<Promise<SubscriptionMap>> => async (dispatch) => {
  // The push token may arrive later than the user.
  await NotificationService.registration;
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

/** Makes sure that this device is subscribed: as stored, as the service knows, or anew. Else the setting goes off. */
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
    if (!isWanted()) return undefined;
    let subscriptions: SubscriptionMap;
    try {
      subscriptions = await dispatch(step());
    } catch {
      // The next step may still do.
      continue;
    }
    // What was good so far stays when the correction fails; the next start tries again.
    return dispatch(correct(subscriptions)).catch(() => subscriptions);
  }
  // Whom an adult follows is not known yet; the next start subscribes.
  const { user } = getState();
  if (!isWanted() || (user.isAdult && !user.scouts)) return undefined;
  try {
    return await dispatch(subscribe());
  } catch {
    // Without any subscription the setting must not say that there is one.
  }
  return dispatch(updateUserSettings({ isPushNotificationsEnabled: false }));
};
