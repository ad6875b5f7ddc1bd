import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { EasingFunction } from 'react-native';
import { usesNativeDriver } from 'app/platform/animation';

/** An animated value that runs from 0 to `end` again and again while its component is mounted. */
export const useLoop = (end: number, duration: number, easing: EasingFunction): Animated.Value => {
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(Animated.timing(value, { toValue: end, duration, easing, useNativeDriver: usesNativeDriver }));
    loop.start();
    return () => loop.stop();
  }, [duration, easing, end, value]);
  return value;
};
