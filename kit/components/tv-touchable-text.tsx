/*
 * Shows text as a pressable link, in a colour that `readableText` derives from the theme's
 * informative colour. Text props that aren't handled here go on to `TvText`.
 */
import { memo } from 'react';
import type { ComponentProps, ReactNode } from 'react';
import { TouchableOpacity } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { readableText } from '../theme/readable-text';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme } from '../theme/types';
import { TvText } from '../typography';
import { TouchArea } from './touch-area';

/**
 * The three omitted props are declared again below, because `onPress` goes to the touchable and
 * not to the text.
 */
interface TvTouchableTextProps extends Omit<ComponentProps<typeof TvText>, 'style' | 'theme' | 'onPress'> {
  children?: ReactNode;
  onPress?: () => void;
  style?: StyleProp<TextStyle>;
  theme?: PartialTheme | null;
}

export const TvTouchableText = memo(function TvTouchableText({
  children,
  onPress,
  style,
  theme: partialTheme,
  ...textProps
}: TvTouchableTextProps) {
  const theme = useTvThemeMode(partialTheme);
  // The caller's `style` comes after this colour in the array, so a colour given there wins.
  const color = readableText(theme, theme.colors.informative);
  return (
    <TouchableOpacity onPress={onPress} accessibilityRole="link" hitSlop={14}>
      <TvText {...textProps} theme={partialTheme} style={[{ color }, style]}>
        {children}
      </TvText>
      <TouchArea by={14} />
    </TouchableOpacity>
  );
});
