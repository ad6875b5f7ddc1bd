import { useEffect, useRef } from 'react';
import type { RefObject } from 'react';
import { BackHandler } from 'react-native';
import type { View } from 'react-native';

/** On phones, windows and dialogs listen to the system's back button themselves. */
export const useEscapeKey = (_isOpen: boolean, _close: () => void): void => undefined;

/** The system's back button closes the open popup instead of leaving the screen. */
export const usePopupFocus = (isOpen: boolean, _popup: RefObject<View | null>, close: () => void): void => {
  // A new callback must not subscribe again. The system asks the latest subscriber first, which must be the popup that
  // opened last.
  const latestClose = useRef(close);
  useEffect(() => {
    latestClose.current = close;
  });
  useEffect(() => {
    if (!isOpen) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      latestClose.current();
      return true;
    });
    return () => subscription.remove();
  }, [isOpen]);
};
