/*
 * Names the notification actions and describes their fields, for subscriptions, the history,
 * changes to single notifications and messages that arrive or are tapped. Two kinds of action live
 * side by side. Reads and updates are known by their type strings and dispatched as plain objects,
 * while the four events made by `event` wrap everything in one `payload` and expose their type on
 * the creator. The interface ties each type string to its fields, and the event creators take
 * their parameter type from it.
 */
import type { PushMessage } from 'app/platform/push-notifications.types';
import type { ActionOf } from '../action-types';
import type { ErrorFields, NoFields, ReadActions } from '../read-actions';
import type { StandardNotification } from './standard-notification';
import type { NotificationData, NotificationRecord, SubscriptionMap } from './types';

export const SUBSCRIBE_USERS = 'SUBSCRIBE_USERS';
export const SUBSCRIBE_USERS_SUCCESS = 'SUBSCRIBE_USERS_SUCCESS';
export const SUBSCRIBE_USERS_FAILURE = 'SUBSCRIBE_USERS_FAILURE';
export const UNSUBSCRIBE_USERS = 'UNSUBSCRIBE_USERS';
export const UNSUBSCRIBE_USERS_SUCCESS = 'UNSUBSCRIBE_USERS_SUCCESS';
export const UNSUBSCRIBE_USERS_FAILURE = 'UNSUBSCRIBE_USERS_FAILURE';
export const LOAD_USER_SUBSCRIPTIONS = 'LOAD_USER_SUBSCRIPTIONS';
export const LOAD_USER_SUBSCRIPTIONS_SUCCESS = 'LOAD_USER_SUBSCRIPTIONS_SUCCESS';
export const LOAD_USER_SUBSCRIPTIONS_FAILURE = 'LOAD_USER_SUBSCRIPTIONS_FAILURE';
export const GET_USER_SUBSCRIPTIONS = 'GET_USER_SUBSCRIPTIONS';
export const GET_USER_SUBSCRIPTIONS_SUCCESS = 'GET_USER_SUBSCRIPTIONS_SUCCESS';
export const GET_USER_SUBSCRIPTIONS_FAILURE = 'GET_USER_SUBSCRIPTIONS_FAILURE';
export const VALIDATE_USER_SUBSCRIPTIONS = 'VALIDATE_USER_SUBSCRIPTIONS';
export const CANCEL_VALIDATE_USER_SUBSCRIPTIONS = 'CANCEL_VALIDATE_USER_SUBSCRIPTIONS';
/** All released versions report this type with the space at its end. */
export const LOAD_NOTIFICATIONS_HISTORY = 'LOAD_NOTIFICATIONS_HISTORY ';
/**
 * The result types have no space before their ending, so they can't be built by adding an ending
 * to the constant above.
 */
export const LOAD_NOTIFICATIONS_HISTORY_SUCCESS = 'LOAD_NOTIFICATIONS_HISTORY_SUCCESS';
export const LOAD_NOTIFICATIONS_HISTORY_FAILURE = 'LOAD_NOTIFICATIONS_HISTORY_FAILURE';
export const GET_NOTIFICATIONS_HISTORY = 'GET_NOTIFICATIONS_HISTORY';
export const GET_NOTIFICATIONS_HISTORY_SUCCESS = 'GET_NOTIFICATIONS_HISTORY_SUCCESS';
export const GET_NOTIFICATIONS_HISTORY_FAILURE = 'GET_NOTIFICATIONS_HISTORY_FAILURE';
export const GET_NOTIFICATIONS_HISTORY_CANCELED = 'GET_NOTIFICATIONS_HISTORY_CANCELED';
export const UPDATE_NOTIFICATION = 'UPDATE_NOTIFICATION';
export const UPDATE_NOTIFICATION_SUCCESS = 'UPDATE_NOTIFICATION_SUCCESS';
export const UPDATE_NOTIFICATION_FAILURE = 'UPDATE_NOTIFICATION_FAILURE';
export const ON_NOTIFICATION = 'ON_NOTIFICATION';
export const ON_LOAD_SCOUT_WITH_NOTIFICATION = 'ON_LOAD_SCOUT_WITH_NOTIFICATION';

interface Subscribed {
  subscriptions: SubscriptionMap;
}

/**
 * `unread` must be the count for exactly these `entries`. The history thunks calculate both
 * together before they dispatch, so that the bell and the list agree.
 */
interface History {
  entries: readonly NotificationRecord[];
  unread: number;
}

/**
 * `notification` is optional, so whoever handles a declined message must be able to work with the
 * reason alone.
 */
interface Declined {
  reason: string;
  notification?: StandardNotification;
}

export interface NotificationActions
  extends
    ReadActions<'SUBSCRIBE_USERS' | 'LOAD_USER_SUBSCRIPTIONS' | 'GET_USER_SUBSCRIPTIONS', NoFields, Subscribed>,
    ReadActions<'UNSUBSCRIBE_USERS', NoFields, NoFields> {
  VALIDATE_USER_SUBSCRIPTIONS: NoFields;
  CANCEL_VALIDATE_USER_SUBSCRIPTIONS: NoFields;
  /**
   * Also dispatched when marks change in the list already shown, so it doesn't prove that the
   * device was read.
   */
  LOAD_NOTIFICATIONS_HISTORY_SUCCESS: History;
  LOAD_NOTIFICATIONS_HISTORY_FAILURE: ErrorFields;
  GET_NOTIFICATIONS_HISTORY: NoFields;
  /**
   * Names the user whose history was read, which may be a subscriber passed in by the caller
   * rather than the signed-in user.
   */
  GET_NOTIFICATIONS_HISTORY_SUCCESS: History & { userId: string };
  GET_NOTIFICATIONS_HISTORY_FAILURE: ErrorFields;
  /**
   * For a read that never started, for example while offline. It is separate from the failure, so
   * that a skipped request needn't appear as an error.
   */
  GET_NOTIFICATIONS_HISTORY_CANCELED: ErrorFields & { userId: string };
  UPDATE_NOTIFICATION: NoFields;
  /** The new count, not a difference. */
  UPDATE_NOTIFICATION_SUCCESS: { unread: number };
  UPDATE_NOTIFICATION_FAILURE: ErrorFields;
  ON_NOTIFICATION: { payload: PushMessage };
  ON_LOAD_SCOUT_WITH_NOTIFICATION: { payload: NotificationData };
  ON_HANDLE_NOTIFICATION_CLICK: { payload: NotificationData };
  ON_NOTIFICATION_HANDLER_CANCELED: { payload: Declined };
}

/**
 * Only types whose fields sit in a `payload` fit here, because `event` looks up that field in
 * `NotificationActions`. Adding another type without one doesn't compile.
 */
type Event = 'ON_NOTIFICATION' | 'ON_LOAD_SCOUT_WITH_NOTIFICATION' | 'ON_HANDLE_NOTIFICATION_CLICK' | 'ON_NOTIFICATION_HANDLER_CANCELED';

/** Creates an action creator with its own `type`, so that watchers can wait for it. */
const event = <Type extends Event>(type: Type) =>
  Object.assign((payload: NotificationActions[Type]['payload']) => ({ type, payload }) as ActionOf<Type>, { type });

/** A push message, as the phone delivers it. */
export const onNotification = event(ON_NOTIFICATION);
/** A tap in the notification centre. */
export const loadScoutWithNotification = event(ON_LOAD_SCOUT_WITH_NOTIFICATION);
/** A tap in the preview on the adult's own page. */
export const handleNotificationClick = event('ON_HANDLE_NOTIFICATION_CLICK');
export const onNotification_Canceled = event('ON_NOTIFICATION_HANDLER_CANCELED');
