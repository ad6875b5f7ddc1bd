import { useMemo } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';

/** Reports a scroll that has come to rest. */
export const useSettledScroll = (
  onSettled: (event: NativeScrollEvent) => void
): Pick<ScrollViewProps, 'onScroll' | 'onMomentumScrollEnd' | 'scrollEventThrottle'> =>
  useMemo(
    () => ({
      onMomentumScrollEnd: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => onSettled(nativeEvent),
    }),
    [onSettled]
  );
