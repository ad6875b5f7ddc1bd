/*
 * Draws a short text inside a ring. The radius is half the width and height, two spacing units
 * against four, which makes the box a full circle. Ring and text fall back to the theme's
 * informative colour separately, so passing only `circleColor` leaves the text as it was, and an
 * empty string counts as no colour.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvBodyText } from '../typography';

interface TvCircleLabelProps {
  label: string;
  color?: string;
  circleColor?: string;
  bold?: boolean;
}

const createStyles = ({ spacing }: TvTheme) => ({
  circle: {
    width: spacing(4),
    height: spacing(4),
    borderRadius: spacing(2),
    borderWidth: 3,
    alignItems: 'center',
    justifyContent: 'center',
  } as const,
});

export const TvCircleLabel = memo(function TvCircleLabel({ label, color, circleColor, bold = false }: TvCircleLabelProps) {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  const { informative } = theme.colors;
  return (
    <View style={[styles.circle, { borderColor: circleColor || informative }]}>
      <TvBodyText color={color || informative} style={{ fontSize: theme.fontSizes.medium, fontWeight: bold ? '500' : 'normal' }}>
        {label}
      </TvBodyText>
    </View>
  );
});
