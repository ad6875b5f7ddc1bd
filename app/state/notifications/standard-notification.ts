import { platformName } from 'app/platform/platform-name';
import type { PushMessage } from 'app/platform/push-notifications.types';
import type { NotificationData } from './types';

/** A push message in the same format for every platform. */
export interface StandardNotification {
  body?: string;
  title?: string;
  /** It arrived while the application was in the foreground. */
  foreground?: boolean;
  /** The user has tapped it. */
  userInteraction?: boolean;
  trvMetadata: NotificationData;
}

interface Texts {
  title?: string;
  body?: string;
}

const toMetadata = (fields: NotificationData): NotificationData => {
  const { notificationId, subscriberId, type, userId, adventureId, awardId, meritBadgeId, rankId } = fields;
  return { notificationId, subscriberId, type, userId, adventureId, awardId, meritBadgeId, rankId };
};

export const standarizeNotification = (payload: PushMessage | NotificationData, platform = platformName): StandardNotification => {
  const { foreground, userInteraction, message, data, ...fields } = payload as Partial<PushMessage>;
  const isNested = platform === 'ios';
  const { title, body } = ((isNested ? message : fields) ?? {}) as Texts;
  return { body, title, foreground, userInteraction, trvMetadata: toMetadata((isNested ? data : fields) ?? {}) };
};
