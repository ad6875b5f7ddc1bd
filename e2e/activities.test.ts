import assert from 'node:assert/strict';
import { eventually, journey, press, signInFirstTime } from './harness';

journey('a scout logs a camp, sees the totals follow, and sends a declined hike again', async ({ calls, control, origin, page }) => {
  await signInFirstTime(page, origin, 'rowan');
  await page.getByRole('tab', { name: 'Activities' }).last().click();
  await page.getByText('8 TOTAL NIGHTS').waitFor();
  await press(page, /Camping/);
  await page.getByText('Summer camp').waitFor();

  await page.getByTestId('add-activity').click();
  await page.getByLabel('NIGHTS*').fill('3');
  await page.getByRole('button', { name: 'Activity Name*' }).click();
  await page.getByPlaceholder('Search or add option').fill('Fern meadow');
  await page.keyboard.press('Escape');
  await page.getByText('Fern meadow').waitFor();
  await page.getByRole('checkbox', { name: 'All Day' }).click();
  // An answer that got lost is told, and the entries stay.
  await control('faults', [{ method: 'POST', path: '/activities/add$', status: 500 }]);
  await press(page, 'Save log');
  await page.getByText('Save new activity failed!').waitFor();
  await press(page, /ok|got it|continue|close/i);
  await press(page, 'Save log');
  await page.getByText('Activity saved!').waitFor();
  await press(page, /ok|got it|continue|close/i);
  await page.getByText('Fern meadow').waitFor();
  await page.getByText('11', { exact: true }).waitFor();
  const [, saved] = await calls('POST', /\/activities\/add$/);
  const { registeredYouths, categoryId } = saved?.body as { registeredYouths: { activityValues: object[] }[]; categoryId: number };
  assert.deepEqual([registeredYouths.length, registeredYouths[0]?.activityValues.length, categoryId], [1, 3, 8]);

  await press(page, /go back/i);
  await page.getByText('11 TOTAL NIGHTS').waitFor();
  await press(page, /Hiking/);
  await press(page, /Ridge trail/);
  await page.getByText('Please add the name of the leader who was there.').waitFor();
  await page.getByLabel('MILES*').fill('9');
  await press(page, 'Resubmit');
  await page.getByText('Activity saved!').waitFor();
  await press(page, /ok|got it|continue|close/i);
  await eventually(() => page.getByText('Pending').count(), (count) => count === 1);
});
