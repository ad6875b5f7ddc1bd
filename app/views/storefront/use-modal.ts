/*
 * Gives the storefront's screens ready-made functions that open the loading dialog or a state
 * dialog with a fitting variant and texts.
 */
import { useMemo } from 'react';
import type { StateDialogProps } from 'app/config/routes';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';

type Dialog = Partial<StateDialogProps>;

/** The storefront's dialogs. Each one replaces the previous one. */
export const useModal = () => {
  const { openModal } = useNavigate();
  const translate = useTranslate();
  // The functions stay the same until openModal or translate changes, so callers can list them as
  // dependencies of effects and callbacks.
  return useMemo(
    () => ({
      openLoading: () => openModal('Loader', { title: translate('global.loading') }),
      // Can be called without an error, which leaves the message undefined. The changes are spread
      // last, so they override the title, variant and message set here.
      showError: (error?: unknown, changes?: Dialog) =>
        openModal('StateDialog', {
          title: translate('scouts.errors.oh-no'),
          variant: 'error',
          message: (error as { message?: string } | undefined)?.message,
          ...changes,
        }),
      showInfo: ({ message, title, actionLabel = translate('global.done') }: Dialog) =>
        openModal('StateDialog', { variant: 'informative', message, title, actionLabel }),
      showSuccess: ({ message }: Dialog) =>
        openModal('StateDialog', { variant: 'confirmation', message, actionLabel: translate('global.done') }),
      // Unlike in showInfo, the caller's changes come last and can replace the variant too.
      showConfirmation: (changes: Dialog) =>
        openModal('StateDialog', { variant: 'informative', actionLabel: translate('global.done'), ...changes }),
    }),
    [openModal, translate],
  );
};
