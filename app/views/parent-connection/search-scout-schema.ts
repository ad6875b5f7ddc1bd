import type { SearchValues } from 'app/state/add-parent-connection/types';

/** As typed; the day of birth as "YYYY-MM-DD". */
export interface SearchForm {
  firstName: string;
  lastName: string;
  memberId: string;
  dateOfBirth: string;
}

/** Ends of the texts under "scouts.findForm.error." */
export type SearchProblem = 'required' | 'number' | 'date' | 'future';
export type SearchProblems = Partial<Record<keyof SearchForm, SearchProblem>>;

/** The local start of the day as it was typed: read as universal time it would be the day before, west of it. */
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

/** Checks all fields at once: either what to send, or what is wrong with each field. */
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

/** "05/20/2010" is kept as "2010-05-20"; parts not typed yet stay empty. */
export const toFormDate = (typed: string): string => {
  const [month = '', day = '', year = ''] = typed.split('/');
  return [year, month, day].join('-');
};
