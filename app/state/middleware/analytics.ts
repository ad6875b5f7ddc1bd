/*
 * Turns actions into usage events and passes each one on unchanged. Actions in the table get a
 * named event, screen changes set the current screen, and other actions with a text type are
 * logged under a general event.
 */
import type { Middleware } from 'redux';
import { GENERAL_ACTION_EVENT } from 'app/config/environments';
import { logEvent, setCurrentScreen } from 'app/services/analytics';
import type { RootState } from '../types';

/**
 * Matched by the whole type: GET_RANK_REQUIREMENTS is found here, while
 * GET_RANK_REQUIREMENTS_SUCCESS falls through to the general event.
 */
const EVENTS: ReadonlyMap<unknown, readonly [name: string, action: string]> = new Map([
  ['GET_USER_ADVENTURE_REQUIREMENTS', ['Adventures', 'Requirements']],
  ['GET_ADVENTURE_REQUIREMENTS', ['Adventures', 'Requirements']],
  ['GET_USER_RANK_REQUIREMENTS', ['Ranks', 'Requirements']],
  ['GET_RANK_REQUIREMENTS', ['Ranks', 'Requirements']],
  ['GET_USER_AWARD_REQUIREMENTS', ['Awards', 'Requirements']],
  ['GET_AWARD_REQUIREMENTS', ['Awards', 'Requirements']],
  ['GET_USER_MERIT_BADGE_REQUIREMENTS', ['Badges', 'Requirements']],
  ['GET_MERIT_BADGE_REQUIREMENTS', ['Badges', 'Requirements']],
  ['START_EARNING_MERIT_BADGE', ['Badges', 'Enroll']],
]);

/**
 * An input without a text type, such as a thunk, logs nothing. Neither does a type outside the
 * table that contains LOAD anywhere.
 */
const count = ({ type, currentScreen }: { type?: unknown; currentScreen?: string }): void => {
  const event = EVENTS.get(type);
  if (type === 'TRACK_SCREEN') void setCurrentScreen(currentScreen ?? '');
  else if (event) void logEvent(event[0], { action: event[1] });
  else if (typeof type === 'string' && !type.includes('LOAD')) {
    void logEvent(GENERAL_ACTION_EVENT, { action: `trevana/${type}` });
  }
};

/** Logs usage events while the user is online. Offline events are neither logged nor kept. */
export const analyticsMiddleware: Middleware<object, RootState> = (store) => (next) => (action) => {
  // Read before the action moves on, so an action that changes the online state is judged by the
  // old value.
  if (store.getState().app.online === true) count(action as { type?: unknown });
  return next(action);
};
