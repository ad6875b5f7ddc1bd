/*
 * Draws the bell button with a counter on its corner, all of it behind one feature flag. The
 * unread count comes in as a prop and goes two ways: into the spoken label and, when it is above
 * 0, into the visible counter. A press navigates to the notifications and doesn't change the count
 * here.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TvIcon, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTranslate } from 'app/i18n/utils-provider';
import type { Navigate } from 'app/services/navigation-ref';
import { Flag } from '../flags';

export interface NotificationsProps {
  navigation: { navigate: Navigate };
  unreadNotifications?: number;
}

const CENTER = ['dashboard', 'notificationsCenter'] as const;

/** The bell in the header. Shows the number of unread notifications, and opens them. */
export const Notifications = ({ navigation, unreadNotifications = 0 }: NotificationsProps) => {
  // The translated label has to include the count, because a label on the button is read out in
  // place of the texts inside it.
  const translate = useTranslate();
  return (
    <Flag name={CENTER}>
      <TouchableOpacity
        accessibilityLabel={translate('notificationsCenter.open', { unread: unreadNotifications })}
        accessibilityRole="button"
        hitSlop={8}
        onPress={() => navigation.navigate('NotificationsCenter')}
        style={styles.bell}
        testID="open-notifications"
      >
        <TvIcon color="#FFFFFF" name="notifications" size={24} />
        {unreadNotifications > 0 ? (
          <View style={styles.count}>
            <TvText style={styles.number}>{unreadNotifications}</TvText>
          </View>
        ) : null}
      </TouchableOpacity>
    </Flag>
  );
};

/**
 * The bell is 24 + 2 * 6 = 36 wide, and the hit slop of 8 on each side extends the touch area to
 * 52. The counter is a circle for a single digit, as its minimum width equals its height of 20.
 * Longer numbers stretch it into a pill.
 */
const styles = StyleSheet.create({
  bell: { padding: 6, borderRadius: 8, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  // Grows to the left, so that the longest number stays on the screen.
  count: {
    position: 'absolute',
    top: -3,
    right: -8,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#CE1126',
  },
  number: { ...fonts.bold, color: '#FFFFFF', fontSize: 11, lineHeight: 14 },
});
