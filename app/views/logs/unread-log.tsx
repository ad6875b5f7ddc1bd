import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton } from 'kit';
import { Spinner } from 'app/components/library/spinner';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';

interface UnreadLogProps {
  /** What is said without a connection. */
  text?: TextKey;
  /** The last attempt failed, and no other is under way. */
  hasFailed: boolean;
  onRetry: () => void;
}

/** Stands in for a log that this device has never read, so that nobody takes the scout's entries for lost. */
export const UnreadLog = ({ text = 'logs.unreadLog', hasFailed, onRetry }: UnreadLogProps) => {
  const translate = useTranslate();
  const online = useAppSelector(({ app }) => app.online);
  return (
    <View style={styles.container}>
      {online ? null : <TvBodyText style={styles.text}>{translate(text)}</TvBodyText>}
      {online && hasFailed ? <TvButton label={translate('global.tryAgain')} mode="outlined" onPress={onRetry} /> : null}
      {online && !hasFailed ? <Spinner size="small" /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { alignItems: 'center', padding: 24 },
  text: { textAlign: 'center' },
});
