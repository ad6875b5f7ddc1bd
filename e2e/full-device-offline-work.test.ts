/*
 * Follows hikes from the form to the services while the device is full, offline or both. It
 * compares two things: the total of miles on the screen, and the order of the POST requests in the
 * log of the services. Hikes must be queued while there is room; after that, the device is filled
 * again, so that the replay has to cope with a queue that it can read and delete from, but not
 * write to.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestDevice } from '../app/platform/test-hook';
import { eventually, fillDevice, installed, journey, makeRoom, press, signInFirstTime, useUpRoom } from './harness';

declare const __trevanaDevice: TestDevice;

const openHikes = async (page: Page, miles: string): Promise<void> => {
  await page.getByTestId('Events-tab').first().waitFor();
  // Goes straight to the list through the test hook, which is why the tab bar must be there first.
  await page.evaluate(() => __trevanaDevice.open?.('Logs' as never, { type: 'hiking' } as never));
  // An exact match, because '14' would also be found in a longer text such as '14.5'.
  await page.getByText(miles, { exact: true }).waitFor();
};

const addHike = async (page: Page, location: string, outcome: string): Promise<void> => {
  await press(page, /^add$/i);
  await page.getByRole('textbox', { name: 'Miles' }).fill('4.5');
  await page.getByRole('textbox', { name: 'Location / trail' }).fill(location);
  await press(page, /^save$/i);
  await page.getByText(outcome).waitFor();
  await press(page, /^ok$/i);
};

journey('shows saved hikes and sends late ones once and in order on a full device', async ({ calls, context, control, origin, page }) => {
  const sent = async () => (await calls('POST', /hikingLogs$/)).map(({ body }) => (body as { location: string }).location);
  await signInFirstTime(page, origin, 'rowan');
  await openHikes(page, '14');
  // The reload below happens offline and works only once the browser has stored the application.
  await installed(page);
  await fillDevice(page);
  await context.setOffline(true);
  // With neither a network nor room, the hike can't be sent or queued. The user must be told, and
  // the total stays at 14.
  await addHike(page, 'Ridge', 'Please try again later.');
  await page.reload();
  await openHikes(page, '14');
  await context.setOffline(false);
  await addHike(page, 'Ridge', 'Saved successfully');
  await page.reload();
  // 14 miles plus the 4.5 of the one saved hike.
  await openHikes(page, '18.5');

  await makeRoom(page);
  await context.setOffline(true);
  for (const location of ['Lake loop', 'Refused trail', 'River walk']) {
    await addHike(page, location, 'Changes will be saved once you go online again.');
  }
  await useUpRoom(page);
  // The page closes before the first answer. The second hike is refused.
  await control('faults', [{ method: 'POST', path: 'hikingLogs$', delayMs: 60_000 }]);
  await context.setOffline(false);
  // The online 'Ridge' and 'Lake loop', whose answer is still held back. The offline 'Ridge' never
  // got here.
  await eventually(sent, ({ length }) => length === 2);
  await control('faults', [{ method: 'POST', path: 'hikingLogs$', status: 400 }]);
  await page.reload();
  await page.getByText('Sync Failed!').waitFor();
  await page.getByText('2 out of 3').waitFor();

  // A second page of the same context shares its storage, but needs its own wrapper to be full as
  // well.
  const other = await context.newPage();
  await fillDevice(other);
  await other.goto(origin);
  // 18.5 plus 4.5 each for 'Lake loop' and 'River walk'. The refused hike doesn't count.
  await openHikes(other, '27.5');
  await press(page, /^close$/i);
  await page.reload();
  await openHikes(page, '27.5');
  assert.equal(await page.getByText(/^Sync/).count(), 0);
  // 'Lake loop' is listed once, although the page was reloaded before its answer came.
  assert.deepEqual(await sent(), ['Ridge', 'Lake loop', 'Refused trail', 'River walk']);
});
