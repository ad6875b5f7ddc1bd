/** The page comes with the picture of the start. Outside the root it stays while the first screens load beneath it. */
export const keepSplashScreen = (): void => {
  const picture = document.getElementById('start');
  if (picture) document.body.append(picture);
};

/** The first drawing is of a screen that waits too, so the picture stays until `firstScreenShown`. */
export const hideSplashScreen = (): void => undefined;
