import type { TouchAreaProps } from './touch-area.types';

/** Phones widen a small button by its `hitSlop`; see the browser's file beside this one. */
export const TouchArea = (_props: TouchAreaProps) => null;
