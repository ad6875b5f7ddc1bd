/*
 * Runs the user thunks and their neighbours against the real store, with a fake fetch that records
 * requests and gives prepared answers. A test sets answers, dispatches thunks, and then checks the
 * state and what was sent. The store and the stored data are shared by the tests: the state is
 * cleared before each one, but data on the device can outlive that, so some tests clear or
 * overwrite the keys they depend on.
 */
import { waitFor } from '@testing-library/react-native';
import { navigateWhenMounted } from 'app/services/navigate-when-mounted';
import { storage } from 'app/services/storage';
import { search_scout } from '../add-parent-connection/actions';
import { connectScout } from '../add-parent-connection/thunks';
import type { FoundScout } from '../add-parent-connection/types';
import { setAppState } from '../app/actions';
import { logout } from '../authentication/sign-out';
import { addAdvancementsCommentFile } from '../comments/thunks';
import { setToken } from '../device/actions';
import { getMyScoutsEvents } from '../events/thunks';
import { loadFavorites, setFavorites } from '../favorites/thunks';
import { updateProfilePicture } from '../profiles/picture-thunks';
import { store } from '../store';
import type { RootState } from '../types';
import { getPassbookUrl } from './passbook-thunks';
import { showDefaultUnit } from './switching';
import { getMyScouts, getScoutData, getUserData, getUserRoles, initializeUser, loadUserData, setUserProgram, switchUser } from './thunks';

// Jest moves these mocks above the imports, so the modules under test already get them. The
// picture comes back unchanged, which lets a test compare the uploaded bytes with its input.
jest.mock('app/platform/image-picker', () => ({ redrawImage: async (picture: object) => picture }));
jest.mock('app/platform/key-value-store');
jest.mock('app/services/navigate-when-mounted');

/**
 * An object with a status is answered with that HTTP status. Anything else is the body of a 200.
 */
type Answer = object | { status: number };
/**
 * Searched from the front, so the first matching path wins. That is why new answers are put before
 * older ones.
 */
const answers: [path: RegExp, answer: Answer][] = [];
const requests: { url: string; init: RequestInit }[] = [];

/** The latest answer for a path applies. */
const answer = (path: RegExp, body: Answer) => answers.unshift([path, body]);
const sentTo = (path: RegExp) => requests.filter(({ url }) => path.test(url));

/**
 * The flag isAdult is text here, as in the other profile answers. Fields in `more` stand beside
 * the profile, not inside it.
 */
const person = (fullName: string, more: object = {}) => ({ profile: { fullName, personGuid: `G-${fullName}`, isAdult: 'False' }, ...more });
/**
 * Gives each unit name both a programme and a position with the same name, so that a unit can be
 * matched to its organization.
 */
const units = (...names: string[]) => ({
  currentProgramsAndRanks: names.map((unitName) => ({ programId: 2, program: 'Scouts TRV', unitName })),
  organizationPositions: names.map((organizationName) => ({
    organizationId: `id-${organizationName}`,
    organizationGuid: `guid-${organizationName}`,
    organizationName,
  })),
});

const dispatch = store.dispatch;
const state = (): RootState => store.getState();

beforeEach(() => {
  answers.length = 0;
  requests.length = 0;
  // The fallback for paths without an answer of their own. It has to be added first, because later
  // answers go in front of it.
  answer(/./, []);
  global.fetch = jest.fn(async (url: string, init: RequestInit = {}) => {
    requests.push({ url, init });
    const found = answers.find(([path]) => path.test(url))?.[1] ?? {};
    // A refusal is also sent as the body, so fields such as errorDesc reach the code that reads
    // the error.
    const status = 'status' in found ? (found.status as number) : 200;
    return { ok: status < 300, status, text: async () => JSON.stringify(found), blob: async () => 'bytes' };
  }) as never;
  dispatch({ type: 'CLEAR_STATE' });
  // Signs in an adult with a token and a session renewed just now. Without a token, getMyScouts
  // would cancel instead of sending a request.
  const user = { id: '100', sessionId: '100', token: 't', sessionRefreshDate: Date.now(), username: 'robin' };
  dispatch({ type: 'LOAD_USER_SUCCESS', user } as never);
  dispatch({ type: 'LOGGED_USER_PROFILE_LOADED', isAdult: true, isYouth: false } as never);
});

test('reads only those scouts again whose first profile read failed', async () => {
  // Scout 1 is listed twice, yet the state below holds the id once.
  answer(/myScout/, [{ userId: '1' }, { userId: '2' }, { userId: '1' }]);
  answer(/2\/personprofile/, person('Bo', units('Troop 1')));
  answer(/1\/personprofile/, { status: 500 });
  await dispatch(getMyScouts());
  expect(state().user).toMatchObject({ scouts: ['1', '2'], isParent: true });
  // The failed profile doesn't reject getMyScouts. It leaves an entry with an error and no
  // profile, which is why the second call reads scout 1 again but not scout 2.
  expect(state().profiles['1']).toEqual({ loading: false, error: 'getProfileFailed' });

  answer(/1\/personprofile/, person('Al'));
  await dispatch(getMyScouts());
  expect(state().profiles['1']?.profile?.fullName).toBe('Al');
  expect(sentTo(/2\/personprofile/)).toHaveLength(1);
});

test("shows the stored scouts together with the error when the scouts can't be read", async () => {
  answer(/myScout/, [{ userId: '1' }]);
  answer(/1\/personprofile/, person('Al'));
  await dispatch(getMyScouts());
  // Empties the state but not the device, where the first read left the list and the profile.
  dispatch({ type: 'CLEAR_STATE' });
  dispatch({ type: 'LOAD_USER_SUCCESS', user: { id: '100', sessionId: '100', token: 't', sessionRefreshDate: Date.now() } } as never);
  // Goes in front of all earlier answers, so every request fails from here on and the scout's name
  // below can only come from the device.
  answer(/./, { status: 500 });
  await expect(dispatch(getMyScouts())).rejects.toMatchObject({ message: 'unableToGetScouts' });
  expect(state().user).toMatchObject({ scouts: ['1'], errorScouts: { message: 'unableToGetScouts' } });
  expect(state().profiles['1']?.profile?.fullName).toBe('Al');
});

test('reads the calendar again for a new scout, even if the last read failed', async () => {
  // The failed read leaves an error in the events state. That error marks the calendar as
  // requested before, so the changed list of scouts triggers another read.
  answer(/advancements\/events$/, { status: 500 });
  await dispatch(getMyScoutsEvents());
  answer(/advancements\/events$/, []);
  answer(/myScout/, [{ userId: '1' }]);
  await dispatch(getMyScouts());
  // The first request was sent before any scout was known and names just the user. The second one
  // adds scout 1.
  expect(sentTo(/advancements\/events$/).map(({ init }) => JSON.parse(String(init.body)).invitedUserId)).toEqual([[100], [1, 100]]);
});

// The last two columns are the ids to follow and the total of calendar reads. An empty list equals
// the missing one when they are compared, so the adult without scouts gets no second calendar
// read, but is still subscribed, under their own id.
test.each([
  ['the scouts', [{ userId: '1' }], ['1'], 2],
  ['an adult without scouts', [], ['100'], 1],
])("subscribes to %s after a refresh, if the scouts couldn't be read at the sign-in", async (_whom, scouts, followed, calendars) => {
  // A list stored by an earlier test would be shown after the failed read. The scouts would then
  // be known, and the late subscription wouldn't be needed.
  await Promise.all(['scouts', 'notifications'].map((key) => storage.clearKey(key)));
  // The late subscription is skipped without a push token.
  dispatch(setToken('push-1'));
  answer(/subscription/, { status: 404 });
  answer(/myScout/, { status: 500 });
  await dispatch(getUserData());
  // The history is read after the first check of the subscription.
  await waitFor(() => expect(sentTo(/notifications\/history/)).toHaveLength(1));
  answer(/myScout/, scouts);
  await dispatch(getMyScouts());
  const subscribed = () => sentTo(/subscription$/).map(({ init }) => Object.keys(JSON.parse(String(init.body)).subscription));
  // Exactly one subscription is expected in total, so the check at the sign-in must not have sent
  // one. The wait is needed because getMyScouts doesn't wait for the check.
  await waitFor(() => expect(subscribed()).toEqual([followed]));
  expect(sentTo(/advancements\/events$/)).toHaveLength(calendars);
});

test('reads roles only with a person guid, which may come from the profile', async () => {
  // The user from beforeEach has no person guid, so nothing may be sent yet.
  await dispatch(getUserRoles());
  expect(sentTo(/roleTypes/)).toHaveLength(0);
  dispatch({ type: 'LOAD_PROFILE_SUCCESS', userId: '100', profile: { profile: { personGuid: 'G' } } } as never);
  answer(/G\/roleTypes/, { status: 500, errorCode: 'M1', errorDesc: 'Busy' });
  await dispatch(getUserRoles());
  // The message is put together from the code and the description of the refusal. The next
  // successful read has to clear it.
  expect(state().user.roleTypesError).toBe('Unable to get roles - M1 Busy');
  answer(/G\/roleTypes/, [{ organizationGuid: 'T', role: 'Parent' }]);
  await dispatch(getUserRoles());
  expect(state().user).toMatchObject({ roleTypesError: null, isParent: true, fetchingRoles: false });
});

test('shows another scout, unit or programme immediately, and cancels a switch to the same one', () => {
  dispatch({
    type: 'LOAD_PROFILE_SUCCESS',
    userId: '1',
    profile: {
      programs: [
        { programId: 4, programCode: 'ascenda', unitName: 'Crew', unitId: 'c' },
        { programId: 2, programCode: 'scoutsTRV', unitName: 'One', unitId: 'a' },
        { programId: 2, programCode: 'scoutsTRV', unitName: 'Two', unitId: 'b' },
      ],
      organizationPositions: [{ organizationId: 'b', organizationName: 'Two', organizationGuid: 'B' }],
    },
  } as never);
  // The cases run in order, and each starts from the state that the one before it left. The second
  // is canceled because the number 2 and the text '2' mean the same programme. A position is
  // matched by unit, so Two gets the guid B and One, which has no position, gets null. The second
  // argument of setUserProgram is an index into the programmes above: 1 is One and 2 is Two.
  const cases: [ReturnType<typeof switchUser>, string, object][] = [
    [switchUser('1', { id: '2' }), 'SWITCH_USER_SUCCESS', { selectedProfile: '1', unit: 'One', unitOrganizationGuid: null }],
    [switchUser('1', { id: 2 }), 'SWITCH_USER_CANCELED', { loadingData: false }],
    [switchUser('1', {}, 'b'), 'SWITCH_USER_SUCCESS', { unit: 'Two', unitOrganizationGuid: 'B' }],
    [setUserProgram({ id: 2 }, 2), 'SET_USER_PROGRAM_CANCLED', { unit: 'Two' }],
    [setUserProgram({ id: '2' }), 'SET_USER_PROGRAM_SUCCESS', { unit: 'Crew', unitId: '' }],
    [setUserProgram(null, 1), 'SET_USER_PROGRAM_SUCCESS', { unit: 'One', unitOrganizationGuid: '' }],
  ];
  for (const [action, type, user] of cases) {
    // Dispatch returns the final action, so its type tells whether the switch took place. Nothing
    // is awaited, which proves that the state changes at once.
    expect(dispatch(action).type).toBe(type);
    expect(state().user).toMatchObject(user);
  }
  // If two units have the same programme, the default unit opens at the start.
  dispatch(showDefaultUnit({ defaultProgram: { id: 2 }, defaultUnitId: 'b' }, '1'));
  expect(state().user).toMatchObject({ unit: 'Two', unitId: 'b' });
});

test('reads a scout once, and shows their own positions and favourites after a visit to another scout', async () => {
  for (const id of ['1', '2']) answer(new RegExp(`${id}/leadershipPositionHistory`), [{ id: Number(id) }]);
  const favorites: unknown[] = [];
  for (const id of ['1', '2', '1']) {
    dispatch(switchUser(id));
    // Both the start and the scout's screen read the record.
    await Promise.all([dispatch(getScoutData(id)), dispatch(getScoutData(id))]);
    expect(state().leadership.history).toEqual([{ id: Number(id) }]);
    // Noted before the tap below, so the list shows what the visit began with. Only the third
    // visit, the second one to scout 1, finds the 1 that was saved earlier.
    favorites.push(state().favorites.adventures);
    await dispatch(setFavorites('adventures', Number(id)));
  }
  expect(favorites).toEqual([[], [], [1]]);
  // Five of the six reads could have been repeats or overlaps of another, but one request for each
  // of the two scouts must be enough.
  expect(sentTo(/leadership/)).toHaveLength(2);
});

// A load from the device must not count as a fresh read, or the scout would stay on old data after
// the connection returns.
test('reads a scout from the services once the network is back, after loading them from the device', async () => {
  dispatch({ type: 'LOAD_USER_LOADED_SUCCESS', users: ['1'] });
  dispatch(setAppState('online', false));
  await dispatch(getScoutData('1'));
  dispatch(setAppState('online', true));
  // Covers the offline read: it must have sent nothing.
  expect(sentTo(/leadership/)).toHaveLength(0);
  await dispatch(getScoutData('1'));
  expect(sentTo(/leadership/)).toHaveLength(1);
});

test('reads a scout again who was read while the clock was ahead', async () => {
  // The argument is worked out with the real clock, so Date.now stays fixed at one hour ahead
  // until the mock is restored.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60 * 60 * 1000);
  await dispatch(getScoutData('1'));
  clock.mockRestore();
  await dispatch(getScoutData('1'));
  await dispatch(getScoutData('1'));
  // After the restore, the first read lies in the future and isn't trusted as fresh, so the second
  // call sends a request. The third call finds a normal recent time and sends none.
  expect(sentTo(/leadership/)).toHaveLength(2);
});

test('saves both of two quick taps, and keeps separate favourites for each scout', async () => {
  dispatch(switchUser('1'));
  // The taps overlap on purpose. If each one started from the same old list, the later save would
  // drop the 5 or the 6.
  await Promise.all([dispatch(setFavorites('awards', 5)), dispatch(setFavorites('awards', 6)), dispatch(setFavorites('moElectives', 7))]);
  expect(state().favorites).toMatchObject({ awards: [5, 6], moElectives: [7] });
  dispatch(switchUser('2'));
  await dispatch(loadFavorites());
  expect(state().favorites.awards).toEqual([]);
  // Scout 2 has nothing saved, so the kind that scout 1 used must disappear instead of being
  // carried over.
  expect(state().favorites.moElectives).toBeUndefined();
  dispatch(switchUser('1'));
  await dispatch(loadFavorites());
  // A second tap on 5 removes it, so [5, 6] becomes [6].
  await dispatch(setFavorites('awards', 5));
  expect(state().favorites).toMatchObject({ awards: [6], moElectives: [7] });
});

test('keeps favourites after a logout, and shows them only to their owner', async () => {
  // Signs in and returns the favourites twice: as shown before the load, and after it. The first
  // value reveals whether anything of the previous user is still visible.
  const enter = async (id: string) => {
    dispatch({
      type: 'LOAD_USER_SUCCESS',
      user: { id, sessionId: id, token: 't', sessionRefreshDate: Date.now(), selectedProfile: '7' },
    } as never);
    const shownFirst = state().favorites.awards;
    await dispatch(loadFavorites());
    return [shownFirst, state().favorites.awards];
  };
  await enter('100');
  await dispatch(setFavorites('awards', 5));
  await dispatch(logout());
  // Both users look at the same profile 7, so the favourites have to be kept apart by the
  // signed-in user as well as by the scout.
  expect(await enter('200')).toEqual([[], []]);
  dispatch({ type: 'CLEAR_STATE' });
  // The state was cleared, so the 5 can only come from the device, where it must have survived the
  // logout.
  expect(await enter('100')).toEqual([[], [5]]);
});

test('uploads a picture as bytes with the two signed headers, and fails when the upload is refused', async () => {
  answer(/pictureUpload/, { preSignedUrl: 'https://files/x' });
  await dispatch(updateProfilePicture('1', btoa('photo'), 'image/png'));
  const [put] = sentTo(/files\/x/);
  expect(put?.init).toMatchObject({ method: 'PUT', headers: { 'x-amz-tagging': 'scoutUserId=1', 'Content-Type': 'image/png' } });
  // The picture is passed in as base64 and has to be decoded before the upload. Sending the text
  // itself would store an unreadable image.
  expect(Buffer.from(put?.init.body as Uint8Array).toString()).toBe('photo');
  // Only the upload is refused. The request for its address still succeeds, so the error must come
  // from the second step.
  answer(/files\/x/, { status: 403 });
  await expect(dispatch(updateProfilePicture('1', btoa('photo'), 'image/png'))).rejects.toMatchObject({
    message: 'profilePictureUploadError',
  });
});

test('searches for and connects a scout with the date of birth as typed', async () => {
  // Months count from zero, so this is 20 May at local midnight. A conversion to UTC would give 19
  // May in time zones ahead of it, which the expected '2010-05-20' rules out.
  const scoutDetails = { firstName: 'Al', lastName: 'Oak', memberId: 123, dateOfBirth: new Date(2010, 4, 20) };
  answer(/trvYouthSearch/, [{ userId: '1', firstName: 'A.', emailAddress: 'a@example.org' }]);
  const [found] = await new Promise<FoundScout[]>((onSuccess, onError) => {
    dispatch(search_scout({ scoutDetails, onSuccess, onError }));
  });
  answer(/connectToScout/, {});
  // The typed details are spread last, so the name Al replaces the shortened A. from the search
  // result.
  await dispatch(connectScout({ ...(found as FoundScout), ...scoutDetails }));
  const typed = { ...scoutDetails, dateOfBirth: '2010-05-20' };
  const [search, connect] = [/trvYouthSearch/, /connectToScout/].map((path) => JSON.parse(String(sentTo(path)[0]?.init.body)));
  expect(search).toEqual(typed);
  // Ids are sent as numbers. The email address of the found scout isn't part of the request.
  expect(connect).toEqual({ adultUserId: 100, relationshipToScoutId: 1, scouts: [{ userId: 1, ...typed }] });
  expect(state().addParentConnection).toMatchObject({ isConnectingScout: false, connectedScout: { firstName: 'Al' } });
  // The connection has already started a new read of the scouts, and connectScout resolves without
  // waiting for its end.
  expect(state().user.loadingScouts).toBe(true);
});

test('returns the address of a wallet pass, and stores the error code of a refusal', async () => {
  answer(/passbook/, { passbookId: 'abc' });
  await expect(dispatch(getPassbookUrl('0123', ', ', 'Al Oak'))).resolves.toMatch(/\/passbook\?passbookId=abc$/);
  // The position was left out of the call and is undefined, so JSON drops the field.
  expect(JSON.parse(String(sentTo(/passbook/)[0]?.init.body))).toEqual({ memberId: 123, name: 'Al Oak', location: ', ' });
  answer(/passbook/, { status: 500 });
  await expect(dispatch(getPassbookUrl('0123', '', ''))).rejects.toBeDefined();
  // The spinner must stop after a refusal too, and the state holds the code of the error, not the
  // error object.
  expect(state().user).toMatchObject({ loadingPassbook: false, passbookError: 'getPassbookUrlFailed' });
});

test('reports a failed comment when its photo is refused', async () => {
  answer(/addFile/, { status: 400, errorDesc: 'Too large' });
  // The file extension is in capitals, but the type sent below must still be image/png. The
  // requirement id 0 is a real value and must not be dropped as empty.
  const add = () => dispatch(addAdvancementsCommentFile(100, 'award', 9, 0, 3, 'Hi', 'subject-post', 1, 'file:///a.PNG'));
  await expect(add()).rejects.toMatchObject({ errorDesc: 'Too large' });
  expect(JSON.parse(String(sentTo(/addFile/)[0]?.init.body))).toEqual({
    advancementId: 3,
    advancementType: 'awards',
    body: 'Hi',
    fileContentType: 'image/png',
    scoutUserId: 1,
    subject: 'subject-post',
    versionId: 9,
    requirementId: 0,
    userAwardId: 9,
  });
  expect(state().advancements).toMatchObject({ addCommentsLoading: false, addCommentsError: { errorDesc: 'Too large' } });
});

test('opens data offline that was loaded before', async () => {
  answer(/myScout/, [{ userId: '1' }]);
  answer(/1\/personprofile/, person('Al', units('Troop 1')));
  await dispatch(getMyScouts());
  // Leaves time for work that getMyScouts may start without waiting for it. The requests are
  // emptied afterwards, so that only those of the offline load count.
  await new Promise((resolve) => setTimeout(resolve, 50));
  // Enters the same user again without clearing the state. The load below must finish from what
  // was read before.
  dispatch({ type: 'LOAD_USER_SUCCESS', user: { id: '100', token: 't' } } as never);
  dispatch({ type: 'LOGGED_USER_PROFILE_LOADED', isAdult: true } as never);
  requests.length = 0;
  dispatch(setAppState('online', false));
  await dispatch(loadUserData());
  dispatch(setAppState('online', true));
  expect(requests).toHaveLength(0);
  // The user's own profile is selected, and the load counts as complete although no request was
  // sent.
  expect(state().user).toMatchObject({ scouts: ['1'], loadComplete: true, loadingData: false, selectedProfile: '100' });
});

// The pair holds skipLocalUnlock and checkBlocked. In these cases, offline means checkBlocked is
// false; the app state isn't changed. That flag lets a blocked account through, but has no effect
// on a blocked PIN. A blocked PIN with a working fingerprint leads to the normal login, because
// the biometric lock still counts.
test.each([
  ['no lock', {}, [false, true], 'main-navigator-adult', ''],
  ['a PIN', { isPinEnabled: true, isPinSet: true }, [false, true], 'login', ''],
  ['a PIN just entered', { isPinEnabled: true, isPinSet: true }, [true, true], 'main-navigator-adult', ''],
  ['a blocked PIN, offline', { isPinEnabled: true, isPinSet: true, pinBlocked: true }, [true, false], 'login', 'LoginBlocked'],
  ['a blocked PIN, but a working fingerprint', { isTouchIdEnabled: true, pinBlocked: true }, [false, true], 'login', ''],
  ['a blocked account', { accountBlocked: true }, [false, true], 'login', 'LoginBlocked'],
  ['a blocked account, offline', { accountBlocked: true }, [false, false], 'main-navigator-adult', ''],
  ['a blocked account with a PIN, offline', { accountBlocked: true, isPinEnabled: true, isPinSet: true }, [false, false], 'login', ''],
  ['nothing stored', null, [false, true], 'login', 'LoginBlocked'],
] as const)('opens the right screen at a start with %s', async (_case, settings, [skipLocalUnlock, checkBlocked], root, subRoute) => {
  // No user is saved under 404, so loading fails and the start ends on the blocked screen.
  // Settings are saved for both ids.
  const id = settings ? '100' : '404';
  const user = { id, sessionId: id, token: 't', sessionRefreshDate: Date.now() };
  if (settings) await storage.saveSecure({ key: 'user', id, data: user });
  await storage.saveRecord({ key: 'userSettings', id, data: { ...state().settings.user, ...settings } });
  // The fingerprint case needs a device with a sensor. Without one, the lock would count as lost
  // and the user would be blocked.
  dispatch({ type: 'DEVICE_INFO', touchId: true } as never);
  answer(/100\/personprofile/, { profile: { fullName: 'Robin', isAdult: 'True' } });
  await dispatch(initializeUser(id, skipLocalUnlock, checkBlocked));
  expect(state().nativeNav).toMatchObject({ root, subRoute });
});

test('reads an outdated list of scouts only once at the start', async () => {
  const user = { id: '100', sessionId: '100', token: 't', sessionRefreshDate: Date.now() };
  await storage.saveSecure({ key: 'user', id: '100', data: user });
  await storage.saveRecord({ key: 'userSettings', id: '100', data: {} });
  // The negative expiry makes the stored list outdated at once, so loading it already starts a new
  // read. The start must see that read in loadingScouts and not add a second one.
  await storage.saveSecure({ key: 'scouts', id: '100', data: [], expires: -1 });
  answer(/100\/personprofile/, { profile: { fullName: 'Robin', isAdult: 'True' } });
  await dispatch(initializeUser('100'));
  expect(sentTo(/myScout/)).toHaveLength(1);
});

// The last two columns are the selected profile and how often a scout's record is opened above the
// list. A default scout who is missing from the list gives way to the user's own profile. If the
// list can't be read, nothing shows that the connection has ended, so the scout stays selected.
test.each([
  ['their own', '100', [{ userId: '1' }], '100', 0],
  ['a scout', '1', [{ userId: '1' }], '1', 1],
  ['a scout whose connection has ended', '1', [{ userId: '2' }], '100', 0],
  ["a scout while the list of scouts can't be read", '1', undefined, '1', 1],
])('opens the default profile of an adult at the start: %s', async (_case, defaultYouth, scouts, selectedProfile, opened) => {
  // Earlier starts of an adult may have called the mock too, and the count at the end must cover
  // this start alone.
  jest.mocked(navigateWhenMounted).mockClear();
  const user = { id: '100', sessionId: '100', token: 't', sessionRefreshDate: Date.now() };
  await storage.saveSecure({ key: 'user', id: '100', data: user });
  await storage.saveRecord({ key: 'userSettings', id: '100', data: { defaultYouth, defaultProgram: null } });
  // Without scouts, the key is cleared, since a list left by an earlier case would otherwise be
  // used in place of the failed read.
  await (scouts ? storage.saveSecure({ key: 'scouts', id: '100', data: scouts }) : storage.clearKey('scouts'));
  answer(/myScout/, scouts ?? { status: 500 });
  answer(/100\/personprofile/, { profile: { fullName: 'Robin', isAdult: 'True' } });
  await dispatch(initializeUser('100'));
  expect(state()).toMatchObject({ nativeNav: { root: 'main-navigator-adult' }, user: { selectedProfile } });
  expect(navigateWhenMounted).toHaveBeenCalledTimes(opened);
});
