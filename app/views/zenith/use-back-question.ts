import { useFocusEffect, useNavigation } from '@react-navigation/native';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { onBackAction } from 'app/platform/back-action';

/**
 * Lets the system's back action ask the same question as the arrow in the header. Without `ask`, it leaves the screen. The
 * swipe on iOS can't ask, so it is off while the form has unsaved input.
 */
export const useBackQuestion = (ask: (() => void) | undefined, hasInput: boolean): void => {
  // A new question must not subscribe again. The latest subscriber is asked first, which must be a popup that is open.
  const latestAsk = useRef(ask);
  useEffect(() => {
    latestAsk.current = ask;
  });
  useFocusEffect(
    useCallback(
      () =>
        onBackAction(() => {
          latestAsk.current?.();
          return latestAsk.current !== undefined;
        }),
      [],
    ),
  );

  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  useEffect(() => {
    if (!hasInput) return undefined;
    // With the swipe off in this stack only, it would leave the stack around it, and this screen too.
    const setSwipe = (gestureEnabled: boolean): void => {
      for (let stack: typeof navigation | undefined = navigation; stack; stack = stack.getParent()) stack.setOptions({ gestureEnabled });
    };
    setSwipe(false);
    return () => setSwipe(true);
  }, [hasInput, navigation]);
};
