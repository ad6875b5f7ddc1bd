/*
 * Runs the organisation thunks, reducer and selectors together on the app's real store, with a
 * fake `fetch` as the service. A test puts replies into `answers` by path, dispatches thunks, then
 * checks `asked` for the requests and the state for the result. The store is shared by all tests,
 * so each works on organisation guids of its own. Replies, requests, connection and user are set
 * again before each test.
 */
import { setAppState } from '../app/actions';
import { store } from '../store';
import type { RootState } from '../types';
import { getOrganizationEntry, getOrganizationProfile as getProfile, getYouthRoster } from './selectors';
import { getOrganizationProfile, getSubUnits, getUnitLeaders, getUnitYouthRoster, putOrganizationProfile } from './thunks';

jest.mock('app/platform/key-value-store');

/**
 * A path without a reply here is answered with status 500.
 */
const answers: Record<string, { status?: number; body: unknown }> = {};
const asked: string[] = [];
const dispatch = store.dispatch;
const state = (): RootState => store.getState();
const online = (isOnline: boolean) => dispatch(setAppState('online', isOnline));

/**
 * A higher `level` is a higher rank, but only within the same programme.
 */
const rank = (id: number, level: number, programId = 2) => ({ id, rank: `Rank ${id}`, level, programId, unitTypeId: programId });
const youth = (userId: string, more: object = {}) => ({
  userId,
  personGuid: `G-${userId}`,
  position: 'Youth Member',
  positions: [],
  highestRanksApproved: [],
  highestRanksAwarded: [],
  ...more,
});

beforeEach(() => {
  asked.length = 0;
  for (const path of Object.keys(answers)) delete answers[path];
  global.fetch = jest.fn(async (url: string) => {
    // Drops everything up to `/esb`, so the replies don't depend on the host of the environment.
    const path = url.replace(/^.*\/esb/, '');
    asked.push(path);
    const { status = 200, body } = answers[path] ?? { status: 500, body: {} };
    return { ok: status < 300, status, text: async () => JSON.stringify(body) };
  }) as never;
  online(true);
  const user = { id: '100', sessionId: '100', token: 't', sessionRefreshDate: Date.now(), username: 'robin' };
  dispatch({ type: 'LOAD_USER_SUCCESS', user } as never);
});

test('lists each youth once, with their highest rank in the programme and their approved patrol', async () => {
  answers['/organizations/v2/units/T/youths'] = {
    body: {
      users: [
        youth('1', {
          highestRanksApproved: [rank(5, 3), rank(9, 8, 1)],
          highestRanksAwarded: [rank(4, 3)],
          positions: [{ patrolId: null }, { patrolId: 7, patrolName: 'Foxes' }],
        }),
        youth('2', { positions: [{ patrolId: 8, patrolName: 'Otters' }], age: 0, dateOfBirth: `${new Date().getFullYear() - 12}-01-01` }),
        youth('1', { position: 'Scribe', positions: [{ patrolId: 7, patrolName: 'Foxes' }], highestRanksApproved: [rank(5, 3)] }),
      ],
    },
  };
  // Patrol 8 isn't approved, so youth 2 must end up as unassigned although their position names
  // it.
  answers['/organizations/v2/units/T/subUnits'] = {
    body: [
      { subUnitId: 7, subUnitName: 'Foxes', isApproved: true },
      { subUnitId: 8, subUnitName: 'Otters', isApproved: false },
    ],
  };
  await dispatch(getUnitYouthRoster('T', 2));
  await dispatch(getSubUnits('T', 2));
  const roster = getYouthRoster(state(), 'T', '2');
  // Youth 1 was sent twice, and the two positions are joined in one entry. Rank 9 has level 8 but
  // belongs to programme 1, so rank 5 with level 3 is the highest in programme 2. The position
  // without a patrol is passed over in favour of patrol 7. The age of youth 2 comes from the date
  // of birth, not from the 0 that was sent.
  expect(roster).toMatchObject([
    {
      userId: 1,
      positions: [{ position: 'Youth Member' }, { position: 'Scribe' }],
      highestRankApproved: { id: 5 },
      subUnitId: 7,
      subUnitName: 'Foxes',
    },
    { userId: 2, age: 12, highestRankApproved: undefined, subUnitId: -1, subUnitName: 'unassigned' },
  ]);
  // Selecting another unit's roster in between keeps the cached result.
  getYouthRoster(state(), 'other', 1);
  // Checks for the same array, not an equal one. The text '2' and the number 2 share a cached
  // result, because both mean a unit that isn't a pack.
  expect(getYouthRoster(state(), 'T', 2)).toBe(roster);

  online(false);
  // Empties the roster in the state, so the two youth found afterwards can only come from the
  // device.
  dispatch({ type: 'GET_UNIT_YOUTH_ROSTER_SUCCESS', organizationGuid: 'T', roster: [] } as never);
  await dispatch(getUnitYouthRoster('T', 2));
  expect(getYouthRoster(state(), 'T', 2)).toHaveLength(2);
});

test("names a pack's dens by type and number, also if the programme id is text", () => {
  const positions = [{ denId: 12, denType: 'Heron', denNumber: 4 }];
  dispatch({ type: 'GET_UNIT_YOUTH_ROSTER_SUCCESS', organizationGuid: 'P', roster: [{ userId: 1, unitPositions: positions }] } as never);
  // The den needs no name here. Its id makes it known, and 'Heron 4' is built from the type and
  // number in the youth's position.
  dispatch({ type: 'GET_SUB_UNITS_SUCCESS', organizationGuid: 'P', subUnits: [{ subUnitId: 12 }] } as never);
  expect(getYouthRoster(state(), 'P', '1')).toMatchObject([{ subUnitId: 12, subUnitName: 'Heron 4' }]);
});

test.each([
  [
    'reads the list without dens if the unit has none',
    2,
    { status: 404, body: { errorCode: 'C404' } },
    ['/organizations/v2/units/U/youths', '/advancements/U/youths'],
    undefined,
  ],
  ['reports other errors', 2, { status: 500, body: { errorCode: 'C500' } }, ['/organizations/v2/units/U/youths'], 'getYouthRosterFailed'],
  ['reads the list without dens at once for a crew', 4, { body: {} }, ['/advancements/U/youths'], undefined],
])('youth roster: %s', async (_, programId, first, paths, error) => {
  answers['/organizations/v2/units/U/youths'] = first;
  answers['/advancements/U/youths'] = { body: { members: [youth('3')] } };
  await dispatch(getUnitYouthRoster('U', programId));
  // Compares the exact requests in order. A 500 must not lead to the second path, and programme 4
  // must not try the first.
  expect(asked).toEqual(paths);
  // The error is null after a successful read, and `??` makes that equal to the expected
  // undefined.
  expect(getOrganizationEntry(state(), 'U').youthRosterError ?? undefined).toBe(error);
});

test('reads the leaders once in six hours, and again after the clock was ahead, and shows the stored list if a request fails', async () => {
  const path = '/organizations/v2/L/adults';
  const leaders = () => state().organizations.unitLeaders;
  answers[path] = { body: { members: [{ userId: 5 }] } };
  await dispatch(getUnitLeaders('L'));
  await dispatch(getUnitLeaders('L'));
  // The second call sent nothing, because the first answer is still fresh.
  expect(asked).toEqual([path]);

  // Stops the clock seven hours ahead, one hour after the list has expired.
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 7 * 60 * 60 * 1000);
  // The refresh date moves along with the clock, so the session doesn't look seven hours old.
  dispatch({ type: 'LOAD_USER_SUCCESS', user: { ...state().user, sessionRefreshDate: Date.now() } } as never);
  answers[path] = { status: 500, body: {} };
  await dispatch(getUnitLeaders('L'));
  expect(asked).toEqual([path, path]);
  expect(leaders()).toMatchObject({ loading: false, error: null, byOrganization: { L: { members: [{ userId: 5 }] } } });
  // This organisation has neither a reply nor a stored list, so here the error must remain
  // visible. For L the stored list had taken its place.
  await dispatch(getUnitLeaders('none'));
  expect(leaders().error).toBe('loadUnitLeadersFailed');

  answers[path] = { body: { members: [{ userId: 6 }] } };
  await dispatch(getUnitLeaders('L'));
  // The last answer was received at seven hours ahead and is fresh for six more, so it now expires
  // in 13 hours. No list received by the real clock can be fresh that long, so the next call has
  // to ask again. The call after it finds a normal expiry date and sends nothing.
  later.mockRestore();
  asked.length = 0;
  await dispatch(getUnitLeaders('L'));
  await dispatch(getUnitLeaders('L'));
  expect(asked).toEqual([path]);
});

test('loads a profile from the device when offline, and keeps it when the service refuses a change', async () => {
  const path = '/organizations/v2/O/profile';
  answers[path] = { body: { name: 'Troop 45' } };
  await dispatch(getOrganizationProfile('O'));
  answers[path] = { status: 400, body: { errorDesc: 'No' } };
  // The refusal has to reach the caller with the service's answer, so that a form can show its
  // reason.
  await expect(dispatch(putOrganizationProfile('O', { unitWebSite: 'x' }))).rejects.toMatchObject({
    response: { body: { errorDesc: 'No' } },
  });
  expect(getOrganizationEntry(state(), 'O')).toEqual({ data: { name: 'Troop 45' }, loading: false, error: null, updating: false });

  online(false);
  asked.length = 0;
  // Offline, the change resolves without a request and leaves the profile as it was.
  await dispatch(putOrganizationProfile('O', { unitWebSite: 'x' }));
  await dispatch(getOrganizationProfile('O'));
  expect(asked).toEqual([]);
  expect(getProfile(state(), { organizationGuid: 'O' })).toEqual({ name: 'Troop 45' });
  expect(getProfile(state())).toBeNull();
});
