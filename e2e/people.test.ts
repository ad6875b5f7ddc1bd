/*
 * Drives the application in a browser through connecting to a scout, editing a profile and
 * replacing a photo. The journeys act on the page, then compare the requests that the test service
 * recorded with what the page shows. A fault that a step has to meet, such as a slow or refused
 * answer, is registered through `control` beforehand; set after the click, it could come too late
 * for the request.
 */
import assert from 'node:assert/strict';
import { eventually, headersOf, journey, press, signInFirstTime, type Journey } from './harness';

const signIn = async ({ page, origin }: Journey, name: string): Promise<void> => {
  await signInFirstTime(page, origin, name);
  await page.getByTestId('Scouts-tab').click();
};

/**
 * Fixes the browser's time zone, so that dates don't depend on the machine that runs the journey.
 */
const journeyIn = (name: string, timezoneId: string, steps: (journey: Journey) => Promise<void>) => journey(name, steps, { timezoneId });

// Honolulu is ten hours behind UTC and Kiritimati fourteen ahead. A birthday read as midnight UTC
// falls on the day before in the first, and local midnight turned into UTC does so in the second,
// so the two zones catch both mistakes.
for (const zone of ['Pacific/Honolulu', 'Pacific/Kiritimati']) {
  journeyIn(`searches for a scout by the exact birthday when the parent is in ${zone}`, zone, async (started) => {
    const { page, calls } = started;
    await signIn(started, 'noor');
    await press(page, 'Add Parent Connection');
    const { members } = (await started.control('state')) as { members: Record<string, { dateOfBirth: string }> };
    const birthday = members['201']?.dateOfBirth ?? '';
    const [year, month, day] = birthday.split('-');
    // The form takes month, day and year without separators, while the stored date has the year
    // first: 2011-03-09 is typed as 03092011.
    const details = { firstName: 'Juniper', lastName: 'Vale', memberId: '1200201', dateOfBirth: `${month}${day}${year}` };
    for (const [field, text] of Object.entries(details)) {
      await page.getByTestId(`search-${field}`).click();
      await page.keyboard.type(text);
    }
    await page.getByTestId('search-submit').click();
    await press(page, 'CONNECT');
    await page.getByText('Almost There!').waitFor();
    const [search] = await calls('POST', /trvYouthSearch$/);
    const [request] = await calls('POST', /connectToScout$/);
    // The typed digits have to leave the page in the stored form again, in the search and in the
    // request to connect.
    assert.equal((search?.body as { dateOfBirth: string }).dateOfBirth, birthday);
    assert.equal((request?.body as { scouts: { dateOfBirth: string }[] }).scouts[0]?.dateOfBirth, birthday);
  });
}

journeyIn("opens a scout's second unit, then saves the parent's own profile and not the scout's", 'America/Chicago', async (started) => {
  const { page, calls, control, origin } = started;
  await signIn(started, 'morgan');
  await press(page, 'Troop 7');
  await page.getByText('Quinn - Troop 7').waitFor();

  await page.getByTestId('Account-tab').click();
  // The scout's screen stays in the page, with a hidden button of the same name.
  await page.getByText("Morgan's Account").waitFor();
  const edit = page.getByTestId('edit-profile').filter({ visible: true });
  // The parent has moved, and entered the new address on another device.
  const [read] = await calls('GET', /\/102\/personprofile/);
  // Borrows the headers of a read that the page made, so that this request goes out as the same
  // parent's.
  const headers = headersOf(read);
  const body = JSON.stringify({ address1: '9 Harbor Road', state: 'OR' });
  assert.ok((await fetch(`${origin}/esb/advancements/users/102`, { method: 'PUT', headers, body })).ok);
  // The slow read leaves a second in which the nickname can be typed. When the new address then
  // arrives, it has to show up without undoing the typing.
  await control('faults', [{ method: 'GET', path: '/102/personprofile', delayMs: 1000 }]);
  await edit.click();
  const nickname = page.getByPlaceholder('Nickname').last();
  await nickname.fill('Mo');
  await page.getByText('Oregon').waitFor();
  await page.getByTestId('profile-save').click();
  await press(page, 'Done');
  // The first PUT is the one sent above by `fetch`; the second comes from the form.
  const [, saved] = await eventually(
    () => calls('PUT', /\/users\/\d+$/),
    ({ length }) => length === 2,
  );
  assert.match(saved?.path ?? '', /\/102$/);
  const { address1, nickName, state } = saved?.body as Record<string, string>;
  // An old address here would mean that saving the nickname had overwritten the change from the
  // other device.
  assert.deepEqual({ address1, nickName, state }, { address1: '9 Harbor Road', nickName: 'Mo', state: 'OR' });

  // Waits for a read later than the save, so that the form is reopened after the service has been
  // asked again.
  await eventually(
    () => calls('GET', /\/102\/personprofile/),
    (reads) => reads.some(({ at }) => at > (saved?.at ?? 0)),
  );
  await edit.click();
  await eventually(
    () => page.getByPlaceholder('Nickname').last().inputValue(),
    (shown) => shown === 'Mo',
  );
});

journeyIn('shows a new photo at once, and keeps the old one when the new one is refused', 'America/Chicago', async (started) => {
  const { page, calls, control } = started;
  await signIn(started, 'robin');
  await press(page, 'Troop 45');
  const choose = async () => {
    await press(page, 'Change photo');
    // Listens before the click that opens the chooser, since an event that fires before the wait
    // begins is lost.
    const chooser = page.waitForEvent('filechooser');
    await press(page, /photo library/i);
    await (await chooser).setFiles('kit/assets/images/status-variants/rectangle-caution.png');
  };
  // Only pictures that were chosen on this device have such an address.
  const shownPhotos = () =>
    page
      .locator('img:visible')
      .evaluateAll((images) =>
        images.map((image) => (image as unknown as { src: string }).src).filter((address) => /^(blob|data):/.test(address)),
      );

  assert.deepEqual(await shownPhotos(), []);
  await choose();
  // Keeps the address for the last check: after the refused upload the very same picture must be
  // shown, not just any chosen one.
  const [photo] = await eventually(shownPhotos, ({ length }) => length === 1);
  const [upload] = await calls('PUT', /^\/files\//);
  assert.equal(upload?.status, 200);

  await control('faults', [{ method: 'PUT', path: '^/files/', status: 403 }]);
  await choose();
  await page.getByText('Error updating profile picture').waitFor();
  await press(page, 'Close');
  assert.deepEqual(await shownPhotos(), [photo]);
});
