/*
 * Defines the actions for selling products and taking card payments. `KivActions` ties each type
 * to its payload, and `creator` turns an entry into a function that also carries its `type`, so a
 * saga can watch `checkout.type` without repeating the string. Many requests carry callbacks, and
 * their outcome comes back as a separate success, failure or skip action. A paid order goes from
 * `checkout` through `checkout_success` to `register_sale`.
 */
import type { ReaderLocation } from 'app/platform/card-reader.types';
import type { ActionOf } from '../action-types';
import type {
  CardReaderSettings,
  Fundraiser,
  KivState,
  OrderDetails,
  OrderItems,
  OrderView,
  PaidSale,
  Product,
  ReceiptInfo,
  RoundUpChoice,
  Transaction,
} from './types';

/**
 * The functions travel inside the request, so a screen hears the end of its own request, while the
 * success and failure actions inform the state.
 */
interface Callbacks<Result> {
  onSuccess?: (result: Result) => void;
  onError?: (error: unknown) => void;
}

/**
 * The form in which an error goes to the state. The card reader workers make it with `toFailure`,
 * but hand the error itself to `onError`.
 */
interface Failure {
  error: unknown;
  errorType: string;
  message?: string;
}

/**
 * `checkout` passes these on to `register_sale`. Until the card is charged, only `onError` can be
 * called; after that the outcome depends on the registration. If the seller's identity changes
 * during the payment, the checkout worker calls neither.
 */
interface SaleCallbacks {
  onSuccess?: (response: unknown) => void;
  /** With a `paidSale`, the money has moved, and only the registration failed. */
  onError?: (error: unknown, paidSale?: PaidSale) => void;
}

/**
 * An action needs an entry here before `creator` accepts its type. Data always sits under
 * `payload`, and an action without data says `payload: undefined`, which lets its creator be
 * called with no argument.
 */
export interface KivActions {
  'kiv/FETCH_SCOUT_FUNDRAISERS': { payload: Callbacks<unknown> };
  'kiv/FETCH_SCOUT_FUNDRAISERS_SUCCESS': { payload: { fundraisers: readonly Fundraiser[] } };
  'kiv/FETCH_SCOUT_FUNDRAISERS_FAILURE': { payload: unknown };
  'kiv/SELECT_FUNDRAISER': { payload: { fundraiser: Fundraiser } };
  'kiv/FETCH_FUNDRAISER_PRODUCTS': { payload: Callbacks<readonly Product[]> & { fundraiserId?: string } };
  'kiv/FETCH_FUNDRAISER_PRODUCTS_SUCCESS': { payload: { products: readonly Product[]; fundraiser: Fundraiser; fundraiserId: string } };
  'kiv/FETCH_FUNDRAISER_PRODUCTS_FAILURE': { payload: Failure };
  'kiv/UPDATE_PRODUCT_QUANTITY': { payload: { product: Product; quantity: number } };
  'kiv/UPDATE_ORDER_DETAILS': { payload: Partial<OrderDetails> };
  'kiv/SET_ROUNDUP': { payload: RoundUpChoice };
  'kiv/RESET_ORDER': { payload: undefined };
  'kiv/REGISTER_SALE': { payload: SaleCallbacks & { paidSale: PaidSale } };
  'kiv/REGISTER_SALE_SUCCESS': { payload: { response: unknown } };
  'kiv/REGISTER_SALE_FAILURE': { payload: Failure };
  'kiv/REGISTER_WAITING_SALES': { payload: undefined };
  'kiv/PAID_SALE_CHANGED': { payload: PaidSale };
  'kiv/PAID_SALE_TOLD': { payload: PaidSale };
  'kiv/LOAD_USER_DATA': { payload: undefined };
  'kiv/LOAD_USER_DATA_SKIP': { payload: undefined };
  'kiv/LOAD_USER_DATA_SUCCESS': { payload: Partial<KivState> };
  'kiv/LOAD_USER_DATA_FAILURE': { payload: unknown };
  'kiv/SAVE_USER_DATA': { payload: undefined };
  'kiv/SAVE_USER_DATA_SUCCESS': { payload: Partial<KivState> };
  'kiv/SAVE_USER_DATA_FAILURE': { payload: unknown };
  'kiv/UPDATE_SQUARE_SETTINGS': { payload: Partial<CardReaderSettings> };
  'square/AUTHORIZE': { payload: { force?: boolean; onError?: (error: unknown) => void } };
  'square/AUTHORIZE_SUCCESS': { payload: { authorizedLocation: ReaderLocation; mobileAuthCode: string } };
  'square/AUTHORIZE_FAILURE': { payload: Failure };
  'square/AUTHORIZE_SKIP': { payload: undefined };
  'square/DEAUTHORIZE': { payload: { onError?: (error: unknown) => void } };
  'square/DEAUTHORIZE_SUCCESS': { payload: undefined };
  'square/DEAUTHORIZE_FAILURE': { payload: Failure };
  'square/FETCH_LOCATIONS': { payload: { onError?: (error: unknown) => void } };
  'kiv/FETCH_SQUARE_LOCATIONS_SUCCESS': { payload: { locations: readonly ReaderLocation[] } };
  'square/FETCH_LOCATIONS_FAILURE': { payload: Failure };
  'square/CHECKOUT': { payload: SaleCallbacks & { receiptInfo: ReceiptInfo; orderDetails: OrderView } };
  'square/CHECKOUT_SUCCESS': { payload: { transactionInfo: Transaction; items: OrderItems } };
  'square/CHECKOUT_FAILURE': { payload: Failure };
}

/**
 * `creator` makes its argument optional wherever this type admits undefined: `reset_order()` needs
 * none and `set_roundup` insists on one. Payloads typed `unknown` admit undefined too, so those
 * failures also compile without an argument.
 */
type Payload<Type extends keyof KivActions> = KivActions[Type]['payload'];

/** Creates an action creator with its own `type`, so that watchers can wait for it. */
const creator = <Type extends keyof KivActions>(type: Type) =>
  Object.assign(
    (...[payload]: undefined extends Payload<Type> ? [payload?: Payload<Type>] : [payload: Payload<Type>]) =>
      ({ type, payload }) as ActionOf<Type>,
    { type },
  );

export const fetch_scout_fundraisers = creator('kiv/FETCH_SCOUT_FUNDRAISERS');
export const fetch_scout_fundraisers_success = creator('kiv/FETCH_SCOUT_FUNDRAISERS_SUCCESS');
export const fetch_scout_fundraisers_failure = creator('kiv/FETCH_SCOUT_FUNDRAISERS_FAILURE');
export const select_fundraiser = creator('kiv/SELECT_FUNDRAISER');
export const fetch_fundraiser_products = creator('kiv/FETCH_FUNDRAISER_PRODUCTS');
export const fetch_fundraiser_products_success = creator('kiv/FETCH_FUNDRAISER_PRODUCTS_SUCCESS');
export const fetch_fundraiser_products_failure = creator('kiv/FETCH_FUNDRAISER_PRODUCTS_FAILURE');
/**
 * The quantity replaces the former one instead of adding to it. Zero takes the product out of the
 * cart, so choosing it again later counts as a new choice.
 */
export const update_product_quantity = creator('kiv/UPDATE_PRODUCT_QUANTITY');
export const update_order_details = creator('kiv/UPDATE_ORDER_DETAILS');
export const set_roundup = creator('kiv/SET_ROUNDUP');
export const reset_order = creator('kiv/RESET_ORDER');
export const register_sale = creator('kiv/REGISTER_SALE');
export const register_sale_success = creator('kiv/REGISTER_SALE_SUCCESS');
export const register_sale_failure = creator('kiv/REGISTER_SALE_FAILURE');
/**
 * Names no sale, because the sales still waiting for the present seller are looked up. Registered
 * and refused ones are not sent again.
 */
export const register_waiting_sales = creator('kiv/REGISTER_WAITING_SALES');
export const paid_sale_changed = creator('kiv/PAID_SALE_CHANGED');
/** The seller knows that the sale is registered. */
export const paid_sale_told = creator('kiv/PAID_SALE_TOLD');
export const kiv_load_user_data = creator('kiv/LOAD_USER_DATA');
export const kiv_load_user_data_skip = creator('kiv/LOAD_USER_DATA_SKIP');
export const kiv_load_user_data_success = creator('kiv/LOAD_USER_DATA_SUCCESS');
export const kiv_load_user_data_failure = creator('kiv/LOAD_USER_DATA_FAILURE');
export const kiv_save_user_data = creator('kiv/SAVE_USER_DATA');
export const kiv_save_user_data_success = creator('kiv/SAVE_USER_DATA_SUCCESS');
export const kiv_save_user_data_failure = creator('kiv/SAVE_USER_DATA_FAILURE');
/**
 * Takes just the fields to change. To clear a field, name it with the value undefined, as
 * deauthorizing does with `authCode`.
 */
export const update_square_settings = creator('kiv/UPDATE_SQUARE_SETTINGS');
export const authorize = creator('square/AUTHORIZE');
/**
 * Carries the location and the mobile code only; the seller's token has already gone into the
 * settings through `update_square_settings`.
 */
export const authorize_success = creator('square/AUTHORIZE_SUCCESS');
export const authorize_failure = creator('square/AUTHORIZE_FAILURE');
/**
 * Comes in place of `authorize_success` when the present authorization still holds, so a saga that
 * waits for the outcome has to take this one as well.
 */
export const authorize_skip = creator('square/AUTHORIZE_SKIP');
export const deauthorize = creator('square/DEAUTHORIZE');
export const deauthorize_success = creator('square/DEAUTHORIZE_SUCCESS');
export const deauthorize_failure = creator('square/DEAUTHORIZE_FAILURE');
export const fetch_square_locations = creator('square/FETCH_LOCATIONS');
/**
 * Its type begins with `kiv/`, unlike those of its request and failure, so use `.type` rather than
 * deriving the string from theirs.
 */
export const fetch_square_locations_success = creator('kiv/FETCH_SQUARE_LOCATIONS_SUCCESS');
export const fetch_square_locations_failure = creator('square/FETCH_LOCATIONS_FAILURE');
export const checkout = creator('square/CHECKOUT');
/**
 * Sent once the money has moved and before the sale is registered. `items` is the cart as it was
 * before the payment, which may no longer be the cart on the screen.
 */
export const checkout_success = creator('square/CHECKOUT_SUCCESS');
export const checkout_failure = creator('square/CHECKOUT_FAILURE');
