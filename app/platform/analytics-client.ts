import { testDevice } from './test-hook';

export interface AnalyticsClient {
  setCollectionEnabled: (enabled: boolean) => void;
  logEvent: (name: string, parameters: object) => Promise<void>;
  logScreenView: (screen: { screen_name: string; screen_class?: string }) => Promise<void>;
}

interface UsageEvent {
  name: string;
  params: object;
}

/** Every step in the application counts, and a request for each would be in the way of the services' own. */
const GATHERING_TIME = 1000;

/** Sends the events of a moment in one request, whose outcome is that of each of them. */
const gatherFor = (address: string): ((event: UsageEvent) => Promise<void>) => {
  let waiting: { events: UsageEvent[]; sent: Promise<void> } | undefined;
  const post = async (events: UsageEvent[]): Promise<void> => {
    await new Promise((resolve) => setTimeout(resolve, GATHERING_TIME));
    waiting = undefined;
    const answer = await fetch(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      credentials: 'omit',
      body: JSON.stringify({ events }),
    });
    if (!answer.ok) throw new Error(`The usage service answered ${answer.status}`);
  };
  return (event) => {
    if (!waiting) {
      const events: UsageEvent[] = [];
      waiting = { events, sent: post(events) };
    }
    waiting.events.push(event);
    return waiting.sent;
  };
};

/** Counts uses at the given address. Without one there is nobody to count, so there is no client. */
export const createAnalyticsClient = (address: string): AnalyticsClient | undefined => {
  if (!address && !testDevice) return undefined;
  const gather = address ? gatherFor(address) : undefined;
  let isEnabled = false;
  const send = async (name: string, parameters: object): Promise<void> => {
    if (!isEnabled) return;
    testDevice?.events.push({ name, parameters });
    await gather?.({ name, params: parameters });
  };
  return {
    setCollectionEnabled: (enabled) => {
      isEnabled = enabled;
    },
    logEvent: send,
    logScreenView: (screen) => send('screen_view', screen),
  };
};
