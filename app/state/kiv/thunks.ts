import type { AppThunk } from '../types';
import { kiv_load_user_data_success } from './actions';
import { initialState } from './reducer';
import { getKivOwner } from './selectors';

export const isOwnStorefront = (): AppThunk<boolean> => (_dispatch, getState) => getState().kiv.owner === getKivOwner(getState());

/**
 * A cart filled for another scout, or by another user, must not be sold in this one's name. Tells whether there was
 * one, so that everything has to be read anew.
 */
export const openOwnStorefront = (): AppThunk<boolean> => (dispatch, getState) => {
  if (dispatch(isOwnStorefront())) return false;
  dispatch(kiv_load_user_data_success({ ...initialState, owner: getKivOwner(getState()) }));
  return true;
};
