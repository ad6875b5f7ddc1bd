/*
 * Sends actions through the reducers of all five kinds and checks how reads of requirements show
 * up in the entries. The first test runs the same steps for each kind, with action and field names
 * taken from `kinds`, and makes sure that a newly arriving list neither hides an error nor
 * replaces requirements already read. The second covers an elective that is only in the catalogue.
 */
import type { Action } from 'redux';
import { adventuresReducer } from '../adventures/reducer';
import { awardsReducer } from '../awards/reducer';
import { meritBadgesReducer } from '../merit-badges/reducer';
import { moElectivesReducer } from '../mo-electives/reducer';
import { ranksReducer } from '../ranks/reducer';
import { kinds } from './kinds';
import { listOf } from './list-state';
import type { AdvancementEntry, AdvancementType } from './types';

jest.mock('app/platform/key-value-store');

const reducers = {
  rank: ranksReducer,
  adventure: adventuresReducer,
  meritBadge: meritBadgesReducer,
  award: awardsReducer,
  elective: moElectivesReducer,
} as unknown as Record<AdvancementType, (state: object | undefined, action: Action) => object>;

const types = Object.keys(reducers) as AdvancementType[];
/**
 * Has no `userAwardId`. Entries count as the same record when id, version id and user award id are
 * equal, and two missing values are equal.
 */
const listed = { id: 6, versionId: 41, requirementsState: 'unread' } as AdvancementEntry;

/**
 * Keeps the state between calls, so the order of the calls in a test matters. The first action
 * gets an undefined state, which makes the reducer start from its initial one.
 */
const start = (type: AdvancementType) => {
  const { name, single, plural, slice } = kinds[type];
  let state: object | undefined;
  const send = (action: string, fields: object = {}): void => {
    state = reducers[type](state, { type: action, userId: '42', programId: 2, [`${name}Id`]: 6, ...fields } as Action);
  };
  return {
    // Ranks arrive grouped by programme, here under 2, and other kinds as a plain list. Each call
    // sends a new copy, so entries must be recognised by their fields and not by identity.
    list: () => send(`GET_USER_${plural}_SUCCESS`, { [slice]: type === 'rank' ? { 2: [{ ...listed }] } : [{ ...listed }] }),
    requirements: (ending: string, fields?: object) => send(`GET_USER_${single}_REQUIREMENTS${ending}`, fields),
    entry: () => {
      const { entries } = listOf<{ entries?: unknown }>(state as never, '42') ?? {};
      return (type === 'rank' ? (entries as Record<string, AdvancementEntry[]>)[2] : (entries as AdvancementEntry[]))?.[0];
    },
  };
};

const error = { message: 'getRequirementsFailed' };

test.each(types)('%s: shows that the requirements could not be read until the next attempt, even after new lists arrive', (type) => {
  const { list, requirements, entry } = start(type);
  list();
  requirements('');
  requirements('_FAILURE', { error });
  list();
  expect(entry()).toMatchObject({ error: error.message, requirementsState: 'unread' });

  requirements('');
  expect(entry()?.error).toBeNull();
  requirements('_SUCCESS', { [kinds[type].name]: { requirements: [{ id: 1 }] } });
  requirements('');
  requirements('_FAILURE', { error });
  // This list again says 'unread' and has no requirements. The entry keeps the ones read before,
  // because it was 'fresh', along with the error of the failed second read.
  list();
  expect(entry()).toMatchObject({ error: error.message, requirementsState: 'fresh', requirements: [{ id: 1 }] });
});

test("shows the state of reading an unstarted elective in the catalogue, without storing the scout's requirements there", () => {
  const elective = { id: 3, requirements: [{ id: 30 }] };
  const read = 'GET_USER_MO_ELECTIVE_REQUIREMENTS';
  // Scout 42 has no list in this state, so the actions that name the scout must fall back to the
  // catalogue's entry.
  const after = (...actions: object[]) =>
    actions.reduce<object | undefined>(
      (state, action) => reducers.elective(state, { userId: '42', moElectiveId: 3, ...action } as never),
      undefined,
    );
  const loaded = { type: 'LOAD_MO_ELECTIVES_SUCCESS', moElectives: [elective] };
  const failed = [loaded, { type: read }, { type: `${read}_FAILURE`, error }];
  expect(after(...failed)).toMatchObject({ all: { entries: [{ ...elective, loading: false, error: error.message }] } });
  const succeeded = { type: `${read}_SUCCESS`, moElective: { requirements: [{ id: 31 }] } };
  // Requirement 30 must still be there instead of 31, while the error of the first attempt is
  // gone.
  expect(after(...failed, { type: read }, succeeded)).toMatchObject({ all: { entries: [{ ...elective, loading: false, error: null }] } });
});
