import { digestReducerObject } from '../reducer-tables';
import type { UserState } from './types';

export const initialState: UserState = {
  logging: false,
  error: null,
  isAuthenticated: false,
  token: null,
  masquerade: null,
  masqueradeError: null,
  selectedProfile: null,
  fetchingRoles: false,
  roleTypesError: null,
  viewYouthAsLeader: false,
  roles: [],
};

export const userReducer = digestReducerObject<UserState>({}, initialState);
