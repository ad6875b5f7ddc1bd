/*
 * Checks on a full device that the subscription held by the services matches what the user was
 * last told. The first journey fails to switch notifications off, then logs out offline; the
 * second declines them before the tour. Both sign in and wait for the subscription before they
 * fill the device, so that there is something to keep or to end.
 */
import {
  eventually,
  fillDevice,
  journey,
  logOut,
  makeRoom,
  openSettings,
  press,
  signIn,
  signInFirstTime,
  untilFollowed,
  useUpRoom,
} from './harness';

/**
 * The key is the id of the youth who signs in. The comparison is made on JSON text, so the two
 * topics must stay in this order.
 */
const both = { 203: ['advancements', 'settings'] };

journey(
  'on a full device, generates documents, keeps notifications that users fail to switch off, and ends them at the logout',
  async ({ context, control, origin, page }) => {
    const isFollowed = (topics: object) => untilFollowed({ control }, topics);
    await signInFirstTime(page, origin, 'avery');
    await isFollowed(both);

    await fillDevice(page);
    await page
      .getByRole('tab', { name: /advancements/i })
      .last()
      .click();
    await press(page, /^Zenith Application/);
    await press(page, 'generate application');
    await page.getByRole('textbox', { name: 'Sign using your full name' }).fill('Avery');
    await press(page, /^accept$/i);
    await press(page, /view form/i);
    await page.locator('iframe[title="Zenith Application PDF"]').waitFor();

    await page.reload();
    await openSettings(page);
    await press(page, /^notifications/i);
    await page.getByRole('switch').first().click();
    await press(page, /^save$/i);
    await page.getByText('Unsubscribe from notifications failed').waitFor();
    // The page has just said that switching off failed, so the services must still hold both
    // topics, now and after the reload with room.
    await isFollowed(both);
    await makeRoom(page);
    await page.reload();
    await isFollowed(both);

    await useUpRoom(page);
    await openSettings(page);
    // The logout happens without a network, so the services can learn of it only after the
    // connection is back.
    await context.setOffline(true);
    await logOut(page);
    await page.getByTestId('username').last().waitFor();
    await context.setOffline(false);
    await isFollowed({});
  },
);

journey('never subscribes a user again who declined notifications on a full device', async ({ calls, control, origin, page }) => {
  const isFollowed = (topics: object) => untilFollowed({ control }, topics);
  await page.goto(origin);
  // Stops after this one step, because the switch that the test needs comes before 'Get Started'.
  await signIn(page, 'avery', ['Maybe Later']);
  await isFollowed(both);
  await fillDevice(page);
  await page.getByRole('switch', { name: /notifications/i }).click();
  for (const step of ['Get Started', 'Skip Tour']) await press(page, step);
  await isFollowed({});

  // The history is read after the subscriptions have been checked.
  const reads = async () => (await calls('GET', /notifications.history/)).length;
  // Counted before the reload, so a higher number shows that the new start has got past its check.
  // An empty subscription seen earlier would prove nothing.
  const before = await reads();
  await page.reload();
  await eventually(reads, (count) => count > before);
  await isFollowed({});
});
