/*
 * Rows for signing in and out, acting as another member, local unlocking and the onboarding. Links
 * either navigate or dispatch directly; the biometric switch dispatches setTouchId instead of
 * using updateSettings from the row props. Only the logout row keeps state, for the question it
 * asks before it dispatches.
 */
import { useState } from 'react';
import { Image } from 'react-native';
import { FormField } from 'app/components/inputs/form-field';
import { Modal } from 'app/components/dialogs/modal';
import { generalImages } from 'app/components/library/general-images';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { setTouchId } from 'app/state/authentication/local-unlock';
import { logout, softLogout } from 'app/state/authentication/sign-out';
import { getAuthenticationTypeIcon, getAuthenticationTypeName } from 'app/state/device/authentication-types';
import { useAppDispatch } from 'app/state/hooks';
import { setNavRoot } from 'app/state/native-nav/actions';
import { capitalize } from 'kit/utils/text';
import { LinkRow } from './link-row';
import type { SettingsRowProps } from './settings-props';

export const AccountMasquerade = () => {
  const { navigate } = useNavigate();
  return <LinkRow icon="person" label="masquerade.sceneTitle" onPress={() => navigate('AccountMasquerade')} />;
};

/**
 * A component of its own because the tint comes from the theme hook. It is hidden from screen
 * readers, as the label of the row already names the sign-in method.
 */
const FaceIcon = () => {
  const { FORM_FIELD_TEXT } = useAppTheme();
  return <Image accessible={false} source={generalImages.faceId} style={{ width: 20, height: 20 }} tintColor={FORM_FIELD_TEXT} />;
};

export const AppTouchId = (props: SettingsRowProps) => {
  const { deviceTouch, isTouchIdEnabled, programColor, supportedAuthenticationTypes } = props;
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  // One name decides both text and icon: 'faceId' gives the text 'settings.faceId' and the image
  // above, other kinds use the icon derived from the same list of types. Each name that can be
  // returned needs a text under 'settings.'.
  const kind = getAuthenticationTypeName(supportedAuthenticationTypes);
  const signInType = translate(`settings.${kind}`);
  return (
    <FormField
      color={programColor}
      disabled={!deviceTouch}
      icon={kind === 'faceId' ? <FaceIcon /> : getAuthenticationTypeIcon(supportedAuthenticationTypes)}
      label={capitalize(translate('settings.setBiometricAuthentication', { signInType }))}
      onChange={(value) => void dispatch(setTouchId(value))}
      type="switch"
      value={isTouchIdEnabled}
    />
  );
};

/**
 * With a PIN set, the link opens AccessPin without parameters. Without one, it asks for the
 * ChangeAccessPin screen directly.
 */
export const AccessPinLink = ({ isPinSet }: SettingsRowProps) => {
  const { navigate } = useNavigate();
  return (
    <LinkRow
      icon="dialpad"
      label="settings.accessPin"
      onPress={() => navigate('AccessPin', isPinSet ? undefined : { screen: 'ChangeAccessPin' })}
    />
  );
};

export const SwitchUser = () => {
  const dispatch = useAppDispatch();
  return <LinkRow icon="people" label="login.switchUser" onPress={() => dispatch(softLogout())} />;
};

/**
 * Pressing the row only opens the dialog; logout is dispatched when the dialog is confirmed.
 * Closing the dialog leaves the session as it is.
 */
export const LogOutLink = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const [isAsking, setIsAsking] = useState(false);
  // The dialog is closed before logout is dispatched, so it doesn't stay open while the logout
  // runs.
  const leave = () => {
    setIsAsking(false);
    void dispatch(logout());
  };
  return (
    <>
      <LinkRow icon="exit-to-app" label="global.logout" onPress={() => setIsAsking(true)} />
      <Modal
        note={translate('logout.logoutModalDescription')}
        onClose={() => setIsAsking(false)}
        onPress={leave}
        title={translate('global.logout')}
        type="logout"
        visible={isAsking}
      />
    </>
  );
};

export const ShowOnboardingLink = () => {
  const dispatch = useAppDispatch();
  return <LinkRow icon="build" label="settings.showOnboarding" onPress={() => dispatch(setNavRoot('on-boarding'))} />;
};
