/*
 * Opens the component gallery in a real browser and uses it as people do, by mouse, keyboard and
 * accessible names. A small server in this process hands out the finished build, and one browser
 * serves all tests, while `open` gives each test a page of its own. Warnings and errors of the
 * pages gather in one shared list, which is checked and emptied after each test, so a test can
 * fail there although its own steps passed.
 */
import assert from 'node:assert/strict';
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, resolve } from 'node:path';
import { after, afterEach, before, test } from 'node:test';
import { chromium } from 'playwright-core';
import type { Browser, Page } from 'playwright-core';
import { findChromium } from '../tools/chromium.mjs';
import { root } from '../tools/prepare.mjs';

/** The build that all browser tests share; it shows the gallery at /gallery. */
const FOLDER = resolve(root, process.env.TEST_BUILD ?? 'dist/test');
/**
 * A file with another extension is sent as a plain byte stream.
 */
const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.png': 'image/png' };

/**
 * A path that is no file gets index.html, so that the application can do the routing itself. For
 * '/gallery?section=fields', the query is cut off, no file 'gallery' is found, and the start page
 * is sent.
 */
const server = createServer((request, response) => {
  const path = join(FOLDER, decodeURIComponent((request.url ?? '/').split('?')[0] ?? '/'));
  const file = existsSync(path) && statSync(path).isFile() ? path : join(FOLDER, 'index.html');
  response.setHeader('content-type', TYPES[extname(file)] ?? 'application/octet-stream');
  createReadStream(file).pipe(response);
});

let browser: Browser;
/**
 * Has to be emptied, not just read, after a test. Otherwise one warning would fail all later
 * tests, too.
 */
const complaints: string[] = [];

before(async () => {
  // Port 0 lets the system choose a free port, which `open` then reads from the server.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  browser = await chromium.launch({ executablePath: findChromium() });
});

// No component may leave a warning on the console.
afterEach(() => assert.deepEqual(complaints.splice(0), []));

after(async () => {
  // There is no browser if its launch has failed. The server must still be closed, or the process
  // would stay alive.
  await browser?.close();
  server.close();
});

/**
 * Listens before it loads the page, so that complaints from the very start are caught. Each one
 * begins with the query, which tells which page it came from. The page is ready once its first
 * section is there.
 */
const open = async (query: string, width = 360): Promise<Page> => {
  const page = await browser.newPage({ viewport: { width, height: 740 }, locale: 'en-US' });
  page.on('pageerror', (error) => complaints.push(`${query}: ${error.message}`));
  page.on('console', (message) => {
    if (['error', 'warning'].includes(message.type())) complaints.push(`${query}: ${message.text()}`);
  });
  await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/gallery?${query}`);
  await page
    .getByTestId(/^section-/)
    .first()
    .waitFor();
  return page;
};

/** Controls for which a screen reader would say only their role, because they have no name. */
const namelessControls = async (page: Page): Promise<string[]> => (await page.locator('body').ariaSnapshot()).match(NAMELESS) ?? [];
/**
 * Matches lines of the snapshot in which no quoted name follows the role: '- button' and '- button
 * [disabled]' match, '- button "Next month"' doesn't. What follows a colon is content, not a name,
 * so '- textbox: 4.5' matches as well.
 */
const NAMELESS = /^\s*- (button|link|checkbox|radio|switch|slider|tab|textbox|searchbox|combobox)( \[[^\]]*\])*(:.*)?$/gm;

/** The focus returns once the dialog has faded away. */
const waitForFocus = (page: Page, id: string) =>
  page.waitForFunction((wanted) => document.activeElement?.getAttribute('data-testid') === wanted, id, { timeout: 5000 });

test('fits every section of the kit on a phone and in a wide window, by day and night, without warnings', async () => {
  // Two runs cover both widths, both programs and both colour schemes without trying each
  // combination.
  for (const [width, query] of [
    [360, 'program=scoutsTRV'],
    [1024, 'program=ascenda&night=1'],
  ] as const) {
    // Begins with a single section. The others are then opened through the buttons of the gallery,
    // whose titles are read from the page, so a new section is tested without a change here.
    const page = await open(`section=typography&${query}`, width);
    const titles = await page.getByTestId('sections').getByRole('button').allInnerTexts();
    for (const title of titles.filter((name) => name !== 'All' && !name.startsWith('Application:'))) {
      await page.getByTestId('sections').getByRole('button', { name: title, exact: true }).click();
      await page.getByRole('heading', { name: title, exact: true }).waitFor();
      // The width that the content takes up. If it is greater than that of the window, the page
      // scrolls sideways.
      const needed = await page.evaluate(() => document.documentElement.scrollWidth);
      assert.ok(needed <= width, `${title} needs ${needed} at ${width}`);
      assert.deepEqual(await namelessControls(page), [], title);
    }
    await page.close();
  }
});

test('picks a date by mouse and keyboard, and returns the focus to the field', async () => {
  const page = await open('section=fields');
  await page.getByTestId('date').click();
  // A leap day, which a picker with wrong month lengths would refuse or move.
  await page.getByTestId('dateTimePicker').fill('2024-02-29');
  await page.getByRole('button', { name: 'Ok' }).click();
  await page.getByText(/^Thu Feb 29 2024/).waitFor();
  await waitForFocus(page, 'date');
  // Enter reaches the field only because the focus has returned to it. The second date is then
  // chosen without the mouse, and confirmed with Enter instead of 'Ok'.
  await page.keyboard.press('Enter');
  await page.getByTestId('dateTimePicker').fill('2024-03-01');
  await page.keyboard.press('Enter');
  await page.getByText(/^Fri Mar 01 2024/).waitFor();

  // The field takes the time without a colon and reads it when the focus leaves: 0105 pm becomes
  // 13:05, and the day stays as it was.
  await page.getByTestId('typed-time').fill('0105 pm');
  await page.keyboard.press('Tab');
  await page.getByText(/Mon May 20 2024 13:05$/).waitFor();
  await page.close();
});

test('corrects one digit of a typed date, and takes no digit more', async () => {
  const page = await open('section=fields');
  const field = page.getByTestId('typed-date');
  await field.click();
  await page.keyboard.type('2/15/2026');
  // With 02/15/2026 in the field, Home and five steps to the right put the caret behind 02/15.
  // Backspace takes away the 5 and the 6 fills its place. The date is then complete, so the 7 must
  // be dropped and not push the other digits along.
  for (const key of ['Home', ...Array<string>(5).fill('ArrowRight'), 'Backspace', '6', '7']) await page.keyboard.press(key);
  assert.equal(await field.inputValue(), '02/16/2026');
  await page.keyboard.press('Tab');
  await page.getByText(/^Mon Feb 16 2026/).waitFor();
  await page.close();
});

test('changes the month of the calendar with labelled arrows', async () => {
  const page = await open('section=controls');
  await page.getByRole('button', { name: 'Show whole month' }).click();
  const next = page.getByRole('button', { name: 'Next month' });
  const title = page.getByRole('heading', { name: /^[A-Z][a-z]{2} \d{4}$/ });
  // Remembered instead of written out, so the test doesn't depend on the month that the gallery
  // shows.
  const before = await title.innerText();
  await next.press('Enter');
  // Waits for the old title to go. Otherwise, the check after 'Previous month' could find it
  // before anything has changed.
  await page.getByRole('heading', { name: before, exact: true }).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Previous month' }).press('Enter');
  await page.getByRole('heading', { name: before, exact: true }).waitFor();
  assert.deepEqual(await namelessControls(page), []);
  await page.close();
});

test('tells screen readers which day of the calendar is chosen', async () => {
  const page = await open('section=controls');
  // The 15th exists in each month and appears once, unlike the days at the edges that neighbouring
  // months may repeat.
  const name = /^[A-Z][a-z]{2} 15 /;
  // Finds the day only while it isn't chosen, so the test also fails if it was marked from the
  // start.
  await page.getByRole('button', { name, pressed: false }).click();
  await page.getByRole('button', { name, pressed: true }).waitFor();
  await page.close();
});

test('copies the text of the full-screen input to the field below', async () => {
  const page = await open('section=fields');
  await page.getByTestId('modal').click();
  // The field and the full-screen input share one test id. The role of the dialog tells them
  // apart.
  const entry = page.getByRole('dialog').getByTestId('modal');
  await entry.fill('Two tents');
  await entry.press('Enter');
  // Once the second match is gone, the id is unique again. Reading the value before that would
  // fail, because the locator would find two elements.
  await page.getByTestId('modal').nth(1).waitFor({ state: 'detached' });
  assert.equal(await page.getByTestId('modal').inputValue(), 'Two tents');
  await page.close();
});

test('keeps a popup on the screen, and returns the focus to its anchor', async () => {
  const page = await open('section=popups');
  // The anchors at both edges are the hard cases: a popup centred on them would stick out of the
  // 360 pixels.
  for (const name of ['Left', 'Middle', 'Right']) {
    await page.getByRole('button', { name }).first().click();
    const popup = page.getByText('This popup stays');
    await popup.waitFor();
    const box = await popup.boundingBox();
    assert.ok(box && box.x >= 0 && box.x + box.width <= 360, `${name} lies off the screen`);
    await page.keyboard.press('Escape');
    await popup.waitFor({ state: 'detached' });
    // The text must be that of the button that opened the popup, so focus on the page as a whole
    // doesn't pass.
    assert.equal(await page.evaluate(() => document.activeElement?.textContent), name);
  }
  await page.close();
});

test('selects rows with the keyboard alone', async () => {
  const page = await open('section=selection');
  const pancakes = page.getByRole('checkbox', { name: 'Pancakes' });
  await pancakes.focus();
  await page.keyboard.press('Enter');
  await assert.doesNotReject(page.getByRole('checkbox', { name: 'Pancakes', checked: true }).waitFor());
  // `press` focuses the row by itself, so no click is involved here either.
  await page.getByRole('radio', { name: 'Four' }).press('Enter');
  await page.getByRole('radio', { name: 'Four', checked: true }).waitFor();
  await page.close();
});

test('ticks, submits and undoes a requirement, and adds a comment with a photo', async () => {
  const page = await open('section=requirements');
  await page.getByRole('button', { name: /Started/ }).click();
  const leaf = page.getByRole('checkbox', { name: 'Requirement 1' });
  await leaf.press('Enter');
  await page.getByRole('checkbox', { name: 'Requirement 1', checked: true }).waitFor();
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByRole('button', { name: /Completed/ }).waitFor();
  await page.getByRole('button', { name: 'Undo' }).click();
  // Undo leads back to the state in which the requirement was opened, which the rest of the test
  // builds on.
  await page.getByRole('button', { name: /Started/ }).waitFor();

  const opener = page.getByRole('button', { name: 'Comments (2)' });
  await opener.click();
  // Only the top window has the role of a dialog: first the sheet, then the full-screen input above it.
  const sheet = page.getByRole('dialog');
  await sheet.getByLabel('Comment', { exact: true }).click();
  // `sheet` is looked up anew at each use and means the top dialog. When 'Add Photo' can't be
  // found in it, the full-screen input has taken its place.
  await sheet.getByText('Add Photo').waitFor({ state: 'detached' });
  const entry = page.getByRole('dialog').getByLabel('Comment', { exact: true });
  await entry.fill('Well done');
  await entry.press('Enter');
  // Waits from before the click, because the event could otherwise pass unseen. Awaiting it here
  // would block the test, as the click comes later.
  const chooser = page.waitForEvent('filechooser');
  await sheet.getByRole('button', { name: 'Add Photo' }).click();
  await (await chooser).setFiles(join(root, 'kit/assets/images/kiv-logo.png'));
  await sheet.getByLabel('Remove photo').waitFor();
  await sheet.getByRole('button', { name: 'Add Comment' }).click();
  // One more than the two at the start.
  await sheet.getByText('Comments (3)').waitFor();
  await sheet.getByText('Well done').waitFor();

  // A photo opens above the sheet. Escape closes only the photo, even if it is held down, and the focus returns to it.
  const photo = sheet.getByRole('button', { name: 'Open photo' }).first();
  await photo.press('Enter');
  await page.getByRole('button', { name: 'Close photo' }).waitFor();
  await page.keyboard.down('Escape');
  await page.getByRole('button', { name: 'Close photo' }).waitFor({ state: 'detached' });
  // A second `down` without an `up` counts as a repeat of a held key. The sheet must ignore it, or
  // one long press would close both windows.
  await page.keyboard.down('Escape');
  await page.keyboard.up('Escape');
  await sheet.getByText('Comments (3)').waitFor();
  assert.equal(await page.evaluate(() => document.activeElement?.getAttribute('aria-label')), 'Open photo');
  // A fresh press, after the key was let go, does close the sheet.
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Comments (3)' }).waitFor();
  assert.match((await page.evaluate(() => document.activeElement?.getAttribute('aria-label'))) ?? '', /Comments/);
  await page.close();
});
