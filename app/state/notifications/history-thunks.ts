/*
 * Reads the notification history from the device or the service, marks entries as read, and keeps
 * the unread count in step. Whenever entries change, `toHistory` recounts them, the result is
 * dispatched, and `showCount` then copies the count from state to the icon. That order matters,
 * since `showCount` reads what the reducer has just stored. A single mark is sent before it is
 * shown; marking everything shows the marks first and takes back those that fail.
 */
import { errorCode } from 'app/services/http-errors';
import { readFresh, saving } from '../offline/fresh-reads';
import { fetchCanceled } from '../read-guard';
import type { AppAction, AppThunk, RootState } from '../types';
import * as types from './actions';
import { countUnreadNotifications, getUnreadNotifications } from './history';
import { NotificationService } from './notification-service';
import { changeStoredHistory } from './stored-notifications';
import type { NotificationRecord } from './types';

type Entries = readonly NotificationRecord[];

const ownId = ({ user }: RootState): string => String(user.id ?? '');
/**
 * Reading and marking must pass the same key, so that `readFresh` and `saving` refer to the same
 * user's notifications.
 */
const saveKey = (subscriberId: string): string => `notifications-${subscriberId}`;

/** Includes all scouts, whichever one is viewed: the bell and the list are on the user's own page. */
const toHistory = (entries: Entries): { entries: Entries; unread: number } => ({ entries, unread: countUnreadNotifications(entries) });

/** The icon can only show one person's count, and only if they want notifications. */
export const showCount = (): AppThunk => (_dispatch, getState) => {
  const { notifications, sessions, settings } = getState();
  // With two sessions, or with notifications switched off, the icon gets 0 instead of keeping an
  // earlier count.
  const isShown = sessions?.length === 1 && settings.user.isPushNotificationsEnabled;
  NotificationService.showCount(isShown ? (notifications.history?.unread ?? 0) : 0);
};

/**
 * Loads the history from the device. If nothing is stored for this user, it is empty, so that the previous user's list
 * disappears from the screen.
 */
export const loadNotificationsHistory =
  (subscriberId?: string): AppThunk<Promise<Entries>> =>
  async (dispatch, getState) => {
    try {
      const stored = await NotificationService.loadHistory(subscriberId ?? ownId(getState()));
      const history = toHistory(stored);
      dispatch({ type: types.LOAD_NOTIFICATIONS_HISTORY_SUCCESS, ...history });
      dispatch(showCount());
      return history.entries;
    } catch (error) {
      dispatch({ type: types.LOAD_NOTIFICATIONS_HISTORY_FAILURE, error });
      // Rethrown after the failure is dispatched, so callers must handle a rejection here, unlike
      // with `getNotificationsHistory`.
      throw error;
    }
  };

/** Reads the history from the service. Never rejects. */
export const getNotificationsHistory =
  (subscriberId?: string): AppThunk<Promise<Entries | AppAction | undefined>> =>
  async (dispatch, getState) => {
    const { app, device, user } = getState();
    const { token } = device;
    const userId = subscriberId ?? ownId(getState());
    // Checked before GET_NOTIFICATIONS_HISTORY is dispatched, so a skipped read never starts one
    // in the state. The caller then receives the canceled action, not a list.
    if (!app.online || token === undefined || token === null || user.masquerade || !userId) {
      return dispatch({ type: types.GET_NOTIFICATIONS_HISTORY_CANCELED, error: fetchCanceled, userId });
    }
    dispatch({ type: types.GET_NOTIFICATIONS_HISTORY });
    try {
      const all = await readFresh(
        { kind: 'notification' },
        'getNotificationsHistoryFailed',
        () => NotificationService.getHistory(userId, token),
        saveKey(userId),
      );
      const history = toHistory(all);
      dispatch({ type: types.GET_NOTIFICATIONS_HISTORY_SUCCESS, ...history, userId });
      dispatch(showCount());
      return history.entries;
    } catch (error) {
      dispatch({ type: types.GET_NOTIFICATIONS_HISTORY_FAILURE, error: errorCode(error) });
      return undefined;
    }
  };

type Ids = readonly (string | number)[];
interface Mark {
  read: boolean;
}

/**
 * Returns a function of the entries, so that the same change can be applied to the list in state
 * and to the one stored on the device.
 */
const withMark =
  (ids: Ids, mark: Mark) =>
  (entries: Entries): NotificationRecord[] => {
    // Ids are compared as strings, so 7 matches "7". An entry also matches through
    // `data.notificationId`, and entries that don't match are passed on unchanged.
    const marked = new Set(ids.map(String));
    return entries.map((entry) =>
      marked.has(String(entry.id)) || marked.has(String(entry.data?.notificationId)) ? { ...entry, ...mark } : entry,
    );
  };

const showMark =
  (ids: Ids, mark: Mark): AppThunk =>
  (dispatch, getState) => {
    const entries = withMark(ids, mark)(getState().notifications.history?.entries ?? []);
    dispatch({ type: types.LOAD_NOTIFICATIONS_HISTORY_SUCCESS, ...toHistory(entries) });
    dispatch(showCount());
  };

/**
 * A failed write to the device is ignored, because the mark itself has already been sent or
 * queued.
 */
const keepMark = (userId: string, ids: Ids, mark: Mark): Promise<void> =>
  changeStoredHistory(userId, withMark(ids, mark)).catch(() => undefined);

/** Without a connection, the mark is queued and sent later. */
const sendMark =
  (id: string | number, mark: Mark): AppThunk<Promise<void>> =>
  (_dispatch, getState) => {
    const { app, device } = getState();
    return saving(saveKey(ownId(getState())), () => NotificationService.updateNotification(id, device.token, mark, !app.online));
  };

export const updateNotification =
  (notificationId: string | number, update: Mark): AppThunk<Promise<AppAction>> =>
  async (dispatch, getState) => {
    // Taken before the request, so that the mark is stored for this user even if another one is
    // active when the answer comes.
    const userId = ownId(getState());
    const unread = getState().notifications.history?.unread ?? 0;
    dispatch({ type: types.UPDATE_NOTIFICATION });
    try {
      await dispatch(sendMark(notificationId, update));
    } catch (error) {
      dispatch({ type: types.UPDATE_NOTIFICATION_FAILURE, error: errorCode(error) });
      throw error;
    }
    // This count comes from before the request and may be outdated if several updates run at once.
    // `showMark` follows directly and replaces it with a recount of the current list.
    const done = dispatch({ type: types.UPDATE_NOTIFICATION_SUCCESS, unread: Math.max(0, unread - 1) });
    dispatch(showMark([notificationId], update));
    void keepMark(userId, [notificationId], update);
    return done;
  };

/**
 * Shows the marks at once, then sends them, and stores them on the device in one write. A mark that can't be sent is undone.
 */
export const markAllAsRead = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const userId = ownId(getState());
  const ids = getUnreadNotifications(getState().notifications.history?.entries).map(({ id }) => id);
  dispatch(showMark(ids, { read: true }));
  // `allSettled` waits for every mark and keeps the order of `ids`, so one failure doesn't hide
  // the others and results can be matched by position.
  const marks = await Promise.allSettled(ids.map((id) => dispatch(sendMark(id, { read: true }))));
  const isSent = (_id: unknown, place: number): boolean => marks[place]?.status === 'fulfilled';
  const sent = ids.filter(isSent);
  await keepMark(userId, sent, { read: true });
  // Reads the history again only if all marks went through. Otherwise the failed ones go back to
  // unread: with three ids and one failure, the count goes from 0 to 1.
  if (sent.length === ids.length) await dispatch(getNotificationsHistory());
  else
    dispatch(
      showMark(
        ids.filter((id) => !sent.includes(id)),
        { read: false },
      ),
    );
};
