import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startJourney } from './harness';

test('a person signs in, sets an access PIN and unlocks with it; three wrong PINs lock until the password is given', async () => {
  const { calls, close, complaints, context, origin, page } = await startJourney();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  const enter = (id: string, text: string) => page.getByTestId(id).last().fill(text);
  const says = (text: string) => page.getByText(text).last().waitFor();
  try {
    await page.goto(origin);
    await enter('username', 'robin');
    await enter('password', 'not-the-password');
    await press('log in');
    await says('The user name or password is wrong.');
    assert.equal(await page.getByTestId('loadingAlert').count(), 0, 'no loader beneath the message');
    await press('Ok');
    await enter('password', 'robin-trail');
    await press('log in');

    await press('Set Access PIN');
    await enter('setPIN', '0123');
    await enter('confirmPIN', '123');
    await press('Confirm PIN');
    await says('PIN & Confirmation PIN should match');
    await press('Ok');
    await enter('confirmPIN', '0123');
    await press('Confirm PIN');
    await page.getByTestId('confirmPIN').waitFor({ state: 'detached' });

    const before = (await calls('GET', /persons/)).length;
    await page.reload();
    await page.getByTestId('loginPIN').waitFor();
    assert.equal((await calls('GET', /persons/)).length, before, 'nothing is read before the unlock');
    await enter('loginPIN', '0123');
    await press('done');
    await page.getByText('My Scouts').last().waitFor();

    await page.reload();
    await page.getByTestId('loginPIN').waitFor();
    await context.setOffline(true);
    for (const message of ['please try again', 'one more try', 'Enter password to unlock']) {
      await enter('loginPIN', '123');
      await press('done');
      await says(message);
      await press('Ok');
    }
    await says('Change User');
    assert.equal(await page.getByText('Offline Mode', { exact: true }).count(), 0, 'no way past a blocked PIN');

    await context.setOffline(false);
    await page.reload();
    await says('Enter password to unlock');
    await enter('password', 'robin-trail');
    await press('log in');
    await page.getByText('My Scouts').last().waitFor();
    assert.deepEqual(complaints, []);
  } finally {
    await close();
  }
});
