/*
 * Lets a known user sign in again by the method of their stored session, or open the app offline.
 * One selector supplies the state, the dispatched thunks do the work, and useSignInDialogs gets
 * the loading flag, the error and the step that follows a success. Leaving the screen in another
 * way signs the user out softly. Whether the user was blocked is read once, on the first render,
 * so the flags must be in the store before this screen opens.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TvAlert, TvButton, TvH3, TvIcon, TvInputText, TvLayout } from 'kit';
import { BottomModal } from 'app/components/dialogs/bottom-modal';
import { AppleSignInLogIn, GoogleSignInLogIn } from 'app/components/library/provider-buttons';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { openOffline } from 'app/state/authentication/local-unlock';
import { login } from 'app/state/authentication/sign-in';
import { softLogout } from 'app/state/authentication/sign-out';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { mainRoot, setNavRoot } from 'app/state/native-nav/actions';
import type { RootState } from 'app/state/types';
import { landingTheme } from 'app/utils/theme/get-app-theme';
import { InputCredentialsPassword } from './input-credentials-password';
import { useLandingStyles } from './landing-styles';
import { getLocalUnlock } from 'app/state/authentication/local-unlock-choice';
import { getOwnId } from 'app/utils/own-session';
import { LoginHero } from './login-hero';
import { LoginTitles } from './login-titles';
import { PinEntry } from './pin-entry';
import { useSignInDialogs } from './use-sign-in-dialogs';

/**
 * Returns a new object on each call, so use it with shallowEqual, or each store change renders the
 * screen again. loading stays true until both logging and loadingData are off. session is
 * undefined if no stored session has the user's own id.
 */
export const loginBlockedSelector = ({ device, sessions, settings, user }: RootState) => ({
  loading: Boolean(user.logging || user.loadingData),
  loginError: user.error,
  accountBlocked: settings.user.accountBlocked ?? false,
  isPinEnabled: settings.user.isPinEnabled ?? false,
  pinBlocked: settings.user.pinBlocked ?? false,
  unlock: getLocalUnlock(settings.user, device.touchId ?? false),
  apiType: settings.user.apiType,
  username: user.username ?? '',
  userId: getOwnId(user),
  session: sessions?.find(({ id }) => id === getOwnId(user)),
});

const WHITE = '#FFFFFF';

/** Users whose session has ended, or whose PIN is blocked, sign in again here. */
export const LoginBlocked = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const styles = useLandingStyles();
  const navigation = useNavigation();
  const { navigate, goBack } = useNavigate();
  const state = useAppSelector(loginBlockedSelector, shallowEqual);
  const { accountBlocked, apiType, isPinEnabled, pinBlocked, session, unlock, userId, username } = state;
  const [isPinOpen, setIsPinOpen] = useState(false);

  // Keeps the first value on purpose. If a sign-in clears both flags, a live value would turn
  // isNeeded false and send the user to Landing, although onSuccess is about to set the main root.
  const [wasBlocked] = useState(accountBlocked || pinBlocked);
  // The user may also log out in another tab.
  const isNeeded = wasBlocked && userId !== '';
  useEffect(() => {
    if (!isNeeded) navigate('Landing');
  }, [isNeeded, navigate]);

  useSignInDialogs({
    loading: state.loading,
    error: state.loginError,
    // A missing session counts as not youth: isYouth is undefined then, which gives
    // mainRoot(true). A session with isYouth true gives mainRoot(false).
    onSuccess: () => dispatch(setNavRoot(mainRoot(!session?.isYouth))),
  });

  // The back link merely calls goBack, so this listener is what signs the user out, whichever way
  // they leave. The event isn't prevented, so the screen still closes. addListener returns its own
  // remover, which the effect passes on as its cleanup.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        // Sign out only if the user leaves this screen. A `RESET` doesn't count, and a new root removes the stack without
        // this event.
        if (data.action.type !== 'RESET') dispatch(softLogout());
      }),
    [dispatch, navigation],
  );

  // With a PIN, this only opens the sheet, and openOffline follows once PinEntry reports the PIN.
  // With biometrics, openOffline runs at once with isLocked true. Without a local lock it runs
  // with isLocked false.
  const goOffline = () => {
    if (unlock === 'pin') setIsPinOpen(true);
    else void dispatch(openOffline({ userId, isLocked: unlock === 'biometrics' }));
  };

  // The session's grantType picks one way to sign in: 'credentials-google-header' shows the Google
  // button and neither the password field nor the Apple button. Without a session none of them
  // appears. The offline button needs accountBlocked without pinBlocked, and the PIN sheet also
  // hides as soon as the PIN gets blocked or the session disappears.
  return (
    <View style={styles.screen}>
      <TvLayout
        theme={landingTheme}
        hideHeader
        subheader={
          <LoginHero>
            <TouchableOpacity accessibilityRole="button" onPress={goBack} style={local.back} hitSlop={12}>
              <TvIcon name="arrow-back" color={WHITE} />
              <TvH3 style={local.backText}>{translate('login.changeUser')}</TvH3>
            </TouchableOpacity>
          </LoginHero>
        }
      >
        <View style={styles.column}>
          <LoginTitles caption={translate('login.landing.subtitle')} />
          {accountBlocked ? <TvAlert variant="warning" timeForAutoDismiss={0} message={translate('login.error.accountBlocked')} /> : null}
          {isPinEnabled && pinBlocked ? (
            <TvAlert variant="warning" timeForAutoDismiss={0} message={translate('login.error.tooManyAttempts')} />
          ) : null}
          <TvInputText
            testID="username"
            editable={false}
            value={username}
            label={translate('login.username.label')}
            textContentType="username"
            containerStyle={{ marginVertical: 8, marginHorizontal: 4 }}
          />
          {session?.grantType === 'password-portal' ? (
            <InputCredentialsPassword
              username={username}
              apiType={apiType}
              login={(credentials) => void dispatch(login(credentials))}
              controlStyle={styles.wideButton}
              forgotPasswordStyle={styles.endOfLine}
            />
          ) : null}
          {session?.grantType === 'credentials-apple-header' ? <AppleSignInLogIn /> : null}
          {session?.grantType === 'credentials-google-header' ? <GoogleSignInLogIn /> : null}
          {accountBlocked && !pinBlocked ? (
            <TvButton
              size="spread"
              mode="text"
              style={styles.wideButton}
              label={translate('login.credentials.offlineMode')}
              onPress={goOffline}
            />
          ) : null}
        </View>
      </TvLayout>
      <BottomModal
        label={translate('global.accessPin')}
        visible={Boolean(session) && isPinOpen && !pinBlocked}
        onClose={() => setIsPinOpen(false)}
      >
        {session ? (
          <View style={styles.sheetContent}>
            <PinEntry
              user={session}
              styles={styles}
              onDone={(accessPin) => void dispatch(openOffline({ accessPin, userId, isLocked: true }))}
            />
          </View>
        ) : null}
      </BottomModal>
    </View>
  );
};

const local = StyleSheet.create({
  back: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingTop: 12, alignSelf: 'flex-start' },
  backText: { color: WHITE, marginBottom: 0 },
});
