/** `expires` is the time to live in ms; it holds only for writes that pass it. */
export interface StorageKeyEntry {
  readonly key: string;
  readonly expires?: number;
}

const MINUTE = 60000;
const HOUR = 60 * MINUTE;

const entry = <Key extends string>(key: Key, expires?: number): { readonly key: Key; readonly expires?: number } =>
  expires === undefined ? { key } : { key, expires };

export const StorageKey = {
  accessPin: entry('accessPin'),
  appSettings: entry('appSettings'),
  userSettings: entry('userSettings'),
  zenithApplication: entry('zenithApplication'),
  zenithApplicationPdf: entry('zenithApplicationPdf'),
  events: entry('events'),
  eventsStatistics: entry('eventsStatistics'),
  appVersion: entry('appVersion'),
  appEnvironment: entry('appEnvironment'),
  fetchDate: entry('fetchDate'),
  lookups: entry('lookups'),
  ranks: entry('ranks'),
  ranksRequirements: entry('ranksRequirements'),
  activityLogs: entry('activityLogs', 6 * HOUR),
  activityLogDetails: entry('activityLogDetails', 6 * HOUR),
  activityLogSummary: entry('activityLogsSummary', 6 * HOUR),
  scoutLogsCamping: entry('scoutLogsCamping', 6 * HOUR),
  scoutLogsHiking: entry('scoutLogsHiking', 6 * HOUR),
  scoutLogsService: entry('scoutLogsService', 6 * HOUR),
  /** Spelt this way on every device in use. */
  scoutLogsLongCruise: entry('scoutLogslongCruise', 6 * HOUR),
  paymentLogs: entry('paymentLogs', 6 * HOUR),
  sessions: entry('sessions'),
  meritBadges: entry('meritBadges'),
  meritBadgesRequirements: entry('meritBadgesRequirements'),
  notifications: entry('notifications'),
  notificationsHistory: entry('notificationsHistory'),
  offlineRequests: entry('offlineRequests'),
  organizationProfile: entry('organizationProfile'),
  subUnits: entry('subUnits', 6 * HOUR),
  youthRoster: entry('youthRoster', 5 * MINUTE),
  unitLeaders: entry('unitLeaders'),
  unitParents: entry('unitParents'),
  profiles: entry('profiles', 6 * HOUR),
  counselorProfiles: entry('counselorProfiles', 2 * HOUR),
  scouts: entry('scouts', 5 * MINUTE),
  userRoles: entry('userRoles', 6 * HOUR),
  /** Payments that the provider took and the services may not know of yet. */
  keptPayments: entry('keptPayments'),
  user: entry('user'),
  userLoaded: entry('userLoaded'),
  userCredentials: entry('userCredentials'),
  userOrganizationPositions: entry('userOrganizationPositions'),
  workingAwards: entry('workingAwards'),
  awardRequirements: entry('awardRequirements'),
  awards: entry('awards'),
  favorites: entry('favorites'),
  adventures: entry('adventures'),
  adventuresRequirements: entry('adventuresRequirements'),
  kivData: entry('kiv'),
  moElectives: entry('moElectives'),
  moElectivesRequirements: entry('moElectivesRequirements'),
  leadership: entry('leadership'),
  lastDateOfUseNotification: entry('lastDayOfUseNotification'),
  sgtTraining: entry('sgtTraining', 6 * HOUR),
  completedTraining: entry('completedTraining', 6 * HOUR),
  refresh: entry('refresh'),
} as const;

/** Failed access-PIN tries, forgotten after half an hour. */
export const PIN_TRIES = entry('pinTries', 30 * MINUTE);
