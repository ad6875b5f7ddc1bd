/*
 * Names the actions of the user slice and pairs their type strings with the fields that they
 * carry. For the list of scouts, LOAD_ marks a read from the device and GET_ a read over the
 * network, which ends as CANCELED when the app is offline or the user has no token. Thunks
 * dispatch the constants, while UserActions gives the shape of the payloads.
 */
import type { AuthenticatedUser } from '../authentication/types';
import type { ErrorFields, NoFields, ReadActions } from '../read-actions';
import type { UserRole } from './role-types';
import type { UserProgram, ViewingContext } from './types';

export const SET_USER_PROGRAM_SUCCESS = 'SET_USER_PROGRAM_SUCCESS';
/** The spelling is intentional: the reports of every version in use contain it. */
export const SET_USER_PROGRAM_CANCELED = 'SET_USER_PROGRAM_CANCLED';
/**
 * The value differs from the constant's name. UserActions is keyed by the value, so a change here
 * needs the same change to its key SWITCH_USER_SCOUTS.
 */
export const SWITCH_USER = 'SWITCH_USER_SCOUTS';
export const SWITCH_USER_SUCCESS = 'SWITCH_USER_SUCCESS';
export const SWITCH_USER_CANCELED = 'SWITCH_USER_CANCELED';

export const LOAD_USER_SUCCESS = 'LOAD_USER_SUCCESS';
export const LOAD_USER_FAILED = 'LOAD_USER_FAILED';
export const LOAD_USER_DATA = 'LOAD_USER_DATA';
export const LOAD_USER_DATA_SUCCESS = 'LOAD_USER_DATA_SUCCESS';
export const LOAD_USER_DATA_FAILURE = 'LOAD_USER_DATA_FAILURE';
export const GET_USER_DATA = 'GET_USER_DATA';
export const GET_USER_DATA_SUCCESS = 'GET_USER_DATA_SUCCESS';
export const GET_USER_DATA_FAILURE = 'GET_USER_DATA_FAILURE';

export const LOAD_MY_SCOUTS = 'LOAD_MY_SCOUTS';
export const LOAD_MY_SCOUTS_SUCCESS = 'LOAD_MY_SCOUTS_SUCCESS';
export const LOAD_MY_SCOUTS_FAILURE = 'LOAD_MY_SCOUTS_FAILURE';
export const GET_MY_SCOUTS = 'GET_MY_SCOUTS';
export const GET_MY_SCOUTS_SUCCESS = 'GET_MY_SCOUTS_SUCCESS';
export const GET_MY_SCOUTS_FAILURE = 'GET_MY_SCOUTS_FAILURE';
export const GET_MY_SCOUTS_CANCELED = 'GET_MY_SCOUTS_CANCELED';

export const LOAD_USER_ROLE = 'LOAD_USER_ROLE';
export const LOAD_USER_ROLE_SUCCESS = 'LOAD_USER_ROLE_SUCCESS';
export const LOAD_USER_ROLE_FAILURE = 'LOAD_USER_ROLE_FAILURE';
export const GET_USER_ROLE = 'GET_USER_ROLE';
export const GET_USER_ROLE_SUCCESS = 'GET_USER_ROLE_SUCCESS';
export const GET_USER_ROLE_FAILURE = 'GET_USER_ROLE_FAILURE';
export const GET_USER_ROLE_CANCELED = 'GET_USER_ROLE_CANCELED';

export const GET_PASSBOOK_URL = 'GET_PASSBOOK_URL_PASSBOOK';
export const GET_PASSBOOK_URL_SUCCESS = 'GET_PASSBOOK_URL_SUCCESS';
export const GET_PASSBOOK_URL_FAILURE = 'GET_PASSBOOK_URL_FAILURE';
export const GET_PASSBOOK_URL_CANCELED = 'GET_PASSBOOK_URL_CANCELED';

/**
 * The fields of a switch: userId takes the place of selectedProfile.
 */
type Viewed = Omit<ViewingContext, 'selectedProfile'> & { userId: string };

/**
 * The keys are the dispatched strings, not the names of the constants, so GET_PASSBOOK_URL appears
 * here as GET_PASSBOOK_URL_PASSBOOK.
 */
export interface UserActions
  extends
    ReadActions<'LOAD_USER_DATA' | 'GET_USER_DATA', NoFields, NoFields>,
    ReadActions<'LOAD_MY_SCOUTS' | 'GET_MY_SCOUTS', { userId: string }, { scouts: string[] }>,
    Record<'LOAD_USER_ROLE' | 'GET_USER_ROLE', { userId: string }>,
    Record<'LOAD_USER_ROLE_SUCCESS' | 'GET_USER_ROLE_SUCCESS', { roles: UserRole[] }>,
    Record<'LOAD_USER_ROLE_FAILURE' | 'GET_USER_ROLE_FAILURE' | 'GET_USER_ROLE_CANCELED', { userId: string } & ErrorFields>,
    Record<'GET_PASSBOOK_URL_PASSBOOK' | 'GET_PASSBOOK_URL_SUCCESS', { memberId: string | number }>,
    Record<'GET_PASSBOOK_URL_FAILURE' | 'GET_PASSBOOK_URL_CANCELED', { memberId: string | number } & ErrorFields> {
  SET_USER_PROGRAM_SUCCESS: Viewed;
  /**
   * Carries just the requested programme, whereas a canceled switch of user has the same fields as
   * a successful one.
   */
  SET_USER_PROGRAM_CANCLED: { userId: string; program: UserProgram };
  SWITCH_USER_SCOUTS: Viewed;
  SWITCH_USER_SUCCESS: Viewed;
  SWITCH_USER_CANCELED: Viewed;
  LOAD_USER_SUCCESS: { user: AuthenticatedUser };
  LOAD_USER_FAILED: ErrorFields;
}
