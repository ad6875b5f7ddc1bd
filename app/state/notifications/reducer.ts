/*
 * Keeps the notification state in two layers: the subscriptions with their saving and loading
 * flags at the top, and the received messages under history with a loading flag and an error of
 * their own. A request raises its flag and clears the old error, and its success or failure lowers
 * the flag again. No handler changes the previous state in place.
 */
import { digestReducerObject } from '../reducer-tables';
import { errorCode } from 'app/services/http-errors';
import { LOGOUT_USER_SUCCESS } from '../authentication/actions';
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
import type { ErrorFields } from '../read-actions';
import type { NotificationHistory, NotificationsState } from './types';

export const initialState: NotificationsState = {};

/**
 * The error may be a text, an object or missing. Both 'missingToken' and { message: 'missingToken'
 * } give 'missingToken'. As typeof null is 'object' too, the fallback to an empty object keeps
 * null from throwing, and the result is then null.
 */
const messageOf = ({ error }: ErrorFields): string | null => {
  const { message } = ((typeof error === 'object' ? error : { message: error }) as { message?: string } | null) ?? {};
  return message ?? null;
};

const startSaving = (state: NotificationsState): NotificationsState => ({ ...state, saving: true, saved: false, error: null });
/**
 * Fields that aren't passed keep their value, so a change of the flags alone leaves the entries in
 * place. It also works before any history exists, because spreading undefined adds nothing.
 */
const changeHistory = (state: NotificationsState, fields: NotificationHistory): NotificationsState => ({
  ...state,
  history: { ...state.history, ...fields },
});
const startHistory = (state: NotificationsState): NotificationsState => changeHistory(state, { loading: true, error: null });
const atRest = { loading: false, error: null };

const saved = { saving: false, saved: true, error: null };

export const notificationsReducer = digestReducerObject<NotificationsState>(
  {
    // Drops the messages along with the subscriptions, so the next user starts without those of
    // the last one.
    [LOGOUT_USER_SUCCESS]: () => initialState,
    [SUBSCRIBE_USERS]: startSaving,
    [SUBSCRIBE_USERS_SUCCESS]: (state, { subscriptions }) => ({ ...state, ...saved, subscriptions }),
    // Any earlier map is emptied as well, and stays so until a later action brings one.
    [SUBSCRIBE_USERS_FAILURE]: (state, action) => ({
      ...state,
      subscriptions: {},
      saving: false,
      saved: false,
      error: messageOf(action),
    }),
    [UNSUBSCRIBE_USERS]: startSaving,
    [UNSUBSCRIBE_USERS_SUCCESS]: (state) => ({ ...state, ...saved, subscriptions: {} }),
    // Unlike a failed subscription, this keeps the map, so the user's choice of topics isn't lost.
    [UNSUBSCRIBE_USERS_FAILURE]: (state, action) => ({
      ...state,
      saving: false,
      saved: false,
      error: messageOf(action),
    }),
    // Leaves loading and error alone, so a map read from the device can arrive while the service
    // is still being asked.
    [LOAD_USER_SUBSCRIPTIONS_SUCCESS]: (state, { subscriptions }) => ({ ...state, subscriptions }),
    [GET_USER_SUBSCRIPTIONS]: (state) => ({ ...state, loading: true, error: null }),
    [GET_USER_SUBSCRIPTIONS_SUCCESS]: (state, { subscriptions }) => ({
      ...state,
      subscriptions,
      loading: false,
      error: null,
    }),
    [GET_USER_SUBSCRIPTIONS_FAILURE]: (state, action) => ({ ...state, loading: false, error: messageOf(action) }),

    [LOAD_NOTIFICATIONS_HISTORY_SUCCESS]: (state, { entries, unread }) => changeHistory(state, { entries, unread }),
    [GET_NOTIFICATIONS_HISTORY]: startHistory,
    [GET_NOTIFICATIONS_HISTORY_SUCCESS]: (state, { entries, unread }) => changeHistory(state, { entries, unread, ...atRest }),
    // The list stays, and so does its count.
    [GET_NOTIFICATIONS_HISTORY_FAILURE]: (state, { error }) => changeHistory(state, { loading: false, error: errorCode(error) }),
    [UPDATE_NOTIFICATION]: startHistory,
    // Only the count is replaced here, with the one the action carries. The entries stay as they
    // are.
    [UPDATE_NOTIFICATION_SUCCESS]: (state, { unread }) => changeHistory(state, { unread, ...atRest }),
    // The list itself was read, so this must not appear as an error of the list.
    [UPDATE_NOTIFICATION_FAILURE]: (state) => changeHistory(state, { loading: false }),
  },
  initialState,
);
