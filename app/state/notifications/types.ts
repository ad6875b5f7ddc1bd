import type { NotificationRecord } from 'app/api/notifications';

export type { NotificationData, NotificationRecord } from 'app/api/notifications';

export type Topic = 'advancements' | 'settings';

/** For each user id, the topics about which this device gets messages. */
export type SubscriptionMap = Readonly<Record<string, readonly Topic[]>>;

/** The notifications of the last 30 days about everybody whom the user follows. */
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
