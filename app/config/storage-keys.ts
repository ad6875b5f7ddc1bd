/**
 * The rules for stored records. The default, also for keys missing here, is members' data: it is encrypted, each user of
 * the device has their own copy, and the copy is deleted when they log out. `expires` is the time to live in ms. It
 * applies only to writes that pass it.
 */
export interface StorageKeyEntry {
  readonly key: string;
  readonly expires?: number;
  /** Each user of the device has their own records under this key. They are deleted when the user logs out. */
  readonly isOwned?: boolean;
  /** The id of a record is the id of the user it belongs to. */
  readonly isOfPerson?: boolean;
  readonly isSealed?: boolean;
  /** The records stay on the device while their owner is logged out. */
  readonly isLasting?: boolean;
  /** The records can be loaded again, so the oldest are deleted when there are too many. */
  readonly isCache?: boolean;
}

const MINUTE = 60000;
const HOUR = 60 * MINUTE;

export const MEMBERS_DATA = { isOwned: true, isSealed: true, isCache: true };

const row =
  (rules: Omit<StorageKeyEntry, 'key' | 'expires'>) =>
  <Key extends string>(key: Key, expires?: number): StorageKeyEntry & { readonly key: Key } =>
    expires === undefined ? { key, ...rules } : { key, expires, ...rules };

/** Members' data from the services. */
const entry = row(MEMBERS_DATA);
/** Data created on this device. No service could restore it. */
const madeHere = row({ isOwned: true, isSealed: true });
/**
 * A user's own record under their user id, needed before they have unlocked the application. It is also deleted when they
 * log out.
 */
const ofPerson = row({ isOfPerson: true, isSealed: true });
/** Not sent to the services yet. It stays on the device for its owner, even while they are logged out. */
const unsent = row({ isSealed: true });
/** The same for all users, without personal data. */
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
  /** Spelt this way on all devices in use. */
  scoutLogsLongCruise: entry('scoutLogslongCruise', 6 * HOUR),
  paymentLogs: entry('paymentLogs', 6 * HOUR),
  sessions: ofPerson('sessions'),
  meritBadges: entry('meritBadges'),
  meritBadgesRequirements: entry('meritBadgesRequirements'),
  notifications: madeHere('notifications'),
  notificationsHistory: entry('notificationsHistory'),
  offlineRequests: unsent('offlineRequests'),
  /** Push subscriptions of users who have logged out, kept until the service has ended them. */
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
  /** New records that were sent, but that no service has confirmed. */
  lostAttempts: madeHere('lostAttempts'),
  /** Payments that the provider has accepted, but that the services may not know yet. */
  keptPayments: unsent('keptPayments'),
  /** Fundraiser sales that are paid, but not registered yet. */
  keptSales: unsent('keptSales'),
  user: ofPerson('user'),
  userLoaded: madeHere('userLoaded'),
  userCredentials: ofPerson('userCredentials'),
  userOrganizationPositions: entry('userOrganizationPositions'),
  workingAwards: entry('workingAwards'),
  awardRequirements: entry('awardRequirements'),
  awards: entry('awards'),
  /** Kept after a logout, because favourites exist only on this device. */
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

/** The number of wrong access PINs in a row. Only unlocking the application resets it. */
export const PIN_TRIES = ofPerson('pinTries');
