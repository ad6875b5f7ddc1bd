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
  /** Nobody else may see the message. */
  isForUser: (message: PushMessage) => boolean;
  onRegistrationError: (error: unknown) => void;
  /** The sending project; phones take it from the build's messaging file. */
  senderID?: string;
}

export interface PushNotifications {
  /** Asks for permission at once and delivers the registration token and every message to the handlers. */
  configure: (handlers: PushHandlers) => void;
  cancelAllLocalNotifications: () => void;
  /** Takes what is still shown of earlier messages off the screen and out of the system's list. */
  clearShown: () => void;
  /** While silent, the system shows no message of a closed application either, where it can be told so. */
  setSilent: (isSilent: boolean) => void;
  setApplicationIconBadgeNumber: (count: number) => void;
}
