import { getProfile, loadProfile } from '../profiles/thunks';
import type { AppThunk } from '../types';
import { GET_PROFILE_FAILED } from './login-errors';

export interface OwnProfile {
  isAdult?: boolean;
  isYouth?: boolean;
  programs?: { programCode?: string; rank?: string }[];
  profile: { imagePath?: string; imageLargePath?: string; imageSmallPath?: string; [field: string]: unknown };
  [field: string]: unknown;
}

/** After a failure or a cancellation, profile reads return that action instead of a profile. */
const asProfile = (answer: unknown): OwnProfile | undefined =>
  typeof (answer as OwnProfile | undefined)?.profile === 'object' ? (answer as OwnProfile) : undefined;

export const fetchOwnProfile =
  (userId: string): AppThunk<Promise<OwnProfile>> =>
  async (dispatch) => {
    const profile = asProfile(await dispatch(getProfile(userId)));
    if (!profile) throw { message: GET_PROFILE_FAILED };
    return profile;
  };

/**
 * Loads the profile from the device, or else from the service. It decides whether the user gets the screens for adults or
 * for youth.
 */
export const loadOwnProfile =
  (userId: string): AppThunk<Promise<OwnProfile>> =>
  async (dispatch, getState) =>
    asProfile(await dispatch(loadProfile(userId))) ?? asProfile(getState().profiles[userId]) ?? (await dispatch(fetchOwnProfile(userId)));
