/*
 * Runs the real store's reads and writes against a fake `fetch` to check that an old answer which
 * arrives after a save doesn't undo it, neither in the state nor in the copy on the device. The
 * fake services share one number, `held`, which writes change and reads put into their answers.
 * Most tests start a read, hold back its answer, complete a write and then let the answer go. The
 * last test covers reads that fail while older writes are still waiting to be sent.
 */
import { queueRequest } from 'app/services/outbox/queue';
import { connectScout } from '../add-parent-connection/thunks';
import { NEW_OPTION } from '../activity-logs/activity-types';
import { deleteActivity, getActivityLogSummary, loadActivities, saveActivity, searchActivities } from '../activity-logs/thunks';
import { getActivityHistory } from '../activity-logs/selectors';
import { newActivityForUser, transformActivity } from '../activity-logs/transforms';
import { setAppState } from '../app/actions';
import { listOf } from '../advancements/list-state';
import { addAdvancementsComment, getAdvancementsComments } from '../comments/thunks';
import { getEventInvitees, getMyScoutsEvents, updateEventRsvp } from '../events/thunks';
import { forceGetUserMeritBadges, updateUserMeritBadgeRequirements } from '../merit-badges/thunks';
import { getOrganizationEntry } from '../organizations/selectors';
import { getOrganizationProfile, putOrganizationProfile } from '../organizations/thunks';
import { getZenithApplication, refreshZenithApplication, saveZenithSection } from '../path-to-zenith/thunks';
import { deleteScoutLogs, getScoutLogs, setScoutLogs } from '../scout-logs/thunks';
import { store } from '../store';
import type { AppThunk, RootState } from '../types';
import { getMyScouts } from '../user/my-scouts-thunks';

jest.mock('app/platform/key-value-store');

const { dispatch } = store;
const youth = { userId: '202', memberId: '1200202', personGuid: 'G-202' };
const hike = { ...newActivityForUser('202', 'hikingLogs'), activityIdentifier: { value: NEW_OPTION, label: 'Ridge' } };
/**
 * The hike as the service lists it. The deletion case passes the same record through
 * `transformActivity`, so the deleted id 7 is the one that the list contains.
 */
const storedHike = {
  id: 7,
  name: 'Ridge',
  activityTypeId: 3,
  isPersonalActivity: true,
  startDateTime: '2024-05-03',
  endDateTime: '2024-05-04',
};
const entry = { location: 'Ridge', miles: 5, completedDate: '2024-05-05', comments: '' };

/** The services' data: a write sets it to 1, and a deletion to 0. */
let held = 0;
/**
 * Lets the held-back answer go. It is only set once a read is waiting inside the fake `fetch`.
 */
let release: (() => void) | undefined;
/**
 * Holds back the next read only. The fake `fetch` resets it, which also tells a test that the read
 * is now waiting.
 */
let isReadSlow = false;
let isDown = false;

/**
 * Looks at `held` when it is called, so a list is empty or has one row depending on the moment of
 * the request.
 */
const rows = <Row>(row: Row): Row[] => (held ? [row] : []);
const total = { percentCompleteTowardGoal: 0, totalNumberOfMiles: '0' };
/**
 * The first pattern that matches the method and address supplies the answer, and a call that
 * matches none counts as a write. Patterns with GET keep a write to the same address from being
 * taken for a read.
 */
const reads: [RegExp, () => unknown][] = [
  [/activities\?perPage/, () => ({ activities: rows(storedHike) })],
  [
    /userActivitySummary/,
    () => ({ campingLogs: {}, serviceLogs: {}, longCruiseLogs: {}, hikingLogs: { ...total, totalNumberOfMiles: String(held) } }),
  ],
  [
    /GET.*hikingLogs$/,
    () => ({ hikingLogs: rows({ ...entry, id: 7 }), totalNumberOfMiles: String(held), percentCompleteTowardGoal: '0%' }),
  ],
  [/comments$/, () => rows({ id: 1, userId: 202, comments: 'Well done' })],
  [/GET.*invitees$/, () => [{ userId: 202, rsvp: held === 1 }]],
  [/advancements\/events$/, () => [{ id: 7, invitedUsers: rows({ userId: 203 }) }]],
  [/myScout$/, () => rows({ userId: 203 })],
  [/GET.*organizations.*profile$/, () => ({ name: 'Unit', unitWebSite: String(held) })],
  [/personprofile$/, () => ({ profile: {} })],
  [
    /GET.*zenithApplication$/,
    () => ({ scoutService: { totalHours: held }, zenithRequiredMeritBadges: [{ id: 4, percentCompleted: held }] }),
  ],
];

beforeEach(() => {
  held = 0;
  isReadSlow = false;
  isDown = false;
  global.fetch = jest.fn(async (url: string, { method }: { method: string }) => {
    const call = `${method} ${url}`;
    const read = reads.find(([address]) => address.test(call))?.[1];
    // Thrown before `held` changes, so a write that fails for lack of a network leaves the
    // services' data as it was.
    if (isDown) throw new TypeError('Network request failed');
    if (!read) held = method === 'DELETE' ? 0 : 1;
    // The body is built before the wait below. A held-back answer therefore keeps the old data,
    // even if a write changes `held` in the meantime.
    const body = read ? read() : { activityId: 7 };
    if (read && isReadSlow) {
      // Reset before waiting, so that a repeated read is answered at once with the current data.
      isReadSlow = false;
      await new Promise<void>((resolve) => (release = resolve));
    }
    return { ok: true, status: 200, headers: new Headers(), text: async () => JSON.stringify(body) };
  }) as never;
  dispatch(setAppState('online', true));
  const user = { id: '202', sessionId: '202', token: 't', sessionRefreshDate: Date.now(), username: 'rowan', selectedProfile: '202' };
  dispatch({ type: 'LOAD_USER_SUCCESS', user } as never);
});

type Thunk = AppThunk<Promise<unknown>>;
const connect = connectScout({ ...youth, firstName: 'Toby', lastName: 'Reed', memberId: 1, dateOfBirth: '2012-01-01' });
const milesOf = ({ scoutLogs }: RootState) => scoutLogs.hiking?.summary?.total?.[0]?.amount ?? 0;
const projectHours = ({ pathToZenith }: RootState) => pathToZenith.application?.scoutService?.totalHours;
/**
 * Each case has a name, the read, the write, a look at the state and the value expected there. An
 * expected 0 marks a deletion. Other values follow from `held` being 1: the website becomes '1',
 * and the badge's `percentCompleted` of 1 becomes a progress of 100.
 */
const cases: [string, Thunk, Thunk, (state: RootState) => unknown, unknown][] = [
  [
    'a new activity',
    searchActivities('hikingLogs'),
    saveActivity(hike, youth, 'ORG'),
    (state) => getActivityHistory(state, 'hikingLogs').length,
    1,
  ],
  [
    'a deleted activity',
    searchActivities('hikingLogs'),
    deleteActivity(transformActivity(storedHike), '202'),
    (state) => getActivityHistory(state, 'hikingLogs').length,
    0,
  ],
  [
    'the totals of activities',
    getActivityLogSummary('202'),
    saveActivity(hike, youth, 'ORG'),
    (state) => state.activityLogSummary[202]?.data?.hikingLogs?.total.amount,
    1,
  ],
  ['the total of a log', getScoutLogs('202', 'hiking'), setScoutLogs('202', 'hiking', 'create', entry), milesOf, 1],
  ['a deleted entry of a log', getScoutLogs('202', 'hiking'), deleteScoutLogs('202', 'hiking', 7), milesOf, 0],
  [
    'a comment',
    getAdvancementsComments('202', 'rank', 1, { versionId: 1 }),
    addAdvancementsComment('202', 'rank', 1, null, 1, 'Well done', '', '202'),
    ({ advancements }) => advancements.comments['202']?.rank?.[1]?.length,
    1,
  ],
  [
    'the answer to an invitation',
    getEventInvitees(7),
    updateEventRsvp(7, 202, true),
    ({ events }) => events.attendance?.[7]?.data?.[0]?.rsvp,
    true,
  ],
  ['a connected scout', getMyScouts(), connect, ({ user }) => user.scouts, ['203']],
  [
    'the calendar of a connected scout',
    getMyScoutsEvents(),
    async (run) => {
      // The connection has to come first: the fake service lists scout 203 only after a write has
      // set `held` to 1.
      await run(connect);
      await run(getMyScouts());
    },
    ({ events }) => events.data?.length,
    1,
  ],
  [
    'a unit’s website',
    getOrganizationProfile('ORG'),
    putOrganizationProfile('ORG', {}),
    (state) => getOrganizationEntry(state, 'ORG').data?.unitWebSite,
    '1',
  ],
  ['a section of the application', refreshZenithApplication('202'), saveZenithSection('scoutService', {}), projectHours, 1],
  ['the service project', refreshZenithApplication('202'), saveActivity(hike, youth, 'ORG'), projectHours, 1],
  [
    'a merit badge of the application',
    refreshZenithApplication('202'),
    updateUserMeritBadgeRequirements(4, '202', [], {}),
    ({ pathToZenith }) => pathToZenith.application?.zenithRequiredMeritBadges?.[0]?.progress,
    100,
  ],
];

test.each(cases)("a late answer doesn't undo %s", async (_, read, write, shown, expected) => {
  // Starts from the opposite of the result. For a deleted activity `held` is 1, so the late answer
  // still contains the hike, the deletion sets `held` to 0, and the state must end with 0 entries.
  held = expected === 0 ? 1 : 0;
  isReadSlow = true;
  const reading = dispatch(read);
  // Waits until the read's answer is fixed. If the write started earlier, the read might already
  // see the new data and the test would prove nothing.
  while (isReadSlow) await new Promise((resolve) => setTimeout(resolve, 1));
  await dispatch(write);
  release?.();
  await reading;
  expect(shown(store.getState())).toEqual(expected);
});

test("a late answer doesn't replace the newer list on the device", async () => {
  held = 1;
  await dispatch(searchActivities('hikingLogs'));
  // The next answer will be an empty list, as if it came from before the hike was saved.
  held = 0;
  isReadSlow = true;
  const reading = dispatch(searchActivities('hikingLogs'));
  while (isReadSlow) await new Promise((resolve) => setTimeout(resolve, 1));
  await dispatch(saveActivity(hike, youth, 'ORG'));
  // Set before the release, so that a repeated read fails. Otherwise its fresh list could replace
  // a wrongly stored empty one and hide the mistake.
  isDown = true;
  release?.();
  await reading;
  // With the state cleared and the network still down, the one entry expected below has to come
  // from the copy on the device.
  dispatch({ type: 'CLEAR_STATE' } as never);
  dispatch({ type: 'LOAD_USER_SUCCESS', user: { id: '202', selectedProfile: '202' } } as never);
  await dispatch(loadActivities('hikingLogs'));
  expect(getActivityHistory(store.getState(), 'hikingLogs')).toHaveLength(1);
});

test.each<[string, Thunk, (state: RootState) => unknown, string]>([
  ['a list', forceGetUserMeritBadges('202'), (state) => listOf(state.meritBadges, '202')?.error, 'getUserMeritBadgesFailed'],
  ['the application', getZenithApplication('202'), ({ pathToZenith }) => pathToZenith.error, 'getZenithApplicationFailed'],
])("reading %s fails with its own error code while older ticks can't be sent", async (_, read, error, expected) => {
  const init = { method: 'POST', body: JSON.stringify([{ userId: 202 }]) };
  // These ticks wait in the queue under the same user. With the network down neither they nor the
  // read can get through, and the state must show the read's own code, not one about the ticks.
  await queueRequest({ input: 'https://services.test/advancements/meritBadges/4/requirements', init, userId: '202' });
  isDown = true;
  await dispatch(read);
  expect(error(store.getState())).toBe(expected);
});
