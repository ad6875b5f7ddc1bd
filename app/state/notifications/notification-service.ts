import * as api from 'app/api/notifications';
import { NOTIFICATION_SENDER_ID } from 'app/config/environments';
import { hasIdentityChanged } from 'app/config/async-context';
import { featureFlags } from 'app/config/feature-flags';
import { getBoundStore } from 'app/config/store-access';
import { getDeviceUserId } from 'app/services/device-user';
import { getUniqueId } from 'app/platform/device-facts';
import type { PushMessage, PushNotifications } from 'app/platform/push-notifications.types';
import { setToken } from '../device/actions';
import { saveInTurn } from '../offline/save-turns';
import { onNotification } from './actions';
import { isSameId } from './history';
import { standarizeNotification } from './standard-notification';
import { keepHistory, keepSubscriptions, keepUnsubscribed, loadHistory, loadSubscriptions } from './stored-notifications';
import type { NotificationRecord, SubscriptionMap } from './types';

const MISSING_TOKEN = { message: 'missingToken' };
/** A subscription that is being sent must reach the service before the request that ends it. */
const TURNS = 'subscriptions';

interface Subscription {
  subscriberId: string;
  subscription: SubscriptionMap;
  token?: string | null;
  os?: string;
  appVersion?: string;
  remove?: readonly string[];
}

const dispatch = (action: object): void => void getBoundStore()?.dispatch(action as never);

/** The only access to the phone's push messages and to the notification service. */
class PushService {
  deviceId: string | null = null;
  /** Settles once the phone has given this device a push token, or has refused one. */
  registration: Promise<void> = Promise.resolve();
  private push?: PushNotifications;
  private isSilent = false;

  /** Asks the user for permission, so it runs once, when the application starts. */
  start(push: PushNotifications): void {
    if (this.push) return;
    this.push = push;
    push.cancelAllLocalNotifications();
    this.configure(push);
  }

  configure(push: PushNotifications): void {
    if (!featureFlags.notifications) return;
    getUniqueId().then(
      (id) => {
        this.deviceId = id;
      },
      () => undefined,
    );
    this.registration = new Promise((settle) => {
      push.configure({
        onRegister: (registration) => {
          this._onRegister(registration);
          settle();
        },
        onNotification: this._onNotification,
        isForUser: this._isForUser,
        // Without a token, each call that needs one reports that.
        onRegistrationError: () => settle(),
        senderID: NOTIFICATION_SENDER_ID,
      });
    });
  }

  _onRegister = ({ token }: { token: string }): void => {
    if (featureFlags.notifications) dispatch(setToken(token));
  };

  /** Several users may have subscribed on this device, but only the person at the device may read their messages. */
  _isForUser = (message: PushMessage): boolean => isSameId(standarizeNotification(message).trvMetadata.subscriberId, getDeviceUserId());

  _onNotification = (message: PushMessage): void => {
    if (!featureFlags.notifications) return;
    dispatch(onNotification(message));
    message.finish();
  };

  async subscribe({ subscriberId, subscription, token, appVersion, remove, os }: Subscription): Promise<unknown> {
    if (token === undefined || token === null) throw MISSING_TOKEN;
    if (!featureFlags.notifications) return undefined;
    const device = { deviceId: this.deviceId, platform: api.PLATFORM, language: 'en' };
    return saveInTurn(TURNS, async () => {
      const answer = await api.subscribe({ ...device, subscription, subscriberId, token, appVersion, remove, os });
      keepSubscriptions(subscriberId, subscription);
      return answer;
    });
  }

  async unsubscribe(subscriberId: string): Promise<void> {
    if (!featureFlags.notifications) return;
    await saveInTurn(TURNS, async () => {
      await api.unsubscribe(this.deviceId, subscriberId);
      await keepUnsubscribed(subscriberId);
    });
  }

  async loadSubscriptions(subscriberId: string): Promise<SubscriptionMap | undefined> {
    return featureFlags.notifications ? loadSubscriptions(subscriberId) : undefined;
  }

  async getSubscriptions(subscriberId: string, token: string | null | undefined) {
    if (token === undefined || token === null) throw MISSING_TOKEN;
    if (!featureFlags.notifications) return undefined;
    const subscriptions = (await api.getSubscriptions(subscriberId, token)) as SubscriptionMap;
    // An empty map isn't stored, because it would mean that the user has unsubscribed. This device may be about to subscribe.
    if (Object.keys(subscriptions).length > 0) keepSubscriptions(subscriberId, subscriptions);
    return subscriptions;
  }

  async updateNotification(
    notificationId: string | number,
    token: string | null | undefined,
    update: { read: boolean },
    queueOffline: boolean,
  ): Promise<void> {
    if (token === undefined || token === null) throw MISSING_TOKEN;
    if (featureFlags.notificationsCenter) await api.updateNotification(notificationId, token, update, queueOffline);
  }

  async loadHistory(subscriberId: string): Promise<NotificationRecord[]> {
    return featureFlags.notificationsCenter ? loadHistory(subscriberId) : [];
  }

  async getHistory(subscriberId: string, token: string | null | undefined): Promise<NotificationRecord[]> {
    if (token === undefined || token === null) throw MISSING_TOKEN;
    if (!featureFlags.notificationsCenter) return [];
    const entries = await api.getHistory(subscriberId, token);
    keepHistory(subscriberId, entries);
    return entries;
  }

  clearShown(): void {
    this.push?.clearShown();
  }

  setSilent(isSilent: boolean): void {
    if (isSilent === this.isSilent) return;
    this.isSilent = isSilent;
    this.push?.setSilent(isSilent);
  }

  /** The number on the application's icon. */
  showCount(count: number): void {
    if (!hasIdentityChanged()) this.push?.setApplicationIconBadgeNumber(count);
  }
}

export const NotificationService = new PushService();
