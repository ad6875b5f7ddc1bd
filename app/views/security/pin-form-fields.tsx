/*
 * Collects a new PIN in two fields and hands it to onConfirm once both match. Saving is left to
 * the caller, and a failure comes back through the security state, where it appears as an alert
 * above the fields.
 */
import { useState } from 'react';
import { TvAlert, TvButton, TvFieldConfig, TvForm, TvIcon } from 'kit';
import { useAlertKey } from 'app/components/frame/use-alert-key';
import type { TextValues } from 'app/i18n/formatter';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { createPinForm } from './pin-form';

const submitRole = { formRole: 'submit' };

const fieldProps = {
  autoCapitalize: 'none',
  autoComplete: 'off',
  showVisibilityIcon: false,
  keyboardType: 'number-pad',
  inputMode: 'numeric',
  rightChildren: <TvIcon name="dialpad" />,
};

/** Asks for a new access PIN twice. */
export const PinForm = ({ onConfirm }: { onConfirm: (pin: string) => void }) => {
  const translate = useTranslate();
  const { openModal } = useNavigate();
  // The function is passed and not called, so React runs it for the first render and then keeps
  // that form. A new form on each render would lose the typed digits.
  const [form] = useState(createPinForm);
  const error = useAppSelector(({ security }) => security?.setError);
  // Don't show an error from an earlier visit.
  const [oldError] = useState(error);
  const alertKey = useAlertKey(error);
  // Set on each render, so that the form's texts follow a change of language.
  form.setTranslator((key, values) => translate(key as TextKey, values as TextValues));
  return (
    <TvForm
      config={form}
      containerStyle={{ borderWidth: 0 }}
      header={
        error && error !== oldError ? (
          <TvAlert key={alertKey} variant="error" message={translate(`login.error.${String(error.message)}`)} />
        ) : null
      }
      onSubmit={({ setPIN, confirmPIN }) => {
        // With "1234" and "1243", onConfirm isn't called and a dialog reports the mismatch. The
        // PIN is passed on as a string, so leading zeros count.
        if (setPIN === confirmPIN) onConfirm(String(setPIN));
        else openModal('StateDialog', { variant: 'error', message: translate('login.error.matchPin') });
      }}
    >
      <TvFieldConfig name="setPIN" {...fieldProps} returnKeyType="next" autoFocus testID="setPIN" />
      <TvFieldConfig name="confirmPIN" {...fieldProps} returnKeyType="go" testID="confirmPIN" />
      <TvButton
        size="spread"
        style={{ marginTop: 32, marginHorizontal: 4, width: 'auto', alignSelf: 'stretch' }}
        label={translate('login.confirmPIN')}
        {...submitRole}
      />
    </TvForm>
  );
};
