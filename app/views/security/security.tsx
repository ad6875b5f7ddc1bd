/*
 * Offers biometrics, an access PIN or neither as the way to unlock the account. Biometrics and the
 * skip button both end in goOn, which replaces the navigation root, while the PIN choice opens its
 * own screen and passes firstTime along. The biometric choice appears only if the device state
 * reports support for it.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { TvButton, TvFlatCard, TvH3, TvIcon, TvLayout } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { setTouchId } from 'app/state/authentication/local-unlock';
import {
  getAuthenticationTypeIcon,
  getAuthenticationTypeName,
  getSupportedAuthenticationTypes,
} from 'app/state/device/authentication-types';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { mainRoot, setNavRoot } from 'app/state/native-nav/actions';
import { landingTheme } from 'app/utils/theme/get-app-theme';
import { useLandingStyles } from '../login/landing-styles';
import { LoginTitles } from '../login/login-titles';

/** The time in ms that the system's prompt needs to close. */
const AFTER_PROMPT = 100;

interface ChoiceProps {
  icon: string;
  label: string;
  onPress: () => void;
}

/**
 * A pressable card for one way to unlock. The label is also set as the accessibility label of the
 * whole card.
 */
const Choice = ({ icon, label, onPress }: ChoiceProps) => {
  const styles = useLandingStyles();
  const { colors } = useTvThemeMode();
  return (
    <TvFlatCard
      style={styles.userFlatCard}
      accessibilityLabel={label}
      onPress={onPress}
      left={<TvIcon name={icon} size={32} color={colors.informative} />}
      right={<TvIcon name="chevron-right" />}
    >
      <TvH3 style={{ marginBottom: 0 }}>{label}</TvH3>
    </TvFlatCard>
  );
};

/** Sets how the user unlocks their account on this device next time. */
export const Security = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const styles = useLandingStyles();
  const { navigate } = useNavigate();
  const { firstTime = false } = useRouteParams('Security');
  const deviceTouch = useAppSelector(({ device }) => device.touchId ?? false);
  const isAdult = useAppSelector(({ user }) => user.isAdult ?? false);
  const kinds = useAppSelector(getSupportedAuthenticationTypes);

  // During the first-time setup, the settings for new users come next. Otherwise the user goes to
  // the main root, which depends on whether they are an adult.
  const goOn = () => {
    if (firstTime) dispatch(setNavRoot('first-time-settings'));
    else dispatch(setNavRoot(mainRoot(isAdult)));
  };
  // A ref, because the cleanup must read the latest timer and a change needs no new render.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // If the screen closes during the wait, for example because the user pressed the skip button,
  // the pending goOn is cancelled and can't replace the root a second time.
  useEffect(() => () => clearTimeout(timer.current), []);
  // Moves on only if setTouchId resolves to a truthy value. Otherwise the user stays here and can
  // still choose a PIN or skip.
  const turnOnBiometrics = async () => {
    if (await dispatch(setTouchId(true))) timer.current = setTimeout(goOn, AFTER_PROMPT);
  };

  return (
    <TvLayout theme={landingTheme} title={translate('login.security.title')}>
      <View style={styles.column}>
        <LoginTitles caption={capitalizeFirstLetter(translate('login.security.subtitle'))} />
        <View style={[styles.list, { paddingBottom: 24 }]}>
          {deviceTouch ? (
            <Choice
              icon={getAuthenticationTypeIcon(kinds)}
              label={translate('settings.setBiometricAuthentication', {
                signInType: translate(`settings.${getAuthenticationTypeName(kinds)}`),
              })}
              onPress={() => void turnOnBiometrics()}
            />
          ) : null}
          <Choice icon="dialpad" label={translate('login.security.setAccessPin')} onPress={() => navigate('SetPin', { firstTime })} />
        </View>
        <TvButton size="spread" mode="text" style={styles.wideButton} label={translate('login.security.maybeLater')} onPress={goOn} />
      </View>
    </TvLayout>
  );
};
