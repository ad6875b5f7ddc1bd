import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, installed, journey, press, signInFirstTime, type Journey } from './harness';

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
  // Until the scout's own requirements have been read, they take no ticks.
  await page
    .getByRole('button', { name: /^6.*(started|completed|approved)/i })
    .last()
    .waitFor();
};

const openRowansRank = async (page: Page): Promise<void> => {
  await page.getByTestId('Scouts-tab').click();
  // The tab that was left must not stay behind this one, where the keyboard would still reach it.
  await page.getByTestId('events-list').waitFor({ state: 'hidden' });
  await page.getByTestId('scouts-list-testId').getByText('Troop 45').click();
  await openBeaconRank(page);
};

/** Only who comes from the roster of a unit sees a youth as a leader. */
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
  'a leader ticks two requirements of a day, approves the rank, and the scout sees both',
  openRowansRankAsLeader,
  async ({ calls, origin, otherDevice, page }) => {
    const day = new Date();
    day.setDate(day.getDate() - 3);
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
    const [{ userId, requirements } = { userId: 0, requirements: [] }] = saved?.body as { userId: number; requirements: object[] }[];
    assert.equal(userId, 202);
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

fromRowansRank('ticks made without a network are kept over a reload and sent once', openRowansRank, async ({ calls, context, page }) => {
  // Only what was read once can be worked on without a network.
  await page
    .getByRole('button', { name: /^6.*Not started/i })
    .last()
    .waitFor();
  await installed(page);
  await context.setOffline(true);
  await tickSafety(page);
  await press(page, 'Submit');
  await page.getByText('Changes will be saved once you go online again.').waitFor();
  // Browsers may take a network for one that leads nowhere, as after this reload.
  await page.addInitScript({ content: `Object.defineProperty(navigator, 'onLine', { get: () => true })` });
  await page.reload();
  await page.getByTestId('Scouts-tab').waitFor();
  await openRowansRank(page);
  await page
    .getByRole('button', { name: /^6.*Completed/ })
    .last()
    .waitFor();

  await context.setOffline(false);
  await eventually(
    () => calls('POST', SAVE),
    (list) => list.length === 1,
  );
  await page.waitForTimeout(1500);
  assert.equal((await calls('POST', SAVE)).length, 1);
});
