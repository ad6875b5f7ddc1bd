/*
 * Draws a themed button whose look is put together from two independent choices, mode for the
 * colours and size for the margins and font. The style sheet uses a naming scheme that the
 * component relies on when it builds keys from these props. The label's style is flattened first,
 * because its final size and colour also set those of the icon, the spinner and the ripple. A
 * caller's label style therefore restyles all of them together.
 */
import { memo, useMemo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ActivityIndicator, Icon, TouchableRipple } from 'react-native-paper';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { readableText } from '../theme/readable-text';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { readablePair } from '../utils/colors';
import { capitalize as capitalizeWords } from '../utils/text';
import { TvSectionRender } from './tv-section-render';

/**
 * A new mode needs two entries in the style sheet: one under its own name for the box, and one
 * ending in `Label` for the text colour.
 */
export type TvButtonMode = 'primary' | 'accent' | 'outlined' | 'dashed' | 'text';
/**
 * A new size likewise needs an entry under its own name for the content and one ending in `Text`
 * for the font size.
 */
export type TvButtonSize = 'small' | 'medium' | 'large' | 'spread';

export interface TvButtonProps {
  label?: string;
  onPress?: () => void;
  mode?: TvButtonMode;
  size?: TvButtonSize;
  /** Capitalises the label like a title, which is the default. `false` puts the whole label in capitals. */
  capitalize?: boolean;
  disabled?: boolean;
  /**
   * Shows a spinner in place of the icon. It doesn't block presses; that takes `disabled`.
   */
  loading?: boolean;
  /** An icon of the community set; `TvIcon` uses a different set. */
  iconName?: string;
  /**
   * Placed between the icon and the label, while `rightChildren` follow the label.
   */
  leftChildren?: ReactNode;
  rightChildren?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  testID?: string;
}

const createStyles = (theme: TvTheme) => {
  const {
    singleSpace,
    borderRadius: { buttons: borderRadius },
    buttons,
    colors,
    fontSizes,
  } = theme;
  // Each pair yields a background and a label colour that belong together, so take both from the
  // same pair when changing a mode.
  const primary = readablePair(buttons.colors.primary);
  const accent = readablePair(buttons.colors.accent);
  const outlined = readablePair(buttons.colors.outlined);
  // Shared by the outlined and dashed modes, which differ in the border style alone and also use
  // the same label colour.
  const border: ViewStyle = {
    backgroundColor: outlined.background,
    borderWidth: 1,
    borderColor: colors.informative,
  };
  return {
    box: { margin: singleSpace, borderRadius } as ViewStyle,
    ripple: { borderRadius },
    content: { flexDirection: 'row' as const, alignItems: 'center' as const, justifyContent: 'center' as const },
    primary: { backgroundColor: primary.background },
    accent: { backgroundColor: accent.background },
    outlined: border,
    dashed: { borderStyle: 'dashed' as const, ...border },
    text: {},
    disabled: { opacity: 0.6, elevation: 0 },
    // A long label wraps onto a second line instead of being cut off.
    label: {
      fontFamily: buttons.fontFamily,
      fontWeight: 'normal' as const,
      letterSpacing: 1,
      textAlign: 'center' as const,
      flexShrink: 1,
      marginVertical: 9,
      marginHorizontal: singleSpace,
    },
    primaryLabel: { color: primary.label },
    accentLabel: { color: accent.label },
    outlinedLabel: { color: outlined.label },
    dashedLabel: { color: outlined.label },
    textLabel: { color: readableText(theme, buttons.colors.text.label) },
    small: { marginHorizontal: singleSpace },
    medium: { marginVertical: 3, marginHorizontal: singleSpace * 3 },
    large: { marginVertical: 9, marginHorizontal: singleSpace * 5 },
    spread: { marginVertical: 9, width: '100%' as const },
    smallText: { fontSize: fontSizes.medium },
    mediumText: { fontSize: fontSizes.large },
    largeText: { fontSize: fontSizes.xLarge },
    spreadText: { fontSize: fontSizes.xLarge },
    icon: { marginLeft: 12, marginRight: -4 },
    besideIcon: { marginLeft: 12 },
    // Together with the label's own margins, this makes two units.
    side: { flexDirection: 'row' as const, alignItems: 'center' as const, marginHorizontal: singleSpace },
  };
};

export const TvButton = memo(function TvButton({
  label = '',
  onPress,
  mode = 'primary',
  size = 'medium',
  capitalize = true,
  disabled = false,
  loading = false,
  iconName = '',
  leftChildren,
  rightChildren,
  style,
  contentStyle,
  labelStyle,
  testID = 'button',
}: TvButtonProps) {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  // The caller's style comes last and so overrides the mode and even the disabled opacity. An
  // inline style object is new on each render and makes this array new as well.
  const box = useMemo(() => [styles.box, styles[mode], disabled && styles.disabled, style], [disabled, mode, style, styles]);
  // With `capitalize` set to false, "Save file" becomes "SAVE FILE". The accessibility label below
  // keeps the text as the caller wrote it.
  const text = capitalize ? capitalizeWords(label) : label.toUpperCase();
  // Later entries win, so `labelStyle` can replace the font size and colour of the size and mode.
  // The result must be a plain object, because both values are read from it next.
  const textStyle = StyleSheet.flatten<TextStyle>([
    styles.label,
    styles[`${size}Text`],
    styles[`${mode}Label`],
    (iconName !== '' || loading) && styles.besideIcon,
    labelStyle,
  ]);
  // Spread into the spinner and the icon alike. The fallback size applies if the flattened style
  // has no font size.
  const mark = { size: textStyle.fontSize ?? theme.fontSizes.large, color: String(textStyle.color) };
  // The size style follows `contentStyle`, so a caller can't change the margins that a size sets.
  // The press handler is wrapped so that it receives no event, and it stays undefined when none is
  // given.
  return (
    <View style={box}>
      <TouchableRipple
        borderless
        testID={testID}
        disabled={disabled}
        onPress={onPress && (() => onPress())}
        accessibilityLabel={label}
        accessibilityRole="button"
        accessibilityState={{ disabled }}
        rippleColor={theme.alpha(mark.color, 0.12)}
        style={styles.ripple}
      >
        <View style={[styles.content, contentStyle, styles[size]]}>
          {loading ? <ActivityIndicator {...mark} style={styles.icon} /> : null}
          {iconName && !loading ? (
            <View style={styles.icon}>
              <Icon source={iconName} {...mark} />
            </View>
          ) : null}
          <TvSectionRender section={leftChildren} style={styles.side} />
          <Text allowFontScaling={false} selectable={false} style={textStyle}>
            {text}
          </Text>
          <TvSectionRender section={rightChildren} style={styles.side} />
        </View>
      </TouchableRipple>
    </View>
  );
});
