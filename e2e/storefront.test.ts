/*
 * Sells the same cart to two buyers, with a refused card, a failed registration and a restart on
 * the way. `fillCart` brings the page to the checkout with a rounded total, then `complete` enters
 * the buyer and starts the payment, so they have to run in this order. At the end the sales
 * recorded by the service are compared, to show that the paid but unregistered sale was sent again
 * under its first payment reference.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey, press, signInFirstTime } from './harness';

const fillCart = async (page: Page): Promise<void> => {
  await press(page, 'Store Front');
  await press(page, /Winter sale/);
  for (const product of ['Sea salt nuts', 'Caramel mix', 'Trail mix']) {
    await page.getByText(product).waitFor();
    await page.getByTestId('btn-add').first().click();
    // Checks the singular after the first product; the name with three products is checked after
    // the loop.
    if (product === 'Sea salt nuts') await page.getByRole('button', { name: 'Shopping cart, 1 product', exact: true }).waitFor();
  }
  await press(page, /Shopping cart, 3/);
  await page.getByText('$37.82').waitFor();
  await page.getByTestId('checkout').click();
  // Rounding up adds 0.18 to the 37.82, which gives the $38.00 that the card reader has to show.
  await press(page, /round up!/i);
};

const complete = async (page: Page, firstName: string): Promise<void> => {
  for (const [field, text] of [
    ['firstName', firstName],
    ['lastName', 'Ray'],
    ['email', 'bo@example.org'],
  ] as const) {
    await page.getByTestId(`receipt-${field}`).fill(text);
  }
  await page.getByTestId('complete-purchase').click();
};

journey(
  'registers a sale after a restart when the first attempt failed, and charges both buyers once',
  async ({ calls, control, origin, page }) => {
    await signInFirstTime(page, origin, 'rowan');
    await fillCart(page);
    await complete(page, 'Anna');
    await page.getByText('Test card reader: $38.00').waitFor();
    await page.getByRole('button', { name: 'Refuse' }).click();
    await page.getByText('The card was refused').waitFor();
    await press(page, /try again/i);
    // The refusal must leave the cart as it was, so that the buyer can pay again.
    await page.getByRole('button', { name: 'Shopping cart, 3 products' }).last().waitFor();

    // The card is accepted before this request fails, so the buyer has paid. From here on the sale
    // may neither be lost nor charged a second time.
    await control('faults', [{ method: 'POST', path: '/pos/sale$', status: 500 }]);
    // The buyer's details are still in the form, so `complete` isn't needed again.
    await page.getByTestId('complete-purchase').click();
    await page.getByRole('button', { name: 'Accept' }).click();
    await page.getByText('Error while registering sale').waitFor();
    await page.getByText(/Don't charge it again/).waitFor();

    await page.reload();
    await fillCart(page);
    // The sale left from before the reload is registered without any step by the user, while the
    // next cart is being filled.
    await page.getByText('The order of Anna Ray for $38.00 is saved now.').last().waitFor();
    await complete(page, 'Ben');
    await page.getByRole('button', { name: 'Accept' }).click();
    await page.getByText('Well done').waitFor();
    const sales = (await calls('POST', /\/pos\/sale$/)).map(({ status, body }) => ({
      status,
      ...(body as { customerFirstName: string; paymentReference: string; totalSaleAmount: number }),
    }));
    // Three entries in all: the refused card led to no sale, and the failed registration was
    // repeated once.
    assert.deepEqual(
      sales.map(({ status, customerFirstName, totalSaleAmount }) => [status, customerFirstName, totalSaleAmount]),
      [
        [500, 'Anna', 38],
        [200, 'Anna', 38],
        [200, 'Ben', 38],
      ],
    );
    // The same reference marks both requests as one payment, while the second buyer's sale must
    // have its own.
    assert.equal(sales[0]?.paymentReference, sales[1]?.paymentReference);
    assert.notEqual(sales[1]?.paymentReference, sales[2]?.paymentReference);
    await press(page, 'Finish');
    await press(page, 'Store Front');
    // The exact name without a number stands for an empty cart, so nothing of the finished sale is
    // left in it.
    await page.getByRole('button', { name: 'Shopping cart', exact: true }).last().waitFor();
  },
);
