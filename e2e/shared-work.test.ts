/*
 * Checks what two people see when they work on the same youth's advancements, and what a scout
 * sees while a badge loads or a tick is refused. In the first journey a scout and a leader use
 * separate devices, and both open an advancement that is not started before either ticks, so
 * whoever ticks second may work from an outdated screen. It does so with a rank, an award and,
 * with the leader offline, another rank, and brings both people back between the rounds.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, journey, openYouthAsLeader, press, signInFirstTime } from './harness';

/**
 * Finds the row by the start of its button's name and by its state, so a row that is already done
 * makes the step fail instead of being changed.
 */
const tick = async (page: Page, row: string): Promise<void> => {
  await page
    .getByRole('button', { name: new RegExp(`^${row}.*Not started`) })
    .last()
    .click();
  await press(page, 'Submit');
};

const showsDone = (page: Page, row: string): Promise<void> =>
  page
    .getByRole('button', { name: new RegExp(`^${row}.*Completed`) })
    .last()
    .waitFor();

journey(
  'merges the ticks when a scout and a leader start the same advancement at once, online and offline',
  async ({ calls, control, origin, otherDevice, page }) => {
    const leader = await otherDevice();
    await signInFirstTime(leader, origin, 'robin');
    await openYouthAsLeader(leader, 'ORG-45', 212);
    await signInFirstTime(page, origin, 'zoe');
    // The scout and the leader reach the list by different buttons. Returns once both see the
    // first row as not started, which is the condition for the race that follows.
    const openOnBoth = async (kind: string, name: RegExp): Promise<void> => {
      for (const [person, list] of [
        [page, `see-all-${kind}-button`],
        [leader, `${kind}-viewAll-testId`],
      ] as const) {
        await person
          .getByRole('tab', { name: /advancements/i })
          .last()
          .click();
        await person.getByTestId(list).last().click();
        await press(person, name);
        await person
          .getByRole('button', { name: /^1.*Not started/ })
          .last()
          .waitFor();
      }
    };
    // Goes back over the two screens that `openOnBoth` opened, the list and the advancement, so
    // that the next round finds the tabs again.
    const leave = async (): Promise<void> => {
      for (const person of [page, leader]) {
        await press(person, 'go back');
        await press(person, 'go back');
      }
    };

    await openOnBoth('ranks', /Trail Scout/);
    await tick(page, '7');
    await showsDone(page, '7');
    await tick(leader, '8');
    for (const row of ['7', '8']) await showsDone(leader, row);
    // The leader's attempt to start the rank gets 409, because the scout has already started it.
    // Row 8 still had to be saved, as the leader sees both rows done.
    assert.deepEqual(
      (await calls('POST', /\/youth\/212\/ranks$/)).map(({ status }) => status),
      [200, 409],
    );
    await leave();

    await openOnBoth('awards', /^Trail Keeper/);
    await tick(page, '1');
    await showsDone(page, '1');
    await tick(leader, '2');
    for (const row of ['1', '2']) await showsDone(leader, row);
    const { advancements } = (await control('state')) as { advancements: Record<string, { awards: object }> };
    // Two entries would mean that each person had started an award of their own.
    assert.equal(Object.keys(advancements[212]?.awards ?? {}).length, 1);
    await leave();

    await openOnBoth('ranks', /Ridge Scout/);
    await leader.context().setOffline(true);
    await tick(leader, '9');
    await leader.getByTestId('ok-button-testId').last().click();
    // The scout starts the rank while the leader's tick is waiting, so that tick meets a changed
    // rank once the leader is online.
    await tick(page, '8');
    await showsDone(page, '8');
    await leader.context().setOffline(false);
    await leader.getByText('Sync Completed!').waitFor();
    // The ticks of rows 8 and 9 must both arrive at the same rank, whoever started it.
    await eventually(
      () => calls('POST', /\/ranks\/4\/requirements$/),
      (list) => list.length === 2,
    );
  },
);

journey(
  'shows a badge opened from a notification as loading, not as not started, and explains a refused tick in sight',
  async ({ control, origin, page }) => {
    // The delay applies to repeated reads too, as one quick answer could end the loading before
    // the text is checked.
    await control('faults', [{ method: 'GET', path: '/youth/202/meritBadges', delayMs: 2000, times: 9 }]);
    await signInFirstTime(page, origin, 'rowan');
    await control('push', { userId: 202, type: 'meritBadge', meritBadgeId: 24 });
    await page.getByRole('alert').first().click();
    await page.getByText('Loading ...').last().waitFor();
    // Reads the whole page at once while it still loads, since a wrong state could be visible for
    // just that moment.
    const shown = await page.locator('body').innerText();
    assert.doesNotMatch(shown, /not started|could not be loaded|unable to/i);
    await page.getByText('Loading ...').last().waitFor({ state: 'detached' });

    await control('faults', [{ method: 'POST', path: '/requirements$', status: 500, body: {} }]);
    await tick(page, '6');
    const reason = page.getByText(/^Unable to update merit badges/);
    await reason.waitFor();
    const box = await reason.boundingBox();
    // Playwright measures the box from the top of the viewport and gives null for an element that
    // isn't visible. A message at y = 900 would satisfy the wait above, yet fail here.
    assert.ok(box && box.y > 0 && box.y < 860, 'the reason is out of sight');
  },
);
