/*
 * Checks that starting, resetting, dating and approving awards each reach the service as intended,
 * also when a request fails or a user presses twice. Most journeys compare two sides: what the
 * screen shows, and what `calls` says the service was sent. Where one pattern serves both for a
 * fault and for `calls`, its `source` is passed to the fault, so the two can't drift apart.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, headersOf, journey, openYouthAsLeader, press, signInFirstTime } from './harness';

/**
 * Both locators take the last match, because a screen opened later can stand after an earlier one
 * that is still in the document.
 */
const openList = async (page: Page, tab: RegExp, buttonId: string): Promise<void> => {
  await page.getByRole('tab', { name: tab }).last().click();
  await page.getByTestId(buttonId).last().click();
};

journey('starts a merit badge once, saves work on it, and resets it only after a confirmation', async ({ calls, origin, page }) => {
  const badges = /\/youth\/202\/meritBadges$/;
  await signInFirstTime(page, origin, 'rowan');
  await openList(page, /advancements/i, 'see-all-merit-badges-button');
  await press(page, /^Archery/);
  // A double click presses the button twice before the first answer can change the screen. The
  // single POST counted below shows that the second press started no second badge.
  await page
    .getByRole('button', { name: /start earning/i })
    .last()
    .dblclick();
  await press(page, /^1.*Not started/);
  // Somebody else may have ticked a requirement since the badge was read.
  await press(page, /^reset merit badge/i);
  // The buttons are looked up inside the dialog, since the page behind it has a reset button of
  // its own.
  await page.getByRole('dialog', { name: 'Reset Archery?' }).getByRole('button', { name: 'Cancel' }).click();
  await press(page, 'Submit');
  // The requirement chosen before the dialog opened is still selected after 'Cancel', so 'Submit'
  // saves it. If the badge had been reset, there would be no progress to show.
  await page.getByText('20% completed').last().waitFor();
  assert.equal((await calls('POST', badges)).length, 1);

  await press(page, /^reset merit badge/i);
  await page.getByRole('dialog', { name: 'Reset Archery?' }).getByRole('button', { name: /reset/i }).click();
  await page
    .getByRole('button', { name: /start earning/i })
    .last()
    .waitFor();
  // A reload drops what the page held in memory. The offer to start again must therefore come from
  // stored data, and not just from the state that the reset left on the screen.
  await page.reload();
  await openList(page, /advancements/i, 'see-all-merit-badges-button');
  await press(page, /^Archery/);
  await page
    .getByRole('button', { name: /start earning/i })
    .last()
    .waitFor();
});

journey('starts a palm at the second attempt when the first one fails', async ({ calls, control, origin, page }) => {
  const awards = /\/youth\/213\/awards$/;
  // The body isn't JSON, so the app has to produce its own message instead of reading one from the
  // answer. The fault is set before the sign-in because the palm is started without a press, as
  // soon as the tab opens.
  await control('faults', [{ method: 'POST', path: awards.source, status: 500, times: 1, body: '<html></html>' }]);
  await signInFirstTime(page, origin, 'nell');
  await page
    .getByRole('tab', { name: /advancements/i })
    .last()
    .click();
  await page.getByText('Unable to start Zenith Palm#2').last().waitFor();
  await press(page, /try again/i);
  await press(page, /^Jade Palm/);
  await press(page, /^1/);
  await press(page, 'Submit');
  await page
    .getByRole('button', { name: /^1.*Completed/ })
    .last()
    .waitFor();
  // The order matters as much as the count: one failed start, then one that succeeds, and no
  // further attempt after it.
  assert.deepEqual(
    (await calls('POST', awards)).map(({ status }) => status),
    [500, 200],
  );
});

journey('shows an elective as in progress only once a requirement is ticked', async ({ origin, page }) => {
  await signInFirstTime(page, origin, 'finley');
  await openList(page, /advancements/i, 'see-all-mo-electives-button');
  // Opens the filter and picks the state. It is used after the work on Scuba, so the list is
  // filtered with the new progress in place.
  const showInProgress = async () => {
    await press(page, /^filter/i);
    await page
      .getByText(/^in progress$/i)
      .last()
      .click();
  };
  await press(page, /^Scuba/);
  await press(page, /^1.*Not started/);
  await press(page, 'Submit');
  await page
    .getByRole('button', { name: /^1.*Completed/ })
    .last()
    .waitFor();
  await press(page, 'go back');
  await showInProgress();
  // The filter must remove Engines and keep Scuba, whose first requirement has just been ticked.
  // Waiting for Engines to go first makes sure that the filter has taken effect, as Scuba would be
  // found in the unfiltered list too.
  await page.getByRole('button', { name: /^Engines/ }).waitFor({ state: 'detached' });
  await page
    .getByRole('button', { name: /^Scuba/ })
    .last()
    .waitFor();
});

journey(
  'keeps the chosen date of a career award when saving fails, and shows it once it is saved',
  async ({ calls, control, origin, page }) => {
    const save = /\/youth\/awards$/;
    // The failed answer has an empty body this time, so again there is no text from the service to
    // show.
    await control('faults', [{ method: 'POST', path: save.source, status: 500, times: 1, body: null }]);
    await signInFirstTime(page, origin, 'toby');
    await openList(page, /achievements/i, 'see-all-vocata-awards-button');
    const award = page.getByRole('group', { name: 'Post Leader Award' });
    await award.getByRole('button', { name: /date earned/i }).click();
    const dialog = page.getByRole('dialog').last();
    await dialog.locator('input').fill('2026-03-01');
    await dialog.getByRole('button', { name: /ok/i }).click();
    await award.getByRole('button', { name: /submit/i }).click();
    await page.getByText('Error in request. Please try again later').last().waitFor();
    await press(page, 'Ok');
    // The field shows month, day and year, while the request carries 2026-03-01. The date has to
    // survive the failure, because the second 'Submit' is pressed without choosing it again.
    await award.getByText('03/01/2026').waitFor();
    await award.getByRole('button', { name: /submit/i }).click();
    await award.getByRole('button', { name: /submit/i }).waitFor({ state: 'detached' });
    await award.getByText('03/01/2026').waitFor();
    // The first call is the one that failed, so it is skipped and the body of the second is
    // examined.
    const [, sent] = await eventually(
      () => calls('POST', save),
      (list) => list.length === 2,
    );
    assert.match(JSON.stringify(sent?.body), /"dateEarned":"2026-03-01"/);
  },
);

journey('names a requirement that is refused after an offline tick, and removes the tick', async ({ context, control, origin, page }) => {
  await signInFirstTime(page, origin, 'nell');
  await openList(page, /advancements/i, 'see-all-awards-button');
  await press(page, /^Quiet Hand/);
  // Requirement 2 is saved while online, so the award is already under way when requirement 1 is
  // ticked without a network.
  await press(page, /^2.*Not started/);
  await press(page, 'Submit');
  await press(page, /^2.*Completed/);
  await context.setOffline(true);
  await press(page, /^1/);
  await press(page, 'Submit');
  await page.getByText('Changes will be saved once you go online again.').waitFor();
  await page.getByTestId('ok-button-testId').click();
  // The request as a whole succeeds with 200, and the refusal stands only in the status of the
  // single requirement. A check of the HTTP status alone would take the tick as saved. The notice
  // joins the award's name and the requirement's number: 'Quiet Hand Award: 1'.
  const body = [{ userAwardId: 1, status: 'Started', percentCompleted: 0.33, requirements: [{ id: 6002, status: 'Failed' }] }];
  await control('faults', [{ method: 'POST', path: '/awards/5/requirements$', status: 200, body }]);
  await context.setOffline(false);
  await page.getByText('Quiet Hand Award: 1').waitFor();
  await press(page, /^close$/i);
  await page
    .getByRole('button', { name: /^1.*Not started/ })
    .last()
    .waitFor();
});

journey(
  'approves the award that the leader has opened, although the scout has begun to earn it again, and reports a failed refresh',
  async ({ calls, control, origin, page }) => {
    await signInFirstTime(page, origin, 'robin');
    await openYouthAsLeader(page, 'ORG-45', 202);
    await openList(page, /advancements/i, 'awards-viewAll-testId');
    await press(page, /^Trail Keeper/);
    // Polls until the first listed read of the path has been answered with 200. A call without an
    // answer yet doesn't count.
    const answered = async (path: RegExp) =>
      eventually(
        () => calls('GET', path),
        (list) => list[0]?.status === 200,
      );
    const [read] = await answered(/202\/awards\/22\/20204\/requirements$/);
    // The headers of a request that the page has made let the test call the service directly, with
    // the same sign-in.
    const headers = headersOf(read);
    const requirements = [{ id: 502, completed: true, started: true, dateCompleted: '2024-03-01' }];
    const body = JSON.stringify([{ userId: 202, requirements }]);
    // Creates a second record of award 22 for the same scout behind the leader's back. Its
    // `userAwardId` differs from 20204, the record on the leader's screen, and comes back in the
    // answer.
    const begun = await fetch(`${origin}/esb/advancements/v2/youth/awards/22/requirements`, { method: 'POST', headers, body });
    const [{ userAwardId }] = (await begun.json()) as [{ userAwardId: number }];

    await press(page, /update status/i);
    // The screen below now shows the new record.
    await answered(new RegExp(`/awards/22/${userAwardId}/requirements$`));
    await page.getByRole('checkbox', { name: 'Approved' }).click();
    // Two reads of the list can fail: the refresh after the save and the one that reopening the
    // sheet causes. The delay leaves time to open and cancel the sheet before the first failure
    // arrives.
    await control('faults', [{ method: 'GET', path: '/202/awards$', status: 500, delayMs: 3000, times: 2 }]);
    await press(page, 'Save');
    await press(page, 'Continue');
    // The approval must name 20204, the record that the leader opened, even though a newer one has
    // been read since.
    const [approval] = await calls('POST', /youth\/awards$/);
    assert.match(JSON.stringify(approval?.body), /"userAwardId":20204/);

    // Opening the sheet again, which also reads the list, doesn't hide that the refresh has failed.
    await press(page, /update status/i);
    await press(page, 'Cancel');
    await page.getByRole('alert').getByText('Unable to fetch. Please try again later.').waitFor();
  },
);
