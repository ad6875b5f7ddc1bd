import type { ScrollEndHandler, ScrollEndProps } from './scroll-end.types';

/** Props for a scroll view that report where scrolling has stopped after a swipe. */
export const useScrollEnd = (onEnd: ScrollEndHandler): ScrollEndProps => ({ onMomentumScrollEnd: onEnd });
