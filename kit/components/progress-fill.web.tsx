import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { ProgressFillProps } from './progress-fill.types';

/** The browser animates the fill itself, so no script runs for each frame. */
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
      // A new target starts from the current width. It is calculated because measuring it would force a page layout for each
      // bar that is removed.
      const share = animation.effect?.getComputedTiming().progress ?? 1;
      start.current = from + (progress - from) * share;
      animation.cancel();
      end(false);
    };
  }, [progress, timing, onEndAnimation]);
  return <View ref={reference} style={[style, { width: `${initial}%` }]} />;
};
