/*
 * Checks filtering and sorting of the roster on a small fixed group, then which role types may
 * edit a website. Each roster row states only the options that differ from the defaults, and the
 * result is compared as a string of first names.
 */
import type { RosterEntry } from 'app/state/organizations/types';
import { arrangeRoster } from './roster-order';
import { isAllowedToEdit } from './unit-address';

/**
 * Level 0 stands for a youth without a rank: no awarded ranks and no approved one.
 */
const member = (firstName: string, age: number, level: number, subUnitId: number, memberId: string) =>
  ({
    firstName,
    personFullName: `${firstName} Vale`,
    age,
    memberId,
    subUnitId,
    highestRanksAwarded: level ? [{ level, unitTypeId: 2 }] : [],
    highestRankApproved: level ? { rank: `R${level}` } : undefined,
  }) as unknown as RosterEntry;

/**
 * The input order decides ties. By ascending rank it is Zoë 0, Cy 0, ada 2, Ben 5, so rank-desc
 * reverses this to Ben, ada, Cy, Zoë. The number 3120 contains 12 but doesn't start with it, so
 * the query 12 finds only ada.
 */
const youth = [
  member('ada', 12, 2, 7, '1201'),
  member('Zoë', 11, 0, -1, '3120'),
  member('Ben', 12, 5, 12, '4000'),
  member('Cy', 9, 0, 12, '5'),
];

test.each([
  [{}, 'Ben Cy Zoë ada'],
  [{ sortBy: 'firstName-desc' }, 'ada Zoë Cy Ben'],
  [{ sortBy: 'rank-desc' }, 'Ben ada Cy Zoë'],
  [{ sortBy: 'age-asc' }, 'Cy Zoë ada Ben'],
  [{ query: '12' }, 'ada'],
  [{ query: 'vale' }, 'Ben Cy Zoë ada'],
  [{ query: 'zoe ' }, 'Zoë'],
  [{ selectedRanks: ['R5', 'R2'] }, 'Ben ada'],
  [{ selectedRanks: ['R5'], selectedSubUnits: [12] }, 'Ben'],
  [{ selectedSubUnits: [12] }, 'Ben Cy'],
] as const)('the roster with %j shows %s', (view, names) => {
  // The row is spread last, so that its options replace the defaults.
  const shown = arrangeRoster(youth, { query: '', sortBy: 'firstName-asc', unitTypeId: 2, ...view });
  expect(shown.map(({ firstName }) => firstName).join(' ')).toBe(names);
});

test.each([
  ['Unit Trio Delegate', true],
  ['unit trio chair', false],
])('the role type %s may edit the website: %s', (roleType, isAllowed) => {
  expect(isAllowedToEdit([{ roleTypes: [{}, { roleType }] } as never])).toBe(isAllowed);
});
