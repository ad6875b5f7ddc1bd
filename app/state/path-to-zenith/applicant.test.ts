import { fillApplication, getDefaultApplication, withPlainDays } from './applicant';

const address = (line: string, isPrimary: boolean) => ({
  address: [line, null, null],
  city: 'Fernhill',
  state: 'CA',
  zipCode: { code: '90001', ex: '12' },
  isPrimary,
});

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

test('the form starts from the profile, the unit and the ranks', () => {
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
  ['the primary one', [address('First', false), address('Second', true)], 'Second'],
  ['the last primary one', [address('First', true), address('Second', true)], 'Second'],
  ['the first without a primary one', [address('First', false), address('Second', false)], 'First'],
  ['none', [], ''],
])('of the addresses %s counts', (_, addresses, expected) =>
  expect(getDefaultApplication(stateWith({ addresses })).userAddress).toBe(expected),
);

test.each([
  ['what was entered stays', { fullName: 'Ann' }, { fullName: 'Ann Núñez' }, { fullName: 'Ann' }],
  ['an empty text is filled', { fullName: '' }, { fullName: 'Ann Núñez' }, { fullName: 'Ann Núñez' }],
  ['a box left empty is an answer', { wasASprigScout: false }, { wasASprigScout: true }, { wasASprigScout: false }],
  ['a plain zip stays', { userZip: '75001' }, { userZip: { code: '90001' } }, { userZip: { code: '75001' } }],
  ['a missing zip is filled', { userZip: null }, { userZip: { code: '90001' } }, { userZip: { code: '90001' } }],
  ['a picked day stays', { dateOfBirth: new Date(2008, 1, 3) }, { dateOfBirth: '2007-01-01' }, { dateOfBirth: new Date(2008, 1, 3) }],
])('%s', (_, entered, defaults, expected) => expect(fillApplication(entered, defaults)).toMatchObject(expected));

test('the last signature does not sign again, and an evening does not change the day', () => {
  expect(fillApplication({ signature: 'Ann Núñez' }, {})).not.toHaveProperty('signature');
  expect(withPlainDays({ dateOfBirth: new Date(2008, 1, 3, 23, 30) })).toEqual({ dateOfBirth: '2008-02-03' });
});
