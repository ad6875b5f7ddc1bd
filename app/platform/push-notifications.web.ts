import { getUniqueId } from './device-facts.web';
import { removeBanners, showBanner } from './push-banner.web';
import type { PushHandlers, PushMessage, PushNotifications } from './push-notifications.types';
import { testDevice } from './test-hook';

/** The URL that sends push messages to this browser. The local services offer one. Without it, the browser receives none. */
const GATEWAY = process.env.EXPO_PUBLIC_PUSH_GATEWAY || (testDevice ? '/push' : '');

const finish = (): undefined => undefined;

const receive = ({ isForUser, onNotification }: PushHandlers, fields: Record<string, unknown>): void => {
  const { title, body } = fields as { title?: string; body?: string };
  const tap = { ...fields, foreground: false, userInteraction: true, finish } satisfies PushMessage;
  if (!isForUser(tap)) return;
  // While the application is in the background, phones report a message only when the user taps it.
  if (document.visibilityState === 'visible') onNotification({ ...fields, foreground: true, userInteraction: false, finish });
  showBanner({ title, body, onPress: () => onNotification(tap) });
};

const register = async (handlers: PushHandlers): Promise<void> => {
  const token = `browser-${await getUniqueId()}`;
  const messages = new EventSource(`${GATEWAY}/${token}`);
  messages.onmessage = ({ data }) => receive(handlers, JSON.parse(String(data)) as Record<string, unknown>);
  handlers.onRegister({ token });
};

export const pushNotifications: PushNotifications = {
  configure: (handlers) => {
    if (testDevice) {
      testDevice.onPush = (message) => handlers.onNotification({ foreground: false, userInteraction: true, finish, ...message });
    }
    if (GATEWAY) register(handlers).catch(handlers.onRegistrationError);
    else handlers.onRegistrationError(new Error('Push messages are not available here'));
  },
  cancelAllLocalNotifications: () => undefined,
  clearShown: removeBanners,
  // A closed page shows no messages anyway.
  setSilent: () => undefined,
  setApplicationIconBadgeNumber: (count) => {
    if (testDevice) testDevice.badge = count;
    // Only installed applications have an icon, and not every browser supports badges.
    if ('setAppBadge' in navigator) navigator.setAppBadge(count).catch(() => undefined);
  },
};
