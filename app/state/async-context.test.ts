/*
 * Starts each kind of save as one user, holds back a chosen answer, changes the user or the scout
 * on the screen, and then releases the answer. The mocked fetch records the calls in a shared list
 * and decides which one waits or fails, and the run helper resets that shared state, applies the
 * interruption and returns the state, the writes and the stored records. The tests compare these
 * with an uninterrupted run, or check who is told about a failure. They share one store and one
 * storage, so they depend on run and on their own clearing to start afresh.
 */
import { loadCatalogue } from 'catalogue/index';
import { isToldLater } from 'app/config/async-context';
import { keyValueStore } from 'app/platform/key-value-store';
import { forgetRefused, readRefused } from 'app/services/outbox/queue';
import { storage } from 'app/services/storage';
import { NEW_OPTION } from './activity-logs/activity-types';
import { saveZenithService } from './activity-logs/service-project';
import { saveActivity } from './activity-logs/thunks';
import { newActivityForUser } from './activity-logs/transforms';
import { connectScout } from './add-parent-connection/thunks';
import { approveAdvancements } from './advancements/approval';
import { addAdvancementsCommentFile } from './advancements/thunks';
import { setAppState } from './app/actions';
import { describeRefused } from './offline/refused-entries';
import { setUserAwardRequirements, setUserAwardStatus } from './awards/thunks';
import { resetPIN } from './authentication/access-pin';
import { deleteAccount, softLogout } from './authentication/sign-out';
import { getEventInvitees, updateEventInvitees, updateEventRsvp } from './events/thunks';
import { setFavorites } from './favorites/thunks';
import { chooseUser } from './identities';
import { startEarningMeritBadge, updateUserMeritBadgeRequirements } from './merit-badges/thunks';
import { generateZenithApplication, uploadStatement } from './path-to-zenith/documents';
import { saveZenithSection } from './path-to-zenith/thunks';
import { postPaymentLog } from './payments/actions';
import { setNavRoot } from './native-nav/actions';
import { updateProfilePicture } from './profiles/picture-thunks';
import { update_profile } from './profiles/update-profile';
import { ensureRankOnRecord, updateUserRankRequirements } from './ranks/thunks';
import type { RankEntry } from './ranks/types';
import { getScoutLogs, setScoutLogs } from './scout-logs/thunks';
import { updateUserSettings } from './settings/thunks';
import { store } from './store';
import type { AppAction, AppThunk } from './types';
import { SWITCH_USER } from './user/actions';

jest.mock('app/platform/key-value-store');
jest.mock('app/platform/image-picker', () => ({ redrawImage: async (picture: object) => picture }));
jest.mock('app/platform/files', () => ({
  files: {
    // Uploads go through the mocked fetch too, so they appear among the recorded calls and can be
    // held back or refused like the others.
    put: (url: string, _uri: string, headers: object) => fetch(url, { method: 'PUT', headers: headers as Record<string, string> }),
    download: async ({ url, name }: { url: string; name: string }) => {
      await fetch(url, { method: 'GET' });
      return `file:///${name}`;
    },
    remove: async () => undefined,
    locate: async (uri: string) => uri,
    typeOf: async () => 'image/png',
  },
}));

/**
 * The token and the body are kept with the call, so two equal lists of writes also prove the same
 * session and the same contents.
 */
interface Sent {
  call: string;
  token?: string;
  body?: unknown;
}

const { dispatch, getState } = store;
const LEADER = '101';
const NEXT = '301';
const youth = { userId: '202', memberId: '1200202', personGuid: 'G-202' };

let sent: Sent[];
/** The index of the answer that is held back, and the function that releases it. */
let late: number;
let arrive: (() => void) | undefined;
/** Calls that match fail. */
let down: RegExp | undefined;

/**
 * What remains of the upload address from the answers below after a split at the slashes, which is
 * how the tests shorten the calls.
 */
const FILE = '42?signed';
const SEARCH = 'activities?perPage=99&page=1';
const SAVED = [{ id: 7, userAwardId: 77, percentCompleted: 0.5, status: 'started', requirements: [{ id: 1, status: 'Success' }] }];
/**
 * The first matching pattern gives the answer, so the order matters: reads of requirements must
 * come before the general pattern for requirements, which would otherwise give them the saved
 * award. A call without a match gets an empty object.
 */
const answers: [RegExp, unknown][] = [
  [/authenticate$/, { account: { userId: LEADER }, token: 'renewed', profile: {} }],
  [/Upload$|addFile$/, { preSignedUrl: 'https://files.example/42?signed' }],
  [/activities\?perPage/, { activities: [] }],
  [/activities\/add$/, { activityId: 7, activityYouths: [70] }],
  [/registeredParticipants\/add$/, [{ userId: 202, updateStatus: 'Success', personDetailId: 70 }]],
  [/^GET.*(ranks|zenithApplication)$/, { program: [] }],
  [/^GET.*requirements$/, { requirements: [] }],
  [/^GET.*personprofile$/, { profile: {} }],
  [/requirements$|\/youth\/awards$/, SAVED],
  [/^GET.*(awards|meritBadges|myScout|invitees)$/, []],
  [/comments$/, []],
];

beforeEach(() => {
  global.fetch = jest.fn(
    async (url: string, { method, headers, body }: { method: string; headers?: Record<string, string>; body?: string }) => {
      const call = `${method} ${url}`;
      // push returns the new length, so one less is the index of this call: the first call has
      // index 0.
      const place = sent.push({ call, token: headers?.Authorization, body: typeof body === 'string' ? JSON.parse(body) : undefined }) - 1;
      // Setting arrive also tells run that the held call has been made. A held index of -1 matches
      // no call, so nothing waits.
      if (place === late) await new Promise<void>((resolve) => (arrive = resolve));
      // This is decided after the wait, so a pattern that a test sets during the interruption also
      // refuses the held call itself. The first payment is refused in any case, because the list
      // then has one such call; the repeated payment makes it two and succeeds.
      const isRefused = down?.test(call) || (call.endsWith('/paymentLogs') && sent.filter((one) => one.call === call).length === 1);
      const answer = answers.find(([address]) => address.test(call))?.[1] ?? {};
      return { ok: !isRefused, status: isRefused ? 500 : 200, headers: new Headers(), text: async () => JSON.stringify(answer) };
    },
  ) as never;
});

const settle = (time = 10) => new Promise((resolve) => setTimeout(resolve, time));

/**
 * The token contains the id unless a test gives another, so a recorded call shows whose session
 * sent it, and a second sign-in of the same user can be told from the first.
 */
const signIn = (id: string, token = `token of ${id}`) => {
  const user = { id, sessionId: id, token, sessionRefreshDate: Date.now(), username: id, isAdult: true };
  dispatch({ type: 'LOAD_USER_SUCCESS', user } as never);
};

/**
 * Changes the scout and the unit on the screen while the signed-in user stays. The organization
 * follows the unit, so unit 9 gives ORG-9.
 */
const open = (userId: string, unitId: number) =>
  dispatch({
    type: SWITCH_USER,
    ...{ userId, unitId, unit: `Troop ${unitId}`, program: { id: 2, code: 'ScoutsTRV' }, viewYouthAsLeader: true },
    ...{ unitOrganizationGuid: `ORG-${unitId}`, unitSubscription: false },
  } as never);

/**
 * Lists the storage keys that carry this user's id. The first number between two bars is dropped
 * and the names are sorted, so that two runs whose keys differ only in that number or in their
 * order compare as equal.
 */
const ownRecords = async (id: string) =>
  (await keyValueStore.keys())
    .filter((name) => name.includes(`@${id}|`) || name.endsWith(`|${id}`))
    .map((name) => name.replace(/\|\d+\|/, '|'))
    .sort();

const change = { id: 603, childrenRequired: 0, completed: 'True', started: 'True', dateCompleted: '2024-03-01', dateStarted: '2024-03-01' };
const changes = { 603: change } as never;
/**
 * Not on the scout's record yet, so its ticks need two writes: first the rank, then the
 * requirements.
 */
const rank = { id: 6, name: 'Rank', requirements: [{ id: 603 }], isInYouthRecord: false } as unknown as RankEntry;
const moments = { startDateTime: '2024-05-03T15:00:00.000Z', endDateTime: '2024-05-03T17:00:00.000Z' };
const hike = () => ({ ...newActivityForUser('202', 'hikingLogs'), ...moments, activityIdentifier: { value: NEW_OPTION, label: 'Ridge' } });
const project = { projectName: 'Benches', totalHours: '42', ...moments };
const picked = { uri: 'file:///statement.pdf', name: 'statement.pdf' };
const profile = { address1: 'Way 1', city: 'Linden', state: 'TX', zip: '75001' };
const entry = { location: 'Ridge', miles: 5, completedDate: '2024-05-05' };
const scout = { ...youth, firstName: 'Toby', lastName: 'Reed', memberId: 1, dateOfBirth: '2012-01-01' };
const payment = {
  payAmount: 5,
  paypalId: 'PAY-1',
  paypalCreateTime: '2024-05-03',
  referencePaymentLog: { paymentLogId: 9 },
  userId: '202',
};

/** Resolves when a watcher has handled the action. */
const untilTold =
  <Payload extends object>(create: (payload: Payload) => AppAction, payload: Payload): Step =>
  (tell) =>
    new Promise((resolve) => tell(create({ ...payload, onSuccess: resolve, onError: resolve })));

type Step = AppThunk<Promise<unknown>>;

const CONFERENCE = 'zenithPath.leaderConference.title';
/**
 * The rank entry above is called 'Rank', yet its failure must be reported as 'Keystone Scout', so
 * the reported name can't come from the entry that was passed in.
 */
const [RANK, BADGE, AWARD] = ['Keystone Scout', 'Cultures of the World', 'Quiet Hand Award'];
const ZENITH = 'zenithPath.application.sceneTitle';
const STATEMENT = 'zenithPath.lifeStatement.title';
const PROJECT = 'zenithPath.scoutService.title';

/** Each action with the last parts of the URLs that it writes to, and the name under which its failure is reported. */
const cases: [string, string[], string | undefined, () => Step][] = [
  ['a section', ['zenithApplication'], CONFERENCE, () => saveZenithSection('leaderConference', { conferenceDate: '2024-05-01' })],
  ['a life statement', ['artifactsUpload', FILE, 'zenithApplication'], STATEMENT, () => uploadStatement(picked, String)],
  ['the signed application', ['zenithApplication'], ZENITH, () => generateZenithApplication({ signature: 'Ann' })],
  ['a service project', [SEARCH, 'add'], PROJECT, () => saveZenithService(project, youth, 'ORG-5')],
  ['its hours', ['7', 'add', 'registeredParticipants'], PROJECT, () => saveZenithService({ ...project, id: 7 }, youth, 'ORG-5')],
  ['a picture', ['pictureUpload', FILE], 'app.leftBehind.profilePicture', () => updateProfilePicture('202', btoa('picture'), 'image/png')],
  ['a profile', ['202'], 'profile.sceneTitle', () => untilTold(update_profile, { userId: '202', profileDetails: profile })],
  [
    'a photo with a comment',
    ['addFile', FILE],
    'app.leftBehind.comment',
    () => addAdvancementsCommentFile(101, 'rank', 1, null, 6, 'Look', '', '202', 'file:///a.png'),
  ],
  ['the day of an award', ['awards'], AWARD, () => setUserAwardStatus(5, undefined, '202', '2024-05-01', 'ORG-5')],
  ['an award just begun', ['requirements'], AWARD, () => setUserAwardRequirements(5, undefined, '202', [{ id: 603 }], changes)],
  ['a rank just begun', ['ranks', 'requirements'], RANK, () => updateUserRankRequirements('202', rank, 2, changes)],
  ['a merit badge just begun', ['meritBadges'], BADGE, () => startEarningMeritBadge(4, '202')],
  ['ticks of a merit badge', ['requirements'], BADGE, () => updateUserMeritBadgeRequirements(4, '202', [{ id: 603 }], changes)],
  [
    'an approval',
    ['ranks', 'ranks'],
    'app.leftBehind.approval',
    () => approveAdvancements('ranks', [{ userId: 202 }], () => dispatch(ensureRankOnRecord('202', rank, 2))),
  ],
  // A failed payment has its own record.
  ['a payment that fails first', ['paymentLogs', 'paymentLogs'], undefined, () => untilTold(postPaymentLog, payment as never)],
  ['a new activity', ['add'], 'Ridge', () => saveActivity(hike(), youth, 'ORG-5')],
  ['a log entry', ['hikingLogs'], 'hiking', () => setScoutLogs('202', 'hiking', 'create', entry)],
  [
    'attendance',
    ['invitees'],
    'events.attendance.sceneTitle',
    () => updateEventInvitees(7, { users: [{ userId: 202, attended: true }] }, []),
  ],
  ['an answer to an invitation', ['invitees'], 'tabs.events', () => updateEventRsvp(7, 202, true)],
  ['a connected scout', ['connectToScout'], 'scouts.addParentConnection', () => connectScout(scout)],
  ['a favourite', [], undefined, () => setFavorites('ranks', 6)],
  ['a setting', [], undefined, () => updateUserSettings({ fontSize: 1.2 })],
];

beforeAll(async () => {
  await loadCatalogue();
  // Payments pause between their attempts.
  const wait = global.setTimeout;
  // Only pauses of exactly 1000 ms shrink, to 1 ms; the others keep their length. The original
  // function is kept in wait, since calling setTimeout by its name here would call this
  // replacement again.
  global.setTimeout = ((work: () => void, time: number) => wait(work, time === 1000 ? 1 : time)) as never;
});

/**
 * Performs one save from a fresh sign-in. The number in held is the index of the call whose answer
 * waits until interrupt has finished; with -1 nothing is held, and interrupt runs as soon as the
 * save has been started.
 */
const run = async (start: () => Step, held: number, interrupt = async () => undefined as unknown) => {
  dispatch(softLogout());
  // Records left by the previous run would otherwise be counted among those of this one.
  await storage.removeOwner(LEADER);
  signIn(LEADER);
  open('202', 5);
  dispatch(setAppState('online', true));
  // The list starts over only now, after the sign-in and the choice of the scout, so that index 0
  // is the first call from here on.
  [sent, late, arrive, down] = [[], held, undefined, undefined];
  // A rejected save must not end the run, because several tests make it fail on purpose and look
  // at what is left.
  const saving = Promise.resolve(dispatch(start())).catch(() => undefined);
  // Waits until the held call has really been made. If a save never makes a call with that index,
  // this goes on until the test times out.
  while (held >= 0 && !arrive) await settle(1);
  await interrupt();
  // Taken after the interruption but before the late answer, so a later difference from the
  // store's state comes from what happened after the release.
  const shown = getState();
  // The cast is needed because TypeScript still takes arrive for undefined after the assignment
  // above, although fetch may have set it since.
  (arrive as (() => void) | undefined)?.();
  await saving;
  // Work that a save starts without waiting for it, such as new reads, gets time to end before the
  // results are collected.
  await settle(30);
  return { shown, writes: sent.filter(({ call }) => !call.startsWith('GET')), records: await ownRecords(LEADER) };
};

const changePeople = async () => {
  dispatch(softLogout());
  signIn(NEXT);
};

test.each(cases)(
  '%s is sent for the user and the scout with whom it began, whoever is on the screen by then',
  async (_, steps, _told, start) => {
    // The uninterrupted run sets the standard: its writes, tokens and bodies included, and its
    // records must come out the same however the save is interrupted.
    const { writes, records } = await run(start, -1);
    expect(writes.map(({ call }) => call.split('/').at(-1))).toEqual(steps);
    // The interruption comes before anything is sent, and before each answer.
    for (const place of [-1, ...sent.keys()]) {
      // The indexes were copied before the loop began, so the runs in here can replace the list
      // freely. If the first run made three calls, reads included, the places are -1, 0, 1 and 2.
      const changed = await run(start, place, changePeople);
      // Besides the writes and the records, this demands that the late answer left the next user's
      // state with the same contents.
      expect(changed).toEqual({ shown: getState(), writes, records });
      expect(await ownRecords(NEXT)).toEqual([]);
      // The same user stays signed in here, so the state may change when the answer arrives. Only
      // the writes and the records are compared, and then that the newly opened scout is still
      // selected.
      const moved = await run(start, place, async () => open('203', 9));
      expect(moved).toMatchObject({ writes, records });
      expect(getState().user).toMatchObject({ selectedProfile: '203', unitOrganizationGuid: 'ORG-9' });
    }
  },
);

// Cases without a write are left out, because no refused call could make them fail.
test.each(cases.filter(([, steps]) => steps.length > 0))(
  'when %s fails after its user has left, only that user is told',
  async (_, _steps, told, start) => {
    // Refusals from earlier tests would be counted with the one expected here.
    for (const { id } of await readRefused(LEADER)) await forgetRefused([id]);
    const { shown } = await run(start, 0, async () => {
      await changePeople();
      // Matches every call, so the held one fails as soon as it is released, and so do those after
      // it.
      down = /./;
    });
    // Compares the object itself and not just its contents: the failure may not replace the state
    // at all.
    expect(getState()).toBe(shown);
    // A refusal is known by its title, else by its name, else by its log. The log entry, for
    // example, is expected as 'hiking', which is a log.
    const names = (await readRefused(LEADER)).map((request) => describeRefused(request)).map((one) => one?.title ?? one?.name ?? one?.log);
    expect(names).toEqual(told ? [told] : []);
    expect(await readRefused(NEXT)).toEqual([]);
  },
);

test.each([
  ['kept until its user is back while the sign-in shows', 'login', 1],
  ['only shown on the screen where the user made it', 'main-navigator-adult', 0],
] as const)('a failed save is %s', async (_, root, kept) => {
  for (const { id } of await readRefused(LEADER)) await forgetRefused([id]);
  let isQuiet: boolean | undefined;
  // Asked inside the callback, because the answer is wanted for the moment when the failure is
  // reported.
  const onError = () => (isQuiet = isToldLater());
  // Unlike untilTold, this doesn't wait for the watcher, so the pause at the end of run has to be
  // long enough for the failure to arrive.
  const save: Step = async (tell) => tell(update_profile({ userId: '202', profileDetails: profile, onError }));
  await run(
    () => save,
    0,
    async () => {
      // The user stays the same in both rows; only the root screen decides whether the refusal is
      // kept for later.
      dispatch(setNavRoot(root));
      down = /./;
    },
  );
  expect(await readRefused(LEADER)).toHaveLength(kept);
  expect(isQuiet).toBe(kept === 1);
});

test.each<[string, 'login' | 'main-navigator-adult', RegExp | undefined, () => Step]>([
  ['a rank that fails during', 'login', /./, () => updateUserRankRequirements('202', rank, 2, changes)],
  ['a section that fails after', 'main-navigator-adult', /./, () => saveZenithSection('leaderConference', {})],
  ['a section that is saved after', 'main-navigator-adult', undefined, () => saveZenithSection('leaderConference', {})],
])('%s a new sign-in of its user is no longer under way on their screen', async (_, root, refused, start) => {
  const isSaving = () => Boolean(getState().pathToZenith.loading || getState().ranks.all.updating);
  await run(start, 0, async () => {
    // Without this check, a save that never showed as running would pass the test at the end.
    expect(isSaving()).toBe(true);
    dispatch(setNavRoot('login'));
    dispatch(chooseUser());
    // The user is chosen while the sign-in shows. The first row then stays there, and the others
    // reach the main screen before the answer is released.
    dispatch(setNavRoot(root));
    down = refused;
  });
  expect(isSaving()).toBe(false);
});

test.each([
  ['ticks of a merit badge', ['requirements']],
  ['attendance', ['invitees', 'events']],
  ['a log entry', ['hikingLogs']],
  // The save ends during the first search, so the list is read once more.
  ['a new activity', ['userActivitySummary', SEARCH, SEARCH]],
  // The user's own profile, and that of the scout whom they were viewing.
  ['a profile', ['personprofile', 'personprofile']],
])('when %s is saved after its user is back, the changed data is read again', async (name, reads) => {
  // The name must be that of a row in cases, so a renamed row has to be renamed here too.
  const start = cases.find(([one]) => one === name)?.[3] ?? fail();
  let readBefore = 0;
  await run(start, 0, async () => {
    await changePeople();
    dispatch(softLogout());
    signIn(LEADER, 'new');
    open('202', 5);
    // Both lists are read before the calls are counted, so these first reads aren't taken for the
    // repeated ones.
    await Promise.all([dispatch(getScoutLogs('202', 'hiking')), dispatch(getEventInvitees(7))]);
    readBefore = sent.length;
  });
  // The save keeps the token with which it began, so the ending 'new' leaves only the calls of the
  // second sign-in.
  const calls = sent.slice(readBefore).filter(({ token }) => token?.endsWith('new'));
  expect(calls.map(({ call }) => call.split('/').at(-1))).toEqual(reads);
});

test('a late answer to a PIN reset leaves the next user’s session and screen alone', async () => {
  // Would open the screen for a new PIN, in front of the next user.
  const move = jest.fn();
  const { shown } = await run(() => resetPIN(LEADER, 'password', move), 0, changePeople);
  expect(getState()).toBe(shown);
  expect(move).not.toHaveBeenCalled();
});

test('a late answer to the deletion of an account removes it from the device, with its saves that still fail', async () => {
  let saving: Promise<unknown> | undefined;
  await run(deleteAccount, 0, async () => {
    // A second save, started while the deletion is held back. Only calls for this section are
    // refused later, so the deletion itself succeeds.
    saving = dispatch(saveZenithSection('leaderConference', {}));
    dispatch({ type: 'LOAD_SESSION_SUCCESS', sessions: [{ id: LEADER }, { id: NEXT }] } as never);
    await changePeople();
    down = /zenithApplication/;
  });
  // run waits only for the deletion, so this save needs its own wait before the records are
  // checked.
  await saving;
  expect(getState()).toMatchObject({ user: { id: NEXT }, sessions: [{ id: NEXT }] });
  expect(await ownRecords(LEADER)).toEqual([]);
  expect(await readRefused(LEADER)).toEqual([]);
});
