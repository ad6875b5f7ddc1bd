import { currentApiType, NOTIFICATION_API_URL } from 'app/config/environments';
import { StorageKey } from 'app/config/storage-keys';
import { generateAPIError, httpClient } from 'app/services/http-client';
import { storage } from 'app/services/storage';

/** The name under which this application is known to the notification service. */
export const PLATFORM = 'trevana';

type Subscriptions = Readonly<Record<string, readonly string[]>>;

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

export const getSubscriptions = async (subscriberId: string, token: string): Promise<Subscriptions> => {
  try {
    const url = `${subscriptionUrl()}/${encodeURIComponent(subscriberId)}/${encodeURIComponent(token)}`;
    const { body } = await httpClient.get<{ subscriptions?: Record<string, unknown> }>(url, { platform: PLATFORM }, options);
    const lists = Object.entries(body?.subscriptions ?? {}).filter(([, topics]) => Array.isArray(topics));
    const subscriptions = Object.fromEntries(lists) as Subscriptions;
    save(subscriberId, subscriptions).catch(() => undefined);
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
