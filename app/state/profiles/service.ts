/*
 * Reads a member's profile from the service or from secure storage on the device. Both paths share
 * `transformPersonProfile`, since the device holds the untransformed answer.
 */
import { requestProfile } from 'app/api/persons';
import { StorageKey } from 'app/config/storage-keys';
import type { ApiError } from 'app/services/http-client';
import { withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { keepAnswers } from '../offline/keep-answers';
import { transformPersonProfile, type ProfileBody } from './transforms';
import type { PersonProfile, ProfileType } from './types';

/**
 * Counsellors' profiles have their own storage key; without a type, the regular one applies.
 */
export const getProfileTypeKey = (profileType: ProfileType = 'regular') =>
  profileType === 'counselor' ? StorageKey.counselorProfiles : StorageKey.profiles;

/** Shared by the saves and reads of a profile: see `readAfterSaves`. */
export const profileSaves = (userId: string | number): string => `profile-${userId}`;

export const getProfile = async (userId: string): Promise<PersonProfile> => {
  try {
    const { key, expires } = StorageKey.profiles;
    const keep = keepAnswers({ key, id: userId, expires }, profileSaves(userId));
    const body = await requestProfile<ProfileBody>(userId);
    // Comes before `keep`, so an answer that can't be transformed isn't stored.
    const profile = transformPersonProfile(body, userId);
    keep(body);
    return profile;
  } catch (error) {
    // An error without a response, such as one thrown by the transform, leaves `apiError`
    // undefined.
    throw { message: 'getProfileFailed', apiError: (error as Partial<ApiError> | null)?.response?.body };
  }
};

export const loadProfile = (userId: string, online?: boolean, profileType: ProfileType = 'regular'): Promise<PersonProfile> =>
  withErrorCode(
    'loadProfileFailed',
    async () => {
      const { key } = getProfileTypeKey(profileType);
      const body = await storage.loadSecure<ProfileBody>({ key, id: userId, refetchParams: { id: userId, online } });
      // A missing body is transformed as an empty one, so it doesn't count as an error by itself.
      return transformPersonProfile(body ?? {}, userId);
    },
    'storageError',
  );
