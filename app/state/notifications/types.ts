import type { NotificationRecord } from 'app/api/notifications';

export type { NotificationData, NotificationRecord } from 'app/api/notifications';

export type Topic = 'advancements' | 'settings';

/** Per user id the topics of which this device tells. */
export type SubscriptionMap = Readonly<Record<string, readonly Topic[]>>;

/** The last 30 days, of everybody whom the user follows. */
export interface NotificationHistory {
  entries?: readonly NotificationRecord[];
  unread?: number;
  loading?: boolean;
  error?: unknown;
}

export interface NotificationsState {
  subscriptions?: SubscriptionMap;
  loading?: boolean;
  saving?: boolean;
  saved?: boolean;
  error?: string | null;
  history?: NotificationHistory;
}
