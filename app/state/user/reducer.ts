/*
 * Computes the next state of the user slice from user actions. Small helpers hold the transitions
 * that several actions share, and the table at the end connects action types to them. For scouts
 * and roles, LOAD and GET actions can fill the same fields, so whichever succeeds last wins. Reads
 * that raise a loading flag rely on a closing action to lower it again. Scouts and roles both
 * write `isParent`, so its value also depends on which of them arrived last.
 */
import { errorCode } from 'app/services/http-errors';
import { getUserName } from '../authentication/user-name';
import { digestReducerObject } from '../reducer-tables';
import type { ErrorFields } from '../read-actions';
import type { ActionWith } from '../types';
import * as types from './actions';
import type { UserRole } from './role-types';
import type { UserState, ViewingContext } from './types';

type ContextAction = ActionWith<Omit<ViewingContext, 'selectedProfile'> & { userId: string }>;

export const initialState: UserState = {
  logging: false,
  error: null,
  isAuthenticated: false,
  token: null,
  masquerade: null,
  masqueradeError: null,
  selectedProfile: null,
  fetchingRoles: false,
  roleTypesError: null,
  viewYouthAsLeader: false,
  roles: [],
};

/**
 * Each context field is assigned even if the action lacks it. A missing `unit` therefore becomes
 * undefined instead of keeping the unit of the profile viewed before.
 */
const showContext = (state: UserState, action: ContextAction): UserState => ({
  ...state,
  selectedProfile: action.userId,
  program: action.program,
  unit: action.unit,
  unitId: action.unitId,
  unitOrganizationGuid: action.unitOrganizationGuid,
  unitSubscription: action.unitSubscription,
  programHardCoded: action.programHardCoded,
});

const startLoading = (state: UserState): UserState => ({ ...state, loadingData: true });
/**
 * Leaves `loadComplete` as it was, because a finished switch doesn't prove that the user's data
 * has arrived.
 */
const endSwitch = (state: UserState): UserState => ({ ...state, loadingData: false });
/**
 * Data read from the services is complete too. This way, writes that were recorded after a sign-in are sent before the
 * next start.
 */
const completeData = (state: UserState): UserState => ({ ...state, loadingData: false, loadComplete: true });
const failData = (state: UserState, { error }: ErrorFields): UserState => ({ ...state, loadingData: false, error });

/**
 * `isParent` is derived anew from the whole list, so an empty list sets it to false, even if
 * loaded scouts had set it to true.
 */
const setUserRoleSuccess = (state: UserState, { roles }: ActionWith<{ roles: UserRole[] }>): UserState => ({
  ...state,
  roles,
  isParent: roles.some(({ isParentGuardian }) => isParentGuardian === true),
  fetchingRoles: false,
});

/**
 * `myScoutsRequested` becomes true after a failure or cancel as well. It means that an attempt has
 * ended, not that scouts arrived, and earlier `scouts` stay in place.
 */
const failScouts = (state: UserState, { error }: ErrorFields): UserState => ({
  ...state,
  loadingScouts: false,
  myScoutsRequested: true,
  errorScouts: error,
});

/**
 * Unlike the other failures, this one keeps what `errorCode` returns, not the error itself.
 */
const failPass = (state: UserState, { error }: ErrorFields): UserState => ({
  ...state,
  loadingPassbook: false,
  passbookError: errorCode(error),
});

export const userReducer = digestReducerObject<UserState>(
  {
    [types.SET_USER_PROGRAM_SUCCESS]: showContext,
    // The new context and the loading flag are set in one update, so no state shows the new
    // profile as already loaded. `endSwitch` lowers the flag on success and on cancel.
    [types.SWITCH_USER]: (state, action) => ({
      ...showContext(state, action),
      viewYouthAsLeader: action.viewYouthAsLeader,
      loadingData: true,
    }),
    [types.SWITCH_USER_SUCCESS]: endSwitch,
    [types.SWITCH_USER_CANCELED]: endSwitch,

    // The stored record replaces the whole slice, so that nothing of the previous user remains.
    [types.LOAD_USER_SUCCESS]: (_state, { user }) =>
      ({
        ...user,
        username: getUserName(user.username, user.profile?.firstName, user.profile?.lastName),
        masqueradeToken: user.token,
      }) as unknown as UserState,
    [types.LOAD_USER_DATA]: startLoading,
    [types.LOAD_USER_DATA_SUCCESS]: completeData,
    [types.LOAD_USER_DATA_FAILURE]: failData,
    [types.GET_USER_DATA]: startLoading,
    [types.GET_USER_DATA_SUCCESS]: completeData,
    [types.GET_USER_DATA_FAILURE]: failData,

    [types.LOAD_MY_SCOUTS]: (state) => ({ ...state, myScoutsRequested: false }),
    [types.LOAD_MY_SCOUTS_SUCCESS]: (state, { scouts }) => ({
      ...state,
      scouts,
      myScoutsRequested: true,
      isParent: scouts.length > 0,
    }),
    // Keeps no error, unlike the failed GET, which fills `errorScouts`.
    [types.LOAD_MY_SCOUTS_FAILURE]: (state) => ({ ...state, myScoutsRequested: true }),
    [types.GET_MY_SCOUTS]: (state) => ({ ...state, loadingScouts: true, myScoutsRequested: false, errorScouts: null }),
    [types.GET_MY_SCOUTS_SUCCESS]: (state, { scouts }) => ({
      ...state,
      loadingScouts: false,
      myScoutsRequested: true,
      scouts,
      isParent: scouts.length > 0,
    }),
    [types.GET_MY_SCOUTS_FAILURE]: failScouts,
    [types.GET_MY_SCOUTS_CANCELED]: failScouts,

    [types.LOAD_USER_ROLE_SUCCESS]: setUserRoleSuccess,
    // A canceled role read dispatches its own action instead of this one, so `fetchingRoles` is
    // not left raised by it.
    [types.GET_USER_ROLE]: (state) => ({ ...state, fetchingRoles: true }),
    // Only a successful fetch clears `roleTypesError`. Roles loaded from the device leave the last
    // fetch error visible.
    [types.GET_USER_ROLE_SUCCESS]: (state, action) => ({
      ...setUserRoleSuccess(state, action),
      roleTypesError: null,
    }),
    [types.GET_USER_ROLE_FAILURE]: (state, { error }) => ({
      ...state,
      roleTypesError: (error as { message?: string } | undefined)?.message,
      fetchingRoles: false,
    }),

    [types.GET_PASSBOOK_URL]: (state) => ({ ...state, loadingPassbook: true, passbookError: null }),
    [types.GET_PASSBOOK_URL_SUCCESS]: (state) => ({ ...state, loadingPassbook: false, passbookError: null }),
    [types.GET_PASSBOOK_URL_FAILURE]: failPass,
    [types.GET_PASSBOOK_URL_CANCELED]: failPass,
  },
  initialState,
);
