import { digestReducerObject } from '../reducer-tables';
import type { UsersLoadedState } from './types';

export const initialState: UsersLoadedState = {};

export const usersLoadedReducer = digestReducerObject<UsersLoadedState>(
  {
    // An earlier run has loaded these users, so their data is on the device, but due for a new read.
    LOAD_USER_LOADED_SUCCESS: (_state, { users }) => {
      const now = new Date();
      return Object.fromEntries(users.map((id) => [id, now]));
    },
    LOAD_USER_LOADED_FAILURE: () => ({}),
    UPDATE_USER_LOADED: (state, { userId, expiredTime }) => ({
      ...state,
      [userId]: expiredTime,
    }),
    REMOVE_USER_LOADED: (state, { users }) => Object.fromEntries(Object.entries(state).filter(([id]) => !users.includes(id))),
  },
  initialState,
);
