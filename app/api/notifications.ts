import { API_AUTH_PREFIX, currentApiType, NOTIFICATION_API_URL } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';
import { withApiErrorCode } from 'app/services/http-errors';

/** The name under which this application is known to the notification service. */
export const PLATFORM = 'trevana';

type Subscriptions = Readonly<Record<string, readonly string[]>>;

/** The routing data of a notification; a push message carries the same fields. */
export interface NotificationData {
  notificationId?: string | number;
  /** The user under whose id the device subscribed. */
  subscriberId?: string | number;
  type?: string;
  /** The user that the notification is about. */
  userId?: string | number;
  meritBadgeId?: string | number;
  rankId?: string | number;
  awardId?: string | number;
  adventureId?: string | number;
}

export interface NotificationRecord {
  id: string | number;
  title?: string;
  body?: string;
  /** Absent on old entries, which count as unread. */
  read?: boolean;
  createdAt?: string;
  data?: NotificationData;
}

export interface SubscriptionRequest {
  deviceId: string | null;
  platform: string;
  language: string;
  subscription: Subscriptions;
  subscriberId: string;
  token: string;
  appVersion?: string;
  remove?: readonly string[];
  os?: string;
}

const options = { headers: { 'Content-Type': 'application/json;charset=UTF-8' } };
const subscriptionUrl = () => `${NOTIFICATION_API_URL[currentApiType()]}/subscription`;

export const subscribe = (request: SubscriptionRequest): Promise<unknown> =>
  withApiErrorCode('subscribeFailed', () => httpClient.post(subscriptionUrl(), request, options));

export const unsubscribe = (deviceId: string | null, subscriberId: string): Promise<void> =>
  withApiErrorCode('unsubscribeFailed', async () => {
    const body = { deviceId, platform: PLATFORM, subscriberId, removeAll: true };
    await httpClient.put(subscriptionUrl(), body, options);
  });

/** Everything needed to end a subscription after its owner has signed out. Another user's session must not do it. */
export interface EndedSubscription {
  url: string;
  deviceId: string | null;
  subscriberId: string;
  token: string;
}

export const toEndedSubscription = (deviceId: string | null, subscriberId: string, token: string): EndedSubscription => ({
  url: subscriptionUrl(),
  deviceId,
  subscriberId,
  token,
});

/** In ms. A user who is back waits for this request, so a service that doesn't answer is asked again later. */
const LONGEST_END = 9_000;

export const endSubscription = async ({ url, token, deviceId, subscriberId }: EndedSubscription): Promise<void> => {
  const headers = { ...options.headers, Authorization: `${API_AUTH_PREFIX}${token}` };
  const body = { deviceId, platform: PLATFORM, subscriberId, removeAll: true };
  await httpClient.put(url, body, { headers, timeout: LONGEST_END }, false, false);
};

export const getSubscriptions = (subscriberId: string, token: string): Promise<Subscriptions> =>
  withApiErrorCode('getSubscriptionsFailed', async () => {
    const url = `${subscriptionUrl()}/${encodeURIComponent(subscriberId)}/${encodeURIComponent(token)}`;
    const { body } = await httpClient.get<{ subscriptions?: Record<string, unknown> }>(url, { platform: PLATFORM }, options);
    const lists = Object.entries(body?.subscriptions ?? {}).filter(([, topics]) => Array.isArray(topics));
    return Object.fromEntries(lists) as Subscriptions;
  });

/** Local midnight, 30 days before the application started. */
const historyStart = (): string => {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() - 30).toISOString();
};
export const FETCH_HISTORY_FROM = historyStart();

const historyUrl = () => `${NOTIFICATION_API_URL[currentApiType()]}/history`;

export const getHistory = (subscriberId: string, deviceToken: string): Promise<NotificationRecord[]> =>
  withApiErrorCode('getNotificationsHistoryFailed', async () => {
    // The service expects the date without URL encoding.
    const url = `${historyUrl()}/${encodeURIComponent(subscriberId)}?platform=${PLATFORM}&from=${FETCH_HISTORY_FROM}`;
    const { body } = await httpClient.get(url, {}, { headers: { ...options.headers, deviceToken } });
    if (!Array.isArray(body)) throw new Error('The history is no list');
    return body.filter((entry) => typeof entry === 'object' && entry !== null) as NotificationRecord[];
  });

/** Any answer counts as done. Offline the update waits for the network. */
export const updateNotification = (
  notificationId: string | number,
  deviceToken: string,
  update: { read: boolean },
  queueOffline: boolean,
): Promise<void> =>
  withApiErrorCode('updateNotificationsFailed', async () => {
    const url = `${historyUrl()}/notification/${encodeURIComponent(notificationId)}`;
    const headers = { ...options.headers, deviceToken };
    await httpClient.put(url, { update }, { headers, __parseJSON: false }, queueOffline);
  });
