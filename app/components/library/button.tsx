/*
 * Draws a pressable box with an optional label and an icon on either side. The colour name and the
 * theme of the programme are resolved to a look first, and the box, the label and the icons then
 * take their colours from it. Styles from the caller come after the computed ones and can override
 * them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { AppText } from './app-text';
import { buttonLook, withState } from './button-colors';
import type { ButtonColor } from './button-colors';
import { Icon } from './icon';
import { getElementIds } from './test-ids';
import { useAppTheme } from './use-app-theme';

export type { ButtonColor } from './button-colors';

/**
 * These are minimum heights, so a label with two lines or a large text size can make the button
 * taller.
 */
const HEIGHTS = { small: 30, medium: 40, big: 48 };

export interface ButtonProps {
  onPress: () => void;
  color?: ButtonColor;
  size?: keyof typeof HEIGHTS;
  label?: string;
  /** The name for screen readers, if the button has no label. */
  accessibilityLabel?: string;
  /** `false` capitalises only the first letter of each word instead of all letters. */
  uppercase?: boolean;
  /**
   * A string is the name of an icon and gets the size and colour of the button. Other nodes are
   * drawn unchanged, and an empty string draws nothing.
   */
  icon?: string | ReactNode;
  iconRight?: string;
  iconSize?: number;
  iconStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /**
   * If it is missing or empty, the element ids are built from the label instead.
   */
  id?: string | readonly string[];
  newBorderRadius?: boolean;
  /** Determines the colours of the looks that depend on a programme. Defaults to the selected programme. */
  program?: string;
  /** These five only apply to the colour "custom". */
  backgroundColor?: string;
  labelColor?: string;
  borderColor?: string;
  shadow?: boolean;
  bold?: boolean;
  borderStyle?: ViewStyle['borderStyle'];
}

export const Button = ({
  onPress,
  color = 'darkGray',
  size = 'medium',
  label,
  accessibilityLabel,
  uppercase = true,
  icon,
  iconRight,
  iconSize = 18,
  iconStyle,
  labelStyle,
  style,
  disabled = false,
  id,
  newBorderRadius = false,
  program,
  backgroundColor,
  labelColor,
  borderColor,
  borderStyle = 'solid',
  shadow = false,
  bold = false,
}: ButtonProps) => {
  const theme = useAppTheme(true, program);
  // The custom values are passed for any colour, but `buttonLook` reads them only for "custom".
  const look = buttonLook(color, theme, { background: backgroundColor, label: labelColor, border: borderColor, shadow, bold });
  // Only a string can take the opacity digits, and a style colour can also be a platform colour
  // object, hence the type check below.
  const ownIconColor = StyleSheet.flatten(iconStyle)?.color;
  // The caller's icon colour is repeated at the end with its opacity digits, which must come after
  // `iconStyle` to take effect. It has to be a six-digit hex colour, so that the result has eight
  // digits.
  const glyphStyle = [
    { color: look.label },
    iconStyle,
    typeof ownIconColor === 'string' ? { color: withState(ownIconColor, disabled) } : undefined,
  ];
  // A disabled button loses its shadow and ignores presses. A look without a background gives
  // undefined in `withState`, which becomes "transparent" here.
  return (
    <TouchableOpacity
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.box,
        {
          minHeight: HEIGHTS[size],
          borderRadius: newBorderRadius ? 24 : 3,
          backgroundColor: withState(look.background, disabled) ?? 'transparent',
        },
        look.border ? { borderWidth: 1, borderColor: look.border, borderStyle } : undefined,
        look.shadow && !disabled ? styles.shadow : undefined,
        style,
      ]}
      {...getElementIds(id && id.length > 0 ? id : label, 'button')}
    >
      {typeof icon === 'string'
        ? icon !== '' && <Icon name={icon} size={iconSize} style={[{ marginRight: label ? 8 : 0 }, ...glyphStyle]} />
        : icon}
      {label ? (
        <AppText
          numberOfLines={2}
          style={[styles.label, { color: look.label, fontWeight: look.bold ? 'bold' : 'normal', opacity: disabled ? 0.5 : 1 }, labelStyle]}
          textTransform={uppercase ? 'upperCase' : 'capitalize'}
        >
          {label}
        </AppText>
      ) : null}
      {iconRight ? <Icon name={iconRight} size={iconSize} style={[{ marginLeft: label ? 12 : 0 }, ...glyphStyle]} /> : null}
    </TouchableOpacity>
  );
};

/**
 * The label's font size of 14 is a style size for AppText, so it still grows with the user's
 * factor: 18 at 1.3.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 14 },
  shadow: { boxShadow: '0px 1px 1px rgba(0, 0, 0, 0.18)' },
  label: { flexShrink: 1, fontSize: 14, textAlign: 'center' },
});
