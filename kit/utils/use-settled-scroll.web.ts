import { useMemo } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useDebounced } from './use-debounced';
import type { SettledScrollProps } from './use-settled-scroll';

const QUIET_TIME = 120;

/**
 * A browser reports neither the end of momentum nor the start of a drag: a scroll rests when no further one follows,
 * and a finger that moves or a wheel that turns is the user's.
 */
export const useSettledScroll = (onSettled: (event: NativeScrollEvent) => void, onDrag?: () => void): SettledScrollProps => {
  const settle = useDebounced(onSettled, QUIET_TIME);
  return useMemo(
    () => ({
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }: NativeSyntheticEvent<NativeScrollEvent>) =>
        settle.call({ contentOffset, layoutMeasurement, contentSize } as NativeScrollEvent),
      onTouchMove: onDrag,
      onWheel: onDrag,
    }),
    [onDrag, settle],
  );
};
