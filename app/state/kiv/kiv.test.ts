/*
 * Runs sales through the real store, with a fake card reader and a fake network, and checks that a
 * paid sale is registered for the right seller without a second charge. `asUser` signs in and
 * opens a storefront, `put` fills the cart, `checkout` pays, and `restart` clears the state while
 * the stored records stay. The tests share one store and one storage, so a sale left waiting by
 * one test can still be there in the next.
 */
import { StorageKey } from 'app/config/storage-keys';
import { cardReader } from 'app/platform/card-reader';
import { storage } from 'app/services/storage';
import { masqueradeSuccess } from '../authentication/actions';
import { store } from '../store';
import * as actions from './actions';
import { initialState } from './reducer';
import { getOrderDetails, getPaidSales } from './selectors';
import { openOwnStorefront, putSaleAside } from './thunks';
import type { PaidSale, Product } from './types';

jest.mock('app/platform/key-value-store');
// Only these two functions exist on the fake reader; a test that deauthorizes or lists locations
// has to add them.
jest.mock('app/platform/card-reader', () => ({ cardReader: { takePayment: jest.fn(), authorize: jest.fn() } }));

const takePayment = jest.mocked(cardReader.takePayment);
const dispatch = store.dispatch;
const state = () => store.getState();
/**
 * `price` is there to be ignored: totals rest on `youthSellingPrice`, so two products without one
 * add up to 0 and not to 198.
 */
const product = (id: string, youthSellingPrice?: number, trvNationalCommission = 0): Product => ({
  id,
  name: id,
  price: 99,
  youthSellingPrice,
  trvNationalCommission,
});
const put = (id: string, quantity: number, price?: number, commission?: number) =>
  dispatch(actions.update_product_quantity({ product: product(id, price, commission), quantity }));

/**
 * The bodies of the requests to register a sale, in the order of sending. Other requests are
 * answered but not recorded.
 */
const sales: { customerFirstName: string; paymentReference: string; products: { productId: string }[] }[] = [];
/**
 * The answer to every request, not just to sales. It is looked up at the time of the request, so a
 * test can change it between two steps.
 */
let saleStatus = 200;
let saleText = '';

/**
 * `id` is the person who signs in and `selectedProfile` the scout being viewed, so `asUser('1',
 * '2')` is user 1 looking at scout 2.
 */
const asUser = (id: string, selectedProfile: string, fields: object = {}) => {
  const user = {
    id,
    sessionId: id,
    token: 't',
    sessionRefreshDate: Date.now(),
    username: id,
    selectedProfile,
    unit: 'Troop 45',
    loadComplete: true,
    ...fields,
  };
  dispatch({ type: 'LOAD_USER_SUCCESS', user } as never);
  startSelling();
};

/**
 * Opening the storefront can drop what belonged to the former one, so the fundraiser and the token
 * are set after it. Without a token, checkout would stop with SQ08.
 */
const startSelling = () => {
  dispatch(openOwnStorefront());
  dispatch(actions.reset_order());
  dispatch(actions.select_fundraiser({ fundraiser: { id: 'f-1' } }));
  dispatch(actions.update_square_settings({ authInfo: { ...initialState.squareSettings.authInfo, token: 'pay', councilNumber: '077' } }));
};

/**
 * Resolves on failure too, so a test compares the error as a value. If neither callback is called,
 * it stays pending.
 */
const checkout = (firstName = 'Bo') =>
  new Promise<{ error?: unknown; paidSale?: PaidSale }>((resolve) => {
    const receiptInfo = { firstName, lastName: 'Ray', email: 'b@c.d', phone: '' };
    dispatch(
      actions.checkout({
        receiptInfo,
        orderDetails: getOrderDetails(state()),
        onSuccess: () => resolve({}),
        onError: (error, paidSale) => resolve({ error, paidSale }),
      }),
    );
  });

// With fake timers a retry runs only when a test moves the clock. `setImmediate` stays real
// because `settled` relies on it.
jest.useFakeTimers({ doNotFake: ['Date', 'nextTick', 'queueMicrotask', 'setImmediate'] });
/**
 * Gives pending promises 50 turns of the event loop to finish. It doesn't move the fake clock, so
 * timers don't fire.
 */
const settled = async () => {
  for (let turn = 0; turn < 50; turn += 1) await new Promise(setImmediate);
};
const statuses = () => getPaidSales(state()).map(({ sale, status }) => [sale.customerFirstName, status]);
/** Clears the state, but not the records on the device. */
const restart = async () => {
  dispatch(actions.kiv_load_user_data_success(initialState));
  // The state knows no sales at this point, so whatever is sent now comes from the stored records.
  dispatch(actions.register_waiting_sales());
  await settled();
};

beforeEach(() => {
  sales.length = 0;
  saleStatus = 200;
  saleText = '{"id":"s-1"}';
  // The counter separates payments within one millisecond; as it starts again for each test, the
  // time separates those of different tests.
  let payments = 0;
  takePayment.mockReset().mockImplementation(async () => ({ transactionId: `tx-${Date.now()}-${(payments += 1)}` }));
  global.fetch = jest.fn(async (url: string, { body }: { body?: string }) => {
    if (url.endsWith('/pos/sale')) sales.push(JSON.parse(body ?? '{}') as (typeof sales)[number]);
    return { ok: saleStatus < 300, status: saleStatus, text: async () => saleText };
  }) as never;
});

// The fee is the larger of two. For 10 the minimum fee wins: 10.10 / 0.974 - 10 = 0.37, against 10
// / 0.97 - 10 = 0.31. At 24.25 both give 0.75, and for 100 the common fee wins with 3.09 against
// 2.77. Commission counts as a fee: 3 × 1.50 = 4.50, plus 1.99 on 64.50, makes 6.49. A product
// without a price still costs the minimum of 0.10, but an empty cart costs nothing.
test.each([
  [[['a', 1, 10]], 10, 0.37, 10.37],
  [[['a', 1, 24.25]], 24.25, 0.75, 25],
  [[['a', 4, 25]], 100, 3.09, 103.09],
  [[['a', 3, 20, 1.5]], 60, 6.49, 66.49],
  [[['a', 2, undefined]], 0, 0.1, 0.1],
  [[], 0, 0, 0],
] as [[string, number, number?, number?][], number, number, number][])('adds up order %j', (items, subtotal, feesAmount, orderTotal) => {
  asUser('1', '1');
  for (const [id, quantity, price, commission] of items) put(id, quantity, price, commission);
  const order = getOrderDetails(state());
  expect([order.subtotal, order.orderTotal, order.roundedTotal]).toEqual([subtotal, orderTotal, orderTotal]);
  expect(order.feesAmount).toBeCloseTo(feesAmount, 10);
});

test('lists products with a number as id by that number, and the others in the order of their choice', () => {
  asUser('1', '1');
  // JavaScript objects list integer keys first, in numeric order, hence 9 before 10. Setting `b`
  // to zero removes it, so it comes back behind `a`.
  for (const id of ['b', '10', 'a', '9']) put(id, 1, 1);
  put('b', 0);
  put('b', 2, 1);
  expect(getOrderDetails(state()).products.map(({ productId }) => productId)).toEqual(['9', '10', 'a', 'b']);
});

test('keeps the cart and registers nothing if the card is refused or the token is missing', async () => {
  asUser('1', '1');
  put('a', 1, 10);
  takePayment.mockRejectedValueOnce(new Error('refused'));
  expect(await checkout()).toMatchObject({ error: { message: 'refused' } });
  // Now the token is missing. This attempt must end before the reader is asked, which is why
  // `takePayment` counts one call for two checkouts.
  dispatch(actions.update_square_settings({ authInfo: initialState.squareSettings.authInfo }));
  expect(await checkout()).toMatchObject({ error: { code: 'SQ08' } });
  expect(takePayment).toHaveBeenCalledTimes(1);
  expect(sales).toEqual([]);
  expect(getOrderDetails(state()).itemsCount).toBe(1);
});

test('separates a paid sale from the cart if its registration fails: the next buyer pays for the same products', async () => {
  asUser('1', '1');
  put('a', 1, 10);
  saleStatus = 500;
  expect(await checkout('Anna')).toMatchObject({ error: { code: 'SQ10' }, paidSale: { status: 'waiting' } });
  expect(getOrderDetails(state()).itemsCount).toBe(0);
  put('a', 1, 10);
  saleStatus = 200;
  expect(await checkout('Ben')).toEqual({});
  expect(takePayment).toHaveBeenCalledTimes(2);
  // Ben's sale was registered at once and is not listed, while Anna's still waits.
  expect(statuses()).toEqual([['Anna', 'waiting']]);

  put('a', 1, 10);
  // Lets the automatic retry run. It must repeat Anna's request exactly, including its payment
  // reference, and leave alone the cart that was filled for the next buyer.
  jest.advanceTimersByTime(60_000);
  await settled();
  expect(sales.map(({ customerFirstName }) => customerFirstName)).toEqual(['Anna', 'Ben', 'Anna']);
  expect(sales[2]).toEqual(sales[0]);
  expect(sales[1]?.paymentReference).not.toBe(sales[0]?.paymentReference);
  expect(statuses()).toEqual([['Anna', 'registered']]);
  expect(getOrderDetails(state()).itemsCount).toBe(1);
});

test('an unregistered sale survives a restart, is hidden from other users, and is sent while another scout is viewed', async () => {
  asUser('1', '1');
  put('a', 1, 10);
  saleStatus = 500;
  await checkout('Anna');
  saleStatus = 200;
  // The id 12 begins with 1, so finding stored sales by a mere prefix would show this user the
  // sale of user 1.
  asUser('12', '12');
  dispatch(actions.register_waiting_sales());
  await settled();
  expect(statuses()).toEqual([]);
  expect(sales).toHaveLength(1);

  asUser('1', '2');
  // After the restart the sale goes out with a token from a new authorization; the rest of the
  // request must be unchanged.
  jest.mocked(cardReader.authorize).mockResolvedValue({ seller: { token: 'new' } } as never);
  await restart();
  expect(sales[1]).toEqual({ ...sales[0], paymentsToken: 'new' });
  expect(takePayment).toHaveBeenCalledTimes(1);
  // A second restart shows that the registered sale is not sent again.
  await restart();
  expect(sales).toHaveLength(2);
});

// Status and body both count. A 200 with a web page leaves the sale waiting, whereas a 204 needs
// no body. A 409 counts as registered, a 500 may pass and is tried again, and a 422 is final.
test.each([
  [200, 'true', 'registered'],
  [204, '', 'registered'],
  // A network with its own sign-in page.
  [200, '<html>', 'waiting'],
  [409, '{}', 'registered'],
  [500, '{}', 'waiting'],
  [500, '', 'waiting'],
  [422, '{}', 'refused'],
])('an earlier sale answered with %i "%s" is %s', async (status, text, expected) => {
  // Gives each row its own user, such as 95002 for 500 with `{}` and 95000 for 500 with an empty
  // body, so no row meets a sale left by another.
  asUser(`9${status}${text.length}`, '1');
  put('a', 1, 10);
  saleStatus = 500;
  await checkout('Anna');
  saleStatus = status;
  saleText = text;
  await restart();
  expect(statuses()).toEqual([['Anna', expected]]);
});

test('keeps a refused sale on record when it is put aside, and never sends it again', async () => {
  asUser('3', '3');
  put('a', 1, 10);
  saleStatus = 404;
  const { paidSale } = await checkout('Anna');
  expect(paidSale?.status).toBe('refused');
  // The refused sale must come back from storage with its status and without a new request.
  await restart();
  expect(statuses()).toEqual([['Anna', 'refused']]);
  dispatch(putSaleAside(paidSale as PaidSale));
  await restart();
  expect(statuses()).toEqual([['Anna', 'aside']]);
  expect(sales).toHaveLength(1);
});

test('registers a sale for its own scout if another scout is opened during the payment', async () => {
  asUser('1', '1');
  put('a', 1, 10);
  // Switches the scout and removes the token while the card is being charged. The sale must still
  // carry scout 1 and the token `pay`, both read before the payment.
  takePayment.mockImplementationOnce(async () => {
    asUser('1', '2');
    dispatch(actions.update_square_settings({ authInfo: initialState.squareSettings.authInfo }));
    return { transactionId: 'tx-slow' };
  });
  await checkout();
  expect(sales).toMatchObject([{ scoutUserId: '1', paymentReference: 'tx-slow', paymentsToken: 'pay' }]);
  // Back at the first scout, the cart must hold only `b`: the paid `a` must not be sold twice.
  asUser('1', '1');
  put('b', 1, 10);
  await checkout();
  expect(sales.map(({ products }) => products[0]?.productId)).toEqual(['a', 'b']);
});

test.each([
  ['another scout', { selectedProfile: '2' }],
  ['another unit of the scout', { unitId: 7 }],
])("doesn't pass the cart on to %s", (_name, fields) => {
  asUser('1', '1', { unitId: 45 });
  put('a', 1, 10);
  // False means that the storefront already belongs to this scout and unit.
  expect(dispatch(openOwnStorefront())).toBe(false);
  // Sets the user directly, because `asUser` would open the storefront and reset the order itself,
  // and the test would then prove nothing.
  dispatch({ type: 'LOAD_USER_SUCCESS', user: { ...state().user, ...fields } } as never);
  expect(dispatch(openOwnStorefront())).toBe(true);
  expect(getOrderDetails(state()).itemsCount).toBe(0);
});

test.each([
  ['keeps', 'a scout whom the same user opens', () => asUser('1', '2')],
  ['forgets', 'another user', () => asUser('12', '12')],
  ['forgets', 'a member whom the user acts as', () => dispatch(masqueradeSuccess({ user: { id: '70', token: 'theirs' } } as never))],
])('%s the selling location for %s', (outcome, _name, change) => {
  asUser('1', '1');
  const selectedLocation = { id: 'fair', name: 'Harvest fair' };
  // `isAuthorized` is set so that the test can see it return to its initial value in all three
  // cases; at most the locations are kept.
  dispatch(actions.update_square_settings({ locations: [selectedLocation], selectedLocation, isAuthorized: true }));
  change();
  dispatch(openOwnStorefront());
  const kept = outcome === 'keeps' ? { locations: [selectedLocation], selectedLocation } : {};
  expect(state().kiv.squareSettings).toEqual({ ...initialState.squareSettings, ...kept, authInfo: expect.anything() });
});

// Having no unit is a normal outcome and ends in `onSuccess`, but a unit that can't be matched to
// an organisation is reported as an error.
test.each([
  ['no unit', [], 'onSuccess'],
  ['a unit whose organisation is unknown', [{ programCode: 'X', unitId: 45 }], 'onError'],
])('reads the fundraisers of a scout with %s', async (_name, programs, expected) => {
  asUser('1', '2');
  dispatch({ type: 'GET_PROFILE_SUCCESS', userId: '2', profile: { profile: { personGuid: 'G-2' }, programs } } as never);
  dispatch({ type: 'LOAD_USER_SUCCESS', user: { ...state().user, program: { code: 'X' } } } as never);
  const outcome = await new Promise((resolve) => {
    dispatch(actions.fetch_scout_fundraisers({ onSuccess: () => resolve('onSuccess'), onError: () => resolve('onError') }));
  });
  expect(outcome).toBe(expected);
});

test('registers a sale made while acting as another member for its seller, however it was stored', async () => {
  asUser('50', '50', { token: 'own' });
  dispatch(masqueradeSuccess({ user: { id: '70', token: 'theirs' } } as never));
  // Acting as a member changes whose storefront it is, so selling has to be set up again.
  startSelling();
  dispatch(actions.kiv_save_user_data());
  put('a', 1, 10);
  saleStatus = 500;
  await checkout('Anna');
  expect(global.fetch).toHaveBeenLastCalledWith(
    expect.stringMatching(/sale$/),
    expect.objectContaining({ headers: expect.objectContaining({ Authorization: expect.stringMatching(/own$/) }) }),
  );
  put('a', 1, 10);
  saleStatus = 200;
  // The answer comes after the user has stopped acting as the member.
  jest.mocked(global.fetch).mockImplementationOnce(() => new Promise(() => undefined));
  // Not awaited, since the request never gets an answer and neither callback is called.
  void checkout('Ben');
  await settled();
  // In the format of earlier versions.
  await storage.saveRecord({
    key: StorageKey.keptSales.key,
    id: '70-70-tx-old',
    data: { ...sales[0], customerFirstName: 'Cleo', paymentReference: 'tx-old' },
  });
  // Emptied only now because Cleo's record was copied from the first entry. From here on the list
  // shows what each user's restart sends.
  sales.length = 0;

  jest.mocked(cardReader.authorize).mockResolvedValue({ seller: { token: 'new' } } as never);
  asUser('60', '60');
  await restart();
  expect(sales).toEqual([]);
  asUser('50', '50');
  await restart();
  // Sorted, because the order in which the three sales go out doesn't matter here.
  expect(sales.map(({ customerFirstName }) => customerFirstName).sort()).toEqual(['Anna', 'Ben', 'Cleo']);
  // The member as whom the seller acted must not find any of these sales as their own.
  asUser('70', '70');
  await restart();
  expect(statuses()).toEqual([]);
});
