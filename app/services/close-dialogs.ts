import { CommonActions } from '@react-navigation/native';
import type { ModalParams } from 'app/config/routes';
import { navigationRef, goBack } from './navigation-ref';

const isDialog = ({ name }: { name: string }): boolean => name === 'TvAppModal';

/** Whatever lies above the screens, also what can't be closed by hand. */
export const closeDialogs = (): void => {
  const state = navigationRef.current?.getRootState();
  const routes = state?.routes.filter((route) => !isDialog(route)) ?? [];
  if (!state || routes.length === 0 || routes.length === state.routes.length) return;
  navigationRef.current?.dispatch({ ...CommonActions.reset({ ...state, routes, index: routes.length - 1 }), target: state.key });
};

/** The work has ended that was waited for. Another dialog may have taken the loader's place, and stays. */
export const closeLoader = (): void => {
  const top = navigationRef.current?.getRootState()?.routes.at(-1);
  if (top && isDialog(top) && (top.params as ModalParams | undefined)?.type === 'Loader') goBack();
};
