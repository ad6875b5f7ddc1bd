import * as Notifications from 'expo-notifications';
import { platformName } from './platform-name';
import type { PushHandlers, PushMessage, PushNotifications } from './push-notifications.types';

const toMessage = ({ request }: Notifications.Notification, userInteraction: boolean, foreground: boolean): PushMessage => {
  const { title, body, data } = request.content;
  const state = { foreground, userInteraction, finish: () => undefined };
  return platformName === 'ios' ? { message: { title, body }, data: data ?? {}, ...state } : { ...data, title, body, ...state };
};

const register = async ({ onRegister, onRegistrationError }: PushHandlers): Promise<void> => {
  try {
    const { granted } = await Notifications.requestPermissionsAsync();
    if (!granted) throw new Error('Notifications are not allowed');
    const { data } = await Notifications.getDevicePushTokenAsync();
    onRegister({ token: String(data) });
  } catch (error) {
    onRegistrationError(error);
  }
};

const ignore = (): undefined => undefined;

export const pushNotifications: PushNotifications = {
  configure: (handlers) => {
    // Shown in the list only: a message must not cover what the user is doing.
    Notifications.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: false,
        shouldShowList: true,
        shouldPlaySound: false,
        shouldSetBadge: true,
      }),
    });
    const handled = new Set<string>();
    const onTap = ({ notification }: Notifications.NotificationResponse): void => {
      // The tap that started the application is both remembered and reported.
      if (handled.has(notification.request.identifier)) return;
      handled.add(notification.request.identifier);
      handlers.onNotification(toMessage(notification, true, false));
    };
    Notifications.addNotificationReceivedListener((notification) =>
      handlers.onNotification(toMessage(notification, false, true)),
    );
    Notifications.addNotificationResponseReceivedListener(onTap);
    Notifications.addPushTokenListener(({ data }) => handlers.onRegister({ token: String(data) }));
    const startedBy = Notifications.getLastNotificationResponse();
    if (startedBy) onTap(startedBy);
    void register(handlers);
  },
  cancelAllLocalNotifications: () => void Notifications.cancelAllScheduledNotificationsAsync().catch(ignore),
  setApplicationIconBadgeNumber: (count) => void Notifications.setBadgeCountAsync(count).catch(ignore),
};
