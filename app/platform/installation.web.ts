/** Keeps the application's own files in the browser, as a phone does, so that it opens without a network. */
export const keepInstalled = (): void => {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  // A browser that refuses (a private window) still runs the application while online.
  navigator.serviceWorker.register('/offline-worker.js').catch(() => undefined);
};
