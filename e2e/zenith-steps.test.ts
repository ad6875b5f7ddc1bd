/*
 * Walks scouts through the steps of a Zenith Application, mostly under trouble: lost answers, slow
 * reads, a second device or a change of user. The helpers at the top open a step and fill its
 * fields, and `createProject` plays the other device by calling the server directly. A typical
 * journey plants a fault, acts in the page, waits for the message that marks the end of the
 * action, and then compares the recorded requests. Those waits matter, because the next click or
 * count would otherwise run ahead of the app.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, headersOf, journey, press, signIn, signInFirstTime, switchUser, type Journey } from './harness';
import type { TestDevice } from '../app/platform/test-hook';

/**
 * Tells the compiler about a global of the page. It has no value in the test process, so it may be
 * used just inside functions passed to `page.evaluate`.
 */
declare const __trevanaDevice: TestDevice;

/**
 * `last()` takes the last match in document order. Without it, a second tab of the same name in
 * the document would make the click fail, as a locator must match a single element.
 */
const openStep = async (page: Page, name: RegExp): Promise<void> => {
  await page
    .getByRole('tab', { name: /advancements/i })
    .last()
    .click();
  await press(page, /^Zenith Application/);
  await press(page, name);
};

/**
 * The date isn't typed into the field itself: the click brings up a picker, which takes the date
 * as `2026-01-05` and hands it over on "ok".
 */
const pickDate = async (page: Page, label: string, date: string): Promise<void> => {
  await page.getByRole('textbox', { name: label }).last().click();
  await page.getByTestId('dateTimePicker').fill(date);
  await press(page, /^ok$/i);
};

/**
 * Leaves the field after filling it, so that whatever the form does on blur has happened before
 * the next step. `exact` is needed because names otherwise match as parts of longer ones.
 */
const fillProject = async (page: Page, label: string, text: string): Promise<void> => {
  const field = page.getByRole('textbox', { name: label, exact: true }).last();
  await field.fill(text);
  await field.blur();
};

journey(
  'creates a service project once, reports a failed save, and changes it later',
  async ({ calls, context, control, origin, page }) => {
    await signInFirstTime(page, origin, 'avery');
    await openStep(page, /Service Project/);
    const fill = (label: string, text: string) => fillProject(page, label, text);
    // A click waits until the step has finished sliding in. Typing doesn't.
    await page.getByRole('textbox', { name: 'Project Name*', exact: true }).last().click();
    // The form is longer than a phone's screen, so scrolling alone must reach its end.
    await page.mouse.move(206, 600);
    await page.mouse.wheel(0, 5000);
    // A box with `y` below 800 means that the wheel has brought the button up into view.
    // `boundingBox` gives null while there is nothing to measure, and the poll goes on.
    await eventually(
      () => page.getByRole('button', { name: 'Save Project' }).last().boundingBox(),
      (box) => box !== null && box.y < 800,
    );
    await fill('Project Name*', 'Benches for the library');
    // Just the name is filled in so far, so the form must list the hours as missing.
    await page.getByText('- Total Hours is required').waitFor();
    await fill('Total Hours*', '42');
    await fill('Specific group that benefited*', 'Readers');
    await fill('Start Date*', '02/01/2026');
    await fill('Finished Date*', '03/01/2026');
    await fill('Map Link*', 'https://maps.example/library');
    await context.setOffline(true);
    await press(page, 'Save Project');
    await page.getByText(/You are offline, so your project was not saved/).waitFor();
    await press(page, /^ok$|close/i);
    await context.setOffline(false);
    // Drops one save on its way out, with the browser online. The request doesn't reach the
    // server, so it adds nothing to the count of POSTs at the end.
    await page.route(/activities\/add$/, (route) => route.abort(), { times: 1 });
    await press(page, 'Save Project');
    await page.getByText('Save new activity failed!').waitFor();
    await press(page, /^ok$|close/i);
    // The read that follows the successful save takes 3 s, which leaves time to type 50 before its
    // answer, still with 42, arrives.
    await control('faults', [{ method: 'GET', path: 'activities/\\d+$', delayMs: 3000 }]);
    await press(page, 'Save Project');
    await page.getByText('Zenith Application updated successfully').waitFor();
    await press(page, /^ok$|close/i);

    // The answer to the first save must not replace what is typed before it arrives.
    await fill('Total Hours*', '50');
    await eventually(
      () => calls('GET', /activities\/\d+$/),
      ([read]) => read?.status === 200,
    );
    // The server has answered by now. The pause gives the form time to take in the answer, and so
    // to overwrite the 50 if it were going to.
    await page.waitForTimeout(500);
    await press(page, 'Save Project');
    await page.getByText('Zenith Application updated successfully').waitFor();
    const hours = await eventually(
      () => calls('PUT', /registeredParticipants$/),
      ({ length }) => length === 1,
    );
    // The second save must change the stored project: one PUT with the typed 50, and still a
    // single POST from the first save.
    assert.match(JSON.stringify(hours[0]?.body), /"activityValue":50/);
    assert.equal((await calls('POST', /activities\/add$/)).length, 1);
  },
);

/** Creates Avery's service project as another device would. Returns a function that changes its hours. */
const createProject = async (origin: string, calls: Journey['calls']) => {
  // Waits for a read by the page, whose headers the direct requests below reuse. The page must
  // therefore be signed in before this is called.
  const [read] = await eventually(
    () => calls('GET', /zenithApplication$/),
    ({ length }) => length > 0,
  );
  const headers = headersOf(read);
  // Without an `id`, `JSON.stringify` leaves the key out, as in the request that creates the
  // project. `changeHours` passes the id from the server's answer, so the existing value is
  // changed instead.
  const toYouth = (activityValue: number, id?: number) => ({
    userId: 203,
    activityValues: [{ id, activityValue, activityValueTypeId: 10 }],
  });
  const project = {
    activityTypeId: 5,
    name: 'Benches for the library',
    startDateTime: '2026-02-01T12:00:00Z',
    endDateTime: '2026-03-01T12:00:00Z',
    benefitGroup: 'Readers',
    location: 'https://maps.example/library',
    city: 'Linden',
    registeredYouths: [toYouth(42)],
  };
  const added = await fetch(`${origin}/esb/advancements/v2/activities/add`, { method: 'POST', headers, body: JSON.stringify(project) });
  const { activityId, activityYouths } = (await added.json()) as { activityId: number; activityYouths: number[] };
  // Keeps the ids and headers of the creation, so a caller can change the hours at any later
  // moment with just a number, such as `changeHours(60)`.
  return async (hours: number) => {
    const body = JSON.stringify([toYouth(hours, activityYouths[0])]);
    await fetch(`${origin}/esb/advancements/activities/${activityId}/registeredParticipants`, { method: 'PUT', headers, body });
  };
};

journey(
  'says that a service project could not be read, and fills in the untouched fields once it can',
  async ({ calls, context, control, origin, page }) => {
    await signInFirstTime(page, origin, 'avery');
    await createProject(origin, calls);
    await control('faults', [{ method: 'GET', path: 'activities/\\d+$', status: 500 }]);
    await openStep(page, /Service Project/);
    const failure = page.getByText('Error while getting service project activity');
    await failure.waitFor();
    await page.getByRole('textbox', { name: 'Project Name*', exact: true }).last().click();
    await fillProject(page, 'Project Name*', 'Tables for the library');
    await fillProject(page, 'City', 'Aston');
    // Filling the city and emptying it again makes it a touched field that happens to be empty.
    // The stored "Linden" must not return to it.
    await fillProject(page, 'City', '');

    await context.setOffline(true);
    // Waits until the page has noticed the loss of the network. Going back online sooner could
    // pass unseen, and then nothing would trigger the new read.
    await page.getByText('Offline Mode Activated').waitFor();
    await context.setOffline(false);
    await failure.waitFor({ state: 'detached' });
    const valueOf = (name: string) => page.getByRole('textbox', { name, exact: true }).last().inputValue();
    // The typed name stays, the untouched hours come from the server as 42, and the emptied city
    // stays empty.
    assert.deepEqual(await Promise.all(['Project Name*', 'Total Hours*', 'City'].map(valueOf)), ['Tables for the library', '42', '']);
    await press(page, 'Save Project');
    await page.getByText('Zenith Application updated successfully').waitFor();
  },
);

journey(
  'keeps the hours that another device has changed when a scout saves another field of the service project',
  async ({ calls, control, origin, page }) => {
    await signInFirstTime(page, origin, 'avery');
    const changeHours = await createProject(origin, calls);
    await openStep(page, /Service Project/);
    const hours = page.getByRole('textbox', { name: 'Total Hours*', exact: true }).last();
    const saveCity = async (city: string) => {
      await page.getByRole('textbox', { name: 'City', exact: true }).last().click();
      await fillProject(page, 'City', city);
      await press(page, 'Save Project');
      await page.getByText('Zenith Application updated successfully').waitFor();
      await press(page, /^ok$|close/i);
      assert.equal(await hours.inputValue(), '60');
    };
    // The form has to show 42 before the other device changes it. Otherwise it could load 60 from
    // the start, and the journey would prove nothing.
    await eventually(
      () => hours.inputValue(),
      (shown) => shown === '42',
    );
    await changeHours(60);
    // The form still holds the old 42 when the city is saved. `saveCity` checks that it shows 60
    // afterwards.
    await saveCity('Aston');

    // Without an answer, the form's own fields are sent.
    await control('faults', [{ method: 'GET', path: 'activities/\\d+$', status: 500 }]);
    await saveCity('Linden');
    // The first PUT is the one sent by `changeHours`, so `slice(1)` leaves the two saves of the
    // form. Both must send 60, the second one although the read before it fails.
    const sent = (await calls('PUT', /registeredParticipants$/)).slice(1).map(({ body }) => JSON.stringify(body));
    assert.deepEqual(
      sent.map((body) => /"activityValue":(\d+)/.exec(body)?.[1]),
      ['60', '60'],
    );
  },
);

journey(
  'keeps the error of a failed save on an open step when the network returns, and reads the application at once and on the way back',
  async ({ calls, context, control, origin, page }) => {
    await signInFirstTime(page, origin, 'avery');
    await openStep(page, /Conference/);
    await pickDate(page, 'Date Conference was held', '2026-01-05');
    await control('faults', [{ method: 'PUT', path: 'zenithApplication$', status: 500 }]);
    await press(page, 'Save Date');
    const failure = page.getByText('Unable to update zenith application, please try again later.').last();
    await failure.waitFor();
    // Counts the reads so far. The checks below compare with `before`, so it doesn't matter how
    // many reads it took to get here.
    const reads = async () => (await calls('GET', /zenithApplication$/)).length;
    const before = await reads();
    await context.setOffline(true);
    await page.getByText('Offline Mode Activated').waitFor();
    await context.setOffline(false);
    await page.getByText('Offline Mode Activated').waitFor({ state: 'detached' });
    // Leaves time for anything that the network could trigger.
    await page.waitForTimeout(1000);
    assert.ok(await failure.isVisible());
    // The return of the network causes exactly one read, and that read must not clear the error of
    // the failed save. Going back to the previous screen adds the second.
    assert.equal(await reads(), before + 1);
    await press(page, 'go back');
    await eventually(reads, (count) => count === before + 2);
  },
);

journey(
  'saves a manually added position once although the first answer was lost, and counts it once it is selected',
  async ({ context, origin, page }) => {
    await signInFirstTime(page, origin, 'avery');
    await openStep(page, /^.*Leadership/);
    await press(page, 'View Or Add Positions');
    const pick = async (position: string) => {
      await press(page, /^Position Name/);
      await page.getByText(position).last().click();
    };
    const save = async () => {
      await press(page, 'Save');
      await page.getByText('Zenith Application updated successfully').waitFor();
      await press(page, /^ok$|close/i);
    };
    // Scribe and Quartermaster are both entered through these steps or changed by `pick`, and
    // `save` closes its message so that it can't be mistaken for that of a later save.
    const add = async (position: string) => {
      await press(page, 'Add Position Manually');
      await pick(position);
      await pickDate(page, 'Start Date', '2026-01-05');
      await save();
    };
    await add('Scribe');
    await press(page, 'view');
    await pick('Quartermaster');
    // Lets the server store the change but hides its answer: the PUT is really sent, then the
    // network goes down and the page sees a failure. Other methods pass through, and the route
    // removes itself so that the repeated save isn't caught.
    await page.route(/zenithApplication$/, async (route) => {
      if (route.request().method() !== 'PUT') return route.fallback();
      await route.fetch();
      await context.setOffline(true);
      await route.abort();
      return page.unroute(/zenithApplication$/);
    });
    await press(page, 'Save');
    await page.getByText('Your changes were not saved.').waitFor();
    await press(page, /^ok$|close/i);
    await page.getByText('Offline Mode Activated').waitFor();
    // Starts listening before the network returns, since the read could otherwise be answered
    // before anyone waits for it.
    const read = page.waitForResponse(/zenithApplication$/);
    await context.setOffline(false);
    await read;
    // Leaves time for the answer to reach the form.
    await page.waitForTimeout(500);
    await save();
    // Doubles as the check for a single entry: had the repeated save added a second Quartermaster,
    // this locator would match two checkboxes and the click would fail.
    await page.getByRole('checkbox', { name: 'Quartermaster' }).click();
    await add('Scribe');
    await page.getByRole('checkbox', { name: 'Scribe' }).waitFor();
    await save();
    await page.getByText('Quartermaster').last().waitFor();
  },
);

const upload = async (page: Page, name: string, mimeType: string): Promise<void> => {
  // The promise is created before the button is pressed and awaited after it. Awaiting it here
  // would block for good, and creating it later could miss the event.
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Upload PDF File');
  await (await chooser).setFiles({ name, mimeType, buffer: Buffer.from('%PDF-1.4') });
};

journey('uploads, shows and deletes a life statement as a PDF, and refuses other files', async ({ calls, origin, page }) => {
  await signInFirstTime(page, origin, 'avery');
  await openStep(page, /Ambitions and Life Purpose/);
  // The content is the same PDF header as in the accepted file, so the refusal rests on the name
  // or the type. No upload request may have been sent.
  await upload(page, 'statement.txt', 'text/plain');
  await page.getByText(/Only PDF files can be uploaded/).waitFor();
  assert.deepEqual(await calls('POST', /artifactsUpload/), []);
  await press(page, /^ok$|close/i);
  await upload(page, 'statement.pdf', 'application/pdf');
  await page.getByText('Zenith Application updated successfully').waitFor();
  await press(page, /^ok$|close/i);
  await page.getByText('PDF File has been uploaded').waitFor();
  await press(page, 'view');
  await page.getByTitle('Ambitions and Life Purpose').waitFor();
  await press(page, /go back/i);
  // The first "delete" just raises the question, and the second one confirms it. The upload button
  // must come back at the end.
  await press(page, /^delete$/i);
  await page.getByText(/Are you sure you want to Delete/).waitFor();
  await press(page, /^delete$/i);
  await page.getByText('Zenith Application updated successfully').waitFor();
  await press(page, /^ok$|close/i);
  await page.getByRole('button', { name: 'Upload PDF File' }).waitFor();
});

journey(
  'saves a slow upload for its scout after another has signed in, and reports a failure only to that scout, until it is read',
  async ({ calls, control, origin, page }) => {
    // Holds the upload's answer back for 7 s, so that the scout has left before it comes. `answer`
    // adds to the fault: `{ status: 500 }` makes the upload fail, and `{}` leaves it slow but
    // successful.
    const handInAndLeave = async (answer: object) => {
      await openStep(page, /Ambitions and Life Purpose/);
      await control('faults', [{ method: 'POST', path: 'artifactsUpload', delayMs: 7000, ...answer }]);
      await upload(page, 'statement.pdf', 'application/pdf');
      await switchUser(page);
    };
    const uploads = () => calls('POST', /artifactsUpload/);
    const notSaved = page.getByText("This wasn't saved");

    await signInFirstTime(page, origin, 'avery');
    await handInAndLeave({ status: 500 });
    await press(page, /other account/i);
    await signIn(page, 'toby');
    await page.getByText('Toby Lark').first().waitFor();
    await eventually(uploads, ({ length }) => length === 1);
    // Leaves time for anything that the answer could trigger.
    await page.waitForTimeout(1000);
    // The failed upload was Avery's, so Toby must not see a message about it.
    assert.equal(await notSaved.count(), 0);
    await switchUser(page);
    // The first pass reloads the page without closing the message, and the second must find it
    // again. It is then closed, and by the end of the journey it must not have come back.
    for (const again of [true, false]) {
      await page.getByTestId('user-203').click();
      await notSaved.waitFor();
      await page.getByText('Ambitions and Life Purpose').last().waitFor();
      if (again) await page.reload();
    }
    await press(page, 'Close');

    await handInAndLeave({});
    await page.getByTestId('user-207').click();
    // Toby is the current user when the late upload ends. The save must still go to scout 203 and
    // carry the authorization of Avery's second upload, found at index 1.
    const [saved] = await eventually(
      () => calls('PUT', /zenithApplication$/),
      ({ length }) => length === 1,
    );
    assert.match(saved?.path ?? '', /\/203\//);
    assert.equal(saved?.headers.authorization, (await uploads())[1]?.headers.authorization);
    await switchUser(page);
    await page.getByTestId('user-203').click();
    await openStep(page, /Ambitions and Life Purpose/);
    await page.getByText('PDF File has been uploaded').waitFor();
    assert.equal(await notSaved.count(), 0);
  },
);

journey('shows a life statement as soon as it arrives, if its scout is back before that', async ({ control, origin, page }) => {
  await signInFirstTime(page, origin, 'avery');
  await openStep(page, /Ambitions and Life Purpose/);
  await control('faults', [{ method: 'POST', path: 'artifactsUpload', delayMs: 5000 }]);
  await upload(page, 'statement.pdf', 'application/pdf');
  await switchUser(page);
  await page.getByTestId('user-203').click();
  await openStep(page, /Ambitions and Life Purpose/);
  // The button shows that the upload is still under way when the scout is back. The text after it
  // has to appear with no further action on the page.
  await page.getByRole('button', { name: 'Upload PDF File' }).waitFor();
  await page.getByText('PDF File has been uploaded').waitFor();
});

journey(
  'shows long labels in full on a small phone, on buttons, in empty fields and above filled ones',
  async ({ origin, page }) => {
    await signInFirstTime(page, origin, 'avery');
    await openStep(page, /^.*Leadership/);
    // Measures the text itself through a range and compares it with the element around it, since
    // cut-off text is wider than its frame. One pixel of tolerance allows for rounding, and
    // `scrollWidth` catches content that overflows the element.
    const isWhole = (text: string) =>
      page
        .getByText(text, { exact: true })
        .last()
        .evaluate((element) => {
          const line = document.createRange();
          line.selectNodeContents(element);
          const [shown, frame] = [line.getBoundingClientRect(), element.getBoundingClientRect()];
          return shown.width <= frame.width + 1 && element.scrollWidth <= element.clientWidth;
        });
    assert.ok(await isWhole('View Or Add Positions'));
    await press(page, 'go back');
    await press(page, 'generate application');
    await page.getByRole('textbox', { name: 'Date joined a Halden Scout team' }).waitFor();
    // The first label is inside its empty field, the second one above a date.
    for (const label of ['Date joined a Halden Scout team', 'Date of First Rung Scout board of review']) {
      assert.ok(await isWhole(label), label);
      // A computed padding such as `34px` is parsed to 34. More than 30 leaves the label room
      // above the text of the field.
      const field = await page
        .getByRole('textbox', { name: label })
        .evaluate((element) => parseFloat(getComputedStyle(element).paddingTop));
      assert.ok(field > 30, `the text of "${label}" lies ${field} below its edge`);
    }
  },
  { width: 320 },
);

journey("asks before the browser's Back button drops a form, in the same cases as the arrow", async ({ origin, page }) => {
  await signInFirstTime(page, origin, 'avery');
  await openStep(page, /Ambitions and Life Purpose/);
  const title = page.getByRole('textbox', { name: 'Statement Title' });
  const question = page.getByText('The changes were not saved');
  // Opens the screen through the page's device hook instead of a tap. The `never` casts get the
  // name and the missing parameters past the type checker.
  const openStatement = () => page.evaluate(() => __trevanaDevice.open?.('WriteStatement' as never, undefined as never));
  await openStatement();
  await title.waitFor();
  // The form is still empty, so Back must leave it without a question.
  await page.goBack();
  await title.waitFor({ state: 'detached' });

  await openStatement();
  await title.fill('My plans');
  await page.goBack();
  await question.waitFor();
  // A second Back while the question is open must neither drop the form nor close the question.
  await page.goBack();
  await question.waitFor();
  await press(page, 'Save');
  await page.getByText('Zenith Application updated successfully').waitFor();
  await press(page, /^ok$/i);
  await page.getByText('My plans').waitFor();

  await page.goBack();
  await press(page, 'generate application');
  const signature = page.getByRole('textbox', { name: 'Sign using your full name' });
  await signature.fill('Avery');
  await page.getByTestId('select-modal-userState').click();
  await page.getByRole('dialog').waitFor();
  // The second event is the repetition of a key that is held down.
  await page.keyboard.down('Escape');
  await page.keyboard.down('Escape');
  await page.keyboard.up('Escape');
  // Neither the key press nor its repetition may reach the form behind the list and start its
  // discard question.
  assert.equal(await page.getByText('Discard Updates').count(), 0, 'Escape only closes the list');
  // "Cancel" has to keep the form with its signature, and just "Discard Updates" on the next try
  // may remove it.
  await page.goBack();
  await press(page, 'Cancel');
  assert.equal(await signature.inputValue(), 'Avery');
  await page.goBack();
  await press(page, 'Discard Updates');
  await signature.waitFor({ state: 'detached' });
  await page.getByText('steps completed out of 7').last().waitFor();
});
