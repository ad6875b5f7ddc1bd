/*
 * Names the profile actions and types their fields, for reads from the device and the service, for
 * a new picture and for profile updates. The reads and the picture carry their fields on the
 * action itself, the `profile/` actions in a `payload`.
 */
import type { ActionOf } from '../action-types';
import type { NoFields, ReadActions } from '../read-actions';
import type { PersonProfile, ProfileType } from './types';
import type { UpdateAnswer, UpdateFailure, UpdateProfilePayload } from './update-profile';
import { LOGGED_USER_PROFILE_LOADED } from '../authentication/actions';

/**
 * The `LOAD_PROFILE` actions concern the copy on the device, the `GET_PROFILE` ones the service.
 */
export const LOAD_PROFILE = 'LOAD_PROFILE';
export const LOAD_PROFILE_SUCCESS = 'LOAD_PROFILE_SUCCESS';
export const LOAD_PROFILE_FAILURE = 'LOAD_PROFILE_FAILURE';
export const GET_PROFILE = 'GET_PROFILE';
export const GET_PROFILE_SUCCESS = 'GET_PROFILE_SUCCESS';
export const GET_PROFILE_FAILURE = 'GET_PROFILE_FAILURE';
/**
 * Sent in place of `GET_PROFILE` when there is no connection or token, so the entry isn't marked
 * as loading.
 */
export const GET_PROFILE_CANCELED = 'GET_PROFILE_CANCELED';
export const UPDATE_PROFILE_PICTURE = 'UPDATE_PROFILE_PICTURE';
export const UPDATE_PROFILE_PICTURE_SUCCESS = 'UPDATE_PROFILE_PICTURE_SUCCESS';
export const UPDATE_PROFILE_PICTURE_FAILURE = 'UPDATE_PROFILE_PICTURE_FAILURE';

/**
 * Tells the user slice whether the signed-in user is an adult or a youth. A failure action that is passed in place of a
 * profile keeps its own type.
 */
export const loggedUserProfileLoaded = (profile: object) =>
  ({ type: LOGGED_USER_PROFILE_LOADED, ...profile }) as ActionOf<typeof LOGGED_USER_PROFILE_LOADED>;

export interface ProfileActions
  extends
    ReadActions<'LOAD_PROFILE' | 'GET_PROFILE', { userId: string; profileType?: ProfileType }, { profile: PersonProfile }>,
    ReadActions<'UPDATE_PROFILE_PICTURE', NoFields, { response: undefined }> {
  'profile/UPDATE_PROFILE': { payload: UpdateProfilePayload };
  'profile/UPDATE_PROFILE_SUCCESS': { payload: UpdateAnswer | null };
  'profile/UPDATE_PROFILE_FAILURE': { payload: UpdateFailure };
}
