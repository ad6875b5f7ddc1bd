import { CommonActions, createNavigationContainerRef, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import type { NavigationContainerRef, NavigationState, ParamListBase, PartialState } from '@react-navigation/native';
import { useMemo } from 'react';
import { hasIdentityChanged, isToldLater } from 'app/config/async-context';
import type { ArgumentsFor, ModalProps, Route, RouteParams } from 'app/config/routes';
import { testDevice } from 'app/platform/test-hook';

/**
 * Screens navigate with `const { navigate, goBack } = useNavigate()`, other code with `navigate` and `goBack` of this file.
 * Never call the library's own `navigation.navigate`: only with `pop` does it return to a route that is already open, and
 * give it the new params. So opening `TvAppModal` again changes its content, and navigating to a screen below closes the
 * modal.
 */
const moveTo = (name: string, params?: object) => CommonActions.navigate(name, params, { pop: true });

type Container = NavigationContainerRef<ParamListBase>;

export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** True from the container's "ready" event until the root component unmounts. */
export const isNavReadyRef = { current: false };

/** The container itself, ready or not. */
export const getRootNavRef = (): Container | null => navigationRef.current;

/** False once the identity has changed, so that work of an earlier user never changes the next user's screen. */
const mayNavigate = (): boolean => !hasIdentityChanged() && !isToldLater();

const readyContainer = () => (isNavReadyRef.current && mayNavigate() ? navigationRef.current : null);

/** `app/config/routes.ts` lists the routes and their parameters. */
export type Navigate = <Name extends Route>(name: Name, ...params: ArgumentsFor<RouteParams[Name]>) => void;

type OpenModal = <Type extends keyof ModalProps>(type: Type, ...modalProps: ArgumentsFor<ModalProps[Type]>) => void;

export const navigate: Navigate = (name, ...[params]) => {
  readyContainer()?.dispatch(moveTo(name, params));
};

if (testDevice) testDevice.open = navigate;

/** Returns false on a first screen. */
export const goBack = (): boolean => {
  const container = readyContainer();
  if (!container?.canGoBack()) return false;
  container.goBack();
  return true;
};

type State = NavigationState | PartialState<NavigationState>;

/** Tabs list the visited ones in `history`, and stacks have all their screens in `routes`. */
const countSteps = (state?: State): number =>
  state ? state.routes.reduce((steps, route) => steps + countSteps(route.state), (state.history ?? state.routes).length - 1) : 0;

/** How many times the user can go back, including the screens in other tabs. */
export const countStepsBack = (): number => countSteps(navigationRef.current?.getRootState());

const contains = (state: State, name: Route): boolean =>
  state.routes.some((route) => route.name === name || (route.state && contains(route.state, name)));

/** Returns every tab to its first screen, except the tab in which the given screen is open. */
export const returnTabsToStart = (except: Route): void => {
  const container = readyContainer();
  for (const { state } of container?.getRootState()?.routes[0]?.state?.routes ?? []) {
    if (!state?.key || state.routes.length === 1 || contains(state, except)) continue;
    container?.dispatch({ ...StackActions.popToTop(), target: state.key });
  }
};

export const openModal: OpenModal = (type, ...[modalProps]) => navigate('TvAppModal', { type, modalProps });

/** The parameters with which the calling screen was opened. */
export const useRouteParams = <Name extends Route>(_name: Name): Partial<NonNullable<RouteParams[Name]>> => useRoute().params ?? {};

export const useNavigate = () => {
  const navigation = useNavigation();
  return useMemo(() => {
    const go: Navigate = (name, ...[params]) => {
      if (mayNavigate()) navigation.dispatch(moveTo(name, params));
    };
    /** Opens a global dialog, or changes the one that is open. */
    const openDialog: OpenModal = (type, ...[modalProps]) => go('TvAppModal', { type, modalProps });
    return {
      navigate: go,
      goBack: () => {
        if (mayNavigate() && navigation.canGoBack()) navigation.goBack();
      },
      openModal: openDialog,
    };
  }, [navigation]);
};
