/*
 * Checks notifications on both sides, on the screen of the device and in the calls and
 * subscriptions that the service has noted. One journey opens a pushed approval through the PIN
 * lock, one marks messages as read offline, one logs out offline, and one narrows the followed
 * topics. They cut the network or reload the page at chosen moments, so the steps before such a
 * moment must have finished, which is why many of them wait for a recorded call first.
 */
import assert from 'node:assert/strict';
import { eventually, installed, journey, logOut, press, readFollowed, signInFirstTime, untilFollowed } from './harness';

const PIN = '2468';

journey(
  "shows an approval on the scout's device and opens the rank there, but only after the scout has unlocked it",
  async ({ calls, origin, page }) => {
    // Takes the last match, because Playwright refuses to fill a field when a locator fits several
    // elements.
    const enter = (id: string, text: string) => page.getByTestId(id).last().fill(text);
    await page.goto(origin);
    await enter('username', 'rowan');
    await enter('password', 'rowan-trail');
    await press(page, 'Log In');
    await press(page, 'Set Access PIN');
    await enter('setPIN', PIN);
    await enter('confirmPIN', PIN);
    await press(page, 'Confirm PIN');
    await press(page, 'Get Started');
    await press(page, 'Skip Tour');
    // The approval below is sent by push, so the service must have accepted this device's
    // subscription first. A request that was merely attempted isn't enough, hence the check for
    // 200.
    await eventually(
      () => calls('POST', /notifications.subscription/),
      (list) => list.some(({ status }) => status === 200),
    );

    // After the reload the app asks for the PIN, so the message arrives while the app is locked.
    await page.reload();
    await page.getByTestId('loginPIN').waitFor();
    // Sends from the test process, so the leader needs no browser. The token is empty for the
    // login request, which is the one that fetches it.
    const send = (path: string, body: unknown, token = '') =>
      fetch(`${origin}${path}`, { method: 'POST', body: JSON.stringify(body), headers: { Authorization: `Bearer ${token}` } });
    const { token } = (await (await send('/core/api/users/robin/authenticate', { password: 'robin-trail' })).json()) as { token: string };
    const approval = { id: 5, dateEarned: '2024-03-01', leaderApprovedDate: '2024-03-01' };
    assert.equal((await send('/esb/advancements/youth/ranks', [{ ranks: [approval], userId: '202' }], token)).status, 200);

    await page.getByTestId('push-message').getByText('of Rowan was approved').click();
    // A click on the message must not get past the lock. The rank may open only after the PIN has
    // been entered.
    assert.ok(await page.getByTestId('loginPIN').isVisible());
    await enter('loginPIN', PIN);
    await press(page, 'done');
    await page.getByText('Rank Requirements').last().waitFor();
    await page.getByText('Beacon', { exact: false }).last().waitFor();
    await eventually(
      () => calls('PUT', /history.notification/),
      (list) => list.length === 1,
    );
  },
);

journey('sends read marks made offline once, and updates every counter at once', async ({ calls, context, origin, page }) => {
  // Gives undefined when the device object or its badge is missing, which the strict comparisons
  // with 6 and 0 then reject.
  const badge = () => page.evaluate(() => (globalThis as { __trevanaDevice?: { badge?: number } }).__trevanaDevice?.badge);
  await signInFirstTime(page, origin, 'robin');
  await page.getByTestId('Account-tab').last().click();
  const bell = page.getByTestId('open-notifications');
  await bell.getByText('6').waitFor();
  assert.equal(await badge(), 6);
  await bell.click();
  // The history has to be loaded before the network goes away. The length is checked too, because
  // every() is true for an empty list.
  await eventually(
    () => calls('GET', /notifications.history/),
    (list) => list.length > 1 && list.every(({ status }) => status === 200),
  );

  await context.setOffline(true);
  await page.getByText('Offline Mode', { exact: false }).last().waitFor();
  await press(page, 'Clear All');
  await page.getByText('no new notifications', { exact: true }).waitFor();
  assert.equal(await badge(), 0);
  // The badge has already dropped to 0 here although no request has left, so the counters can't be
  // waiting for the service.
  assert.equal((await calls('PUT', /history.notification/)).length, 0);

  await context.setOffline(false);
  const sent = await eventually(
    () => calls('PUT', /history.notification/),
    (list) => list.length >= 6,
  );
  // Distinct paths and the total are checked separately. If one mark were sent twice, 7 calls with
  // 6 paths would pass this line and fail the next.
  assert.equal(new Set(sent.map(({ path }) => path)).size, 6);
  assert.equal(sent.length, 6);
  await page.reload();
  await page.getByTestId('Account-tab').last().click();
  await page.getByText('There are no new Notifications').waitFor();
});

journey(
  'shows no more notifications after an offline logout, and tells the service after a restart',
  async ({ context, control, origin, page }) => {
    // Counts the followed users per entry. Joined as a string, '2' means one entry with two users
    // and '0' one entry with none, while no entry at all gives an empty string and matches
    // neither.
    const followed = async () => (await readFollowed({ control })).map((topics) => Object.keys(topics).length);
    // A newer version in an app store doesn't force the browser to update.
    await control('reset', { seed: { storeVersions: [{ version: '99.0.0', releaseNotes: '' }] } });
    await signInFirstTime(page, origin, 'jamie');
    await installed(page);
    await eventually(followed, (counts) => String(counts) === '2');
    await page.getByTestId('Account-tab').last().click();
    await page.getByTestId('open-settings').last().click();

    // The logout happens without a network, so the service still has the subscription. The reload
    // then shows that the user stays logged out after a restart.
    await context.setOffline(true);
    await logOut(page);
    await page.getByTestId('username').last().waitFor();
    await page.reload();
    await page.getByTestId('username').last().waitFor();

    // Set before the network returns, so the first two attempts to change the subscription fail
    // and the count can reach 0 only through a later one.
    await control('faults', [{ method: 'PUT', path: '/notifications/subscription', status: 500, body: {}, times: 2 }]);
    // A message could come and go between two looks at the page. The title remembers that one was
    // shown, so the observer must be in place before the push is sent.
    await page.evaluate(() => {
      new MutationObserver(() => {
        if (document.querySelector('[data-testid="push-message"]')) document.title = 'told';
      }).observe(document.body, { childList: true });
    });
    await control('push', { userId: 202 });
    await context.setOffline(false);
    // Waits until the service has no push left, because a title read earlier would prove nothing.
    await eventually(
      async () => ((await control('state')) as { pushes: unknown[] }).pushes.length,
      (count) => count === 0,
    );
    await eventually(followed, (counts) => String(counts) === '0');
    assert.notEqual(await page.title(), 'told');
  },
);

journey('subscribes only to the chosen topics, also after a restart', async ({ calls, control, origin, page }) => {
  const isFollowed = (topics: object) => untilFollowed({ control }, topics);
  // The click flips the first switch, so the result depends on its state: the first call turns
  // notifications off, the second turns them on again.
  const open = async () => {
    await press(page, /^notifications/i);
    await page.getByRole('switch').first().click();
  };
  const save = async () => {
    await press(page, /^save$/i);
    await press(page, /^ok$/i);
  };
  await signInFirstTime(page, origin, 'jamie');
  const both = ['advancements', 'settings'];
  await isFollowed({ 201: both, 202: both });
  await page.getByTestId('Account-tab').last().click();
  await page.getByTestId('open-settings').last().click();
  await open();
  await save();
  await isFollowed({});
  await press(page, /back/i);

  await open();
  await press(page, /Juniper/);
  await page.getByRole('switch', { name: 'Advancements' }).click();
  await save();
  // User 202 stays listed with no topics, which differs from the empty object expected after
  // everything was switched off.
  const chosen = { 201: ['advancements'], 202: [] };
  await isFollowed(chosen);
  const reads = async () => (await calls('GET', /notifications.history/)).length;
  // Counted just before the reload, so that a higher number can only come from a read made after
  // it.
  const before = await reads();
  await page.reload();
  // The history is read after the subscriptions have been checked.
  await eventually(reads, (count) => count > before);
  await isFollowed(chosen);
});
