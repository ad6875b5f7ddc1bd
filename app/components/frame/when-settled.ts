import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { afterInteractions } from 'app/platform/after-interactions';

/** Starts the work after the screen's animations. The returned function cancels it. */
export const whenSettled = (work: () => void) => {
  let isWanted = true;
  afterInteractions(() => {
    if (isWanted) work();
  });
  return () => {
    isWanted = false;
  };
};

/** Pass the same function on every render: a new one runs again. */
export const useWhenFocused = (work: () => void): void => {
  useFocusEffect(useCallback(() => whenSettled(work), [work]));
};

export const useWhenShown = (work: () => void): void => {
  useEffect(() => whenSettled(work), [work]);
};
