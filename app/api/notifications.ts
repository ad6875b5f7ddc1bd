import { API_AUTH_PREFIX, currentApiType, NOTIFICATION_API_URL } from 'app/config/environments';
import { StorageKey } from 'app/config/storage-keys';
import { generateAPIError, httpClient } from 'app/services/http-client';
import { storage } from 'app/services/storage';

/** The name under which this application is known to the notification service. */
export const PLATFORM = 'trevana';

type Subscriptions = Readonly<Record<string, readonly string[]>>;

/** The routing data of a notification; a push message carries the same fields. */
export interface NotificationData {
  notificationId?: string | number;
  /** The user under whose id the device subscribed. */
  subscriberId?: string | number;
  type?: string;
  /** Whom it is about. */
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

const save = (subscriberId: string, data: Subscriptions): Promise<unknown> =>
  storage.saveRecord({ key: StorageKey.notifications.key, id: subscriberId, data });

export const subscribe = async (request: SubscriptionRequest): Promise<unknown> => {
  try {
    const answer = await httpClient.post(subscriptionUrl(), request, options);
    save(request.subscriberId, request.subscription).catch(() => undefined);
    return answer;
  } catch (error) {
    throw generateAPIError(error, 'subscribeFailed');
  }
};

export const unsubscribe = async (deviceId: string | null, subscriberId: string): Promise<void> => {
  try {
    const body = { deviceId, platform: PLATFORM, subscriberId, removeAll: true };
    await httpClient.put(subscriptionUrl(), body, options);
    await save(subscriberId, {});
  } catch (error) {
    throw generateAPIError(error, 'unsubscribeFailed');
  }
};

/** All that it takes to end a subscription when its owner has gone: nobody else's session may ask for it. */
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

/** Somebody may be waiting to leave, so a silent service is asked again later. */
const LONGEST_END = 9_000;

export const endSubscription = async ({ url, token, deviceId, subscriberId }: EndedSubscription): Promise<void> => {
  const headers = { ...options.headers, Authorization: `${API_AUTH_PREFIX}${token}` };
  const body = { deviceId, platform: PLATFORM, subscriberId, removeAll: true };
  await httpClient.put(url, body, { headers, timeout: LONGEST_END }, false, false);
};

/** From then on only the service can tell what this device is subscribed to. */
export const forgetSubscriptions = (subscriberId: string): Promise<void> =>
  storage.removeRecord({ key: StorageKey.notifications.key, id: subscriberId });

export const getSubscriptions = async (subscriberId: string, token: string): Promise<Subscriptions> => {
  try {
    const url = `${subscriptionUrl()}/${encodeURIComponent(subscriberId)}/${encodeURIComponent(token)}`;
    const { body } = await httpClient.get<{ subscriptions?: Record<string, unknown> }>(url, { platform: PLATFORM }, options);
    const lists = Object.entries(body?.subscriptions ?? {}).filter(([, topics]) => Array.isArray(topics));
    const subscriptions = Object.fromEntries(lists) as Subscriptions;
    // An empty map on the device says that the user has unsubscribed; this device may only be about to subscribe.
    if (lists.length > 0) save(subscriberId, subscriptions).catch(() => undefined);
    return subscriptions;
  } catch (error) {
    throw generateAPIError(error, 'getSubscriptionsFailed');
  }
};

/** What this device subscribed to last; fails when it never did. */
export const loadSubscriptions = async (subscriberId: string): Promise<Subscriptions> => {
  try {
    const stored = (await storage.loadRecord({ key: StorageKey.notifications.key, id: subscriberId })) as Subscriptions | null;
    if (!stored) throw new Error('Nothing is stored');
    return stored;
  } catch (error) {
    throw generateAPIError(error, 'loadNotificationsFailed');
  }
};

/** Local midnight, 30 days before the application started. */
const historyStart = (): string => {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() - 30).toISOString();
};
export const FETCH_HISTORY_FROM = historyStart();

const historyUrl = () => `${NOTIFICATION_API_URL[currentApiType()]}/history`;

export const getHistory = async (subscriberId: string, deviceToken: string): Promise<NotificationRecord[]> => {
  try {
    // The service takes the date as it stands, without encoding.
    const url = `${historyUrl()}/${encodeURIComponent(subscriberId)}?platform=${PLATFORM}&from=${FETCH_HISTORY_FROM}`;
    const { body } = await httpClient.get(url, {}, { headers: { ...options.headers, deviceToken } });
    if (!Array.isArray(body)) throw new Error('The history is no list');
    const entries = body.filter((entry) => typeof entry === 'object' && entry !== null) as NotificationRecord[];
    storage.saveRecord({ key: StorageKey.notificationsHistory.key, id: subscriberId, data: entries }).catch(() => undefined);
    return entries;
  } catch (error) {
    throw generateAPIError(error, 'getNotificationsHistoryFailed');
  }
};

/** Any answer counts as done. Offline the update waits for the network. */
export const updateNotification = async (
  notificationId: string | number,
  deviceToken: string,
  update: { read: boolean },
  queueOffline: boolean,
): Promise<void> => {
  try {
    const url = `${historyUrl()}/notification/${encodeURIComponent(notificationId)}`;
    const headers = { ...options.headers, deviceToken };
    await httpClient.put(url, { update }, { headers, __parseJSON: false }, queueOffline);
  } catch (error) {
    throw generateAPIError(error, 'updateNotificationsFailed');
  }
};

/** What this device read last; empty when it never did. */
export const loadHistory = async (subscriberId: string): Promise<NotificationRecord[]> => {
  const stored = await storage.loadRecord({ key: StorageKey.notificationsHistory.key, id: subscriberId }).catch(() => []);
  return Array.isArray(stored) ? (stored as NotificationRecord[]) : [];
};

/** Changes what this device read last, so that a mark holds also before the history is read again. */
export const changeStoredHistory = (subscriberId: string, change: (entries: NotificationRecord[]) => NotificationRecord[]): Promise<void> =>
  storage.changeList<NotificationRecord>({ key: StorageKey.notificationsHistory.key, id: subscriberId, change });
