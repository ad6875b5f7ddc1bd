import './platform/gestures';
import { NavigationContainer } from '@react-navigation/native';
import type { NavigationState, PartialState } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import { LogBox } from 'react-native';
import { useKitFonts } from 'kit/typography/use-kit-fonts';
import { TvApp } from './navigation/root-navigator';
import { screens } from './navigation/screens';
import { getTheme, RootProviders, withTextSize } from './navigation/root-providers';
import type { AppKitTheme } from './navigation/root-providers';
import { initialize, registerNavigationContainer } from './services/error-reporting';
import { connectBackButton } from './platform/back-button';
import { isFirstVisit } from './platform/first-screen';
import { letFingersScroll } from './platform/finger-scroll';
import { configureGoogleSignIn } from './platform/google-sign-in';
import { keepTextSize } from './platform/plain-text';
import { letSpaceChoose } from './platform/space-key';
import { hideSplashScreen, keepSplashScreen } from './platform/splash-screen';
import { countStepsBack, goBack, isNavReadyRef, navigationRef } from './services/navigation-ref';
import { AppStateSupport, toggleScreenOrientation } from './state/app/app-state-support';
import { appInitialization } from './state/app/initialization';
import { googleSigninConfig } from './state/authentication/provider-sign-in';
import { trackScreen } from './state/native-nav/actions';
import { store } from './state/store';

// Warnings appear only in the console. The library's warning box would cover the screens.
LogBox.ignoreAllLogs();
keepSplashScreen();
keepTextSize();
letFingersScroll();
letSpaceChoose();
initialize();
configureGoogleSignIn(googleSigninConfig);
const noteScreenChange = connectBackButton({ countSteps: countStepsBack, goBack });
// Nobody has signed in here before, so the login screen comes next.
if (isFirstVisit) void screens.Landing.preload();

/** Name of the deepest active route. */
export const getActiveRouteName = (state?: NavigationState | PartialState<NavigationState>): string | undefined => {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route?.state ? getActiveRouteName(route.state) : route?.name;
};

/** Returns the same object for the same theme, so that components render again only when the theme changes. */
const readKitTheme = (): AppKitTheme => {
  const { settings, user } = store.getState();
  return withTextSize(getTheme(user.program?.code ?? '', settings.user.isNightModeEnabled ?? false), settings.user.fontSize);
};

/** The kit theme for the viewed programme, night mode and text size. It follows the state. */
const useKitTheme = (): AppKitTheme => useSyncExternalStore(store.subscribe, readKitTheme);

/** Reports the current screen to the orientation lock, to analytics and to the state. */
const useRouteTracking = () => {
  const lastRoute = useRef<string>(undefined);
  useEffect(() => {
    lastRoute.current = getActiveRouteName(navigationRef.current?.getRootState());
    return () => {
      isNavReadyRef.current = false;
    };
  }, []);
  return useCallback((state?: NavigationState) => {
    const previous = lastRoute.current;
    const current = getActiveRouteName(state);
    lastRoute.current = current;
    noteScreenChange();
    toggleScreenOrientation(current);
    store.dispatch(trackScreen(current, previous));
  }, []);
};

const onReady = () => {
  isNavReadyRef.current = true;
  registerNavigationContainer(navigationRef);
};

/** Development builds may run effects twice; the start-up must not. */
let isStarted = false;

const Application = () => {
  const theme = useKitTheme();
  const onStateChange = useRouteTracking();
  useEffect(() => {
    if (isStarted) return;
    isStarted = true;
    hideSplashScreen();
    void store.dispatch(appInitialization());
    new AppStateSupport();
  }, []);
  return (
    <RootProviders theme={theme}>
      {/* Dialogs and code outside the stacks open screens too, so names are also looked up in the open child stacks. */}
      <NavigationContainer
        ref={navigationRef}
        onReady={onReady}
        onStateChange={onStateChange}
        navigationInChildEnabled
        documentTitle={{ formatter: () => 'Trevana' }}
      >
        <TvApp />
      </NavigationContainer>
    </RootProviders>
  );
};

/** Waits for the fonts: on phones, a text that is drawn before its font has loaded keeps the system's font. */
export const App = () => (useKitFonts() ? <Application /> : null);
