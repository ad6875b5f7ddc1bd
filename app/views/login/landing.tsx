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

/** Back in by picking one's name, or a new sign-in. */
export const Landing = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const styles = useLandingStyles();
  const users = useAppSelector(selectSessions);
  const ownId = useSignedInId();
  const isSigningIn = useAppSelector(({ user }) => user.logging ?? false);
  const deviceSupportTouchId = useAppSelector(({ device }) => device.touchId ?? false);
  const isOnline = useAppSelector(({ app }) => app.online !== false);

  // Decided once: the first session appears while its user is still signing in, and the form must stay until he is in.
  const [mayList] = useState(users.length > 0);
  const [chosenId, setChosenId] = useState<string | null>(null);
  const [isPinOpen, setIsPinOpen] = useState(false);
  const [isOtherAccountOpen, setIsOtherAccountOpen] = useState(false);
  // Another tab may log the last one out while somebody signs in above the list.
  const isList = mayList && (users.length > 0 || isOtherAccountOpen);
  const chosen = users.find(({ id }) => id === chosenId);

  const selectUser = async (id: string) => {
    setChosenId(id);
    // One person's choices must not show through where another made none.
    if (String(ownId) !== id || isSigningIn) dispatch(clearState());
    dispatch(chooseUser());
    const settings = await dispatch(loadUserSettings(id));
    if (hasIdentityChanged()) return;
    addBreadcrumb('USER', `Selected userId ${id}`);
    const unlock = getLocalUnlock(settings, deviceSupportTouchId);
    // Online an ended session is renewed first; offline the user's own lock still guards his data.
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

  // Beneath the login-blocked screen nothing opens by itself.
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
  // Another screen of the sign-in has taken over; a half-typed PIN must not wait beneath it.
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
