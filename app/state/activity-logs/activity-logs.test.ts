/*
 * Runs the activity thunks, selectors and transforms against the real store and storage layer,
 * with only the key-value store and `fetch` replaced. A test puts replies in `answers`, dispatches
 * a thunk, then checks the requests gathered in `sent` and the resulting state. Setup empties both
 * records and the notes about lost attempts, goes online and loads user 202. It doesn't itself
 * empty the activity lists or the cached details, so a test that needs an unknown activity has to
 * pick an unused id. The later tests repeat a failed save and expect stored data to be changed,
 * not added a second time.
 */
import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import { setAppState } from '../app/actions';
import { store } from '../store';
import { categoriesIds } from './activity-categories';
import { NEW_OPTION } from './activity-types';
import { disableEdition, getMeasures, metricsDisable } from './measures';
import { getActivityHistory } from './selectors';
import { getActivityDetails as readDetails, transformCampArray, transformSummary } from './service';
import { readLatestProject, saveZenithService } from './service-project';
import { deleteActivity, getActivityDetails, getActivityLogSummary, getServiceProject, saveActivity, searchActivities } from './thunks';
import { groupActivityValues, newActivityForUser, transformActivity, transformForApi } from './transforms';
import type { Activity, ServiceActivity } from './types';

// Jest hoists this call above the imports, so the modules imported above already get the mock.
jest.mock('app/platform/key-value-store');

interface Request {
  call: string;
  body: unknown;
}

/**
 * Keys are the method and the path after `/esb`, query included, and must match exactly. A call
 * without an entry gets a successful default answer.
 */
const answers: Record<string, { status?: number; body: unknown }> = {};
/**
 * Holds the requests in the order they were made. Tests that save twice empty it in between, so
 * that their checks see the second save alone.
 */
const sent: Request[] = [];
const dispatch = store.dispatch;
/**
 * A function, because the store's state is replaced on changes and a kept reference would go
 * stale.
 */
const state = () => store.getState();
/**
 * Sorted, so that checks don't depend on the order of parallel requests. Expected lists must
 * therefore be alphabetical: DELETE, GET, POST, PUT. The order in `sent` stays as it was, because
 * `map` makes a new array.
 */
const calls = () => sent.map(({ call }) => call).sort();
/**
 * Finds the first request of that kind, and gives undefined both for a call that wasn't made and
 * for one without a body.
 */
const bodyOf = (call: string) => sent.find((request) => request.call === call)?.body;
/**
 * The ids are strings here but numbers in the service's records, so the code under test has to
 * convert them in both directions.
 */
const youth = { userId: '202', memberId: '1200202', personGuid: 'G-202' };

/**
 * Builds a camping activity as the service returns it, with 2 days (value 901) and 3 nights (value
 * 902). Overrides replace whole top-level fields: passing `registeredYouths` drops both default
 * values.
 */
const stored = (more: Partial<ServiceActivity> = {}): ServiceActivity => ({
  id: 501,
  name: 'Lake weekend',
  activityTypeId: 2,
  categoryId: 8,
  isPersonalActivity: true,
  startDateTime: '2024-05-03T15:00:00.000Z',
  endDateTime: '2024-05-05T15:00:00.000Z',
  campId: null,
  location: 'North shore',
  zip5: '75001',
  zip4: null,
  registeredYouths: [
    {
      userId: 202,
      activityValues: [
        { id: 901, activityValueTypeId: 2, activityValue: 2, note: 'first' },
        { id: 902, activityValueTypeId: 3, activityValue: 3, note: 'second' },
      ],
    },
  ],
  ...more,
});

beforeEach(async () => {
  // A note left by a failed save would make an equal save in the next test look up the service's
  // list first.
  await storage.clearKey(StorageKey.lostAttempts.key);
  // Emptied in place, because the helpers above and the fake `fetch` share this array.
  sent.length = 0;
  for (const call of Object.keys(answers)) delete answers[call];
  global.fetch = jest.fn(async (url: string, { method, body: text }: { method: string; body?: string }) => {
    // Cuts off everything up to `/esb`, so that the keys don't depend on the configured host.
    const call = `${method} ${url.replace(/^.*\/esb/, '')}`;
    sent.push({ call, body: text && (JSON.parse(text) as unknown) });
    // Services may acknowledge a change with any JSON.
    const { status = 200, body } = answers[call] ?? { body: method === 'PUT' || method === 'DELETE' ? true : {} };
    return { ok: status < 300, status, text: async () => JSON.stringify(body) };
  }) as never;
  // Needed before each test, because the offline tests leave the store offline.
  dispatch(setAppState('online', true));
  const user = { id: '202', sessionId: '202', token: 't', sessionRefreshDate: Date.now(), username: 'rowan', selectedProfile: '202' };
  dispatch({ type: 'LOAD_USER_SUCCESS', user } as never);
});

// The names decide the order, so the ids look unsorted. Renaming a category can change this list.
test('sorts service categories by name, without expired ones and the one that the question sets', () => {
  expect(categoriesIds.serviceLogs.map(({ id }) => id)).toEqual([32, 37, 31, 13, 1, 3, 34, 35, 4, 7]);
});

// The first row has both flags: approval wins over refusal. With neither flag, the youth is
// waiting.
test.each([
  [{ isApproved: true, isDeclined: true }, 'approved'],
  [{ isDeclined: true }, 'denied'],
  [{}, 'waiting'],
])('reads the status of a youth with %j as %s', (verdict, status) => {
  const { statusForYouths } = transformActivity(stored({ registeredYouths: [{ userId: 202, ...verdict }] }));
  expect(statusForYouths[202]).toEqual({ status, note: '' });
});

test("sends a stored activity back with only this scout's values, under the id of its name", () => {
  // Youth 203 is there to be dropped: the record that is sent may hold only the values of the
  // scout who saves.
  const activity = transformActivity(stored({ id: 501, registeredYouths: [...(stored().registeredYouths ?? []), { userId: 203 }] }));
  expect(activity.location).toEqual({ value: NEW_OPTION, label: 'North shore' });
  // The id 1 contradicts the 501 kept in `activityIdentifier`, and 501 must win. A numeric
  // location is a chosen camp, so it goes out as `campId` 77 and the free text becomes null.
  const record = transformForApi({ ...activity, id: 1, location: { value: 77, label: '' } }, youth, 'ORG');
  expect(record).toMatchObject({ id: 501, campId: 77, location: null, zip5: '75001', name: 'Lake weekend' });
  // The stored `zip4` is null, and such a field is left out instead of being sent as null.
  expect(record).not.toHaveProperty('zip4');
  // The request has one entry for each value, not for each youth: values 901 and 902 become two
  // entries that repeat the scout's ids.
  expect(record.registeredYouths.map(({ id, userId, memberId }) => [id, userId, memberId])).toEqual([
    [901, 202, 1200202],
    [902, 202, 1200202],
  ]);
});

test('lists amounts in the order of the type, and zeros only on request', () => {
  const activity = transformActivity(
    stored({ registeredYouths: [{ userId: 202, activityValues: [{ id: 9, activityValueTypeId: 3, activityValue: 3 }] }] }),
  );
  // `order` is the unit's index in `unitsPerType`. Camping lists days, nights, frostPoints, so
  // nights has 1 even when it is the only amount shown.
  expect(getMeasures(activity, '202').map(({ key, order }) => [key, order])).toEqual([['nights', 1]]);
  expect(getMeasures(activity, 202, true).map(({ amount }) => amount)).toEqual([0, 3, 0]);
  // The units come from the type, so without one there is nothing to list, even when zeros are
  // requested.
  expect(getMeasures({ ...activity, type: undefined }, 202, true)).toEqual([]);
});

/**
 * An hour ahead of the moment the file loads, so the activity is still running when its row is
 * tested.
 */
const later = new Date(Date.now() + 3600000).toISOString();
// The two flags tell whether the general fields and the amounts are locked. Approval locks both. A
// unit activity always keeps its fields locked here, but opens its amounts once it has ended, as
// the 2024 date of `stored()` has.
test.each([
  ['own', stored(), false, false],
  ['own, approved', stored({ registeredYouths: [{ userId: 202, isApproved: true }] }), true, true],
  ['of the unit, over', stored({ isPersonalActivity: false }), true, false],
  ['of the unit, not over yet', stored({ isPersonalActivity: false, endDateTime: later }), true, true],
])('decides which fields of an activity are locked: %s', (_, activity, fields, measures) => {
  const held = transformActivity(activity);
  expect([disableEdition(held, '202'), metricsDisable(held, '202')]).toEqual([fields, measures]);
});

test('joins separate values into one record for each youth', () => {
  // Only value 3 is approved. Youth 203 has values 1 and 3, and one approved value out of two
  // doesn't make the joined record approved.
  const row = (userId: number, id: number) => ({ userId, isApproved: id === 3, id, activityValueTypeId: 3, activityValue: id });
  const value = (id: number) => ({ id, activityValueTypeId: 3, activityValue: id });
  // Youths come out by ascending id although 203 comes first in the input, while the values of
  // each youth keep their input order.
  expect(groupActivityValues([row(203, 1), row(202, 2), row(203, 3)])).toEqual([
    { userId: 202, isApproved: false, activityValues: [value(2)] },
    { userId: 203, isApproved: false, activityValues: [value(1), value(3)] },
  ]);
});

test('rejects a summary that lacks one of the four kinds', () => {
  // The service gives progress as a fraction and may give totals as text: 0.5 becomes 50, and '12'
  // becomes the number 12.
  const kind = { percentCompleteTowardGoal: 0.5, totalNumberOfNights: '12' };
  const body = { campingLogs: kind, hikingLogs: {}, serviceLogs: {}, longCruiseLogs: {} };
  expect(transformSummary(body)).toMatchObject({
    campingLogs: { progress: 50, total: { amount: 12, unit: 'Nights' } },
    hikingLogs: { progress: 0, total: { amount: 0, unit: 'Miles' } },
  });
  // An empty object for a kind counts as zero, as for hiking above, but an absent kind makes the
  // whole summary unusable.
  expect(() => transformSummary({ campingLogs: kind } as never)).toThrow();
});

test('sorts camps by name, and restores leading zeros in postal codes', () => {
  // The index serves as id, so 'beta' gets 0 and with it an empty `zip4`. An empty extension must
  // stay empty, not be padded to '0000'.
  const camps = ['beta', 'Alpha', 'alpha'].map((campName, id) => ({ id, campName, zip5: '7501', zip4: id ? '12' : '' }));
  expect(transformCampArray(camps).map(({ campName, zip }) => [campName, zip.code, zip.ext])).toEqual([
    ['Alpha', '07501', '0012'],
    ['alpha', '07501', '0012'],
    ['beta', '07501', ''],
  ]);
  expect(transformCampArray(null)).toEqual([]);
});

test('creates a new activity once, and changes it from then on', async () => {
  const activity: Activity = { ...newActivityForUser('202', 'campingLogs'), activityIdentifier: { value: NEW_OPTION, label: 'Meadow' } };
  // The service returns the ids of the new values by position: 71 for days, 72 for nights, 73 for
  // frostPoints.
  answers['POST /advancements/v2/activities/add'] = { body: { activityId: 7, activityYouths: [71, 72, 73] } };
  await dispatch(saveActivity(activity, youth, 'ORG'));
  expect(bodyOf('POST /advancements/v2/activities/add')).toMatchObject({
    hostOrganizationGuid: 'ORG',
    categoryId: 8,
    registeredYouths: [
      { personGuid: 'G-202', activityValues: [{ activityValueTypeId: 2 }, { activityValueTypeId: 3 }, { activityValueTypeId: 4 }] },
    ],
  });
  // The marker for typed names is meant for the device alone, so it may not appear anywhere in the
  // requests.
  expect(JSON.stringify(sent)).not.toContain(NEW_OPTION);
  const [saved] = getActivityHistory(state(), 'campingLogs');
  expect(saved).toMatchObject({ id: 7, isNew: false });
  // `withIds` has put the ids on the values in place order. Without them, the next save would
  // treat the same amounts as new.
  expect(saved?.registeredYouths[202]?.activityValues?.map(({ id }) => id)).toEqual([71, 72, 73]);

  // The list doesn't have to be read again in between.
  sent.length = 0;
  await dispatch(saveActivity(saved as Activity, youth, 'ORG'));
  expect(calls()).toContain('PUT /advancements/v2/activities/7');
  expect(calls()).not.toContain('POST /advancements/v2/activities/add');
});

const SEARCH = 'POST /advancements/v2/activities?perPage=99&page=1';
const CREATE = 'POST /advancements/v2/activities/add';
/**
 * An activity as a user types it, with no id of its own or for its value. Its times equal those of
 * `stored()`, but it has 4 nights where the stored one has 3: a stored activity is recognised by
 * name, start and end, not by its amounts.
 */
const typed = (name: string, nights = 4): Activity => ({
  ...transformActivity(stored()),
  id: undefined,
  activityIdentifier: { value: NEW_OPTION, label: name },
  registeredYouths: { 202: { userId: 202, activityValues: [{ activityValueTypeId: 3, activityValue: nights }] } },
});
/**
 * Starts at the very moment the typed activity ends. Times that only touch don't overlap, so this
 * counts as another activity.
 */
const inAfternoon = { startDateTime: '2024-05-05T15:00:00.000Z', endDateTime: '2024-05-05T17:00:00.000Z' };

// Each row gives the second activity, its form, the ids known before the first attempt, and
// whether a new activity must result. The same form is enough to link two attempts, even after
// renaming. Another form needs the same name, apart from case and outer spaces, the same amounts
// and overlapping times: '3:5' doesn't match '3:4'.
test.each<[string, Activity, string, number[], boolean]>([
  ['from the same form, renamed', typed('Lake week', 5), 'form', [], false],
  ['entered again in another form', typed('Lake weekend '), 'other', [], false],
  ['with another name, from another form', typed('Lake week'), 'other', [], true],
  ['with the same name but other nights, from another form', typed('Lake weekend', 5), 'other', [], true],
  ['with the same name, for a later time', { ...typed('Lake weekend'), ...inAfternoon }, 'other', [], true],
  ['like one that existed before', typed('Lake weekend'), 'form', [501], true],
])('tells a repeated activity from a new one after a creation without an answer: one %s', async (_, next, form, known, isCreated) => {
  // Loads the list before the first attempt, because the ids known at that moment are what rules
  // out an older activity that looks the same.
  answers[SEARCH] = { body: { activities: known.map((id) => stored({ id })) } };
  await dispatch(searchActivities('campingLogs'));
  // After a 500 the device can't tell whether the activity was stored, so the attempt stays noted.
  answers[CREATE] = { status: 500, body: {} };
  await dispatch(saveActivity(typed('Lake weekend'), youth, 'ORG', 'form'));

  // From here on the service does have the activity, as if the failed creation had worked after
  // all.
  answers[SEARCH] = { body: { activities: [stored()] } };
  answers[CREATE] = { body: { activityId: 8 } };
  // Reading the list after the failure must not make it look as if the activity had existed before.
  await dispatch(searchActivities('campingLogs'));
  sent.length = 0;
  // A successful save resolves to undefined, whereas a failed or canceled one resolves to its
  // action.
  expect(await dispatch(saveActivity(next, youth, 'ORG', form))).toBeUndefined();
  expect(calls().includes(CREATE)).toBe(isCreated);
  // The typed nights had no id. They take 902 from the stored value of the same type, so they are
  // changed there and not added.
  expect(calls().includes('PUT /advancements/activities/501/registeredParticipants/902')).toBe(!isCreated);
  expect(calls()).not.toContain('POST /advancements/v2/activities/501/registeredParticipants/add');

  // After a successful save, an equal activity is a new one.
  await dispatch(saveActivity(next, youth, 'ORG', 'third'));
  expect(calls()).toContain(CREATE);
});

test('creates nothing while the service does not say whether it has the activity', async () => {
  answers[CREATE] = { status: 500, body: {} };
  await dispatch(saveActivity(typed('Lake weekend'), youth, 'ORG'));
  answers[SEARCH] = { status: 500, body: {} };
  // The second save has to look for the activity first. That lookup fails, and `asPartOf` gives
  // its error the message of a failed save.
  const outcome = await dispatch(saveActivity(typed('Lake weekend'), youth, 'ORG'));
  expect(outcome).toMatchObject({ type: 'SAVE_ACTIVITY_FAILURE', error: { message: 'saveNewActivityFailed' } });
  // The one creation is from the first attempt. The second stops before it, since a duplicate
  // would count twice.
  expect(calls().filter((call) => call === CREATE)).toHaveLength(1);
});

test.each([
  ['an own activity', true],
  ['a unit activity that the scout joins', false],
])('does not add amounts again that a partly failed save has added to %s', async (_, isPersonalActivity) => {
  const known = stored({ isPersonalActivity }).registeredYouths?.[0]?.activityValues ?? [];
  // Without ids, both values look new and would be added to the known activity 501.
  const activity = transformActivity(
    stored({ isPersonalActivity, registeredYouths: [{ userId: 202, activityValues: known.map(({ id: _id, ...value }) => value) }] }),
  );
  const add = 'POST /advancements/v2/activities/501/registeredParticipants/add';
  answers[add] = { status: 500, body: {} };
  await dispatch(saveActivity(activity, youth, 'ORG'));
  sent.length = 0;
  // The amounts turn out to be stored in spite of the 500. The repeated save reads them, takes
  // over 901 and 902 by value type, and replaces each with its own PUT.
  answers['GET /advancements/activities/501'] = { body: stored({ isPersonalActivity }) };
  await dispatch(saveActivity(activity, youth, 'ORG'));
  expect(calls()).not.toContain(add);
  expect(calls().filter((call) => /registeredParticipants\/90/.test(call))).toHaveLength(2);
});

test('sends a cleared place as empty', async () => {
  const activity = transformActivity(stored({ campId: 77, city: 'Aston' }));
  // A typed place with an empty label means no place at all. The nulls and the empty city must
  // really be in the request: `toMatchObject` fails if they are left out.
  await dispatch(saveActivity({ ...activity, location: { value: NEW_OPTION, label: '' }, city: '' }, youth, 'ORG'));
  expect(bodyOf('PUT /advancements/v2/activities/501')).toMatchObject({ campId: null, location: null, city: '' });
});

/**
 * Value types count up from 2, the first camping type, by position. A null id marks a value that
 * the service hasn't stored yet.
 */
const values = (...ids: (number | null)[]) => ids.map((id, place) => ({ id, activityValueTypeId: place + 2, activityValue: 1 }));
test.each([
  [
    'an own activity with a new value',
    true,
    values(901, null, 903),
    [
      'POST /advancements/v2/activities/501/registeredParticipants/add',
      'PUT /advancements/activities/501/registeredParticipants',
      'PUT /advancements/activities/501/registeredParticipants/901',
      'PUT /advancements/activities/501/registeredParticipants/903',
      'PUT /advancements/v2/activities/501',
    ],
    [901, 904, 903],
  ],
  [
    'a unit activity that the scout joins',
    false,
    values(null, null),
    ['POST /advancements/v2/activities/501/registeredParticipants/add'],
    [904, null],
  ],
])('saves %s with only the necessary calls', async (_, isPersonalActivity, activityValues, expected, ids) => {
  // The second result is refused although it carries an id. 905 must not be taken over: the value
  // keeps null and so still counts as new in a later save.
  answers['POST /advancements/v2/activities/501/registeredParticipants/add'] = {
    body: [
      { userId: 202, updateStatus: 'Success', personDetailId: 904 },
      { userId: 202, updateStatus: 'Refused', personDetailId: 905 },
    ],
  };
  const activity = transformActivity(stored({ isPersonalActivity, registeredYouths: [{ userId: 202, activityValues }] }));
  await dispatch(saveActivity(activity, youth, 'ORG'));
  // Compares the full list, so a superfluous lookup fails the test too. For the unit activity,
  // only the scout's values are sent, never its general fields.
  expect(calls()).toEqual(expected);
  const saved = getActivityHistory(state(), 'campingLogs').find(({ id }) => id === 501);
  expect(saved?.registeredYouths[202]?.activityValues?.map(({ id }) => id)).toEqual(ids);
});

test('reports refused values separately from a failure, and keeps the list', async () => {
  const call = 'POST /advancements/v2/activities';
  answers[`${call}?perPage=99&page=1`] = { body: { activities: [stored()] } };
  await dispatch(searchActivities('campingLogs'));
  // Kept for the identity check at the end: neither the refused save nor the unusable search may
  // replace the list.
  const before = getActivityHistory(state(), 'campingLogs');
  expect(bodyOf(`${call}?perPage=99&page=1`)).toEqual({ includeActivities: 'both', activityTypeId: 2 });
  answers['PUT /advancements/v2/activities/501'] = { status: 400, body: { errorCode: 'M422' } };
  await dispatch(saveActivity(transformActivity(stored()), youth, 'ORG'));
  expect(state().activityLogs.activityDetails).toMatchObject({
    loading: false,
    success: false,
    error: { message: 'updateActivityFailed--BadRequest' },
  });
  // An unusable answer doesn't count as an empty list.
  answers[`${call}?perPage=99&page=1`] = { body: null };
  await dispatch(searchActivities('campingLogs'));
  expect(state().activityLogs[202]?.campingLogs).toMatchObject({ loading: false, error: { message: 'searchActivityLogsFailed' } });
  expect(getActivityHistory(state(), 'campingLogs')).toBe(before);
});

test("removes only the scout's values when they leave a unit activity", async () => {
  const activity = transformActivity(stored({ isPersonalActivity: false }));
  await dispatch(deleteActivity(activity, '202'));
  // There is one DELETE for each value and none for the activity, which belongs to the unit. It
  // still disappears from the scout's own list.
  expect(calls()).toEqual([901, 902].map((id) => `DELETE /advancements/activities/501/registeredParticipants/${id}`));
  expect(getActivityHistory(state(), 'campingLogs')).toEqual([]);
});

test.each([
  ['own', true, 'DELETE /advancements/v2/activities/501'],
  ['unit', false, 'DELETE /advancements/activities/501/registeredParticipants/901'],
])('counts a missing %s activity as deleted', async (_, isPersonalActivity, call) => {
  const activity = transformActivity(stored({ isPersonalActivity }));
  answers[call] = { status: 500, body: {} };
  expect(await dispatch(deleteActivity(activity, '202'))).toMatchObject({ type: 'DELETE_ACTIVITY_FAILURE' });
  // A 404 means that the thing to delete is already gone, so the goal is reached. The 500 before
  // it proves nothing and stays a failure.
  answers[call] = { status: 404, body: { errorDesc: 'There is no such value' } };
  expect(await dispatch(deleteActivity(activity, '202'))).toMatchObject({ type: 'DELETE_ACTIVITY_SUCCESS' });
});

test('sends nothing offline, now or later', async () => {
  dispatch(setAppState('online', false));
  const outcomes = [
    await dispatch(saveActivity(transformActivity(stored()), youth, 'ORG')),
    await dispatch(deleteActivity(transformActivity(stored()), '202')),
  ];
  await dispatch(getActivityLogSummary());
  expect(outcomes.map((outcome) => outcome?.type)).toEqual(['SAVE_ACTIVITY_CANCELED', 'DELETE_ACTIVITY_CANCELED']);
  expect(sent).toEqual([]);
  // Offline, the summary gets no entry at all, not even one for an error.
  expect(state().activityLogSummary[202]).toBeUndefined();
});

test('shows stored details when the service cannot be read', async () => {
  const call = 'GET /advancements/activities/501';
  answers[call] = { body: stored() };
  // Leaves the copy on the device that the failing read below falls back on. The state then holds
  // the old details and the error together.
  await readDetails(501);
  answers[call] = { status: 500, body: {} };
  await dispatch(getActivityDetails(501));
  expect(state().activityLogs[501]).toMatchObject({ details: stored(), error: { message: 'getActivityLogDetailsFailed' } });
});

test('reports an activity as unread offline if the device has no valid copy', async () => {
  dispatch(setAppState('online', false));
  // No other test reads 502. An id such as 501 could still have a copy from an earlier test, since
  // setup doesn't clear cached details.
  await dispatch(getActivityDetails(502));
  expect(state().activityLogs[502]).toMatchObject({ error: { message: 'fetchCanceled' } });
});

/**
 * The form gives hours as text. '7.5' is sent as 7: the fraction is cut off, not rounded.
 */
const project = {
  projectName: 'Benches',
  totalHours: '7.5',
  startDateTime: '2024-05-03',
  endDateTime: '2024-05-05',
  state: 'TX',
  zip: '75001',
};

/**
 * Its value type 10 isn't among the units of the ordinary logs, which is why the project's hours
 * are handled separately from measures.
 */
const storedProject = stored({
  id: 9,
  activityTypeId: 5,
  registeredYouths: [{ userId: 202, activityValues: [{ id: 91, activityValueTypeId: 10, activityValue: 7 }] }],
});

test('creates the service project with its hours, then changes it', async () => {
  // Before creating, the save asks the service for an existing project. The empty list lets it go
  // on to the creation.
  answers[SEARCH] = { body: { activities: [] } };
  answers[CREATE] = { body: { activityId: 9, activityYouths: [91] } };
  await expect(dispatch(saveZenithService(project, youth, 'ORG'))).resolves.toBe(9);
  expect(bodyOf(CREATE)).toMatchObject({
    activityTypeId: 5,
    orrinStateId: 55,
    registeredYouths: [{ activityValues: [{ activityValue: 7, activityValueTypeId: 10 }] }],
  });
  // The hours travel as an activity value, so the form's own field must not be sent as well.
  expect(bodyOf(CREATE)).not.toHaveProperty('totalHours');
  expect(state().profiles[202]?.profile?.zenithProjectNumber).toBe(9);

  sent.length = 0;
  // With both ids known, no lookup is needed: two changes are enough, one for the hours and one
  // for the project.
  await dispatch(saveZenithService({ ...project, id: 9, activityValueId: 91 }, youth, 'ORG'));
  expect(calls()).toEqual(['PUT /advancements/activities/9/registeredParticipants', 'PUT /advancements/v2/activities/9']);
  expect(bodyOf('PUT /advancements/activities/9/registeredParticipants')).toMatchObject([
    { activityValues: [{ id: 91, activityValue: 7 }] },
  ]);
});

test('reports a failure when the scout cannot be registered for the project', async () => {
  answers['POST /advancements/v2/activities/9/registeredParticipants/add'] = { body: [{ userId: 202, updateStatus: 'Refused' }] };
  // Unlike `saveActivity`, which resolves to a failure action, this save rejects, so callers have
  // to catch the error.
  await expect(dispatch(saveZenithService({ ...project, id: 9 }, youth, 'ORG'))).rejects.toMatchObject({
    message: 'addUserToActivityFailed',
  });
  expect(calls()).not.toContain('PUT /advancements/activities/9/registeredParticipants');
});

test('changes the hours of a service project that could not be read, instead of adding them again', async () => {
  // The form has the project's id but no `activityValueId`. The save reads the project and finds
  // 91, so the hours replace the old ones.
  answers['GET /advancements/activities/9'] = { body: storedProject };
  await dispatch(saveZenithService({ ...project, id: 9 }, youth, 'ORG'));
  expect(calls()).not.toContain('POST /advancements/v2/activities/9/registeredParticipants/add');
  expect(bodyOf('PUT /advancements/activities/9/registeredParticipants')).toMatchObject([{ activityValues: [{ id: 91 }] }]);
});

// The last two columns are the state id sent in a change and in a creation. An undefined state is
// left out of a change, null is sent as 0, and 'TX' as 55. A creation has nothing to keep, so
// undefined becomes 0 there too.
test.each([
  ['keeps the state of a service project that the form does not know', undefined, undefined, 0],
  ['clears the state of a service project', null, 0, 0],
  ['changes the state of a service project', 'TX', 55, 55],
])('%s', async (_, code, updated, created) => {
  await dispatch(saveZenithService({ ...project, state: code, id: 9, activityValueId: 91 }, youth, 'ORG'));
  expect((bodyOf('PUT /advancements/v2/activities/9') as { orrinStateId?: number }).orrinStateId).toBe(updated);
  answers[SEARCH] = { body: { activities: [] } };
  answers[CREATE] = { body: { activityId: 9, activityYouths: [91] } };
  await dispatch(saveZenithService({ ...project, state: code }, youth, 'ORG'));
  expect(bodyOf(CREATE)).toMatchObject({ orrinStateId: created });
});

// An empty answer and a failed request both give undefined instead of an error, so a caller can't
// tell them apart.
test.each([
  ['a project', { body: storedProject }, storedProject],
  ['no project', { body: {} }, undefined],
  ['an error', { status: 500, body: {} }, undefined],
])('reads the latest service project when the service answers with %s', async (_, answer, expected) => {
  answers['GET /advancements/activities/9'] = answer;
  expect(await readLatestProject(9, youth)).toEqual(expected);
});

test('finds a service project that is newer than the known profile', async () => {
  // The profile in the store knows no project. Only a fresh read of the profile, answered below,
  // leads to project 9.
  dispatch({ type: 'LOAD_PROFILE_SUCCESS', userId: '202', profile: { profile: { zenithProjectNumber: null } } } as never);
  answers['GET /persons/v2/202/personprofile'] = { body: { profile: { zenithProjectNumber: 9 } } };
  answers['GET /advancements/activities/9'] = { body: storedProject };
  await dispatch(getServiceProject('202'));
  expect(state().activityLogs[9]?.details).toMatchObject({ id: 9 });
});

test('changes a service project that only the service knows, and counts its hours once', async () => {
  // Has the same type as the project but belongs to the unit, so it must be passed over: the save
  // has to settle on 9, not 10.
  const ofUnit = { ...storedProject, id: 10, isPersonalActivity: false };
  answers[SEARCH] = { body: { activities: [storedProject, ofUnit] } };
  await expect(dispatch(saveZenithService(project, youth, 'ORG'))).resolves.toBe(9);
  // The profile is read again, so that the stored copy names the project too.
  const profile = 'GET /persons/v2/202/personprofile';
  // The value id 91 comes from the search result itself, so the details aren't requested
  // separately and nothing is created.
  expect(calls()).toEqual([profile, SEARCH, 'PUT /advancements/activities/9/registeredParticipants', 'PUT /advancements/v2/activities/9']);
  expect(bodyOf('PUT /advancements/activities/9/registeredParticipants')).toMatchObject([{ activityValues: [{ id: 91 }] }]);
});
