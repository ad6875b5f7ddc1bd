/*
 * Keeps one animated value for the component's lifetime and moves it to each new target; the first
 * target shows without animation.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

/** A rotation in full turns, animated from the current angle to the target. */
export const useRotationAnimation = (target: number, duration: number): [Animated.AnimatedInterpolation<string>] => {
  const [turns] = useState(() => new Animated.Value(target));
  // Half a turn gives 180deg. Values outside the range continue the same line, so 2 gives 720deg.
  const [rotation] = useState(() => turns.interpolate({ inputRange: [-1, 1], outputRange: ['-360deg', '360deg'] }));
  const shown = useRef(target);
  useEffect(() => {
    if (shown.current === target) return undefined;
    shown.current = target;
    const animation = Animated.timing(turns, { toValue: target, duration, useNativeDriver: false });
    animation.start();
    return () => animation.stop();
  }, [duration, target, turns]);
  return [rotation];
};
