import { memo, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvFadeViewProps } from './tv-fade-view.types';

/** The browser animates the fade itself, without a render for each frame. A removed view disappears at once. */
export const TvFadeView = memo(function TvFadeView({
  fadeIn = true,
  fadeOut: _fadeOut,
  duration,
  delay = 0,
  style,
  children,
  ...viewProps
}: TvFadeViewProps) {
  const { animationTiming } = useTvThemeMode();
  const reference = useRef<View>(null);
  const time = fadeIn ? (duration ?? 2 * animationTiming) : 0;
  useLayoutEffect(() => {
    const element = reference.current as unknown as HTMLElement | null;
    const animation = element?.animate([{ opacity: 0 }, { opacity: 1 }], { duration: time, delay, fill: 'backwards' });
    return () => animation?.cancel();
    // Runs only once, when the view appears.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return (
    <View {...viewProps} ref={reference} style={style}>
      {children}
    </View>
  );
});
