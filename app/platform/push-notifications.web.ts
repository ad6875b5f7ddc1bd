import type { PushMessage, PushNotifications } from './push-notifications.types';
import { testDevice } from './test-hook';

/** Messages reach phones only. Tests hand theirs over through the test hook. */
export const pushNotifications: PushNotifications = {
  configure: ({ onNotification, onRegister, onRegistrationError }) => {
    if (!testDevice) {
      onRegistrationError(new Error('Push messages are not available here'));
      return;
    }
    testDevice.onPush = (message) => {
      const defaults: PushMessage = { foreground: false, userInteraction: true, finish: () => undefined };
      onNotification({ ...defaults, ...message });
    };
    // Like a phone's token this one arrives after the start.
    setTimeout(() => onRegister({ token: 'browser-test-token' }), 0);
  },
  cancelAllLocalNotifications: () => undefined,
  setApplicationIconBadgeNumber: () => undefined,
};
