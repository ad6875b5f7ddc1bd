import * as SplashScreen from 'expo-splash-screen';

/** Keeps the splash screen until the first screen can be drawn. */
export const keepSplashScreen = (): void => {
  SplashScreen.preventAutoHideAsync().catch(() => undefined);
};

export const hideSplashScreen = (): void => {
  SplashScreen.hideAsync().catch(() => undefined);
};
