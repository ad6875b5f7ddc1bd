/**
 * The page contains the start picture. Moving it out of the root element keeps it visible while the first screens load
 * below it.
 */
export const keepSplashScreen = (): void => {
  const picture = document.getElementById('start');
  if (picture) document.body.append(picture);
};

/**
 * Does nothing, because the first render only shows a screen that is still loading. `firstScreenShown` removes the
 * picture.
 */
export const hideSplashScreen = (): void => undefined;
