import type { UserProgram } from '../user/types';

export interface LanguageSettings {
  locale?: string;
  availableLocales: readonly string[];
  defaultLocale: string;
}

/** Which scouts' yearly summary was closed or seen. */
export interface SummaryYear {
  dismissed: string[];
  viewed: string[];
}

/** Settings of the signed-in user. A write may add keys of its own; they are stored with the rest. */
export interface UserSettings {
  isPushNotificationsEnabled: boolean;
  isAutoNightModeEnabled: boolean;
  isOfflineModeEnabled: boolean;
  isNightModeEnabled: boolean;
  isTouchIdEnabled: boolean;
  apiType: string;
  summary: Record<string, SummaryYear>;
  isPinEnabled: boolean;
  isPinSet?: boolean;
  pinBlocked?: boolean;
  accountBlocked?: boolean;
  error?: unknown;
  /** Null when an adult opens the own record first. */
  defaultProgram: UserProgram | null;
  defaultYouth: string | null;
  defaultUnitId?: string;
  lastRefresh: Record<string, unknown>;
  fontSize: number;
}

/** Settings of the device, whoever is signed in. */
export interface AppSettings {
  username?: string;
  sessionTimeout: number;
  language: LanguageSettings;
}

export interface SettingsState {
  user: UserSettings;
  app: AppSettings;
}
