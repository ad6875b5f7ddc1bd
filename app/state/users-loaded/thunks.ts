import type { AppThunk } from '../types';
import * as usersLoadedStore from './store';

/**
 * Finds out whose data this device holds for the signed-in person. Never rejects: without the list, everybody counts as new.
 */
export const getUserLoaded = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const users = await usersLoadedStore.getUserLoaded();
    dispatch({ type: 'LOAD_USER_LOADED_SUCCESS', users });
  } catch {
    dispatch({ type: 'LOAD_USER_LOADED_FAILURE' });
  }
};
