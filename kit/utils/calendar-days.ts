import { kitText } from '../texts';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The local calendar day as "YYYY-MM-DD". */
export const toDayKey = (date: Date): string => `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** Midnight of the day in the local time zone. `new Date(key)` would be midnight in UTC. */
export const fromDayKey = (key: string): Date => {
  const [year = 0, month = 1, day = 1] = key.split('-').map(Number);
  return new Date(year, month - 1, day);
};

export const toMonthTitle = (date: Date): string => `${kitText('months')[date.getMonth()]} ${date.getFullYear()}`;
export const toWeekdayName = (date: Date): string => kitText('weekdays')[date.getDay()] ?? '';

export const isSameDay = (left: Date, right: Date): boolean => toDayKey(left) === toDayKey(right);
export const isSameMonth = (left: Date, right: Date): boolean =>
  left.getFullYear() === right.getFullYear() && left.getMonth() === right.getMonth();

const getMonthLength = (year: number, month: number) => new Date(year, month + 1, 0).getDate();

/** Moves the date to another month. If that month is too short, the result is its last day. */
export const moveToMonth = (date: Date, year: number, month: number): Date => {
  const first = new Date(year, month, 1);
  const day = Math.min(date.getDate(), getMonthLength(first.getFullYear(), first.getMonth()));
  const moved = new Date(date);
  moved.setFullYear(first.getFullYear(), first.getMonth(), day);
  return moved;
};

export const addMonths = (date: Date, count: number): Date => moveToMonth(date, date.getFullYear(), date.getMonth() + count);

/** All days of the month, each at midnight in the local time zone. */
export const getDateAndDayArray = (date: Date): Date[] =>
  Array.from(
    { length: getMonthLength(date.getFullYear(), date.getMonth()) },
    (_, index) => new Date(date.getFullYear(), date.getMonth(), index + 1),
  );

/** The scroll position at which the strip shows the day. */
export const getStripOffset = (date: Date): number => (date.getDate() > 4 ? 46 * date.getDate() : 0);

/** The width of a day, including the space on both sides. */
export const DAY_WIDTH = 56;
const NARROWEST_DAY = 48;

/** A width close to `DAY_WIDTH` at which only whole days fit into the strip. On a phone it shows a week. */
export const getDayWidth = (stripWidth: number): number => {
  const days = Math.max(Math.round(stripWidth / DAY_WIDTH), Math.min(Math.floor(stripWidth / NARROWEST_DAY), 7), 1);
  return stripWidth / days;
};

/** The scroll position for the day, rounded so that no day is cut off. */
export const getStripStart = (date: Date, dayWidth: number): number => Math.round(getStripOffset(date) / DAY_WIDTH) * dayWidth;
