import { ScrollView, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvCardAlert } from 'kit';
import type { TvCardAlertProps } from 'kit/components/tv-card-alert';

interface ModalAlertProps extends Omit<TvCardAlertProps, 'visible'> {
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** Gives questions and notices the same look as the application-wide dialogs. Scrolls on small phones. */
export const ModalAlert = ({ testID, style, ...card }: ModalAlertProps) => (
  <ScrollView contentContainerStyle={styles.page}>
    <View style={style} testID={testID}>
      <TvCardAlert {...card} visible />
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
