import type { AppThunk } from '../types';
import * as usersLoadedStore from './store';

/** Finds out whose data is on this device already. Never fails: without the list everybody counts as new. */
export const getUserLoaded = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const users = await usersLoadedStore.getUserLoaded();
    dispatch({ type: 'LOAD_USER_LOADED_SUCCESS', users });
  } catch {
    dispatch({ type: 'LOAD_USER_LOADED_FAILURE' });
  }
};

export const removeUsersLoaded =
  (users: string[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await Promise.allSettled(users.map(usersLoadedStore.removeUser));
    dispatch({ type: 'REMOVE_USER_LOADED', users });
  };
