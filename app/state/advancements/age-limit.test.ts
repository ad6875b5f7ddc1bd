/*
 * Checks the age limit, the exempt positions and the choice of the date on which the age is
 * checked.
 */
import { getChangeDate, holdsOtherPosition, isPastAgeLimit } from './age-limit';

// The birthday still passes at 17:30, and the next day doesn't. An empty or unreadable birthday is
// never past the limit.
test.each([
  ['2005-03-10', '2023-03-10', false],
  ['2005-03-10', '2023-03-10T17:30', false],
  ['2005-03-10', '2023-03-11', true],
  ['2004-02-29', '2022-02-28', false],
  ['2004-02-29', '2022-03-01', true],
  ['', '2023-03-11', false],
  ['unknown', '2023-03-11', false],
])('someone born on "%s" is past the limit on %s: %s', (birthday, date, expected) => expect(isPastAgeLimit(birthday, date)).toBe(expected));

// Ids may be numbers or text, so '644' is exempt too.
test.each([
  [[], false],
  [[{ PKPositionId: 730 }, { PKPositionId: '644' }], false],
  [[{ PKPositionId: 730 }, { PKPositionId: 12 }], true],
])('positions %j include one that is not exempt: %s', (positions, expected) => expect(holdsOtherPosition(positions)).toBe(expected));

test('checks the age on the day of the requirement with the lowest id, and today for an undo', () => {
  const change = { completed: 'True', started: 'True' };
  // Ids are compared as numbers: 9 comes before 20, although '20' sorts before '9' as text.
  expect(
    getChangeDate({ 20: { id: '20', dateCompleted: '2020-01-01', ...change }, 9: { id: '9', dateCompleted: '2021-01-01', ...change } }),
  ).toBe('2021-01-01');
  expect(getChangeDate({ 9: { id: 9, completed: 'False', started: 'False' } })).toBeInstanceOf(Date);
});
