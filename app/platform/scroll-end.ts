import type { ScrollEndHandler, ScrollEndProps } from './scroll-end.types';

/** Properties of a scroll view that report where a swipe has come to rest. */
export const useScrollEnd = (onEnd: ScrollEndHandler): ScrollEndProps => ({ onMomentumScrollEnd: onEnd });
