/*
 * Plays leaders who work through a unit's roster, and checks both what the page shows and what the
 * server received. `control` plants server faults just before the step that should meet them, and
 * `calls` reads back the recorded requests. The steps of a journey build on each other: the roster
 * filter set early in the first one is what empties the list after the approval.
 */
import assert from 'node:assert/strict';
import { eventually, headersOf, journey, press, signInFirstTime } from './harness';

journey('lets a leader find a youth in the roster, open the record and approve a rank', async ({ calls, control, origin, page }) => {
  const youth = page.getByTestId(/^youth-/);
  await signInFirstTime(page, origin, 'robin');
  await page.getByTestId('Scouts-tab').click();
  // The fault is used up by one request, so the roster fails first and "try again" gets the real
  // answer.
  await control('faults', [{ path: 'ORG-45/youths', status: 500, times: 1 }]);
  await page.getByTestId('unit-ORG-45').click();
  await page.getByText('Unable to get unit youth roster').waitFor();
  await press(page, 'try again');
  await eventually(
    () => youth.count(),
    (count) => count === 4,
  );
  await page.getByRole('searchbox').fill('tanaka');
  await eventually(
    () => youth.count(),
    (count) => count === 1,
  );
  // Empties the search, so that the single match further down is due to the rank filter and not to
  // the text.
  await page.getByRole('searchbox').fill('');

  await press(page, /filter by/i);
  await page.getByRole('checkbox', { name: 'Ridge Scout' }).click();
  await press(page, 'Search');
  await eventually(
    () => youth.count(),
    (count) => count === 1,
  );

  // If the record fails to load, the leader stays on the roster.
  await control('faults', [{ path: '/202/personprofile', status: 500, times: 1 }]);
  await page.getByTestId('youth-202').click();
  await page.getByText('Unable to get youth profile. Please try again.').waitFor();
  await press(page, /ok|continue|got it|close/i);

  // The `$` keeps the fault off longer paths such as `/202/ranks/5/requirements`, which the page
  // reads later.
  await control('faults', [{ method: 'GET', path: '/202/ranks$', status: 500, times: 1 }]);
  await page.getByTestId('youth-202').click();
  await page
    .getByRole('tab', { name: /advancements/i })
    .last()
    .click();
  await press(page, 'Try Again');
  await press(page, /Beacon Scout/);

  // Another leader awards the rank, and this page only learns of it after the tick.
  const [read] = await eventually(
    () => calls('GET', /202\/ranks\/5\/requirements$/),
    (list) => list[0]?.status === 200,
  );
  const award = [{ userId: 202, ranks: [{ id: 5, dateEarned: '2024-03-01', leaderApprovedDate: '2024-03-01', awarded: true }] }];
  // Borrows the headers of a request that the page made itself, so the direct `fetch` below is
  // sent with the same ones.
  const headers = headersOf(read);
  await fetch(`${origin}/esb/advancements/youth/ranks`, { method: 'POST', headers, body: JSON.stringify(award) });
  // Holds back the page's next read of the ranks for 3 s, so the status form opens before the
  // award is known. The wait for a checked "Awarded" then proves that the late answer reached the
  // open form.
  await control('faults', [{ method: 'GET', path: '/202/ranks$', delayMs: 3000 }]);
  await press(page, /update status/i);
  await page.getByRole('checkbox', { name: 'Approved' }).click();
  await page.getByRole('checkbox', { name: 'Awarded', checked: true }).waitFor();
  await press(page, 'Save');
  // The first recorded POST is the test's own award, so the page's approval is the second and the
  // first is skipped.
  const [, approval] = await eventually(
    () => calls('POST', /\/advancements\/youth\/ranks$/),
    (list) => list.length === 2,
  );
  assert.equal(approval?.status, 200);
  // The approval must carry the date and the award from the other leader, not replace them with
  // values of its own.
  assert.match(JSON.stringify(approval?.body), /"dateCompleted":"2024-03-01".*"awarded":true/);

  await press(page, 'Continue');
  const back = page.getByRole('button', { name: 'go back' }).filter({ visible: true });
  await back.click();
  await back.click();
  // The youth no longer has the rank by which the roster is filtered.
  await page.getByText('There are no items to display').filter({ visible: true }).waitFor();
  await press(page, /filter by/i);
  // A second click on the same checkbox clears the filter, which brings the youth back with the
  // new rank.
  await page.getByRole('checkbox', { name: 'Ridge Scout' }).click();
  await press(page, 'Search');
  await page.getByRole('button', { name: /, Beacon Scout$/ }).waitFor();
});

journey('opens a youth of two troops in the one whose roster was tapped, and creates its forum', async ({ calls, origin, page }) => {
  await signInFirstTime(page, origin, 'dana');
  await page.getByTestId('Scouts-tab').click();
  await page.getByTestId('unit-ORG-7').click();
  await page.getByTestId('youth-204').click();
  await page.getByText('Troop 7 Lakeside').waitFor();

  await page.getByTestId('open-forum').click();
  await press(page, 'Yes!');
  await page.getByText(/forum was created successfully/).waitFor();
  await press(page, 'Done');
  const [created] = await calls('POST', /discourse$/);
  assert.equal((created?.body as { unitGuid?: string }).unitGuid, 'ORG-7');
  await eventually(
    async () => {
      // The tap is repeated on each poll until the device hook has recorded the forum's address.
      // Without the hook, the empty list just leads to another try.
      await page.getByTestId('open-forum').click();
      return page.evaluate(() => (window as { __trevanaDevice?: { opened: string[] } }).__trevanaDevice?.opened ?? []);
    },
    (opened) => opened.some((address) => address.endsWith('/forum/c/troop-7')),
  );
});
