import type { AuthenticatedUser } from '../authentication/types';
import { getUserName } from '../authentication/user-name';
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

export const userReducer = digestReducerObject<UserState>(
  {
    // The stored record takes the place of the whole slice.
    LOAD_USER_SUCCESS: (_state, { user }: { type: string; user: AuthenticatedUser }) =>
      ({
        ...user,
        username: getUserName(user.username, user.profile?.firstName, user.profile?.lastName),
        masqueradeToken: user.token,
      }) as unknown as UserState,
    LOAD_USER_DATA: (state) => ({ ...state, loadingData: true }),
    GET_USER_DATA: (state) => ({ ...state, loadingData: true }),
    LOAD_USER_DATA_SUCCESS: (state) => ({ ...state, loadingData: false, loadComplete: true }),
    // Data fresh from the services is complete too, so writes recorded after a sign-in are sent in the same run.
    GET_USER_DATA_SUCCESS: (state) => ({ ...state, loadingData: false, loadComplete: true }),
  },
  initialState,
);
