import type { OtherTabs } from './other-tabs.types';

const channel = new BroadcastChannel('trevana-logout');

export const otherTabs: OtherTabs = {
  tellLogout: (userId) => channel.postMessage(userId),
  onLogout: (listener) => channel.addEventListener('message', ({ data }) => listener(String(data))),
};
