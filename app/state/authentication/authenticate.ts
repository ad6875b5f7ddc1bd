import { BiometricError } from 'app/platform/biometrics';
import { DEVICE_INFO } from '../device/actions';
import { updateUserSettings } from '../settings/thunks';
import type { AppThunk } from '../types';
import { AUTHENTICATION_FAILURE, AUTHENTICATION_SUCCESS } from './actions';
import { getLocalUnlock } from './local-unlock-choice';
import { DEFAULT_ERROR, explainRefusal } from './login-errors';
import { authStrategies, LOCAL, O_AUTH, PIN, REMOTE, type Credentials } from './strategies';
import type { AuthenticatedUser } from './types';

/** These changes are also stored, because the settings are read from the device again after the unlock. */
const UNLOCKED = { isOfflineModeEnabled: false, pinBlocked: false };

const authenticateAtService =
  (strategy: string, credentials: Credentials): AppThunk<Promise<AuthenticatedUser>> =>
  async (dispatch, getState) => {
    const { device, settings } = getState();
    const { apiType } = settings.user;
    try {
      const user = await authStrategies.authenticate(strategy, credentials);
      const changes = {
        apiType,
        accountBlocked: false,
        isOfflineModeEnabled: false,
        pinBlocked: false,
      };
      // Otherwise, every start would ask for the password, which nobody can enter offline.
      const lostLock = device.touchId ? {} : { isTouchIdEnabled: false };
      // Runs before the user is in the state, because these settings belong to this user and not to the previous one.
      const isSaved = await dispatch(updateUserSettings({ ...changes, ...lostLock }, user.id));
      // A full device refuses to switch the lock off, but the sign-in still ends the block.
      if (!isSaved) await dispatch(updateUserSettings(changes, user.id));
      dispatch({ type: AUTHENTICATION_SUCCESS, user });
      return user;
    } catch (failure) {
      const { message, skipSentry } = explainRefusal(failure as Parameters<typeof explainRefusal>[0]);
      dispatch({ type: AUTHENTICATION_FAILURE, error: message, skipSentry });
      throw { message, skipSentry };
    }
  };

export const authenticateRemote = (username: string, password: string) => authenticateAtService(REMOTE, { username, password });

export const authenticateOAuth = (authenticationToken: string, email?: string) =>
  authenticateAtService(O_AUTH, { authenticationToken, username: email });

/**
 * Converts the error to a plain object, because the state and the settings can't contain anything else. The name selects
 * the text.
 */
export const toBiometricFailure = (error: unknown): unknown =>
  error instanceof BiometricError ? { name: error.name, errorCode: error.name } : error;

export const authenticateLocal =
  (userId: string): AppThunk<Promise<AuthenticatedUser>> =>
  async (dispatch, getState) => {
    try {
      const user = await authStrategies.authenticate(LOCAL, { userId });
      await dispatch(updateUserSettings(UNLOCKED, userId));
      dispatch({ type: AUTHENTICATION_SUCCESS, user });
      return user;
    } catch (failure) {
      const error = toBiometricFailure(failure);
      const { name } = (error ?? {}) as { name?: string };
      if (name === 'UserCancel' || name === 'UserFallback' || name === 'SystemCancel') {
        await dispatch(updateUserSettings({ error }, userId));
      }
      if (name === 'FingerprintScannerNotSupported') {
        const { device, settings } = getState();
        // The next try then asks for the PIN or the password.
        dispatch({ type: DEVICE_INFO, orientation: device.orientation, touchId: false });
        // The user's only lock stays on.
        if (getLocalUnlock(settings.user, false)) await dispatch(updateUserSettings({ isTouchIdEnabled: false }, userId));
      }
      dispatch({ type: AUTHENTICATION_FAILURE, error });
      throw error;
    }
  };

export const authenticatePIN =
  (accessPin: string, userId: string): AppThunk<Promise<AuthenticatedUser>> =>
  async (dispatch, getState) => {
    const session = (getState().sessions ?? []).find(({ id }) => id === userId);
    if (!session) {
      const error = { errorCode: 'missingSession', block: true };
      await dispatch(updateUserSettings({ accountBlocked: true }, userId));
      dispatch({ type: AUTHENTICATION_FAILURE, error, block: true });
      throw error;
    }
    try {
      const user = await authStrategies.authenticate(PIN, { userId: session.id, accessPin });
      await dispatch(updateUserSettings(UNLOCKED, userId));
      dispatch({ type: AUTHENTICATION_SUCCESS, user });
      return user;
    } catch (failure) {
      const error = (failure ?? DEFAULT_ERROR) as { errorCode: string; block?: boolean };
      // Store the block before reporting the failure, because the next screen reads it.
      if (error.block) await dispatch(updateUserSettings({ pinBlocked: true }, userId));
      dispatch({ type: AUTHENTICATION_FAILURE, error, block: error.block });
      throw error;
    }
  };
