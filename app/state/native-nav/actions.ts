import type { AppThunk } from '../types';
import type { NavRoot } from './types';

export const SET_NAV_ROOT = 'SET_NAV_ROOT';
export const SET_NAV_ROOT_SUB_ROUTE = 'SET_NAV_ROOT_SUB_ROUTE';
export const TRACK_SCREEN = 'TRACK_SCREEN';
export const OPEN_SCOUT_LIST = 'OPEN_SCOUT_LIST';
export const CLOSE_SCOUT_LIST = 'CLOSE_SCOUT_LIST';
export const OPEN_LOADER_MODAL = 'OPEN_LOADER_MODAL';
export const CLOSE_LOADER_MODAL = 'CLOSE_LOADER_MODAL';

export interface SetNavRootAction {
  type: string;
  root: NavRoot;
  firstTime?: boolean;
  subRoute?: string;
}

export interface TrackScreenAction {
  type: string;
  currentScreen?: string;
  prevScreen?: string;
}

/** A plain action, so that watcher tasks can wait for the next root. */
export const setNavRoot = (root: NavRoot, firstTime?: boolean, subRoute?: string): SetNavRootAction => ({
  type: SET_NAV_ROOT,
  root,
  firstTime,
  subRoute,
});

/** Where a signed-in user is at home. */
export const mainRoot = (isAdult?: boolean): NavRoot => (isAdult ? 'main-navigator-adult' : 'main-navigator-scout');

export const setNavRootSubRoute =
  (root: NavRoot, subRoute: string): AppThunk =>
  (dispatch) => {
    dispatch({ type: SET_NAV_ROOT_SUB_ROUTE, root, subRoute });
  };

export const trackScreen = (currentScreen?: string, prevScreen?: string): TrackScreenAction => ({
  type: TRACK_SCREEN,
  currentScreen,
  prevScreen,
});

export const openScoutList = () => ({ type: OPEN_SCOUT_LIST });
export const closeScoutList = () => ({ type: CLOSE_SCOUT_LIST });
export const openLoaderModal = () => ({ type: OPEN_LOADER_MODAL });
export const closeLoaderModal = () => ({ type: CLOSE_LOADER_MODAL });
