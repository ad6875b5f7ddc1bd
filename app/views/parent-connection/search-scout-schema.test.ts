/*
 * Checks the search form's validation from a single valid form: once as it stands, and then with
 * one or more fields replaced by bad values.
 */
import { formatDateForAPI } from 'app/utils/dates';
import { searchScoutSchema, toFormDate } from './search-scout-schema';

const form = { firstName: ' Ada ', lastName: 'Reed', memberId: '00123', dateOfBirth: toFormDate('05/20/2010') };

// The date is compared through formatDateForAPI, as a local day, so the result doesn't depend on
// the time zone of the machine.
test('returns trimmed values, and the date of birth as typed', () => {
  const checked = searchScoutSchema(form);
  if (!('values' in checked)) throw new Error('The form was refused');
  const { dateOfBirth, ...values } = checked.values;
  expect(values).toEqual({ firstName: 'Ada', lastName: 'Reed', memberId: 123 });
  expect(formatDateForAPI(dateOfBirth)).toBe('2010-05-20');
});

// February 30 would roll over to March 2, and "05/20" has no year; both count as bad dates. The
// last case proves that problems are collected together.
test.each([
  [{ firstName: '  ' }, { firstName: 'required' }],
  [{ memberId: '0' }, { memberId: 'number' }],
  [{ memberId: '-5' }, { memberId: 'number' }],
  [{ memberId: '12.5' }, { memberId: 'number' }],
  [{ dateOfBirth: toFormDate('') }, { dateOfBirth: 'required' }],
  [{ dateOfBirth: toFormDate('05/20') }, { dateOfBirth: 'date' }],
  [{ dateOfBirth: toFormDate('02/30/2010') }, { dateOfBirth: 'date' }],
  [{ dateOfBirth: '2999-01-01' }, { dateOfBirth: 'future' }],
  [
    { lastName: '', memberId: 'x' },
    { lastName: 'required', memberId: 'number' },
  ],
])('refuses %j', (changes, problems) => {
  // toEqual ignores undefined properties, so valid fields may stay in the result as undefined.
  expect(searchScoutSchema({ ...form, ...changes })).toEqual({ problems });
});
