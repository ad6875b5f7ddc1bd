import { StorageKey } from 'app/config/storage-keys';
import { API_TOKEN_EXPIRE_TIME } from 'app/config/environments';
import { getBoundStore } from 'app/config/store-access';
import { addBreadcrumb } from 'app/services/error-reporting';
import { timeoutError, UnreachableError, type FailedResponse } from 'app/services/http-errors';
import { keychain } from 'app/services/keychain';
import { mayTakeBack, noteRenewal } from 'app/services/renewal-pace';
import { setNavRootSubRoute } from '../native-nav/actions';
import { updateUserSettings } from '../settings/thunks';
import type { AppDispatch, RootState } from '../types';
import { REFRESH_SESSION, REFRESH_SESSION_CANCELED, REFRESH_SESSION_FAILURE, REFRESH_SESSION_SUCCESS } from './actions';
import { authStrategies, REMOTE } from './strategies';
import type { AuthenticatedUser } from './types';
import { getOwnId } from './user-name';

const MINUTE = 60000;
const PROVIDER_GRANTS = ['credentials-apple-header', 'credentials-google-header'];
/** Without a password here: such a session can't be renewed behind its person's back. */
export const isProviderGrant = (grantType?: string | null): boolean => PROVIDER_GRANTS.includes(grantType ?? '');

/**
 * Nobody has judged the password: the network is missing or leads to a page of its own, or the service itself is in
 * trouble. Platforms tell a missing network by this kind of error.
 */
const isSilence = (failure: unknown): boolean => {
  const { code, name, response, status = response?.status } = (failure ?? {}) as FailedResponse;
  return code === timeoutError.code || name === 'TypeError' || Number(status) >= 500 || response?.ok === true;
};

/** Renews the session with the stored password. Waiting requests share the promise, which it puts into the state. */
export const refreshSession = (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
  const { user } = getState();
  const { username, sessionRefreshDate } = user;
  const id = getOwnId(user);
  // Neither another user nor a newer session of the same one may get this result.
  const isWanted = (): boolean => {
    const now = getState().user;
    return getOwnId(now) === id && now.sessionRefreshDate === sessionRefreshDate;
  };

  const signInAgain = async (): Promise<AuthenticatedUser> => {
    const password = await keychain.get(StorageKey.userCredentials.key, id);
    if (!password) throw { message: 'noPassword' };
    return authStrategies.authenticate(REMOTE, { username: username ?? '', password, isWanted });
  };
  const renew = async (): Promise<void> => {
    let renewed: AuthenticatedUser;
    try {
      renewed = await signInAgain();
      if (!isWanted()) throw { message: 'signedOut' };
    } catch (failure) {
      if (isWanted() && isSilence(failure)) {
        dispatch({ type: REFRESH_SESSION_CANCELED });
        throw new UnreachableError();
      }
      if (isWanted()) {
        // The screen that the rejection leads to reads the block, so it is written first.
        await dispatch(updateUserSettings({ accountBlocked: true }, id));
        if (isWanted()) dispatch({ type: REFRESH_SESSION_FAILURE, error: 'refreshSessionFailed' });
      }
      throw undefined;
    }
    const { token, sessionToken } = renewed;
    dispatch({ type: REFRESH_SESSION_SUCCESS, token, sessionToken, sessionRefreshDate: Date.now() });
    await dispatch(updateUserSettings({ accountBlocked: false }, id));
  };

  noteRenewal(id);
  const refreshSessionPromise = renew();
  // In the same turn in which the renewal starts: every later caller must find it running.
  dispatch({ type: REFRESH_SESSION, refreshSessionPromise });
  return refreshSessionPromise;
};

const isRefused = ({ token, masqueradeToken, ...user }: RootState['user'], refusedToken?: string): boolean =>
  refusedToken !== undefined && [token, masqueradeToken].includes(refusedToken) && mayTakeBack(getOwnId(user));

/** Settles when the session may be used; one that is too old or was refused is renewed first, once for all who wait. */
export const refreshPromise = async (refusedToken?: string): Promise<unknown> => {
  const store = getBoundStore<RootState>();
  if (!store) return undefined;
  const { app, user } = store.getState();
  if (user.refreshingSession) return user.refreshSessionPromise;

  addBreadcrumb('USER', 'Check if is token expired');
  const age = Math.trunc((Date.now() - Number(user.sessionRefreshDate ?? NaN)) / MINUTE);
  const isOnline = app.online === undefined || app.online === true;
  if (!((age > API_TOKEN_EXPIRE_TIME || isRefused(user, refusedToken)) && isOnline)) {
    addBreadcrumb('USER', 'Valid token');
    return user;
  }

  addBreadcrumb('USER', 'Token expired');
  const dispatch = store.dispatch as unknown as AppDispatch;
  if (!isProviderGrant(user.grantType)) {
    addBreadcrumb('USER', 'Renewing session with credential');
    return refreshSession(dispatch, () => store.getState());
  }
  addBreadcrumb('USER', 'User needs to renew session with 3rd party login');
  await dispatch(updateUserSettings({ accountBlocked: true }, getOwnId(user)));
  dispatch(setNavRootSubRoute('login', 'LoginBlocked'));
  throw new Error('Session expired with third party login');
};

/** How long known data wait for the service, in ms. */
const PATIENCE = 500;

/**
 * The same for who only opens what the device holds: that needs no service. A refusal that comes later still asks for
 * the password, with the first request that waits for it.
 */
export const refreshIfReachable = (): Promise<unknown> => {
  const renewal = refreshPromise().catch((error: unknown) => {
    if (!(error instanceof UnreachableError)) throw error;
  });
  return Promise.race([renewal, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
};
