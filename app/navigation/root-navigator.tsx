/*
 * Chooses what fills the app: the required update, or the root named in the navigation state, with
 * at most one such root registered beside the dialog route. When the root's name changes, the
 * navigator drops the old screen, and the adapted router puts the new one below a dialog that is
 * still open. Separately, a store subscription closes the dialogs when a user leaves, and a due
 * update closes the loader.
 */
import { createStackNavigator, TransitionSpecs } from '@react-navigation/stack';
import type { StackCardStyleInterpolator } from '@react-navigation/stack';
import type { ParamListBase, Router, StackNavigationState } from '@react-navigation/native';
import { useEffect } from 'react';
import type { ReactElement } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import { closeDialogs, closeLoader } from 'app/services/close-dialogs';
import { useAppSelector } from 'app/state/hooks';
import { isUpdateRequired } from 'app/state/device/device-information';
import type { NativeNavState } from 'app/state/native-nav/types';
import type { RootState } from 'app/state/types';
import { TvAppLoading } from './loading-root';
import { ModalScreen } from './modal-host';
import { RootScreen } from './root-screen';
import { screens } from './screens';
import { TvAppFirstTimeSettings } from './stacks/first-time-settings';
import { TvAppLogin } from './stacks/login';
import { TvAppOnBoarding } from './stacks/on-boarding';
import { TvAppSecurity } from './stacks/security';
import { TvAppMainNavigatorAdult, TvAppMainNavigatorScout } from './tabs';

const Root = createStackNavigator();
/**
 * The router below recognises a dialog by this name.
 */
const MODAL_ROUTE = 'TvAppModal';

/**
 * The name identifies the screen, so a new name replaces it. New values under the same name, such
 * as another subRoute, only render it again.
 */
interface RootView {
  name: string;
  render: (values: NativeNavState) => ReactElement;
}

const UPDATE_VIEW: RootView = { name: 'RequiredUpdate', render: () => <screens.UpdateApp /> };

const renderRootView = ({ root }: NativeNavState): RootView => {
  switch (root) {
    case 'login':
      return { name: 'Login', render: ({ subRoute }) => <TvAppLogin subRoute={subRoute} /> };
    case 'security':
      return { name: 'SetSecurity', render: ({ firstTime }) => <TvAppSecurity firstTime={firstTime} /> };
    case 'first-time-settings':
      return { name: 'FirstTimeSettings', render: () => <TvAppFirstTimeSettings /> };
    case 'on-boarding':
      return { name: 'OnBoarding', render: () => <TvAppOnBoarding /> };
    case 'main-navigator-adult':
      return { name: 'MainNavigatorAdult', render: () => <TvAppMainNavigatorAdult /> };
    case 'main-navigator-scout':
      return { name: 'MainNavigatorScout', render: () => <TvAppMainNavigatorScout /> };
    // Also covers the time before the state names a root.
    default:
      return { name: 'LoadingApp', render: () => <TvAppLoading /> };
  }
};

/**
 * The card fades in slowly at first and fast at the end. At progress 0.7, halfway between 0.5 and
 * 0.9, its opacity is 0.475, halfway between 0.25 and 0.7. The clamp keeps the overlay at 0.5 or
 * less even if a spring carries the progress past 1.
 */
const fade: StackCardStyleInterpolator = ({ current: { progress } }) => ({
  cardStyle: { opacity: progress.interpolate({ inputRange: [0, 0.5, 0.9, 1], outputRange: [0, 0.25, 0.7, 1] }) },
  overlayStyle: { opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [0, 0.5], extrapolate: 'clamp' }) },
});

/**
 * Applies to roots and dialogs alike. The card is transparent so that the screen below a dialog
 * stays visible.
 */
const screenOptions = {
  headerShown: false,
  presentation: 'modal',
  cardStyle: { backgroundColor: 'transparent' },
  cardOverlayEnabled: true,
  cardStyleInterpolator: fade,
} as const;

/**
 * Added to the shared options for dialogs. With gestures off, a swipe can't dismiss one.
 */
const modalOptions = {
  presentation: 'transparentModal',
  gestureEnabled: false,
  // Closes the dialog before a second press can reach the screen below.
  transitionSpec: { open: TransitionSpecs.BottomSheetSlideInSpec, close: TransitionSpecs.BottomSheetSlideOutSpec },
} as const;

type RootRouter = Router<StackNavigationState<ParamListBase>, never>;

/** A dialog may stay open while the root changes. The new root is then placed below it, or the dialog would stand alone. */
const keepRootBeneathDialog = (original: RootRouter): Partial<RootRouter> => ({
  getStateForRouteNamesChange: (state, options) => {
    // The library removes routes whose names are gone. With a dialog open over Login, a change to
    // MainNavigatorAdult leaves only the dialog.
    const next = original.getStateForRouteNamesChange(state, options);
    // The root is the first name because its screen is declared before the dialog's. Keep that
    // order.
    const [rootName] = options.routeNames;
    // If the first route isn't a dialog, a root is already in place and the library's result
    // stands.
    if (!rootName || next.routes[0]?.name !== MODAL_ROUTE) return next;
    // The time in the key keeps this route apart from an earlier one with the same name.
    const root = { name: rootName, key: `${rootName}-${Date.now()}`, params: options.routeParamList[rootName] };
    // One route was added in front, so the index moves by one and the dialog keeps the focus:
    // index 0 of [dialog] becomes index 1 of [root, dialog].
    return { ...next, routes: [root, ...next.routes], index: next.index + 1 };
  },
});

/**
 * Returns a new object each time, so callers need a shallow comparison to avoid rendering after
 * every action.
 */
export const tvAppStateToProps = ({ nativeNav }: RootState): NativeNavState => {
  const { root, subRoute, firstTime, modalLoader } = nativeNav ?? {};
  return { root, subRoute, firstTime, modalLoader };
};

/** Closes all dialogs as soon as a user has left, because they don't concern the next user. Dialogs that open later stay. */
const useClosedAtDepartures = (): void => {
  const store = useStore<RootState>();
  useEffect(() => {
    // Read when subscribing, so departures before that close nothing.
    let { departures } = store.getState().app;
    // A subscription, unlike a selector, doesn't render the whole app again when the value
    // changes. The function it returns ends it on unmount.
    return store.subscribe(() => {
      const { app } = store.getState();
      if (app.departures === departures) return;
      // Stored before the dialogs close. If closing them changes the store, the nested call finds
      // equal values and stops instead of closing them again.
      ({ departures } = app);
      closeDialogs();
    });
  }, [store]);
};

/** Shows one root, chosen by the navigation state, and the dialogs above it. */
export const TvApp = () => {
  const values = useAppSelector(tvAppStateToProps, shallowEqual);
  useClosedAtDepartures();
  const isUpdateDue = useAppSelector(isUpdateRequired);
  // The update replaces the screen that would have closed its loader, such as the sign-in.
  useEffect(() => {
    if (isUpdateDue) closeLoader();
  }, [isUpdateDue]);
  // The required update is a root, because any later dialog would replace a dialog.
  const { name, render } = isUpdateDue ? UPDATE_VIEW : renderRootView(values);
  return (
    <Root.Navigator screenOptions={screenOptions} UNSTABLE_router={keepRootBeneathDialog as never}>
      <Root.Screen key={name} name={name}>
        {() => <RootScreen modalLoader={values.modalLoader}>{render(values)}</RootScreen>}
      </Root.Screen>
      <Root.Screen name={MODAL_ROUTE} options={modalOptions}>
        {(props) => <ModalScreen {...(props as unknown as Parameters<typeof ModalScreen>[0])} rootValues={values} />}
      </Root.Screen>
    </Root.Navigator>
  );
};
