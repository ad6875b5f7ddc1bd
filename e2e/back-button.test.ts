/*
 * Presses the browser's Back button over pickers, sheets, dialogs and screens, and checks that one
 * press closes one layer. The journey starts from another page, so that leaving the application
 * has a place to arrive at. Each step relies on the entries left by the one before, so their order
 * can't be changed.
 */
import type { Page } from 'playwright-core';
import type { TestDevice } from '../app/platform/test-hook';
import { journey, openYouthAsLeader, press, signInFirstTime } from './harness';

declare const __trevanaDevice: TestDevice;

const openRankAsLeader = async (page: Page): Promise<void> => {
  await openYouthAsLeader(page, 'ORG-45', 202);
  await page
    .getByRole('tab', { name: /advancements/i })
    .last()
    .click();
  await press(page, /Beacon Scout/);
  await page.getByRole('button', { name: /update status/i }).waitFor();
};

journey("the browser's Back button closes what is on top, like a phone's", async ({ origin, page }) => {
  // Any page outside the app's screens will do, and this one has the same origin. Its entry lies
  // below those of the app in the history.
  const otherPage = `${origin}/metadata.json`;
  await page.goto(otherPage);
  await signInFirstTime(page, origin, 'robin');
  await openRankAsLeader(page);

  await press(page, /update status/i);
  const sheet = page.getByRole('dialog', { name: 'Beacon Scout' });
  const picker = page.getByTestId('dateTimePicker');
  await sheet.getByRole('textbox').click();
  await picker.waitFor();
  // The picker lies on top of the sheet, so the first press may close the picker alone. The sheet
  // goes with the second.
  await page.goBack();
  await picker.waitFor({ state: 'detached' });
  await sheet.waitFor();
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });

  // A loader stays, however often the user presses Back.
  const open = (type: string) => page.evaluate((dialog) => __trevanaDevice.open?.('TvAppModal' as never, { type: dialog } as never), type);
  await open('Loader');
  await page.getByTestId('loadingAlert').waitFor();
  for (let count = 0; count < 6; count += 1) await page.goBack();
  await page.getByTestId('loadingAlert').waitFor();
  // The new dialog takes the place of the loader. Unlike the loader, it gives way to the next
  // press.
  await open('StateDialog');
  await page.getByTestId('loadingAlert').waitFor({ state: 'detached' });
  await page.goBack();

  // Each press leaves one screen, and the last one leaves the application.
  const left = [
    page.getByRole('button', { name: /update status/i }),
    page.getByRole('tab', { name: 'Advancements', selected: true }),
    page.getByText('Unit Leaders'),
    page.getByTestId('youth-202'),
  ];
  // The screens are listed from the top down. Each one has to be visible before its press and
  // hidden after it, so a press that closes two screens fails at the next wait.
  for (const ofScreen of left) {
    await ofScreen.last().waitFor();
    await page.goBack();
    await ofScreen.last().waitFor({ state: 'hidden' });
  }
  await page.getByTestId('unit-ORG-45').waitFor();
  await page.goBack();
  await page.waitForURL(otherPage);

  // After a reload, the screens are gone, but their entries are still there.
  await page.goto(origin);
  await openRankAsLeader(page);
  await page.reload();
  await page.getByTestId('Scouts-tab').click();
  // One press has to pass the entries of all the screens opened before the reload and reach the
  // other page.
  await page.goBack();
  await page.waitForURL(otherPage);
});
