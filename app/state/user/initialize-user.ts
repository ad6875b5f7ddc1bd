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
import { loadAppSettings, loadUserSettings, updateUserSettings } from '../settings/thunks';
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

/** The last step of every start and every unlock: opens the user's own record from the device, and then reads the newest lists. */
export const openOwnRecord =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(loggedUserProfileLoaded(await dispatch(loadOwnProfile(userId))));
    setUserContext({ id: userId, username: getState().user.username ?? undefined });
    await dispatch(loadUserData());
    addBreadcrumb('USER', 'User initialized. Going to user main navigation.');
    void dispatch(getMyScoutsEvents());
    // An outdated stored list is already being read again. The result is in the user slice.
    if (!getState().user.loadingScouts) void dispatch(getMyScouts()).catch(() => undefined);
  };

/** Opens the main screens. For an adult with a default scout, it also opens that scout's record above the list. */
const openMainNavigator = (): AppThunk => (dispatch, getState) => {
  const { settings, user } = getState();
  if (!user.isAdult) {
    dispatch(setNavRoot('main-navigator-scout'));
    return;
  }
  dispatch(setNavRoot('main-navigator-adult'));
  const { defaultProgram, defaultUnitId } = settings.user;
  const defaultScout = getDefaultScout(settings.user, user);
  if (!defaultScout) return;
  // The list of scouts is below this screen, so that the back button leads there.
  const scout = { selectedUserId: defaultScout, program: defaultProgram ?? {}, unitId: defaultUnitId };
  navigateWhenMounted('MainNavigatorAdult', { screen: 'Scouts', params: { screen: 'Scout', initial: false, params: scout } });
};

/** Opens the main screens from a stored session, unless a lock or a block of the account comes first. */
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
      // The device no longer offers the user's only lock. The data stays closed until the sensor works again or the user
      // signs in.
      const isLockLost = settings.user.isTouchIdEnabled && !unlock;
      if (isLockLost) await dispatch(updateUserSettings({ pinBlocked: true }, userId));
      // Three wrong PINs block the user online and offline, unless they have a working biometric. An account that was
      // blocked because its session ended can be opened offline.
      if (isLockLost || (pinBlocked && unlock !== 'biometrics') || (accountBlocked && checkBlocked)) {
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
