import { memo } from 'react';
import { Animated } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { getStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { useRotationAnimation } from '../utils/use-rotation-animation';

interface TvRotateIconProps {
  iconName?: string;
  /** Angles at rest and rotated, in full turns. */
  rotationRange?: readonly [number, number];
  isRotated?: boolean;
  style?: StyleProp<TextStyle>;
}

const HALF_TURN_BACK = [0, -0.5] as const;

/** An icon that turns between two angles: the usual sign of something that opens and closes. */
export const TvRotateIcon = memo(function TvRotateIcon({
  iconName = 'expand-more',
  rotationRange = HALF_TURN_BACK,
  isRotated = false,
  style,
}: TvRotateIconProps) {
  const theme = useTvThemeMode();
  const [rotation] = useRotationAnimation(rotationRange[isRotated ? 1 : 0], theme.animationTiming);
  const styles = getStyleSheet(theme, 'rotate-icon', ({ colors, iconSize }) => ({
    icon: { color: colors.text, fontSize: iconSize },
  }));
  return (
    <Animated.View style={{ transform: [{ rotate: rotation }] }} importantForAccessibility="no-hide-descendants" aria-hidden>
      <MaterialIcons name={iconName as keyof typeof MaterialIcons.glyphMap} style={[styles.icon, style]} />
    </Animated.View>
  );
});
