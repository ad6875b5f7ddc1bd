import { AppState } from 'react-native';
import type { OnForegroundChange } from './foreground-state.types';

export const onForegroundChange: OnForegroundChange = (listener) => {
  let last: string = AppState.currentState;
  const subscription = AppState.addEventListener('change', (state) => {
    // Not every phone names the step in between, and reports are sent at that step.
    if (state === 'background' && last === 'active') listener('inactive');
    last = state;
    listener(state);
  });
  return () => subscription.remove();
};
