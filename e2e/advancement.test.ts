/*
 * Drives the advancement screens as a signed-in user: comments and photos, badge tiles, the shared
 * picture, and how the history, requirements and comments behave when requests fail or the network
 * goes. The pages are found by role, label and test id, so a renamed control breaks a journey as
 * surely as a broken one. Where a failure is wanted, `control('faults', …)` is set just before the
 * action that should meet it, and `times: 1` lets the following attempt through. Waits for a
 * response, a download or a file chooser are created before the press that causes them, because an
 * event that has already fired can't be awaited.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import sharp from 'sharp';
import { eventually, installed, journey, press, signInFirstTime, type Journey } from './harness';

/**
 * Ends with the click on the tab and doesn't wait for the list behind it. The next locator of each
 * journey does that waiting, so a read that doesn't wait, such as `isVisible`, must not directly
 * follow this call.
 */
const openAdvancements = async ({ origin, page }: Journey, login: string): Promise<void> => {
  await signInFirstTime(page, origin, login);
  await page
    .getByRole('tab', { name: /advancements/i })
    .first()
    .click();
};

journey('draws a tick in the next frame, keeps it in a collapsed card, and returns a refused comment to its field', async (started) => {
  const { control, page } = started;
  await openAdvancements(started, 'rowan');
  await page.getByTestId('see-all-ranks-button').click();
  await page.getByRole('button', { name: /Beacon Scout/ }).click();
  const card = page.getByRole('button', { name: /^6/ }).first();
  await card.click();
  // On a screen that is wider than the window, focusing a control could scroll it sideways, and nothing would scroll it back.
  const widths = await page.evaluate(() =>
    Array.from(document.querySelectorAll('*'), (element) => (element.clientWidth === innerWidth ? element.scrollWidth : 0)),
  );
  // An element as wide as the window reports its `scrollWidth`, and the others report 0. In a
  // window of 412 pixels the maximum is 412 as long as none of the full-width elements has wider
  // content. One that holds 430 pixels of content would give 430.
  assert.equal(Math.max(...widths), 412);
  const box = page.getByRole('checkbox', { name: 'Requirement 6a.' });
  // The click and the reading both run inside the page. From the test, the round trip after a
  // click could take several frames and hide a slow tick. Here the attribute is read in the first
  // animation frame after the click, so a tick that is drawn later still reads as not checked.
  const drawn = await box.evaluate(
    (element) =>
      new Promise<string | null>((resolve) => {
        (element as HTMLElement).click();
        requestAnimationFrame(() => resolve(element.getAttribute('aria-checked')));
      }),
  );
  assert.equal(drawn, 'true');
  // Collapsing the card removes the checkbox from the document. The tick that shows after the next
  // click therefore can't come from the old element, but must have been kept outside it.
  await card.click();
  await box.waitFor({ state: 'detached' });
  await card.click();
  assert.equal(await box.getAttribute('aria-checked'), 'true');

  // The refusal is used up by the first press of 'Add Comment', so the second press further down,
  // with the same text, is accepted without clearing any fault.
  await control('faults', [
    {
      method: 'POST',
      path: '/comments/add$',
      status: 400,
      times: 1,
      body: { message: 'no', errorDesc: 'Please leave out phone numbers.' },
    },
  ]);
  const field = page.getByRole('textbox', { name: 'Comment' });
  await field.last().fill('Call me');
  await page.keyboard.press('Enter');
  await page.getByText('Add Comment').click();
  await page.getByText('Please leave out phone numbers.').waitFor();
  await page.getByRole('button', { name: /ok/i }).click();
  // `inputValue` reads once and doesn't wait for a certain text. The refused comment may come back
  // a moment after the dialog closes, hence the polling.
  await eventually(
    () => field.last().inputValue(),
    (text) => text === 'Call me',
  );
  await page.getByText('Add Comment').click();
  await page.getByText('Call me').first().waitFor();
  // The accepted comment has to leave the field, unlike the refused one. A draft that stayed could
  // be sent a second time by another press.
  await eventually(
    () => field.last().inputValue(),
    (text) => text === '',
  );
});

journey('explains why a photo was refused, keeps it, and sends it upright and without its place with the next attempt', async (started) => {
  const { calls, control, page } = started;
  await openAdvancements(started, 'rowan');
  await page.getByTestId('see-all-ranks-button').click();
  await page.getByRole('button', { name: /Beacon Scout/ }).click();
  await page.getByRole('button', { name: /^6/ }).first().click();
  await page
    .getByRole('button', { name: /^Comments/ })
    .first()
    .click();
  const sheet = page.getByRole('dialog');
  await sheet.getByLabel('Comment', { exact: true }).click();
  // While the field has the focus, 'Add Photo' isn't in the sheet. Enter ends the typing, which
  // brings the button back for the click below.
  await sheet.getByText('Add Photo').waitFor({ state: 'detached' });
  await sheet.getByLabel('Comment', { exact: true }).fill('By the river');
  await page.keyboard.press('Enter');
  // The chooser opens during the click, so the listener has to exist before it. The promise is
  // awaited only when the file is handed over.
  const chooser = page.waitForEvent('filechooser');
  await sheet.getByRole('button', { name: 'Add Photo' }).click();
  // In EXIF the position is stored as degrees, minutes and seconds, each a fraction: 51/1 30/1 0/1
  // is 51° 30′ 0″. The journey needs a photo that really has a position, or its absence at the end
  // would prove nothing.
  const place = { IFD3: { GPSLatitudeRef: 'N', GPSLatitude: '51/1 30/1 0/1' } };
  // The pixels are stored 60 wide and 40 high, and orientation 6 tells a viewer to turn them a
  // quarter clockwise. Upright, the picture is 40 wide and 60 high.
  const turned = sharp({ create: { width: 60, height: 40, channels: 3, background: 'red' } }).withMetadata({ orientation: 6 });
  await (await chooser).setFiles({ name: 'a.jpg', mimeType: 'image/jpeg', buffer: await turned.withExifMerge(place).jpeg().toBuffer() });
  await sheet.getByLabel('Remove photo').waitFor();

  const refusal = { message: 'no', errorDesc: 'Please leave out phone numbers.' };
  // This first attempt fails before any comment exists. The photo isn't chosen again afterwards,
  // so the later attempts depend on the sheet having kept it.
  await control('faults', [{ method: 'POST', path: '/comments/addFile$', status: 400, times: 1, body: refusal }]);
  await sheet.getByRole('button', { name: 'Add Comment' }).click();
  await sheet.getByText(refusal.errorDesc).waitFor();
  await sheet.getByRole('button', { name: 'Ok' }).click();

  // The service receives the comment, but not its photo. Users don't wait for the list to hear of it.
  await control('faults', [
    { method: 'PUT', path: '/files/', drop: true, times: 1 },
    { method: 'POST', path: '/comments$', delayMs: 3000, times: 1 },
  ]);
  // Two promises race: the answer to the list, held back for three seconds, and the dialog about
  // the failed upload. If the dialog waited for the list, 'list' would win and the assertion would
  // fail. The listener comes before the press so that no answer is missed.
  const list = page.waitForResponse(/\/comments$/).then(() => 'list');
  const failure = sheet.getByRole('button', { name: 'Ok' });
  await sheet.getByRole('button', { name: 'Add Comment' }).click();
  assert.equal(await Promise.race([list, failure.waitFor().then(() => 'failure')]), 'failure');
  await failure.click();
  await sheet.getByText('Comments (1)').waitFor();
  // The comment already exists now, without its photo. The count has to stay at 1 after this
  // press: the photo joins that comment, and no second one is made.
  await sheet.getByRole('button', { name: 'Add Comment' }).click();
  await sheet.getByRole('button', { name: 'Open photo' }).waitFor();
  await sheet.getByText('Comments (1)').waitFor();
  // The last PUT belongs to the final attempt, whether or not the dropped one is in the list too.
  // Its path is then fetched to examine the file as the service stored it.
  const [upload] = (await calls('PUT', /files/)).slice(-1);
  const { exif, format, height } = await sharp(await (await fetch(`${started.origin}${upload?.path}`)).arrayBuffer()).metadata();
  // Without EXIF there is no orientation left for a viewer to follow, so the pixels themselves
  // must have been turned. A height of 40 would mean that the tag was dropped and the photo now
  // lies on its side.
  assert.deepEqual({ exif, format, height }, { exif: undefined, format: 'jpeg', height: 60 });
});

journey(
  'shows the longest name of a merit badge on one line on the smallest phones',
  async (started) => {
    const { page } = started;
    await openAdvancements(started, 'rowan');
    await page.getByTestId('see-all-merit-badges-button').click();
    await page.getByPlaceholder('Search').fill('Entrepreneurship');
    const name = page.getByRole('button', { name: /^Entrepreneurship/ }).getByText('Entrepreneurship');
    // A range over the contents gives one rectangle for each line that the text occupies, so a
    // name that wraps once gives 2. The height of the element would be less certain, as it also
    // depends on padding and line height.
    const countLines = () =>
      name.evaluate((element) => {
        const text = document.createRange();
        text.selectNodeContents(element);
        return text.getClientRects().length;
      });
    // The search draws the tiles again. A tile that has just been replaced has no lines.
    assert.equal(await eventually(countLines, (lines) => lines > 0), 1);
  },
  { width: 320 },
);

journey('shares the summary of a year as a picture', async (started) => {
  const { page } = started;
  await openAdvancements(started, 'avery');
  await page.getByText('Show Trevana History').click();
  await page.getByText('2022 Achievements').click();
  await page.getByText('See Progress').click();
  const download = page.waitForEvent('download');
  await page.getByText('Share Progress').click();
  const picture = readFileSync(await (await download).path());
  // Byte 0 of a PNG isn't a letter, and bytes 1 to 3 spell the name of the format. Width and
  // height follow as big-endian numbers at 16 and 20, after 8 bytes of signature, 4 of length and
  // 4 of chunk type.
  assert.equal(picture.toString('latin1', 1, 4), 'PNG');
  assert.deepEqual([picture.readUInt32BE(16), picture.readUInt32BE(20)], [1920, 1920]);
});

journey('reads the history when another scout is chosen, and when the network returns', async ({ context, origin, page }) => {
  await signInFirstTime(page, origin, 'morgan');
  await page.getByTestId('Scouts-tab').click();
  await page.getByTestId('scout-203').click();
  await page
    .getByRole('tab', { name: /advancements/i })
    .last()
    .click();
  await page.getByText('Show Trevana History').click();
  const choose = async (scout: RegExp): Promise<void> => {
    await press(page, 'Switch scout');
    await press(page, scout);
  };
  await choose(/Quinn/);
  await page.getByRole('button', { name: /^Ember Scout/ }).waitFor();
  // Finley's history hasn't been opened in this journey before, so without a network the screen
  // has nothing to show but the notice.
  await context.setOffline(true);
  await choose(/Finley/);
  await page
    .getByText(/Connect to the internet/)
    .last()
    .waitFor();
  // Nothing is pressed after this. The empty history can replace the notice only if the screen
  // reads again by itself when the network returns.
  await context.setOffline(false);
  await page.getByText('There are no items to display').last().waitFor();
});

journey('takes comments on a new badge, and keeps its requirements on the screen when a refresh fails', async (started) => {
  const { control, page } = started;
  await openAdvancements(started, 'rowan');
  await page.getByTestId('see-all-merit-badges-button').click();
  await press(page, /^Archery/);
  await press(page, /start earning/i);
  await page.getByRole('textbox', { name: 'Comment' }).last().fill('I begin today');
  await page.getByText('Add Comment').click();
  await page.getByText('I begin today').first().waitFor();

  // The scout's list arrives after the failed request.
  await control('faults', [
    { method: 'GET', path: '/meritBadges/\\d+/requirements$', status: 500, times: 1 },
    { method: 'GET', path: '/youth/\\d+/meritBadges$', delayMs: 1000, times: 1 },
  ]);
  const list = page.waitForResponse(/\/youth\/\d+\/meritBadges$/);
  await press(page, 'Refresh');
  // `finished` waits for the whole body, and the pause lets the screen redraw. The late list must
  // remove neither the error nor the requirements. `isVisible` answers at once, so an earlier
  // check would pass before the list could do any harm.
  await (await list).finished();
  await page.waitForTimeout(300);
  assert.equal(await page.getByText('Unable to fetch merit badges Requirements.').isVisible(), true);
  assert.equal(await page.getByRole('button', { name: /^1.*Not started/ }).isVisible(), true);
});

journey('tells unread comments from none, and reads them once the network is back', async (started) => {
  const { context, control, page } = started;
  const failed = page.getByText(/^We couldn't load the comments/);
  await openAdvancements(started, 'rowan');
  // This has to come before the network goes, because the reload below can only be served from
  // what the browser has kept.
  await installed(page);
  await context.setOffline(true);
  await page.reload();
  await page
    .getByRole('tab', { name: /advancements/i })
    .first()
    .click();
  await page.getByTestId('see-all-ranks-button').click();
  await page.getByRole('button', { name: /^Beacon Scout/ }).click();
  await page.getByText(/^The comments aren't on this device yet/).waitFor();
  // A comment that the user is writing stays open during the new read.
  await control('faults', [{ method: 'POST', path: '/comments$', status: 500, delayMs: 1000, times: 1 }]);
  await page.getByRole('textbox', { name: 'Comment' }).click();
  const field = page.getByRole('dialog').getByRole('textbox');
  await field.fill('Thank you');
  await context.setOffline(false);
  await failed.waitFor();
  assert.equal(await field.inputValue(), 'Thank you');
  // Enter ends the writing, so that 'try again' can be pressed. The fault has been used up by
  // then, and this read succeeds.
  await page.keyboard.press('Enter');
  await press(page, /try again/i);
  await page.getByText('Great map work on Saturday!').waitFor();

  // The comments of the next two ranks can't be read, and the first failure arrives last.
  const failure = { method: 'POST', path: '/comments$', status: 500, times: 1 };
  // The first 'next' meets the slow fault and the second one the immediate fault. The failure of
  // the rank already left thus arrives while the following rank shows its own notice, and must not
  // clear it.
  await control('faults', [{ ...failure, delayMs: 1500 }, failure]);
  const request = page.waitForRequest(/\/comments$/);
  await press(page, 'next');
  // The response is kept as a promise and awaited only after the second rank shows its notice.
  // Awaiting it here would put the failures back in order.
  const late = (await request).response();
  await press(page, 'next');
  await failed.waitFor();
  await (await late)?.finished();
  await page.waitForTimeout(300);
  assert.equal(await failed.isVisible(), true);

  await press(page, 'go back');
  // A notice that shows for a moment could come and go unseen by a locator. The observer looks at
  // the page's text after each batch of added or removed nodes and reports a notice through
  // `console.error`.
  await page.evaluate(() =>
    new MutationObserver(() => {
      if (/load the comments|comments aren't/.test(document.body.textContent)) console.error('A notice without need');
    }).observe(document.body, { childList: true, subtree: true }),
  );
  const read = page.waitForResponse(/\/comments$/);
  await page.getByRole('button', { name: /^Ridge Scout/ }).click();
  await (await read).finished();
  await page.getByRole('textbox', { name: 'Comment' }).last().waitFor();
});
