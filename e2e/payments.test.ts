/*
 * Pays charges through the provider's page, which the app shows in an iframe, and compares the
 * screen with the payment logs that the service has received. The first journey is about money
 * that was taken but couldn't be recorded, seen from two tabs and after a reload. The second moves
 * between accounts while payments also arrive from another device. Both start in openPayments,
 * which waits for the balance, because the PAY button and the counts after it depend on a loaded
 * list.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { headersOf, journey, press, signInFirstTime } from './harness';

const openPayments = async (page: Page): Promise<void> => {
  await page
    .getByRole('tab', { name: /payment/i })
    .first()
    .click();
  await page.getByTestId('payment-balance').waitFor();
};
/**
 * The match is exact and so respects case: 'Pay' doesn't also find a button called 'PAY'.
 */
const answerOfPage = (page: Page, name: string) => page.frameLocator('iframe').getByRole('button', { name, exact: true }).click();

journey(
  'neither loses a payment that the service fails to record nor asks for it again, even after a restart',
  async ({ calls, context, control, origin, page }) => {
    await signInFirstTime(page, origin, 'rowan');
    await openPayments(page);
    await page.getByText('-$20.00 USD').waitFor();
    // The card cuts off anything that doesn't fit.
    await page.setViewportSize({ width: 320, height: 860 });
    const [tag, button] = await Promise.all([
      page.getByTestId('qa-orange-label').boundingBox(),
      page.getByRole('button', { name: 'PAY' }).last().boundingBox(),
    ]);
    // The label's right edge may not pass that of the button. A label at 200 with a width of 60
    // ends at 260 and fits a button ending at 300. A box is null for an element that isn't
    // visible, which fails as well.
    assert.ok(tag && button && tag.x + tag.width <= button.x + button.width);
    await page.setViewportSize({ width: 412, height: 860 });
    await press(page, 'PAY');
    await answerOfPage(page, 'Fail');
    await page.getByText('Your payment was not recorded properly, please try again.').waitFor();
    await press(page, 'Close');
    assert.equal((await calls('POST', /paymentLogs$/)).length, 0);

    // This tab loads its list before the payment, so it still offers PAY when the payment has been
    // made in the other one.
    const otherTab = await context.newPage();
    await otherTab.goto(origin);
    await openPayments(otherTab);
    await otherTab.getByRole('button', { name: 'PAY' }).waitFor();
    await page.bringToFront();
    // Exactly the three attempts counted below are refused, so the payment is made but never gets
    // into the log.
    await control('faults', [{ method: 'POST', path: '/paymentLogs$', status: 500, times: 3 }]);
    await press(page, 'PAY');
    await answerOfPage(page, 'Pay');
    await page.getByText(/DON'T PAY AGAIN. Paypal Pay ID: PAY-/).waitFor();
    await press(page, 'Close');
    await page.getByText('Please contact your Unit Treasurer.').waitFor();
    assert.equal((await calls('POST', /paymentLogs$/)).length, 3);

    await otherTab.bringToFront();
    await press(otherTab, /refresh/i);
    // The service has no record of the payment, so this tab can know about it only from storage
    // that it shares with the first.
    await otherTab.getByText('Please contact your Unit Treasurer.').waitFor();
    assert.equal(await otherTab.getByRole('button', { name: 'PAY' }).count(), 0);
    await page.bringToFront();

    await page.reload();
    await openPayments(page);
    await page.getByText('Please contact your Unit Treasurer.').waitFor();
    assert.equal(await page.getByRole('button', { name: 'PAY' }).count(), 0);
    // The balance still shows the debt, since it comes from the service. What has to disappear is
    // the way to pay again.
    await page.getByText('-$20.00 USD').waitFor();
  },
);

journey("records a payment in one child's account, and never asks for what somebody else has paid", async ({ calls, origin, page }) => {
  await signInFirstTime(page, origin, 'robin');
  await page.getByTestId('Scouts-tab').click();
  await press(page, 'Troop 45');
  await openPayments(page);
  await press(page, 'PAY');
  await answerOfPage(page, 'Fail');
  await page.getByText('Your payment was not recorded properly, please try again.').waitFor();
  // The provider's page lets the user try another card, and reports the payment twice.
  const pay = page.frameLocator('iframe').locator('[data-answer=pay]');
  // dispatchEvent skips the checks for a visible and clickable button, so the second report
  // follows right after the first. Together they may lead to one log entry.
  await pay.dispatchEvent('click');
  await pay.dispatchEvent('click');
  await page.getByText('Your payment was recorded successfully.').waitFor();
  assert.equal((await calls('POST', /paymentLogs$/)).length, 1);
  await press(page, 'Done');
  await page.getByText('$10.00 USD').first().waitFor();
  assert.equal(await page.getByRole('button', { name: 'PAY' }).count(), 0);
  await press(page, /go back/i);
  await press(page, 'Pack 12');
  await openPayments(page);
  await page.getByText('-$25.00 USD').waitFor();
  assert.equal(await page.getByText('Winter cabin').count(), 0);

  // Pays into the account whose logs the page read last, by reusing the path and headers of that
  // request. The right payment list must therefore have been opened before the call.
  const payOnOtherDevice = async (charge: number, amount: number): Promise<void> => {
    const read = (await calls('GET', /paymentLogs$/)).at(-1);
    const body = JSON.stringify({ paymentType: 'Payment', applyPaymentLogId: charge, amount });
    const { status } = await fetch(`${origin}${read?.path}`, { method: 'POST', headers: headersOf(read), body });
    assert.equal(status, 200);
  };
  // Expects the app to look up the charge again after PAY and to stop before the provider's page
  // opens, so there must be no iframe.
  const findPaid = async (): Promise<void> => {
    await press(page, 'PAY');
    await page.getByText(/^Somebody has already paid this charge/).waitFor();
    assert.equal(await page.locator('iframe').count(), 0);
    await press(page, /go back/i);
  };
  // The charge of $25 is paid in two parts: after 10 the provider must ask for the remaining 15,
  // and after another 15 nothing is left to pay.
  await payOnOtherDevice(131, 10);
  await press(page, 'PAY');
  await page.frameLocator('iframe').getByText('Den supplies: $15.00').waitFor();
  await press(page, /go back/i);
  await payOnOtherDevice(131, 15);
  await findPaid();
  await page.getByText('Paid', { exact: true }).waitFor();
  assert.equal(await page.getByRole('button', { name: 'PAY' }).count(), 0);

  await page.getByTestId('Account-tab').click();
  const openOwnPayments = () => page.getByText('My Payment Logs').last().click();
  await openOwnPayments();
  await page.getByText('$24.50 USD').waitFor();
  // Paid while the page still shows the old list, so the app can learn of it only by asking again
  // when PAY is pressed.
  await payOnOtherDevice(151, 24.5);
  await findPaid();
  await openOwnPayments();
  await page.getByText('Leader training').waitFor();
  assert.equal(await page.getByRole('button', { name: 'PAY' }).count(), 0);
  // The list was read twice, and the charge was checked once. Another read would report its failure in a child's account.
  assert.equal((await calls('GET', /\/100\/paymentLogs$/)).length, 3);
});
