import { digestReducerObject } from '../reducer-tables';
import type { AddParentConnectionState } from './types';

export const initialState: AddParentConnectionState = {
  isSearchingScout: false,
  searchScoutError: null,
  scoutFound: null,
  isConnectingScout: false,
  connectError: null,
  connectedScout: null,
};

export const addParentConnectionReducer = digestReducerObject<AddParentConnectionState>({}, initialState);
