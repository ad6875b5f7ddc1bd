/*
 * Checks how completed merit badges are shared out among the ranks, by completion date and by
 * whether they are required.
 */
import { linkMeritBadges } from './rank-links';
import type { MeritBadgeEntry } from './types';

/**
 * Beacon has 4 required places out of 6, which leaves 2 open ones that any badge can take.
 */
const ranks = {
  beacon: { zenithMBRequired: 4, totalMBRequired: 6, zenithRequiredOrder: null },
  keystone: { zenithMBRequired: 3, totalMBRequired: 5, zenithRequiredOrder: null },
};
const badge = (name: string, dateCompleted: string) => ({ name, status: 'COMPLETED', dateCompleted }) as MeritBadgeEntry;
/**
 * R1 to R4 are completed on 1 to 4 January; only the date of R5 varies.
 */
const required = (last: string) =>
  ['2024-01-01', '2024-01-02', '2024-01-03', '2024-01-04', last].map((date, place) => badge(`R${place + 1}`, date));
const others = (first: string) => [badge('X1', first), badge('X2', '2024-06-01'), badge('X3', '2024-06-02')];

// In the second case R1 to R4 fill the required places. X1 of 1 March then comes before R5 of 1
// April in the two open places, and X2 and X3 go on to keystone. In the third case X1 doesn't fill
// a required place, so two stay empty.
test.each([
  ['in the order in which they were completed', required('2024-02-01'), others('2024-03-01'), 'R1 R2 R3 R4 R5 X1', 'X2 X3'],
  [
    'an elective badge that was completed first takes the first open place',
    required('2024-04-01'),
    others('2024-03-01'),
    'R1 R2 R3 R4 X1 R5',
    'X2 X3',
  ],
  ['some places stay empty', required('2024-04-01').slice(0, 2), others('2024-03-01').slice(0, 1), 'R1 R2 X1', ''],
])('assigns badges to the ranks: %s', (_, zenith, elective, beacon, keystone) => {
  const names = (badges: MeritBadgeEntry[] = []) => badges.map(({ name }) => name).join(' ');
  const links = linkMeritBadges(ranks, zenith, elective);
  expect([names(links.beacon), names(links.keystone)]).toEqual([beacon, keystone]);
});
