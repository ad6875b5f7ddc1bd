import { fetchCanceled } from '../read-guard';
import type { AppAction, AppThunk } from '../types';
import {
  GET_USER_ROLE,
  GET_USER_ROLE_CANCELED,
  GET_USER_ROLE_FAILURE,
  GET_USER_ROLE_SUCCESS,
  LOAD_USER_ROLE,
  LOAD_USER_ROLE_FAILURE,
  LOAD_USER_ROLE_SUCCESS,
} from './actions';
import type { UserRole } from './role-types';
import * as service from './roles-service';
import { getOwnPersonGuid } from './selectors';

/**
 * Loads the roles from the device. Rejects if there are none. They are then read from the service and reach the slice on
 * their own.
 */
export const loadUserRoles =
  (userId?: string | null): AppThunk<Promise<UserRole[]>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    const id = String(userId || user.id || '');
    dispatch({ type: LOAD_USER_ROLE, userId: id });
    try {
      const roles = await service.loadUserRoles(id, app.online);
      dispatch({ type: LOAD_USER_ROLE_SUCCESS, roles });
      return roles;
    } catch (error) {
      dispatch({ type: LOAD_USER_ROLE_FAILURE, userId: id, error });
      throw error;
    }
  };

/** Reads the roles from the service. Never rejects, because the result is in the user slice. */
export const getUserRoles =
  (userId?: string | null, personGuid?: string | null, token?: string): AppThunk<Promise<UserRole[] | AppAction | undefined>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    const id = String(userId || user.id || '');
    const guid = personGuid || getOwnPersonGuid(getState());
    if (app.online === false || !(token || user.token) || !guid) {
      return dispatch({ type: GET_USER_ROLE_CANCELED, userId: id, error: fetchCanceled });
    }
    dispatch({ type: GET_USER_ROLE, userId: id });
    try {
      const roles = await service.getUserRoles(id, guid, token);
      dispatch({ type: GET_USER_ROLE_SUCCESS, roles });
      return roles;
    } catch (error) {
      dispatch({ type: GET_USER_ROLE_FAILURE, userId: id, error });
      return undefined;
    }
  };
