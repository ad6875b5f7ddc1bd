/*
 * Draws a circle with an optional icon whose size follows from the space inside the border.
 */
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Icon } from './icon';
import { useAppTheme } from './use-app-theme';

export interface CircleIconProps {
  name?: string;
  size?: number;
  borderWidth?: number;
  borderColor?: string;
  backgroundColor?: string;
  color?: string;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

export const CircleIcon = ({
  name,
  size = 24,
  borderWidth = 0,
  borderColor,
  backgroundColor = 'transparent',
  color,
  style,
  iconStyle,
}: CircleIconProps) => {
  const { TEXT } = useAppTheme();
  // The width includes the border, so it is subtracted on both sides. A size of 24 with a border
  // of 1 leaves 22, which gives a line height of 22 and a font size of 15.
  const inner = size - 2 * borderWidth;
  const circle = {
    width: size,
    height: size,
    borderRadius: Math.floor(size / 2),
    borderWidth,
    borderColor: borderColor ?? TEXT,
    backgroundColor,
  };
  // A width in `style` changes the circle but not the icon, which depends on `size`.
  return (
    <View style={[styles.circle, circle, style]}>
      {name ? (
        <Icon name={name} style={[{ fontSize: Math.floor(inner * 0.7), lineHeight: inner, color: color ?? TEXT }, iconStyle]} />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center' } });
