import type { AppThunk } from '../types';
import { kiv_load_user_data_success, paid_sale_changed } from './actions';
import { keepSale } from './paid-sales';
import { initialState } from './reducer';
import { getKivOwner, isSameSeller } from './selectors';
import type { PaidSale } from './types';

export const isOwnStorefront = (): AppThunk<boolean> => (_dispatch, getState) => getState().kiv.owner === getKivOwner(getState());

/**
 * A cart filled for another scout or by another user must not be sold in this scout's name. Returns whether it was emptied, so
 * that the caller reads everything again. The user goes on selling at the location that they chose.
 */
export const openOwnStorefront = (): AppThunk<boolean> => (dispatch, getState) => {
  if (dispatch(isOwnStorefront())) return false;
  const { paidSales, squareSettings } = getState().kiv;
  const { locations, selectedLocation } = isSameSeller(getState()) ? squareSettings : initialState.squareSettings;
  dispatch(
    kiv_load_user_data_success({
      ...initialState,
      squareSettings: { ...initialState.squareSettings, locations, selectedLocation },
      paidSales,
      owner: getKivOwner(getState()),
    }),
  );
  return true;
};

/** Hides the sale, but keeps it on record, because the buyer has paid. */
export const putSaleAside =
  (paidSale: PaidSale): AppThunk =>
  (dispatch) => {
    const aside: PaidSale = { ...paidSale, status: 'aside' };
    dispatch(paid_sale_changed(aside));
    void keepSale(aside).catch(() => undefined);
  };
