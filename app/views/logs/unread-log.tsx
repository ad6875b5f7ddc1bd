import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton } from 'kit';
import { Spinner } from 'app/components/library/spinner';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';

interface UnreadLogProps {
  loading: boolean;
  onRetry: () => void;
}

/** Stands in for a log that this device has never read, so that nobody takes the scout's entries for lost. */
export const UnreadLog = ({ loading, onRetry }: UnreadLogProps) => {
  const translate = useTranslate();
  const online = useAppSelector(({ app }) => app.online);
  return (
    <View style={styles.container}>
      {loading ? <Spinner size="small" /> : null}
      {online || loading ? null : <TvBodyText style={styles.text}>{translate('logs.unreadLog')}</TvBodyText>}
      {online && !loading ? <TvButton label={translate('global.tryAgain')} mode="outlined" onPress={onRetry} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { alignItems: 'center', padding: 24 },
  text: { textAlign: 'center' },
});
