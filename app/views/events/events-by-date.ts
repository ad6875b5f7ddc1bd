import { dayOf } from 'app/state/events/event-times';
import { formatDateForAPI } from 'app/utils/dates';
import { fromDayKey, toDayKey } from 'kit/utils/calendar-days';

interface Dated {
  startDate: string;
  endDate: string;
}

/** The first and last day of an event, as "YYYY-MM-DD". If the event ends before it starts, both are the day of its end. */
const daysOf = ({ startDate, endDate }: Dated): [first: string, last: string] => {
  const end = endDate || startDate;
  return [dayOf(startDate !== '' && startDate < end ? startDate : end), dayOf(end)];
};

/** The rows that start in the same month as the day. */
export const getEventsForMonth = <Row extends Dated>(rows: readonly Row[], day: Date): Row[] => {
  const month = formatDateForAPI(day).slice(0, 7);
  return rows.filter(({ startDate }) => startDate.startsWith(month));
};

/** The rows that take place on the day, or those that start in its month. */
export const getEventsForDate = <Row extends Dated>(rows: readonly Row[], day: Date, isByDay: boolean): Row[] => {
  if (!isByDay) return getEventsForMonth(rows, day);
  const key = formatDateForAPI(day);
  return rows.filter((row) => {
    const [first, last] = daysOf(row);
    return first <= key && key <= last;
  });
};

/** Limits the number of marked days, so that a mistyped year doesn't block the calendar. */
const LONGEST_EVENT = 366;

/** The calendar's dots, one for each day of an event. */
export const getMarkedDates = (rows: readonly Dated[]): Record<string, { marked: true }> => {
  const marks: Record<string, { marked: true }> = {};
  for (const row of rows) {
    const [first, last] = daysOf(row);
    if (first === '') continue;
    marks[first] = { marked: true };
    if (first === last) continue;
    const day = fromDayKey(first);
    for (let count = 1; count < LONGEST_EVENT && toDayKey(day) < last; count += 1) {
      day.setDate(day.getDate() + 1);
      marks[toDayKey(day)] = { marked: true };
    }
  }
  return marks;
};
