import { updateStoredNotification } from 'app/api/notifications';
import { errorCode } from 'app/services/http-errors';
import { readFresh, saving } from '../advancements/fresh-reads';
import { fetchCanceled } from '../read-guard';
import type { AppAction, AppThunk, RootState } from '../types';
import * as types from './actions';
import { countUnreadNotifications, filterNotificationsForUser, isSameId } from './history';
import { NotificationService } from './notification-service';
import type { NotificationRecord } from './types';

type Entries = readonly NotificationRecord[];

const ownId = ({ user }: RootState): string => String(user.id ?? '');
const saveKey = (subscriberId: string): string => `notifications-${subscriberId}`;

/** Who looks at one scout sees what is about that scout. */
const toHistory = ({ user }: RootState, all: Entries): { entries: Entries; unread: number } => {
  const entries = isSameId(user.id, user.selectedProfile) ? all : filterNotificationsForUser(all, user.selectedProfile);
  return { entries, unread: countUnreadNotifications(entries) };
};

/** The icon can tell one person's number only, and only to who wants to be told. */
export const showCount = (): AppThunk => (_dispatch, getState) => {
  const { notifications, sessions, settings } = getState();
  const isShown = sessions?.length === 1 && settings.user.isPushNotificationsEnabled;
  NotificationService.showCount(isShown ? (notifications.history?.unread ?? 0) : 0);
};

/** From the device; empty when it holds nothing of this user, so that the one before is gone from the screen. */
export const loadNotificationsHistory =
  (subscriberId?: string): AppThunk<Promise<Entries>> =>
  async (dispatch, getState) => {
    try {
      const stored = await NotificationService.loadHistory(subscriberId ?? ownId(getState()));
      const history = toHistory(getState(), stored);
      dispatch({ type: types.LOAD_NOTIFICATIONS_HISTORY_SUCCESS, ...history });
      dispatch(showCount());
      return history.entries;
    } catch (error) {
      dispatch({ type: types.LOAD_NOTIFICATIONS_HISTORY_FAILURE, error });
      throw error;
    }
  };

/** From the service. Never rejects. */
export const getNotificationsHistory =
  (subscriberId?: string): AppThunk<Promise<Entries | AppAction | undefined>> =>
  async (dispatch, getState) => {
    const { app, device, user } = getState();
    const { token } = device;
    const userId = subscriberId ?? ownId(getState());
    if (!app.online || token === undefined || token === null || user.masquerade || !userId) {
      return dispatch({ type: types.GET_NOTIFICATIONS_HISTORY_CANCELED, error: fetchCanceled, userId });
    }
    dispatch({ type: types.GET_NOTIFICATIONS_HISTORY });
    try {
      const all = await readFresh({ kind: 'notification' }, () => NotificationService.getHistory(userId, token), saveKey(userId));
      const history = toHistory(getState(), all);
      dispatch({ type: types.GET_NOTIFICATIONS_HISTORY_SUCCESS, ...history, userId });
      dispatch(showCount());
      return history.entries;
    } catch (error) {
      dispatch({ type: types.GET_NOTIFICATIONS_HISTORY_FAILURE, error: errorCode(error) });
      return undefined;
    }
  };

/** Without a connection the mark waits and is sent later; it shows at once either way. */
export const updateNotification =
  (notificationId: string | number, update: { read: boolean }): AppThunk<Promise<AppAction>> =>
  async (dispatch, getState) => {
    const { app, device, notifications } = getState();
    const userId = ownId(getState());
    const unread = notifications.history?.unread ?? 0;
    dispatch({ type: types.UPDATE_NOTIFICATION });
    try {
      await saving(saveKey(userId), () => NotificationService.updateNotification(notificationId, device.token, update, !app.online));
    } catch (error) {
      dispatch({ type: types.UPDATE_NOTIFICATION_FAILURE, error: errorCode(error) });
      throw error;
    }
    const done = dispatch({ type: types.UPDATE_NOTIFICATION_SUCCESS, unread: Math.max(0, unread - 1) });
    // Several marks may run side by side, so what counts in the end are the entries.
    const entries = (getState().notifications.history?.entries ?? []).map((entry) =>
      isSameId(entry.id, notificationId) || isSameId(entry.data?.notificationId, notificationId) ? { ...entry, ...update } : entry,
    );
    dispatch({ type: types.LOAD_NOTIFICATIONS_HISTORY_SUCCESS, entries, unread: countUnreadNotifications(entries) });
    dispatch(showCount());
    void updateStoredNotification(userId, notificationId, update).catch(() => undefined);
    return done;
  };
