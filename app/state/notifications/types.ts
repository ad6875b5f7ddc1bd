export type Topic = 'advancements' | 'settings';

/** Per user id the topics of which this device tells. */
export type SubscriptionMap = Readonly<Record<string, readonly Topic[]>>;

export interface NotificationsState {
  subscriptions?: SubscriptionMap;
  loading?: boolean;
  saving?: boolean;
  saved?: boolean;
  error?: string | null;
}
