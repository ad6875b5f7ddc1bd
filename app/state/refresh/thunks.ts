/*
 * Moves the hint's state between the device and the store, with one record per user id. The two
 * storage helpers turn their failures into an empty object, so a storage error never keeps the
 * thunks from dispatching.
 */
import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import type { AppThunk } from '../types';
import { ACCEPT_REFRESH_MESSAGE, LOAD_REFRESH_STATUS } from './actions';
import type { RefreshState } from './types';

const { key } = StorageKey.refresh;

export const loadRefresh = async (userId: string): Promise<RefreshState> => {
  try {
    return ((await storage.loadRecord({ key, id: userId })) as RefreshState | null | undefined) ?? {};
  } catch {
    // A record that can't be read counts like a missing one: the hint is not yet accepted.
    return {};
  }
};

export const saveRefresh = async (userId: string, refresh: RefreshState): Promise<unknown> => {
  try {
    return await storage.saveRecord({ key, id: userId, data: refresh });
  } catch {
    return {};
  }
};

export const loadRefreshStatus =
  (userId?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // An empty id also falls back to the user in the state. Without either, the device isn't read
    // and the hint's state is reset.
    const id = userId || getState().user.id;
    dispatch({ type: LOAD_REFRESH_STATUS, refresh: id ? await loadRefresh(id) : {} });
  };

/** The hint disappears even if the device can't store that. It then comes back at the next start. */
export const acceptRefreshMessage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { id } = getState().user;
  if (id) await saveRefresh(id, { accepted: true });
  dispatch({ type: ACCEPT_REFRESH_MESSAGE });
};
