import { useMemo } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';
import { useDebounced } from './use-debounced';

const QUIET_TIME = 120;

/** A browser doesn't report the end of momentum: a scroll rests when no further one follows. */
export const useSettledScroll = (
  onSettled: (event: NativeScrollEvent) => void
): Pick<ScrollViewProps, 'onScroll' | 'onMomentumScrollEnd' | 'scrollEventThrottle'> => {
  const settle = useDebounced(onSettled, QUIET_TIME);
  return useMemo(
    () => ({
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }: NativeSyntheticEvent<NativeScrollEvent>) =>
        settle.call({ contentOffset, layoutMeasurement, contentSize } as NativeScrollEvent),
    }),
    [settle]
  );
};
