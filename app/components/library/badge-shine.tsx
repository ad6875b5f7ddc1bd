import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet, View } from 'react-native';
import { usesNativeDriver } from 'app/platform/animation';
import { Icon } from './icon';

interface BadgeShineProps {
  size: number;
  /** The position in the grid. Badges light up one after the other. */
  place: number;
}

const GOLD = '#E0A100';
const STEP = 90;
/** The longest delay. Users who scroll down have already seen the effect, so the badges there don't wait any longer. */
const LONGEST_WAIT = 12 * STEP;

/** Marks an earned badge with a star and a light that moves over it once. */
export const BadgeShine = ({ size, place }: BadgeShineProps) => {
  const [run] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const light = Animated.timing(run, {
      toValue: 1,
      duration: 700,
      delay: 300 + Math.min(place * STEP, LONGEST_WAIT),
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: usesNativeDriver,
    });
    let isShown = true;
    AccessibilityInfo.isReduceMotionEnabled().then(
      (isReduced) => isShown && !isReduced && light.start(),
      () => undefined,
    );
    return () => {
      isShown = false;
      light.stop();
    };
  }, [place, run]);
  const translateX = run.interpolate({ inputRange: [0, 1], outputRange: [-size, size * 1.2] });
  return (
    <View style={[styles.over, { width: size, height: size }]}>
      <View style={[styles.disc, { borderRadius: size / 2 }]}>
        <Animated.View style={[styles.light, { width: size / 3, transform: [{ translateX }, { rotate: '20deg' }] }]} />
      </View>
      <View style={styles.star}>
        <Icon name="star" size={14} style={{ color: '#FFFFFF' }} />
      </View>
    </View>
  );
};

/** The golden light around an earned badge. */
export const glow = (size: number) => ({
  borderRadius: size / 2,
  boxShadow: `0px 0px 0px 2px ${GOLD}, 0px 0px 14px 2px rgba(255, 190, 30, 0.75)`,
});

const styles = StyleSheet.create({
  over: { position: 'absolute', pointerEvents: 'none' },
  disc: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  light: { position: 'absolute', top: '-20%', height: '140%', backgroundColor: 'rgba(255, 255, 255, 0.55)' },
  star: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#FFFFFF',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: GOLD,
  },
});
