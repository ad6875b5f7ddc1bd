import { dayOf } from 'app/state/events/event-times';
import { formatDateForAPI } from 'app/utils/dates';
import { fromDayKey, toDayKey } from 'kit/utils/calendar-days';

interface Dated {
  startDate: string;
  endDate: string;
}

/** The days an event touches, as "YYYY-MM-DD"; one that ends before it starts has the day of its end. */
const daysOf = ({ startDate, endDate }: Dated): [first: string, last: string] => {
  const end = endDate || startDate;
  return [dayOf(startDate !== '' && startDate < end ? startDate : end), dayOf(end)];
};

/** The rows that start in the month of the day. */
export const getEventsForMonth = <Row extends Dated>(rows: readonly Row[], day: Date): Row[] => {
  const month = formatDateForAPI(day).slice(0, 7);
  return rows.filter(({ startDate }) => startDate.startsWith(month));
};

/** The rows that touch the day, or those that start in its month. */
export const getEventsForDate = <Row extends Dated>(rows: readonly Row[], day: Date, isByDay: boolean): Row[] => {
  if (!isByDay) return getEventsForMonth(rows, day);
  const key = formatDateForAPI(day);
  return rows.filter((row) => {
    const [first, last] = daysOf(row);
    return first <= key && key <= last;
  });
};

/** A mistyped year must not keep the calendar busy. */
const LONGEST_EVENT = 366;

/** The calendar's dots: one under every day that an event touches. */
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
