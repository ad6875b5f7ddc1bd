import { ANALYTICS_URL } from 'app/config/environments';
import { featureFlags } from 'app/config/feature-flags';
import { createAnalyticsClient } from 'app/platform/analytics-client';

const client = featureFlags.analytics === true ? createAnalyticsClient(ANALYTICS_URL) : undefined;
client?.setCollectionEnabled(true);

const eventName = (name: unknown): string => (typeof name === 'string' ? name.toLowerCase().replace(' ', '_') : 'general_action');

/** Resolves true when the service took the event, and with nothing when it could not be sent. */
export const logEvent = async (name: unknown, parameters: object = {}, reRaise = false): Promise<true | undefined> => {
  if (!client) return undefined;
  try {
    await client.logEvent(eventName(name), parameters);
    return true;
  } catch (error) {
    if (reRaise) throw error;
    return undefined;
  }
};

export const setCurrentScreen = async (name: string, screenClass?: string): Promise<void> => {
  const screen = { screen_name: name, ...(screenClass === undefined ? {} : { screen_class: screenClass }) };
  // Analytics failures don't affect the user, so they are ignored.
  await client?.logScreenView(screen).catch(() => undefined);
};
