import { SUBSCRIPTIONS } from 'app/state/notifications/subscriptions';
import type { SubscriptionMap, Topic } from 'app/state/notifications/types';

export const allTopicsFor = (subscribers: readonly string[]): SubscriptionMap =>
  Object.fromEntries(subscribers.map((id) => [id, SUBSCRIPTIONS]));

/** The order of the topics matters, because a list that the user has put together is a different choice. */
export const isSameChoice = (one: SubscriptionMap, other: SubscriptionMap): boolean => {
  const ids = Object.keys(one);
  return ids.length === Object.keys(other).length && ids.every((id) => one[id]?.join() === other[id]?.join());
};

export const toggleTopic = (map: SubscriptionMap, subscriber: string, topic: Topic): SubscriptionMap => {
  const topics = map[subscriber] ?? [];
  return { ...map, [subscriber]: topics.includes(topic) ? topics.filter((other) => other !== topic) : [...topics, topic] };
};

export const removedSubscribers = (stored: SubscriptionMap, edited: SubscriptionMap): string[] =>
  Object.keys(stored).filter((id) => !(id in edited));

/**
 * Adds an empty list for everybody without topics: the next start subscribes scouts who aren't in the map. An empty map stays
 * empty, because it subscribes to everything.
 */
export const completeChoice = (subscribers: readonly string[], choice: SubscriptionMap): SubscriptionMap =>
  Object.keys(choice).length === 0 ? choice : { ...Object.fromEntries(subscribers.map((id) => [id, []])), ...choice };
