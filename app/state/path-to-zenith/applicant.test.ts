/*
 * Checks how the application form gets its first values and how they are prepared for saving.
 * `getDefaultApplication` runs against a small made-up state, while `fillApplication` and
 * `withPlainDays` get plain form values.
 */
import { fillApplication, getDefaultApplication, withPlainDays } from './applicant';

const address = (line: string, isPrimary: boolean) => ({
  address: [line, null, null],
  city: 'Fernhill',
  state: 'CA',
  zipCode: { code: '90001', ex: '12' },
  isPrimary,
});

/**
 * Holds just the parts of the state that these tests need, so it is cast to pass as a full one.
 * The selected profile '42' is also the key of the scout's profile and ranks; profile fields given
 * by a test are added to that entry.
 */
const stateWith = (profile: object) =>
  ({
    user: { selectedProfile: '42', unit: 'Troop 45' },
    profiles: { 42: { profile: { fullName: 'Ann Núñez' }, ...profile } },
    organizations: { 'ORG-45': { data: { primaryAddress: { city: 'Lakeside', state: 'CA', zip5: '90002', zip4: '0001' } } } },
    ranks: {
      all: { entries: { 2: [{ id: 6, level: 6 }] } },
      42: { entries: { 2: [{ id: 6, dateEarned: '2025-03-04', status: 'AWARDED' }] } },
    },
    adventures: { all: {} },
  }) as never;

test('fills the form from the profile, the unit and the ranks', () => {
  // The organization name equals the user's `unit`, and its guid leads to the entry with the
  // unit's address in Lakeside. The only programme is 2, so the start date of another programme
  // stays an empty text.
  const organizationPositions = [{ organizationName: 'Troop 45', organizationGuid: 'ORG-45', unitType: 'Troop', unitNumber: '45' }];
  const programs = [{ programId: 2, dateStarted: '2020-01-02' }];
  expect(getDefaultApplication(stateWith({ organizationPositions, programs }))).toMatchObject({
    fullName: 'Ann Núñez',
    unitNumber: 'Troop 45',
    unitCity: 'Lakeside',
    unitZip: { code: '90002', ext: '0001' },
    scoutTRVStartDate: '2020-01-02',
    ascenderStartDate: '',
    keystoneScoutBoardReviewDate: '2025-03-04',
  });
});

test.each([
  ['the primary address', [address('First', false), address('Second', true)], 'Second'],
  ['the last address marked as primary', [address('First', true), address('Second', true)], 'Second'],
  ['the first address if none is primary', [address('First', false), address('Second', false)], 'First'],
  ['no address if the profile has none', [], ''],
])('fills in %s', (_, addresses, expected) => expect(getDefaultApplication(stateWith({ addresses })).userAddress).toBe(expected));

// The zip cases start from the text '75001' and from null: the text becomes a record and survives,
// while null becomes an empty record and is filled. `toMatchObject` is needed because
// `fillApplication` also adds a `unitZip` that the entries don't mention.
test.each([
  ['keeps what the user entered', { fullName: 'Ann' }, { fullName: 'Ann Núñez' }, { fullName: 'Ann' }],
  ['fills an empty text', { fullName: '' }, { fullName: 'Ann Núñez' }, { fullName: 'Ann Núñez' }],
  ['keeps an unticked box', { wasASprigScout: false }, { wasASprigScout: true }, { wasASprigScout: false }],
  ['keeps a zip code stored as text', { userZip: '75001' }, { userZip: { code: '90001' } }, { userZip: { code: '75001' } }],
  ['fills a missing zip code', { userZip: null }, { userZip: { code: '90001' } }, { userZip: { code: '90001' } }],
  ['keeps a chosen day', { dateOfBirth: new Date(2008, 1, 3) }, { dateOfBirth: '2007-01-01' }, { dateOfBirth: new Date(2008, 1, 3) }],
])('%s', (_, entered, defaults, expected) => expect(fillApplication(entered, defaults)).toMatchObject(expected));

// Months count from 0, so this is 3 February at 23:30 local time. As a UTC moment it would already
// be 4 February in places west of Greenwich, and the wrong day would be saved.
test('asks for a new signature each time, and saves the chosen day even late in the evening', () => {
  expect(fillApplication({ signature: 'Ann Núñez' }, {})).not.toHaveProperty('signature');
  expect(withPlainDays({ dateOfBirth: new Date(2008, 1, 3, 23, 30) })).toEqual({ dateOfBirth: '2008-02-03' });
});
