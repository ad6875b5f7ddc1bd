import { useCallback, useMemo, useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

export interface ComponentSize {
  width: number;
  height: number;
}

const UNKNOWN: LayoutRectangle = { x: NaN, y: NaN, width: NaN, height: NaN };

/** Last layout, the handler to attach as `onLayout`, and last size; not numbers before the first layout. */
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
