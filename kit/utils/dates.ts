import { mask } from './text';

export const sameDate = (first: Date, second: Date): boolean =>
  first.getDate() === second.getDate() && first.getMonth() === second.getMonth() && first.getFullYear() === second.getFullYear();

export const sameTime = (first: Date, second: Date): boolean =>
  first.getHours() === second.getHours() && first.getMinutes() === second.getMinutes();

/** Combines the day of the first date with the time of the second. */
export const mergeDateAndTime = (date: Date, time: Date): Date => {
  const merged = new Date(date);
  merged.setHours(time.getHours(), time.getMinutes(), time.getSeconds());
  return merged;
};

export const isValidDate = (date: unknown): date is Date => date instanceof Date && !Number.isNaN(date.getTime());

export const formatDate = (date: Date | null | undefined): string =>
  date ? date.toLocaleDateString(undefined, { day: '2-digit', month: '2-digit', year: 'numeric' }) : '';

export const formatTime = (date: Date | null | undefined): string =>
  date ? date.toLocaleTimeString(undefined, { hour: '2-digit', minute: '2-digit' }) : '';

const FALLBACK = 'mm/dd/yyyy';

/** The order of day, month and year on this device, found by formatting a date in which each part is unique. */
const findDatePlaceholder = (): string => {
  const shown = formatDate(new Date(2003, 10, 22))
    .replace('2003', 'yyyy')
    .replace('11', 'mm')
    .replace('22', 'dd');
  return ['yyyy', 'mm', 'dd'].every((part) => shown.includes(part)) && !/\d/.test(shown) ? shown : FALLBACK;
};

const DIGIT = /\d/;
/** Adds leading zeros: "1/5/" becomes "01/05/", because the separator shows that the number is complete. */
export const padSingleDigits = (text: string): string => text.replace(/\b\d\b(?=.)/g, '0$&');

interface DateMask {
  placeholder: string;
  handler: (text: string) => string;
}

const DIGITS_OF_DATE = 8;
/** The separators, and "0" for the last digit: "//0" for "02/1/2026", but "/0/" for "02/1/". */
const shapeOf = (date: string): string => date.replace(/\d(?=.*\d)/g, '').replace(/\d/, '0');
const countDigits = (text: string): number => text.replace(/\D/g, '').length;

/** True for "02/2026", where the user has deleted a separator as well, and still has to type the missing digits. */
const lacksDigitsBeforeYear = (text: string): boolean => countDigits(text) < DIGITS_OF_DATE && /^\d*\D+\d{4,}$/.test(text);

/**
 * Leaves a date as it is while the user corrects a part, which is then short or empty, as in "02/1/2026". Filling it up
 * would change the date.
 */
export const keepWholeDates = ({ placeholder, handler }: DateMask): DateMask => {
  const wholeShape = shapeOf(placeholder.replace(/[dmy]/g, '0'));
  const isWhole = (text: string) => {
    const shape = shapeOf(text);
    return shape.includes('0') && wholeShape.startsWith(shape) && countDigits(text) <= DIGITS_OF_DATE;
  };
  return {
    placeholder,
    handler: (typed) => {
      // A stray letter would make the date look incomplete.
      const text = typed.replace(/[a-z]/gi, '');
      if (isWhole(text)) return text;
      const masked = handler(text);
      // "02/52026" only lacks a zero, which the mask may add.
      return lacksDigitsBeforeYear(text) && countDigits(masked) < DIGITS_OF_DATE ? text : masked;
    },
  };
};

const datePlaceholder = findDatePlaceholder();

export const dateMask = keepWholeDates({
  placeholder: datePlaceholder,
  handler: (text) => mask(padSingleDigits(text), datePlaceholder, { d: DIGIT, m: DIGIT, y: DIGIT }),
});

export const timeMask = {
  placeholder: 'hh:mm',
  handler: (text: string): string => mask(padSingleDigits(text), 'hh:mm xz', { h: DIGIT, m: DIGIT, x: /[ap]/i, z: /m/i }),
};

const INVALID = new Date(NaN);

/**
 * Parses a date in the format of the date mask, in the local time zone. Returns an invalid date for a day that doesn't
 * exist.
 */
export const parseDate = (text: string): Date => {
  const numbers = text.match(/\d+/g)?.map(Number) ?? [];
  const order = datePlaceholder.match(/[dmy]+/g)?.map((part) => part.charAt(0)) ?? [];
  const [year, month, day] = ['y', 'm', 'd'].map((part) => numbers[order.indexOf(part)]);
  if (year === undefined || month === undefined || day === undefined || year < 1000 || year > 9999) return INVALID;
  const date = new Date(year, month - 1, day);
  return date.getMonth() === month - 1 && date.getDate() === day ? date : INVALID;
};

/** Parses a 24-hour time such as "07:30", or a 12-hour time with AM or PM. */
export const parseTime = (text: string): Date => {
  const [hourText = '', minuteText = '', meridiem = ''] = text.trim().split(/[:\s]+/);
  const hour = Number(hourText || NaN);
  const minute = Number(minuteText || NaN);
  const isReadable = hour >= 0 && hour < 24 && minute >= 0 && minute < 60;
  if (!isReadable) return INVALID;
  const date = new Date();
  const isAfternoon = /pm/i.test(meridiem);
  date.setHours(meridiem ? (hour % 12) + (isAfternoon ? 12 : 0) : hour, minute, 0, 0);
  return date;
};
