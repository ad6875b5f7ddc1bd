/*
 * Checks the pure functions that choose which ranks and requirements a scout or leader sees. Most
 * cases build a short list of ranks, pass it straight to a function and compare ids, names or text
 * keys, so no store or screen is needed. Only the date cases touch shared state, because they
 * replace the clock.
 */
import type { UserRank } from 'app/state/ranks/types';
import { getDisabledRequirements } from './disabled-requirements';
import { findShownRank, getLeaderColumns, getPanelRanks, getRanksAhead, getRanksNote } from './rank-choices';

/**
 * Ids and names follow the position, starting at 1: ranksOf('AWARDED', 'STARTED') gives R1 with id
 * 1 and R2 with id 2.
 */
const ranksOf = (...statuses: string[]): UserRank[] =>
  statuses.map((status, place) => ({ id: place + 1, name: `R${place + 1}`, status, progress: 0 }) as UserRank);

// The rows come in pairs on either side of the moment when six months are over. From 15 January
// that is midnight on 15 July. From 31 August it is 29 February 2024, the last day of a month that
// has no 31st.
test.each([
  ['2024-07-14T23:59:00', '2024-01-15', true],
  ['2024-07-15T00:00:00', '2024-01-15', false],
  ['2024-02-28T12:00:00', '2023-08-31', true],
  ['2024-02-29T12:00:00', '2023-08-31', false],
])('on %s, a rank earned on %s blocks a requirement of the next one: %s', (now, dateEarned, isHeld) => {
  // The clock must be set before the call, since the function is given no current time. A date
  // with a time but no zone is read as local time.
  jest.useFakeTimers({ now: new Date(now) });
  // Only 603 depends on the date here; 1508 and 611 stay blocked in both outcomes.
  expect(getDisabledRequirements([{ id: 5, dateEarned }, { id: 6 }]).map(({ id }) => id)).toEqual(isHeld ? [1508, 603, 611] : [1508, 611]);
  jest.useRealTimers();
});

test.each([
  [
    ['NOT_STARTED', 'NOT_STARTED', 'NOT_STARTED'],
    [undefined, 1, 2],
  ],
  [
    ['AWARDED', 'STARTED', 'NOT_STARTED'],
    [undefined, 1, 2],
  ],
  [
    ['AWARDED', 'LEADER_APPROVED', 'COMPLETED'],
    [1, 2, 3],
  ],
  [
    ['AWARDED', 'AWARDED', 'AWARDED'],
    [2, 3, undefined],
  ],
  [[], [undefined, undefined, undefined]],
])('with the statuses %j, a leader sees the ranks %j', (statuses, ids) => {
  expect(getLeaderColumns(ranksOf(...statuses)).map(({ rank }) => rank?.id)).toEqual(ids);
});

test('finds the requested rank by number or text, also after the list has changed', () => {
  const ranks = ranksOf('AWARDED', 'STARTED', 'DISABLED');
  // The id 9 isn't in the list and undefined becomes NaN, which equals nothing. Both searches give
  // -1, which is raised to 0.
  expect([2, '2', 9, undefined].map((id) => findShownRank(ranks, id))).toEqual([1, 1, 0, 0]);
  expect(findShownRank(ranks.slice(1), 2)).toBe(0);
});

test('names the held rank and the open ones, but never blocked ones', () => {
  const ranks = ranksOf('AWARDED', 'STARTED', 'NOT_STARTED', 'DISABLED');
  const [current = {}, next = {}] = ranks;
  const ahead = getRanksAhead(ranks, current, next);
  // Both ranks are empty by default, so each expectation names only the fields that matter to it.
  const note = (fields: object) => getRanksNote({ current: {}, next: {}, ahead, hasZenith: false, programCode: 'scoutsTRV', ...fields });
  expect(ahead.map(({ id }) => id)).toEqual([2, 3]);
  expect(note({ current, next })).toEqual(['earnedWorking', { name: 'R1', next: 'R2, R3' }]);
  expect(note({ next })).toEqual(['firstRank']);
  // R3 is NOT_STARTED, so it doesn't count as being worked on and the welcome appears instead of
  // firstRank.
  expect(note({ next: ranks[2] })).toEqual(['welcome.scoutsTRV']);
  expect(note({ current, hasZenith: true })).toEqual(['zenithRank']);
  expect(note({ current })).toBeUndefined();
});

/**
 * The ids matter: the step from Fennick to Lantern Crest is found by the numbers 11 and 12, not by
 * the names.
 */
const heron = { id: 9, name: 'Heron' };
const fennick = { id: 11, name: 'Fennick' };
const lanternCrest = { id: 12, name: 'Lantern Crest' };

// The pair of numbers gives the positions of the current and the next rank. An empty pair falls
// back to -1, which finds nothing and so stands for a scout with neither.
test.each([
  [
    'no longer shows an earned den rank as the next one',
    [
      { ...heron, status: 'AWARDED' },
      { ...fennick, status: 'DISABLED' },
    ],
    [0, 0],
    { hero: 'Heron', isHeroNext: false, others: [], note: undefined },
  ],
  [
    'shows Lantern Crest as the next rank after Fennick',
    [
      { ...fennick, status: 'AWARDED' },
      { ...lanternCrest, status: 'NOT_STARTED' },
    ],
    [0, 0],
    { hero: 'Lantern Crest', isHeroNext: true, held: 'Fennick', note: 'earnedWorking' },
  ],
  [
    'shows the welcome above the ranks that it mentions',
    [{ ...heron, status: 'NOT_STARTED' }],
    [],
    { hero: undefined, others: ['Heron'], note: 'welcome.sprigTrevana' },
  ],
  ['shows no welcome without ranks', [{ ...heron, status: 'DISABLED' }], [], { hero: undefined, others: [], note: undefined }],
])('%s', (_, list, [currentAt = -1, nextAt = -1], expected) => {
  const ranks = list.map((rank) => ({ progress: 0, ...rank }) as UserRank);
  const shown = getPanelRanks({ ranks, current: ranks[currentAt] ?? {}, next: ranks[nextAt] ?? {}, programCode: 'sprigTrevana' });
  expect({
    ...shown,
    hero: shown.hero?.name,
    held: shown.held?.name,
    others: shown.others.map(({ name }) => name),
    note: shown.note?.[0],
  }).toMatchObject(expected);
});
