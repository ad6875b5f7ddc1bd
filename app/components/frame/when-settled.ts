import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { afterInteractions } from 'app/platform/after-interactions';

/** Starts the work when the screen has settled; the function given back calls it off. */
export const whenSettled = (work: () => void) => {
  let isWanted = true;
  afterInteractions(() => {
    if (isWanted) work();
  });
  return () => {
    isWanted = false;
  };
};

/** Keep `work` the same between renders: a new one is run again. */
export const useWhenFocused = (work: () => void): void => {
  useFocusEffect(useCallback(() => whenSettled(work), [work]));
};

export const useWhenShown = (work: () => void): void => {
  useEffect(() => whenSettled(work), [work]);
};
