/*
 * Checks how `transformPersonProfile` turns an answer into a profile: the programme codes and
 * their order, and the joining of units, positions, addresses and phones.
 */
import { transformPersonProfile, type ProfileBody } from './transforms';

const codes = (...programIds: (number | string)[]) =>
  transformPersonProfile(
    { profile: {}, currentProgramsAndRanks: programIds.map((programId) => ({ programId })) } as ProfileBody,
    '7',
  ).programs?.map(({ programCode }) => programCode);

// Ids 4 and 5 are expected to bring in scoutsTRV, which id 2 stands for itself; the unknown 99
// keeps an undefined code.
test.each([
  ['adds Scouts TRV to a programme for older youth', [4], ['ascenda', 'scoutsTRV']],
  ['sorts the programmes in display order', [1, 5], ['mosselTrevana', 'scoutsTRV', 'sprigTrevana']],
  ['adds Scouts TRV only once', ['2', 4], ['ascenda', 'scoutsTRV']],
  ['adds Scouts TRV to no other programme', [1], ['sprigTrevana']],
  ['lists career and unknown programmes first', [4, 6, 99], ['vocataPost', undefined, 'ascenda', 'scoutsTRV']],
])('%s', (_rule, programIds, expected) => {
  expect(codes(...programIds)).toEqual(expected);
});

test('joins units and positions without changing the stored answer', () => {
  const body: ProfileBody = {
    profile: { firstName: 'Ann', isAdult: 'True' },
    currentProgramsAndRanks: [{ programId: 2, unitName: 'Troop 45' }],
    organizationPositions: [
      {
        organizationId: '9045',
        organizationName: 'Troop 45',
        positions: [{ id: '300', name: 'Member' }, { id: '300' }, { id: '103' }, { id: 103, name: 'Helper' }],
      },
      { organizationId: '1', positions: [{ id: '5' }] },
    ],
    addresses: [{ isPrimary: 'true', address1: 'A', zipCode: '90001', zipCodeEx: '12', extra: 1 }],
    phones: [{ isPrimary: 'True', countryId: 1, type: ' Home ' }],
  };
  // Taken before the call, as a change made in place would otherwise show in both texts.
  const stored = JSON.stringify(body);
  const person = transformPersonProfile(body, '7');
  expect(JSON.stringify(body)).toBe(stored);
  expect(person).toMatchObject({ isAdult: true, isYouth: false, profile: { userId: '7', firstName: 'Ann' } });
  // The unit id comes from the organization whose name equals `unitName`, Troop 45.
  expect(person.programs).toMatchObject([{ programCode: 'scoutsTRV', unitId: '9045' }]);
  // Only the named positions are left. The number 103 shows that the row named Helper was used,
  // not the nameless '103'.
  expect(person.positions?.map(({ id, organizationId }) => [id, organizationId])).toEqual([
    ['300', '9045'],
    [103, '9045'],
  ]);
  // The address says 'true' in lower case, which doesn't count as primary; the phone says 'True',
  // which does.
  expect(person.addresses).toMatchObject([
    { isPrimary: false, address: ['A', undefined, undefined], zipCode: { code: '90001', ex: '12' } },
  ]);
  expect(person.phones).toMatchObject([{ isPrimary: true, countryId: '1', type: 'home' }]);
});
