/*
 * Fetches the viewed scout's fundraisers and the products of one fundraiser, and saves and loads
 * the storefront of the user shown. Each saga starts a thunk for its action; the thunk reads the
 * state, calls the service or the storage, and reports the result with another action. A fetched
 * list of fundraisers is saved straight away, while fetched products wait for a later save.
 * takeEvery doesn't cancel an earlier run, so answers can arrive in any order.
 */
import { takeEvery } from 'redux-saga/effects';
import { requestFundraiser, requestFundraisers } from 'app/api/fundraising';
import { exitContext } from 'app/config/async-context';
import { DEFAULT_PRODUCT_IMAGE } from 'app/config/environments';
import { StorageKey } from 'app/config/storage-keys';
import { ErrorTypes, withApiErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { startThunk } from '../start-thunk';
import type { AppThunk, RootState } from '../types';
import { findViewedProgram, getSelectedProfile, getViewedOrganizationGuid } from '../user/selectors';
import * as actions from './actions';
import type { KivActions } from './actions';
import { STORED_FOR } from './paid-sales';
import { getKivOwner } from './selectors';
import type { Fundraiser, KivState, Product } from './types';

export const toFailure = (error: unknown) => ({
  error,
  errorType: ErrorTypes.API_ERROR,
  message: (error as { message?: string } | undefined)?.message,
});

/**
 * A missing person or organization rejects, so the caller reports a failure, whereas a scout
 * without a unit gets an empty list as a success.
 */
const getScoutFundraisers = async (state: RootState): Promise<{ results: Fundraiser[] }> => {
  const { personGuid } = getSelectedProfile(state);
  const organizationGuid = getViewedOrganizationGuid(state);
  if (!personGuid) throw new Error('Person GUID is empty');
  // Without a unit, there are no fundraisers. Trying again wouldn't change that.
  if (!organizationGuid && !findViewedProgram(state.user, state.profiles)?.unitId) return { results: [] };
  if (!organizationGuid) throw new Error('Organization GUID is empty');
  return withApiErrorCode('get-scout-fundraisers', () => requestFundraisers(organizationGuid, personGuid));
};

const fetchFundraisers =
  ({ onSuccess, onError }: KivActions['kiv/FETCH_SCOUT_FUNDRAISERS']['payload']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Taken before the request and compared with the state after it, because the user, scout or
    // unit shown may change while the answer is on its way.
    const state = getState();
    try {
      const body = await getScoutFundraisers(state);
      // An answer without a list counts as a failure, so it can't replace the fundraisers already
      // in the store.
      if (!Array.isArray(body.results)) throw new Error('The answer has no fundraisers');
      // Another scout's list must not fill this one's storefront.
      if (getKivOwner(exitContext(getState)) !== getKivOwner(state)) return;
      dispatch(actions.fetch_scout_fundraisers_success({ fundraisers: body.results }));
      // The list must be in the store first, because saving reads it from there.
      dispatch(actions.kiv_save_user_data());
      onSuccess?.(body);
    } catch (error) {
      onError?.(error);
      dispatch(actions.fetch_scout_fundraisers_failure(error));
    }
  };

interface OrderRecord extends Omit<Product, 'id' | 'name'> {
  productId: string | number;
  productName?: string;
  bulkShippable?: unknown;
}

type FundraiserBody = Fundraiser & { order: OrderRecord[] };

/**
 * The spread comes first so that the fields below win. A productId of 42 becomes the id '42', and
 * an empty thumbnail gets the default image just as a missing one does.
 */
const toProduct = (item: OrderRecord): Product => ({
  ...item,
  id: String(item.productId),
  name: item.productName,
  thumbnail: item.thumbnail || DEFAULT_PRODUCT_IMAGE,
});

const getFundraiserProducts = async (state: RootState, fundraiserId: string): Promise<FundraiserBody> => {
  const organizationGuid = getViewedOrganizationGuid(state);
  if (!organizationGuid) throw new Error('Organization GUID is empty');
  return withApiErrorCode('get-fundraiser-products', () => requestFundraiser(organizationGuid, fundraiserId));
};

const fetchProducts =
  ({ fundraiserId = '', onSuccess, onError }: KivActions['kiv/FETCH_FUNDRAISER_PRODUCTS']['payload']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const fundraiser = await getFundraiserProducts(getState(), fundraiserId);
      // Only a real true passes: a product with 'true', 1 or no value is left out.
      const products = fundraiser.order.filter(({ bulkShippable }) => bulkShippable === true).map(toProduct);
      // Products are filed under the id that was asked for. The whole fundraiser goes along
      // because the reducer takes the processing fee from it.
      dispatch(actions.fetch_fundraiser_products_success({ products, fundraiser, fundraiserId }));
      onSuccess?.(products);
    } catch (error) {
      onError?.(error);
      dispatch(actions.fetch_fundraiser_products_failure(toFailure(error)));
    }
  };

/**
 * User 15 gets 'user-15'. An absent id must fail here, or everybody without one would share the
 * record 'user-undefined'. loadPaidSales cuts the same prefix off to get the member ids back.
 */
const storedId = (id: unknown): string => {
  if (!id) throw new Error(`Invalid user id ${String(id)}`);
  return STORED_FOR + String(id);
};

/** Credentials stay in memory, so the reader is authorised again after a restart. Paid sales have their own records. */
const toStored = ({ paidSales: _, ...kiv }: KivState): Partial<KivState> => ({
  ...kiv,
  squareSettings: {
    ...kiv.squareSettings,
    authInfo: { ...kiv.squareSettings.authInfo, token: '', AuthorizationCode: '' },
    authCode: '',
  },
});

const saveUserData = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const { user, kiv } = getState();
    const data = toStored(kiv);
    await storage.saveSecure({ key: StorageKey.kivData.key, id: storedId(user.id), data, mayStayInMemory: true });
    dispatch(actions.kiv_save_user_data_success(data));
  } catch (error) {
    dispatch(actions.kiv_save_user_data_failure(error));
  }
};

const loadUserData = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const { user, kiv } = getState();
    // A load during or after another one is skipped, as the stored copy would overwrite what has
    // changed in memory since.
    if (kiv.loadingSuccess || kiv.loading) {
      dispatch(actions.kiv_load_user_data_skip());
      return;
    }
    const data = await storage.loadSecure<KivState>({ key: StorageKey.kivData.key, id: storedId(user.id) });
    dispatch(actions.kiv_load_user_data_success(data));
  } catch (error) {
    dispatch(actions.kiv_load_user_data_failure(error));
  }
};

export function* saga_fetch_scout_fundraisers() {
  yield takeEvery(actions.fetch_scout_fundraisers.type, startThunk(fetchFundraisers));
}
export function* saga_fetch_fundraiser_products() {
  yield takeEvery(actions.fetch_fundraiser_products.type, startThunk(fetchProducts));
}
export function* saga_save_kiv_user_data() {
  yield takeEvery(actions.kiv_save_user_data.type, startThunk(saveUserData));
}
export function* saga_load_kiv_user_data() {
  yield takeEvery(actions.kiv_load_user_data.type, startThunk(loadUserData));
}
