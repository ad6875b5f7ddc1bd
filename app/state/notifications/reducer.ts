import { digestReducerObject } from '../reducer-tables';
import {
  GET_USER_SUBSCRIPTIONS,
  GET_USER_SUBSCRIPTIONS_FAILURE,
  GET_USER_SUBSCRIPTIONS_SUCCESS,
  LOAD_USER_SUBSCRIPTIONS_SUCCESS,
  SUBSCRIBE_USERS,
  SUBSCRIBE_USERS_FAILURE,
  SUBSCRIBE_USERS_SUCCESS,
  UNSUBSCRIBE_USERS,
  UNSUBSCRIBE_USERS_FAILURE,
  UNSUBSCRIBE_USERS_SUCCESS,
} from './actions';
import type { NotificationsState, SubscriptionMap } from './types';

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
  },
  initialState,
);
