/*
 * Draws a picture in a fixed square of 44 by 44 with a short bold text centred on it, and lets the
 * caller's text style override the default.
 */
import { ImageBackground, StyleSheet } from 'react-native';
import type { ImageSourcePropType, StyleProp, TextStyle } from 'react-native';
import { TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';

interface ZenithMedalProps {
  source: ImageSourcePropType | undefined;
  /**
   * A number becomes text, so 0 is shown as "0". Without a label, the text is empty.
   */
  label?: number | string;
  labelStyle?: StyleProp<TextStyle>;
}

/** A medal with the number of its step on it. */
export const ZenithMedal = ({ source, label = '', labelStyle }: ZenithMedalProps) => (
  <ImageBackground resizeMode="contain" source={source} style={styles.medal}>
    <TvText style={[styles.label, labelStyle]}>{String(label)}</TvText>
  </ImageBackground>
);

const styles = StyleSheet.create({
  medal: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: 16 },
  label: { ...fonts.bold, fontWeight: 'bold' },
});
