/*
 * Checks that signing in, renewing a session and the PIN keep working when their data can't be
 * stored. The first journey starts with a full device, lets the session run on while nothing can
 * be written, and then makes room and reloads to see that it was stored. The second fills only the
 * general storage at the moment when a setting is to be saved. Both move between full and roomy
 * with `makeRoom`, which outlasts a reload.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestDevice } from '../app/platform/test-hook';
import { eventually, fillDevice, journey, makeRoom, openSettings, press, signIn, switchUser, useUpRoom } from './harness';

declare const __trevanaDevice: TestDevice;

const PIN = '0908172635';
const HOUR = 3_600_000;

const says = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();

journey('on a device that is full from the start, a session lasts, and is stored once there is room', async ({ calls, origin, page }) => {
  await page.goto(origin);
  await fillDevice(page);
  // Starts the application anew, so that it meets the full device from its first moment.
  await page.reload();
  await signIn(page, 'avery');
  await says(page, 'Avery Reed');
  // Without an id, ending the subscription of this device would end those of the user's other devices, too.
  const [subscription] = await eventually(
    () => calls('POST', /notifications.subscription$/),
    ({ length }) => length > 0,
  );
  assert.ok((subscription?.body as { deviceId: string | null }).deviceId);
  await switchUser(page);
  await page.getByTestId('user-203').click();
  await says(page, 'Avery Reed');

  // `signIns` is the total so far, with the first sign-in as number 1. The hours count from the
  // real time, not from the previous call: 4 and then 8 put the second renewal about four hours
  // after the first.
  const renewAfter = async (hours: number, signIns: number) => {
    await page.waitForLoadState('networkidle');
    await page.evaluate((moment) => __trevanaDevice.setTime(moment), Date.now() + hours * HOUR);
    await press(page, 'Refresh');
    await eventually(
      () => calls('POST', /authenticate/),
      ({ length }) => length === signIns,
    );
    // The control is disabled while it refreshes, so the name is checked only after the renewal
    // has ended.
    await page.locator('[data-testid=refresh-control]:not([disabled])').last().waitFor();
    await says(page, 'Avery Reed');
  };
  await renewAfter(4, 2);
  await makeRoom(page);
  // This renewal is the first with room. The reload after it loses the memory of the page, so the
  // session must come from storage.
  await renewAfter(8, 3);
  await page.reload();
  await says(page, 'Avery Reed');
});

journey('without room for a setting, no PIN seems to be on, offline mode ends, and the PIN still protects', async ({ origin, page }) => {
  const enter = async (pin: string) => {
    await page.getByTestId('loginPIN').last().fill(pin);
    await press(page, 'Done');
  };
  await page.goto(origin);
  await signIn(page, 'avery', ['Set Access PIN']);
  for (const field of ['setPIN', 'confirmPIN']) await page.getByTestId(field).last().fill(PIN);
  // The keychain still takes writes; only the general storage refuses them.
  await fillDevice(page, ['records']);
  await press(page, 'Confirm PIN');
  await says(page, 'Sorry, something went wrong. Please try again later.');
  await makeRoom(page);
  // The same PIN is confirmed again without typing it anew, so the failure must have left the form
  // usable.
  for (const step of ['Confirm PIN', 'Get Started', 'Skip Tour']) await press(page, step);

  await openSettings(page);
  const offlineMode = page.getByRole('switch', { name: 'Offline Mode' });
  await offlineMode.click();
  await press(page, 'Ok');
  // Offline mode was switched on with room, and is now switched off without it. The switch must
  // show off all the same.
  await useUpRoom(page);
  await offlineMode.click();
  await eventually(
    () => offlineMode.isChecked(),
    (isOn) => !isOn,
  );

  await page.reload();
  await enter(PIN);
  await says(page, 'Avery Reed');
  await switchUser(page);
  await page.getByTestId('user-203').click();
  for (const message of ['please try again', 'one more try', 'Enter password to unlock']) {
    // Without its first digit, the PIN is too short to match. The third wrong entry asks for the
    // password instead.
    await enter(PIN.slice(1));
    await says(page, message);
    await press(page, 'Ok');
  }
  await says(page, 'Change User');
  await page.getByTestId('password').last().fill('avery-trail');
  await press(page, 'Log In');
  await says(page, 'Avery Reed');
  assert.equal(await page.getByTestId('password').count(), 0);
});
