/**
 * Members' data is the rule: encrypted, each person at the device has copies of his own, and they go when he logs out.
 * A row that says nothing else is kept so. `expires` is the time to live in ms; it holds only for writes that pass it.
 */
export interface StorageKeyEntry {
  readonly key: string;
  readonly expires?: number;
  /** Everybody at the device has records of his own under this key, which go with him. */
  readonly isOwned?: boolean;
  /** The id of a record is the person whose it is. */
  readonly isOfPerson?: boolean;
  readonly isSealed?: boolean;
  /** It waits for its owner while he is logged out. */
  readonly isLasting?: boolean;
  /** It can be fetched again, so the oldest records are given up when the device gets full. */
  readonly isCache?: boolean;
}

const MINUTE = 60000;
const HOUR = 60 * MINUTE;

export const MEMBERS_DATA = { isOwned: true, isSealed: true, isCache: true };

const row =
  (rules: Omit<StorageKeyEntry, 'key' | 'expires'>) =>
  <Key extends string>(key: Key, expires?: number): StorageKeyEntry & { readonly key: Key } =>
    expires === undefined ? { key, ...rules } : { key, expires, ...rules };

/** What the services say of members. */
const entry = row(MEMBERS_DATA);
/** The same, but made on this device: no service could give it back. */
const madeHere = row({ isOwned: true, isSealed: true });
/** A person's own record under his user id, needed before he has unlocked. It goes with him too. */
const ofPerson = row({ isOfPerson: true, isSealed: true });
/** Not yet at the services: it waits for its owner, also while he is logged out. */
const unsent = row({ isSealed: true });
/** The same for everybody, and about nobody. */
const ofDevice = row({});

export const StorageKey = {
  accessPin: ofPerson('accessPin'),
  appSettings: ofDevice('appSettings'),
  userSettings: ofPerson('userSettings'),
  zenithApplication: entry('zenithApplication'),
  zenithApplicationPdf: madeHere('zenithApplicationPdf'),
  events: entry('events'),
  eventsStatistics: entry('eventsStatistics'),
  appVersion: ofDevice('appVersion'),
  appEnvironment: ofDevice('appEnvironment'),
  fetchDate: entry('fetchDate'),
  lookups: row({ isCache: true })('lookups'),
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
  sessions: ofPerson('sessions'),
  meritBadges: entry('meritBadges'),
  meritBadgesRequirements: entry('meritBadgesRequirements'),
  notifications: madeHere('notifications'),
  notificationsHistory: entry('notificationsHistory'),
  offlineRequests: unsent('offlineRequests'),
  /** Push subscriptions of people who have logged out, until the service has ended them. */
  endedSubscriptions: unsent('endedSubscriptions'),
  organizationProfile: entry('organizationProfile'),
  subUnits: entry('subUnits', 6 * HOUR),
  youthRoster: entry('youthRoster', 5 * MINUTE),
  unitLeaders: entry('unitLeaders'),
  unitParents: entry('unitParents'),
  profiles: entry('profiles', 6 * HOUR),
  counselorProfiles: entry('counselorProfiles', 2 * HOUR),
  scouts: entry('scouts', 5 * MINUTE),
  userRoles: entry('userRoles', 6 * HOUR),
  /** New records that were sent and that no service has confirmed. */
  lostAttempts: madeHere('lostAttempts'),
  /** Payments that the provider took and the services may not know of yet. */
  keptPayments: unsent('keptPayments'),
  /** Fundraiser sales that are paid and not registered yet. */
  keptSales: unsent('keptSales'),
  user: ofPerson('user'),
  userLoaded: madeHere('userLoaded'),
  userCredentials: ofPerson('userCredentials'),
  userOrganizationPositions: entry('userOrganizationPositions'),
  workingAwards: entry('workingAwards'),
  awardRequirements: entry('awardRequirements'),
  awards: entry('awards'),
  /** Nobody else has them: gone here, they would be gone for good. */
  favorites: row({ isOwned: true, isSealed: true, isLasting: true })('favorites'),
  adventures: entry('adventures'),
  adventuresRequirements: entry('adventuresRequirements'),
  kivData: madeHere('kiv'),
  moElectives: entry('moElectives'),
  moElectivesRequirements: entry('moElectivesRequirements'),
  leadership: entry('leadership'),
  lastDateOfUseNotification: entry('lastDayOfUseNotification'),
  sgtTraining: entry('sgtTraining', 6 * HOUR),
  completedTraining: entry('completedTraining', 6 * HOUR),
  refresh: madeHere('refresh'),
} as const;

/** Wrong access PINs in a row; only an unlock clears them. */
export const PIN_TRIES = ofPerson('pinTries');
