/** True if this browser hasn't stored the application yet, so that the next screens must be downloaded. */
export const isFirstVisit = !('serviceWorker' in navigator) || navigator.serviceWorker.controller === null;

let isShown = false;

/** Stores the application's files in the browser, so that it also opens without a network. */
const keepInstalled = async (): Promise<void> => {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  // On a slow connection, the files of the first screen must load first.
  await document.fonts.ready;
  const registration = await navigator.serviceWorker.register('/offline-worker.js');
  if (registration.active) await registration.update();
};

/** Called when a screen has been drawn. Removes the start picture and starts to store the rest of the application. */
export const firstScreenShown = (): void => {
  if (isShown) return;
  isShown = true;
  document.getElementById('start')?.remove();
  // Some browsers refuse this, for example in a private window. The application still works online.
  keepInstalled().catch(() => undefined);
};
