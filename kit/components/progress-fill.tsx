import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { ProgressFillProps } from './progress-fill.types';

/** The moving part of a progress bar. The animation changes its width without rendering again. */
export const ProgressFill = ({ progress, initial, timing, onEndAnimation, style }: ProgressFillProps) => {
  const [fill] = useState(() => new Animated.Value(initial));
  const [width] = useState(() => fill.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] }));
  useEffect(() => {
    Animated.timing(fill, { toValue: progress, duration: timing, useNativeDriver: false }).start(onEndAnimation);
  }, [fill, progress, timing, onEndAnimation]);
  useEffect(() => () => fill.stopAnimation(), [fill]);
  return <Animated.View style={[style, { width }]} />;
};
