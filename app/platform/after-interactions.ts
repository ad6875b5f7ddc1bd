/** Runs the work once gestures and animations leave time for it. */
export const afterInteractions = (work: () => void): void => {
  if (typeof requestIdleCallback === 'function') requestIdleCallback(work, { timeout: 500 });
  else setTimeout(work, 0);
};
