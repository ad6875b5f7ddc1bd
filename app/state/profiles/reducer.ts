/*
 * Keeps an entry per user id, filled by profile reads and touched up by saved activities and
 * counsellor lists. A successful read replaces the whole entry, while the start or failure of a
 * read from the service only lays fields over it, so a known profile stays.
 */
import { errorCode } from 'app/services/http-errors';
import { digestReducerObject } from '../reducer-tables';
import { GET_PROFILE, GET_PROFILE_FAILURE, GET_PROFILE_SUCCESS, LOAD_PROFILE_SUCCESS } from './actions';
import type { ProfileEntry, ProfilesState } from './types';

export const initialState: ProfilesState = {};

const layOver = (state: ProfilesState, userId: string | number, fields: ProfileEntry): ProfilesState => ({
  ...state,
  [userId]: { ...state[userId], ...fields },
});

const SERVICE_PROJECT = 'zenithServiceProject';

export const profilesReducer = digestReducerObject<ProfilesState>(
  {
    [LOAD_PROFILE_SUCCESS]: (state, { userId, profile }) => ({
      ...state,
      [userId]: profile,
    }),
    [GET_PROFILE]: (state, { userId }) => layOver(state, userId, { loading: true }),
    // Replacing the entry also drops the error code of an earlier failure.
    [GET_PROFILE_SUCCESS]: (state, { userId, profile }) => ({
      ...state,
      [userId]: { loading: false, ...profile },
    }),
    [GET_PROFILE_FAILURE]: (state, { userId, error }) => layOver(state, userId, { loading: false, error: errorCode(error) }),

    // The id of a saved service project goes straight into the profile, whose other fields stay.
    // Other activities return the same state.
    SAVE_ACTIVITY_SUCCESS: (state, { userId, activity, activityType }) =>
      activityType === SERVICE_PROJECT
        ? layOver(state, userId, { profile: { ...state[userId]?.profile, zenithProjectNumber: activity.id } })
        : state,

    // A counsellor may be the signed-in parent. Their own profile must stay, with the counsellor's few fields on top.
    SET_COUNSELORS_FROM_MERIT_BADGES: (state, { counselors }) => ({
      ...state,
      ...Object.fromEntries(
        counselors.map((counselor) => {
          const before = state[String(counselor.userId)];
          return [counselor.userId, before?.profile ? { ...before, ...counselor } : counselor];
        }),
      ),
    }),
  },
  initialState,
);
