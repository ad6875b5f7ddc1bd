/*
 * Brings a profile into the store from the service or from the device. A read from the service
 * waits for the saves of the same profile and then also refreshes the stored sessions. If it fails
 * and the store has no profile yet, the copy on the device fills in. Both reads fall back to the
 * signed-in user when no id is given.
 */
import { exitContext } from 'app/config/async-context';
import { UPDATE_SESSION } from '../authentication/actions';
import { updateSession } from '../authentication/stored-sessions';
import { readAfterSaves } from '../offline/fresh-reads';
import { fetchCanceled } from '../read-guard';
import type { AppAction, AppThunk } from '../types';
import {
  GET_PROFILE,
  GET_PROFILE_CANCELED,
  GET_PROFILE_FAILURE,
  GET_PROFILE_SUCCESS,
  LOAD_PROFILE,
  LOAD_PROFILE_FAILURE,
  LOAD_PROFILE_SUCCESS,
} from './actions';
import * as service from './service';
import type { PersonProfile, ProfileType } from './types';

/** Updates the picture and the programmes in the user picker, which is also shown before anybody signs in. */
const refreshStoredSession =
  (userId: string, { profile, programs }: PersonProfile): AppThunk =>
  (dispatch, getState) => {
    // `idx` must be the position in the full list, so other users' sessions are skipped inside the
    // loop, not filtered out first.
    (getState().sessions ?? []).forEach((session, idx) => {
      if (String(session.id) !== userId) return;
      // Without picture paths in the profile, undefined overwrites the old ones.
      const { imagePath, imageLargePath, imageSmallPath } = profile ?? {};
      const sessionData = { ...session, imagePath, imageLargePath, imageSmallPath, programs };
      // Not awaited: the store is updated even if the device can't save the session.
      void updateSession(sessionData, session.username).catch(() => undefined);
      dispatch({ type: UPDATE_SESSION, sessionData, idx } as AppAction);
    });
  };

/**
 * Reads the profile from the service. Rejects if the read fails. Without a connection or token, it resolves with the
 * cancelling action.
 */
export const getProfile =
  (userId?: string | number | null, profileType: ProfileType = 'regular'): AppThunk<Promise<PersonProfile | AppAction>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    const id = String(userId || user.id || '');
    // An `online` that isn't known yet counts as a connection; only false cancels.
    if (app.online === false || !user.token) {
      return dispatch({ type: GET_PROFILE_CANCELED, userId: id, error: fetchCanceled });
    }
    dispatch({ type: GET_PROFILE, userId: id, profileType });
    try {
      const profile = await readAfterSaves(service.profileSaves(id), () => service.getProfile(id));
      dispatch({ type: GET_PROFILE_SUCCESS, userId: id, profile, profileType });
      exitContext(() => dispatch(refreshStoredSession(id, profile)));
      return profile;
    } catch (error) {
      // The state is read again after the wait. `GET_PROFILE` has already made an entry, so the
      // check is for its `profile`.
      const isUnread = !getState().profiles[id]?.profile;
      const older = isUnread ? await service.loadProfile(id, false, profileType).catch(() => undefined) : undefined;
      // Must come before the failure action: it replaces the whole entry and would wipe out the
      // error code.
      if (older) dispatch({ type: LOAD_PROFILE_SUCCESS, userId: id, profile: older, profileType });
      dispatch({ type: GET_PROFILE_FAILURE, userId: id, error, profileType });
      throw error;
    }
  };

/** Loads the profile from the device. Never rejects: without a stored profile, it resolves with the failure action. */
export const loadProfile =
  (userId?: string | number | null, profileType: ProfileType = 'regular'): AppThunk<Promise<PersonProfile | AppAction>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    const id = String(userId || user.id || '');
    dispatch({ type: LOAD_PROFILE, userId: id, profileType });
    try {
      const profile = await service.loadProfile(id, app.online, profileType);
      dispatch({ type: LOAD_PROFILE_SUCCESS, userId: id, profile, profileType });
      return profile;
    } catch (error) {
      return dispatch({ type: LOAD_PROFILE_FAILURE, userId: id, error, profileType });
    }
  };
