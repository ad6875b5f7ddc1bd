/*
 * Creates notifications and queues them for devices. Approvals and test messages both end in
 * `notify`, which writes one history entry and then one push for each subscription that follows
 * the member on the matching topic. It returns the number of pushes, which `sendPush` adds up for
 * its answer. An entry is kept in the history even when no device follows the member.
 */
import { awardsCatalogue, adventuresCatalogue, meritBadgesCatalogue, ranksCatalogue } from 'catalogue/index';

import type { Kind } from '../advancement/definitions';
import { asFields, asText, type Fields } from '../http/fields';
import type { Notification } from '../seed/notifications';
import { advancementsOf } from './advancements';
import { newId, type ServiceState } from './service-state';

/** A message for a device. An offline device receives it when it reconnects. */
export interface Push {
  token: string;
  message: Fields;
}

/**
 * Links each kind of advancement to the type of its message and to the field that carries its id.
 */
const TYPES = {
  ranks: { type: 'rank', idField: 'rankId' },
  adventures: { type: 'adventure', idField: 'adventureId' },
  meritBadges: { type: 'meritBadge', idField: 'meritBadgeId' },
  awards: { type: 'award', idField: 'awardId' },
} as const;

const nameOf = (kind: Kind, id: number): string => {
  const lists = { ranks: ranksCatalogue, adventures: adventuresCatalogue, meritBadges: meritBadgesCatalogue, awards: awardsCatalogue };
  // Ids are compared as text because their type isn't the same in every list. An id that isn't in
  // the catalogue gives an empty name, not an error.
  return (lists[kind]() as readonly { id: unknown; name: string }[]).find((known) => String(known.id) === String(id))?.name ?? '';
};

/** Adds a notification to the history and sends it to every device that follows the member. */
const notify = (
  state: ServiceState,
  { title, body, userId, type, subject }: Pick<Notification, 'title' | 'body' | 'userId' | 'type' | 'subject'>,
): number => {
  const id = `n-${newId(state)}`;
  state.notifications.push({ id, title, body, createdAt: new Date().toISOString(), userId, type, subject, read: false });
  // Every type except "settings" counts as advancements, so a device must follow that topic for
  // the member to receive it.
  const topic = type === 'settings' ? 'settings' : 'advancements';
  const devices = state.subscriptions.filter(({ topics }) => topics[userId]?.includes(topic));
  for (const { subscriberId, token } of devices) {
    // The subject is spread last, so its fields win over those of the same name before it.
    state.pushes.push({ token, message: { title, body, notificationId: id, subscriberId, type, userId: String(userId), ...subject } });
  }
  return devices.length;
};

export const notifyOfApproval = (state: ServiceState, userId: number, kind: Kind, id: number): void => {
  const { type, idField } = TYPES[kind];
  const body = `${nameOf(kind, id)} of ${state.members[userId]?.firstName ?? ''} was approved.`;
  // The field name depends on the kind: a rank with id 3 gives `{ rankId: '3' }`. The id is sent
  // as text.
  notify(state, { title: 'Advancements', body, userId, type, subject: { [idField]: String(id) } });
};

const latestRank = (state: ServiceState, userId: string): string => {
  const youth = state.members[userId];
  // Whole-number keys are listed in ascending order, so the last one is the highest rank id, not
  // the rank added last. A member who is unknown or has no ranks gets "5".
  return Object.keys(youth ? advancementsOf(state, youth).ranks : {}).at(-1) ?? '5';
};

/** Sends a message for a test. Without a `userId`, it is about a member that each signed-in device follows. */
export const sendPush = (state: ServiceState, sent: Fields): { sent: number } => {
  // Fields that aren't named here end up in `rest` and become the subject, converted to text.
  const { userId, title = 'Advancements', body = 'A requirement was completed.', type = 'rank', ...rest } = sent;
  const subject = Object.fromEntries(Object.entries(rest).map(([name, value]) => [name, asText(value)]));
  // Takes only the first member that each subscription follows, so one device doesn't get a
  // message for every scout it follows.
  const followed = state.subscriptions.flatMap(({ topics }) => Object.keys(asFields(topics)).slice(0, 1));
  // `notify` already reaches every device that follows a member. Without the set, two devices with
  // the same first member would each get the message twice.
  const members = userId === undefined ? [...new Set(followed)] : [asText(userId)];
  const counts = members.map((member) =>
    notify(state, {
      title: asText(title),
      body: asText(body),
      type: asText(type),
      userId: Number(member),
      subject: type === 'rank' && !subject.rankId ? { rankId: latestRank(state, member) } : subject,
    }),
  );
  return { sent: counts.reduce((sum, count) => sum + count, 0) };
};
