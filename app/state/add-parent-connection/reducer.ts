/*
 * Holds the progress and results of the scout search and of the connection, with a separate flag
 * and error for each. The handlers copy the state and replace only the fields of their step.
 */
import { digestReducerObject } from '../reducer-tables';
import * as actions from './actions';
import type { AddParentConnectionState } from './types';

export const initialState: AddParentConnectionState = {
  isSearchingScout: false,
  searchScoutError: null,
  scoutFound: null,
  isConnectingScout: false,
  connectError: null,
  connectedScout: null,
};

export const addParentConnectionReducer = digestReducerObject<AddParentConnectionState>(
  {
    // Also clears the last connection, so a new search starts without an old result.
    // `searchValues` stays until a search succeeds.
    [actions.SEARCH_SCOUT]: (state) => ({
      ...state,
      isSearchingScout: true,
      searchScoutError: null,
      scoutFound: null,
      connectedScout: null,
    }),
    [actions.SEARCH_SCOUT_SUCCESS]: (state, { payload }) => ({
      ...state,
      isSearchingScout: false,
      searchValues: payload.searchValues,
      scoutFound: payload.scouts,
    }),
    [actions.SEARCH_SCOUT_FAILURE]: (state, { payload }) => ({
      ...state,
      isSearchingScout: false,
      searchScoutError: payload.error,
    }),
    [actions.PARENT_CONNECT_SCOUT]: (state) => ({
      ...state,
      isConnectingScout: true,
      connectedScout: null,
      connectError: null,
    }),
    [actions.PARENT_CONNECT_SCOUT_SUCCESS]: (state, { connectedScout }) => ({
      ...state,
      isConnectingScout: false,
      connectedScout,
      connectError: null,
    }),
    // An offline attempt gets here without a preceding `PARENT_CONNECT_SCOUT`, so `connectedScout`
    // then keeps its value.
    [actions.PARENT_CONNECT_SCOUT_FAILURE]: (state, { error }) => ({
      ...state,
      isConnectingScout: false,
      connectError: error,
    }),
  },
  initialState,
);
