/*
 * Walks through the Zenith application in a real browser, from sign-in to the stored record and
 * the finished PDF. The three journeys cover a failed offline save that is finished on a second
 * device, entries from two devices that must be merged, and a parent masquerade that ends while
 * the form is open. The helpers at the top do the shared navigation and typing. The sample values
 * serve both as input and as the text that the PDF must contain.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, headersOf, journey, press, signInFirstTime } from './harness';
import { extractText, readPdf } from './pdf-text';

/**
 * The wait for the step count means that callers start only once the application page is shown.
 * `last()` picks one element where several match, because Playwright refuses to click an ambiguous
 * locator.
 */
const openPath = async (page: Page): Promise<void> => {
  await page
    .getByRole('tab', { name: /advancements/i })
    .last()
    .click();
  await press(page, /^Zenith Application/);
  await page.getByText('steps completed out of 7').last().waitFor();
};

const openTeacher = async (page: Page): Promise<void> => {
  await press(page, /Scout Spirit/);
  await press(page, /^Educational/);
};

/**
 * Keys are the accessible names of the text boxes. `exact` matters: without it, 'City' would also
 * match 'Unit City'. An empty string clears the box.
 */
const fill = async (page: Page, values: Record<string, string>): Promise<void> => {
  for (const [label, value] of Object.entries(values)) await page.getByRole('textbox', { name: label, exact: true }).last().fill(value);
};

const teacher = {
  'Full Name *': 'Inés Peña-Łukasz',
  'Street Address': '3 Çiçek Way',
  City: 'Linden',
  State: 'CA',
  'Zip Code': '90210-1234',
  Telephone: '555-010-9999',
  Email: 'ines@example.org',
};
/**
 * Shares labels such as 'City' with the teacher but holds other values, so 'Linden' and 'São
 * Bento' must both turn up in the PDF.
 */
const applicant = {
  "Applicant's Full Legal Name": 'Avery Núñez-Åström',
  'Street Address': '8 Rue de l’Étang',
  City: 'São Bento',
  Telephone: '5550104711',
  'Unit City': 'Ōtsu',
};

journey(
  'finishes an application on a second device, and puts everything that was entered into the document',
  async ({ context, origin, otherDevice, page }) => {
    await signInFirstTime(page, origin, 'avery');
    await openPath(page);
    await openTeacher(page);
    await fill(page, teacher);
    // Each change of connection is followed by a wait for the notice, so that the app has noticed
    // it before save is pressed.
    await context.setOffline(true);
    await page.getByText('Offline Mode Activated').waitFor();
    await press(page, /^save$/i);
    await page.getByText('Your changes were not saved.').waitFor();
    await press(page, /^ok$/i);
    await context.setOffline(false);
    await page.getByText('Offline Mode Activated').waitFor({ state: 'detached' });
    // Nothing is typed again after the refused save, so this one succeeds only with entries that
    // the form has kept.
    await press(page, /^save$/i);
    await page.getByText('Zenith Application updated successfully').waitFor();

    const other = await otherDevice();
    await signInFirstTime(other, origin, 'avery');
    await openPath(other);
    await openTeacher(other);
    const name = other.getByRole('textbox', { name: 'Full Name *' }).last();
    // Polls, because a visible text box doesn't prove that the saved name has arrived in it.
    await eventually(
      () => name.inputValue(),
      (shown) => shown === teacher['Full Name *'],
    );

    // Going back twice undoes the two presses of `openTeacher`.
    await press(other, 'go back');
    await press(other, 'go back');
    await press(other, 'generate application');
    await fill(other, applicant);
    await press(other, /^accept$/i);
    await other.getByText('Please sign form before submission').waitFor();
    await press(other, /^ok$/i);
    await fill(other, { 'Sign using your full name': 'A. Núñez-Åström' });
    await press(other, /^accept$/i);
    await press(other, /view form/i);

    const frame = other.locator('iframe[title="Zenith Application PDF"]');
    // Runs inside the page, where the frame's source can be fetched. Only serializable values can
    // leave `evaluate`, so the bytes travel as base64; one character per byte keeps the codes
    // within the 0 to 255 that `btoa` accepts.
    const encoded = await frame.evaluate(async (element) => {
      const bytes = new Uint8Array(await (await fetch((element as HTMLIFrameElement).src)).arrayBuffer());
      return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
    });
    const document = Buffer.from(encoded, 'base64');
    // Both readers must find each value. Collapsing white space lets 'São Bento' match even if the
    // extracted text breaks the line between the words.
    for (const text of [readPdf(document), extractText(document).replace(/\s+/g, ' ')]) {
      for (const value of [...Object.values(teacher), ...Object.values(applicant), 'A. Núñez-Åström']) {
        assert.ok(text.includes(value), `${value} is missing in: ${text}`);
      }
    }
  },
);

journey(
  'never signs over newer entries from another device, nor over what the scout has typed',
  async ({ calls, context, control, origin, page }) => {
    await signInFirstTime(page, origin, 'avery');
    // The app's own first successful read supplies the path and headers with which the test then
    // acts as another device.
    const [read] = await eventually(
      () => calls('GET', /zenithApplication$/),
      ([first]) => first?.status === 200,
    );
    // Reads the record, lays the given entries over it and writes it back whole, so entries that
    // aren't named stay. The request leaves from the test process, so it works while the page is
    // offline.
    const enterElsewhere = async (applicantInformation: object) => {
      const url = `${origin}${read?.path}`;
      const headers = headersOf(read);
      const saved = (await (await fetch(url, { headers })).json()) as { applicantInformation: object };
      const body = JSON.stringify({ ...saved, applicantInformation: { ...saved.applicantInformation, ...applicantInformation } });
      assert.ok((await fetch(url, { method: 'PUT', headers, body })).ok);
    };
    const city = page.getByRole('textbox', { name: 'City', exact: true }).last();

    await enterElsewhere({ userCity: 'Linden' });
    await control('faults', [{ method: 'GET', path: 'zenithApplication$', delayMs: 3000 }]);
    await openPath(page);
    await press(page, 'generate application');
    // Reads once without polling, so the newer city must already be there when the text box
    // appears, despite the delay of three seconds.
    assert.equal(await city.inputValue(), 'Linden');

    await fill(page, { "Applicant's Full Legal Name": 'Avery Núñez', Telephone: '', 'Sign using your full name': 'A. Núñez' });
    await context.setOffline(true);
    await page.getByText('Offline Mode Activated').waitFor();
    // The name and telephone clash with what the scout has typed; the city and the date don't.
    await enterElsewhere({ fullName: 'Avery', userCity: 'Aston', userPhone: '5550104711', scoutTRVStartDate: '2020-03-04' });
    await context.setOffline(false);
    await eventually(
      () => city.inputValue(),
      (shown) => shown === 'Aston',
    );

    // This device doesn't read these entries before the scout signs.
    await enterElsewhere({ userAddress: '8 Canal Street' });
    await press(page, /^accept$/i);
    // The writes of `enterElsewhere` carry no signature, so the filter leaves them out.
    const [signed] = await eventually(
      async () => (await calls('PUT', /zenithApplication$/)).filter(({ body }) => JSON.stringify(body).includes('A. Núñez')),
      ({ length }) => length === 1,
    );
    const { applicantInformation } = signed?.body as { applicantInformation: Record<string, unknown> };
    const { fullName, userAddress, userCity, userPhone, scoutTRVStartDate, haldenScoutStartDate } = applicantInformation;
    // The typed name beats 'Avery' and the cleared telephone beats '5550104711', while the
    // untouched fields take the other device's entries. The last date, which no step enters, must
    // be null.
    assert.deepEqual(
      [fullName, userAddress, userCity, userPhone, scoutTRVStartDate, haldenScoutStartDate],
      ['Avery Núñez', '8 Canal Street', 'Aston', '', '2020-03-04', null],
    );
  },
);

journey('creates an application only for the child when acting as the parent ends while it is open', async ({ calls, origin, page }) => {
  await signInFirstTime(page, origin, 'sam');
  await page.getByTestId('Account-tab').click();
  await page.getByTestId('open-settings').click();
  await press(page, 'Masquerade Account');
  await page.getByRole('textbox').first().fill('102');
  await press(page, /submit/i);
  await page.getByTestId('Scouts-tab').click();
  await page.getByTestId('scout-204').click();
  await openPath(page);
  await page.getByTestId('Account-tab').click();
  await press(page, 'Disengage Masquerade');
  // Takes the youth's id from each path, so `youth/204` gives '204'.
  const asked = async (method: string) =>
    (await calls(method, /zenithApplication$/)).filter(({ status }) => status > 0).map(({ path }) => /youth\/(\d+)/.exec(path)?.[1]);
  await page.getByRole('button', { name: 'Disengage Masquerade' }).waitFor({ state: 'detached' });
  // Leaves time for anything that the answer could trigger.
  await page.waitForTimeout(1000);
  // The set allows repeated requests for 204, but a request for another id, or none at all, fails.
  assert.deepEqual([...new Set(await asked('POST'))], ['204']);
});
