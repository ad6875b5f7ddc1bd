/*
 * Shows a short preview of notifications that the user can unfold and fold again. Folded, it draws
 * the first entry with up to two blank cards peeking out below it, and a tap on that entry unfolds
 * the preview instead of opening the notification. Unfolded, it lists at most two unread entries,
 * which go to handleGoToNotification when pressed, and a button that leads to the full list.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton, TvCard, TvIcon, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useTranslate } from 'app/i18n/utils-provider';
import type { Navigate } from 'app/services/navigation-ref';
import { isUnread, toClick } from 'app/state/notifications/history';
import type { NotificationData, NotificationRecord } from 'app/state/notifications/types';
import { Notification } from './notification';

interface NotificationsPreviewProps {
  navigation: { navigate: Navigate };
  notifications?: readonly NotificationRecord[];
  handleGoToNotification?: (payload: NotificationData) => void;
}

const NOTHING: readonly NotificationRecord[] = [];
/**
 * Caps both the unfolded entries and the padding below the stack. The blank cards have their own
 * checks against 1 and 2, so a new value here doesn't add or remove any.
 */
const SHOWN = 2;

/** The latest unread notifications, as a stack that expands to the first two. */
export const NotificationsPreview = ({ navigation, notifications = NOTHING, handleGoToNotification }: NotificationsPreviewProps) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  const [expanded, setExpanded] = useState(false);
  const [first] = notifications;

  if (expanded) {
    // Filtering comes before cutting, so a read entry doesn't take one of the two places. The
    // result can be empty even if the list isn't, hence the text for no items below.
    const shown = notifications.filter(isUnread).slice(0, SHOWN);
    return (
      <View style={styles.list}>
        <Pressable accessibilityRole="button" onPress={() => setExpanded(false)} style={styles.less}>
          <TvIcon color={colors.informative} name="expand-less" />
          <TvText style={[fonts.bold, { color: colors.informative }]}>{translate('notificationsCenter.showLess')}</TvText>
        </Pressable>
        {shown.length === 0 ? <TvBodyText style={styles.nothing}>{translate('global.defaultNoItems')}</TvBodyText> : null}
        {shown.map((entry) => (
          <Notification key={entry.id} notification={entry} onPress={() => handleGoToNotification?.(toClick(entry))} />
        ))}
        <TvButton
          label={translate('global.seeAll')}
          mode="outlined"
          onPress={() => navigation.navigate('NotificationsCenter')}
          size="small"
          style={styles.all}
        />
      </View>
    );
  }
  if (!first) {
    return (
      <TvCard style={styles.empty}>
        <TvBodyText style={styles.nothing}>{translate('profile.noNewNotifications')}</TvBodyText>
      </TvCard>
    );
  }
  const blank = { backgroundColor: colors.surface };
  // Each card behind the first adds 8 to the padding, up to two cards: one entry gives 0, two give
  // 8, and three or ten give 16. The blank cards are placed from the bottom edge and show within
  // that padding. With three entries the middle card moves up to 8, because the lowest one takes
  // 0. They come before the notification so that it is drawn over them.
  return (
    <View style={[styles.stack, { paddingBottom: 8 * Math.min(notifications.length - 1, SHOWN) }]} testID="notifications-stack">
      {notifications.length > 2 ? <View style={[styles.blank, styles.lowest, blank]} /> : null}
      {notifications.length > 1 ? (
        <View style={[styles.blank, styles.middle, blank, { bottom: notifications.length > 2 ? 8 : 0 }]} />
      ) : null}
      <Notification notification={first} onPress={() => setExpanded(true)} />
    </View>
  );
};

/**
 * The middle and lowest cards are inset by 10 and 20 on each side and are increasingly
 * transparent, which makes them look further back.
 */
const styles = StyleSheet.create({
  list: { gap: 12, marginHorizontal: 16, marginVertical: 12 },
  less: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', minHeight: 32 },
  all: { alignSelf: 'flex-end' },
  empty: { padding: 16, marginHorizontal: 16, marginVertical: 12 },
  nothing: { textAlign: 'center' },
  stack: { marginHorizontal: 16, marginVertical: 12 },
  blank: { position: 'absolute', height: 40, borderRadius: 12, boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.2)' },
  middle: { left: 10, right: 10, opacity: 0.7 },
  lowest: { left: 20, right: 20, bottom: 0, opacity: 0.4 },
});
