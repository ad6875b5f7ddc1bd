/*
 * Defines the sign-in, session, PIN and masquerade actions: the type names that thunks dispatch
 * and, in one map, the fields that go with each name. Most actions are plain objects with their
 * fields beside `type`, built where they are dispatched. The masquerade group instead keeps its
 * data under `payload` and is built by creators made here. Those creators take their parameter
 * type from the map, so changing an entry there also changes what callers must pass.
 */
import type { ActionOf } from '../action-types';
import { toAction } from '../read-guard';
import type { ErrorFields, NoFields } from '../read-actions';
import type { AuthenticatedUser, PinMessage, StoredSession } from './types';

export const AUTHENTICATION_SUCCESS = 'AUTHENTICATION_SUCCESS';
export const AUTHENTICATION_FAILURE = 'AUTHENTICATION_FAILURE';
export const LOGIN_USER = 'LOGIN_USER';
export const LOGIN_USER_SUCCESS = 'LOGIN_USER_SUCCESS';
export const LOGIN_USER_FAILED = 'LOGIN_USER_FAILED';
export const LOGGED_USER_PROFILE_LOADED = 'LOGGED_USER_PROFILE_LOADED';
export const SIGN_IN_WITH_O_AUTH = 'SIGN_IN_WITH_O_AUTH';
export const SIGN_IN_WITH_O_AUTH_SUCCESS = 'SIGN_IN_WITH_O_AUTH_SUCCESS';
export const SIGN_IN_WITH_O_AUTH_FAILURE = 'SIGN_IN_WITH_O_AUTH_FAILURE';
export const LOAD_SESSION_SUCCESS = 'LOAD_SESSION_SUCCESS';
export const LOAD_SESSION_FAILURE = 'LOAD_SESSION_FAILURE';
export const UPDATE_SESSIONS = 'UPDATE_SESSIONS';
export const UPDATE_SESSION = 'UPDATE_SESSION';
export const REFRESH_SESSION = 'REFRESH_SESSION';
export const REFRESH_SESSION_SUCCESS = 'REFRESH_SESSION_SUCCESS';
/** The session stays unchanged, for example because the service couldn't be reached. */
export const REFRESH_SESSION_CANCELED = 'REFRESH_SESSION_CANCELED';
export const REFRESH_SESSION_FAILURE = 'REFRESH_SESSION_FAILURE';
export const MASQUERADE = 'MASQUERADE';
export const MASQUERADE_SUCCESS = 'MASQUERADE_SUCCESS';
export const MASQUERADE_FAILURE = 'MASQUERADE_FAILURE';
export const SET_PIN = 'SET_PIN';
export const SET_PIN_SUCCESS = 'SET_PIN_SUCCESS';
export const SET_PIN_FAILURE = 'SET_PIN_FAILURE';
export const VALIDATE_PIN = 'VALIDATE_PIN';
export const VALIDATE_PIN_SUCCESS = 'VALIDATE_PIN_SUCCESS';
export const VALIDATE_PIN_FAILURE = 'VALIDATE_PIN_FAILURE';
export const RESET_PIN = 'RESET_PIN';
export const RESET_PIN_SUCCESS = 'RESET_PIN_SUCCESS';
export const RESET_PIN_FAILURE = 'RESET_PIN_FAILURE';
export const SOFT_LOGOUT = 'SOFT_LOGOUT';
export const LOGOUT_USER_SUCCESS = 'LOGOUT_USER_SUCCESS';
export const CLEAR_STATE = 'CLEAR_STATE';
export const CLEAR_AUTH_ERROR = 'CLEAR_AUTH_ERROR';
export const DELETE_ACCOUNT = 'DELETE_ACCOUNT';
export const DELETE_ACCOUNT_SUCCESS = 'DELETE_ACCOUNT_SUCCESS';
export const DELETE_ACCOUNT_FAILURE = 'DELETE_ACCOUNT_FAILURE';
export const SET_FINGERPRINT = 'SET_FINGERPRINT';
export const SET_FINGERPRINT_SUCCESS = 'SET_FINGERPRINT_SUCCESS';
export const SET_FINGERPRINT_FAILURE = 'SET_FINGERPRINT_FAILURE';

/**
 * The types whose data sits under `payload`. The creator below looks up `payload` in the map for
 * each of them, so a name added here also needs an entry of that shape in `AuthenticationActions`,
 * or the code doesn't compile.
 */
type Masquerading =
  | 'MASQUERADE'
  | 'MASQUERADE_SUCCESS'
  | 'MASQUERADE_FAILURE'
  | 'MASQUERADE_CANCELLED'
  | 'MASQUERADE_RESET_ERROR'
  | 'UNDO_MASQUERADE_SUCCESS';

/** Returns an action creator that also has its `type`, so that handler tables can use it as a key. */
const payloadAction = <Type extends Masquerading>(type: Type) =>
  Object.assign((payload: AuthenticationActions[Type]['payload']) => ({ type, payload }) as ActionOf<Type>, { type });

/**
 * The member whose record is opened. `id` is used to fetch the profile right after the success
 * action, so that action has to be dispatched before the profile is requested.
 */
export interface MasqueradeUser {
  id: string;
  token: string;
  personGuid: string | null;
  memberId?: string | number;
  profile?: unknown;
  sessionRefreshDate: number;
}

/**
 * Followed by the success or the failure action. A failure after the success isn't reported with
 * `masqueradeFailure`: `actAs` then returns the user to their own record instead.
 */
export const masqueradeReq = payloadAction(MASQUERADE);
export const masqueradeSuccess = payloadAction(MASQUERADE_SUCCESS);
export const masqueradeFailure = payloadAction(MASQUERADE_FAILURE);
export const masqueradeCancelled = payloadAction('MASQUERADE_CANCELLED');
export const masqueradeResetError = payloadAction('MASQUERADE_RESET_ERROR');
/**
 * A creator, although it is spelled like the string constants above. Dispatch the result of
 * calling it, without an argument; the string itself is in its `type`.
 */
export const UNDO_MASQUERADE_SUCCESS = payloadAction('UNDO_MASQUERADE_SUCCESS');

/** Clears the signed-in user's part of the state. */
export const clearState = () => toAction(CLEAR_STATE);
/** Screens call this after they have shown the sign-in error. */
export const cleanAuthError = () => toAction(CLEAR_AUTH_ERROR);

/**
 * Carries the result of `explainRefusal`, whose `message` becomes `error` here. For example, a
 * failure with `noUserId: true` gives `error: { errorCode: 'noUserId' }` and `skipSentry: true`.
 */
interface Refusal extends ErrorFields {
  /** True for the user's own mistakes, which aren't reported to the developers. */
  skipSentry?: boolean;
}

/**
 * Types that carry no data. The map below takes them in through `Record`, so they need no entry of
 * their own there.
 */
type Silent =
  | 'LOGIN_USER'
  | 'SIGN_IN_WITH_O_AUTH'
  | 'SIGN_IN_WITH_O_AUTH_SUCCESS'
  | 'LOAD_SESSION_FAILURE'
  | 'SET_PIN'
  | 'SET_PIN_SUCCESS'
  | 'VALIDATE_PIN'
  | 'VALIDATE_PIN_SUCCESS'
  | 'RESET_PIN'
  | 'RESET_PIN_SUCCESS'
  | 'REFRESH_SESSION_CANCELED'
  | 'SOFT_LOGOUT'
  | 'CLEAR_STATE'
  | 'CLEAR_AUTH_ERROR'
  | 'DELETE_ACCOUNT';

export interface AuthenticationActions extends Record<Silent, NoFields> {
  AUTHENTICATION_SUCCESS: { user: AuthenticatedUser };
  /**
   * `block` comes from the PIN unlock. It is true if no stored session has the user's id;
   * otherwise it repeats the `block` of the failure.
   */
  AUTHENTICATION_FAILURE: Refusal & { block?: boolean };
  /**
   * The user's fields lie directly on the action. `loginLocal` spreads the user first and sets
   * `type` last, so that no field of the user can replace it.
   */
  LOGIN_USER_SUCCESS: AuthenticatedUser;
  /**
   * `error` is null when a local unlock finds that the session has ended. `getLoginErrorMessage`
   * would turn that null into 'unableToLogin'.
   */
  LOGIN_USER_FAILED: Refusal;
  LOGGED_USER_PROFILE_LOADED: { isAdult: boolean; isYouth: boolean };
  SIGN_IN_WITH_O_AUTH_FAILURE: Refusal;
  LOAD_SESSION_SUCCESS: { sessions: StoredSession[] };
  UPDATE_SESSIONS: { user: StoredSession; username?: string };
  UPDATE_SESSION: { idx: number; sessionData: StoredSession };
  REFRESH_SESSION: { refreshSessionPromise: Promise<unknown> };
  REFRESH_SESSION_SUCCESS: { sessionRefreshDate?: number; token: string; sessionToken?: string };
  REFRESH_SESSION_FAILURE: ErrorFields;
  /**
   * `masquerade` fills in an id that wasn't given with '', so an empty string also means that
   * there is none.
   */
  MASQUERADE: { payload: { userId?: string; memberId?: string } };
  MASQUERADE_SUCCESS: { payload: { user: MasqueradeUser; originalToken?: string } };
  MASQUERADE_FAILURE: { payload: ErrorFields };
  /**
   * Sent instead of the request when a member is chosen by member id and the user has no token of
   * their own. `meta` then holds the `targetType`.
   */
  MASQUERADE_CANCELLED: { payload: { meta: unknown } };
  MASQUERADE_RESET_ERROR: { payload: void };
  UNDO_MASQUERADE_SUCCESS: { payload: void };
  SET_PIN_FAILURE: { error: PinMessage };
  VALIDATE_PIN_FAILURE: { error: PinMessage; tries?: number };
  RESET_PIN_FAILURE: ErrorFields;
  LOGOUT_USER_SUCCESS: { userId?: string };
  DELETE_ACCOUNT_SUCCESS: { username: string };
  DELETE_ACCOUNT_FAILURE: ErrorFields;
}
