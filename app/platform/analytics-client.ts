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

/** Many user actions send an event. One request for each would slow down the requests to the services. */
const GATHERING_TIME = 1000;

/** Collects events for a moment and sends them in one request. If the request fails, it fails for each of them. */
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

/** Sends usage events to the given URL. Returns undefined if there is no URL. */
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
