import { useEffect } from 'react';
import type { RefObject } from 'react';
import { BackHandler } from 'react-native';
import type { View } from 'react-native';

/** The system's back button closes an open popup instead of leaving the screen. */
export const usePopupFocus = (isOpen: boolean, _popup: RefObject<View | null>, close: () => void): void => {
  useEffect(() => {
    if (!isOpen) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      close();
      return true;
    });
    return () => subscription.remove();
  }, [close, isOpen]);
};
