/** Runs the work after the current gestures and animations. */
export const afterInteractions = (work: () => void): void => {
  if (typeof requestIdleCallback === 'function') requestIdleCallback(work, { timeout: 500 });
  else setTimeout(work, 0);
};
