import { CommonActions, createNavigationContainerRef, useNavigation } from '@react-navigation/native';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { useMemo } from 'react';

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

const readyContainer = () => (isNavReadyRef.current ? navigationRef.current : null);

export const navigate = (name: string, params?: object): void => {
  readyContainer()?.dispatch(moveTo(name, params));
};

export const goBack = (): void => {
  const container = readyContainer();
  if (container?.canGoBack()) container.goBack();
};

export const openModal = (type: string, modalProps?: object, params?: object): void => {
  navigate('TvAppModal', { type, modalProps, ...params });
};

export const useNavigate = () => {
  const navigation = useNavigation();
  return useMemo(() => {
    const go = (name: string, params?: object): void => navigation.dispatch(moveTo(name, params));
    return {
      navigate: go,
      goBack: () => {
        if (navigation.canGoBack()) navigation.goBack();
      },
      /** Opens a global dialog, or changes the one that is open. */
      openModal: (type: string, modalProps?: object, params?: object) =>
        go('TvAppModal', { type, modalProps, ...params }),
    };
  }, [navigation]);
};
