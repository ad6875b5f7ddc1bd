import { StorageKey } from 'app/config/storage-keys';
import { takesToken } from 'app/api/persons';
import { API_TOKEN_EXPIRE_TIME } from 'app/config/environments';
import { getBoundStore } from 'app/config/store-access';
import { runExclusively } from 'app/platform/run-exclusively';
import { addBreadcrumb } from 'app/services/error-reporting';
import { SessionError, timeoutError, UnreachableError, type FailedResponse } from 'app/services/http-errors';
import { keychain } from 'app/services/keychain';
import { hasRenewed, mayTakeBack, noteRenewal } from 'app/services/renewal-pace';
import { storage } from 'app/services/storage';
import { getOwnId, getOwnToken } from 'app/utils/own-session';
import { setNavRootSubRoute } from '../native-nav/actions';
import { updateUserSettings } from '../settings/thunks';
import type { AppDispatch, AppThunk, RootState } from '../types';
import { REFRESH_SESSION, REFRESH_SESSION_CANCELED, REFRESH_SESSION_FAILURE, REFRESH_SESSION_SUCCESS } from './actions';
import { authStrategies, readUser, REMOTE } from './strategies';
import type { AuthenticatedUser } from './types';

type User = RootState['user'];

const MINUTE = 60000;
const PROVIDER_GRANTS = ['credentials-apple-header', 'credentials-google-header'];
/** There is no password for these sessions on the device, so they can't be renewed in the background. */
export const isProviderGrant = (grantType?: string | null): boolean => PROVIDER_GRANTS.includes(grantType ?? '');

/**
 * True if no service has checked the password: there is no network, the network leads to a login page of its own, or the
 * service itself has a problem. Platforms report a missing network as a `TypeError`.
 */
const isSilence = (failure: unknown): boolean => {
  const { code, name, response, status = response?.status } = (failure ?? {}) as FailedResponse;
  return code === timeoutError.code || name === 'TypeError' || Number(status) >= 500 || response?.ok === true;
};

const isTooOld = (sessionRefreshDate: unknown): boolean =>
  Math.trunc((Date.now() - Number(sessionRefreshDate ?? NaN)) / MINUTE) > API_TOKEN_EXPIRE_TIME;

/** Tabs share one session. Returns the session if another tab has already renewed it, because a second renewal would end it. */
const readRenewed = async (user: User): Promise<AuthenticatedUser | undefined> => {
  await storage.refresh(StorageKey.user.key);
  const stored = await readUser(getOwnId(user)).catch(() => undefined);
  const isNewer = stored && stored.token !== getOwnToken(user) && stored.sessionRefreshDate > Number(user.sessionRefreshDate);
  return isNewer && !isTooOld(stored.sessionRefreshDate) ? stored : undefined;
};

interface Renewal {
  /** The user as they were when the renewal began. */
  user: User;
  /** The token that a service refused. */
  refusedToken?: string;
  isRepeated: boolean;
  /** False once there is another user or a newer session. Neither may get the result. */
  isWanted: () => boolean;
}

/**
 * A single call may refuse any token. If a renewal would end the user's session or was tried before, this first asks the
 * portal whether the session is really invalid.
 */
const isStillGood = async ({ user, refusedToken, isRepeated }: Renewal): Promise<boolean> => {
  if (!refusedToken || isTooOld(user.sessionRefreshDate)) return false;
  return (isRepeated || Boolean(user.masquerade) || isProviderGrant(user.grantType)) && takesToken(String(user.id), refusedToken);
};

const signInAgain = async ({ user, isWanted }: Renewal): Promise<AuthenticatedUser> => {
  if (isProviderGrant(user.grantType)) throw { message: 'thirdPartyLogin' };
  addBreadcrumb('USER', 'Renewing session with credential');
  const password = await keychain.get(StorageKey.userCredentials.key, getOwnId(user));
  if (!password) throw { message: 'noPassword' };
  return authStrategies.authenticate(REMOTE, { username: user.username ?? '', password, isWanted });
};

/** Returns `undefined` if the current session is still valid. */
const findSession = async (renewal: Renewal): Promise<AuthenticatedUser | undefined> => {
  const renewed = await readRenewed(renewal.user);
  if (renewed) return renewed;
  return (await isStillGood(renewal)) ? undefined : signInAgain(renewal);
};

/** The user has to sign in again. */
const endSession =
  ({ user, isWanted }: Renewal): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Store the block first, because the screen that opens after the rejection reads it.
    await dispatch(updateUserSettings({ accountBlocked: true }, getOwnId(user)));
    if (!isWanted()) return;
    if (!isProviderGrant(user.grantType)) {
      dispatch({ type: REFRESH_SESSION_FAILURE, error: 'refreshSessionFailed' });
      return;
    }
    addBreadcrumb('USER', 'User needs to renew session with 3rd party login');
    dispatch({ type: REFRESH_SESSION_CANCELED });
    // A user who is logging out is already on the way to the sign-in.
    if (getState().nativeNav.root !== 'loading') dispatch(setNavRootSubRoute('login', 'LoginBlocked'));
  };

const renew =
  (renewal: Renewal): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { user, isWanted } = renewal;
    const id = getOwnId(user);
    let session: AuthenticatedUser | undefined;
    try {
      session = await runExclusively(`renewal ${id}`, () => findSession(renewal));
    } catch (failure) {
      if (isWanted() && isSilence(failure)) {
        dispatch({ type: REFRESH_SESSION_CANCELED });
        throw new UnreachableError();
      }
      if (isWanted()) await dispatch(endSession(renewal));
      throw new SessionError();
    }
    if (!isWanted()) throw new SessionError();
    if (!session) {
      dispatch({ type: REFRESH_SESSION_CANCELED });
      return;
    }
    const { token, sessionToken, sessionRefreshDate } = session;
    dispatch({ type: REFRESH_SESSION_SUCCESS, token, sessionToken, sessionRefreshDate });
    await dispatch(updateUserSettings({ accountBlocked: false }, id));
  };

/** Renews the session with the stored password. The promise is in the state, so that waiting requests share it. */
export const refreshSession = (dispatch: AppDispatch, getState: () => RootState, refusedToken?: string): Promise<void> => {
  const { user } = getState();
  const id = getOwnId(user);
  const isWanted = (): boolean => {
    const now = getState().user;
    return getOwnId(now) === id && now.sessionRefreshDate === user.sessionRefreshDate;
  };
  const isRepeated = hasRenewed(id);
  noteRenewal(id);
  const refreshSessionPromise = dispatch(renew({ user, refusedToken, isRepeated, isWanted }));
  // Dispatched synchronously with the start of the renewal, so that every later caller finds it running.
  dispatch({ type: REFRESH_SESSION, refreshSessionPromise });
  return refreshSessionPromise;
};

const isRefused = (user: User, refusedToken?: string): boolean =>
  Boolean(refusedToken) && [user.token, getOwnToken(user)].includes(refusedToken) && mayTakeBack(getOwnId(user));

/** Settles when the session can be used. If it is too old or was refused, it is renewed first, once for all waiting requests. */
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

/** How long stored data waits for the service, in ms. */
const PATIENCE = 500;

/**
 * The same for opening stored data, which needs no service. If the service refuses the password later, the first request
 * that waits for the renewal asks the user for it.
 */
export const refreshIfReachable = (): Promise<unknown> => {
  const renewal = refreshPromise().catch((error: unknown) => {
    if (!(error instanceof UnreachableError)) throw error;
  });
  return Promise.race([renewal, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
};
