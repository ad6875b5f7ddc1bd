import * as api from 'app/api/authentication';
import { exitContext, hasIdentityChanged } from 'app/config/async-context';
import { StorageKey } from 'app/config/storage-keys';
import { googleSignIn } from 'app/platform/google-sign-in';
import { otherTabs } from 'app/platform/other-tabs';
import { setUserContext } from 'app/services/error-reporting';
import { dropQueueOf } from 'app/services/outbox/queue';
import { storage } from 'app/services/storage';
import { getOwnId } from 'app/utils/own-session';
import { forgetFavorites } from '../favorites/store';
import { setNavRoot } from '../native-nav/actions';
import { endSubscriptions } from '../notifications/subscriptions';
import type { AppThunk, RootState } from '../types';
import {
  clearState,
  DELETE_ACCOUNT,
  DELETE_ACCOUNT_FAILURE,
  DELETE_ACCOUNT_SUCCESS,
  LOAD_SESSION_SUCCESS,
  LOGOUT_USER_SUCCESS,
  SOFT_LOGOUT,
} from './actions';
import { removeUserData } from './remove-user-data';
import { isProviderGrant } from './session-renewal';

export { cleanAuthError, clearState } from './actions';

/** "Switch user": everything stays on the device, and the user can return through the picker. */
export const softLogout = (): AppThunk => (dispatch, getState) => {
  const { user } = getState();
  if (user.id) {
    const record = { key: StorageKey.userSettings.key, storageId: getOwnId(user) };
    storage.deleteItem({ ...record, itemId: 'isOfflineModeEnabled', mayStayInMemory: true }).catch(() => undefined);
    setUserContext({});
    dispatch({ type: SOFT_LOGOUT });
  }
  dispatch(clearState());
  dispatch(setNavRoot('login'));
};

/** Otherwise, the next sign-in with Google opens the same account without a question. */
const leaveGoogle = async (): Promise<void> => {
  await googleSignIn.revokeAccess();
  await googleSignIn.signOut();
};

/** Ends at the sign-in, even if a step fails. */
const leave =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    setUserContext({});
    // Clear the state first, so that answers that still arrive for this user are dropped and not stored again.
    dispatch(clearState());
    if (userId) await removeUserData(userId);
    dispatch({ type: LOGOUT_USER_SUCCESS, userId });
    dispatch(setNavRoot('login'));
    dispatch(clearState());
  };

/** Removes the user from this device. */
export const logout = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const userId = getOwnId(getState().user);
  dispatch(setNavRoot('loading'));
  // Before the other tabs hear of it: they would send the request without the password.
  await dispatch(endSubscriptions()).catch(() => undefined);
  otherTabs.tellLogout(userId);
  if (!hasIdentityChanged()) void leaveGoogle().catch(() => undefined);
  const follow = () => dispatch(followLogout(userId));
  // The user may have left meanwhile, and another one may be signed in.
  await (hasIdentityChanged() ? exitContext(follow) : follow());
};

/** Handles a logout in another tab. In this tab, the user may be signed in, or only be listed in the user picker. */
export const followLogout =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getOwnId(getState().user) === userId) {
      await dispatch(leave(userId));
      return;
    }
    await removeUserData(userId);
    const sessions = (getState().sessions ?? []).filter(({ id }) => String(id) !== userId);
    dispatch({ type: LOAD_SESSION_SUCCESS, sessions });
  };

/**
 * Users who sign in with a provider have no login name. The service knows them by their email address, which Apple sends
 * only once.
 */
const accountName = ({ profiles, user }: RootState): string => {
  const name = user.username ?? '';
  if (!isProviderGrant(user.grantType) || name.includes('@')) return name;
  return profiles[getOwnId(user)]?.emails?.find(({ email }) => email)?.email ?? name;
};

export const deleteAccount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { user } = getState();
  const username = accountName(getState());
  dispatch({ type: DELETE_ACCOUNT });
  try {
    // The login name belongs to the user, but the current token to another member.
    if (user.masquerade) throw new Error('Not while acting as another member');
    await api.deleteAccount(username);
  } catch {
    throw dispatch({ type: DELETE_ACCOUNT_FAILURE, error: { message: 'deleteAccountFailed' } });
  }
  dispatch({ type: DELETE_ACCOUNT_SUCCESS, username });
  await Promise.allSettled([dropQueueOf(getOwnId(user)), forgetFavorites()]);
  await dispatch(logout());
};
