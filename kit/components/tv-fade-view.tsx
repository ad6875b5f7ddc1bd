/*
 * Fades its content in once after mounting, and prepares a fade-out when it is removed.
 */
import { memo, useEffect, useState } from 'react';
import { Animated, LayoutAnimation } from 'react-native';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvFadeViewProps } from './tv-fade-view.types';

export const TvFadeView = memo(function TvFadeView({
  fadeIn = true,
  fadeOut = true,
  duration,
  delay = 0,
  style,
  children,
  ...viewProps
}: TvFadeViewProps) {
  const { animationTiming } = useTvThemeMode();
  const [opacity] = useState(() => new Animated.Value(0));
  // Without `fadeIn` the animation still has to run, in no time, because the opacity starts at 0.
  const time = fadeIn ? (duration ?? 2 * animationTiming) : 0;
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: time, delay, useNativeDriver: true }).start();
    return () => {
      // A removed view can't animate itself, so the cleanup configures the next layout change, in
      // which the view disappears.
      if (fadeOut) {
        LayoutAnimation.configureNext({ duration: time, delete: { type: 'easeOut', property: 'opacity', duration: time } });
      }
    };
    // Runs only once: the view fades in when it appears and out when it is removed.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return (
    <Animated.View {...viewProps} style={[style, { opacity }]}>
      {children}
    </Animated.View>
  );
});
