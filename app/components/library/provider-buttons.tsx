/*
 * Offers sign-in through Apple and Google. Each button renders nothing until its service is known
 * to be available and its feature flag is on, and a press dispatches the same sign-in action with
 * the provider's name. The hooks stand before the early returns, because React needs them in the
 * same order on every render.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TvButton } from 'kit';
import { isEnabled } from 'app/config/feature-flags';
import { useTranslate } from 'app/i18n/utils-provider';
import { appleSignIn } from 'app/platform/apple-sign-in';
import { AppleSignInButton } from 'app/platform/apple-sign-in-button';
import { googleSignIn } from 'app/platform/google-sign-in';
import { platformName } from 'app/platform/platform-name';
import { signInWithOAuth } from 'app/state/authentication/sign-in';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';

export const AppleSignInLogIn = memo(function AppleSignInLogIn() {
  const dispatch = useAppDispatch();
  const [isAvailable, setIsAvailable] = useState(false);
  useEffect(() => {
    // The answer may arrive after the component has gone, and is then ignored. A failed check
    // counts as unavailable, so the button stays hidden.
    let isShown = true;
    appleSignIn.isAvailable().then(
      (answer) => isShown && setIsAvailable(answer),
      () => undefined,
    );
    return () => {
      isShown = false;
    };
  }, []);
  if (!isAvailable || !isEnabled('signIn.apple')) return null;
  return <AppleSignInButton cornerRadius={28} style={styles.apple} onPress={() => void dispatch(signInWithOAuth('apple'))} />;
});

export const GoogleSignInLogIn = memo(function GoogleSignInLogIn() {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  // Until the device state holds an answer, the value counts as false and the button is hidden.
  // The flag below is separate for each platform.
  const googlePlayServices = useAppSelector(({ device }) => device.googlePlayServicesAvailable ?? false);
  useEffect(() => {
    // Makes the provider ask which account to use, instead of using the last one.
    googleSignIn.signOut().catch(() => undefined);
  }, []);
  if (!googlePlayServices || !isEnabled(`signIn.google.${platformName}`)) return null;
  return (
    <TvButton
      size="spread"
      mode="outlined"
      iconName="google"
      style={styles.google}
      label={translate('login.signInWithGoogle')}
      onPress={() => void dispatch(signInWithOAuth('google'))}
    />
  );
});

const styles = StyleSheet.create({
  apple: { height: 56, marginHorizontal: 4 },
  google: { width: 'auto', alignSelf: 'stretch', marginHorizontal: 4 },
});
