import { StyleSheet, View } from 'react-native';
import { TvButton, TvText } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';

/** In place of a list that could not be read: an empty one would say that nobody is invited. */
export const UnreadInvitees = ({ onRetry }: { onRetry: () => void }) => {
  const translate = useTranslate();
  return (
    <View style={styles.container}>
      <TvText style={styles.text}>{translate('events.error.unableToRetrieveInvitees')}</TvText>
      <TvButton label={translate('global.tryAgain')} mode="outlined" onPress={onRetry} />
    </View>
  );
};

const styles = StyleSheet.create({ container: { padding: 32, gap: 16, alignItems: 'center' }, text: { textAlign: 'center' } });
