export type DateArgument = Date | number | string;

export const DEFAULT_DATE_FORMAT = 'MM/DD/YYYY';

const ENGLISH_MONTHS: readonly string[] = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
let monthNames = ENGLISH_MONTHS;

/** Sets the short month names for all dates formatted from now on. */
export const setMonthNames = (names = ENGLISH_MONTHS): void => {
  monthNames = names;
};

const WITHOUT_ZONE = /^(\d{4})-(\d{2})(?:-(\d{2}))?(?:[T ](\d{2}):(\d{2})(?::(\d{2})(?:[.,](\d{1,9}))?)?)?$/;

/**
 * Reads text without a time zone as local time. The platform's own parser would read a date without a time as UTC, which
 * is the day before in America. Returns an invalid date for anything that isn't a date, such as a field that a service
 * left empty.
 */
export const toDate = (date: DateArgument | null | undefined): Date => {
  if (date instanceof Date) return date;
  if (typeof date !== 'string') return new Date(typeof date === 'number' ? date : NaN);
  const parts = WITHOUT_ZONE.exec(date.trim());
  if (!parts) return new Date(date);
  const [, year, month, day = 1, hours = 0, minutes = 0, seconds = 0, fraction = '0'] = parts;
  const local = new Date(
    Number(year),
    Number(month) - 1,
    Number(day),
    Number(hours),
    Number(minutes),
    Number(seconds),
    Math.floor(Number(`0.${fraction}`) * 1000),
  );
  // The constructor turns 31 February into 2 March. Such a text is invalid.
  return local.getMonth() === Number(month) - 1 ? local : new Date(NaN);
};

const pad = (value: number, length = 2): string => String(value).padStart(length, '0');

const TOKENS: Readonly<Record<string, (date: Date) => string>> = {
  YYYY: (date) => pad(date.getFullYear(), 4),
  MMM: (date) => monthNames[date.getMonth()] ?? '',
  MM: (date) => pad(date.getMonth() + 1),
  DD: (date) => pad(date.getDate()),
  D: (date) => String(date.getDate()),
  HH: (date) => pad(date.getHours()),
  hh: (date) => pad(date.getHours() % 12 || 12),
  mm: (date) => pad(date.getMinutes()),
  ss: (date) => pad(date.getSeconds()),
  a: (date) => (date.getHours() < 12 ? 'am' : 'pm'),
};

/** Formats a date in the device's time zone. Text in brackets and text that isn't a token stay unchanged. */
export const formatPattern = (date: DateArgument, pattern: string): string => {
  const value = toDate(date);
  if (Number.isNaN(value.getTime())) return 'Invalid Date';
  return pattern.replace(
    /\[([^\]]*)\]|YYYY|MMM|MM|DD|D|HH|hh|mm|ss|a/g,
    (token, literal?: string) => literal ?? TOKENS[token]?.(value) ?? token,
  );
};

/** The local time in the given time zone, stored in the UTC fields of the returned date. */
const wallClock = (date: Date, timeZone: string): Date => {
  const parts = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  }).formatToParts(date);
  const read = (type: string): number => Number(parts.find((part) => part.type === type)?.value);
  return new Date(
    Date.UTC(read('year'), read('month') - 1, read('day'), read('hour') % 24, read('minute'), read('second'), date.getMilliseconds()),
  );
};

/** Copies the UTC fields of a date into its local fields. */
const asLocal = (date: Date): Date =>
  new Date(
    date.getUTCFullYear(),
    date.getUTCMonth(),
    date.getUTCDate(),
    date.getUTCHours(),
    date.getUTCMinutes(),
    date.getUTCSeconds(),
    date.getUTCMilliseconds(),
  );

const zoneName = (date: Date, timeZone: string): string =>
  new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'short' }).formatToParts(date).find((part) => part.type === 'timeZoneName')
    ?.value ?? timeZone;

export interface DateFormatOptions {
  timeZone?: string;
  convertTimeZone?: boolean;
}

export const formatDate = (
  date: DateArgument,
  pattern: string = DEFAULT_DATE_FORMAT,
  { timeZone = 'UTC', convertTimeZone = false }: DateFormatOptions = {},
): string => {
  const value = toDate(date);
  if (Number.isNaN(value.getTime()) || (!convertTimeZone && !/z/i.test(pattern))) return formatPattern(value, pattern);
  const inZone = wallClock(value, timeZone);
  const minutes = Math.round((inZone.getTime() - value.getTime()) / 60000);
  const sign = minutes < 0 ? '-' : '+';
  const hoursAndMinutes = [pad(Math.floor(Math.abs(minutes) / 60)), pad(Math.abs(minutes) % 60)];
  // Formats the pattern piece by piece, so that letters in the name of the time zone aren't read as tokens.
  return pattern
    .split(/(ZZ|Z|z)/)
    .map((piece) => {
      if (piece === 'ZZ') return sign + hoursAndMinutes.join('');
      if (piece === 'Z') return sign + hoursAndMinutes.join(':');
      if (piece === 'z') return zoneName(value, timeZone);
      return formatPattern(convertTimeZone ? asLocal(inZone) : value, piece);
    })
    .join('');
};

/** The format in which all services expect a day. */
export const formatDateForAPI = (date: DateArgument): string => formatPattern(date, 'YYYY-MM-DD');

/** For a day that is sent as a date with a time: noon is on the same day in nearby time zones. */
export const atNoon = (day: Date): Date => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12);

/** Midnight UTC of the calendar day as written, or NaN if the text contains no date. */
export const parseDateToUTC = (date: DateArgument): number => {
  if (typeof date !== 'string' && Number.isNaN(toDate(date).getTime())) return NaN;
  const text = typeof date === 'string' ? date : toDate(date).toISOString();
  const parts = /^(\d{4}).(\d{2}).(\d{2})/.exec(text);
  return parts ? Date.UTC(Number(parts[1]), Number(parts[2]) - 1, Number(parts[3])) : NaN;
};

export const newDateStringUTC = (): string => new Date().toISOString();

const withTime = (date: DateArgument, hours: number, minutes: number, seconds: number): Date => {
  const copy = new Date(toDate(date));
  copy.setHours(hours, minutes, seconds);
  return copy;
};

export const newDayEndOfDay = (date: DateArgument = new Date()): Date => withTime(date, 23, 59, 59);

export const newDayBeginOfDay = (date: DateArgument = new Date()): Date => withTime(date, 0, 0, 0);

/** Changes the given date itself, adding the current time to a chosen day. */
export const addCurrentTimeToDate = (date: Date): Date => {
  const now = new Date();
  date.setHours(now.getHours(), now.getMinutes(), now.getSeconds());
  return date;
};

export const mergeDateAndTime = (date: DateArgument, time: DateArgument): Date => {
  const clock = toDate(time);
  return withTime(date, clock.getHours(), clock.getMinutes(), clock.getSeconds());
};

export const isBeforeToday = (date: DateArgument): boolean => toDate(date).getTime() < Date.now();

export const isWithinRange = (date: DateArgument, start: DateArgument, end: DateArgument): boolean => {
  const [moment, first, last] = [toDate(date).getTime(), toDate(start).getTime(), toDate(end).getTime()];
  if (first > last) throw new RangeError('The start of the range cannot be after the end of the range');
  return first <= moment && moment <= last;
};

export const convertToCentral = (date: DateArgument): string =>
  formatDate(date, 'YYYY-MM-DDTHH:mm:ss', { timeZone: 'America/Chicago', convertTimeZone: true });

const dayNumber = (date: Date): number => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86400000;

/** The number of calendar days between two dates. A day of 23 hours, when summer time starts, counts as one. */
export const countDays = (start: DateArgument, end: DateArgument): number => dayNumber(toDate(end)) - dayNumber(toDate(start));
