import type { UserProgram } from '../user/types';

export interface LanguageSettings {
  locale?: string;
  availableLocales: readonly string[];
  defaultLocale: string;
}

/** The scouts whose yearly summary was closed or viewed. */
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
  /** Null if an adult opens their own record first. */
  defaultProgram: UserProgram | null;
  defaultYouth: string | null;
  defaultUnitId?: string;
  lastRefresh: Record<string, unknown>;
  fontSize: number;
}

/** Settings of the device, shared by all its users. */
export interface AppSettings {
  username?: string;
  /** Stored, but never read. It doesn't set how long a session lasts. */
  sessionTimeout: number;
  language: LanguageSettings;
}

export interface SettingsState {
  user: UserSettings;
  app: AppSettings;
}
