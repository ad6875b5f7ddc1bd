/*
 * Checks the rank selectors from the catalogue to the finished result. The catalogue and the
 * records pass through the same transforms as the service's answers, so the cases also cover how
 * these fit together. `stateOf` builds a state for one scout from a programme, a den and raw
 * records, and each test varies only what it needs.
 */
import { transformAdvancementArray } from '../advancements/entries';
import { getRanks } from '../catalogue/ranks';
import type { RootState } from '../types';
import {
  getCurrentRank,
  getKeystoneScoutStatus,
  getNextRank,
  getUserRanks,
  getUserRanksByProgramId,
  getUserRanksForCurrentProgram,
} from './selectors';
import type { UserRank } from './types';
import { cleanRanksResponse, cleanUserRanksResponse, groupAndSortRanks } from './transforms';

/**
 * Built once and shared by all the tests, so the selectors must not change it.
 */
const catalogue = groupAndSortRanks(transformAdvancementArray('rank', cleanRanksResponse(getRanks())));

interface Scout {
  programId?: string;
  ranks?: object[];
  den?: string;
}

/**
 * By default a scout in programme 2 without any records. The den is given as the name of a
 * position in the profile, where the selectors look for it.
 */
const stateOf = ({ programId = '2', ranks = [], den = '' }: Scout = {}): RootState =>
  ({
    user: { selectedProfile: '7', program: { id: programId } },
    profiles: { 7: { organizationPositions: [{ positions: [{ name: den }] }] } },
    ranks: {
      all: { entries: catalogue },
      7: {
        entries: groupAndSortRanks(
          transformAdvancementArray('rank', cleanUserRanksResponse([{ programId: Number(programId), ranks }]), {}, true),
        ),
      },
    },
  }) as unknown as RootState;

/**
 * The id, version and version id must agree with an entry of the catalogue, or the record would be
 * ignored.
 */
const beacon = { id: 5, level: 5, name: 'Beacon Scout', version: 2022, versionId: 40 };
const keystone = { id: 6, level: 6, name: 'Keystone Scout', version: 2022, versionId: 41 };

/**
 * Gives undefined if the programme has no such rank.
 */
const rankOf = (scout: Scout, id: number) => getUserRanksForCurrentProgram(stateOf(scout)).find((rank) => rank.id === id);

test('a scout without a record sees every rank once, with the higher ones blocked', () => {
  // Ranks 5 to 7 each need the previous rank to be earned, and nothing is earned here.
  const ranks = getUserRanksForCurrentProgram(stateOf());
  expect(ranks.map(({ id, status }) => `${id} ${status}`)).toEqual([
    '1 NOT_STARTED',
    '2 NOT_STARTED',
    '3 NOT_STARTED',
    '4 NOT_STARTED',
    '5 DISABLED',
    '6 DISABLED',
    '7 DISABLED',
  ]);
  // With no record to prefer, the newest version is shown.
  expect(ranks.at(-1)).toMatchObject({ versionId: 73, short: 'Zenith' });
});

// Each row holds a title, the raw records, the id of the rank to look at and the expected fields.
// `percentCompleted` is a fraction: 0.4 becomes a progress of 40, and 1 becomes 100, which
// completes the rank although its status says "Started".
test.each<[string, object[], number, Partial<UserRank>]>([
  [
    'shows an older version that the scout has started',
    [{ id: 1, version: 2016, versionId: 36, status: 'Started', percentCompleted: 0.4 }],
    1,
    { versionId: 36, status: 'STARTED', progress: 40 },
  ],
  [
    "ignores a version that the catalogue doesn't have",
    [{ id: 1, version: 1999, versionId: 36, status: 'Awarded' }],
    1,
    { versionId: 84, status: 'NOT_STARTED' },
  ],
  [
    'a rank with all requirements done is completed',
    [{ id: 1, version: 2022, versionId: 84, status: 'Started', percentCompleted: 1 }],
    1,
    { status: 'COMPLETED', progress: 100 },
  ],
  ['a blocked rank shows no progress', [{ ...keystone, status: 'Started', percentCompleted: 0.5 }], 6, { status: 'DISABLED', progress: 0 }],
  [
    'an approval unblocks a rank',
    [{ ...keystone, leaderApprovedDate: '2024-01-05' }],
    6,
    { status: 'LEADER_APPROVED', progress: 100, previousRankEarned: false },
  ],
  [
    'earning a rank opens the next one',
    [{ ...beacon, status: 'Awarded', dateEarned: '2024-01-05' }],
    6,
    { status: 'NOT_STARTED', previousRankEarned: true },
  ],
  ["keeps the catalogue's short name", [{ ...beacon, status: 'Started' }], 5, { short: 'Beacon', isInYouthRecord: true }],
])('%s', (_, ranks, id, expected) => {
  // Only the fields named in the row are compared.
  expect(rankOf({ ranks }, id)).toMatchObject(expected);
});

test("blocks only the ranks beyond the scout's den", () => {
  // Heron has the value 3, so the ranks with 4 and 5 are blocked.
  const junior = getUserRanksForCurrentProgram(stateOf({ programId: '1', den: 'Heron Den' }));
  expect(junior.filter(({ rankNotInDen }) => rankNotInDen).map(({ name }) => name)).toEqual(['Osprey', 'Fennick', 'Lantern Crest']);
  // Without a den there is nothing to compare with, so no rank is blocked.
  expect(getUserRanksForCurrentProgram(stateOf({ programId: '1' })).some(({ rankNotInDen }) => rankNotInDen)).toBe(false);
});

test('finds the current and the next rank', () => {
  // A leader's signature is enough to make rank 2 the current one. Rank 3 is merely started and so
  // is the next.
  const state = stateOf({
    ranks: [
      { id: 1, version: 2022, versionId: 84, status: 'Awarded' },
      { id: 2, version: 2022, versionId: 83, status: 'Leader Signed' },
      { id: 3, version: 2024, versionId: 98, status: 'Started' },
    ],
  });
  expect([getCurrentRank(state).id, getNextRank(state).id]).toEqual([2, 3]);
  // Without records the current rank is an object without an id.
  expect([getCurrentRank(stateOf()).id, getNextRank(stateOf()).id]).toEqual([undefined, 1]);
  // The den decides the next rank here, so the ranks of the earlier dens aren't offered. Without a
  // den there is no next rank.
  expect(getNextRank(stateOf({ programId: '1', den: 'Lantern Crest' })).name).toBe('Lantern Crest');
  expect(getNextRank(stateOf({ programId: '1' }))).toEqual({});
});

// Calendar months are counted, not full ones: from 31 January to 1 February is already 1. Six
// months are needed, so 1 gives 17 percent and 3 give 50.
test.each([
  ['2024-01-31', { activeMonths: 1, progress: 17, completed: false }],
  ['2023-11-05', { activeMonths: 3, progress: 50, completed: false }],
  ['2023-08-28', { activeMonths: 6, progress: 100, completed: true }],
  ['', { activeMonths: 0, progress: 0, completed: false }],
])('counts the months as a Keystone Scout since %p', (dateEarned, expected) => {
  // Months count from 0, so this is 1 February 2024. The fixed date keeps the expected numbers
  // valid on any day.
  jest.useFakeTimers({ now: new Date(2024, 1, 1) });
  expect(getKeystoneScoutStatus(stateOf({ ranks: [{ ...keystone, dateEarned }] }))).toMatchObject(expected);
  jest.useRealTimers();
});

test('returns the same object while nothing changes', () => {
  const state = stateOf();
  // A change in another slice must not lead to a new list.
  expect(getUserRanks({ ...state, app: {} } as RootState)).toBe(getUserRanks(state));
  // Programmes without ranks share one result, whatever id was asked for.
  expect(getUserRanksByProgramId(state, '99')).toBe(getUserRanksByProgramId(state, undefined));
});
