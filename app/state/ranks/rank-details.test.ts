/*
 * Checks how one rank is prepared for its screen, with a hand-made state that holds a single rank
 * in programme 2.
 */
import type { RootState } from '../types';
import { getUserRankById } from './rank-details';

const requirement = (id: number, fields: object) => ({ id, listNumber: `${id}.`, ...fields });

/**
 * The cast allows a state with just the slices that the selectors read here.
 */
const stateWith = (requirements: object[]): RootState => {
  const rank = {
    id: 5,
    name: 'Beacon Scout',
    short: 'Beacon',
    version: 1,
    versionId: 40,
    level: 5,
    status: 'STARTED',
    progress: 10,
    requirements,
  };
  return {
    ranks: { all: { entries: { 2: [rank] } }, favorites: [] },
    user: { selectedProfile: '42', program: { id: '2' } },
    profiles: {},
    meritBadges: { all: {}, favorites: [] },
    favorites: {},
  } as unknown as RootState;
};

test("derives the status of a rank's requirements, and prepares each rank only once", () => {
  // The statuses are empty so that they must be derived, and the ids run backwards so that the
  // order is tested too.
  const state = stateWith([
    requirement(4, { status: '' }),
    requirement(3, { status: '', started: 'True' }),
    requirement(2, { status: '', completed: 'True' }),
    requirement(1, { status: '', completed: 'True', leaderApprovedUserId: 7 }),
  ]);
  const rank = getUserRankById(state, 5);
  expect(rank.requirements.map(({ id, status }) => [id, status])).toEqual([
    [1, 'LEADER_APPROVED'],
    [2, 'COMPLETED'],
    [3, 'STARTED'],
    [4, 'NOT_STARTED'],
  ]);
  // Ids are compared strictly, so the text "5" doesn't find rank 5.
  expect(getUserRankById(state, '5')).toEqual({ requirements: [] });
  // A new state object with the same slices must give the very same record.
  expect(getUserRankById({ ...state }, 5)).toBe(rank);
});
