import { StyleSheet, View } from 'react-native';
import { contentColumn } from 'app/components/library/content-column';
import { TvAlert } from 'kit';

/** Stands above the list, which may be scrolled down to the requirement that was refused. */
export const RefusalAlert = ({ message }: { message: string }) =>
  message ? (
    <View key={message} style={[contentColumn, styles.alert]}>
      <TvAlert message={message} timeForAutoDismiss={0} variant="error" />
    </View>
  ) : null;

const styles = StyleSheet.create({ alert: { paddingHorizontal: 16 } });
