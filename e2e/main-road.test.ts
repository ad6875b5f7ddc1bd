/*
 * Follows a rank from the leader's ticks to the scout's own screen, and checks the requests behind
 * it. Both tests start in fromRowansRank, which signs in as robin, opens the rank by the route
 * passed in and hands the journey over. They then tick the same two requirements with tickSafety,
 * press Submit themselves and look up the resulting calls with SAVE. The first goes on to approve
 * the rank and signs in as rowan on another device; the second submits without a network and
 * reloads before it reconnects.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, installed, journey, press, signInFirstTime, type Journey } from './harness';

/**
 * The end anchor keeps the approval out of these counts, because that request goes to a path
 * ending in /ranks.
 */
const SAVE = /\/youth\/ranks\/5\/requirements$/;
const pad = (value: number): string => String(value).padStart(2, '0');

const openBeaconRank = async (page: Page): Promise<void> => {
  await page
    .getByRole('tab', { name: /advancements/i })
    .last()
    .click();
  await page.getByTestId('see-all-ranks-button').click();
  await page
    .getByRole('button', { name: /Beacon Scout/ })
    .last()
    .click();
  await page.getByText('Rank Requirements').last().waitFor();
  // Requirements can't be ticked until the scout's own ones have loaded.
  await page
    .getByRole('button', { name: /^6.*(started|completed|approved)/i })
    .last()
    .waitFor();
};

const openRowansRank = async (page: Page): Promise<void> => {
  await page.getByTestId('Scouts-tab').click();
  // The previous tab must be hidden. Otherwise the keyboard would still reach it behind this one.
  await page.getByTestId('events-list').waitFor({ state: 'hidden' });
  await page.getByTestId('scouts-list-testId').getByText('Troop 45').click();
  await openBeaconRank(page);
};

/** Users see a youth as their leader only when they come from the roster of a unit. */
const openRowansRankAsLeader = async (page: Page): Promise<void> => {
  await page.getByTestId('Scouts-tab').click();
  await page.getByText('45 Troop Fernhill School').last().click();
  await press(page, /Rowan Vale/);
  await page
    .getByRole('tab', { name: /advancements/i })
    .last()
    .click();
  await press(page, /Beacon Scout/);
};

/**
 * Ticks 507 and 508 but doesn't save them. Callers press Submit, one with a network and the other
 * without.
 */
const tickSafety = async (page: Page): Promise<void> => {
  await page
    .getByRole('button', { name: /^6.*look after your safety/ })
    .last()
    .click();
  await page.getByTestId('507-unchecked-testId').click();
  await page.getByTestId('508-unchecked-testId').click();
};

const fromRowansRank = (name: string, open: (page: Page) => Promise<void>, steps: (journey: Journey) => Promise<void>) =>
  journey(name, async (started) => {
    await signInFirstTime(started.page, started.origin, 'robin');
    await open(started.page);
    await steps(started);
  });

fromRowansRank(
  'saves two requirements that a leader ticks for a past day, approves the rank, and shows both to the scout',
  openRowansRankAsLeader,
  async ({ calls, origin, otherDevice, page }) => {
    const day = new Date();
    // A day below 1 rolls back into the month before: on 2 March of a common year, 2 - 3 = -1
    // gives 27 February.
    day.setDate(day.getDate() - 3);
    // Built from local date parts, since toISOString converts to UTC and could name a neighbouring
    // day. On 4 March 2024 this gives 2024-03-01.
    const iso = `${day.getFullYear()}-${pad(day.getMonth() + 1)}-${pad(day.getDate())}`;

    await tickSafety(page);
    await page.getByRole('textbox', { name: 'Date completed' }).click();
    await page.getByTestId('dateTimePicker').fill(iso);
    await press(page, 'Ok');
    await press(page, 'Submit');
    const [saved] = await eventually(
      () => calls('POST', SAVE),
      (list) => list.length > 0,
    );
    // An empty body falls back to user 0, so the comparison with 202 fails with a readable
    // message.
    const [{ userId, requirements } = { userId: 0, requirements: [] }] = saved?.body as { userId: number; requirements: object[] }[];
    assert.equal(userId, 202);
    // The comparison is strict about order and extra fields: 507 must come first, and the start
    // date must equal the chosen past day, not today.
    assert.deepEqual(
      requirements,
      [507, 508].map((id) => ({ id, completed: true, started: true, dateCompleted: iso, dateStarted: iso })),
    );
    await page
      .getByRole('button', { name: /^6.*Completed/ })
      .last()
      .waitFor();

    await press(page, /update status/i);
    await page
      .getByText(/^approved$/i)
      .last()
      .click();
    await press(page, 'Save');
    await eventually(
      () => calls('POST', /\/advancements\/youth\/ranks$/),
      (list) => list.length === 1,
    );

    const scout = await otherDevice();
    await signInFirstTime(scout, origin, 'rowan');
    await scout
      .getByRole('tab', { name: /advancements/i })
      .last()
      .click();
    await scout.getByText(/earned Beacon Scout/).waitFor();
    await openBeaconRank(scout);
    await scout
      .getByRole('button', { name: /^6.*Leader approved/ })
      .last()
      .waitFor();
  },
);

fromRowansRank('keeps ticks made offline after a reload, and sends them once', openRowansRank, async ({ calls, context, page }) => {
  // Only requirements that were loaded before can be ticked without a network.
  await page
    .getByRole('button', { name: /^6.*Not started/i })
    .last()
    .waitFor();
  // The reload below happens offline, so the browser must already be able to start the app without
  // the network.
  await installed(page);
  await context.setOffline(true);
  await tickSafety(page);
  await press(page, 'Submit');
  await page.getByText('Changes will be saved once you go online again.').waitFor();
  // Browsers may report a network that leads nowhere as online, like this one after the reload.
  await page.addInitScript({ content: `Object.defineProperty(navigator, 'onLine', { get: () => true })` });
  await page.reload();
  await page.getByTestId('Scouts-tab').waitFor();
  await openRowansRank(page);
  // Nothing could be sent so far, so this state must come from what the device itself has kept.
  await page
    .getByRole('button', { name: /^6.*Completed/ })
    .last()
    .waitFor();

  await context.setOffline(false);
  await eventually(
    () => calls('POST', SAVE),
    (list) => list.length === 1,
  );
  // The wait above ends at the first request. The pause gives a duplicate time to arrive before
  // the final count.
  await page.waitForTimeout(1500);
  assert.equal((await calls('POST', SAVE)).length, 1);
});
