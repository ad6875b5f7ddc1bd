import type { OnForegroundChange } from './foreground-state.types';

/** A browser knows shown and hidden only; the step in between is sent too, since reports go out then. */
export const onForegroundChange: OnForegroundChange = (listener) => {
  const report = () => {
    if (document.visibilityState === 'visible') {
      listener('active');
    } else {
      listener('inactive');
      listener('background');
    }
  };
  document.addEventListener('visibilitychange', report);
  return () => document.removeEventListener('visibilitychange', report);
};
