import { formatDateForAPI, formatPattern, toDate, type DateArgument } from 'app/utils/dates';
import { MONTHS_AFTER, MONTHS_BEFORE, TREVANA_YEAR_START_MONTH } from './constants';

const WRITTEN_TIME = /^(\d{4}-\d{2}-\d{2})(?:[T ](\d{2}:\d{2})(:\d{2})?)?/;

/**
 * Returns an event's time as it is written, such as "2024-06-14T19:30:00". These texts sort in the order of time, whatever
 * the device's time zone, and also across a clock change. Empty without a date.
 */
export const toWallClock = (date: unknown): string => {
  if (typeof date === 'string') {
    const [, day, time = '00:00', seconds = ':00'] = WRITTEN_TIME.exec(date.trim()) ?? [];
    const text = `${day}T${time}${seconds}`;
    return day === undefined || Number.isNaN(toDate(text).getTime()) ? '' : text;
  }
  const isMoment = (date instanceof Date || typeof date === 'number') && !Number.isNaN(toDate(date).getTime());
  return isMoment ? formatPattern(date, 'YYYY-MM-DDTHH:mm:ss') : '';
};

/** The current local time of the device. */
export const wallClockNow = (): string => formatPattern(new Date(), 'YYYY-MM-DDTHH:mm:ss');

/** "YYYY-MM-DD". */
export const dayOf = (wallClock: string): string => wallClock.slice(0, 10);

interface Dated {
  startDate: string;
  endDate: string;
}

/** Some events were saved with their end before their start. */
export const spanOf = ({ startDate, endDate }: Dated): [first: string, last: string] => {
  const [start, end] = [startDate || endDate, endDate || startDate];
  return start <= end ? [start, end] : [end, start];
};

const monthsFrom = (now: Date, months: number): string => formatDateForAPI(new Date(now.getFullYear(), now.getMonth() + months, 1));

/** The period of every event list. It starts and ends with the first day of a month. */
export const getEventDates = (now = new Date()) => ({
  fromDate: monthsFrom(now, -MONTHS_BEFORE),
  toDate: monthsFrom(now, MONTHS_AFTER),
});

/** From the start of the programme year to today. */
export const getStatisticsDate = (now: DateArgument = new Date()) => {
  const today = toDate(now);
  const startMonth = TREVANA_YEAR_START_MONTH - 1;
  const year = today.getFullYear() - (today.getMonth() < startMonth ? 1 : 0);
  return { startDate: formatDateForAPI(new Date(year, startMonth, 1)), endDate: formatDateForAPI(today) };
};
