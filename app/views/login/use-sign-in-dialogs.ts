import { useEffect, useRef } from 'react';
import { useTranslate } from 'app/i18n/utils-provider';
import { closeLoader } from 'app/services/close-dialogs';
import { openModal } from 'app/services/navigation-ref';
import { cleanAuthError } from 'app/state/authentication/actions';
import { getLoginErrorMessage, UNABLE_TO_LOGIN } from 'app/state/authentication/login-errors';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';

interface Progress {
  loading: boolean;
  error: unknown;
  onSuccess: () => void;
}

/** Shows a loader during the sign-in, and a dialog if it fails. The order matters: the error dialog replaces the loader. */
export const useSignInDialogs = ({ loading, error, onSuccess }: Progress): void => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(({ user }) => Boolean(user.id && user.token));
  const isWaiting = useRef(false);
  /** False while a sign-in runs that began before this screen opened. That one belongs to another screen. */
  const mayWait = useRef(!loading);
  const lastError = useRef<unknown>(null);
  const latest = useRef({ translate, isSignedIn, onSuccess });
  useEffect(() => {
    latest.current = { translate, isSignedIn, onSuccess };
  });
  useEffect(() => {
    const { translate: text, isSignedIn: isIn, onSuccess: succeed } = latest.current;
    if (loading) {
      if (mayWait.current && !isWaiting.current && !error) {
        openModal('Loader', { title: text('login.loadingExperience') });
        isWaiting.current = true;
      }
    } else {
      if (isWaiting.current && !error) {
        closeLoader();
        // Loading also ends when the user leaves or somebody else is chosen.
        if (isIn) succeed();
      }
      isWaiting.current = false;
      mayWait.current = true;
    }
    if (error && !lastError.current) {
      const message = getLoginErrorMessage(error, text);
      openModal('StateDialog', {
        variant: 'error',
        message: message === UNABLE_TO_LOGIN ? undefined : message,
        onAction: () => dispatch(cleanAuthError()),
      });
    }
    lastError.current = error;
  }, [dispatch, error, loading]);
};
