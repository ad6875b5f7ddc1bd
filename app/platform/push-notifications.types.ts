/**
 * On iOS title and body stand under `message` and the routing data under `data`; on Android everything stands at
 * the top level.
 */
export interface PushMessage {
  foreground: boolean;
  userInteraction: boolean;
  /** Tells the system that the message has been dealt with. */
  finish: () => void;
  [field: string]: unknown;
}

export interface PushHandlers {
  onRegister: (registration: { token: string }) => void;
  onNotification: (message: PushMessage) => void;
  onRegistrationError: (error: unknown) => void;
  /** The sending project; phones take it from the build's messaging file. */
  senderID?: string;
}

export interface PushNotifications {
  /** Asks for permission at once and delivers the registration token and every message to the handlers. */
  configure: (handlers: PushHandlers) => void;
  cancelAllLocalNotifications: () => void;
  setApplicationIconBadgeNumber: (count: number) => void;
}
