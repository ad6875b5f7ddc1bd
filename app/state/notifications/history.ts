/*
 * Selects, counts and orders notification entries, and works out where a notification's data
 * leads. The filters and the sort return new arrays and leave the given entries alone. For a tap,
 * the type picks a screen from one table and a programme from another, and the programme lookup
 * reads the rank and award catalogues at the moment of the call.
 */
import { OLD_PROGRAM_NAMES_ID_MAP, PROGRAM_CODES_BY_ID } from 'app/config/programs';
import type { ProgramCode } from 'app/config/programs';
import { getAwards } from '../catalogue/awards';
import { getRanks } from '../catalogue/ranks';
import type { NotificationData, NotificationRecord } from './types';

type Entries = readonly NotificationRecord[];

/** Push messages carry ids as text, the catalogue and some services as numbers. */
export const isSameId = (one: unknown, other: unknown): boolean => one !== undefined && one !== null && String(one) === String(other);

/**
 * An entry without the field counts as unread, because nothing but true marks it as read.
 */
export const isUnread = ({ read }: NotificationRecord): boolean => read !== true;
export const getUnreadNotifications = (entries: Entries = []): Entries => entries.filter(isUnread);
export const getReadNotifications = (entries: Entries = []): Entries => entries.filter((entry) => !isUnread(entry));
export const countUnreadNotifications = (entries?: Entries): number => getUnreadNotifications(entries).length;

/** Unread ones first, each group with the newest on top. */
export const sortNotifications = (entries: Entries = []): Entries =>
  [...entries].sort((one, other) => {
    if (isUnread(one) !== isUnread(other)) return isUnread(one) ? -1 : 1;
    // The dates are compared as text, so they must be written in a form that sorts by time. An
    // entry without a date goes to the end of its group.
    const [first = '', second = ''] = [one.createdAt, other.createdAt];
    if (first === second) return 0;
    return first < second ? 1 : -1;
  });

/** The data that a tap passes on. The entry's own id is used if its data has none. */
export const toClick = ({ id, data }: NotificationRecord): NotificationData => ({ ...data, notificationId: data?.notificationId ?? id });

export interface NotificationProgram {
  code: ProgramCode;
  id: string;
}

const PROGRAM_IDS: Readonly<Record<string, (data: NotificationData) => string | number | undefined>> = {
  rank: ({ rankId }) => getRanks().find(({ id }) => isSameId(id, rankId))?.programId,
  // An award names its programme instead of giving an id, so the name goes through the map:
  // 'Ascenda' becomes programme 4.
  award: ({ awardId }) => OLD_PROGRAM_NAMES_ID_MAP[getAwards().find(({ id }) => isSameId(id, awardId))?.program ?? ''],
  adventure: () => '1',
  meritBadge: () => '2',
};

export const getProgramForType = (data: NotificationData): NotificationProgram | null => {
  // Without the own-property check, a type such as 'constructor' would find a function inherited
  // from Object. The id is text from here on, so a rank's programId of 2 is looked up and returned
  // as '2'.
  const id = String((data.type && Object.hasOwn(PROGRAM_IDS, data.type) && PROGRAM_IDS[data.type]?.(data)) || '');
  const code = PROGRAM_CODES_BY_ID[id];
  return code ? { code, id } : null;
};

const PATHS = {
  scoutLogsHiking: { path: 'Logs', params: () => ({ type: 'hiking' }) },
  scoutLogsService: { path: 'Logs', params: () => ({ type: 'service' }) },
  scoutLogsCamping: { path: 'Logs', params: () => ({ type: 'camping' }) },
  meritBadge: { path: 'MeritBadgeDetails', params: ({ meritBadgeId: id }: NotificationData) => ({ id }) },
  rank: { path: 'RankDetails', params: ({ rankId: id }: NotificationData) => ({ id }) },
  award: { path: 'AwardDetails', params: ({ awardId: id }: NotificationData) => ({ id }) },
  adventure: { path: 'AdventureDetails', params: ({ adventureId: id }: NotificationData) => ({ id }) },
  settings: { path: 'settings', params: () => undefined },
} as const;

/** A tap on any other type opens nothing. */
export const NOTIF_VALID_NAVIGATION_TYPES: ReadonlySet<string | undefined> = new Set(['meritBadge', 'award', 'rank', 'adventure']);

export interface ScreenPath {
  path: (typeof PATHS)[keyof typeof PATHS]['path'];
  params?: { id?: string | number; type?: string };
  program: NotificationProgram | null;
}

export const getNotificationScreenPath = (data: NotificationData): ScreenPath | false => {
  // This must come before the cast below, which would otherwise let an unknown type through and
  // make the destructuring throw.
  if (!data.type || !Object.hasOwn(PATHS, data.type)) return false;
  const { path, params } = PATHS[data.type as keyof typeof PATHS];
  // The programme may be null although the screen exists: 'scoutLogsCamping' opens the logs
  // without one.
  return { path, params: params(data), program: getProgramForType(data) };
};
