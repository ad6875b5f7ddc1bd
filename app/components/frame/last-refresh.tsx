/*
 * Shows an icon and a line of text as one button, so that a tap anywhere on the row calls
 * `onPress`. The moment is formatted in two pieces, date and time, which the translation puts into
 * one sentence.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { useFormatDate, useFormatTime, useTranslate } from 'app/i18n/utils-provider';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { useAppTheme } from '../library/use-app-theme';

export interface LastRefreshProps {
  /** When the data was last fetched. */
  date?: Date | string | number | null;
  /**
   * Without it the row still looks and responds like a button, but a press does nothing.
   */
  onPress?: () => void;
}

const noAction = () => undefined;

/** Shown below a panel after a failed read: the age of the data, and a retry. */
export const LastRefresh = ({ date, onPress = noAction }: LastRefreshProps) => {
  const translate = useTranslate();
  const formatDate = useFormatDate();
  const formatTime = useFormatTime();
  const { LAST_REFRESH_ICON, FONT_MEDIUM_SIZE } = useAppTheme();
  // Not only a missing date but also an empty string or the number 0 counts as never refreshed.
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.row} testID="last-refresh">
      <Icon name="refresh" style={{ color: LAST_REFRESH_ICON, fontSize: FONT_MEDIUM_SIZE }} />
      <AppText style={styles.text}>
        {date ? translate('lastRefresh.date', { date: formatDate(date), time: formatTime(date) }) : translate('lastRefresh.never')}
      </AppText>
    </TouchableOpacity>
  );
};

/**
 * `flexShrink` lets a long sentence wrap beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 15, marginHorizontal: 30 },
  text: { marginLeft: 6, flexShrink: 1 },
});
