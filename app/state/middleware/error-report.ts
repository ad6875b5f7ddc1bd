/*
 * Sends each action that passes to the error reporting service together with parts of the state,
 * then hands it on.
 */
import type { Middleware } from 'redux';
import { captureException, captureMessage, clearDeviceData } from 'app/services/error-reporting';
import type { AppAction, RootState } from '../types';

/** Reports failure actions, and errors thrown by later middleware or by a reducer. */
export const sentryMiddleware: Middleware<object, RootState> = (store) => (next) => (given) => {
  const action = given as AppAction;
  // Read before next, so both reports show the state that the action met, not the one it left.
  const { app, nativeNav, user, settings, device } = store.getState();
  const extra = { action, app, nativeNav, user, settings, device: clearDeviceData(device) };
  captureMessage(`[ACTION] ${action.type}`, { logger: 'action', level: 'warning', extra });
  try {
    return next(action);
  } catch (error) {
    const text = error instanceof Error ? error.message : String(error);
    captureException(`[ACTION] ${action.type} ${text}`, { logger: 'action', extra });
    // Thrown again so that the caller of dispatch still sees the failure.
    throw error;
  }
};
