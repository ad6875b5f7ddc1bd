import { StyleSheet, View } from 'react-native';
import { contentColumn } from 'app/components/library/content-column';
import { TvAlert } from 'kit';

/** Shown above the list, so that it is visible even if the user has scrolled down to the refused requirement. */
export const RefusalAlert = ({ message }: { message: string }) =>
  message ? (
    <View key={message} style={[contentColumn, styles.alert]}>
      <TvAlert message={message} timeForAutoDismiss={0} variant="error" />
    </View>
  ) : null;

const styles = StyleSheet.create({ alert: { paddingHorizontal: 16 } });
