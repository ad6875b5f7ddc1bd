import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';

interface UnreadNoticeProps {
  /** `record` is a scout's whole list. `requirements` and `comments` are those of one advancement. */
  of: 'record' | 'requirements' | 'comments';
  onRetry?: () => void;
}

/** Shown when this device has never read the data, so that nobody thinks a scout's work is lost. */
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
