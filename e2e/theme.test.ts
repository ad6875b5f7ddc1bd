/*
 * Drives a page as two users and checks the colour really painted on screen while IndexedDB
 * confirms writes late. The delay has to be installed before the first navigation, because an init
 * script affects just the documents loaded after it. `shows` polls until a theme appears, and
 * `stays` builds on it to prove that the theme doesn't flip back.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, journey, openSettings, press, signIn, switchUser } from './harness';

const WRITE_TIME = 300;

/** Delays the moment at which the device confirms a write. */
const slowDown = (page: Page) =>
  page.addInitScript((time) => {
    Object.defineProperty(IDBTransaction.prototype, 'oncomplete', {
      set(this: IDBTransaction, listener: (event: Event) => void) {
        // The write itself isn't held back, just the news of it: 300 ms for a read-write
        // transaction, a zero timeout for others.
        this.addEventListener('complete', (event) => setTimeout(listener, this.mode === 'readwrite' ? time : 0, event));
      },
    });
  }, WRITE_TIME);

/** The theme behind the middle of the page: "day" or "night". */
const readTheme = (page: Page) =>
  page.evaluate(() => {
    let element = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    // A transparent layer such as `rgba(0, 0, 0, 0)` ends in `, 0)`, so its parent is tried next.
    while (element && getComputedStyle(element).backgroundColor.endsWith(', 0)')) element = element.parentElement;
    // `rgb(18, 18, 18)` gives 18, which is below 128 and so night. With no element left, 255 is
    // used and the answer is day.
    const red = element && /\d+/.exec(getComputedStyle(element).backgroundColor)?.[0];
    return Number(red ?? 255) < 128 ? 'night' : 'day';
  });
const shows = (page: Page, theme: 'day' | 'night') =>
  eventually(
    () => readTheme(page),
    (shown) => shown === theme,
  );

const stays = async (page: Page, theme: 'day' | 'night') => {
  await shows(page, theme);
  // Twenty looks 75 ms apart span about 1.5 s, five write delays, so a late confirmation that
  // restores an old theme is caught.
  for (let look = 0; look < 20; look += 1) {
    assert.equal(await readTheme(page), theme);
    await page.waitForTimeout(WRITE_TIME / 4);
  }
};

journey('keeps the theme that was chosen last on a slow device, and a separate theme for each user', async ({ origin, page }) => {
  await slowDown(page);
  await page.goto(origin);
  await signIn(page, 'toby');
  await switchUser(page);
  await press(page, /other account/i);
  await signIn(page, 'avery');
  await openSettings(page);

  const automatic = page.getByRole('switch', { name: /switch automatically/i });
  const dark = page.getByRole('radio', { name: /dark theme/i });
  const light = page.getByRole('radio', { name: /default theme/i });
  await page.emulateMedia({ colorScheme: 'dark' });
  await shows(page, 'night');
  await automatic.click();
  await eventually(
    () => light.isEnabled(),
    (isEnabled) => isEnabled,
  );
  // With the automatic switch off, the device's change to light must leave the night theme in
  // place.
  await page.emulateMedia({ colorScheme: 'light' });
  await stays(page, 'night');

  await light.click();
  await dark.click();
  await light.click();
  await page.waitForTimeout(3 * WRITE_TIME);
  await stays(page, 'day');
  await dark.click();
  await shows(page, 'night');

  await switchUser(page);
  await page.getByTestId('user-207').waitFor();
  await shows(page, 'day');
  // Chooses both users before the data of the first one has loaded.
  await page.evaluate(() => ['203', '207'].forEach((id) => document.querySelector<HTMLElement>(`[data-testid=user-${id}]`)?.click()));
  // Toby belongs to 207, the second click, so the later choice has to win.
  await page.getByText('Toby Lark').last().waitFor();
  await stays(page, 'day');
  await switchUser(page);
  await page.getByTestId('user-203').click();
  await page.getByText('Avery Reed').last().waitFor();
  await stays(page, 'night');
});
