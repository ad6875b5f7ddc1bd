import { useNavigationState } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvButton, TvLayout } from 'kit';
import { BottomModal } from 'app/components/dialogs/bottom-modal';
import { hasIdentityChanged } from 'app/config/async-context';
import { useTranslate } from 'app/i18n/utils-provider';
import { addBreadcrumb } from 'app/services/error-reporting';
import { clearState } from 'app/state/authentication/actions';
import { loginLocal } from 'app/state/authentication/local-unlock';
import type { StoredSession } from 'app/state/authentication/types';
import { useAppDispatch, useAppSelector, useSignedInId } from 'app/state/hooks';
import { loadUserSettings } from 'app/state/settings/thunks';
import type { RootState } from 'app/state/types';
import { initializeUser } from 'app/state/user/thunks';
import { chooseUser } from 'app/state/identities';
import { landingTheme } from 'app/utils/theme/get-app-theme';
import { useLandingStyles } from './landing-styles';
import { Login } from './login';
import { LoginHero } from './login-hero';
import { LoginPIN } from './login-pin';
import { LoginTitles } from './login-titles';
import { getLocalUnlock } from 'app/state/authentication/local-unlock-choice';
import { UsersList } from './users-list';

const NOBODY: StoredSession[] = [];
const selectSessions = ({ sessions }: RootState) => sessions ?? NOBODY;

/** Users of this device pick their name here, and others sign in. */
export const Landing = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const styles = useLandingStyles();
  const users = useAppSelector(selectSessions);
  const ownId = useSignedInId();
  const isSigningIn = useAppSelector(({ user }) => user.logging ?? false);
  const deviceSupportTouchId = useAppSelector(({ device }) => device.touchId ?? false);
  const isOnline = useAppSelector(({ app }) => app.online !== false);

  // Decide this only once. A new user's session appears while they are still signing in, and the form must stay until they
  // are in.
  const [mayList] = useState(users.length > 0);
  const [chosenId, setChosenId] = useState<string | null>(null);
  const [isPinOpen, setIsPinOpen] = useState(false);
  const [isOtherAccountOpen, setIsOtherAccountOpen] = useState(false);
  // Another tab may log out the last user while somebody signs in above the list. The list stays, because the form closes
  // with it.
  const isList = mayList && (users.length > 0 || isOtherAccountOpen);
  const chosen = users.find(({ id }) => id === chosenId);

  const selectUser = async (id: string) => {
    setChosenId(id);
    // Clear the state, so that another user's choices never apply where this user has made none.
    if (String(ownId) !== id || isSigningIn) dispatch(clearState());
    dispatch(chooseUser());
    const settings = await dispatch(loadUserSettings(id));
    if (hasIdentityChanged()) return;
    addBreadcrumb('USER', `Selected userId ${id}`);
    const unlock = getLocalUnlock(settings, deviceSupportTouchId);
    // While online, renew an ended session first. While offline, the user's own lock still protects their data.
    if (!unlock || (settings.accountBlocked && isOnline)) {
      await dispatch(initializeUser(id, true));
    } else if (unlock === 'biometrics') {
      addBreadcrumb('USER', `Requesting biometrics for ${id}`);
      await dispatch(loginLocal({ userId: id }));
    } else {
      addBreadcrumb('USER', `Requesting PIN for ${id}`);
      setIsOtherAccountOpen(false);
      setIsPinOpen(true);
    }
  };
  const latestSelect = useRef(selectUser);
  useEffect(() => {
    latestSelect.current = selectUser;
  });
  const onSelectUser = useCallback((id: string) => void latestSelect.current(id), []);

  // Nothing opens automatically below the login-blocked screen.
  const isOnTop = useNavigationState((state) => state.routes[state.index]?.name === 'Landing');
  const onlyUser = users.length === 1 && isOnTop ? users[0]?.id : undefined;
  const awaited = useRef(onlyUser && onlyUser === String(ownId) ? onlyUser : undefined);
  useEffect(() => {
    if (awaited.current) onSelectUser(awaited.current);
    awaited.current = undefined;
  }, [onSelectUser]);

  const closePin = useCallback(() => {
    setIsPinOpen(false);
    setChosenId(null);
  }, []);
  // Close the PIN dialog when another screen of the sign-in opens, so that no half-typed PIN stays below it.
  if (!isOnTop && isPinOpen) closePin();
  const leavePin = () => {
    dispatch(clearState());
    dispatch(chooseUser());
    closePin();
  };

  return (
    <View style={styles.screen}>
      <TvLayout
        theme={landingTheme}
        hideHeader={!isList}
        title={translate('login.selectUser')}
        subheader={isList ? undefined : <LoginHero />}
      >
        <View style={styles.column}>
          <LoginTitles caption={translate(users.length > 0 ? 'login.selectUserSubtitle' : 'login.landing.subtitle')} />
          {isList ? <UsersList users={users} styles={styles} onSelectUser={onSelectUser} /> : <Login id="login-block" />}
        </View>
      </TvLayout>
      {isList && !isOtherAccountOpen ? (
        <View style={styles.bottomCard}>
          <View style={styles.sheetContent}>
            <TvButton
              size="spread"
              style={styles.wideButton}
              label={translate('login.landing.otherAccount')}
              onPress={() => setIsOtherAccountOpen(true)}
            />
          </View>
        </View>
      ) : null}
      <BottomModal
        label={translate('login.landing.otherAccount')}
        visible={isList && isOtherAccountOpen}
        onClose={() => setIsOtherAccountOpen(false)}
        cardStyle={local.sheet}
      >
        <ScrollView keyboardShouldPersistTaps="handled">
          <View style={styles.sheetContent}>
            <Login id="login-block-other-account" />
          </View>
        </ScrollView>
      </BottomModal>
      {chosen && isPinOpen ? (
        <BottomModal label={translate('global.accessPin')} visible onClose={leavePin}>
          <View style={styles.sheetContent}>
            <LoginPIN user={chosen} styles={styles} onBlockPIN={closePin} />
          </View>
        </BottomModal>
      ) : null}
    </View>
  );
};

const local = StyleSheet.create({ sheet: { maxHeight: '90%' } });
