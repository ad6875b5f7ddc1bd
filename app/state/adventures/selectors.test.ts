/*
 * Tests the adventure selectors on states that pair catalogue versions with a scout's own records.
 * Both go through `transformAdvancementArray` first, so the tests also depend on how entries are
 * built from raw records.
 */
import { transformAdvancementArray } from '../advancements/entries';
import type { RootState } from '../types';
import { getAdventures, getAdventuresForPanel, getAdventuresStatusAmount, getDenAdventures, getDenAdventuresProgress } from './selectors';

const version = (id: number, fields: object = {}) => ({
  id,
  name: `Adventure ${id}`,
  rankId: 10,
  version: 2024,
  versionId: 1,
  required: true,
  ...fields,
});
/**
 * `percentCompleted` is a fraction here, while entries hold whole percent: 0.4 becomes a progress
 * of 40.
 */
const own = (adventureId: number, status: string, percentCompleted = 0) => ({
  adventureId,
  rankId: 10,
  required: true,
  version: 2024,
  versionId: 1,
  status,
  percentCompleted,
});

/**
 * The position 'Heron Den' gives the selected scout a den, which the den selectors need. The
 * catalogue goes under `all`, the scout's records under their id.
 */
const stateOf = (catalogue: object[], records: object[] = [], favorites: number[] = []): RootState =>
  ({
    user: { selectedProfile: '7' },
    profiles: { 7: { organizationPositions: [{ positions: [{ name: 'Heron Den' }] }] } },
    favorites: { adventures: favorites },
    adventures: {
      all: { entries: transformAdvancementArray('adventure', catalogue) },
      7: { entries: transformAdvancementArray('adventure', records, {}, true) },
    },
  }) as unknown as RootState;

test("merges the versions of an adventure and the scout's record into one", () => {
  const state = stateOf(
    [version(133, { expiryDt: '2024-05-31', shortName: 'Old' }), version(133, { expiryDt: null })],
    [own(133, 'Started', 0.4)],
  );
  expect(Object.keys(getAdventures(state))).toEqual(['133']);
  expect(getAdventures(state)[133]).toMatchObject({ status: 'STARTED', progress: 40, expiryDt: null });
  expect(getDenAdventures(state)).toHaveLength(1);
});

test("an adventure leaves the den's list when it expires, and until then the list stays the same object", () => {
  // Months count from 0, so this is 1 May 2024, before the expiry date; the later 1 June is just
  // after it.
  jest.useFakeTimers({ now: new Date(2024, 4, 1) });
  const state = stateOf([version(133, { expiryDt: '2024-05-31' }), version(134)]);
  const before = getDenAdventures(state);
  expect(before).toHaveLength(2);
  // The copy is a new root object with the same slices, so a selector that rebuilt its list for
  // each new state would fail here.
  expect(getDenAdventures({ ...state })).toBe(before);
  jest.setSystemTime(new Date(2024, 5, 1));
  expect(getDenAdventures(state).map(({ id }) => id)).toEqual([134]);
  jest.useRealTimers();
});

test('counts adventures by status, and shows favourites first on the panel', () => {
  const ids = [131, 132, 133, 134, 135, 136, 137];
  const statuses = ['Completed', 'Started', 'Leader Approved', 'Awarded', 'Started', 'Approved', 'Completed'];
  const state = stateOf(
    ids.map((id) => version(id)),
    ids.map((id, place) => own(id, statuses[place] ?? '', 0.1 * place)),
    [137],
  );
  expect(getAdventuresStatusAmount(state)).toEqual({ required: 3, elective: 0, awarded: 1 });
  // In progress are 132 and 135, completed 131 and 137. Approved counts 133, 134 and 136, so an
  // awarded adventure belongs to it too.
  expect(getDenAdventuresProgress(state)).toEqual({ inProgress: 2, completed: 2, notStarted: 0, approved: 3 });
  // 137 is completed but leads as the favourite; the two started ones follow, and 131, completed
  // without being a favourite, is left out.
  expect(getAdventuresForPanel(state).adventuresForPanel.map(({ id }) => id)).toEqual([137, 132, 135]);
});
