/*
 * Checks, sets and resets the access PIN, which is kept in the keychain under the user's own id,
 * while the user settings hold whether it is on. Each thunk reports its start and its outcome
 * through actions, and the number of wrong tries comes from the security state. Setting and
 * resetting wait for storage or the service, so they ask afterwards whether the user has changed
 * before they touch the screen.
 */
import { CommonActions } from '@react-navigation/native';
import { hasIdentityChanged } from 'app/config/async-context';
import { StorageKey } from 'app/config/storage-keys';
import { keychain } from 'app/services/keychain';
import { getOwnId } from 'app/utils/own-session';
import { mainRoot, setNavRoot } from '../native-nav/actions';
import { toAction } from '../read-guard';
import { updateUserSettings } from '../settings/thunks';
import type { AppThunk } from '../types';
import {
  RESET_PIN,
  RESET_PIN_FAILURE,
  RESET_PIN_SUCCESS,
  SET_PIN,
  SET_PIN_FAILURE,
  SET_PIN_SUCCESS,
  VALIDATE_PIN,
  VALIDATE_PIN_FAILURE,
  VALIDATE_PIN_SUCCESS,
} from './actions';
import { authenticateRemote } from './authenticate';

type NavigatorDispatch = (action: ReturnType<typeof CommonActions.goBack | typeof CommonActions.reset>) => void;

const { key } = StorageKey.accessPin;
const DEFAULT_ERROR = { message: 'defaultError' };

/**
 * The index is the number of wrong tries, so the last index, 3, is also the limit. The empty text
 * belongs to a call without a PIN before the first wrong try.
 */
const MESSAGES = ['', 'invalidPin', 'invalidPinOneMoreTry', 'invalidPinBlock'];
export const MOST_PIN_CHECKS = MESSAGES.length - 1;

const wrongTry = (tries: number) => toAction(VALIDATE_PIN_FAILURE, { error: { message: MESSAGES[tries], internal: true }, tries });

/** Checks the PIN before the user can change it. Attempts are only counted until the application closes. */
export const validatePIN =
  (pin?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { security, user } = getState();
    const tries = security?.tries ?? 0;
    // A missing PIN repeats the current count without raising it, and at the limit the keychain
    // isn't read any more.
    if (!pin || tries >= MOST_PIN_CHECKS) {
      dispatch(wrongTry(tries));
      return;
    }
    dispatch({ type: VALIDATE_PIN });
    const stored = await keychain.get(key, getOwnId(user)).catch(() => null);
    // A PIN that is absent or can't be read gives the general error and doesn't count as a try. A
    // wrong PIN after two tries gives 3 and 'invalidPinBlock', and the next call stops at the
    // limit above.
    if (!stored) dispatch({ type: VALIDATE_PIN_FAILURE, error: { ...DEFAULT_ERROR } });
    else dispatch(stored === pin ? { type: VALIDATE_PIN_SUCCESS } : wrongTry(tries + 1));
  };

/** Resolves with whether the PIN is on. If it isn't, the device keeps the earlier PIN, or none. */
const turnOn =
  (pin: string, userId: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const earlier = await keychain.get(key, userId).catch(() => null);
    try {
      // The PIN is stored before the setting changes, so a full keychain can't leave the setting
      // on without a PIN.
      await keychain.set(key, userId, pin);
      if (await dispatch(updateUserSettings({ isPinEnabled: true, isPinSet: true }))) return true;
      // The setting wasn't saved, so the new PIN is taken back.
      await (earlier === null ? keychain.deleteItem(key, userId) : keychain.set(key, userId, earlier));
    } catch {
      // The device has no room for the PIN.
    }
    return false;
  };

export const setPIN =
  (pin: string, isFirstTime = false, isGoingBack = false, navigatorDispatch?: NavigatorDispatch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read before the waiting starts, so the id and the main screen belong to the user who began.
    const { user } = getState();
    dispatch({ type: SET_PIN });
    if (!(await dispatch(turnOn(pin, getOwnId(user))))) {
      dispatch({ type: SET_PIN_FAILURE, error: { ...DEFAULT_ERROR } });
      return;
    }
    // The PIN is stored by now, but the screen may be another user's, so neither navigation nor
    // success follows.
    if (hasIdentityChanged()) return;
    if (isGoingBack && navigatorDispatch) navigatorDispatch(CommonActions.goBack());
    else if (isFirstTime) dispatch(setNavRoot('first-time-settings'));
    else dispatch(setNavRoot(mainRoot(user.isAdult)));
    dispatch({ type: SET_PIN_SUCCESS });
  };

/** For a forgotten PIN: the user proves their identity with the password, and then chooses a new PIN. */
export const resetPIN =
  (username: string, password: string, navigatorDispatch: NavigatorDispatch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: RESET_PIN });
    try {
      await dispatch(authenticateRemote(username, password));
    } catch (error) {
      dispatch({ type: RESET_PIN_FAILURE, error });
      return;
    }
    // Only reached once the password has been accepted; a refusal leaves the settings as they
    // were.
    await dispatch(updateUserSettings({ isPinEnabled: false, isPinSet: false }));
    if (hasIdentityChanged()) return;
    navigatorDispatch(CommonActions.reset({ index: 0, routes: [{ name: 'ChangeAccessPin' }] }));
    dispatch({ type: RESET_PIN_SUCCESS });
  };
