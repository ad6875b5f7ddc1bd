import { useFocusEffect, useNavigation } from '@react-navigation/native';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { onBackAction } from 'app/platform/back-action';
import { useStableCallback } from 'kit/utils/use-stable-callback';

/**
 * Lets the system's back action ask the same question as the arrow in the header. Without `ask`, it leaves the screen. The
 * swipe on iOS can't ask, so it is off while there is a question and the form has input.
 */
export const useBackQuestion = (ask: (() => void) | undefined, hasInput = true): void => {
  // A new question must not subscribe again. The latest subscriber is asked first, which must be a popup that is open.
  const onBack = useStableCallback(() => {
    ask?.();
    return ask !== undefined;
  });
  useFocusEffect(useCallback(() => onBackAction(() => onBack() ?? false), [onBack]));

  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const wouldLose = ask !== undefined && hasInput;
  useEffect(() => {
    if (!wouldLose) return undefined;
    // With the swipe off in this stack only, it would leave the stack around it, and this screen too.
    const setSwipe = (gestureEnabled: boolean): void => {
      for (let stack: typeof navigation | undefined = navigation; stack; stack = stack.getParent()) stack.setOptions({ gestureEnabled });
    };
    setSwipe(false);
    return () => setSwipe(true);
  }, [navigation, wouldLose]);
};
