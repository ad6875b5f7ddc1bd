/*
 * Maps each action type of the loaded-users slice to the fields its action carries.
 */
import type { NoFields } from '../read-actions';

export interface UsersLoadedActions {
  LOAD_USER_LOADED_SUCCESS: { users: string[] };
  LOAD_USER_LOADED_FAILURE: NoFields;
  UPDATE_USER_LOADED: { userId: string; expiredTime: Date };
  REMOVE_USER_LOADED: { users: string[] };
}
