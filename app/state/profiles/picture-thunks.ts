import { requestPictureAddress } from 'app/api/persons';
import { generateAPIError } from 'app/services/http-client';
import { saving } from '../offline/fresh-reads';
import type { AppThunk } from '../types';
import { UPDATE_PROFILE_PICTURE, UPDATE_PROFILE_PICTURE_FAILURE, UPDATE_PROFILE_PICTURE_SUCCESS } from './actions';
import { profileSaves } from './service';

const toBytes = (base64: string): Uint8Array<ArrayBuffer> => Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));

/** The URL is signed for exactly these two headers. `httpClient` would add its own, so it isn't used here. */
const upload = async (url: string, body: Uint8Array<ArrayBuffer>, userId: string, contentType: string): Promise<void> => {
  const headers = { 'x-amz-tagging': `scoutUserId=${userId}`, 'Content-Type': contentType };
  const { ok, status } = await fetch(url, { method: 'PUT', body, headers, credentials: 'omit' });
  if (!ok) throw { message: `The picture was refused with status ${status}`, response: { status } };
};

/** Uploads a new picture of a member. Rejects with the error whose code the screens show. */
export const updateProfilePicture =
  (userId: string | number, base64: string, contentType: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const id = String(userId);
    dispatch({ type: UPDATE_PROFILE_PICTURE });
    try {
      const bytes = toBytes(base64);
      const answer = await requestPictureAddress(id, contentType);
      if (!answer?.preSignedUrl) throw new Error('The answer holds no address');
      await saving(profileSaves(id), () => upload(answer.preSignedUrl, bytes, id, contentType));
      dispatch({ type: UPDATE_PROFILE_PICTURE_SUCCESS, response: undefined });
    } catch (failure) {
      const error = generateAPIError(failure, 'profilePictureUploadError');
      dispatch({ type: UPDATE_PROFILE_PICTURE_FAILURE, error });
      throw error;
    }
  };
