/*
 * Does the work of the card reader in answer to actions: authorizing the seller, listing locations
 * and charging the card. Failures go both to the state, as an action, and to the caller's
 * `onError`. Checkout gathers everything the sale needs, charges the card, stores the paid sale on
 * the device and only then hands it to registration.
 */
import { call, put, select, takeEvery, takeLeading } from 'redux-saga/effects';
import { watchIdentity } from 'app/config/async-context';
import { cardReader } from 'app/platform/card-reader';
import type { ReaderAuthorization, ReaderLocation } from 'app/platform/card-reader.types';
import type { RootState } from '../types';
import * as actions from './actions';
import { initialState } from './reducer';
import { keepSale, toPaidSale } from './paid-sales';
import { toFailure } from './sagas';
import { toSale, withPayment } from './sales';
import { getActiveOrder, getKivOwner, getSaleTotal, getSellerId, isStillAuthorized } from './selectors';
import { SquareError } from './square-error';
import type { PaidSale, Transaction } from './types';

function* authorizeWorker({ payload: { force = false, onError } }: ReturnType<typeof actions.authorize>) {
  try {
    const state: RootState = yield select();
    const { squareSettings } = state.kiv;
    // Without `force`, an authorization that still holds is kept, and the reader is not asked
    // again.
    if (!force && isStillAuthorized(squareSettings)) {
      yield put(actions.authorize_skip());
      return;
    }
    const { location, mobileAuthCode, seller }: ReaderAuthorization = yield call(cardReader.authorize, squareSettings.selectedLocation?.id);
    const owner: string = yield select(getKivOwner);
    // The token belongs to the seller who asked for it.
    if (owner !== getKivOwner(state)) return;
    // The token goes into the settings first, so whoever waits for `authorize_success` already
    // finds it there.
    yield put(actions.update_square_settings({ authInfo: seller, canDeauthorize: true }));
    yield put(actions.authorize_success({ authorizedLocation: location, mobileAuthCode }));
  } catch (error) {
    const failure = new SquareError('SQ07', { error });
    yield put(actions.authorize_failure(toFailure(failure)));
    onError?.(failure);
  }
}

function* deauthorizeWorker({ payload: { onError } }: ReturnType<typeof actions.deauthorize>) {
  try {
    yield call(cardReader.deauthorize);
    // Only the fields of the authorization go back to their initial values. `locations` and
    // `selectedLocation` are left out, so the chosen selling location isn't reset here.
    const { authInfo, canDeauthorize, isAuthorized } = initialState.squareSettings;
    yield put(
      actions.update_square_settings({ authInfo, canDeauthorize, isAuthorized, authCode: undefined, authorizedLocation: undefined }),
    );
    yield put(actions.deauthorize_success());
  } catch (error) {
    yield put(actions.deauthorize_failure(toFailure(error)));
    onError?.(error);
  }
}

function* locationsWorker({ payload: { onError } }: ReturnType<typeof actions.fetch_square_locations>) {
  try {
    const locations: ReaderLocation[] = yield call(cardReader.listLocations);
    // An empty list counts as a failure, so a success brings at least one location.
    if (locations.length === 0) throw new SquareError('SQ01');
    yield put(actions.fetch_square_locations_success({ locations }));
  } catch (error) {
    yield put(actions.fetch_square_locations_failure(toFailure(error)));
    onError?.(error);
  }
}

/** Takes the money for the cart. The paid sale no longer depends on the cart, and only needs to be registered. */
function* checkoutWorker({ payload }: ReturnType<typeof actions.checkout>) {
  const { receiptInfo, orderDetails, onSuccess, onError } = payload;
  const isHere = watchIdentity();
  // Read once, before the payment: scout, seller and token come from this snapshot even if another
  // scout is opened while the card is being charged.
  const state: RootState = yield select();
  const items = getActiveOrder(state);
  let paidSale: PaidSale;
  try {
    // The screen may not have been redrawn since the last payment.
    if (Object.keys(items).length === 0) throw new SquareError('SQ03');
    // Find out what is missing before the money moves.
    const order = toSale(state, orderDetails, receiptInfo);
    if (!order.paymentsToken) throw new SquareError('SQ08');
    const transaction: Transaction = yield call(cardReader.takePayment, getSaleTotal(orderDetails));
    paidSale = toPaidSale(getSellerId(state), withPayment(order, transaction));
  } catch (error) {
    // `onError` gets no `paidSale` here, which tells the screen that the cart is still unpaid.
    // Steps after the payment therefore stay outside this `try`.
    yield put(actions.checkout_failure(toFailure(error)));
    onError?.(error);
    return;
  }
  // The service must hear of the sale even if the device is full.
  yield call(() => keepSale(paidSale).catch(() => undefined));
  // The sale waits for its seller.
  if (!isHere()) return;
  // Comes before the registration, so the cart is settled even if the registration then fails.
  yield put(actions.checkout_success({ transactionInfo: paidSale.sale.transaction, items }));
  yield put(actions.register_sale({ paidSale, onSuccess, onError }));
}

/**
 * The first three kinds of request may overlap. Checkout accepts the next press once its worker
 * has ended, which is right after it hands over the sale and not after the registration.
 */
export function* cardReaderWatcher() {
  yield takeEvery(actions.authorize.type, authorizeWorker);
  yield takeEvery(actions.deauthorize.type, deauthorizeWorker);
  yield takeEvery(actions.fetch_square_locations.type, locationsWorker);
  // A second press must not take the money again.
  yield takeLeading(actions.checkout.type, checkoutWorker);
}
