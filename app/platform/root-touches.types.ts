import type { ReactNode } from 'react';

/** Tells of every touch of the screens inside, before they hear of it. */
export interface RootTouchesProps {
  onTouch: () => void;
  children: ReactNode;
}
