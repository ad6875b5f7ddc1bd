import { StorageKey } from 'app/config/storage-keys';
import { takesToken } from 'app/api/persons';
import { API_TOKEN_EXPIRE_TIME } from 'app/config/environments';
import { getBoundStore } from 'app/config/store-access';
import { runExclusively } from 'app/platform/run-exclusively';
import { addBreadcrumb } from 'app/services/error-reporting';
import { timeoutError, UnreachableError, type FailedResponse } from 'app/services/http-errors';
import { keychain } from 'app/services/keychain';
import { hasRenewed, mayTakeBack, noteRenewal } from 'app/services/renewal-pace';
import { storage } from 'app/services/storage';
import { getOwnId, getOwnToken } from 'app/utils/own-session';
import { setNavRootSubRoute } from '../native-nav/actions';
import { updateUserSettings } from '../settings/thunks';
import type { AppDispatch, RootState } from '../types';
import { REFRESH_SESSION, REFRESH_SESSION_CANCELED, REFRESH_SESSION_FAILURE, REFRESH_SESSION_SUCCESS } from './actions';
import { authStrategies, readUser, REMOTE } from './strategies';
import type { AuthenticatedUser } from './types';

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

const isTooOld = (sessionRefreshDate: unknown): boolean =>
  Math.trunc((Date.now() - Number(sessionRefreshDate ?? NaN)) / MINUTE) > API_TOKEN_EXPIRE_TIME;

/** Tabs share one session: what another one has renewed is taken over, or they would end each other's in turn. */
const readRenewed = async (user: RootState['user']): Promise<AuthenticatedUser | undefined> => {
  await storage.refresh(StorageKey.user.key);
  const stored = await readUser(getOwnId(user)).catch(() => undefined);
  const isNewer = stored && stored.token !== getOwnToken(user) && stored.sessionRefreshDate > Number(user.sessionRefreshDate);
  return isNewer && !isTooOld(stored.sessionRefreshDate) ? stored : undefined;
};

/**
 * A single call may refuse whatever token it gets. Where a renewal costs its person the place, or has been tried before,
 * the portal tells first whether it's the session.
 */
const isStillGood = async (user: RootState['user'], isRepeated: boolean, refusedToken?: string): Promise<boolean> => {
  if (!refusedToken || isTooOld(user.sessionRefreshDate)) return false;
  return (isRepeated || Boolean(user.masquerade) || isProviderGrant(user.grantType)) && takesToken(String(user.id), refusedToken);
};

/** Renews the session with the stored password. Waiting requests share the promise, which it puts into the state. */
export const refreshSession = (dispatch: AppDispatch, getState: () => RootState, refusedToken?: string): Promise<void> => {
  const { user } = getState();
  const { username, sessionRefreshDate } = user;
  const id = getOwnId(user);
  const isRepeated = hasRenewed(id);
  // Neither another user nor a newer session of the same one may get this result.
  const isWanted = (): boolean => {
    const now = getState().user;
    return getOwnId(now) === id && now.sessionRefreshDate === sessionRefreshDate;
  };

  const signInAgain = async (): Promise<AuthenticatedUser> => {
    if (isProviderGrant(user.grantType)) throw { message: 'thirdPartyLogin' };
    const password = await keychain.get(StorageKey.userCredentials.key, id);
    if (!password) throw { message: 'noPassword' };
    return authStrategies.authenticate(REMOTE, { username: username ?? '', password, isWanted });
  };
  /** Nothing when the session is good as it is. */
  const findSession = async (): Promise<AuthenticatedUser | undefined> => {
    const renewed = await readRenewed(user);
    if (renewed) return renewed;
    return (await isStillGood(user, isRepeated, refusedToken)) ? undefined : signInAgain();
  };
  const end = async (): Promise<void> => {
    // The screen that the rejection leads to reads the block, so it is written first.
    await dispatch(updateUserSettings({ accountBlocked: true }, id));
    if (!isWanted()) return;
    if (isProviderGrant(user.grantType)) {
      addBreadcrumb('USER', 'User needs to renew session with 3rd party login');
      dispatch({ type: REFRESH_SESSION_CANCELED });
      // Who is logging out is on his way to the sign-in.
      if (getState().nativeNav.root !== 'loading') dispatch(setNavRootSubRoute('login', 'LoginBlocked'));
    } else dispatch({ type: REFRESH_SESSION_FAILURE, error: 'refreshSessionFailed' });
  };
  const renew = async (): Promise<void> => {
    let renewed: AuthenticatedUser | undefined;
    try {
      renewed = await runExclusively(`renewal ${id}`, findSession);
      if (!isWanted()) throw { message: 'signedOut' };
    } catch (failure) {
      if (isWanted() && isSilence(failure)) {
        dispatch({ type: REFRESH_SESSION_CANCELED });
        throw new UnreachableError();
      }
      if (isWanted()) await end();
      throw undefined;
    }
    if (!renewed) {
      dispatch({ type: REFRESH_SESSION_CANCELED });
      return;
    }
    const { token, sessionToken } = renewed;
    dispatch({ type: REFRESH_SESSION_SUCCESS, token, sessionToken, sessionRefreshDate: renewed.sessionRefreshDate });
    await dispatch(updateUserSettings({ accountBlocked: false }, id));
  };

  noteRenewal(id);
  const refreshSessionPromise = renew();
  // In the same turn in which the renewal starts: every later caller must find it running.
  dispatch({ type: REFRESH_SESSION, refreshSessionPromise });
  return refreshSessionPromise;
};

const isRefused = (user: RootState['user'], refusedToken?: string): boolean =>
  Boolean(refusedToken) && [user.token, getOwnToken(user)].includes(refusedToken) && mayTakeBack(getOwnId(user));

/** Settles when the session may be used; one that is too old or was refused is renewed first, once for all who wait. */
export const refreshPromise = async (refusedToken?: string): Promise<unknown> => {
  const store = getBoundStore<RootState>();
  if (!store) return undefined;
  const { app, user } = store.getState();
  if (user.refreshingSession) return user.refreshSessionPromise;

  addBreadcrumb('USER', 'Check if is token expired');
  const isOnline = app.online === undefined || app.online === true;
  if (!((isTooOld(user.sessionRefreshDate) || isRefused(user, refusedToken)) && isOnline)) {
    addBreadcrumb('USER', 'Valid token');
    return user;
  }
  addBreadcrumb('USER', 'Token expired');
  return refreshSession(store.dispatch as unknown as AppDispatch, () => store.getState(), refusedToken);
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
