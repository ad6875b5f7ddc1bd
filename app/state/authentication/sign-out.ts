import { setNavRoot } from '../native-nav/actions';
import type { AppThunk } from '../types';

/** Leads back to the sign-in. */
export const logout = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setNavRoot('login'));
};
