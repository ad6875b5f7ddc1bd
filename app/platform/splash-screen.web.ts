/** A page shows what it has. */
export const keepSplashScreen = (): void => undefined;
export const hideSplashScreen = (): void => undefined;
