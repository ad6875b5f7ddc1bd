import Constants from 'expo-constants';
import type { DeviceFacts } from './device-facts.types';
import { keyValueStore } from './key-value-store.web';
import { platformVersion } from './platform-name.web';

/** Large windows use the tablet layout, like the phone application on a screen of that size. */
export const isTablet: boolean = typeof window !== 'undefined' && Math.min(window.innerWidth, window.innerHeight) >= 600;

export const deviceFacts: DeviceFacts = {
  appVersion: `${Constants.expoConfig?.version ?? '2.4.0'}.0`,
  osVersion: platformVersion,
  model: 'Browser',
};

const ENTRY_NAME = 'deviceId';

const readOrMakeId = async (): Promise<string> => {
  const [stored] = await keyValueStore.getMany([ENTRY_NAME]);
  if (stored) return stored;
  const made = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join('');
  // A browser without room for the id has another one after each start.
  await keyValueStore.set(ENTRY_NAME, made).catch(() => undefined);
  return made;
};

let id: Promise<string> | undefined;

/** Several callers ask for the id at startup, and all must get the same one. */
export const getUniqueId = (): Promise<string> => (id ??= readOrMakeId());
