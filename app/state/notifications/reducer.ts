import { digestReducerObject } from '../reducer-tables';
import { errorCode } from 'app/services/http-errors';
import type { ActionOf } from '../action-types';
import {
  GET_NOTIFICATIONS_HISTORY,
  GET_NOTIFICATIONS_HISTORY_FAILURE,
  GET_NOTIFICATIONS_HISTORY_SUCCESS,
  GET_USER_SUBSCRIPTIONS,
  GET_USER_SUBSCRIPTIONS_FAILURE,
  GET_USER_SUBSCRIPTIONS_SUCCESS,
  LOAD_NOTIFICATIONS_HISTORY_SUCCESS,
  LOAD_USER_SUBSCRIPTIONS_SUCCESS,
  SUBSCRIBE_USERS,
  SUBSCRIBE_USERS_FAILURE,
  SUBSCRIBE_USERS_SUCCESS,
  UNSUBSCRIBE_USERS,
  UNSUBSCRIBE_USERS_FAILURE,
  UNSUBSCRIBE_USERS_SUCCESS,
  UPDATE_NOTIFICATION,
  UPDATE_NOTIFICATION_FAILURE,
  UPDATE_NOTIFICATION_SUCCESS,
} from './actions';
import type { NotificationHistory, NotificationsState, SubscriptionMap } from './types';

export const initialState: NotificationsState = {};

interface Answer {
  type: string;
  subscriptions: SubscriptionMap;
}

interface Failure {
  type: string;
  error?: string | { message?: string } | null;
}

const messageOf = ({ error }: Failure): string | null =>
  typeof error === 'object' && error !== null ? (error.message ?? null) : (error ?? null);

const startSaving = (state: NotificationsState): NotificationsState => ({ ...state, saving: true, saved: false, error: null });
const changeHistory = (state: NotificationsState, fields: NotificationHistory): NotificationsState => ({
  ...state,
  history: { ...state.history, ...fields },
});
const startHistory = (state: NotificationsState): NotificationsState => changeHistory(state, { loading: true, error: null });
const atRest = { loading: false, error: null };

const saved = { saving: false, saved: true, error: null };

export const notificationsReducer = digestReducerObject<NotificationsState>(
  {
    [SUBSCRIBE_USERS]: startSaving,
    [SUBSCRIBE_USERS_SUCCESS]: (state, { subscriptions }: Answer) => ({ ...state, ...saved, subscriptions }),
    [SUBSCRIBE_USERS_FAILURE]: (state, action: Failure) => ({
      ...state,
      subscriptions: {},
      saving: false,
      saved: false,
      error: messageOf(action),
    }),
    [UNSUBSCRIBE_USERS]: startSaving,
    [UNSUBSCRIBE_USERS_SUCCESS]: (state) => ({ ...state, ...saved, subscriptions: {} }),
    [UNSUBSCRIBE_USERS_FAILURE]: (state, action: Failure) => ({
      ...state,
      saving: false,
      saved: false,
      error: messageOf(action),
    }),
    [LOAD_USER_SUBSCRIPTIONS_SUCCESS]: (state, { subscriptions }: Answer) => ({ ...state, subscriptions }),
    [GET_USER_SUBSCRIPTIONS]: (state) => ({ ...state, loading: true, error: null }),
    [GET_USER_SUBSCRIPTIONS_SUCCESS]: (state, { subscriptions }: Answer) => ({
      ...state,
      subscriptions,
      loading: false,
      error: null,
    }),
    [GET_USER_SUBSCRIPTIONS_FAILURE]: (state, action: Failure) => ({ ...state, loading: false, error: messageOf(action) }),

    [LOAD_NOTIFICATIONS_HISTORY_SUCCESS]: (state, { entries, unread }: ActionOf<'LOAD_NOTIFICATIONS_HISTORY_SUCCESS'>) =>
      changeHistory(state, { entries, unread }),
    [GET_NOTIFICATIONS_HISTORY]: startHistory,
    [GET_NOTIFICATIONS_HISTORY_SUCCESS]: (state, { entries, unread }: ActionOf<'GET_NOTIFICATIONS_HISTORY_SUCCESS'>) =>
      changeHistory(state, { entries, unread, ...atRest }),
    // The list stays, so its count does too.
    [GET_NOTIFICATIONS_HISTORY_FAILURE]: (state, { error }: ActionOf<'GET_NOTIFICATIONS_HISTORY_FAILURE'>) =>
      changeHistory(state, { loading: false, error: errorCode(error) }),
    [UPDATE_NOTIFICATION]: startHistory,
    [UPDATE_NOTIFICATION_SUCCESS]: (state, { unread }: ActionOf<'UPDATE_NOTIFICATION_SUCCESS'>) =>
      changeHistory(state, { unread, ...atRest }),
    [UPDATE_NOTIFICATION_FAILURE]: (state, { error }: ActionOf<'UPDATE_NOTIFICATION_FAILURE'>) =>
      changeHistory(state, { loading: false, error }),
  },
  initialState,
);
