/*
 * Validates the current PIN and, once it is correct, unlocks the button for changing it and the
 * switch for turning it on or off. The result, the error and the number of tries come from the
 * security state, while the typed text stays local. Opening the screen first sends an empty PIN,
 * and an earlier result is ignored until that call has finished.
 */
import { useEffect, useRef, useState } from 'react';
import { TvAlert, TvBodyText, TvButton, TvIcon, TvInputPassword, TvTouchableText } from 'kit';
import { capitalize, capitalizeFirstLetter } from 'kit/utils/text';
import { FormField } from 'app/components/inputs/form-field';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { MOST_PIN_CHECKS, validatePIN } from 'app/state/authentication/access-pin';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { updateUserSettings } from 'app/state/settings/thunks';
import { useLandingStyles } from '../login/landing-styles';
import { PinPage } from './pin-page';
import { useAlertKey } from 'app/components/frame/use-alert-key';

/** Users enter their current PIN here before they can change it or switch it off. */
export const Check = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const styles = useLandingStyles();
  const { navigate } = useNavigate();
  const validateError = useAppSelector(({ security }) => security?.validateError);
  const isUnlocked = useAppSelector(({ security }) => security?.validPin ?? false);
  const tries = useAppSelector(({ security }) => security?.tries ?? 0);
  const isPinEnabled = useAppSelector(({ settings }) => settings.user.isPinEnabled ?? false);
  const [pin, setPin] = useState('');
  // A ref keeps the opening check from being sent twice if React runs the effect again, as Strict
  // Mode does in development.
  const isOpened = useRef(false);
  // A correct PIN from an earlier visit must not count, not even in the first render.
  const [isVisited, setIsVisited] = useState(false);
  useEffect(() => {
    if (isOpened.current) return;
    isOpened.current = true;
    void dispatch(validatePIN('')).then(() => setIsVisited(true));
  }, [dispatch]);
  // Both are needed: the store may still hold a correct result from before, and isVisited alone
  // only says that the opening check is done.
  const validPin = isVisited && isUnlocked;
  const isBlocked = tries >= MOST_PIN_CHECKS;

  // The keyboard's go key also calls this, so the limit has to be tested here and not only on the
  // button. An empty PIN is never submitted by the user.
  const submit = () => {
    if (!isBlocked && pin) void dispatch(validatePIN(pin));
  };
  // Used as the React key of the alert: when it changes, the alert is mounted afresh instead of
  // being updated.
  const alertKey = useAlertKey(validateError);
  const label = capitalizeFirstLetter(translate('global.accessPin'));
  return (
    <PinPage>
      <TvBodyText>{translate('accessPin.description')}</TvBodyText>
      <TvInputPassword
        testID="password"
        label={label}
        placeholder={label}
        value={pin}
        editable={!validPin}
        onChangeText={setPin}
        onSubmitEditing={submit}
        keyboardType="number-pad"
        inputMode="numeric"
        autoComplete="off"
        returnKeyType="go"
        showVisibilityIcon={false}
        rightChildren={<TvIcon name="dialpad" />}
      />
      <TvTouchableText onPress={() => navigate('ForgotAccessPin')}>{capitalize(translate('accessPin.forgotPin'))}</TvTouchableText>
      {validPin ? (
        <TvButton
          size="spread"
          style={styles.wideButton}
          label={translate('accessPin.changePin')}
          onPress={() => navigate('ChangeAccessPin')}
        />
      ) : (
        <TvButton size="spread" style={styles.wideButton} disabled={isBlocked} label={translate('accessPin.validate')} onPress={submit} />
      )}
      <FormField
        type="switch"
        icon="dialpad"
        label={capitalizeFirstLetter(translate('settings.accessPin'))}
        value={isPinEnabled}
        disabled={!validPin}
        onChange={() => void dispatch(updateUserSettings({ isPinEnabled: !isPinEnabled }))}
      />
      {validateError?.message ? (
        <TvAlert key={alertKey} variant="error" message={translate(`login.error.${String(validateError.message)}`)} />
      ) : null}
    </PinPage>
  );
};
