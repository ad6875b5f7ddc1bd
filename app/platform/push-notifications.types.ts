/**
 * On iOS, title and body are in `message`, and the fields that say which screen to open are in `data`. On Android, all of
 * them are at the top level.
 */
export interface PushMessage {
  foreground: boolean;
  userInteraction: boolean;
  /** Tells the system that the message has been processed. */
  finish: () => void;
  [field: string]: unknown;
}

export interface PushHandlers {
  onRegister: (registration: { token: string }) => void;
  onNotification: (message: PushMessage) => void;
  /** Whether the message is for the current user. Nobody else may see it. */
  isForUser: (message: PushMessage) => boolean;
  onRegistrationError: (error: unknown) => void;
  /** The id of the sending project. Phones read it from the build's messaging file instead. */
  senderID?: string;
}

export interface PushNotifications {
  /** Asks for permission at once, then passes the registration token and every message to the handlers. */
  configure: (handlers: PushHandlers) => void;
  cancelAllLocalNotifications: () => void;
  /** Removes earlier messages from the screen and from the system's list. */
  clearShown: () => void;
  /** While silent, the system shows no messages even if the application is closed. Not all platforms support this. */
  setSilent: (isSilent: boolean) => void;
  setApplicationIconBadgeNumber: (count: number) => void;
}
