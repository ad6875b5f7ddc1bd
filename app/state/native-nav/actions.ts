/*
 * Defines the navigation actions: their type strings, the functions that create them and the
 * fields each one carries. Most creators return a plain action through `toAction`;
 * `setNavRootSubRoute` is a thunk that dispatches its action itself. The reducer of this slice
 * turns them into the current root, screen and open overlays.
 */
import type { ActionOf } from '../action-types';
import { toAction } from '../read-guard';
import type { NoFields } from '../read-actions';
import type { AppThunk } from '../types';
import type { NavRoot } from './types';

export const SET_NAV_ROOT = 'SET_NAV_ROOT';
export const SET_NAV_ROOT_SUB_ROUTE = 'SET_NAV_ROOT_SUB_ROUTE';
export const TRACK_SCREEN = 'TRACK_SCREEN';
export const OPEN_SCOUT_LIST = 'OPEN_SCOUT_LIST';
export const CLOSE_SCOUT_LIST = 'CLOSE_SCOUT_LIST';
export const OPEN_LOADER_MODAL = 'OPEN_LOADER_MODAL';
export const CLOSE_LOADER_MODAL = 'CLOSE_LOADER_MODAL';

export type SetNavRootAction = ActionOf<'SET_NAV_ROOT'>;
export type TrackScreenAction = ActionOf<'TRACK_SCREEN'>;

/** A plain action, so that watcher tasks can wait for the next root. */
export const setNavRoot = (root: NavRoot, firstTime?: boolean, subRoute?: string): SetNavRootAction =>
  toAction(SET_NAV_ROOT, { root, firstTime, subRoute });

/** The main screens of a signed-in user. */
export const mainRoot = (isAdult?: boolean): NavRoot => (isAdult ? 'main-navigator-adult' : 'main-navigator-scout');

/**
 * Dispatching this returns undefined, not the action, so a caller can't use the result as it can
 * with `setNavRoot`.
 */
export const setNavRootSubRoute =
  (root: NavRoot, subRoute: string): AppThunk =>
  (dispatch) => {
    dispatch({ type: SET_NAV_ROOT_SUB_ROUTE, root, subRoute });
  };

export const trackScreen = (currentScreen?: string, prevScreen?: string): TrackScreenAction =>
  toAction(TRACK_SCREEN, { currentScreen, prevScreen });

export const openScoutList = () => toAction(OPEN_SCOUT_LIST);
export const closeScoutList = () => toAction(CLOSE_SCOUT_LIST);
export const openLoaderModal = () => toAction(OPEN_LOADER_MODAL);
export const closeLoaderModal = () => toAction(CLOSE_LOADER_MODAL);

/**
 * Maps each type string to its fields. A new action needs a constant above and an entry here under
 * the same string.
 */
export interface NavigationActions extends Record<
  'OPEN_SCOUT_LIST' | 'CLOSE_SCOUT_LIST' | 'OPEN_LOADER_MODAL' | 'CLOSE_LOADER_MODAL',
  NoFields
> {
  SET_NAV_ROOT: { root: NavRoot; firstTime?: boolean; subRoute?: string };
  SET_NAV_ROOT_SUB_ROUTE: { root: NavRoot; subRoute?: string };
  /**
   * The reducer stores only `currentScreen`; `prevScreen` travels with the action but isn't kept
   * in this slice.
   */
  TRACK_SCREEN: { currentScreen?: string; prevScreen?: string };
}
