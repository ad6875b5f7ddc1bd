/*
 * Follows a scout's hikes from the form to the service while the network comes and goes. The
 * helpers open the screen, log a hike of 4.5 miles and leave it waiting offline, which is where
 * both journeys begin. Tabs of one browser context share their storage, so a second tab has to
 * show the same waiting hike, and the two must not both send it. The totals on the screen tell
 * what is counted: 14 at first, 18.5 with one added hike and 23 with two.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { eventually, installed, journey, press, signInFirstTime, type Journey } from './harness';

/** The released application has no control that opens this screen yet. */
const openHikes = async (page: Page): Promise<void> => {
  // The hook can be called once the application runs, which the tab bar shows.
  await page.getByTestId('Events-tab').first().waitFor();
  await page.evaluate(() =>
    (window as unknown as { __trevanaDevice: { open: (screen: string, params: object) => void } }).__trevanaDevice.open('Logs', {
      type: 'hiking',
    }),
  );
};

/**
 * Saves the empty form first to see both messages, then fills it in. The default outcome is the
 * one for a device without a network; a caller that is online passes another.
 */
const addHike = async (page: Page, location: string, outcome = 'Changes will be saved once you go online again.'): Promise<void> => {
  await press(page, /^add$/i);
  await press(page, /^save$/i);
  await page.getByText('Number should be greater than 0.01').waitFor();
  await page.getByText('Field is required').waitFor();
  await page.getByRole('textbox', { name: 'Miles' }).fill('4.5');
  await page.getByRole('textbox', { name: 'Location / trail' }).fill(location);
  await press(page, /^save$/i);
  await page.getByText(outcome).waitFor();
  await press(page, /^ok$/i);
};

/** Signs in for the first time and logs a hike that waits for the network. */
const recordOffline = async ({ context, origin, page }: Journey): Promise<void> => {
  await signInFirstTime(page, origin, 'rowan');
  await openHikes(page);
  await page.getByText('14', { exact: true }).waitFor();
  // Has to come before the switch to offline, because a page reloaded without a network can come
  // only from what the browser has stored by then.
  await installed(page);
  await context.setOffline(true);
  await addHike(page, 'Lake loop');
};

journey('shows hikes logged offline, also after a reload, lets the scout change and delete them, and sends them once', async (started) => {
  const { calls, context, origin, page } = started;
  await recordOffline(started);
  await addHike(page, 'Wrong trail');
  // 14 + 4.5 + 4.5 = 23, so both waiting hikes count.
  await page.getByText('23', { exact: true }).waitFor();

  await page.reload();
  await openHikes(page);
  await press(page, 'hiking history');
  await press(page, 'Actions for Wrong trail');
  await press(page, 'Delete');
  await press(page, 'DELETE');
  await page.getByText('Wrong trail').first().waitFor({ state: 'detached' });
  await press(page, 'Actions for Lake loop');
  await press(page, 'Edit');
  await page.getByRole('textbox', { name: 'Miles' }).fill('5');
  await press(page, /^save$/i);
  await press(page, /^ok$/i);
  // Opened while still offline, so this tab can know of the hike only through the shared storage.
  const other = await context.newPage();
  await other.goto(origin);
  await openHikes(other);
  await press(other, 'hiking history');
  for (const tab of [page, other]) await tab.getByText('Waiting for a connection').waitFor();

  // One of the tabs sends the hike and reports it. Both tabs show it.
  await context.setOffline(false);
  for (const tab of [page, other]) await tab.getByText('Waiting for a connection').waitFor({ state: 'detached' });
  const tellsOf = (tab: Page) => tab.getByText('Sync Completed!').count();
  // Either tab may be the one that sends, so the reports of both are added up, and the sum has to
  // be one.
  await eventually(
    async () => (await tellsOf(page)) + (await tellsOf(other)),
    (count) => count === 1,
  );
  if (await tellsOf(page)) await press(page, /^close$/i);
  const sent = await calls('POST', /hikingLogs$/);
  // The single entry shows that the deleted hike was not sent, that the other was not sent twice,
  // and that the edit from 4.5 to 5 replaced the first value.
  assert.deepEqual(
    sent.map(({ body }) => [(body as { location: string }).location, (body as { miles: string }).miles]),
    [['Lake loop', '5']],
  );
  await page.getByText('Lake loop').first().waitFor();

  const download = page.waitForEvent('download');
  await press(page, /^share$/i);
  const picture = readFileSync(await (await download).path());
  // A PNG file has these letters in bytes 1 to 3, and its width and height as big-endian numbers
  // at bytes 16 and 20.
  assert.deepEqual([picture.toString('latin1', 1, 4), picture.readUInt32BE(16), picture.readUInt32BE(20)], ['PNG', 1024, 1050]);
  // A picture of this size in a single colour would compress to a few kilobytes, so the length
  // tells a drawn one from a blank one.
  assert.ok(picture.length > 20_000, 'the picture is drawn');
  await eventually(
    () => page.getByText('Loading ...').count(),
    (count) => count === 0,
  );
});

journey('shows a hike that was sent after a reload, and one that another tab has added', async (started) => {
  const { calls, context, control, origin, page } = started;
  await recordOffline(started);
  // Keeps the sends failing although the network is back, so that the hike is still waiting when
  // the list is read again.
  await control('faults', [{ method: 'POST', path: '/hikingLogs', status: 503, times: 99 }]);
  await context.setOffline(false);
  const sent = () => calls('POST', /hikingLogs$/);
  await eventually(sent, ({ length }) => length > 0);
  const reads = async () => (await calls('GET', /hikingLogs$/)).length;
  // Counted before the press, so that the wait below can't be satisfied by an earlier read.
  const before = await reads();
  await press(page, /refresh/i);
  await eventually(reads, (count) => count > before);
  // The service has refused the hike, so its 4.5 miles must still be added on the device to the 14
  // that were there.
  await page.getByText('18.5', { exact: true }).waitFor();

  await control('reset', {});
  await page.reload();
  await eventually(sent, (posts) => posts.some(({ status }) => status === 200));
  await page.getByText('Sync Completed!').waitFor();
  await press(page, /^close$/i);
  await openHikes(page);
  // 23 here would mean that the sent hike counts twice, once as stored by the service and once as
  // waiting.
  await page.getByText('18.5', { exact: true }).waitFor();

  const other = await context.newPage();
  await other.goto(origin);
  await openHikes(other);
  await other.getByText('18.5', { exact: true }).waitFor();
  await addHike(page, 'Ridge', 'Saved successfully');
  // 18.5 + 4.5 = 23, shown although this tab was neither reloaded nor refreshed.
  await other.getByText('23', { exact: true }).waitFor();
});
