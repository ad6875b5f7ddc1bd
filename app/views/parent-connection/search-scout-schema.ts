import type { SearchValues } from 'app/state/add-parent-connection/types';

/** The values as typed, with the date of birth as "YYYY-MM-DD". */
export interface SearchForm {
  firstName: string;
  lastName: string;
  memberId: string;
  dateOfBirth: string;
}

/** The last part of the text keys below "scouts.findForm.error.". */
export type SearchProblem = 'required' | 'number' | 'date' | 'future';
export type SearchProblems = Partial<Record<keyof SearchForm, SearchProblem>>;

/** The start of the typed day in local time. Parsed as UTC, it would be the day before, west of Greenwich. */
const toLocalDay = (text: string): Date | null => {
  const [year = 0, month = 0, day = 0] = text.split('-').map(Number);
  const date = new Date(year, month - 1, day);
  const isReal = year >= 1900 && date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day;
  return isReal ? date : null;
};

const findDateProblem = (text: string): SearchProblem | undefined => {
  if (/^-*$/.test(text)) return 'required';
  const date = toLocalDay(text);
  if (!date) return 'date';
  return date.getTime() > Date.now() ? 'future' : undefined;
};

const findNumberProblem = (text: string): SearchProblem | undefined => {
  if (text === '') return 'required';
  return /^\d+$/.test(text) && Number(text) > 0 && Number.isSafeInteger(Number(text)) ? undefined : 'number';
};

/** Checks all fields at once. Returns the values to send, or the problem of each invalid field. */
export const searchScoutSchema = (form: SearchForm): { values: SearchValues } | { problems: SearchProblems } => {
  const firstName = form.firstName.trim();
  const lastName = form.lastName.trim();
  const memberId = form.memberId.trim();
  const found: SearchProblems = {
    firstName: firstName ? undefined : 'required',
    lastName: lastName ? undefined : 'required',
    memberId: findNumberProblem(memberId),
    dateOfBirth: findDateProblem(form.dateOfBirth),
  };
  const dateOfBirth = toLocalDay(form.dateOfBirth);
  return Object.values(found).some(Boolean) || !dateOfBirth
    ? { problems: found }
    : { values: { firstName, lastName, memberId: Number(memberId), dateOfBirth } };
};

/** Turns "05/20/2010" into "2010-05-20". Parts that aren't typed yet stay empty. */
export const toFormDate = (typed: string): string => {
  const [month = '', day = '', year = ''] = typed.split('/');
  return [year, month, day].join('-');
};
