import { useMemo } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useDebounced } from './use-debounced';
import type { SettledScrollProps } from './use-settled-scroll';

const QUIET_TIME = 120;

/**
 * Browsers report neither the end of a scroll's momentum nor the start of a drag. Scrolling counts as stopped when no
 * scroll event has followed for a moment; touching or turning the mouse wheel counts as a drag.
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
