/*
 * Carries logouts and log changes between tabs over two broadcast channels, one for each kind of
 * message. A channel object doesn't receive its own posts, so the listeners in the sending tab
 * stay silent.
 */
import type { LogChange, OtherTabs } from './other-tabs.types';

const logouts = new BroadcastChannel('trevana-logout');
const logChanges = new BroadcastChannel('trevana-logs');

export const otherTabs: OtherTabs = {
  tellLogout: (userId) => logouts.postMessage(userId),
  onLogout: (listener) => logouts.addEventListener('message', ({ data }) => listener(String(data))),
  tellLogChange: (change) => logChanges.postMessage(change),
  onLogChange: (listener) => logChanges.addEventListener('message', ({ data }) => listener(data as LogChange)),
};
