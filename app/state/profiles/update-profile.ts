import { takeEvery } from 'redux-saga/effects';
import { updateUserProfile } from 'app/api/persons';
import { ErrorTypes, type ActionError, type ApiError } from 'app/services/http-client';
import { saving } from '../offline/fresh-reads';
import { toAction } from '../read-guard';
import type { ActionOf } from '../action-types';
import { startThunk } from '../start-thunk';
import type { AppThunk } from '../types';
import { profileSaves } from './service';
import { getProfile } from './thunks';

export const UPDATE_PROFILE = 'profile/UPDATE_PROFILE';
export const UPDATE_PROFILE_SUCCESS = 'profile/UPDATE_PROFILE_SUCCESS';
export const UPDATE_PROFILE_FAILURE = 'profile/UPDATE_PROFILE_FAILURE';

/** An emptied field is sent as the empty text, or it could not be cleared. */
export interface ProfileDetails {
  address1: string;
  address2?: string;
  city: string;
  email?: string;
  nickName?: string;
  homePhone?: string;
  mobilePhone?: string;
  state: string;
  workPhone?: string;
  zip: string;
}

export interface UpdateAnswer {
  message?: string;
}

export interface UpdateFailure {
  errorType: typeof ErrorTypes.API_ERROR;
  /** The service's own words, or a code. */
  message: string;
  error: ActionError;
}

export interface UpdateProfilePayload {
  /** Whose form was saved: a parent may edit himself while he looks at a scout. */
  userId: string | number;
  profileDetails: ProfileDetails;
  onSuccess?: (answer: UpdateAnswer | null) => void;
  onError?: (failure: UpdateFailure) => void;
}

type UpdateProfileAction = ActionOf<typeof UPDATE_PROFILE>;

export const update_profile = (payload: UpdateProfilePayload): UpdateProfileAction => toAction(UPDATE_PROFILE, { payload });
export const update_profile_success = (payload: UpdateAnswer | null) => toAction(UPDATE_PROFILE_SUCCESS, { payload });
export const update_profile_failure = (payload: UpdateFailure) => toAction(UPDATE_PROFILE_FAILURE, { payload });

const toFailure = (error: ActionError): UpdateFailure => {
  const body = (error.apiError as Partial<ApiError> | undefined)?.response?.body as { errorDesc?: string } | null | undefined;
  return { errorType: ErrorTypes.API_ERROR, message: body?.errorDesc || error.message, error };
};

/** Only these fields may be changed, whatever else the form holds. */
const FIELDS = ['address1', 'address2', 'city', 'email', 'nickName', 'homePhone', 'mobilePhone', 'state', 'workPhone', 'zip'] as const;

const toBody = (details: ProfileDetails): object =>
  Object.fromEntries(
    FIELDS.flatMap((field) => {
      const value = details[field] ?? undefined;
      // A field that the form never had stays as it is at the service.
      return value === undefined ? [] : [[field, field === 'zip' ? value.trim() : value]];
    }),
  );

const saveProfile =
  ({ onError, onSuccess, profileDetails, userId }: UpdateProfilePayload): AppThunk<Promise<void>> =>
  async (dispatch) => {
    let answer: UpdateAnswer | null;
    try {
      const send = () => updateUserProfile<UpdateAnswer | null>(Number(userId), toBody(profileDetails));
      answer = await saving(profileSaves(userId), send);
    } catch (error) {
      const failure = toFailure(error as ActionError);
      dispatch(update_profile_failure(failure));
      onError?.(failure);
      return;
    }
    // Its outcome is in the profiles slice.
    void dispatch(getProfile(userId)).catch(() => undefined);
    dispatch(update_profile_success(answer));
    onSuccess?.(answer);
  };

export function* saga_update_profile() {
  yield takeEvery(UPDATE_PROFILE, startThunk(saveProfile));
}
