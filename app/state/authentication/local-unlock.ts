import { biometrics } from 'app/platform/biometrics';
import { addBreadcrumb } from 'app/services/error-reporting';
import { mainRoot, setNavRoot, setNavRootSubRoute } from '../native-nav/actions';
import { loadUserSettings, updateUserSettings } from '../settings/thunks';
import type { AppThunk } from '../types';
import { initializeUser, openOwnRecord } from '../user/thunks';
import { chooseUser } from '../identities';
import { LOGIN_USER, LOGIN_USER_FAILED, LOGIN_USER_SUCCESS } from './actions';
import { authenticateLocal, authenticatePIN, toBiometricFailure } from './authenticate';
import { refreshIfReachable } from './session-renewal';
import type { AuthenticatedUser } from './types';

interface Unlock {
  accessPin?: string;
  userId?: string;
}

/** Compares the PIN if there is one. Otherwise, the device asks for the biometric. */
const unlock = ({ accessPin, userId = '' }: Unlock): AppThunk<Promise<AuthenticatedUser>> =>
  accessPin ? authenticatePIN(accessPin, userId) : authenticateLocal(userId);

/** The screen explains that the session has ended and how to continue, so there is no error left to show. */
const showEndedSession = (): AppThunk => (dispatch) => {
  dispatch({ type: LOGIN_USER_FAILED, error: null });
  dispatch(setNavRootSubRoute('login', 'LoginBlocked'));
};

/** Unlocks the application for a user who has signed in on this device before. Never rejects. */
export const loginLocal =
  (input: Unlock = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(chooseUser());
    dispatch({ type: LOGIN_USER });
    addBreadcrumb('AUTH', 'Local login success');
    try {
      const user = await dispatch(unlock(input));
      dispatch({ ...user, type: LOGIN_USER_SUCCESS });
      try {
        await refreshIfReachable();
      } catch {
        dispatch(showEndedSession());
        return;
      }
      // Load the settings first, because they contain the default scout and programme for the data load.
      await dispatch(loadUserSettings(user.id));
      await dispatch(openOwnRecord(user.id));
      const { isAdult, token } = getState().user;
      // The service may have refused the stored password meanwhile.
      dispatch(token ? setNavRoot(mainRoot(isAdult)) : showEndedSession());
    } catch (error) {
      dispatch({ type: LOGIN_USER_FAILED, error });
    }
  };

/** Opens the stored data of a user whose session has ended. The user's lock still applies. */
export const openOffline =
  ({ accessPin, userId = '', isLocked }: Unlock & { isLocked: boolean }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (isLocked) {
      try {
        await dispatch(unlock({ accessPin, userId }));
      } catch (error) {
        dispatch({ type: LOGIN_USER_FAILED, error });
        return;
      }
    }
    await dispatch(updateUserSettings({ isOfflineModeEnabled: true }, userId));
    await dispatch(initializeUser(userId, isLocked, false));
  };

/** Turns the biometric unlock on or off. Both ask for the biometric. Resolves to `true` if the user was recognised. */
export const setTouchId =
  (isTouchIdEnabled = true): AppThunk<Promise<true | undefined>> =>
  async (dispatch) => {
    try {
      await biometrics.authenticate('Trevana App is Requesting you to Confirm the Fingerprint');
    } catch (error) {
      await dispatch(updateUserSettings({ error: toBiometricFailure(error) }));
      return undefined;
    }
    await dispatch(updateUserSettings({ isTouchIdEnabled, error: {} }));
    return true;
  };
