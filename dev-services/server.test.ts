/** @jest-environment node */
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { request, type IncomingHttpHeaders } from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { gunzipSync } from 'node:zlib';

import { definitionsOf } from './advancement/definitions';
import { seedPeople } from './seed/members';
import { startServer, type RunningServer } from './server';

/**
 * Resolves to any, so tests can read fields of an answer without casts. The compiler therefore
 * doesn't notice a mistyped field name.
 */
type Json = ReturnType<typeof JSON.parse>;

/**
 * Set once in beforeAll and shared by all tests, because starting a server for each test isn't
 * needed: the reset in beforeEach renews its state.
 */
let server: RunningServer;
let folder: string;
/**
 * Collects the server's report lines over the whole run. It is never emptied, so check that it
 * contains a line, not that it equals a list.
 */
const reported: string[] = [];

beforeAll(async () => {
  folder = await mkdtemp(path.join(tmpdir(), 'web-'));
  await writeFile(path.join(folder, 'index.html'), '<title>App</title>');
  // The script is 10 characters repeated 200 times, so 2000 bytes. The last test compares this
  // size after unzipping, and expects long caching for this file name.
  await writeFile(path.join(folder, `entry-${'a1'.repeat(16)}.js`), 'let a = 1;'.repeat(200));
  // The control calls must be on for the reset before each test. The session limit stays at its
  // default of 1, which the test of repeated sign-ins relies on.
  server = await startServer({ control: true, staticFolder: folder, report: (line) => reported.push(line) });
});
afterAll(async () => {
  // Close the server before removing the folder, so that no request is still reading from it.
  await server.close();
  await rm(folder, { recursive: true });
});
// Gives every test a fresh state, so a test can't depend on ranks, payments or connections saved
// by an earlier one.
beforeEach(() => call('POST', '/__control/reset', { body: {} }));

interface Options {
  token?: string;
  body?: unknown;
  headers?: Record<string, string>;
}

interface Received {
  status: number;
  text: string;
  headers: IncomingHttpHeaders;
  bytes: Buffer;
}

/**
 * Resolves for every status, including 4xx and 5xx, and rejects only if the connection fails.
 * Node's http client doesn't unzip answers, so bytes holds exactly what was sent over the
 * connection.
 */
const send = (method: string, address: string, { token, body, headers }: Options = {}): Promise<Received> =>
  new Promise((resolve, reject) => {
    // An absolute address replaces the origin. That lets a test call a second server, or follow a
    // URL from an answer, with the same function.
    const sent = request(new URL(address, server.origin), {
      method,
      headers: { ...(token ? { authorization: `Bearer ${token}` } : {}), ...headers },
    });
    // A connection that the server cuts ends up here. The test of dropped calls expects this
    // rejection.
    sent.on('error', reject);
    sent.on('response', (response) => {
      const chunks: Buffer[] = [];
      response.on('data', (chunk: Buffer) => chunks.push(chunk));
      response.on('end', () =>
        resolve({
          status: response.statusCode ?? 0,
          text: response.statusMessage ?? '',
          headers: response.headers,
          bytes: Buffer.concat(chunks),
        }),
      );
    });
    // Strings go out unchanged and other values as JSON. No Content-Type is added, so a test that
    // needs one must pass it in headers.
    sent.end(body === undefined ? undefined : typeof body === 'string' ? body : JSON.stringify(body));
  });

/**
 * Like send, but also parses the answer, so it rejects if the answer isn't JSON. Use send for
 * pages, scripts and pictures.
 */
const call = async (method: string, address: string, options?: Options): Promise<Received & { json: Json }> => {
  const received = await send(method, address, options);
  return { ...received, json: JSON.parse(received.bytes.toString()) };
};

/**
 * Looks the password up in the seed, so tests need only the login. The status isn't checked: a
 * refused sign-in gives undefined instead of an error, which the test of deleted accounts uses.
 */
const signIn = async (login: string): Promise<string> => {
  const { password } = seedPeople.find((person) => person.login === login) ?? { password: '' };
  return (await call('POST', `/core/api/users/${login}/authenticate`, { body: { password } })).json.token;
};

/**
 * The answer groups ranks by program. This joins the groups into one list, so a test can search by
 * rank id alone.
 */
const ranksOf = async (token: string, userId: number): Promise<Json[]> =>
  (await call('GET', `/esb/advancements/v2/youth/${userId}/ranks`, { token })).json.program.flatMap(({ ranks }: Json) => ranks);

describe('sign-in', () => {
  // A wrong password and an unknown login must get the same status and message, so the answer
  // doesn't reveal which logins exist. The third row is a different refusal, with 403.
  test.each([
    ['robin', 'wrong', 401, 'The user name or password is wrong.'],
    ['nobody', 'robin-trail', 401, 'The user name or password is wrong.'],
    ['pat', 'pat-trail', 403, 'Invalid request'],
  ])('refuses %s with the password "%s" with status %i', async (login, password, status, message) => {
    expect(await call('POST', `/core/api/users/${login}/authenticate`, { body: { password } })).toMatchObject({
      status,
      json: { message },
    });
  });

  test("a new sign-in ends the previous session, but acting as a member doesn't", async () => {
    const first = await signIn('sam');
    const second = await signIn('sam');
    // The limit is one session per member, so the second sign-in must have made the first token
    // invalid.
    expect((await call('GET', '/esb/persons/v2/103/personprofile', { token: first })).status).toBe(401);

    // Acting as member 202 returns a token of its own. It must not count as a new sign-in of sam,
    // so the second token still has to work afterwards.
    const { json } = await call('GET', '/core/api/users/202/sessions/mk-masquerade', { token: second });
    expect(json.account.userId).toBe(202);
    expect((await ranksOf(json.token, 202)).length).toBeGreaterThan(3);
    expect((await call('GET', '/esb/persons/v2/103/personprofile', { token: second })).status).toBe(200);
    // Robin has a valid session, so the refusal is 403, not 401: the session is accepted, but this
    // right is missing.
    expect((await call('GET', '/core/api/users/202/sessions/mk-masquerade', { token: await signIn('robin') })).status).toBe(403);
  });

  test('reports a provider account without a linked member with its own error', async () => {
    // The provider's token goes in the header in place of a session token. There are two spaces
    // after Bearer, so the service must accept that spacing.
    const exchange = (token: string) =>
      call('GET', '/core/api/users/self_7f3c/sessions/current', { headers: { Authorization: `Bearer  ${token}` } });
    expect((await exchange('google:adult')).json).toMatchObject({ grantType: 'credentials-google-header', account: { userId: 106 } });
    // The pattern fixes the order of the parts: the SSO/LINK marker, then the response code, then
    // the provider's name.
    expect((await exchange('apple:unlinked')).json.errors[0].message).toMatch(/SSO\/LINK.*ResponseCode: -8.*apple/);
  });

  test("a deleted account can't sign in, and its session ends", async () => {
    const token = await signIn('ivy');
    // Another member's account is tried first, while the token is still valid. After the second
    // call the token is refused with 401, so this check couldn't come later.
    expect((await call('DELETE', '/core/api/users/rowan', { token })).status).toBe(403);
    expect((await call('DELETE', '/core/api/users/ivy', { token })).status).toBe(200);
    expect((await call('GET', '/esb/persons/v2/210/personprofile', { token })).status).toBe(401);
    expect(await signIn('ivy')).toBeUndefined();
  });
});

// Without a token the answer is 401. With a valid session but no right to the record it is 403, as
// for noor and zoe.
test('only the scout, their parents and their leaders can read a record', async () => {
  const address = '/esb/advancements/v2/youth/202/ranks';
  expect((await call('GET', address)).status).toBe(401);
  for (const [login, status] of [
    ['rowan', 200],
    ['jamie', 200],
    ['robin', 200],
    ['noor', 403],
    ['zoe', 403],
  ] as const) {
    // The login is part of both compared values, so a failure in the loop shows whose access was
    // wrong.
    expect([login, (await call('GET', address, { token: await signIn(login) })).status]).toEqual([login, status]);
  }
});

describe('ranks', () => {
  // Saves requirements of one rank for scout 212. The body is a list with one entry per scout, and
  // the answer is a list too, so callers take its first element.
  const save = (token: string, rankId: number, requirements: unknown) =>
    call('POST', `/esb/advancements/v2/youth/ranks/${rankId}/requirements`, { token, body: [{ userId: 212, requirements }] });

  // The steps build on each other, from adding the rank to undoing it, so a step can't be moved or
  // removed without checking the expectations after it.
  test('can be added once, ticked, completed through their requirements, approved and undone', async () => {
    const token = await signIn('robin');
    const add = () => call('POST', '/esb/advancements/youth/212/ranks', { token, body: { id: 2 } });
    expect((await add()).status).toBe(200);
    expect(await add()).toMatchObject({ status: 409, text: 'Conflict' });

    // Fetches the rank again on each call. The checks therefore see what the server stored, not
    // just what a save answered.
    const rank = async () => (await ranksOf(token, 212)).find(({ id }) => id === 2);
    expect(await rank()).toMatchObject({ status: 'Not Started', percentCompleted: 0, versionId: 83 });

    const definitions = definitionsOf('ranks', 2);
    // A definition with childrenRequired 0 is ticked directly. The others are groups, which the
    // server completes from their children, so the test doesn't tick them.
    const leaves = definitions.filter(({ childrenRequired }) => childrenRequired === 0);
    // Gives each leaf its own day: index 0 becomes 2024-01-10 and index 1 becomes 2024-01-11.
    // Dates stay valid for up to 22 leaves, as index 21 is 31 January.
    const tick = (id: number, index: number) => ({
      id,
      completed: true,
      started: true,
      dateCompleted: `2024-01-${10 + index}`,
      dateStarted: '2024-01-01',
    });
    const [half] = (
      await save(
        token,
        2,
        leaves.slice(0, 3).map(({ id }, index) => tick(id, index)),
      )
    ).json;
    expect(half).toMatchObject({ status: 'Started', dateCompleted: '' });
    // The share is counted over all required definitions, groups included. With 12 required ones,
    // for example, three ticks would give 3 / 12 = 0.25.
    expect(half.percentCompleted).toBeCloseTo(3 / definitions.filter(({ isRequired }) => isRequired).length);

    const [whole] = (
      await save(
        token,
        2,
        leaves.map(({ id }, index) => tick(id, index)),
      )
    ).json;
    // The rank takes the latest date among its requirements, not the day of the save. With 8
    // leaves, the last has index 7 and the date 2024-01-17, which is 9 + 8.
    expect(whole).toMatchObject({ status: 'Completed', percentCompleted: 1, dateCompleted: `2024-01-${9 + leaves.length}` });
    expect(await rank()).toMatchObject({ status: 'Completed', dateEarned: whole.dateCompleted });

    // One change both approves and awards the rank. The later state wins, so the status becomes
    // Awarded while the approval date is kept beside it.
    const approval = { id: 2, leaderApprovedDate: '2024-03-01', leaderApprovedUserId: 100, awarded: true, dateAwarded: '2024-03-02' };
    const body = [{ ranks: [approval], userId: '212', organizationGuid: 'ORG-45' }];
    // The same body is refused for zoe and accepted for robin, so the difference lies in who sends
    // it, not in what is sent.
    expect((await call('POST', '/esb/advancements/youth/ranks', { token: await signIn('zoe'), body })).status).toBe(403);
    expect((await call('POST', '/esb/advancements/youth/ranks', { token, body })).status).toBe(200);
    expect(await rank()).toMatchObject({ status: 'Awarded', awardedDate: '2024-03-02', leaderApprovedDate: '2024-03-01' });

    const back = { userId: '212', advancementType: 'Rank', advancementId: 2, userAwardId: null };
    // Undoing goes back one stage at a time. This step clears the award date but must keep the
    // approval date.
    await call('POST', '/esb/advancements/unapprove', { token, body: [{ ...back, newStatus: 'Leader Approved' }] });
    expect(await rank()).toMatchObject({ status: 'Leader Approved', awardedDate: '', leaderApprovedDate: '2024-03-01' });
    // The second step clears the approval as well. The earned date remains, because the
    // requirements are still complete.
    await call('POST', '/esb/advancements/unapprove', { token, body: [{ ...back, newStatus: 'Completed' }] });
    expect(await rank()).toMatchObject({ status: 'Completed', leaderApprovedDate: '', dateEarned: whole.dateCompleted });

    // Unticking a single leaf is enough to take the rank from Completed back to Started.
    const [undone] = (await save(token, 2, [{ id: leaves[0]?.id, completed: false, started: false }])).json;
    expect(undone.status).toBe('Started');
    // Here one unsuitable requirement id makes the whole call fail with 400. Saving award
    // requirements works differently and gives each requirement its own status.
    expect((await save(token, 2, [{ id: 1, completed: true }])).status).toBe(400);
  });

  test('a group is complete once enough of its children are', async () => {
    const token = await signIn('robin');
    const definitions = definitionsOf('ranks', 8);
    const group = definitions.find(({ childrenRequired }) => childrenRequired > 0);
    // Takes exactly as many children as the group requires, so any further children stay unticked
    // and the group must still become complete.
    const children = definitions.filter(({ parentId }) => parentId === group?.id).slice(0, group?.childrenRequired);
    await call('POST', '/esb/advancements/youth/212/ranks', { token, body: { id: 8 } });
    // Ticks the first count children, then reads the group from the stored requirements. The
    // second call repeats ticks of the first, which must do no harm.
    const groupAfter = async (count: number) => {
      await save(
        token,
        8,
        children.slice(0, count).map(({ id }) => ({ id, completed: true, started: true, dateCompleted: '2024-01-05' })),
      );
      const { json } = await call('GET', '/esb/advancements/v2/youth/212/ranks/8/requirements', { token });
      return json.requirements.find(({ id }: Json) => id === group?.id);
    };
    // One child short, the group is only started. This needs a group that requires at least two
    // children: with one, nothing would be ticked yet. The answer has the strings 'True' and
    // 'False', though booleans were sent.
    expect(await groupAfter(children.length - 1)).toMatchObject({ completed: 'False', started: 'True' });
    // The group takes its completion date from its children, as it is never sent with one itself.
    expect(await groupAfter(children.length)).toMatchObject({ completed: 'True', dateCompleted: '2024-01-05' });
  });
});

test('completing an adventure completes it in the rank, and undoing a part of it undoes that', async () => {
  const token = await signIn('robin');
  // Ticks or unticks all requirements of adventure 135 in one call, for scout 201.
  const save = (completed: boolean) =>
    call('POST', '/esb/advancements/v2/youth/adventures/135/requirements', {
      token,
      body: [{ userId: 201, requirements: definitionsOf('adventures', 135).map(({ id }) => ({ id, completed, started: completed })) }],
    });
  // Reads the other side of the link: the requirement of rank 10 that points to adventure 135. The
  // test never saves that rank, so any change there comes from the adventure. The linked id is a
  // string in this answer.
  const councilFire = async () => {
    const { json } = await call('GET', '/esb/advancements/v2/youth/201/ranks/10/requirements', { token });
    return json.requirements.find(({ linkedAdventureId }: Json) => linkedAdventureId === '135').completed;
  };
  await save(true);
  expect(await councilFire()).toBe('True');
  await save(false);
  expect(await councilFire()).toBe('False');
});

test("scouts can't approve their own rank, and parents can't delete activities with other scouts", async () => {
  // Contains only an earned date, without an approval or award, and must still be refused when the
  // scout sends it.
  const earned = [{ ranks: [{ id: 1, dateEarned: '2024-01-01' }], userId: '212' }];
  expect((await call('POST', '/esb/advancements/youth/ranks', { token: await signIn('zoe'), body: earned })).status).toBe(403);
  // The refused login must come first. Once robin's call succeeds, the activity is gone, and a
  // later refusal would prove little.
  for (const [login, status] of [
    ['jamie', 403],
    ['robin', 200],
  ] as const) {
    expect([login, (await call('DELETE', '/esb/advancements/v2/activities/505', { token: await signIn(login) })).status]).toEqual([
      login,
      status,
    ]);
  }
});

// The last column is how many notifications the change must add. Setting awarded to true counts
// even without an approval date, but an earned date alone doesn't.
test.each([
  ['an approval', { leaderApprovedDate: '2024-03-01' }, 1],
  ['an award', { leaderApprovedDate: '', awarded: true }, 1],
  ['a completion without an approval', { dateEarned: '2024-03-01', leaderApprovedDate: '', awarded: false, dateAwarded: '' }, 0],
])("a leader's change sends a notification if it approves something: %s", async (_, sent, announced) => {
  // Reads the count from the server's state. The test compares the difference, so it doesn't
  // matter how many notifications the seed already has.
  const count = async () => (await call('GET', '/__control/state')).json.notifications.length;
  const before = await count();
  const body = [{ ranks: [{ id: 1, ...sent }], userId: '212' }];
  expect((await call('POST', '/esb/advancements/youth/ranks', { token: await signIn('robin'), body })).status).toBe(200);
  expect((await count()) - before).toBe(announced);
});

test('a device that receives its id after subscribing keeps its subscription', async () => {
  const token = await signIn('robin');
  // Both calls use the same subscriber and push token, and only the device id changes from null to
  // 'dev-1'. The server has to recognise them as one device.
  const subscribe = (deviceId: string | null, subscription: unknown) =>
    call('POST', '/notifications/subscription', { token, body: { deviceId, subscription, subscriberId: '100', token: 'push-1' } });
  await subscribe(null, { 201: ['settings', 'advancements'] });
  await subscribe('dev-1', { 202: [] });
  const { json } = await call('GET', '/notifications/subscription/100/push-1?platform=trevana', { token });
  // The second call adds scout 202 and must not replace the entry for 201. An empty list is kept
  // as an entry, not dropped.
  expect(json.subscriptions).toEqual({ 201: ['settings', 'advancements'], 202: [] });
});

test('a merit badge can be started, reset and started again', async () => {
  const token = await signIn('zoe');
  // The id is sent as the string '20', but the list returns the number 20, so the server must
  // convert it.
  const start = () => call('POST', '/esb/advancements/youth/212/meritBadges', { token, body: { id: '20', dateStarted: '2024-01-10' } });
  const badges = async () => (await call('GET', '/esb/advancements/v2/youth/212/meritBadges', { token })).json;
  await start();
  // A second start is refused with 409, and the next line shows that it didn't add a second badge.
  expect((await start()).status).toBe(409);
  expect(await badges()).toMatchObject([{ id: 20, status: 'Started', percentCompleted: 0, dateStarted: '2024-01-10' }]);
  expect((await call('DELETE', '/esb/advancements/v2/youth/212/meritBadges/20', { token })).json.message).toBe('success');
  expect(await badges()).toEqual([]);
});

test('saving its first requirement creates an award, and unknown requirements fail separately', async () => {
  const token = await signIn('zoe');
  // With no awards yet, the answer is an error with code M404, not an empty list. The merit badges
  // list, by contrast, becomes [] when it is empty.
  expect((await call('GET', '/esb/advancements/v2/youth/212/awards', { token })).json.errorCode).toBe('M404');
  const [first] = definitionsOf('awards', 22).filter(({ childrenRequired }) => childrenRequired === 0);
  const requirements = [
    { id: first?.id, completed: true, started: true },
    { id: 1, completed: true },
  ];
  const { json } = await call('POST', '/esb/advancements/v2/youth/awards/22/requirements', {
    token,
    body: [{ userId: 212, requirements }],
  });
  // The results come in the order of the requirements sent: the real leaf succeeds and id 1 fails,
  // without undoing the first.
  expect(json[0].requirements.map(({ status }: Json) => status)).toEqual(['Success', 'Failed']);
  // The id in the save's answer must match the one in the list, so a client can use it without
  // fetching the list first.
  expect((await call('GET', '/esb/advancements/v2/youth/212/awards', { token })).json).toMatchObject([
    { awardId: 22, userAwardId: json[0].userAwardId },
  ]);
});

test('accepts one upload of a picture, only in the announced type, and shows it in the profile', async () => {
  const token = await signIn('rowan');
  const { json } = await call('POST', '/esb/advancements/202/pictureUpload', { token, body: { contentType: 'image/png' } });
  // Sends no session token, because the URL from the previous call carries the permission by
  // itself.
  const upload = (type: string) =>
    call('PUT', json.preSignedUrl, { body: 'bytes', headers: { 'Content-Type': type, 'x-amz-tagging': 'scoutUserId=202' } });
  // The refused type must not use up the upload: the same URL accepts the PNG next, and only then
  // refuses another one.
  expect((await upload('image/jpeg')).status).toBe(403);
  expect((await upload('image/png')).status).toBe(200);
  expect((await upload('image/png')).status).toBe(403);
  const { profile } = (await call('GET', '/esb/persons/v2/202/personprofile', { token })).json;
  // Uses send because a picture isn't JSON, and call would fail to parse it.
  expect((await send('GET', profile.imagePath)).bytes.toString()).toBe('bytes');
});

test('connecting to a scout requires the correct details, then an approval', async () => {
  const token = await signIn('noor');
  const { json: state } = await call('GET', '/__control/state');
  // Takes the scout's details from the running state, so the test still fits if the seed changes
  // them.
  const { firstName, lastName, memberId, dateOfBirth } = state.members[205];
  const sought = { firstName, lastName, memberId, dateOfBirth };
  // A wrong date of birth gives an empty list with no error, although the name and member id are
  // right.
  expect((await call('POST', '/esb/persons/trvYouthSearch', { token, body: { ...sought, dateOfBirth: '2000-01-01' } })).json).toEqual([]);
  expect((await call('POST', '/esb/persons/trvYouthSearch', { token, body: sought })).json).toMatchObject([{ userId: '205' }]);
  const request = { token, body: { adultUserId: 105, relationshipToScoutId: 1, scouts: [{ userId: 205, ...sought }] } };
  expect((await call('POST', '/esb/advancements/connectToScout', request)).status).toBe(200);
  // A repeated request reports that the first is still waiting. Until it is approved, the scout
  // isn't listed for the parent.
  expect((await call('POST', '/esb/advancements/connectToScout', request)).json.errorDesc).toContain('waiting');
  expect((await call('GET', '/esb/persons/105/myScout', { token })).json).toEqual([]);
  await call('POST', '/__control/approve-connections', { body: {} });
  expect((await call('GET', '/esb/persons/105/myScout', { token })).json).toEqual([{ userId: '205' }]);
});

test('counts a repeated payment once, and updates the totals when an activity is added', async () => {
  const token = await signIn('jamie');
  // Each call sends the same payoutBatchId, which marks it as the same payment. Two calls of 30
  // must raise the balance by 30, not by 60.
  const pay = () =>
    call('POST', '/esb/advancements/202/paymentLogs', {
      token,
      body: { payoutBatchId: 'PAY-1', amount: 30, paymentType: 'Payment', unitId: 9045 },
    });
  const balance = async () => (await call('GET', '/esb/advancements/202/paymentLogs', { token })).json.balanceDetails.balance;
  const before = await balance();
  await pay();
  await pay();
  expect(await balance()).toBe(before + 30);

  const nights = async () =>
    Number((await call('GET', '/esb/advancements/v2/202/userActivitySummary', { token })).json.campingLogs.totalNumberOfNights);
  const had = await nights();
  // The nights come from activityValue, so this activity must raise the total by 2.
  const activity = {
    activityTypeId: 2,
    isPersonalActivity: true,
    name: 'Garden camp',
    startDateTime: '2024-05-03T00:00:00.000Z',
    endDateTime: '2024-05-04T23:59:59.000Z',
    registeredYouths: [{ userId: 202, activityValues: [{ activityValue: 2, activityValueTypeId: 3 }] }],
  };
  // An activity without a name is refused. If it were stored anyway, the total below would rise by
  // 4 instead of 2.
  expect((await call('POST', '/esb/advancements/v2/activities/add', { token, body: { ...activity, name: '' } })).json.errorCode).toBe(
    'M422',
  );
  const { activityId } = (await call('POST', '/esb/advancements/v2/activities/add', { token, body: activity })).json;
  expect(await nights()).toBe(had + 2);
  await call('DELETE', `/esb/advancements/v2/activities/${activityId}`, { token });
  // Deleting the activity must take its nights off again, so the total can't be a counter that
  // only grows.
  expect(await nights()).toBe(had);
});

test('saves an answer to an invitation, but refuses attendance recorded by a scout without that right', async () => {
  const answer = async (login: string, users: unknown) =>
    call('PUT', '/esb/advancements/v2/events/7006/invitees', { token: await signIn(login), body: { users } });
  expect((await answer('zoe', [{ userId: 212, rsvp: null, rsvpCode: 'maybe' }])).status).toBe(200);
  expect((await answer('zoe', [{ userId: 212, attended: true }])).status).toBe(403);
  const { json } = await call('GET', '/esb/advancements/events/7006/invitees', { token: await signIn('zoe') });
  // Checks both calls at once: the answer 'maybe' was kept, and the refused attendance left no
  // trace.
  expect(json.find(({ userId }: Json) => userId === 212)).toMatchObject({ rsvpCode: 'maybe', attended: null });
});

test('the seed data fills every kind of list', async () => {
  const [robin, morgan, finley] = await Promise.all(['robin', 'morgan', 'finley'].map(signIn));
  // Each row has a session token, an address and a function that finds the list in the answer,
  // since some services wrap it in an object.
  const filled: readonly [string | undefined, string, (json: Json) => unknown[]][] = [
    [robin, '/esb/persons/GUID-100/roleTypes', (json) => json],
    [robin, '/esb/advancements/v2/youth/201/adventures', (json) => json],
    [robin, '/esb/advancements/v2/youth/202/meritBadges', (json) => json],
    [robin, '/esb/advancements/v2/youth/202/awards', (json) => json],
    [robin, '/esb/organizations/v2/units/ORG-45/youths', ({ users }) => users],
    [robin, '/esb/organizations/v2/units/ORG-12/parents', (json) => json],
    [robin, '/notifications/history/100?from=2020-01-01T00:00:00.000Z', (json) => json],
    [robin, '/kiv/give-api/v2/volunteer/kiv/youth/organization/ORG-45/GUID-202/fundraisers/youth', ({ results }) => results],
    [morgan, '/esb/advancements/v2/youth/203/zenithApplication', ({ zenithRequiredMeritBadges }) => zenithRequiredMeritBadges],
    [finley, '/esb/advancements/youth/206/moElectives', (json) => json],
    [finley, '/esb/advancements/youth/206/leadershipPositionHistory', (json) => json],
    [finley, '/esb/advancements/youth/206/scoutLogs/longCruiseLogs', ({ longCruiseLogs }) => longCruiseLogs],
  ];
  for (const [token, address, list] of filled) {
    const { json, status } = await call('GET', address, { token });
    // The list is read only after a 200, as an error body might not have it. The address is
    // compared too, so a failure names the service.
    expect([address, status, status === 200 && list(json).length > 0]).toEqual([address, 200, true]);
  }
});

describe('test controls', () => {
  test('injects each fault once, and logs all calls in order', async () => {
    // All three faults match the same path, and each is used up by one call, so the order here
    // decides what each lookup meets.
    await call('POST', '/__control/faults', {
      body: [
        { method: 'GET', path: '^/store/lookup$', status: 503, body: { message: 'Closed' } },
        { method: 'GET', path: '^/store/lookup$', drop: true },
        { method: 'GET', path: '^/store/lookup$', delayMs: 80 },
      ],
    });
    expect(await call('GET', '/store/lookup?id=1')).toMatchObject({ status: 503, json: { message: 'Closed' } });
    await expect(call('GET', '/store/lookup?id=2')).rejects.toThrow();
    const before = Date.now();
    expect((await call('GET', '/store/lookup?id=3')).status).toBe(200);
    // Allows 5 ms less than the delay of 80, because timers and the clock are rounded separately.
    expect(Date.now() - before).toBeGreaterThanOrEqual(75);
    const { json } = await call('GET', '/__control/log');
    // The dropped call is logged with status 0, as no answer was sent. Control calls aren't
    // logged, so the list has just the three lookups.
    expect(json.map(({ query, status }: Json) => [query.id, status])).toEqual([
      ['1', 503],
      ['2', 0],
      ['3', 200],
    ]);
  });

  test('a reset restores the seed data, merged with the given records', async () => {
    const token = await signIn('rowan');
    await call('PUT', '/esb/advancements/users/202', { token, body: { city: 'Elm' } });
    const city = async () => (await call('GET', '/esb/persons/v2/202/personprofile', { token })).json.addresses[0].city;
    expect(await city()).toBe('Elm');
    // The overlay names only the city of member 202, and the rest of the seed stays. The token
    // from before the reset is used again and must still be accepted.
    await call('POST', '/__control/reset', { body: { seed: { members: { 202: { city: 'Oakton' } } } } });
    expect(await city()).toBe('Oakton');
    await call('POST', '/__control/reset', { body: {} });
    expect(await city()).toBe('Fernhill');
  });

  test('are available only when switched on', async () => {
    // A second server without the control option. Its report does nothing, since the expected 404
    // would otherwise print a warning.
    const plain = await startServer({ report: () => undefined });
    expect((await call('GET', `${plain.origin}/__control/state`)).status).toBe(404);
    await plain.close();
  });
});

test('serves the web build, and reports unknown service URLs', async () => {
  const get = (address: string, headers: Record<string, string> = {}) => send('GET', address, { headers });
  const script = await get(`/entry-${'a1'.repeat(16)}.js`, { 'accept-encoding': 'gzip' });
  expect(script.headers).toMatchObject({ 'content-encoding': 'gzip', 'cache-control': expect.stringContaining('immutable') });
  expect(gunzipSync(script.bytes).length).toBe(2000);
  expect((await get('/', { accept: '*/*' })).bytes.toString()).toContain('App');
  // No file has this path, but a browser asking for a page gets the index page, so the app can
  // handle its own addresses.
  expect((await get('/scouts/202', { accept: 'text/html' })).bytes.toString()).toContain('App');
  // The encoded slashes keep the dots from being resolved by the URL parser, so the path arrives
  // as written and must not lead out of the folder.
  expect((await get('/..%2f..%2fetc/passwd')).status).toBe(404);
  // An address under a service prefix gets 404 even when HTML is accepted. Otherwise a mistyped
  // service call would receive the app's page with status 200.
  expect((await get('/esb/mistyped', { accept: 'text/html' })).status).toBe(404);
  expect(reported.join()).toContain('GET /esb/mistyped');
});
