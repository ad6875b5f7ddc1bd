import { setNavRoot } from '../native-nav/actions';
import type { AppThunk } from '../types';

/** Without a session to resume the user signs in. */
export const loadSession =
  (_hasNewerVersion: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setNavRoot('login'));
  };
