import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';

interface UnreadNoticeProps {
  /** What could not be read: a scout's whole list, or the requirements of one advancement. */
  of: 'record' | 'requirements';
  onRetry?: () => void;
}

/** Stands in for what this device has never read, so that nobody takes a scout's work for lost. */
export const UnreadNotice = ({ of, onRetry }: UnreadNoticeProps) => {
  const translate = useTranslate();
  const online = useAppSelector(({ app }) => app.online);
  return (
    <View accessibilityLiveRegion="polite" style={styles.notice}>
      <TvBodyText>{translate(`advancements.unread.${of}.${online ? 'online' : 'offline'}`)}</TvBodyText>
      {onRetry && online ? (
        <TvButton label={translate('global.tryAgain')} mode="outlined" onPress={onRetry} size="small" style={styles.button} />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  notice: { gap: 8 },
  button: { alignSelf: 'flex-start', marginLeft: 0 },
});
