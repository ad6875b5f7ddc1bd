import * as SplashScreen from 'expo-splash-screen';

/** Keeps the picture of the start until the first screen can be drawn. */
export const keepSplashScreen = (): void => {
  SplashScreen.preventAutoHideAsync().catch(() => undefined);
};

export const hideSplashScreen = (): void => {
  SplashScreen.hideAsync().catch(() => undefined);
};
