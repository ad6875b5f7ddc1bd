import { StorageKey } from 'app/config/storage-keys';
import { withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { keepAnswers } from '../offline/keep-answers';
import type { NotificationRecord, SubscriptionMap } from './types';

const subscriptionsOf = (subscriberId: string) => ({ key: StorageKey.notifications.key, id: subscriberId });
const historyOf = (subscriberId: string) => ({ key: StorageKey.notificationsHistory.key, id: subscriberId });

export const keepSubscriptions = (subscriberId: string, subscriptions: SubscriptionMap): void => {
  keepAnswers(subscriptionsOf(subscriberId))(subscriptions);
};

/** An empty map means that the user has unsubscribed this device, and the service has confirmed it. */
export const keepUnsubscribed = (subscriberId: string): Promise<void> =>
  withErrorCode('unsubscribeFailed', () => storage.saveRecord({ ...subscriptionsOf(subscriberId), data: {} }), 'storageError');

/** After this, only the service knows what this device is subscribed to. */
export const forgetSubscriptions = (subscriberId: string): Promise<void> => storage.removeRecord(subscriptionsOf(subscriberId));

/** Fails if this device has never subscribed. */
export const loadSubscriptions = (subscriberId: string): Promise<SubscriptionMap> =>
  withErrorCode('loadNotificationsFailed', async () => {
    const stored = await storage.loadRecord<SubscriptionMap | null>(subscriptionsOf(subscriberId));
    if (!stored) throw new Error('Nothing is stored');
    return stored;
  });

export const keepHistory = (subscriberId: string, entries: NotificationRecord[]): void => {
  keepAnswers(historyOf(subscriberId))(entries);
};

/** Empty if this device has never read the history. */
export const loadHistory = async (subscriberId: string): Promise<NotificationRecord[]> => {
  const stored = await storage.loadRecord(historyOf(subscriberId)).catch(() => []);
  return Array.isArray(stored) ? (stored as NotificationRecord[]) : [];
};

/** Marks entries in the stored history, so that they stay marked until the service is asked again. */
export const changeStoredHistory = (subscriberId: string, change: (entries: NotificationRecord[]) => NotificationRecord[]): Promise<void> =>
  storage.changeList<NotificationRecord>({ ...historyOf(subscriberId), change, mayStayInMemory: true });
