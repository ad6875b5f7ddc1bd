/*
 * Shows a number, 0 by default, in a polite live region, so that screen readers announce a change
 * without interrupting their current speech.
 */
import { View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { TvText } from '../typography';

export interface NumberForPickerProps {
  value?: number;
  styles?: { numberContainer?: StyleProp<ViewStyle>; text?: StyleProp<TextStyle> };
}

export const NumberForPicker = ({ value = 0, styles = {} }: NumberForPickerProps) => (
  <View style={styles.numberContainer} aria-live="polite">
    <TvText style={styles.text}>{value}</TvText>
  </View>
);
