/*
 * Frames the PIN form with a title bar and a back button, and dispatches the PIN once the form has
 * confirmed it. This screen doesn't navigate after saving, and it doesn't handle the result
 * itself: the form reads a failure from the store.
 */
import { View } from 'react-native';
import { TvIconButton, TvLayout } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { setPIN } from 'app/state/authentication/access-pin';
import { useAppDispatch } from 'app/state/hooks';
import { landingTheme } from 'app/utils/theme/get-app-theme';
import { useLandingStyles } from '../login/landing-styles';
import { LoginTitles } from '../login/login-titles';
import { PinForm } from './pin-form-fields';

export const SetPin = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const styles = useLandingStyles();
  const { goBack } = useNavigate();
  // Without the parameter, this counts as a later change and not as part of the first-time setup.
  // The value is handed to setPIN together with the PIN.
  const { firstTime = false } = useRouteParams('SetPin');
  return (
    <TvLayout
      theme={landingTheme}
      title={translate('login.setAccessPIN')}
      leftComponent={<TvIconButton name="arrow-back" color="#FFFFFF" accessibilityLabel={translate('global.goBack')} onPress={goBack} />}
      // Keeps the title centred.
      rightComponent={<View style={{ width: 40 }} />}
    >
      <View style={styles.column}>
        <LoginTitles caption={translate('login.security.setAccessPin')} />
        <PinForm onConfirm={(pin) => void dispatch(setPIN(pin, firstTime))} />
      </View>
    </TvLayout>
  );
};
