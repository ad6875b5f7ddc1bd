/*
 * Runs one browser journey on a device whose IndexedDB refuses writes: a signed application with
 * its PDF, a notification switch that can't be saved, and a logout without a network. Between the
 * steps, it asks the services what the first subscription follows. `fillDevice` comes after the
 * sign-in, which therefore still has room to store its data.
 */
import { eventually, fillDevice, journey, logOut, makeRoom, openSettings, press, signInFirstTime } from './harness';

journey(
  'on a full device, generates documents, keeps notifications that users fail to switch off, and ends them at the logout',
  async ({ context, control, origin, page }) => {
    // Compares JSON text, so the order of keys and topics counts. Without a subscription, the text
    // is undefined and never equals '{}'. An empty result therefore needs a subscription that
    // follows nobody.
    const isFollowed = (topics: object) =>
      eventually(
        async () => JSON.stringify(((await control('state')) as { subscriptions: { topics: object }[] }).subscriptions[0]?.topics),
        (found) => found === JSON.stringify(topics),
      );
    const both = { 203: ['advancements', 'settings'] };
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
    await isFollowed({});
    await makeRoom(page);
    await page.reload();
    await isFollowed(both);

    // Writes fail again at once, because the wrapper from `fillDevice` looks for this mark at each
    // write.
    await page.evaluate(() => localStorage.removeItem('hasRoom'));
    await openSettings(page);
    await context.setOffline(true);
    await logOut(page);
    await page.getByTestId('username').last().waitFor();
    await context.setOffline(false);
    await isFollowed({});
  },
);
