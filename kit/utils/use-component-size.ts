import { useCallback, useMemo, useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

export interface ComponentSize {
  width: number;
  height: number;
}

const UNKNOWN: LayoutRectangle = { x: NaN, y: NaN, width: NaN, height: NaN };

/** Returns the last layout, the handler for `onLayout`, and the last size. The values are NaN before the first layout. */
export const useComponentSize = (): [LayoutRectangle, (event: LayoutChangeEvent) => void, ComponentSize] => {
  const [layout, setLayout] = useState(UNKNOWN);
  const onLayout = useCallback((event: LayoutChangeEvent) => {
    const { x, y, width, height } = event.nativeEvent.layout;
    setLayout({ x, y, width, height });
  }, []);
  const { width, height } = layout;
  const size = useMemo(() => ({ width, height }), [width, height]);
  return [layout, onLayout, size];
};
