/*
 * Draws text with defaults from the theme that `useTvThemeMode` returns. The caller's `style`
 * comes last in the list and wins over these defaults. Font scaling is off unless a caller passes
 * `allowFontScaling`, because the props are spread after it.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import type { TextProps } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';

export interface TvTextProps extends TextProps {
  children?: ReactNode;
  theme?: PartialTheme | TvTheme | null;
}

/**
 * Defined at module level, so `useStyleSheet` receives the same function on each render.
 */
const createStyles = ({ colors, fonts, fontSizes }: TvTheme) => ({
  text: { ...fonts.regular, color: colors.text, fontSize: fontSizes.large, letterSpacing: 0.25 },
});

/** The base component of all text in the kit. */
export const TvText = memo(function TvText({ style, children, theme, ...props }: TvTextProps) {
  const styles = useStyleSheet(useTvThemeMode(theme), createStyles);
  return (
    <Text allowFontScaling={false} {...props} style={[styles.text, style]}>
      {children}
    </Text>
  );
});
