import { newDayBeginOfDay, newDayEndOfDay, toDate } from 'app/utils/dates';
import type { DateArgument } from 'app/utils/dates';
import type { PersonPosition } from '../person/types';
import type { RequirementChanges } from './types';

const AGE_LIMIT = 18;
const EXEMPT_POSITIONS: ReadonlySet<number> = new Set([644, 730, 648]);

/** The day of the eighteenth birthday; someone born on 29 February has it on the 28th. None without a usable birthday. */
const getAgeLimit = (dateOfBirth?: DateArgument | null): Date | undefined => {
  if (!dateOfBirth) return undefined;
  const birthday = toDate(dateOfBirth);
  if (Number.isNaN(birthday.getTime())) return undefined;
  const limit = new Date(birthday);
  limit.setFullYear(birthday.getFullYear() + AGE_LIMIT);
  if (limit.getMonth() !== birthday.getMonth()) limit.setDate(0);
  return limit;
};

/** The birthday itself is still in time, at whatever hour. */
export const isPastAgeLimit = (dateOfBirth: DateArgument | null | undefined, date: DateArgument): boolean => {
  const limit = getAgeLimit(dateOfBirth);
  return limit !== undefined && newDayBeginOfDay(date) > newDayEndOfDay(limit);
};

/** Requirements and approvals hold different people to the limit: each caller picks its side of this line. */
export const holdsOtherPosition = (positions: readonly PersonPosition[] = []): boolean =>
  positions.some(({ PKPositionId }) => !EXEMPT_POSITIONS.has(Number(PKPositionId)));

/** The day that a change is checked for. Taking a requirement back happens now. */
export const getChangeDate = (changes: Readonly<RequirementChanges>): DateArgument => {
  const [first] = Object.values(changes).sort((a, b) => Number(a.id) - Number(b.id));
  return first?.dateCompleted || new Date();
};
