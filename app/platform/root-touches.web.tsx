/*
 * Listens on the window and returns the children without a wrapper element.
 */
import { useEffect } from 'react';
import type { RootTouchesProps } from './root-touches.types';

/** Key presses count as touches. */
const OCCASIONS = ['pointerdown', 'keydown'] as const;

export const RootTouches = ({ onTouch, children }: RootTouchesProps) => {
  useEffect(() => {
    // The capture flag lets `onTouch` run before handlers inside the page, even ones that stop the
    // event.
    OCCASIONS.forEach((occasion) => window.addEventListener(occasion, onTouch, true));
    // Removal works only with the same function and capture flag.
    return () => OCCASIONS.forEach((occasion) => window.removeEventListener(occasion, onTouch, true));
  }, [onTouch]);
  return children;
};
