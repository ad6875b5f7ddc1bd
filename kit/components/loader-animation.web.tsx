/*
 * Draws the loader as one round view per layer of the animation file. All styles are computed
 * once, when the module loads, and the component merely places the views. The dots share one
 * duration, which keeps them in step.
 */
import { StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import animation from '../assets/loader.json';
import type { LoaderAnimationProps } from './loader-animation.types';

/**
 * In the browser, CSS animations replay the movements of the animation file. The file's usual player would first download a
 * program from another host.
 */
const SCALE = 160 / animation.h;
const FRAMES = animation.op - animation.ip;

const dots = animation.layers.map(({ ks, shapes }) => {
  const steps = ks.p.k;
  // The first step is the resting position; the later ones count as vertical distances from it.
  const [x = 0, restY = 0] = steps[0]?.s ?? [];
  const diameter = (shapes[0]?.it[0] as { s: { k: number[] } }).s.k[0] ?? 0;
  // Converts a frame to a percentage of the loop: with frames 0 to 60, frame 15 becomes "25.0%".
  const at = (frame: number) => `${(((frame - animation.ip) / FRAMES) * 100).toFixed(1)}%`;
  // A negative `translateY` moves the dot up: 20 units above rest at a scale of 0.8 gives -16.
  const moves = steps.map(({ t, s }) => [at(t), { transform: [{ translateY: ((s[1] ?? 0) - restY) * SCALE }] }]);
  return {
    position: 'absolute',
    backgroundColor: '#FFFFFF',
    width: diameter * SCALE,
    height: diameter * SCALE,
    borderRadius: (diameter / 2) * SCALE,
    left: (x - diameter / 2) * SCALE,
    top: (restY - diameter / 2) * SCALE,
    animationKeyframes: {
      '0%': { transform: [{ translateY: 0 }] },
      ...Object.fromEntries(moves),
      '100%': { transform: [{ translateY: 0 }] },
    },
    animationDuration: `${FRAMES / animation.fr}s`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  } as ViewStyle;
});

const styles = StyleSheet.create({ canvas: { width: 160, height: 160 } });
const dotStyles = dots.map((dot) => StyleSheet.create({ dot }).dot);

export const LoaderAnimation = ({ style }: LoaderAnimationProps) => (
  <View style={[styles.canvas, style]}>
    {dotStyles.map((dot, index) => (
      <View key={index} style={dot} />
    ))}
  </View>
);
