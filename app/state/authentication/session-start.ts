/*
 * Runs the version and environment checks, reads the stored sessions into the state and then opens
 * either the only user or the sign-in.
 */
import { addBreadcrumb } from 'app/services/error-reporting';
import { checkEnvironment, checkVersion } from '../app/version-checks';
import { setNavRoot } from '../native-nav/actions';
import type { AppThunk } from '../types';
import { initializeUser } from '../user/thunks';
import { LOAD_SESSION_FAILURE, LOAD_SESSION_SUCCESS } from './actions';
import { loadAllSessions } from './stored-sessions';

/** Decides at every start whether the user's record or the sign-in opens. */
export const loadSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { online, environment } = getState().app;
  try {
    // Both may remove sessions that this version cannot use.
    await Promise.all([checkVersion(online), checkEnvironment(environment)]);
    const sessions = await loadAllSessions();
    dispatch({ type: LOAD_SESSION_SUCCESS, sessions });
    addBreadcrumb('AUTH', `${sessions.length} user sessions found`);
    const [session, another] = sessions;
    // One stored session opens directly. With none, or with two or more, the sign-in opens.
    if (session?.id && !another) await dispatch(initializeUser(session.id, false, online));
    else dispatch(setNavRoot('login'));
  } catch {
    // A failed check, a failed read and a failure while the user's record opens all end here, so
    // the list is emptied even if sessions were found.
    addBreadcrumb('AUTH', 'No user sessions found. Redirecting to login.');
    dispatch(setNavRoot('login'));
    dispatch({ type: LOAD_SESSION_FAILURE });
  }
};
