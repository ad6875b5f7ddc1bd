import { toDate, type DateArgument } from 'app/utils/dates';

export interface Period {
  startDate?: DateArgument | null;
  /** Missing while the position is still held. */
  endDate?: DateArgument | null;
}

/** Calendar days since the epoch. The difference between two moments would be an hour short when the clocks change. */
const dayNumber = (date: DateArgument): number => {
  const day = toDate(date);
  return Date.UTC(day.getFullYear(), day.getMonth(), day.getDate()) / 86_400_000;
};

/** Counts the days after `since` on which the scout held a position. Days with two positions count once. */
export const countLeadershipDays = (positions: readonly Period[], since: DateArgument | null | undefined, today = new Date()): number => {
  if (!since) return 0;
  const from = dayNumber(since);
  const periods = positions
    .map(({ startDate, endDate }) => ({ start: dayNumber(startDate || NaN), end: dayNumber(endDate || today) }))
    .filter(({ start, end }) => start <= end)
    .sort((a, b) => a.start - b.start);
  let days = 0;
  let counted = from;
  for (const { start, end } of periods) {
    const first = Math.max(start, counted);
    if (end > first) days += end - first;
    counted = Math.max(counted, end);
  }
  return days;
};
