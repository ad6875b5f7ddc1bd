import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton } from 'kit';
import { Spinner } from 'app/components/library/spinner';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';

interface UnreadLogProps {
  /** The message while the device is offline. */
  text?: TextKey;
  /** True if the last attempt failed and no other is running. */
  hasFailed: boolean;
  onRetry: () => void;
}

/** Replaces a log that this device has never read, so that users don't think that the entries are lost. */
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
