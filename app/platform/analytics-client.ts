import { testDevice } from './test-hook';

export interface AnalyticsClient {
  setCollectionEnabled: (enabled: boolean) => void;
  logEvent: (name: string, parameters: object) => Promise<void>;
  logScreenView: (screen: { screen_name: string; screen_class?: string }) => Promise<void>;
}

/** Counts uses at the given address. Without one there is nobody to count, so there is no client. */
export const createAnalyticsClient = (address: string): AnalyticsClient | undefined => {
  if (!address && !testDevice) return undefined;
  let isEnabled = false;
  const send = async (name: string, parameters: object): Promise<void> => {
    if (!isEnabled) return;
    testDevice?.events.push({ name, parameters });
    if (!address) return;
    const answer = await fetch(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      credentials: 'omit',
      body: JSON.stringify({ events: [{ name, params: parameters }] }),
    });
    if (!answer.ok) throw new Error(`The usage service answered ${answer.status}`);
  };
  return {
    setCollectionEnabled: (enabled) => {
      isEnabled = enabled;
    },
    logEvent: send,
    logScreenView: (screen) => send('screen_view', screen),
  };
};
