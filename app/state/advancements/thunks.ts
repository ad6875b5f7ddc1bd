import type { AppThunk } from '../types';

/** Reads the lists of every kind of advancement anew. No kind can be read yet, so the read ends as cancelled. */
export const getAdvancements =
  (_userId?: string, _isForced = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: 'GET_ADVANCEMENTS_CANCELED', error: { message: 'fetchCanceled' } });
  };
