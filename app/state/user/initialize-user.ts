import { addBreadcrumb, setUserContext } from 'app/services/error-reporting';
import { navigateWhenMounted } from 'app/services/navigate-when-mounted';
import { getLocalUnlock } from '../authentication/local-unlock-choice';
import { loadOwnProfile } from '../authentication/own-profile';
import { refreshIfReachable } from '../authentication/session-renewal';
import { readUser } from '../authentication/strategies';
import type { AuthenticatedUser } from '../authentication/types';
import { getMyScoutsEvents } from '../events/thunks';
import { setNavRoot, setNavRootSubRoute } from '../native-nav/actions';
import { loggedUserProfileLoaded } from '../profiles/actions';
import { getDefaultScout } from '../settings/default-profile';
import { loadAppSettings, loadUserSettings } from '../settings/thunks';
import type { AppThunk } from '../types';
import { chooseUser } from '../identities';
import { LOAD_USER_FAILED, LOAD_USER_SUCCESS } from './actions';
import { getMyScouts } from './my-scouts-thunks';
import { loadUserData } from './user-data';

export const loadUser =
  (userId: string): AppThunk<Promise<AuthenticatedUser>> =>
  async (dispatch) => {
    try {
      await Promise.all([dispatch(loadAppSettings()), dispatch(loadUserSettings(userId))]);
      const user = await readUser(userId);
      dispatch({ type: LOAD_USER_SUCCESS, user });
      return user;
    } catch (error) {
      dispatch({ type: LOAD_USER_FAILED, error });
      throw error;
    }
  };

/** Where every way back to one's own record ends, past a lock or without one: what the device holds, then the newest lists. */
export const openOwnRecord =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(loggedUserProfileLoaded(await dispatch(loadOwnProfile(userId))));
    setUserContext({ id: userId, username: getState().user.username ?? undefined });
    await dispatch(loadUserData());
    addBreadcrumb('USER', 'User initialized. Going to user main navigation.');
    void dispatch(getMyScoutsEvents());
    // A stored list that was out of date is being fetched already. The outcome is in the user slice.
    if (!getState().user.loadingScouts) void dispatch(getMyScouts()).catch(() => undefined);
  };

/** Opens the main screens; for an adult with a default scout, that scout's record above the list. */
const openMainNavigator = (): AppThunk => (dispatch, getState) => {
  const { settings, user } = getState();
  if (!user.isAdult) {
    dispatch(setNavRoot('main-navigator-scout'));
    return;
  }
  dispatch(setNavRoot('main-navigator-adult'));
  const { defaultProgram, defaultUnitId } = settings.user;
  const defaultScout = getDefaultScout(settings.user, user.id);
  if (!defaultScout) return;
  // The list of scouts lies beneath, so that "back" leads there.
  const scout = { selectedUserId: defaultScout, program: defaultProgram ?? {}, unitId: defaultUnitId };
  navigateWhenMounted('MainNavigatorAdult', { screen: 'Scouts', params: { screen: 'Scout', initial: false, params: scout } });
};

/** From a stored session to the main screens, past the user's own lock and the blocks of his account. */
export const initializeUser =
  (userId: string, skipLocalUnlock = false, checkBlocked = true): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(chooseUser());
    try {
      await dispatch(loadUser(userId));
      addBreadcrumb('USER', 'Initializing user');
      const { device, settings } = getState();
      const { accountBlocked, pinBlocked } = settings.user;
      const unlock = getLocalUnlock(settings.user, device.touchId ?? false);
      // Three wrong PINs stay a block with and without a network, unless the user has a working biometric.
      // An ended session may be passed offline.
      if ((pinBlocked && unlock !== 'biometrics') || (accountBlocked && checkBlocked)) {
        dispatch(setNavRootSubRoute('login', 'LoginBlocked'));
        return;
      }
      if (unlock && !skipLocalUnlock) {
        dispatch(setNavRoot('login'));
        return;
      }
      await refreshIfReachable();
      await dispatch(openOwnRecord(userId));
      // The service may have refused the stored password meanwhile.
      if (!getState().user.token) throw new Error('The session has ended');
      dispatch(openMainNavigator());
    } catch {
      addBreadcrumb('USER', 'User load failed. Going to login blocked screen.');
      dispatch(setNavRootSubRoute('login', 'LoginBlocked'));
    }
  };
