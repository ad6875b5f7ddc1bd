import type { ReactNode } from 'react';

/** Reports every touch on the screens inside, before the screens receive it. */
export interface RootTouchesProps {
  onTouch: () => void;
  children: ReactNode;
}
