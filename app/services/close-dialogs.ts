import { CommonActions } from '@react-navigation/native';
import { navigationRef } from './navigation-ref';

/** Whatever lies above the screens, also what can't be closed by hand. */
export const closeDialogs = (): void => {
  const state = navigationRef.current?.getRootState();
  const routes = state?.routes.filter(({ name }) => name !== 'TvAppModal') ?? [];
  if (!state || routes.length === 0 || routes.length === state.routes.length) return;
  navigationRef.current?.dispatch({ ...CommonActions.reset({ ...state, routes, index: routes.length - 1 }), target: state.key });
};
