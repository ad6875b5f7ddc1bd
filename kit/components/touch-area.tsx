import type { TouchAreaProps } from './touch-area.types';

/** Phones extend the touch area of a small button with `hitSlop`. The browser needs touch-area.web.tsx. */
export const TouchArea = (_props: TouchAreaProps) => null;
