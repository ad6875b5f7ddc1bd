/*
 * Fulfils the tab contract without sending anything or ever calling a listener.
 */
import type { OtherTabs } from './other-tabs.types';

export const otherTabs: OtherTabs = {
  tellLogout: () => undefined,
  onLogout: () => undefined,
  tellLogChange: () => undefined,
  onLogChange: () => undefined,
};
