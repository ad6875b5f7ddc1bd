/*
 * Checks which field names checkoutSchema reports as missing, and in what order.
 */
import { checkoutSchema, type Checkout } from './receipt-info';

const product = { productId: '7', quantity: '2', price: 10, totalPrice: 20, sku: 'POP-1' };
const checkout: Checkout = {
  receiptInfo: { firstName: 'Ada', lastName: 'Reed', email: 'ada', phone: '' },
  products: [product],
  totalSaleAmount: 20,
  scoutUserId: 202,
  fundraiserId: '31',
  organizationGuid: 'ORG-7',
};

// Each case overrides parts of a complete checkout. Receipt fields come first, then products, then
// the sale in the key order of SALE. A blank name, NaN and a number given as text all count as
// missing.
test.each<[Partial<Checkout>, string[]]>([
  [{}, []],
  [
    { receiptInfo: { ...checkout.receiptInfo, firstName: ' ' }, fundraiserId: '', totalSaleAmount: NaN },
    ['firstName', 'totalSaleAmount', 'fundraiserId'],
  ],
  [{ products: [product, { ...product, sku: '' }], scoutUserId: '202' as never }, ['sku', 'scoutUserId']],
])('a checkout with %j lacks %j', (changes, missing) => expect(checkoutSchema({ ...checkout, ...changes })).toEqual(missing));
