/*
 * Checks which badges take the places of the top rank's record, and how the earned count follows
 * from their statuses. The table runs against a tiny made-up rank, the last test against a
 * configured version.
 */
import { linkedMeritBadgesConfig } from '../ranks/config';
import { getZenithMBRecord, isChoice, type RecordBadge } from './zenith-record';

/**
 * Place a accepts badge 1 only, place b either 2 or 3. The difference 4 - 2 leaves two places for
 * electives.
 */
const config = { zenithMBRequired: 2, totalMBRequired: 4, zenithRequiredOrder: { a: 1, b: [2, 3] } };
const badge = (id: number, status: string, dateCompleted = ''): RecordBadge => ({ id, status, dateCompleted });
/**
 * Shows a choice by its label. With no known badges, an unfilled place is an empty record and
 * appears as undefined. An alternative that loses place b turns up again as an elective, hence 3
 * before 2.
 */
const ids = (badges: RecordBadge[], known: Record<string, RecordBadge> = {}) =>
  getZenithMBRecord(config, badges, known).meritBadges.map((slot) => (isChoice(slot) ? slot.label : slot.id));

test.each([
  [
    'the later of two alternatives if it was completed first, even if the other has been awarded',
    [badge(2, 'AWARDED', '2024-05-01'), badge(3, 'COMPLETED', '2024-04-01')],
    [undefined, 3, 2],
  ],
  [
    'the later of two alternatives if its status is higher, even if the other was completed first',
    [badge(2, 'COMPLETED', '2024-04-01'), badge(3, 'AWARDED', '2024-05-01')],
    [undefined, 3, 2],
  ],
  ['the only started alternative', [badge(3, 'STARTED')], [undefined, 3]],
  ['a choice if no alternative is started', [], [undefined, 'b']],
  ['at most two elective badges', [badge(1, 'AWARDED'), badge(7, 'AWARDED'), badge(8, 'AWARDED'), badge(9, 'AWARDED')], [1, 'b', 7, 8]],
])("the top rank's record shows %s", (_, badges, expected) => {
  expect(ids(badges)).toEqual(expected);
});

test('completed badges fill places, but only approved ones count as earned', () => {
  const version = linkedMeritBadgesConfig.zenith?.[42];
  if (!version) throw new Error('The version is missing');
  // Takes the first alternative where a place offers several, so each required place is filled.
  const wanted = Object.values(version.zenithRequiredOrder ?? {}).map((slot) => (typeof slot === 'number' ? slot : Number(slot[0])));
  const all = (status: string) => [...wanted, 901, 902, 903, 904, 905, 906, 907, 908].map((id) => badge(id, status));
  expect(getZenithMBRecord(version, all('AWARDED'), {})).toMatchObject({ earnedCount: 21, progress: '100', allEarned: true });
  // The count needs a status above COMPLETED, so the same full record earns 0 here.
  expect(getZenithMBRecord(version, all('COMPLETED'), {})).toMatchObject({ earnedCount: 0, progress: '0', allEarned: false });
});
