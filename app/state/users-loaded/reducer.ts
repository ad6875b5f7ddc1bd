import { digestReducerObject } from '../reducer-tables';
import type { UsersLoadedState } from './types';

export const initialState: UsersLoadedState = {};

export const usersLoadedReducer = digestReducerObject<UsersLoadedState>(
  {
    // Known from an earlier run, so the device has their data, but it is due for a new load.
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
