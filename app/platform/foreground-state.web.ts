import type { OnForegroundChange } from './foreground-state.types';

/** Browsers only know visible and hidden. "inactive" is reported as well, because reports are sent in that state. */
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
