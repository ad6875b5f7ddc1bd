/*
 * Gets a person's roles from the service or from the device. Fetched entries are transformed
 * before they are handed over for keeping, so a later load returns finished roles and computes no
 * rights again. Both functions use the same storage key and user id.
 */
import { requestRoleTypes } from 'app/api/persons';
import { StorageKey } from 'app/config/storage-keys';
import type { ApiError } from 'app/services/http-client';
import { withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { keepAnswers } from '../offline/keep-answers';
import type { RoleEntry, UserRole } from './role-types';
import { transformRoles } from './roles';

const { key, expires } = StorageKey.userRoles;

interface ErrorBody {
  errorCode?: string;
  errorDesc?: string;
  message?: string;
}

/**
 * The body wins over the response: its code, description and message are joined, and missing parts
 * are skipped. `response.message` counts only if there is no body.
 */
const describe = (error: unknown): string => {
  const response = (error as Partial<ApiError> | null)?.response;
  const { errorCode, errorDesc, message } = (response?.body as ErrorBody | null | undefined) ?? { message: response?.message };
  return [errorCode, errorDesc, message].filter(Boolean).join(' ');
};

export const getUserRoles = async (userId: string, personGuid: string, token?: string): Promise<UserRole[]> => {
  const keep = keepAnswers({ key, id: userId, expires });
  try {
    return keep(transformRoles(await requestRoleTypes<RoleEntry[]>(personGuid, token), personGuid));
  } catch (error) {
    throw new Error(`Unable to get roles - ${describe(error)}`, { cause: error });
  }
};

export const loadUserRoles = (userId: string, online?: boolean): Promise<UserRole[]> =>
  withErrorCode(
    'loadUserRolesFailed',
    async () => {
      const roles = await storage.loadSecure<UserRole[] | undefined>({ key, id: userId, refetchParams: { id: userId, online } });
      // The refetch handler resolves without data after a fetch, which ends up here. An empty list
      // is truthy and is returned as a valid answer.
      if (!roles) throw new Error('The roles were fetched, not read');
      return roles;
    },
    'storageError',
  );
