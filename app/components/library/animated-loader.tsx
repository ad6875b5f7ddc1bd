/*
 * Draws a still compass dial and, on top of it, a needle turned by a looping animated value.
 * `SWINGS` holds the needle's positions, and interpolation turns the loop's progress into angles
 * between them.
 */
import { memo } from 'react';
import { Animated, Easing, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useAppTheme } from './use-app-theme';
import { useLoop } from './use-loop';

export interface AnimatedLoaderProps {
  style?: StyleProp<ViewStyle>;
  /** Fills the space that `style` leaves. Otherwise, the animation has a fixed size. */
  autoSize?: boolean;
}

/**
 * Parts of a half turn: 1 is 180 degrees and -0.6 is -108. The first and last values must match,
 * or the needle would jump when the loop restarts.
 */
const SWINGS = [0, 1, -0.6, 0.35, -0.2, 0];
const gently = Easing.inOut(Easing.quad);

/** An animated compass. Its needle swings until it points north, over and over. */
export const AnimatedLoader = memo(function AnimatedLoader({ style, autoSize = true }: AnimatedLoaderProps) {
  const { DARK_BLUE, TREVANA_RED, WHITE, GRAY } = useAppTheme();
  const swing = useLoop(SWINGS.length - 1, 2400, gently);
  // Six positions give the inputs 0 to 5, which is why the loop gets the length less one.
  const rotate = swing.interpolate({ inputRange: SWINGS.map((_, step) => step), outputRange: SWINGS.map((turn) => `${turn * 180}deg`) });
  const size = autoSize ? ({ width: '100%', height: '100%' } as const) : { width: 120, height: 120 };
  // Both drawings share the same box and view box, so the needle's rotation about the centre of
  // its view is also about the centre of the dial. `style` comes last and can replace the height
  // of 160.
  return (
    <View accessibilityRole="progressbar" style={[{ height: 160, alignItems: 'center', justifyContent: 'center' }, style]}>
      <View style={size}>
        <Svg height="100%" viewBox="0 0 100 100" width="100%">
          <Circle cx={50} cy={50} fill={WHITE} r={42} stroke={DARK_BLUE} strokeWidth={6} />
          <Path d="M50 14v8M50 78v8M14 50h8M78 50h8" stroke={GRAY} strokeWidth={3} />
        </Svg>
        <Animated.View style={{ position: 'absolute', inset: 0, transform: [{ rotate }] }}>
          <Svg height="100%" viewBox="0 0 100 100" width="100%">
            <Path d="M50 22l8 28h-16z" fill={TREVANA_RED} />
            <Path d="M50 78l8-28h-16z" fill={DARK_BLUE} />
            <Circle cx={50} cy={50} fill={WHITE} r={3} />
          </Svg>
        </Animated.View>
      </View>
    </View>
  );
});
