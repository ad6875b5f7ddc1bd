import type { ReaderLocation } from 'app/platform/card-reader.types';
import { payloadAction } from '../payload-action';
import type {
  CardReaderSettings,
  Fundraiser,
  KivState,
  OrderDetails,
  OrderView,
  Product,
  ReceiptInfo,
  RoundUpChoice,
  SaleRequest,
  Transaction,
} from './types';

interface Callbacks<Result> {
  onSuccess?: (result: Result) => void;
  onError?: (error: unknown) => void;
}

interface Failure {
  error: unknown;
  errorType: string;
  message?: string;
}

export const fetch_scout_fundraisers = payloadAction<Callbacks<unknown>>('kiv/FETCH_SCOUT_FUNDRAISERS');
export const fetch_scout_fundraisers_success = payloadAction<{ fundraisers: readonly Fundraiser[] }>('kiv/FETCH_SCOUT_FUNDRAISERS_SUCCESS');
export const fetch_scout_fundraisers_failure = payloadAction<unknown>('kiv/FETCH_SCOUT_FUNDRAISERS_FAILURE');
export const select_fundraiser = payloadAction<{ fundraiser: Fundraiser }>('kiv/SELECT_FUNDRAISER');

export const fetch_fundraiser_products = payloadAction<Callbacks<readonly Product[]> & { fundraiserId?: string }>(
  'kiv/FETCH_FUNDRAISER_PRODUCTS',
);
export const fetch_fundraiser_products_success = payloadAction<{
  products: readonly Product[];
  fundraiser: Fundraiser;
  fundraiserId: string;
}>('kiv/FETCH_FUNDRAISER_PRODUCTS_SUCCESS');
export const fetch_fundraiser_products_failure = payloadAction<Failure>('kiv/FETCH_FUNDRAISER_PRODUCTS_FAILURE');

export const update_product_quantity = payloadAction<{ product: Product; quantity: number }>('kiv/UPDATE_PRODUCT_QUANTITY');
export const update_order_details = payloadAction<Partial<OrderDetails>>('kiv/UPDATE_ORDER_DETAILS');
export const set_roundup = payloadAction<RoundUpChoice>('kiv/SET_ROUNDUP');
export const reset_order = payloadAction('kiv/RESET_ORDER');

interface SaleCallbacks {
  /** `earlierSale` is set when another order than the one in the cart was registered. */
  onSuccess?: (response: unknown, earlierSale?: SaleRequest) => void;
  onError?: (error: unknown) => void;
}

interface Registration extends SaleCallbacks {
  transactionInfo: Transaction;
  /** The sale as it was when it was paid; without it the order of the moment is meant. */
  sale?: SaleRequest;
}

export const register_sale = payloadAction<Registration>('kiv/REGISTER_SALE');
export const register_sale_success = payloadAction<{ response: unknown }>('kiv/REGISTER_SALE_SUCCESS');
export const register_sale_failure = payloadAction<Failure>('kiv/REGISTER_SALE_FAILURE');

export const kiv_load_user_data = payloadAction('kiv/LOAD_USER_DATA');
export const kiv_load_user_data_skip = payloadAction('kiv/LOAD_USER_DATA_SKIP');
export const kiv_load_user_data_success = payloadAction<Partial<KivState>>('kiv/LOAD_USER_DATA_SUCCESS');
export const kiv_load_user_data_failure = payloadAction<unknown>('kiv/LOAD_USER_DATA_FAILURE');
export const kiv_save_user_data = payloadAction('kiv/SAVE_USER_DATA');
export const kiv_save_user_data_success = payloadAction<KivState>('kiv/SAVE_USER_DATA_SUCCESS');
export const kiv_save_user_data_failure = payloadAction<unknown>('kiv/SAVE_USER_DATA_FAILURE');

export const update_square_settings = payloadAction<Partial<CardReaderSettings>>('kiv/UPDATE_SQUARE_SETTINGS');

export const authorize = payloadAction<{ force?: boolean; onError?: (error: unknown) => void }>('square/AUTHORIZE');
export const authorize_success = payloadAction<{ authorizedLocation: ReaderLocation; mobileAuthCode: string }>('square/AUTHORIZE_SUCCESS');
export const authorize_failure = payloadAction<Failure>('square/AUTHORIZE_FAILURE');
export const authorize_skip = payloadAction('square/AUTHORIZE_SKIP');
export const deauthorize = payloadAction<{ onError?: (error: unknown) => void }>('square/DEAUTHORIZE');
export const deauthorize_success = payloadAction('square/DEAUTHORIZE_SUCCESS');
export const deauthorize_failure = payloadAction<Failure>('square/DEAUTHORIZE_FAILURE');

export const fetch_square_locations = payloadAction<{ onError?: (error: unknown) => void }>('square/FETCH_LOCATIONS');
export const fetch_square_locations_success = payloadAction<{ locations: readonly ReaderLocation[] }>('kiv/FETCH_SQUARE_LOCATIONS_SUCCESS');
export const fetch_square_locations_failure = payloadAction<Failure>('square/FETCH_LOCATIONS_FAILURE');

export const checkout = payloadAction<SaleCallbacks & { receiptInfo: ReceiptInfo; orderDetails: OrderView }>('square/CHECKOUT');
export const checkout_success = payloadAction<{ transactionInfo: Transaction }>('square/CHECKOUT_SUCCESS');
export const checkout_failure = payloadAction<Failure>('square/CHECKOUT_FAILURE');
