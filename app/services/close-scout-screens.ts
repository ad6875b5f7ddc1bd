import { StackActions } from '@react-navigation/native';
import type { NavigationState, PartialState } from '@react-navigation/native';
import { getRootNavRef } from './navigation-ref';

type State = NavigationState | PartialState<NavigationState>;

const findScoutStack = (state?: State): State | undefined => {
  if (state?.routes[0]?.name === 'ScoutMain') return state;
  for (const route of state?.routes ?? []) {
    const found = findScoutStack(route.state);
    if (found) return found;
  }
  return undefined;
};

/** Closes one scout's screens before another scout is opened. Otherwise "back" would show them under the other scout's name. */
export const closeScoutScreens = (): void => {
  const container = getRootNavRef();
  const stack = findScoutStack(container?.getRootState());
  if (stack?.key && stack.routes.length > 1) container?.dispatch({ ...StackActions.popToTop(), target: stack.key });
};
