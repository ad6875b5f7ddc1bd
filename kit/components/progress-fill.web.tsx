import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { ProgressFillProps } from './progress-fill.types';

/** The browser moves the fill by itself: no script runs while it grows or shrinks. */
export const ProgressFill = ({ progress, initial, timing, onEndAnimation, style }: ProgressFillProps) => {
  const reference = useRef<View>(null);
  const start = useRef(initial);
  useEffect(() => {
    const element = reference.current as unknown as HTMLElement | null;
    if (!element) return undefined;
    const from = start.current;
    const animation = element.animate([{ width: `${from}%` }, { width: `${progress}%` }], {
      duration: timing,
      easing: 'ease-in-out',
      fill: 'forwards',
    });
    let isOver = false;
    const end = (finished: boolean) => {
      if (isOver) return;
      isOver = true;
      onEndAnimation?.({ finished });
    };
    animation.onfinish = () => {
      start.current = progress;
      end(true);
    };
    return () => {
      // A new target starts from where the fill stands now. Measuring that would lay out the page anew, once for each bar that goes.
      const share = animation.effect?.getComputedTiming().progress ?? 1;
      start.current = from + (progress - from) * share;
      animation.cancel();
      end(false);
    };
  }, [progress, timing, onEndAnimation]);
  return <View ref={reference} style={[style, { width: `${initial}%` }]} />;
};
