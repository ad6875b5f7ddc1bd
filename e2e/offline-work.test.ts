/*
 * Follows requirement ticks that are made offline until the service has taken or refused them.
 * Tests start through asAvery, load the rank with openLastRank, queue work with completeOffline
 * and watch its arrival with readSaves. Row 7 is saved as id 1518 and row 6 as 1517, so the order
 * of the ids shows the order of sending. Faults are set before the network returns, because the
 * replay starts as soon as it does. Other journeys bring in a second tab, a second user or
 * repeated interruptions.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, installed, journey, logOut, openSettings, press, signIn, signInFirstTime, switchUser, type Journey } from './harness';
import type { TestDevice } from '../app/platform/test-hook';
import { replayInterrupted } from './interrupted-replay';

declare const __trevanaDevice: TestDevice;

/**
 * Serves both as a filter for calls and, through its source, as the path of a fault.
 */
const REQUIREMENTS = /\/ranks\/7\/requirements$/;

const asAvery = (name: string, steps: (journey: Journey) => Promise<void>) =>
  journey(name, async (started) => {
    await signInFirstTime(started.page, started.origin, 'avery');
    await steps(started);
  });

const openLastRank = async (page: Page): Promise<void> => {
  await page
    .getByRole('tab', { name: /advancements/i })
    .first()
    .click();
  await page.getByTestId('see-all-ranks-button').click();
  await page.getByRole('button', { name: /Zenith Scout/ }).click();
  // Only requirements that were loaded before can be ticked without a network.
  await page
    .getByRole('button', { name: /^7.*Not started/i })
    .first()
    .waitFor();
};

/**
 * Queues one requirement and returns once the app has said that it will be saved later. The
 * locator is resolved anew for each click, so the second click still finds the row after its
 * status text has changed. This works because the patterns passed in name just the number, as in
 * /^7/.
 */
const completeOffline = async (page: Page, requirement: RegExp): Promise<void> => {
  const row = page.getByRole('button', { name: requirement }).first();
  await row.click();
  await page.getByText('Submit', { exact: true }).first().click();
  await page.getByText('Changes will be saved once you go online again.').waitFor();
  await page.getByTestId('ok-button-testId').click();
  await row.click();
};

/**
 * Lists requirement ids in the order in which the service received them, flattened over calls,
 * users and requirements. A call counts as soon as it has arrived, even while its answer is still
 * delayed, so a length of 1 doesn't mean that the write was accepted.
 */
const readSaves =
  ({ calls }: Journey) =>
  async (): Promise<number[]> =>
    (await calls('POST', REQUIREMENTS)).flatMap(({ body }) =>
      (body as { requirements: { id: number }[] }[]).flatMap(({ requirements }) => requirements.map(({ id }) => id)),
    );

asAvery('sends offline work in order, with two tabs open and one of them reloaded meanwhile', async (started) => {
  const { context, control, origin, page } = started;
  const saved = readSaves(started);
  // The second tab is opened while there is a network, and shares the stored work with the first.
  // Both may try to send it later.
  const other = await context.newPage();
  await other.goto(origin);
  await other.getByTestId('Events-tab').first().waitFor();
  await page.bringToFront();
  await openLastRank(page);
  await context.setOffline(true);
  await completeOffline(page, /^7/);
  await completeOffline(page, /^6/);
  assert.deepEqual(await saved(), []);

  // Holds back the first two answers for a second each, so that the reload below falls into the
  // time when 1518 is on its way.
  await control('faults', [{ method: 'POST', path: REQUIREMENTS.source, delayMs: 1000, times: 2 }]);
  await context.setOffline(false);
  await eventually(saved, (ids) => ids.length === 1);
  await page.reload();
  await eventually(saved, (ids) => ids.includes(1517));
  // Going offline and online once more gives both tabs another reason to send. The pause after it
  // is longer than the delay of an answer, so a repeated write would show up.
  await context.setOffline(true);
  await context.setOffline(false);
  await page.waitForTimeout(2000);
  // With a repeated first write the ids are 1518, 1518, 1517: the rest is 1518, 1517 and filters
  // down to 1517, which passes. A second 1517 would remain and fail.
  const [first, ...rest] = await saved();
  assert.equal(first, 1518);
  // Only the write that was being sent during the reload may arrive twice.
  assert.deepEqual(
    rest.filter((id) => id !== 1518),
    [1517],
  );
});

asAvery('sends late and new work while another service is silent, and reports a single late write', async (started) => {
  const { context, control, page } = started;
  const saved = readSaves(started);
  await openLastRank(page);
  // An answer after 100 seconds is far beyond the 10 seconds that the dialog gets below, so the
  // dialog can't have waited for it.
  await control('faults', [{ method: 'POST', path: '/notifications/', delayMs: 100_000, times: 99 }]);
  await context.setOffline(true);
  // This write is queued ahead of the requirement, so a single queue for all services would hold
  // the requirement back.
  await page.evaluate(() =>
    __trevanaDevice.writeOffline?.(`${location.origin}/notifications/history/notification/1`, { update: { read: true } }),
  );
  await completeOffline(page, /^7/);
  await context.setOffline(false);
  await page.getByText('Sync Completed!').waitFor({ timeout: 10_000 });
  await page.getByText('CLOSE', { exact: true }).click();
  // This requirement is submitted with a network, while the notification service is still silent.
  // It must arrive after the one from the offline time.
  const row = page.getByRole('button', { name: /^6/ }).first();
  await row.click();
  await page.getByText('Submit', { exact: true }).first().click();
  assert.deepEqual(await eventually(saved, (ids) => ids.length === 2, 10), [1518, 1517]);
});

asAvery('reports a refused write, keeps the screen usable, and leaves no secret in reports or in plain storage', async (started) => {
  const { context, control, page } = started;
  await openLastRank(page);
  await installed(page);
  await context.setOffline(true);
  await completeOffline(page, /^7/);
  await completeOffline(page, /^6/);
  // The fault hits the write sent first, which is row 7. Row 6 still gets through, so the dialog
  // reports 1 out of 2.
  await control('faults', [{ method: 'POST', path: REQUIREMENTS.source, status: 500 }]);
  await context.setOffline(false);
  await page.getByText('Sync Failed!').waitFor();
  await page.getByText('1 out of 2').waitFor();
  // The dialog opens again if another dialog has replaced it.
  await page.evaluate(() =>
    __trevanaDevice.open?.(
      'TvAppModal' as never,
      { type: 'StateDialog', modalProps: { variant: 'confirmation', actionLabel: 'Fine' } } as never,
    ),
  );
  await press(page, 'Fine');
  await page.getByText('Zenith Scout: 7').waitFor();
  await page.getByText('CLOSE', { exact: true }).click();
  // The refused tick must be gone and the accepted one must stay. It is checked once after the
  // replay and once after an offline reload, where the answer has to come from the device.
  const showsWhatIsSaved = async () => {
    await page
      .getByRole('button', { name: /^7.*Not started/i })
      .first()
      .waitFor();
    await page
      .getByRole('button', { name: /^6.*Completed/i })
      .first()
      .waitFor();
  };
  await showsWhatIsSaved();
  await page.getByRole('button', { name: /^6/ }).first().click();

  const [{ headers } = { headers: {} as Record<string, string> }] = await started.calls('POST', REQUIREMENTS);
  const token = headers.authorization?.replace('Bearer ', '') ?? '';
  // Makes sure that a real token was found, because the search below says nothing about the
  // session without one.
  assert.ok(token.length > 10);
  // Runs inside the page, where reports and storage can be reached. Everything is turned into JSON
  // text so that one search also covers nested values.
  const left = await page.evaluate(async () => {
    const { reports, events } = (window as unknown as { __trevanaDevice: Record<string, unknown[]> }).__trevanaDevice;
    const database = await new Promise<IDBDatabase>((resolve) => {
      const request = indexedDB.open('trevana');
      request.onsuccess = () => resolve(request.result);
    });
    const records = await new Promise<unknown[]>((resolve) => {
      const request = database.transaction('records').objectStore('records').getAll();
      request.onsuccess = () => resolve(request.result);
    });
    return { reports: JSON.stringify([reports, events]), records: JSON.stringify([records, { ...localStorage }]) };
  });
  // These two matches prove that the reports and records were really collected. Without them, the
  // search for secrets could pass on empty data.
  assert.match(left.reports, /\[API\] POST 500/);
  assert.match(left.records, /U2FsdGVk/);
  for (const secret of [token, 'avery-trail']) {
    assert.ok(!left.reports.includes(secret), 'a secret is in a report');
    assert.ok(!left.records.includes(secret), 'a secret is stored in clear');
  }

  await context.setOffline(true);
  await page.reload();
  await openLastRank(page);
  await showsWhatIsSaved();
});

asAvery('reports a refused write only to its owner, once they are back, and never reads their data as another user', async (started) => {
  const { calls, context, control, page } = started;
  const saved = readSaves(started);
  await openLastRank(page);
  await context.setOffline(true);
  await completeOffline(page, /^7/);
  // The refusal takes 12 seconds, which leaves time to switch users, so that it arrives while toby
  // is signed in.
  await control('faults', [{ method: 'POST', path: REQUIREMENTS.source, status: 500, delayMs: 12_000 }]);
  await context.setOffline(false);
  // The write must have left before the switch. This wait ends when it arrives, long before its
  // answer.
  await eventually(saved, (ids) => ids.length === 1);
  await switchUser(page);
  await press(page, /other account/i);
  await signIn(page, 'toby');
  await page.getByText('Toby Lark').first().waitFor();
  const [first] = await eventually(
    () => calls('POST', REQUIREMENTS),
    ([call]) => call?.status === 500,
  );
  // Leaves time for anything that the answer could trigger.
  await page.waitForTimeout(1000);
  // count() doesn't wait for anything, so it means something only after the pause above.
  assert.equal(await page.getByText('Sync Failed!').count(), 0);
  // Each read of user 203 must carry the same authorization as the write. A read made with toby's
  // session would add a second value to the set and fail the comparison.
  const ofAvery = (await calls('GET', /youth\/203/)).map(({ headers }) => headers.authorization);
  assert.deepEqual([...new Set(ofAvery)], [first?.headers.authorization]);

  await switchUser(page);
  // Back with the owner, the refusal that was held back has to appear.
  await page.getByTestId('user-203').click();
  await page.getByText('Zenith Scout: 7').waitFor();
});

asAvery('closes the replay dialog when its user logs out in another tab', async ({ context, origin, page }) => {
  await openLastRank(page);
  await context.setOffline(true);
  await completeOffline(page, /^7/);
  await context.setOffline(false);
  await page.getByText('Sync Completed!').waitFor();
  const other = await context.newPage();
  await other.goto(origin);
  await openSettings(other);
  await logOut(other);
  await page.getByTestId('username').last().waitFor();
  // Detached means that the dialog has left the document. Being covered by the login screen isn't
  // enough.
  await page.getByText('Sync Completed!').waitFor({ state: 'detached' });
});

asAvery('treats an answer that does not say what was saved as a refusal', async ({ context, control, page }) => {
  await openLastRank(page);
  await context.setOffline(true);
  await completeOffline(page, /^7/);
  // The status alone looks like success, but the answer has no body that lists the saved
  // requirement, so the app must report a failure.
  await control('faults', [{ method: 'POST', path: REQUIREMENTS.source, status: 200 }]);
  await context.setOffline(false);
  await page.getByText('Sync Failed!').waitFor();
  await page.getByText('Zenith Scout: 7').waitFor();
});

asAvery(
  'neither loses nor reorders a write when users switch, the page closes and the network fails during the replay',
  async (started) => {
    // Avery is signed in and has queued nothing at this point. The helper makes the writes,
    // interrupts their replay and does the checking.
    await replayInterrupted(started, {
      writes: 40,
      interruptions: 8,
      seed: 7,
      ways: ['reload', 'close', 'cut', 'drop', 'changePlaces', 'session', 'patience'],
    });
  },
);
