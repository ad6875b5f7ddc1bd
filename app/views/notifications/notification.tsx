/*
 * Draws one notification as a pressable row. The user id in its data leads to a profile in the
 * store, which gives the name and the picture; title, time and text come from the notification
 * itself. Parts without a value are left out. A press hands the id and the whole record to the
 * parent, and the row changes no state itself.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvBodyText, TvCaption, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { CircleImage } from 'app/components/library/circle-image';
import { useAvatar } from 'app/components/persons/use-avatar';
import { useUtils } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { isUnread } from 'app/state/notifications/history';
import type { NotificationRecord } from 'app/state/notifications/types';

interface NotificationProps {
  notification: NotificationRecord;
  /**
   * `memo` compares this by reference, so pass a function that stays the same between renders;
   * otherwise each row is drawn again with its parent.
   */
  onPress: (id: NotificationRecord['id'], notification: NotificationRecord) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows whom the notification is about, what happened and when. A blue dot marks it as unread. */
export const Notification = memo(function Notification({ notification, onPress, style }: NotificationProps) {
  const { translate, formatDate, formatTime } = useUtils();
  const { colors } = useTvThemeMode();
  const { body, createdAt, data, id, title } = notification;
  // Profiles are keyed by text, so an id of 42 becomes '42'. A missing id is kept apart, because
  // `String` would turn it into the text 'undefined'.
  const userId = data?.userId === undefined ? undefined : String(data.userId);
  // `profiles` also contains people whose profile is still loading, and counsellors, who have none.
  const profile = useAppSelector(({ profiles }) => profiles[userId ?? '']?.profile);
  // Called even without a user id, since hooks must run in the same order on each render.
  const avatar = useAvatar({ userId });
  // Decides the frame as well as the dot: an unread row has a shadow, a read one a thin border.
  // The caller's `style` comes last in the array and can override either.
  const unread = isUnread(notification);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(id, notification)}
      style={({ pressed }) => [
        styles.row,
        { backgroundColor: colors.surface },
        unread ? styles.raised : { borderWidth: 1, borderColor: colors.disabled },
        pressed && styles.pressed,
        style,
      ]}
    >
      <CircleImage defaultImage={avatar} height={48} uri={profile?.imagePath || null} width={48} />
      <View style={styles.words}>
        {profile?.fullName ? <TvText style={styles.bold}>{profile.fullName}</TvText> : null}
        {title ? <TvText style={styles.bold}>{title}</TvText> : null}
        {createdAt ? <TvCaption>{`${formatDate(createdAt)} ${translate('global.at')} ${formatTime(createdAt)}`}</TvCaption> : null}
        {body ? <TvBodyText>{body}</TvBodyText> : null}
      </View>
      {unread ? (
        <View
          aria-label={translate('notificationsCenter.isUnread')}
          style={[styles.dot, { backgroundColor: colors.informative }]}
          testID="unread-mark"
        />
      ) : null}
    </Pressable>
  );
});

/**
 * The dot is positioned absolutely and takes no room in the row. The row's padding of 12 and the 8
 * on the right of `words` keep 20 free, exactly what the dot needs with its offset of 10 and width
 * of 10.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 12 },
  raised: { boxShadow: '0px 1px 6px rgba(0, 0, 0, 0.24)' },
  pressed: { opacity: 0.7 },
  words: { flex: 1, paddingRight: 8 },
  bold: fonts.bold,
  dot: { position: 'absolute', top: 10, right: 10, width: 10, height: 10, borderRadius: 5 },
});
