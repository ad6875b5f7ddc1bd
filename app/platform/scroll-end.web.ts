import { useEffect, useRef } from 'react';
import type { ScrollEndHandler, ScrollEndProps } from './scroll-end.types';

const REST = 120;

/**
 * Browsers don't report the end of a scroll's momentum. Scrolling counts as stopped when no scroll event has followed for
 * a moment.
 */
export const useScrollEnd = (onEnd: ScrollEndHandler): ScrollEndProps => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    scrollEventThrottle: 16,
    onScroll: (event) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => onEnd(event), REST);
    },
  };
};
