import * as Notifications from 'expo-notifications';
import { platformName } from './platform-name';
import type { PushHandlers, PushMessage, PushNotifications } from './push-notifications.types';
import { takeTurns } from './take-turns';

/** The fields that say which screen to open. On iOS they are next to the system's own "aps" field. */
const fieldsOf = ({ content, trigger }: Notifications.NotificationRequest): Record<string, unknown> => {
  if (content.data && Object.keys(content.data).length > 0) return content.data;
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  const { aps: _aps, ...fields } = (payload ?? {}) as Record<string, unknown>;
  return fields;
};

const toMessage = ({ request }: Notifications.Notification, userInteraction: boolean, foreground: boolean): PushMessage => {
  const { title, body } = request.content;
  const data = fieldsOf(request);
  const state = { foreground, userInteraction, finish: () => undefined };
  if (platformName === 'ios') return { message: { title, body }, data, ...state };
  // A message that was tapped in the system's list has its title and body only in the data fields.
  return { ...data, title: title ?? data.title, body: body ?? data.body, ...state };
};

const register = async ({ onRegister, onRegistrationError }: PushHandlers): Promise<void> => {
  try {
    if (platformName === 'android') {
      // Android asks for the permission only if a notification channel exists.
      await Notifications.setNotificationChannelAsync('default', {
        name: 'Trevana',
        importance: Notifications.AndroidImportance.DEFAULT,
      });
    }
    const { granted } = await takeTurns('permissions', () => Notifications.requestPermissionsAsync());
    if (!granted) throw new Error('Notifications are not allowed');
    const { data } = await Notifications.getDevicePushTokenAsync();
    onRegister({ token: String(data) });
  } catch (error) {
    onRegistrationError(error);
  }
};

let resume = (): void => undefined;

const ignore = (): undefined => undefined;

export const pushNotifications: PushNotifications = {
  configure: (handlers) => {
    // Shown only in the system's list, because a banner would cover what the user is doing.
    Notifications.setNotificationHandler({
      handleNotification: async (notification) => {
        const isForUser = handlers.isForUser(toMessage(notification, false, true));
        return { shouldShowBanner: false, shouldShowList: isForUser, shouldPlaySound: false, shouldSetBadge: isForUser };
      },
    });
    const handled = new Set<string>();
    const onTap = ({ notification }: Notifications.NotificationResponse): void => {
      // The system reports the tap that started the application twice.
      if (handled.has(notification.request.identifier)) return;
      handled.add(notification.request.identifier);
      handlers.onNotification(toMessage(notification, true, false));
    };
    Notifications.addNotificationReceivedListener((notification) => handlers.onNotification(toMessage(notification, false, true)));
    Notifications.addNotificationResponseReceivedListener(onTap);
    Notifications.addPushTokenListener(({ data }) => handlers.onRegister({ token: String(data) }));
    const startedBy = Notifications.getLastNotificationResponse();
    if (startedBy) onTap(startedBy);
    resume = () => void register(handlers);
    resume();
  },
  cancelAllLocalNotifications: () => void Notifications.cancelAllScheduledNotificationsAsync().catch(ignore),
  clearShown: () => void Notifications.dismissAllNotificationsAsync().catch(ignore),
  setSilent: (isSilent) => {
    // Android could only unregister the device by giving it a new token, and this device's other subscriptions wouldn't
    // know that token.
    if (platformName !== 'ios') return;
    if (isSilent) void Notifications.unregisterForNotificationsAsync().catch(ignore);
    else resume();
  },
  setApplicationIconBadgeNumber: (count) => void Notifications.setBadgeCountAsync(count).catch(ignore),
};
