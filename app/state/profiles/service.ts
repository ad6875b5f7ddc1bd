import { requestProfile } from 'app/api/persons';
import { StorageKey } from 'app/config/storage-keys';
import type { ApiError } from 'app/services/http-client';
import { storage } from 'app/services/storage';
import { watchSaves } from '../offline/fresh-reads';
import { transformPersonProfile, type ProfileBody } from './transforms';
import type { PersonProfile, ProfileType } from './types';

export const getProfileTypeKey = (profileType: ProfileType = 'regular') =>
  profileType === 'counselor' ? StorageKey.counselorProfiles : StorageKey.profiles;

/** Names the changes of a profile for the reads beside them. */
export const profileSaves = (userId: string | number): string => `profile-${userId}`;

export const getProfile = async (userId: string): Promise<PersonProfile> => {
  try {
    const isFresh = watchSaves(profileSaves(userId));
    const body = await requestProfile<ProfileBody>(userId);
    const profile = transformPersonProfile(body, userId);
    const { key, expires } = StorageKey.profiles;
    // The screens have the profile already; a full device only costs the next offline start.
    if (isFresh()) void storage.saveSecure({ key, id: userId, data: body, expires }).catch(() => undefined);
    return profile;
  } catch (error) {
    throw { message: 'getProfileFailed', apiError: (error as Partial<ApiError> | null)?.response?.body };
  }
};

export const loadProfile = async (userId: string, online?: boolean, profileType: ProfileType = 'regular'): Promise<PersonProfile> => {
  try {
    const { key } = getProfileTypeKey(profileType);
    const body = await storage.loadSecure<ProfileBody>({ key, id: userId, refetchParams: { id: userId, online } });
    return transformPersonProfile(body ?? {}, userId);
  } catch (storageError) {
    throw { message: 'loadProfileFailed', storageError };
  }
};
