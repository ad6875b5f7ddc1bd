import { useCallback, useState } from 'react';
import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface ComponentPosition {
  x: number;
  y: number;
}

/** Returns a view's last position in the window, and the function that measures it when the view opens. */
export const useComponentMeasure = (): [ComponentPosition, (reference: RefObject<View | null>, isOpening: boolean) => void] => {
  const [position, setPosition] = useState<ComponentPosition>({ x: 0, y: 0 });
  const measure = useCallback((reference: RefObject<View | null>, isOpening: boolean) => {
    if (!isOpening) return;
    reference.current?.measureInWindow((x, y) => setPosition({ x, y }));
  }, []);
  return [position, measure];
};
