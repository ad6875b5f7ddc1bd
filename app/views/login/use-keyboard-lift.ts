import { useEffect, useState } from 'react';
import { Animated, Keyboard } from 'react-native';

/** How far a sheet at the bottom edge has to rise above the keyboard. Android resizes the window itself. */
export const useKeyboardLift = (): Animated.Value => {
  const lift = useState(() => new Animated.Value(0))[0];
  useEffect(() => {
    const moveTo = (toValue: number, duration: number) =>
      Animated.timing(lift, { toValue, duration, useNativeDriver: true }).start();
    // These two events exist on iOS only.
    const listeners = [
      Keyboard.addListener('keyboardWillShow', ({ duration, endCoordinates }) => moveTo(-endCoordinates.height, duration)),
      Keyboard.addListener('keyboardWillHide', ({ duration }) => moveTo(0, duration)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [lift]);
  return lift;
};
