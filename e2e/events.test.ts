/*
 * Checks answers to invitations, catching up on a missed meeting, and attendance, each with and
 * without a network. The seed is rewritten so that one event falls today and one yesterday, and
 * `control('reset', …)` loads it before the sign-in reads it. Each journey uses one time zone both
 * for the browser and for these dates, since "today" would otherwise differ between the two for
 * part of the day. The saved bodies are then read back through `calls`.
 */
import assert from 'node:assert/strict';
import { eventSeed } from '../dev-services/seed/events';
import { memberSeed } from '../dev-services/seed/members';
import { eventually, journey, press, signInFirstTime, type Call } from './harness';

const INVITEES = /\/events\/7004\/invitees$/;

/** The date in a time zone, `offset` days from now. */
const dayIn = (timeZone: string, offset = 0): string =>
  new Intl.DateTimeFormat('en-CA', { timeZone }).format(Date.now() + offset * 86_400_000);

/** Two of the seed's events, moved to the days that the tests need. The other events are left out. */
const eventsAt = (today: string, yesterday: string) =>
  eventSeed()
    .filter(({ id }) => id === 7001 || id === 7004)
    .map((event) =>
      event.id === 7004
        ? { ...event, startDate: `${today}T00:00:00`, endDate: `${today}T23:59:59` }
        : { ...event, startDate: `${yesterday}T17:00:00`, endDate: `${yesterday}T18:00:00`, invitees: [...event.invitees, ...missed(202)] },
    );

/**
 * Makes invitees who accepted but didn't come, and whose advancement is still open, which is what
 * catching up needs. `eventsAt` stands above this constant but is first called when a journey
 * runs, after the module has been set up.
 */
const missed = (...ids: number[]) =>
  ids.map((userId) => ({ userId, attended: false, rsvp: true, rsvpCode: 'accepted', isAdvancementUpdated: false }));

/**
 * Ten hours behind UTC: at 05:00 UTC on 2 May it is still 1 May here, so `dayIn(WEST, -1)` gives
 * 30 April. `EAST` below is fourteen hours ahead, so the two journeys always run on different
 * dates.
 */
const WEST = 'Pacific/Honolulu';
journey(
  'lets a parent answer for each child, shows the answers offline, and records the meeting that each child catches up on',
  async ({ calls, context, control, origin, page }) => {
    const yesterday = dayIn(WEST, -1);
    await control('reset', { seed: { events: eventsAt(dayIn(WEST), yesterday) } });
    await signInFirstTime(page, origin, 'robin');
    const answer = async (member: string, code: string) => {
      await page.getByRole('button', { name: `${member}: ` }).click();
      await page.getByRole('menuitem', { name: code }).click();
    };
    await answer('Rowan Vale', 'No');
    await page.getByRole('button', { name: 'Rowan Vale: No' }).waitFor();
    await answer('Robin Vale', 'Maybe');
    await page.getByRole('button', { name: 'Robin Vale: Maybe' }).waitFor();
    const sent = await calls('PUT', INVITEES);
    // 'No' is sent as `false` and 'Maybe' as `null`, each with its own code. Waiting for each
    // answer to show before giving the next keeps the two calls in this order.
    assert.deepEqual(
      sent.map(({ body }) => body),
      [{ users: [{ userId: 202, rsvp: false, rsvpCode: 'rejected' }] }, { users: [{ userId: 100, rsvp: null, rsvpCode: 'maybe' }] }],
    );

    // The service fails from now on, so both answers must come from the device.
    await control('faults', [{ path: '/advancements/events$', status: 500, times: 1000 }]);
    await page.reload();
    await page.getByText('Unable to retrieve events, please try again later.').waitFor();
    await page.getByRole('button', { name: 'Rowan Vale: No' }).waitFor();
    await context.setOffline(true);
    // This answer can't be sent, so the button has to fall back to 'Maybe', the last answer that
    // the service accepted.
    await answer('Robin Vale', 'Yes');
    await page.getByText('Unable to update User RSVP, please try again later.').waitFor();
    await press(page, /^ok$/i);
    await page.getByRole('button', { name: 'Robin Vale: Maybe' }).waitFor();
    await context.setOffline(false);

    // On 1 May, yesterday is "2026-04-30", which gives month 4 and day 30. The current month is 5,
    // so the calendar has to go back one page first. On other days of the month it already shows
    // the right one.
    const [, month, day] = yesterday.split('-').map(Number);
    if (month !== Number(dayIn(WEST).slice(5, 7))) await press(page, 'Previous month');
    // The space after the day keeps 3 from matching 30 or 31.
    await page.getByRole('button', { name: new RegExp(`^\\w+ ${day} `) }).click();
    // Records the meeting for one child and returns to the list, so that it can be called again
    // for the next. The checkbox is ticked from the keyboard, so that way of using it is covered
    // as well.
    const makeUp = async (child: string) => {
      await press(page, 'See Requirements');
      await page.getByRole('checkbox', { name: child }).focus();
      await page.keyboard.press('Space');
      await press(page, 'Complete Catch Up');
      await press(page, /^done$/i);
      await press(page, 'Go back');
    };
    await makeUp('Juniper Vale');
    await makeUp('Rowan Vale');
    await page.getByText('Done at Home').waitFor();
    // `count` doesn't wait, so the text above has to appear first. No child may be left with
    // something to catch up on.
    assert.equal(await page.getByRole('button', { name: 'See Requirements' }).count(), 0);
  },
  { timezoneId: WEST },
);

const EAST = 'Pacific/Kiritimati';
journey(
  'takes attendance for thirty scouts, and without a network keeps the marks and shows nothing as saved',
  async ({ calls, context, control, origin, page }) => {
    const [youth] = Object.values(memberSeed()).filter(({ userId }) => userId === 203);
    // Copies one seeded youth into the ids 300 to 329, with the last names 'Number 10' to 'Number
    // 39'. Two digits throughout matter: a name is matched by part of its text, so 'Number 1'
    // would also find 'Number 10'.
    const members = Object.fromEntries(
      Array.from({ length: 30 }, (_, place) => [
        300 + place,
        { ...youth, userId: 300 + place, firstName: 'Scout', lastName: `Number ${place + 10}`, login: `scout${place}` },
      ]),
    );
    const invitee = { attended: null, rsvp: null, rsvpCode: '', isAdvancementUpdated: false };
    const events = eventsAt(dayIn(EAST), dayIn(EAST, -1)).map((event) => ({
      ...event,
      invitees: [...event.invitees, ...Object.values(members).map(({ userId }) => ({ ...invitee, userId }))],
    }));
    await control('reset', { seed: { members, events } });
    await signInFirstTime(page, origin, 'robin');
    // The youngest programme takes no attendance. Opening a child of it must not stop the leader from taking attendance
    // elsewhere.
    await page.getByTestId('Scouts-tab').click();
    await page.getByTestId('scout-201').click();
    await page.getByText('Juniper Vale').last().waitFor();
    await page.getByTestId('Events-tab').click();
    await press(page, 'Take Attendance');
    await page.getByText('0/37 attending').waitFor();
    await press(page, 'ALL ATTENDED');
    await page.getByRole('checkbox', { name: 'Scout Number 10' }).focus();
    await page.keyboard.press('Space');
    // The event has 7 invitees of its own and 30 added ones. All 37 are marked, and taking back
    // Scout Number 10 leaves 36.
    await page.getByText('36/37 attending').waitFor();

    await context.setOffline(true);
    await press(page, 'save');
    await page.getByText('Unable to update Event Attendance, please try again later.').waitFor();
    // The second press of a double tap must not mark the scout below the dialog.
    const ok = await page.getByRole('button', { name: /^ok$/i }).last().boundingBox();
    for (let presses = 0; presses < 2; presses += 1) {
      await page.mouse.click((ok?.x ?? 0) + 8, (ok?.y ?? 0) + 20);
      await page.waitForTimeout(120);
    }
    await page.getByText('36/37 attending').waitFor();
    await context.setOffline(false);
    // The app must have noticed the network before 'save' is pressed again, or this attempt would
    // fail like the first.
    await page.getByText('Offline Mode Activated').waitFor({ state: 'detached' });
    await press(page, 'save');
    const [saved] = (await eventually(
      () => calls('PUT', INVITEES),
      (list) => list.length === 1,
    )) as [Call];
    const { users } = saved.body as { users: { userId: number; attended: boolean }[] };
    assert.equal(saved.status, 200);
    // The request carries all 37 invitees, not just the changed ones, and the single absence is
    // user 300, the scout unmarked above. The marks made before the failure have thus been sent
    // unchanged.
    assert.deepEqual([users.length, users.filter(({ attended }) => !attended)], [37, [{ userId: 300, attended: false }]]);
    await page.getByRole('button', { name: 'save' }).waitFor({ state: 'detached' });
  },
  { timezoneId: EAST },
);
