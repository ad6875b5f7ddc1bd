import { CommonActions, createNavigationContainerRef, useNavigation, useRoute } from '@react-navigation/native';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { useMemo } from 'react';
import { hasIdentityChanged } from 'app/config/async-context';
import type { ArgumentsFor, ModalProps, Route, RouteParams } from 'app/config/routes';
import { testDevice } from 'app/platform/test-hook';

/**
 * How to move: from a screen `const { navigate, goBack } = useNavigate()`, elsewhere `navigate`/`goBack` of this file.
 * Never call the library's own `navigation.navigate`: with `pop`, a route that is open already is gone back to and gets
 * the new params. So `TvAppModal` opened while open changes its content, and a move to a screen below closes the modal.
 */
const moveTo = (name: string, params?: object) => CommonActions.navigate(name, params, { pop: true });

type Container = NavigationContainerRef<ParamListBase>;

export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** True between the container's "ready" and the end of the root component. */
export const isNavReadyRef = { current: false };

/** The container itself, ready or not. */
export const getRootNavRef = (): Container | null => navigationRef.current;

/** What somebody had begun who has left moves nobody else's screen. */
const readyContainer = () => (isNavReadyRef.current && !hasIdentityChanged() ? navigationRef.current : null);

/** Routes and their parameters stand in app/config/routes.ts. */
export type Navigate = <Name extends Route>(name: Name, ...params: ArgumentsFor<RouteParams[Name]>) => void;

type OpenModal = <Type extends keyof ModalProps>(type: Type, ...modalProps: ArgumentsFor<ModalProps[Type]>) => void;

export const navigate: Navigate = (name, ...[params]) => {
  readyContainer()?.dispatch(moveTo(name, params));
};

if (testDevice) testDevice.open = navigate;

export const goBack = (): void => {
  const container = readyContainer();
  if (container?.canGoBack()) container.goBack();
};

export const openModal: OpenModal = (type, ...[modalProps]) => navigate('TvAppModal', { type, modalProps });

/** What the screen that asks was opened with. */
export const useRouteParams = <Name extends Route>(_name: Name): Partial<NonNullable<RouteParams[Name]>> => useRoute().params ?? {};

export const useNavigate = () => {
  const navigation = useNavigation();
  return useMemo(() => {
    const go: Navigate = (name, ...[params]) => {
      if (!hasIdentityChanged()) navigation.dispatch(moveTo(name, params));
    };
    /** Opens a global dialog, or changes the one that is open. */
    const openDialog: OpenModal = (type, ...[modalProps]) => go('TvAppModal', { type, modalProps });
    return {
      navigate: go,
      goBack: () => {
        if (!hasIdentityChanged() && navigation.canGoBack()) navigation.goBack();
      },
      openModal: openDialog,
    };
  }, [navigation]);
};
