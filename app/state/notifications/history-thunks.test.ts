/*
 * Runs the history thunks against the real reducer and a tiny store, with the service and the
 * device storage mocked. The main rule under test is that the bell, the icon and the list show the
 * same count after reading, marking, failing and working offline. `start` builds a new store for
 * each test, and `counts` returns the three numbers in that order.
 */
import * as api from 'app/api/notifications';
import type { AppThunk } from '../types';
import { countUnreadNotifications } from './history';
import { getNotificationsHistory, loadNotificationsHistory, markAllAsRead, updateNotification } from './history-thunks';
import { NotificationService } from './notification-service';
import { notificationsReducer } from './reducer';
import * as storedNotifications from './stored-notifications';
import type { NotificationsState } from './types';

jest.mock('app/api/notifications', () => ({ getHistory: jest.fn(), updateNotification: jest.fn() }));
jest.mock('./stored-notifications', () => ({ keepHistory: jest.fn(), loadHistory: jest.fn(), changeStoredHistory: jest.fn() }));
jest.mock('app/services/outbox/waiting-writes', () => ({ sendWaitingFirst: jest.fn() }));
jest.mock('app/platform/key-value-store');
const calls = jest.mocked(api);
const stored = jest.mocked(storedNotifications);

const entry = (id: string, userId = '201') => ({ id, data: { userId } });
const start = (user: object = {}, online = true) => {
  let notifications: NotificationsState = {};
  let icon: number | undefined;
  // The icon's count exists only outside the state, so the spy records the last number passed to
  // it.
  jest.spyOn(NotificationService, 'showCount').mockImplementation((count) => {
    icon = count;
  });
  // Built anew on each call, so that a thunk which reads the state after a dispatch sees the
  // reducer's latest result.
  const getState = () => ({
    user: { id: '100', selectedProfile: '100', ...user },
    app: { online },
    device: { token: 'push-1' },
    sessions: [{ id: '100' }],
    settings: { user: { isPushNotificationsEnabled: true } },
    notifications,
  });
  const dispatch = (action: unknown): unknown => {
    // Thunks get this same `dispatch`, so nested thunks run through it too and their plain actions
    // reach the reducer.
    if (typeof action === 'function') return (action as AppThunk<unknown>)(dispatch as never, getState as never, undefined);
    notifications = notificationsReducer(notifications, action as { type: string });
    return action;
  };
  return {
    dispatch,
    history: () => notifications.history,
    /** The counts on the bell, on the icon and in the list. */
    counts: () => [notifications.history?.unread, icon, countUnreadNotifications(notifications.history?.entries)],
  };
};

// The reset also removes return values, so tests that mark something must give
// `changeStoredHistory` a promise again; the thunk calls `catch` on it.
beforeEach(() => jest.resetAllMocks());

test('shows the same count on the bell, on the icon and in the list, however notifications are read', async () => {
  calls.getHistory.mockResolvedValue(['1', '2', '3', '4'].map((id) => entry(id)));
  const { counts, dispatch } = start();
  await dispatch(getNotificationsHistory());
  expect(counts()).toEqual([4, 4, 4]);
  stored.changeStoredHistory.mockResolvedValue();
  // Four updates start while the count is 4, and '3' is marked twice. Subtracting per update
  // couldn't give the right number; recounting the list gives 4 - 3 = 1.
  await Promise.all(['1', '2', '3', '3'].map((id) => dispatch(updateNotification(id, { read: true }))));
  expect(counts()).toEqual([1, 1, 1]);
  // A failed read must leave the list and its counts as they were.
  calls.getHistory.mockRejectedValue({ message: 'getNotificationsHistoryFailed' });
  await dispatch(getNotificationsHistory());
  expect(counts()).toEqual([1, 1, 1]);
});

test('marks all as read at once and stores that in one write; a failed mark is undone without an error on the list', async () => {
  calls.getHistory.mockResolvedValue(['1', '2', '3'].map((id) => entry(id)));
  stored.changeStoredHistory.mockResolvedValue();
  calls.updateNotification.mockImplementation(async (id) => {
    if (id === '3') throw { message: 'updateNotificationsFailed' };
  });
  const { counts, dispatch, history } = start();
  await dispatch(getNotificationsHistory());
  const marking = dispatch(markAllAsRead());
  // Checked before awaiting: the marks appear synchronously, before any request is answered.
  expect(counts()).toEqual([0, 0, 0]);
  await marking;
  expect(counts()).toEqual([1, 1, 1]);
  expect(history()).toMatchObject({ error: null, loading: false });
  expect(stored.changeStoredHistory).toHaveBeenCalledTimes(1);
  // Only the first read is counted, because the history isn't read again if a mark has failed.
  expect(calls.getHistory).toHaveBeenCalledTimes(1);
});

test('counts an offline mark at once and queues it for the network', async () => {
  stored.loadHistory.mockResolvedValue([entry('1')]);
  stored.changeStoredHistory.mockResolvedValue();
  const { counts, dispatch } = start({}, false);
  await dispatch(loadNotificationsHistory());
  await dispatch(updateNotification('1', { read: true }));
  // The last argument is true because the application is offline, which asks for the mark to be
  // queued.
  expect(calls.updateNotification).toHaveBeenCalledWith('1', 'push-1', { read: true }, true);
  expect(counts()).toEqual([0, 0, 0]);
});

test('counts the notifications about all scouts while one of them is viewed', async () => {
  // One user id is a string and the other a number, as both forms must be counted.
  calls.getHistory.mockResolvedValue([entry('1'), { id: '2', data: { userId: 202 } }]);
  const { counts, dispatch } = start({ selectedProfile: '202' });
  await dispatch(getNotificationsHistory());
  expect(counts()).toEqual([2, 2, 2]);
});
