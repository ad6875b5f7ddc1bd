/*
 * Converts between dates, second counts and the padded parts of a clock display. A count goes
 * through `secondsToTimeObject` and then `timeObjectStringify`.
 */
import { formatPattern } from 'app/utils/dates';

export interface TimeRecord<Value> {
  hours: Value;
  minutes: Value;
  seconds: Value;
}

/** Whole seconds from `start` to `end`. */
export const difference = (end: Date, start: Date = new Date()): number => Math.trunc((end.getTime() - start.getTime()) / 1000) || 0;

/**
 * Hours are not wrapped into days: 3725 gives 1, 2 and 5, and 90000 gives 25 hours.
 */
export const secondsToTimeObject = (total = 0): TimeRecord<number> => {
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor((total - hours * 3600) / 60);
  return { hours, minutes, seconds: Math.floor(total - hours * 3600 - minutes * 60) };
};

export const twoDigits = (value: number): string => String(value).padStart(2, '0');

export const timeObjectStringify = ({ hours, minutes, seconds }: TimeRecord<number>): TimeRecord<string> => ({
  hours: twoDigits(hours),
  minutes: twoDigits(minutes),
  seconds: twoDigits(seconds),
});

/** "YYYY-MM-DDTHH:mm:ss", in UTC or in local time. */
export const parseDate = (date: Date | string | number, utc = false): string => {
  const value = new Date(date);
  // An invalid date must not get here, as `toISOString` would throw. The slice drops the
  // milliseconds and the "Z".
  if (utc && !Number.isNaN(value.getTime())) return value.toISOString().slice(0, 19);
  return formatPattern(value, 'YYYY-MM-DDTHH:mm:ss');
};
