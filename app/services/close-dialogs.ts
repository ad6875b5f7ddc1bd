import { CommonActions } from '@react-navigation/native';
import type { ModalParams } from 'app/config/routes';
import { navigationRef, goBack } from './navigation-ref';

const isDialog = ({ name }: { name: string }): boolean => name === 'TvAppModal';

/** Closes all dialogs above the screens, including those that the user can't close. */
export const closeDialogs = (): void => {
  const state = navigationRef.current?.getRootState();
  const routes = state?.routes.filter((route) => !isDialog(route)) ?? [];
  if (!state || routes.length === 0 || routes.length === state.routes.length) return;
  navigationRef.current?.dispatch({ ...CommonActions.reset({ ...state, routes, index: routes.length - 1 }), target: state.key });
};

/** Closes the loader. A dialog that has replaced the loader stays open. */
export const closeLoader = (): void => {
  const top = navigationRef.current?.getRootState()?.routes.at(-1);
  if (top && isDialog(top) && (top.params as ModalParams | undefined)?.type === 'Loader') goBack();
};
