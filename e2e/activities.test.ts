/*
 * Drives the activity pages in a browser as one signed-in member, from the list of totals to the
 * form for a single activity. The journeys cover saving after an error, resubmitting, lost
 * answers, deleting and sorting. `control` sets up failing or prepared answers and reads the state
 * of the services, and `calls` returns the requests they received. The steps within a journey
 * build on each other, since later totals and counts depend on what was saved before.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, journey, press, signInFirstTime } from './harness';

journey('logs a camp, updates the totals, and resubmits a declined hike', async ({ calls, control, origin, page }) => {
  await signInFirstTime(page, origin, 'rowan');
  await page.getByRole('tab', { name: 'Activities' }).last().click();
  // The starting total. The camp logged below adds 3 nights, so 8 becomes 11.
  await page.getByText('8 TOTAL NIGHTS').waitFor();
  await press(page, /Camping/);
  await page.getByText('Summer camp').waitFor();

  await page.getByTestId('add-activity').click();
  await page.getByLabel('NIGHTS*').fill('3');
  await page.getByRole('button', { name: 'Activity Name*' }).click();
  await page.getByPlaceholder('Search or add option').fill('Fern meadow');
  await page.keyboard.press('Escape');
  // The name was typed, not picked from the list, so this checks that closing the list with Escape
  // keeps it.
  await page.getByText('Fern meadow').waitFor();
  await page.getByRole('checkbox', { name: 'All Day' }).click();
  // A failed save shows an error and keeps the entries.
  await control('faults', [{ method: 'POST', path: '/activities/add$', status: 500 }]);
  await press(page, 'Save log');
  await page.getByText('Save new activity failed!').waitFor();
  await press(page, /ok|got it|continue|close/i);
  // Nothing is filled in again before this second attempt, so it succeeds only if the form kept
  // its entries.
  await press(page, 'Save log');
  await page.getByText('Activity saved!').waitFor();
  await press(page, /ok|got it|continue|close/i);
  await page.getByText('Fern meadow').waitFor();
  // The exact match accepts only an element whose whole text is "11", not a longer text that
  // contains it.
  await page.getByText('11', { exact: true }).waitFor();
  // Both attempts are recorded. The first is the one that got status 500, so it is skipped.
  const [, saved] = await calls('POST', /\/activities\/add$/);
  const { registeredYouths, categoryId } = saved?.body as { registeredYouths: { activityValues: object[] }[]; categoryId: number };
  assert.deepEqual([registeredYouths.length, registeredYouths[0]?.activityValues.length, categoryId], [1, 3, 8]);

  await press(page, /go back/i);
  await page.getByText('11 TOTAL NIGHTS').waitFor();
  await press(page, /Hiking/);
  await press(page, /Ridge trail/);
  // The reason for the decline has to be visible before the hike is changed and sent again.
  await page.getByText('Please add the name of the leader who was there.').waitFor();
  await page.getByLabel('MILES*').fill('9');
  await press(page, 'Resubmit');
  await page.getByText('Activity saved!').waitFor();
  await press(page, /ok|got it|continue|close/i);
  // The list may take a moment to show the new status, so the count is repeated until exactly one
  // activity is pending.
  await eventually(
    () => page.getByText('Pending').count(),
    (count) => count === 1,
  );
});

const acknowledge = (page: Page): Promise<void> => press(page, /ok|got it|continue|close/i);

/** The service processes the next matching request, but its answer is lost. */
const loseAnswer = (page: Page, method: string, path: RegExp): Promise<unknown> =>
  page.route(
    (url) => path.test(url.pathname),
    async (route) => {
      // Other methods on the same path go on as usual, so only the chosen request loses its
      // answer.
      if (route.request().method() !== method) return route.fallback();
      // The request really reaches the server and takes effect there. Only then is it aborted,
      // which the page sees as a network failure. Aborting without this step would test a request
      // that never arrived.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

journey(
  'does not double an activity or leave it half deleted when an answer is lost, and saves a cleared place',
  async ({ control, origin, page }) => {
    // Reads what the services have stored, not what the page shows, so a duplicate can't stay
    // hidden behind the list.
    const activities = async () => ((await control('state')) as { activities: { name: string; location: string | null }[] }).activities;
    await signInFirstTime(page, origin, 'rowan');
    await page.getByRole('tab', { name: 'Activities' }).last().click();
    await press(page, /Hiking/);
    await page.getByText('Ridge trail').waitFor();

    // Used twice with identical entries, because the second attempt has to look like the same
    // hike.
    const logHike = async () => {
      await page.getByTestId('add-activity').click();
      await page.getByLabel('MILES*').fill('4');
      await page.getByRole('button', { name: 'Activity Name*' }).click();
      await page.getByPlaceholder('Search or add option').fill('Fern hill');
      await page.keyboard.press('Escape');
      await page.getByText('Fern hill').last().waitFor();
      await page.getByRole('checkbox', { name: 'All Day' }).click();
      await press(page, 'Save log');
    };
    // Must be in place before the save, since a route only catches requests made after it is set.
    await loseAnswer(page, 'POST', /\/activities\/add$/);
    await logHike();
    await page.getByText('Save new activity failed!').waitFor();
    await acknowledge(page);
    await press(page, /go back/i);
    // The first attempt has arrived, so the list shows it. Entering the hike again must not create a second one.
    await page.getByText('Fern hill').waitFor();
    // Drops whatever the page held only in memory, so the repeated hike has to be recognised
    // without it.
    await page.reload();
    await page.getByRole('tab', { name: 'Activities' }).last().click();
    await press(page, /Hiking/);
    await page.getByText('Fern hill').waitFor();
    await logHike();
    await page.getByText('Activity saved!').waitFor();
    await acknowledge(page);
    // Two saves were sent for this hike, and one activity must be the result.
    assert.equal((await activities()).filter(({ name }) => name === 'Fern hill').length, 1);

    await press(page, /Ridge trail/);
    await press(page, 'North shore');
    // Typing a letter first makes the second step a real change to empty text, even if the search
    // field starts out empty.
    for (const text of ['x', '']) await page.getByPlaceholder('Search or add option').fill(text);
    await page.keyboard.press('Escape');
    await press(page, 'Resubmit');
    await page.getByText('Activity saved!').waitFor();
    await acknowledge(page);
    // The strict comparison also fails if the hike is missing, because that gives undefined, not
    // null.
    assert.equal((await activities()).find(({ name }) => name === 'Ridge trail')?.location, null);

    // The server deletes the hike but the page is told of a failure. The error has to appear, and
    // the hike must still leave the list afterwards.
    await loseAnswer(page, 'DELETE', /\/activities\/\d+$/);
    await press(page, /Fern hill/);
    await press(page, 'Delete');
    await press(page, 'Yes');
    await page.getByText('Deleting activity failed!').waitFor();
    await acknowledge(page);
    await eventually(
      () => page.getByText('Fern hill').count(),
      (count) => count === 0,
    );
  },
);

journey('lists an activity without an end date last', async ({ control, origin, page }) => {
  const hike = { activityTypeId: 3, isPersonalActivity: true, startDateTime: '2026-11-01T10:00:00Z', registeredYouths: [] };
  // The prepared answer has the hike without an end first, the reverse of the expected order, so
  // the test passes only if the page sorts the list. The other hike ends in 2001, so even a very
  // old date has to come before a missing one.
  const activityList = [
    { ...hike, id: 1, name: 'Without end', endDateTime: null },
    { ...hike, id: 2, name: 'Oak walk', endDateTime: '2001-11-01T12:00:00Z' },
  ];
  await signInFirstTime(page, origin, 'rowan');
  await page.getByRole('tab', { name: 'Activities' }).last().click();
  // Here the fault is a successful answer with a prepared body. It covers up to nine requests, so
  // loading the list again still gives the same two hikes.
  await control('faults', [{ method: 'POST', path: '/v2/activities$', status: 200, body: { activities: activityList }, times: 9 }]);
  await press(page, /Hiking/);
  await page.getByText('Without end').waitFor();
  const cards = await page.getByRole('button', { name: /Without end|Oak walk/ }).allInnerTexts();
  // Each card holds more text than the name, so only the name is taken from it before the order is
  // compared.
  assert.deepEqual(
    cards.map((text) => /Without end|Oak walk/.exec(text)?.[0]),
    ['Oak walk', 'Without end'],
  );
  // JavaScript formats an unusable date as "Invalid Date", which must not show up on a card
  // without an end date.
  assert.doesNotMatch(cards.join(), /Invalid/);
  // The form has to open for this hike too, so the test waits for two of its fields.
  await press(page, /Without end/);
  await page.getByLabel('MILES*').waitFor();
  await page.getByRole('textbox', { name: 'Zip' }).waitFor();
});
