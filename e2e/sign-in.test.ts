/*
 * Exercises who can use the data on a device: signing in, the access PIN, renewed sessions,
 * changing between people, logging out and deleting an account. `fromStart` opens the application
 * and leaves the sign-in to the journey. Several journeys hold back or refuse an answer, through
 * `control` or a route, so that a person leaves while a request is still open. They then check the
 * recorded calls, the page, a second tab or everything the browser stores. Rows and records go by
 * member number: 203 is Avery and 207 is Toby.
 */
import assert from 'node:assert/strict';
import type { Page, Route } from 'playwright-core';
import type { TestDevice } from '../app/platform/test-hook';
import {
  eventually,
  installed,
  journey,
  logOut,
  openSettings,
  readFollowed,
  signIn as signInFirstTime,
  switchUser,
  untilFollowed,
  type Call,
  type Journey,
} from './harness';

/**
 * Exists inside the page, so it can be used only in functions passed to `evaluate`, which run
 * there.
 */
declare const __trevanaDevice: TestDevice;

const MINUTE = 60_000;
/** Matches only whole words, because the same letters can appear in encrypted text by chance. */
const TOBY = /(?<![\w+/])(207|toby)(?![\w+/])/i;
/**
 * Kept as text, because a number would drop the leading zero. Without its first digit it serves as
 * the wrong PIN.
 */
const PIN = '0908172635';

/**
 * A name given as text must match as a whole, upper and lower case included; a pattern such as
 * /google/i may match a part.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
const enter = (page: Page, id: string, text: string) => page.getByTestId(id).last().fill(text);
const says = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();
const passwordOf = (name: string) => `${name}-trail`;

const signIn = async (page: Page, name: string) => {
  await enter(page, 'username', name);
  await enter(page, 'password', passwordOf(name));
  await press(page, 'log in');
};

/** Everything that the browser stores for the page, as one text. */
const readDevice = async (page: Page): Promise<string> => JSON.stringify(await page.context().storageState({ indexedDB: true }));

/** Until the service has answered, the device keeps which notifications of Toby have to end. */
const untilGone = (page: Page): Promise<string> =>
  eventually(
    () => readDevice(page),
    (left) => !TOBY.test(left),
  );

/**
 * Loads the start page before the steps run. Further tabs and devices that a journey opens have to
 * go to the origin themselves.
 */
const fromStart = (name: string, steps: (journey: Journey) => Promise<void>) =>
  journey(name, async (started) => {
    await started.page.goto(started.origin);
    await steps(started);
  });

fromStart(
  'protects data with an access PIN, and after three wrong ones asks for the password, also offline and after a reload',
  async ({ calls, context, page }) => {
    // A name that is just a blank has to count as missing.
    await enter(page, 'username', ' ');
    await enter(page, 'password', 'not-the-password');
    await page.keyboard.press('Enter');
    await says(page, 'Username is required');
    // The password field still holds the wrong password from above.
    await enter(page, 'username', 'robin');
    await press(page, 'log in');
    await says(page, 'The user name or password is wrong.');
    assert.equal(await page.getByTestId('loadingAlert').count(), 0, 'no loader beneath the message');
    await press(page, 'Ok');
    // Phones' keyboards add a blank after a suggested word.
    await enter(page, 'username', 'robin ');
    await enter(page, 'password', passwordOf('robin'));
    await press(page, 'log in');

    await press(page, 'Set Access PIN');
    await enter(page, 'setPIN', PIN);
    await enter(page, 'confirmPIN', PIN.slice(1));
    await press(page, 'Confirm PIN');
    await says(page, 'PIN & Confirmation PIN should match');
    await press(page, 'Ok');
    // Only the confirmation is typed again, so the first entry must have survived the message.
    await enter(page, 'confirmPIN', PIN);
    await press(page, 'Confirm PIN');
    await page.getByTestId('confirmPIN').waitFor({ state: 'detached' });

    // Counted before the reload, so that a read made behind the PIN screen would show as a
    // difference.
    const before = (await calls('GET', /persons/)).length;
    await page.reload();
    await page.getByTestId('loginPIN').waitFor();
    assert.equal((await calls('GET', /persons/)).length, before, 'nothing is read before the unlock');
    await enter(page, 'loginPIN', PIN);
    await page.keyboard.press('Enter');
    await says(page, 'My Scouts');

    await page.reload();
    await page.getByTestId('loginPIN').waitFor();
    await installed(page);
    await context.setOffline(true);
    // Without a network the wrong tries have to be counted on the device. Each has its own
    // message, and the third leaves only the password.
    for (const message of ['please try again', 'one more try', 'Enter password to unlock']) {
      await enter(page, 'loginPIN', PIN.slice(1));
      await press(page, 'done');
      await says(page, message);
      await press(page, 'Ok');
    }
    await says(page, 'Change User');
    // A reload must not give back the tries that were used up.
    await page.reload();
    await says(page, 'Enter password to unlock');
    assert.equal(await page.getByText('Offline Mode', { exact: true }).count(), 0, 'no way past a blocked PIN');

    await context.setOffline(false);
    await enter(page, 'password', passwordOf('robin'));
    await page.keyboard.press('Enter');
    await says(page, 'My Scouts');
  },
);

fromStart(
  'renews an old session once for all requests, and asks for the password when the renewal is refused',
  async ({ calls, control, page }) => {
    const renewals = async () => (await calls('POST', /authenticate/)).length;
    // Counts from the test's own clock and not from the time set before, so the minutes of two
    // calls don't add up. The second use therefore passes 2 * 211 to move 211 minutes beyond the
    // first.
    const grow = (minutes: number) => page.evaluate((moment) => __trevanaDevice.setTime(moment), Date.now() + minutes * MINUTE + 1000);
    await signIn(page, 'avery');
    await press(page, 'maybe later');
    await says(page, 'Get Started');
    await page.reload();
    await says(page, 'Avery Reed');
    // "Refresh" does nothing while the first reads are under way.
    await page.waitForLoadState('networkidle');

    const reads = (await calls('GET', /203/)).length;
    await grow(211);
    await press(page, 'Refresh');
    // Counts the different sessions among the calls: reads before and after one renewal give 2.
    const tokens = (list: Call[]) => new Set(list.map(({ headers }) => headers.authorization)).size;
    // Waits for a second token and at least three further reads, so that several requests needed
    // the new session by the time the renewals are counted.
    const answered = await eventually(
      () => calls('GET', /203/),
      (list) => tokens(list) > 1 && list.length >= reads + 3,
    );
    assert.equal(await renewals(), 2, 'one sign-in, one renewal');
    // Leaves out the reads made before the refresh. None of the later ones may have ended with an
    // error, although the old session had run out.
    assert.deepEqual(
      answered.slice(reads).filter(({ status }) => status !== 200),
      [],
    );

    // A pending read would trigger the refused renewal by itself.
    await page.locator('[data-testid=refresh-control]:not([disabled])').last().waitFor();
    await control('faults', [{ method: 'POST', path: 'authenticate', status: 401, body: { message: 'No' } }]);
    await grow(2 * 211);
    await press(page, 'Refresh');
    await says(page, 'Refresh session failed, please login again');
    await press(page, 'Ok');
    await says(page, /^Your session expired/);
    await enter(page, 'password', passwordOf('avery'));
    await press(page, 'log in');
    await says(page, 'Avery Reed');
  },
);

fromStart('lets a person use two devices, although each sign-in ends the session of the other', async (started) => {
  const { calls, control, origin, otherDevice, page } = started;
  const signIns = async () => (await calls('POST', /authenticate/)).length;
  const other = await otherDevice();
  // Its browser counts as offline, as on a computer without any network, but the services on the same computer answer.
  await other.addInitScript({ content: `Object.defineProperty(navigator, 'onLine', { get: () => false })` });
  await other.goto(origin);
  // A pending read could renew the session by itself, or be mistaken for the refresh of the other device.
  const atRest = async () => {
    let count = 0;
    let since = 0;
    await eventually(
      async () => (await control('log')) as Call[],
      (log) => {
        if (log.length !== count || log.some(({ status }) => status === 0)) since = Date.now();
        count = log.length;
        return Date.now() - since > 1000;
      },
    );
  };
  for (const device of [page, other]) {
    await signInFirstTime(device, 'avery');
    await says(device, 'Avery Reed');
    await atRest();
  }
  // The other device signed in last, which ended the first one's session. So the first must renew,
  // which ends the session of the other, and so on: each turn needs exactly one renewal.
  for (const device of [page, other, page]) {
    const before = await signIns();
    await device.locator('[data-testid=refresh-control]:not([disabled])').last().waitFor();
    await press(device, 'Refresh');
    await eventually(signIns, (count) => count > before);
    await atRest();
  }
  assert.equal((await calls('GET', /203/)).at(-1)?.status, 200);
  // A higher number would mean that a device had renewed more often than it was taken up, for
  // example in answer to the other's renewal.
  assert.equal(await signIns(), 2 + 3, 'one renewal for each time that a device was taken up again');

  // Gives the number of topics for each device, so [1, 1] means that both are told of one.
  const followed = async () => (await readFollowed({ control })).map((topics) => Object.keys(topics).length);
  assert.deepEqual(await followed(), [1, 1]);
  // The last renewal came from the first device, so this one logs out with a session that has
  // already ended.
  await openSettings(other);
  await logOut(other);
  // The device whose session had ended is told of nothing more.
  await eventually(followed, (counts) => String(counts) === '1,0');
});

fromStart(
  'keeps two people on one device apart, reveals no secret, and removes all data of a person who logs out',
  async ({ control, origin, page }) => {
    const printed: string[] = [];
    // Both listeners are set before the first sign-in, so that no printed line and no issued token
    // is missed.
    page.on('console', (message) => printed.push(message.text()));
    const secrets = new Set([PIN, passwordOf('avery'), passwordOf('toby')]);
    page.on('response', async (response) => {
      if (response.request().method() !== 'POST' || !response.url().endsWith('/authenticate') || !response.ok()) return;
      const { sessionToken, token } = (await response.json()) as { sessionToken: string; token: string };
      secrets.add(token).add(sessionToken);
    });
    await signIn(page, 'avery');
    await press(page, 'Set Access PIN');
    await enter(page, 'setPIN', PIN);
    await enter(page, 'confirmPIN', PIN);
    await press(page, 'Confirm PIN');
    await says(page, 'Get Started');
    await page.reload();
    await enter(page, 'loginPIN', PIN);
    await press(page, 'done');
    await says(page, 'Avery Reed');
    await switchUser(page);

    await press(page, /other account/i);
    await signIn(page, 'toby');
    await press(page, 'maybe later');
    await says(page, 'Get Started');
    await page.reload();
    await page.getByTestId('user-207').click();
    await says(page, 'Toby Lark');
    await eventually(
      () => page.getByText('Avery').count(),
      (count) => count === 0,
    );

    const log = (await control('log')) as Call[];
    const places = {
      device: await readDevice(page),
      reports: await page.evaluate(() => JSON.stringify([__trevanaDevice.reports, __trevanaDevice.events])),
      console: printed.join(),
      addresses: JSON.stringify(log.map(({ path, query }) => path + query)),
    };
    // Three are known beforehand, and each of the two sign-ins adds two tokens. With a smaller
    // number the search below would pass without having looked for a missing one.
    assert.equal(secrets.size, 3 + 2 * 2);
    for (const [place, text] of Object.entries(places)) {
      for (const secret of secrets) assert.ok(!text.includes(secret), `${secret} stands in the ${place}`);
    }

    // Shows that the pattern finds this person while the data is there; otherwise finding nothing
    // after the logout would prove little.
    assert.match(places.device, TOBY);
    // A second tab with the same person open, to see that a logout in the first one reaches it.
    const otherTab = await page.context().newPage();
    await otherTab.goto(origin);
    await otherTab.getByTestId('user-207').click();
    await says(otherTab, 'Toby Lark');
    await page.bringToFront();
    await openSettings(page);
    await logOut(page);
    await says(page, 'Account selection');
    await says(otherTab, 'Account selection');
    const left = await untilGone(page);
    assert.match(left, /(?<![\w+/])203(?![\w+/])/, 'the other person stays');
    // The PIN of the person who stays must still be asked for.
    await page.getByTestId('user-203').click();
    await page.getByTestId('loginPIN').waitFor();
  },
);

fromStart("logs out at once while the service doesn't answer, also for a new tab, and ends the notifications later", async (started) => {
  const { control, origin, page } = started;
  await signInFirstTime(page, 'toby');
  await says(page, 'Toby Lark');
  // The subscriptions have to exist first, or the empty result expected at the end would hold from
  // the beginning.
  await untilFollowed(started, { 207: ['advancements', 'settings'] });
  await control('faults', [{ method: 'PUT', path: 'notifications/subscription', delayMs: 8000 }]);
  await openSettings(page);
  await logOut(page);
  const tab = await page.context().newPage();
  await tab.goto(origin);
  // The four seconds allowed here are half of the delay set above, so a logout that waited for the
  // service would fail.
  for (const left of [page, tab]) await left.getByTestId('username').waitFor({ timeout: 4000 });
  await untilFollowed(started, {});
  await untilGone(page);
});

const chooseOtherAccount = async (page: Page) => {
  await switchUser(page);
  await press(page, /other account/i);
};

fromStart('signs in the person chosen last, however late an earlier answer is, and lets no key close the loader', async ({ page }) => {
  const isShown = async () => (await page.getByTestId('loadingAlert').count()) === 1;
  await signInFirstTime(page, 'avery');
  await chooseOtherAccount(page);
  await signInFirstTime(page, 'toby');
  await openSettings(page);
  // With a PIN this person can be unlocked in each round below without typing the password.
  await press(page, /access pin/i);
  await enter(page, 'setPIN', PIN);
  await enter(page, 'confirmPIN', PIN);
  await press(page, 'Confirm PIN');
  await page.getByTestId('confirmPIN').waitFor({ state: 'detached' });

  const withPassword = () => signIn(page, 'avery');
  // Pairs the call to hold back with the step that causes it: the password check, the profile read
  // that follows it, and the sign-in with Google.
  const late: [path: RegExp, begin: () => Promise<unknown>][] = [
    [/avery\/authenticate$/, withPassword],
    [/203\/personprofile$/, withPassword],
    [/sessions\/current$/, () => press(page, /google/i)],
  ];
  for (const [path, begin] of late) {
    await chooseOtherAccount(page);
    // `resolve` serves as the route's handler, so the call is caught and stays open until
    // `continue`. The route is set before `begin` and catches one call, so that later ones on the
    // same path pass.
    const held = new Promise<Route>((resolve) => void page.route(path, resolve, { times: 1 }));
    await begin();
    // The call stays unanswered until the other person is chosen, however slow the machine is.
    const call = await held;
    await eventually(isShown, Boolean);
    for (const key of ['Escape', 'Tab', 'Enter']) await page.keyboard.press(key);
    // The loader covers this row, but the user could be chosen in another way.
    await page.getByTestId('user-207').dispatchEvent('click');
    await page.getByTestId('loginPIN').waitFor();
    // Starts to wait before the call is released, and reads the answer to its end, so that it has
    // surely arrived before the PIN is typed. It must not put its own person in the place of the
    // one chosen since.
    const answer = page.waitForResponse(path);
    await call.continue();
    await (await answer).finished();
    await enter(page, 'loginPIN', PIN);
    await page.keyboard.press('Enter');
    await says(page, 'Toby Lark');
    assert.equal(await isShown(), false);
  }
});

fromStart('closes a loader when its user leaves, and opens a new one for the next task', async ({ context, control, origin, page }) => {
  const openAdultSettings = async (tab: Page) => {
    await tab.getByRole('tab', { name: 'Account' }).click();
    await tab.getByTestId('open-settings').click();
  };
  const actAs = async (userId: string) => {
    await press(page, 'Masquerade Account');
    await page.getByRole('textbox').first().fill(userId);
    await press(page, /submit/i);
    await page.getByTestId('loadingAlert').waitFor();
  };
  const actAsToby = async () => {
    // The slow answer keeps the loader open long enough for the other tab to log out.
    await control('faults', [{ path: 'masquerade$', delayMs: 3000 }]);
    await openAdultSettings(page);
    await actAs('207');
  };
  await signInFirstTime(page, 'sam');
  const otherTab = await context.newPage();
  await otherTab.goto(origin);
  // Goes to the settings in advance, so that the logout can follow within the three seconds of the
  // delay.
  await openAdultSettings(otherTab);
  await page.bringToFront();
  await actAsToby();
  await logOut(otherTab);
  await page.getByTestId('username').waitFor();
  await page.getByTestId('loadingAlert').waitFor({ state: 'detached' });

  await signInFirstTime(page, 'sam');
  // The same task once more, but now its user stays: a new loader has to open, and to close when
  // the task is done.
  await actAsToby();
  await says(page, 'Toby Lark');
  await page.getByTestId('loadingAlert').waitFor({ state: 'detached' });

  // The screens switch to the next member before the profile says which definitions this member needs.
  await openSettings(page);
  await control('faults', [{ path: '202/personprofile$', delayMs: 1000 }]);
  await actAs('202');
  await page.getByTestId('loadingAlert').waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: 'Profile' }).last().click();
  await page.getByRole('tab', { name: 'Advancements' }).last().click();
  await says(page, /now working towards Beacon Scout/);
});

fromStart('removes a deleted account from the device, even if its user is being asked for the password by then', async (started) => {
  const { control, page } = started;
  const deleteAccount = async () => {
    await openSettings(page);
    await page.getByText(/^delete my account$/i).click();
    for (const answer of ['Delete Account', 'Yes']) await press(page, answer);
  };
  await signInFirstTime(page, 'toby');
  await chooseOtherAccount(page);
  await signInFirstTime(page, 'avery');
  // Leaves four seconds to change to the account list, choose the same person and be asked for the
  // password before the deletion is answered.
  await control('faults', [{ method: 'DELETE', path: 'users/avery$', delayMs: 4000 }]);
  await deleteAccount();
  await switchUser(page);
  await page.getByTestId('user-203').click();
  await says(page, /^Your session expired/);
  // The click waits until the account list can be used again. `count` doesn't wait, so the deleted
  // account must be gone from the list by then.
  await page.getByTestId('user-207').click();
  assert.equal(await page.getByTestId('user-203').count(), 0);

  await says(page, 'Toby Lark');
  await deleteAccount();
  // No account is left after this one, so the empty sign-in form appears in place of a selection.
  await page.getByTestId('username').waitFor();
  await says(page, 'Your account was deleted successfully');
});
