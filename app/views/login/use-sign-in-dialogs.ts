import { useEffect, useRef } from 'react';
import { useTranslate } from 'app/i18n/utils-provider';
import { goBack, openModal } from 'app/services/navigation-ref';
import { cleanAuthError } from 'app/state/authentication/actions';
import { getLoginErrorMessage } from 'app/state/authentication/login-errors';
import { useAppDispatch } from 'app/state/hooks';

interface Progress {
  loading: boolean;
  error: unknown;
  onSuccess: () => void;
}

/** Shows a running sign-in and its failure. The order matters: a failure's dialog takes the place of the loader. */
export const useSignInDialogs = ({ loading, error, onSuccess }: Progress): void => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const lastLoading = useRef(loading);
  const lastError = useRef<unknown>(null);
  const latest = useRef({ translate, onSuccess });
  useEffect(() => {
    latest.current = { translate, onSuccess };
  });
  useEffect(() => {
    const { translate: text, onSuccess: succeed } = latest.current;
    if (loading && !lastLoading.current && !error) openModal('Loader', { title: text('login.loadingExperience') });
    if (!loading && lastLoading.current && !error) {
      goBack();
      succeed();
    }
    lastLoading.current = loading;
    if (error && !lastError.current) {
      openModal('StateDialog', {
        variant: 'error',
        message: getLoginErrorMessage(error, text),
        onAction: () => dispatch(cleanAuthError()),
      });
    }
    lastError.current = error;
  }, [dispatch, error, loading]);
};
