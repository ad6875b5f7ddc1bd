import type { AppThunk } from '../types';
import { kiv_load_user_data_success } from './actions';
import { initialState } from './reducer';
import { getKivOwner } from './selectors';

/** A cart filled for another scout, or by another user, must not be sold in this one's name. */
export const openOwnStorefront = (): AppThunk => (dispatch, getState) => {
  const owner = getKivOwner(getState());
  if (getState().kiv.owner !== owner) dispatch(kiv_load_user_data_success({ ...initialState, owner }));
};
