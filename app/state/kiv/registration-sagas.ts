/*
 * Sends paid sales to the service and keeps them until an answer settles them. A sale comes either
 * from a screen that waits for the result or from the seller's stored and remembered sales, and
 * both ways go through registerForSeller, which stops when another user is shown. The status in
 * the store steers the repeats: the background run sends only waiting sales, and a sale left
 * waiting starts a new run after a pause.
 */
import type { Action } from 'redux';
import { call, debounce, put, race, select, take, takeEvery } from 'redux-saga/effects';
import { registerSale } from 'app/api/fundraising';
import { cardReader } from 'app/platform/card-reader';
import type { ReaderAuthorization } from 'app/platform/card-reader.types';
import { addBreadcrumb } from 'app/services/error-reporting';
import { isApiError } from 'app/services/http-errors';
import { getOwnToken } from 'app/utils/own-session';
import { canFetch } from '../read-guard';
import type { RootState } from '../types';
import * as actions from './actions';
import { forgetSale, keepSale, loadPaidSales } from './paid-sales';
import { toFailure } from './sagas';
import { getKivOwner, getPaidSales, getSellerId, isStillAuthorized } from './selectors';
import { SquareError } from './square-error';
import type { PaidSale, SaleRequest, SellerInfo } from './types';

const UNKNOWN_TOKEN = 403;
/** Each payment makes only one sale, so the answer to an earlier try was lost. */
const ON_RECORD = 409;
/** The service has understood the sale and will never accept it. */
const REFUSALS: readonly unknown[] = [400, 404, 422];

/**
 * Undefined for anything but an API error. That matches neither ON_RECORD nor REFUSALS, so
 * register leaves the sale waiting.
 */
const statusOf = (error: unknown): unknown => (isApiError(error) ? error.response.status : undefined);

/** Credentials are never stored, and they expire. */
function* getSeller(isRenewed = false) {
  const state: RootState = yield select();
  const { kiv } = state;
  const { authInfo, selectedLocation, authorizedLocation } = kiv.squareSettings;
  // Credentials in the store serve only while the cart has the same owner and they haven't
  // expired. A renewal passes over them, as the service has just turned their token down.
  if (!isRenewed && kiv.owner === getKivOwner(state) && isStillAuthorized(kiv.squareSettings)) return authInfo;
  const { seller }: ReaderAuthorization = yield call(cardReader.authorize, (selectedLocation ?? authorizedLocation)?.id);
  if (!seller.token) throw new SquareError('SQ08');
  return seller;
}

/** Sends the sale in the seller's own name, even while they act as another member. */
function* send(sale: SaleRequest, { token, councilNumber }: Pick<SellerInfo, 'token' | 'councilNumber'>) {
  const { user }: RootState = yield select();
  // The token stands after the spread, so it replaces the one in the sale. An empty council number
  // falls back to the seller's.
  const order = { ...sale, paymentsToken: token, councilNumber: sale.councilNumber || councilNumber };
  return (yield call(() => registerSale(order, user.masquerade ? getOwnToken(user) : undefined))) as unknown;
}

function* sendAuthorized(sale: SaleRequest) {
  // A sale that was just paid can still carry its token. One read from storage has none, because
  // keepSale leaves it out.
  const { paymentsToken: token, councilNumber } = sale;
  const seller: SellerInfo = token ? { token, councilNumber } : yield call(getSeller);
  try {
    return (yield call(send, sale, seller)) as unknown;
  } catch (error) {
    // Only this answer earns a second try. If that fails too, its error goes to register, so there
    // are two requests at most.
    if (statusOf(error) !== UNKNOWN_TOKEN) throw error;
    const renewed: SellerInfo = yield call(getSeller, true);
    return (yield call(send, sale, renewed)) as unknown;
  }
}

/**
 * A sale that was already on record has neither response nor error, and counts as a success.
 */
interface Outcome {
  paidSale: PaidSale;
  response?: unknown;
  error?: unknown;
}

function* register(paidSale: PaidSale) {
  const { paymentsToken: _, ...registerSalePayload } = paidSale.sale;
  const end = (status: PaidSale['status']) => put(actions.paid_sale_changed({ ...paidSale, status }));
  yield put(actions.paid_sale_changed({ ...paidSale, status: 'sending' }));
  let response: unknown;
  try {
    response = yield call(sendAuthorized, paidSale.sale);
  } catch (error) {
    const answer = statusOf(error);
    if (answer !== ON_RECORD) {
      // A 422 makes the sale refused, and the background run won't send it again. A 500 or no
      // status at all leaves it waiting.
      const unregistered: PaidSale = { ...paidSale, status: REFUSALS.includes(answer) ? 'refused' : 'waiting' };
      yield call(() => keepSale(unregistered).catch(() => undefined));
      yield end(unregistered.status);
      return { paidSale: unregistered, error: new SquareError('SQ10', { error, registerSalePayload }) };
    }
  }
  // Reached after a success and after ON_RECORD. If the record can't be removed, a later try ends
  // in ON_RECORD and removes it then.
  yield call(() => forgetSale(paidSale).catch(() => undefined));
  addBreadcrumb('KIV', 'Register sale done successfully');
  yield end('registered');
  return { paidSale, response };
}

function* untilUserChanges(id: RootState['user']['id']) {
  let state: RootState = yield select();
  while (state.user.id === id) {
    yield take('*');
    state = yield select();
  }
}

/**
 * Returns undefined if another user is shown in the meantime: they neither send the sale nor get an answer to it. The sale then
 * waits for its seller.
 */
function* registerForSeller(paidSale: PaidSale) {
  const state: RootState = yield select();
  if (getSellerId(state) === paidSale.sellerId) {
    // The race cancels the loser, but a request under way isn't recalled by that. The service may
    // still record the sale, and the next try then gets ON_RECORD.
    const { outcome }: { outcome?: Outcome } = yield race({
      outcome: call(register, paidSale),
      change: call(untilUserChanges, state.user.id),
    });
    if (outcome) return outcome;
  }
  // register may have been stopped at 'sending', which the background run passes over. Without
  // this reset the sale would stay there.
  yield put(actions.paid_sale_changed({ ...paidSale, status: 'waiting' }));
  return undefined;
}

/** Registers a sale while a screen waits for the result. */
function* registerSaleWorker({ payload }: ReturnType<typeof actions.register_sale>) {
  const outcome: Outcome | undefined = yield call(registerForSeller, payload.paidSale);
  if (!outcome) return;
  const { paidSale, response, error } = outcome;
  if (error) {
    yield put(actions.register_sale_failure(toFailure(error)));
    payload.onError?.(error, paidSale);
    return;
  }
  yield put(actions.register_sale_success({ response }));
  yield put(actions.paid_sale_told(paidSale));
  payload.onSuccess?.(response);
}

/** Sends the sales that were paid earlier, whatever is in the cart and whichever scout is viewed now. */
function* registerWaitingWorker() {
  const seller: string = yield select(getSellerId);
  if (!seller) return;
  const stored: PaidSale[] = yield call(() => loadPaidSales(seller).catch(() => []));
  let known: readonly PaidSale[] = yield select(getPaidSales);
  // A sale in memory wins over its stored copy, which may still say 'waiting' while the sale is
  // being sent.
  for (const paidSale of stored) {
    if (!known.some(({ id }) => id === paidSale.id)) yield put(actions.paid_sale_changed(paidSale));
  }
  known = yield select(getPaidSales);
  for (const { id } of known) {
    // Sales go one after another and each takes time, so user and status are read afresh before
    // the next one.
    const state: RootState = yield select();
    // The sale must not be registered in another user's session.
    if (getSellerId(state) !== seller || !state.user.loadComplete || !canFetch(state)) return;
    const paidSale = getPaidSales(state).find((current) => current.id === id);
    if (paidSale?.status === 'waiting') yield call(registerForSeller, paidSale);
  }
}

const OCCASIONS: ReadonlySet<string> = new Set([actions.register_waiting_sales.type, 'LOAD_USER_DATA_SUCCESS', 'GET_USER_DATA_SUCCESS']);

/** Somebody has signed in, or the network or the application is back. */
const isOccasion = (action: Action<string> & { value?: unknown }): boolean =>
  OCCASIONS.has(action.type) || (action.type === 'APP_STATE_SET_SUCCESS' && (action.value === true || action.value === 'active'));

const isLeftWaiting = (action: Action<string>): boolean =>
  action.type === actions.paid_sale_changed.type && (action as ReturnType<typeof actions.paid_sale_changed>).payload.status === 'waiting';

/**
 * In milliseconds, counted from the last sale left waiting. Three sales that fail within ten
 * seconds cause one run, a minute after the third. A sale that fails again in that run starts the
 * next pause.
 */
const PAUSE = 60_000;

export function* saleRegistrationWatcher() {
  yield takeEvery(actions.register_sale.type, registerSaleWorker);
  yield takeEvery(isOccasion, registerWaitingWorker);
  yield debounce(PAUSE, isLeftWaiting, registerWaitingWorker);
}
