import { errorCode } from 'app/services/http-errors';
import { digestReducerObject } from '../reducer-tables';
import type { ActionWith, AppAction } from '../types';
import { GET_PROFILE, GET_PROFILE_FAILURE, GET_PROFILE_SUCCESS, LOAD_PROFILE_SUCCESS } from './actions';
import type { PersonProfile, ProfileEntry, ProfilesState } from './types';

type UserAction<Fields = object> = AppAction & { userId: string } & Fields;

export const initialState: ProfilesState = {};

const layOver = (state: ProfilesState, userId: string, fields: ProfileEntry): ProfilesState => ({
  ...state,
  [userId]: { ...state[userId], ...fields },
});

const SERVICE_PROJECT = 'zenithServiceProject';

export const profilesReducer = digestReducerObject<ProfilesState>(
  {
    [LOAD_PROFILE_SUCCESS]: (state, { userId, profile }: UserAction<{ profile: PersonProfile }>) => ({
      ...state,
      [userId]: profile,
    }),
    [GET_PROFILE]: (state, { userId }: UserAction) => layOver(state, userId, { loading: true }),
    [GET_PROFILE_SUCCESS]: (state, { userId, profile }: UserAction<{ profile: PersonProfile }>) => ({
      ...state,
      [userId]: { loading: false, ...profile },
    }),
    [GET_PROFILE_FAILURE]: (state, { userId, error }: UserAction<{ error: { message?: string } }>) =>
      layOver(state, userId, { loading: false, error: errorCode(error) }),

    SAVE_ACTIVITY_SUCCESS: (
      state,
      { userId, activity, activityType }: UserAction<{ activity: { id: string | number }; activityType: string }>,
    ) =>
      activityType === SERVICE_PROJECT
        ? layOver(state, userId, { profile: { ...state[userId]?.profile, zenithProjectNumber: activity.id } })
        : state,

    // A counsellor may be the signed-in parent: his own record stays beneath the counsellor's few fields.
    SET_COUNSELORS_FROM_MERIT_BADGES: (state, { counselors }: ActionWith<{ counselors: (ProfileEntry & { userId: string })[] }>) => ({
      ...state,
      ...Object.fromEntries(
        counselors.map((counselor) => {
          const before = state[counselor.userId];
          return [counselor.userId, before?.profile ? { ...before, ...counselor } : counselor];
        }),
      ),
    }),
  },
  initialState,
);
