/*
 * Draws a ring that fills up to a percentage, with optional content in the middle. The progress is
 * first limited to its range, then an effect animates one value towards it, and an interpolation
 * turns that value into the dash offset of the upper circle. The lower circle draws the disc and
 * the rest of the ring.
 */
import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { kitText } from '../texts';
import { TvCaption } from '../typography';

const SIZE = 60;
const BORDER = 4;
/**
 * A stroke is centred on its path, so half of it lies outside. The radius is (60 - 4) / 2 = 28,
 * and with 2 more for the stroke it just fits the box.
 */
const RADIUS = (SIZE - BORDER) / 2;
const LENGTH = 2 * Math.PI * RADIUS;
const DURATION = 600;

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

export interface TvAnimatedProgressCircleProps {
  id?: string;
  /** Percentage, from 0 to 100. */
  progress: number;
  /** `borderColor` for the progress, `backgroundColor` for the disc, `shadowColor` for the rest of the ring. */
  style?: { borderColor?: string; backgroundColor?: string; shadowColor?: string };
  showProgressValue?: boolean;
  children?: ReactNode;
}

/**
 * `|| 0` turns NaN into 0, which Math.min and Math.max would let through. 150 becomes 100, and -5
 * becomes 0.
 */
const limited = (progress: number) => Math.min(100, Math.max(0, progress || 0));

export const TvAnimatedProgressCircle = ({
  id,
  progress,
  style = {},
  showProgressValue = false,
  children,
}: TvAnimatedProgressCircleProps) => {
  // Round line ends are used only above 0, because they could leave a dot on an empty ring.
  const shown = limited(progress);
  const [value] = useState(() => new Animated.Value(0));
  // The single dash is as long as the ring, about 175.9. At 25 the offset is about 131.9, which
  // leaves a quarter of the ring visible.
  const [offset] = useState(() => value.interpolate({ inputRange: [0, 100], outputRange: [LENGTH, 0] }));
  useEffect(() => {
    const animation = Animated.timing(value, {
      toValue: shown,
      duration: DURATION,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    animation.start();
    // Stops the old animation before the next begins, which then continues from the value reached
    // so far.
    return () => animation.stop();
  }, [shown, value]);
  const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: BORDER };
  return (
    <View
      testID={id}
      role="progressbar"
      aria-label={kitText('progress')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(shown)}
      style={styles.box}
    >
      <Svg width={SIZE} height={SIZE} style={styles.ring}>
        <Circle {...circle} fill={style.backgroundColor ?? 'transparent'} stroke={style.shadowColor ?? 'transparent'} />
        <AnimatedCircle
          {...circle}
          fill="none"
          stroke={style.borderColor}
          strokeLinecap={shown > 0 ? 'round' : 'butt'}
          strokeDasharray={`${LENGTH} ${LENGTH}`}
          strokeDashoffset={offset}
        />
      </Svg>
      {children}
      {showProgressValue && <TvCaption>{Math.round(shown)}%</TvCaption>}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  // Makes the progress start at the top of the ring.
  ring: { position: 'absolute', top: 0, left: 0, transform: [{ rotate: '-90deg' }] },
});
