import { toAction } from '../read-guard';
import type { NoFields, ReadActions } from '../read-actions';
import type { SubscriptionMap } from './types';
import type { PushMessage } from 'app/platform/push-notifications.types';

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
export const ON_NOTIFICATION = 'ON_NOTIFICATION';

export const onNotification = (payload: PushMessage) => toAction(ON_NOTIFICATION, { payload });

interface Subscribed {
  subscriptions: SubscriptionMap;
}

export interface NotificationActions
  extends ReadActions<'SUBSCRIBE_USERS' | 'LOAD_USER_SUBSCRIPTIONS' | 'GET_USER_SUBSCRIPTIONS', NoFields, Subscribed>,
    ReadActions<'UNSUBSCRIBE_USERS', NoFields, NoFields> {
  VALIDATE_USER_SUBSCRIPTIONS: NoFields;
  CANCEL_VALIDATE_USER_SUBSCRIPTIONS: NoFields;
  ON_NOTIFICATION: { payload: PushMessage };
}
