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

/** A cleared field is sent as an empty text. Without it, the service would keep the old value. */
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
  /** The service's error text, or an error code. */
  message: string;
  error: ActionError;
}

export interface UpdateProfilePayload {
  /** The owner of the saved form. Parents can edit their own profile while they view a scout. */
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

/** Only these fields are sent, whatever else the form contains. */
const FIELDS = ['address1', 'address2', 'city', 'email', 'nickName', 'homePhone', 'mobilePhone', 'state', 'workPhone', 'zip'] as const;

const toBody = (details: ProfileDetails): object =>
  Object.fromEntries(
    FIELDS.flatMap((field) => {
      const value = details[field] ?? undefined;
      // The service keeps the value of a field that isn't in the form.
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
    // The profiles slice holds the result or the error.
    void dispatch(getProfile(userId)).catch(() => undefined);
    dispatch(update_profile_success(answer));
    onSuccess?.(answer);
  };

export function* saga_update_profile() {
  yield takeEvery(UPDATE_PROFILE, startThunk(saveProfile));
}
