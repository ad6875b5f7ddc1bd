/*
 * Hands on the scroll position when a scroll's momentum ends, and passes the start of a drag
 * straight through.
 */
import { useMemo } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';

export type SettledScrollProps = Pick<
  ScrollViewProps,
  'onScroll' | 'onMomentumScrollEnd' | 'onScrollBeginDrag' | 'onTouchMove' | 'scrollEventThrottle'
>;

/** Reports when scrolling has stopped, and when the user starts to drag. */
export const useSettledScroll = (onSettled: (event: NativeScrollEvent) => void, onDrag?: () => void): SettledScrollProps =>
  useMemo(
    () => ({
      // The props stay the same object until a callback changes, so callers should pass stable
      // callbacks.
      onMomentumScrollEnd: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => onSettled(nativeEvent),
      onScrollBeginDrag: onDrag,
    }),
    [onDrag, onSettled],
  );
