/*
 * Unlocks a stored session with its PIN and reports failures in a dialog. PinEntry collects the
 * PIN, loginLocal checks it, and an error comes back through the store, where the effect picks it
 * up.
 */
import { useEffect, useRef } from 'react';
import { useTranslate } from 'app/i18n/utils-provider';
import { navigate, openModal } from 'app/services/navigation-ref';
import { cleanAuthError } from 'app/state/authentication/actions';
import { loginLocal } from 'app/state/authentication/local-unlock';
import { getLoginErrorMessage } from 'app/state/authentication/login-errors';
import type { StoredSession } from 'app/state/authentication/types';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { initializeUser } from 'app/state/user/thunks';
import type { LandingStyles } from './landing-styles';
import { PinEntry } from './pin-entry';

interface LoginPinProps {
  user: StoredSession;
  styles: LandingStyles;
  /** Called when the PIN was just blocked, to close the sheet. The error dialog stays open. */
  onBlockPIN: () => void;
}

export const LoginPIN = ({ user, styles, onBlockPIN }: LoginPinProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const loginError = useAppSelector((state) => state.user.error);
  // Holds the error of the previous run, so that a dialog opens only on the change from no error
  // to an error. Reruns caused by a new translate or onBlockPIN don't open it again.
  const lastError = useRef<unknown>(null);
  const { id } = user;

  useEffect(() => {
    if (loginError && !lastError.current) {
      const isBlocked = (loginError as { errorCode?: string }).errorCode === 'tooManyAttempts';
      if (isBlocked) onBlockPIN();
      // The order matters: LoginBlocked reads the block flags once when it opens, so the user's
      // data must be loaded before the navigation.
      const showBlock = async () => {
        dispatch(cleanAuthError());
        await dispatch(initializeUser(id));
        navigate('LoginBlocked');
      };
      openModal('StateDialog', {
        variant: 'error',
        message: translate(`login.error.${getLoginErrorMessage(loginError)}`),
        onAction: isBlocked ? () => void showBlock() : () => dispatch(cleanAuthError()),
      });
    }
    lastError.current = loginError;
  }, [dispatch, id, loginError, onBlockPIN, translate]);

  return <PinEntry user={user} styles={styles} onDone={(accessPin) => void dispatch(loginLocal({ accessPin, userId: id }))} />;
};
