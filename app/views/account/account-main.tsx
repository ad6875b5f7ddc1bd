/*
 * Shows the signed-in adult's profile, unread notifications, active positions and a list of links,
 * most of it behind feature flags. The data comes from the store under the adult's own id, not
 * that of the scout being viewed. Training is requested when the page opens, and pulling down
 * requests the profile and the scouts again. The sheet for changing the picture belongs to
 * usePictureChange and is opened from the ribbon.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvIcon, TvIconButton } from 'kit';
import { Flag } from 'app/components/flags';
import { Layout } from 'app/components/frame/layout';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { CardLink } from 'app/components/library/card-link';
import { Notifications } from 'app/components/library/notifications';
import { ReadFailure } from 'app/components/library/read-failure';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { getProfileImageUrl } from 'app/components/persons/profile-image-url';
import { RibbonProfile } from 'app/components/persons/ribbon-profile';
import type { FlagKeys } from 'app/config/feature-flags';
import type { Route } from 'app/config/routes';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector, useSignedInId } from 'app/state/hooks';
import { handleNotificationClick } from 'app/state/notifications/actions';
import { getUnreadNotifications } from 'app/state/notifications/history';
import { getNotificationsHistory } from 'app/state/notifications/history-thunks';
import type { NotificationHistory } from 'app/state/notifications/types';
import type { ProfileEntry } from 'app/state/profiles/types';
import { getProfile } from 'app/state/profiles/thunks';
import { loadCompletedTraining, loadSgtTraining } from 'app/state/training/thunks';
import { getMyScouts } from 'app/state/user/thunks';
import { getOwnPersonGuid } from 'app/state/user/selectors';
import { NotificationsPreview } from '../notifications/notifications-preview';
import { usePictureChange } from '../profile/use-picture-change';
import { useRefresh } from 'app/components/frame/use-refresh';
import { ActivePositions } from './active-positions';
import { BasicInfo } from './basic-info';

/**
 * These fallbacks live outside the component so that they remain the same objects in every render.
 * A literal written inside would be new each time and look like changed data to anything that
 * compares by reference.
 */
const NO_ENTRY: ProfileEntry = {};
const NO_HISTORY: NotificationHistory = {};
const NOTHING: NonNullable<NotificationHistory['entries']> = [];

/**
 * Rows appear in this order, each only if its flag allows it. The route is also the React key, so
 * it must not occur twice. Only a row with an icon gets something on its left.
 */
const LINKS: readonly { flag: FlagKeys; text: TextKey; route: Route; icon?: string }[] = [
  { flag: ['parentProfile', 'paymentLogs'], text: 'profile.paymentLogs', route: 'MyPaymentLogs', icon: 'monetization-on' },
  { flag: ['parentProfile', 'safeguarding'], text: 'profile.safeguarding', route: 'Safeguarding' },
  { flag: ['parentProfile', 'scoutForums'], text: 'profile.scoutForums', route: 'ScoutForums' },
  { flag: ['parentProfile', 'myCompletions'], text: 'profile.myCompletions', route: 'CompletedTraining' },
];
/**
 * Both flags are paths kept as constants, so Flag receives the same array in every render.
 */
const NOTIFICATIONS = ['parentProfile', 'notifications'] as const;
const POSITIONS = ['parentProfile', 'activePositions'] as const;

/** The signed-in adult's own page, whichever scout they are viewing. */
export const AccountMain = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const navigation = useNavigate();
  const { navigate } = navigation;
  // The history can be undefined before anything has been read. The entries then default to an
  // empty list, and error and unread stay undefined.
  const { entries: notifications = NOTHING, error, unread } = useAppSelector((state) => state.notifications.history) ?? NO_HISTORY;
  const { NAV } = useAppTheme();
  const ownId = useSignedInId();
  const personGuid = useAppSelector(getOwnPersonGuid);
  // The default for profile covers a missing value only, so the fields read below can each be
  // undefined and every use has to cope with that.
  const { profile = {}, positions, loading = false } = useAppSelector(({ profiles }) => profiles[ownId]) ?? NO_ENTRY;
  const scouts = useAppSelector(({ user }) => user.scouts?.length) ?? 0;
  const { sheet, openSheet, picture } = usePictureChange(ownId);
  // The two requests run one after the other, so the scouts are asked for only when the profile
  // request has finished. Notifications and training aren't requested here.
  const { refreshing, refresh } = useRefresh(async () => {
    await dispatch(getProfile(ownId));
    await dispatch(getMyScouts());
  });

  // Runs again if the person's guid changes, for example when another adult signs in while the
  // page is mounted. Neither request holds up the page, since their results aren't awaited.
  useEffect(() => {
    void dispatch(loadCompletedTraining(personGuid));
    void dispatch(loadSgtTraining(personGuid));
  }, [dispatch, personGuid]);

  // The pull-down indicator also shows while the profile is loading for another reason. A newly
  // chosen picture takes precedence over the stored one. The failure message replaces the preview
  // only when there are no entries: with three old entries and a failed read, those entries are
  // still used. The sheet sits outside the scroll view so that it doesn't scroll with the content.
  return (
    <Layout
      headerBackgroundColor={NAV}
      id="profile"
      leftAction={
        <TvIconButton
          accessibilityLabel={translate('global.settings')}
          color="#FFFFFF"
          name="settings"
          onPress={() => navigate('Settings')}
          testID="open-settings"
        />
      }
      rightAction={
        <Flag name={NOTIFICATIONS}>
          <Notifications navigation={navigation} unreadNotifications={unread} />
        </Flag>
      }
      skipBorderRadius
      title={profile.firstName ? translate('profile.accountOf', { name: profile.firstName }) : translate('profile.sceneTitle')}
    >
      <View style={styles.fill}>
        <ScrollViewRefresh contentContainerStyle={styles.content} onRefresh={refresh} refreshing={refreshing || loading}>
          <RibbonProfile
            editable
            gender={profile.gender}
            onEdit={openSheet}
            picture={picture || getProfileImageUrl(profile, 'small')}
            userId={ownId}
          >
            <BasicInfo fullName={profile.fullName} onEditPress={() => navigate('UpdateProfile', { parent: true })} scouts={scouts} />
          </RibbonProfile>
          <Flag name={NOTIFICATIONS}>
            {error && notifications.length === 0 ? (
              <View style={styles.failure}>
                <ReadFailure message={translate('notificationsCenter.error')} onRetry={() => void dispatch(getNotificationsHistory())} />
              </View>
            ) : (
              <NotificationsPreview
                handleGoToNotification={(payload) => void dispatch(handleNotificationClick(payload))}
                navigation={navigation}
                notifications={getUnreadNotifications(notifications)}
              />
            )}
          </Flag>
          <Flag name={POSITIONS}>
            <ActivePositions positions={positions} />
          </Flag>
          {LINKS.map(({ flag, text, route, icon }) => (
            <Flag key={route} name={flag}>
              <CardLink
                left={icon ? <TvIcon containerStyle={styles.icon} name={icon} /> : undefined}
                onPress={() => navigate(route)}
                title={translate(text)}
              />
            </Flag>
          ))}
        </ScrollViewRefresh>
        {sheet}
      </View>
    </Layout>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  icon: { marginRight: 12 },
  content: { paddingBottom: 32 },
  failure: { marginHorizontal: 16, marginVertical: 12 },
});
