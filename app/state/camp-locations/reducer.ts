/*
 * Keeps the state of the search for camps. Starting a search or failing leaves the previous
 * `entries` in place; only a successful search replaces them, and it clears the error.
 */
import { digestReducerObject } from '../reducer-tables';
import type { CampLocationsState } from './types';

export const initialState: CampLocationsState = {};

export const campLocationsReducer = digestReducerObject<CampLocationsState>(
  {
    SEARCH_CAMPS: (state) => ({ ...state, loading: true, error: {} }),
    SEARCH_CAMPS_SUCCESS: (state, { campArray }) => ({
      ...state,
      loading: false,
      error: {},
      entries: campArray,
    }),
    SEARCH_CAMPS_FAILURE: (state, { error }) => ({
      ...state,
      loading: false,
      error,
    }),
  },
  initialState,
);
