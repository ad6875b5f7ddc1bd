import { newDayBeginOfDay, newDayEndOfDay, toDate } from 'app/utils/dates';
import type { DateArgument } from 'app/utils/dates';
import type { PersonPosition } from '../person/types';
import type { RequirementChanges } from './types';

const AGE_LIMIT = 18;
const EXEMPT_POSITIONS: ReadonlySet<number> = new Set([644, 730, 648]);

/** The eighteenth birthday, or undefined without a valid date of birth. Scouts born on 29 February have it on the 28th. */
const getAgeLimit = (dateOfBirth?: DateArgument | null): Date | undefined => {
  if (!dateOfBirth) return undefined;
  const birthday = toDate(dateOfBirth);
  if (Number.isNaN(birthday.getTime())) return undefined;
  const limit = new Date(birthday);
  limit.setFullYear(birthday.getFullYear() + AGE_LIMIT);
  if (limit.getMonth() !== birthday.getMonth()) limit.setDate(0);
  return limit;
};

/** The birthday itself is still within the limit, at any time of day. */
export const isPastAgeLimit = (dateOfBirth: DateArgument | null | undefined, date: DateArgument): boolean => {
  const limit = getAgeLimit(dateOfBirth);
  return limit !== undefined && newDayBeginOfDay(date) > newDayEndOfDay(limit);
};

/**
 * Whether the person has a position that isn't exempt. Requirement lists only check the age of people without one;
 * approvals, and starting a merit badge, only check people with one.
 */
export const holdsOtherPosition = (positions: readonly PersonPosition[] = []): boolean =>
  positions.some(({ PKPositionId }) => !EXEMPT_POSITIONS.has(Number(PKPositionId)));

/** The date on which the age is checked. An undo counts as done now. */
export const getChangeDate = (changes: Readonly<RequirementChanges>): DateArgument => {
  const [first] = Object.values(changes).sort((a, b) => Number(a.id) - Number(b.id));
  return first?.dateCompleted || new Date();
};
