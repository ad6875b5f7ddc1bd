import { newDayBeginOfDay } from 'app/utils/dates';

export type TrainingStatus = 'valid' | 'expiring' | 'expired';

const DAY = 24 * 60 * 60 * 1000;
const WARNING_DAYS = 60;
const NO_EXPIRY = 100;

/** The number of calendar days until a date such as "12/31/2026". A day on which the clocks change still counts as one. */
export const getDaysLeft = (expirationDate?: string | null): number => {
  if (!expirationDate) return NO_EXPIRY;
  const [month, day, year] = [expirationDate.slice(0, 2), expirationDate.slice(3, 5), expirationDate.slice(6)].map(Number);
  const expiry = new Date(year ?? 0, (month ?? 1) - 1, day);
  return Math.round((expiry.getTime() - newDayBeginOfDay().getTime()) / DAY);
};

export const getTrainingStatus = (daysLeft: number): TrainingStatus => {
  if (daysLeft <= 0) return 'expired';
  return daysLeft <= WARNING_DAYS ? 'expiring' : 'valid';
};
