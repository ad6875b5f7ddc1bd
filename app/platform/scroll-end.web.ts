import { useEffect, useRef } from 'react';
import type { ScrollEndHandler, ScrollEndProps } from './scroll-end.types';

const REST = 120;

/** Browsers report no end of momentum: a scroll has come to rest when no event follows for a moment. */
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
