/*
 * Keeps the user's place in the application and the flags of two overlays. Each handler copies the
 * state and replaces only its own fields, so moving to another root leaves an open scout list or
 * loader as it is.
 */
import { CLEAR_STATE } from '../authentication/actions';
import { digestReducerObject } from '../reducer-tables';
import {
  CLOSE_LOADER_MODAL,
  CLOSE_SCOUT_LIST,
  OPEN_LOADER_MODAL,
  OPEN_SCOUT_LIST,
  SET_NAV_ROOT,
  SET_NAV_ROOT_SUB_ROUTE,
  TRACK_SCREEN,
} from './actions';
import type { NativeNavState } from './types';

export const nativeNavReducer = digestReducerObject<NativeNavState>(
  {
    // `firstTime` is overwritten even if the action omits it. The screen starts as the sub-route,
    // or '' without one, until TRACK_SCREEN reports the real one.
    [SET_NAV_ROOT]: (state, { root, firstTime, subRoute = '' }) => ({
      ...state,
      root,
      firstTime,
      subRoute,
      screen: subRoute,
    }),
    // Unlike SET_NAV_ROOT, this keeps `firstTime`.
    [SET_NAV_ROOT_SUB_ROUTE]: (state, { root, subRoute = '' }) => ({
      ...state,
      root,
      subRoute,
      screen: subRoute,
    }),
    [TRACK_SCREEN]: (state, { currentScreen }) => ({ ...state, screen: currentScreen }),
    [OPEN_SCOUT_LIST]: (state) => ({ ...state, scoutList: true }),
    [CLOSE_SCOUT_LIST]: (state) => ({ ...state, scoutList: false }),
    // A flag, not a counter: after two openings, one closing hides the loader.
    [OPEN_LOADER_MODAL]: (state) => ({ ...state, modalLoader: true }),
    [CLOSE_LOADER_MODAL]: (state) => ({ ...state, modalLoader: false }),
    // The task behind the loader continues for the user who has left, so it can't close the loader here.
    [CLEAR_STATE]: (state) => ({ ...state, modalLoader: false }),
  },
  {},
);
