/*
 * Shows an error dialog for an error code, whose text is looked up under `app.error.` plus the
 * code. Closing it navigates back and, for a fatal error, also signs the user out.
 */
import { useTranslate } from 'app/i18n/utils-provider';
import type { TextValues } from 'app/i18n/formatter';
import { useNavigate } from 'app/services/navigation-ref';
import { logout } from 'app/state/authentication/sign-out';
import { useAppDispatch } from 'app/state/hooks';
import { ModalError } from './modal-notices';

export interface ErrorModalProps {
  errorCode?: string;
  extraData?: TextValues;
  /** The user can only continue by signing in again. */
  fatalError?: boolean;
}

export const ErrorModal = ({ errorCode = '', extraData, fatalError = false }: ErrorModalProps) => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { goBack } = useNavigate();
  const close = () => {
    // Leaves the dialog first. The sign-out is then started without waiting for its result.
    goBack();
    if (fatalError) void dispatch(logout());
  };
  return (
    <ModalError
      confirmLabel={fatalError ? 'Go to Login' : undefined}
      onClose={close}
      title={translate(`app.error.${errorCode}`, extraData)}
    />
  );
};
