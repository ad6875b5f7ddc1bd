import { instant } from './dates';

export interface Notification {
  id: string;
  title: string;
  body: string;
  createdAt: string;
  /** The member whom the notification is about. */
  userId: number;
  type: string;
  /** The id field for this type, such as {"rankId": "5"}. */
  subject: Record<string, string>;
  /** Sent only to this subscriber; if unset, to everyone who follows the member. */
  subscriberId?: number;
  /** Missing in old entries, which count as unread. */
  read?: boolean;
}

const about = (
  id: string,
  userId: number,
  type: string,
  subject: Record<string, string>,
  daysAgo: number,
  body: string,
  rest: Partial<Notification> = {},
): Notification => ({
  id,
  title: 'Advancements',
  body,
  createdAt: instant(-daysAgo, '08:04:00'),
  userId,
  type,
  subject,
  read: false,
  ...rest,
});

export const notificationSeed = (): Notification[] => [
  about('n-31', 202, 'rank', { rankId: '5' }, 1, 'Rowan completed a requirement of Beacon Scout.'),
  about('n-32', 202, 'meritBadge', { meritBadgeId: '20' }, 2, 'Rowan completed a requirement of a merit badge.', { read: undefined }),
  about('n-33', 201, 'adventure', { adventureId: '133' }, 3, 'Juniper completed an adventure.'),
  about('n-34', 201, 'award', { awardId: '22' }, 9, 'Juniper received an award.', { read: true }),
  about('n-35', 202, 'scoutLogsHiking', {}, 12, 'A hike was added to Rowan’s log.'),
  about('n-36', 100, 'settings', {}, 14, 'Your notification settings were changed.', { title: 'Settings', read: true }),
  about('n-37', 999, 'rank', { rankId: '2' }, 15, 'A scout completed a rank.', { subscriberId: 100 }),
  about('n-38', 202, 'settings', {}, 20, 'Rowan’s contact data were changed.', { title: '' }),
  about('n-39', 203, 'rank', { rankId: '7' }, 4, 'Avery completed a requirement of Zenith Scout.'),
  about('n-40', 205, 'rank', { rankId: '20' }, 5, 'Skye completed a requirement of Saddleback.'),
  about('n-41', 206, 'rank', { rankId: '16' }, 6, 'Finley completed a requirement of Ordinary.'),
];

export interface Subscription {
  deviceId: string | null;
  token: string;
  subscriberId: string;
  /** Topics by user id. */
  topics: Record<string, string[]>;
}
