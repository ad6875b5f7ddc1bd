/** Nothing of the application is kept in this browser yet: what comes next has to be fetched. */
export const isFirstVisit = !('serviceWorker' in navigator) || navigator.serviceWorker.controller === null;

let isShown = false;

/** Keeps the application's own files in the browser, as a phone does, so that it opens without a network. */
const keepInstalled = async (): Promise<void> => {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  // On a slow line the files of the first screen come first.
  await document.fonts.ready;
  const registration = await navigator.serviceWorker.register('/offline-worker.js');
  if (registration.active) await registration.update();
};

/** Tells that a screen is drawn: it takes the place of the start picture, and the rest of the application may load. */
export const firstScreenShown = (): void => {
  if (isShown) return;
  isShown = true;
  document.getElementById('start')?.remove();
  // A browser that refuses (a private window) still runs the application while online.
  keepInstalled().catch(() => undefined);
};
