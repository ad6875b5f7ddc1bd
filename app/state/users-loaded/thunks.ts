import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import type { AppThunk } from '../types';

/** Finds out whose data is on this device already. Never fails: without the list everybody counts as new. */
export const getUserLoaded = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const users = await storage.listIds(StorageKey.userLoaded.key);
    dispatch({ type: 'LOAD_USER_LOADED_SUCCESS', users });
  } catch {
    dispatch({ type: 'LOAD_USER_LOADED_FAILURE' });
  }
};
