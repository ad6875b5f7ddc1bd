import { StorageKey } from 'app/config/storage-keys';
import { addBreadcrumb, setUserContext } from 'app/services/error-reporting';
import { storage } from 'app/services/storage';
import { loadOwnProfile } from '../authentication/own-profile';
import { refreshPromise } from '../authentication/session-renewal';
import type { AuthenticatedUser } from '../authentication/types';
import { setNavRoot, setNavRootSubRoute } from '../native-nav/actions';
import { loggedUserProfileLoaded } from '../profiles/actions';
import { loadAppSettings, loadUserSettings } from '../settings/thunks';
import type { AppThunk } from '../types';

export const loadUser =
  (userId: string): AppThunk<Promise<AuthenticatedUser>> =>
  async (dispatch) => {
    try {
      await Promise.all([dispatch(loadAppSettings()), dispatch(loadUserSettings(userId))]);
      const user = await storage.loadSecure<AuthenticatedUser>({ key: StorageKey.user.key, id: userId });
      dispatch({ type: 'LOAD_USER_SUCCESS', user });
      return user;
    } catch (error) {
      dispatch({ type: 'LOAD_USER_FAILED', error });
      throw error;
    }
  };

const loadData =
  (verb: 'LOAD' | 'GET'): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!getState().user.id) {
      dispatch({ type: `${verb}_USER_DATA_FAILURE` });
      throw new Error('Nobody is signed in');
    }
    dispatch({ type: `${verb}_USER_DATA` });
    dispatch({ type: `${verb}_USER_DATA_SUCCESS` });
  };

export const loadUserData = () => loadData('LOAD');
export const getUserData = () => loadData('GET');

/** From a stored session to the main screens, past the user's own lock and the blocks of his account. */
export const initializeUser =
  (userId: string, skipLocalUnlock = false, checkBlocked = true): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      await dispatch(loadUser(userId));
      addBreadcrumb('USER', 'Initializing user');
      const { device, settings } = getState();
      const { accountBlocked, isPinEnabled, isPinSet, isTouchIdEnabled, pinBlocked } = settings.user;
      const hasUnlock = Boolean((isPinEnabled && isPinSet && !pinBlocked) || (isTouchIdEnabled && device.touchId));
      // Three wrong PINs stay a block with and without a network; an ended session may be passed offline.
      if (pinBlocked || (accountBlocked && checkBlocked)) {
        dispatch(setNavRootSubRoute('login', 'LoginBlocked'));
        return;
      }
      if (hasUnlock && !skipLocalUnlock) {
        dispatch(setNavRoot('login'));
        return;
      }
      await refreshPromise();
      dispatch(loggedUserProfileLoaded(await dispatch(loadOwnProfile(userId))));
      setUserContext({ id: userId, username: getState().user.username ?? undefined });
      await dispatch(loadUserData());
      dispatch(setNavRoot(getState().user.isAdult ? 'main-navigator-adult' : 'main-navigator-scout'));
    } catch {
      addBreadcrumb('USER', 'User load failed. Going to login blocked screen.');
      dispatch(setNavRootSubRoute('login', 'LoginBlocked'));
    }
  };
