/*
 * Shows a themed icon in one of two angles. The open or closed state picks an entry of the range,
 * and RotatingView receives that angle together with the theme's animation time. The caller owns
 * the state; nothing is stored here.
 */
import { memo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { RotatingView } from './rotating-view';

interface TvRotateIconProps {
  iconName?: string;
  /** The angles when at rest and when rotated, in full turns. */
  rotationRange?: readonly [number, number];
  isRotated?: boolean;
  /**
   * Applied after the theme's colour and size, so it can override both.
   */
  style?: StyleProp<TextStyle>;
}

const createStyles = ({ colors, iconSize }: TvTheme) => ({ icon: { color: colors.text, fontSize: iconSize } });

/**
 * Half a turn makes the default icon, which points down at rest, point up.
 */
const HALF_TURN_BACK = [0, -0.5] as const;

/** An icon that rotates when something opens or closes. */
export const TvRotateIcon = memo(function TvRotateIcon({
  iconName = 'expand-more',
  rotationRange = HALF_TURN_BACK,
  isRotated = false,
  style,
}: TvRotateIconProps) {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  return (
    <RotatingView turns={rotationRange[isRotated ? 1 : 0]} duration={theme.animationTiming}>
      <MaterialIcons name={iconName as keyof typeof MaterialIcons.glyphMap} style={[styles.icon, style]} />
    </RotatingView>
  );
});
