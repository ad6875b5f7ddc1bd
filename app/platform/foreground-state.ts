import { AppState } from 'react-native';
import type { OnForegroundChange } from './foreground-state.types';

export const onForegroundChange: OnForegroundChange = (listener) => {
  let last: string = AppState.currentState;
  const subscription = AppState.addEventListener('change', (state) => {
    // Some phones skip the "inactive" state, but reports are sent in that state.
    if (state === 'background' && last === 'active') listener('inactive');
    last = state;
    listener(state);
  });
  return () => subscription.remove();
};
