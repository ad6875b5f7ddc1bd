/*
 * Resets the PIN after the user has entered the account password. The username comes from the
 * store and can't be edited, so only the password is typed. On submit, both go to resetPIN
 * together with navigation.dispatch, and a failure comes back through resetError in the security
 * state.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { TvAlert, TvBodyText, TvButton, TvInputPassword, TvInputText } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { useTranslate } from 'app/i18n/utils-provider';
import { resetPIN } from 'app/state/authentication/access-pin';
import { getLoginErrorMessage } from 'app/state/authentication/login-errors';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { useLandingStyles } from '../login/landing-styles';
import { PinPage } from './pin-page';
import { useAlertKey } from 'app/components/frame/use-alert-key';

/** Users who have forgotten their PIN reset it here with their password. */
export const Forgot = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const styles = useLandingStyles();
  const navigation = useNavigation();
  const username = useAppSelector(({ user }) => user.username ?? '');
  // Compared by reference with the error found on opening, so a later failure shows only if the
  // store holds a different object, even when the message is the same.
  const error = useAppSelector(({ security }) => security?.resetError);
  // Don't show an error from an earlier visit.
  const [oldError] = useState(error);
  const [password, setPassword] = useState('');
  const alertKey = useAlertKey(error);
  // Shared by the button and the keyboard's go key. The button stays enabled, so an empty password
  // has to be stopped here.
  const submit = () => {
    if (!password) return;
    void dispatch(resetPIN(username, password, navigation.dispatch));
  };
  const label = capitalizeFirstLetter(translate('global.password'));
  return (
    <PinPage>
      <TvBodyText>{translate('accessPin.credentials')}</TvBodyText>
      <TvInputText testID="username" value={username} editable={false} placeholder={translate('global.emailExample')} />
      <TvInputPassword
        testID="password"
        autoCapitalize="none"
        autoComplete="current-password"
        label={label}
        placeholder={label}
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
        returnKeyType="go"
      />
      {error?.message && error !== oldError ? (
        <TvAlert key={alertKey} variant="error" message={getLoginErrorMessage(error, translate)} />
      ) : null}
      <TvButton size="spread" style={styles.wideButton} label={translate('accessPin.resetPin')} onPress={submit} />
    </PinPage>
  );
};
