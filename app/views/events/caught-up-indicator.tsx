/*
 * Shows a translated caption followed by a small check mark in the theme's green. It takes no
 * props and checks nothing, so the caller decides for whom it appears.
 */
import { StyleSheet, View } from 'react-native';
import { TvCaption, TvIcon } from 'kit';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';

/** Marks a member who has made up for a missed meeting. */
export const CaughtUpIndicator = () => {
  const translate = useTranslate();
  const { GREEN } = useAppTheme();
  return (
    <View style={styles.row}>
      <TvCaption>{translate('events.caughtUp')}</TvCaption>
      <TvIcon color={GREEN} name="check-circle" size={16} />
    </View>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
