/*
 * Computes the next root state for sign-in, sign-out, session renewal, acting as a member and the
 * access PIN. A handler takes the whole tree and the action's fields and returns a new tree, so
 * that one action can change the user, the settings and the session list in a single step. The
 * small setters copy a slice and lay the new fields over it, and the slices they don't touch keep
 * their identity. The thunks of the session renewal depend on the flags, dates and tokens written
 * here to decide whether a renewal is running and whether its result is still wanted.
 */
import { getOwnId } from 'app/utils/own-session';
import { NO_REPLAY } from '../app/reducer';
import type { HandlerTable } from '../reducer-tables';
import { settingInitial } from '../settings/reducer';
import type { UserSettings } from '../settings/types';
import type { RootState } from '../types';
import { initialState as userInitial } from '../user/reducer';
import type { UserState } from '../user/types';
import * as types from './actions';
import type { PinMessage, SecurityState } from './types';
import { getUserName } from './user-name';

/**
 * A field that is passed as `undefined` still overwrites the old value, which is how a missing
 * `personGuid` clears the previous person's.
 */
const setUser = (tree: RootState, fields: Partial<UserState>): RootState => ({
  ...tree,
  user: { ...tree.user, ...fields },
});

/**
 * Replaces the user's settings as a whole instead of merging them. Callers that change one setting
 * have to spread the current ones first, as LOGIN_USER does.
 */
const setUserSettings = (tree: RootState, user: UserSettings): RootState => ({
  ...tree,
  settings: { ...tree.settings, user },
});

/**
 * Also works while the slice doesn't exist yet, because spreading `undefined` adds nothing.
 */
const setSecurity = (tree: RootState, fields: SecurityState): RootState => ({
  ...tree,
  security: { ...tree.security, ...fields },
});

/**
 * Removes one person's data, so that it is never shown as the next person's. Only the slices listed here stay, so that
 * slices added later are removed too. The reducers restore their initial values.
 */
const withoutRecords = ({ app, device, nativeNav, security, sessions, settings }: RootState): RootState =>
  ({
    app,
    device,
    nativeNav,
    // Switching users doesn't give anyone more attempts.
    security: { tries: security?.tries },
    sessions,
    settings,
    scoutLogs: {},
  }) as RootState;

const withoutError = { error: null };

/** The user's own children and roles, which the member whom they act as doesn't have. */
const { scouts, roles, isParent, viewYouthAsLeader } = userInitial;
/**
 * Taken from the reducer's initial state, so that a member starts with the same values as a user
 * whose data hasn't loaded.
 */
const NO_CONNECTIONS = { scouts, roles, isParent, viewYouthAsLeader };

/** Handlers of the sign-in and sign-out actions, which write several top-level keys at once. */
export const authRootHandlers: HandlerTable<RootState> = {
  // The ids are compared as strings, so 1 and '1' are the same user. For that user, fields not set
  // below survive. For anybody else only `logging` and `error` do, so that a sign-in in progress
  // isn't shown as finished.
  [types.AUTHENTICATION_SUCCESS]: (tree, { user }) => {
    // Another user's data in this slice, such as their programme or children, must not pass to this user.
    const before = String(tree.user.id) === user.id ? tree.user : { ...userInitial, logging: tree.user.logging, error: tree.user.error };
    // `token` and `masqueradeToken` start out equal. Acting as a member later replaces only
    // `token`, and the other one goes on holding the user's own.
    return {
      ...tree,
      // Users whose session had ended sign in again without a sign-out, and still have to read about their failed saves.
      app: getOwnId(tree.user) === user.id ? tree.app : { ...tree.app, ...NO_REPLAY },
      user: {
        ...before,
        id: user.id,
        token: user.token,
        sessionId: user.sessionId,
        personGuid: user.personGuid ?? undefined,
        memberId: user.memberId,
        userProfile: user.userProfile,
        sessionToken: user.sessionToken,
        hasMasqueradeRole: user.hasMasqueradeRole,
        sessionRefreshDate: user.sessionRefreshDate,
        grantType: user.grantType,
        masqueradeToken: user.token,
        username: getUserName(user.username, user.profile?.firstName, user.profile?.lastName),
        isAuthenticated: true,
        refreshingSession: false,
        refreshSessionPromise: null,
      },
    };
  },
  [types.AUTHENTICATION_FAILURE]: (tree) => setUser(tree, { isAuthenticated: false }),

  [types.LOGIN_USER]: (tree) =>
    setUser(setUserSettings(tree, { ...tree.settings.user, isOfflineModeEnabled: false }), {
      ...withoutError,
      logging: true,
    }),
  // Leaves `isAuthenticated` alone, which AUTHENTICATION_SUCCESS sets.
  [types.LOGIN_USER_SUCCESS]: (tree, user) =>
    setUser(tree, {
      id: user.id,
      token: user.token,
      username: getUserName(user.username, user.profile?.firstName, user.profile?.lastName),
      memberId: user.memberId,
      sessionId: user.sessionId,
      hasMasqueradeRole: user.hasMasqueradeRole,
      sessionRefreshDate: user.sessionRefreshDate,
      grantType: user.grantType,
      masqueradeToken: user.token,
      masqueradeSessionToken: user.sessionToken,
      logging: false,
      ...withoutError,
    }),
  [types.LOGIN_USER_FAILED]: (tree, { error }) => setUser(tree, { error, logging: false, token: null }),
  [types.LOGGED_USER_PROFILE_LOADED]: (tree, { isAdult, isYouth }) => setUser(tree, { isAdult, isYouth }),

  [types.SIGN_IN_WITH_O_AUTH]: (tree) => setUser(tree, { logging: true }),
  [types.SIGN_IN_WITH_O_AUTH_SUCCESS]: (tree) => setUser(tree, { logging: false }),
  [types.SIGN_IN_WITH_O_AUTH_FAILURE]: (tree, { error }) => setUser(tree, { error, logging: false }),

  [types.LOAD_SESSION_SUCCESS]: (tree, { sessions }) => ({ ...tree, sessions }),
  [types.LOAD_SESSION_FAILURE]: (tree) => ({ ...tree, sessions: [] }),
  // Updates a known session in place and appends a new one. With the ids 1 and 12 in the list, an
  // update for 12 keeps its position and the fields that the update lacks, while one for 3 becomes
  // the third entry.
  [types.UPDATE_SESSIONS]: (tree, { user, username }) => {
    const sessions = tree.sessions ?? [];
    const session = { ...user, username: getUserName(username, user.firstName, user.lastName) };
    const isKnown = sessions.some(({ id }) => id === user.id);
    return {
      ...tree,
      sessions: isKnown ? sessions.map((one) => (one.id === user.id ? { ...one, ...session } : one)) : [...sessions, session],
    };
  },
  // Replaces the whole entry at the position, without merging. An `idx` outside the list changes
  // nothing.
  [types.UPDATE_SESSION]: (tree, { idx, sessionData }) => ({
    ...tree,
    sessions: (tree.sessions ?? []).map((session, position) => (position === idx ? sessionData : session)),
  }),

  [types.REFRESH_SESSION]: (tree, { refreshSessionPromise }) =>
    setUser(tree, { refreshSessionPromise, refreshingSession: true, ...withoutError }),
  // A missing date counts as now. The changed date also makes any renewal that began with the old
  // one unwanted, because `isWanted` compares it.
  [types.REFRESH_SESSION_SUCCESS]: (tree, { sessionRefreshDate, token, sessionToken }) =>
    setUser(tree, {
      // Requests that are still running for the member must not be sent in the user's own name.
      token: tree.user.masquerade ? tree.user.token : token,
      masqueradeToken: token,
      sessionToken,
      sessionRefreshDate: sessionRefreshDate || Date.now(),
      refreshingSession: false,
      refreshSessionPromise: null,
      ...withoutError,
    }),
  // The token and its date stay as they were, so the next request checks the session again.
  [types.REFRESH_SESSION_CANCELED]: (tree) => setUser(tree, { refreshingSession: false, refreshSessionPromise: null }),
  [types.REFRESH_SESSION_FAILURE]: (tree, { error }) =>
    setUser(tree, {
      token: null,
      sessionToken: null,
      error,
      refreshingSession: false,
      refreshSessionPromise: null,
    }),

  // While `masqueradeLoading` is set, `leaveMember` ignores a renewed session, which would
  // otherwise interrupt the switch to the next member.
  [types.masqueradeReq.type]: (tree) => ({
    ...setUser(tree, { masqueradeLoading: true, masqueradeError: null }),
    nativeNav: { ...tree.nativeNav, subRoute: undefined },
  }),
  // `withoutRecords` drops the user slice too, so it is put back before the member's fields go
  // over it. That keeps the user's own `masqueradeToken`, `sessionId` and refresh date.
  [types.masqueradeSuccess.type]: (tree, { payload }) =>
    setUser(
      { ...withoutRecords(tree), user: tree.user },
      {
        id: payload.user.id,
        selectedProfile: payload.user.id,
        token: payload.user.token,
        personGuid: payload.user.personGuid ?? undefined,
        masquerade: true,
        masqueradeLoading: false,
        ...NO_CONNECTIONS,
      },
    ),
  [types.masqueradeFailure.type]: (tree, { payload }) => setUser(tree, { masqueradeLoading: false, masqueradeError: payload.error }),
  [types.masqueradeResetError.type]: (tree) => setUser(tree, { masqueradeLoading: false, masqueradeError: null }),
  // Copies the current `token`, so the user's own one must be back in place before this action.
  // Otherwise both fields would hold the member's.
  [types.UNDO_MASQUERADE_SUCCESS.type]: (tree) => setUser(tree, { masqueradeToken: tree.user.token, masquerade: false }),

  [types.SET_PIN]: (tree) => setSecurity(tree, { loading: true, setError: null, validPin: false }),
  [types.SET_PIN_SUCCESS]: (tree) => setSecurity(tree, { loading: false, setError: null }),
  [types.SET_PIN_FAILURE]: (tree, { error }) => setSecurity(tree, { setError: error, loading: false }),
  // Nothing is unlocked until the PIN has been compared.
  [types.VALIDATE_PIN]: (tree) => setSecurity(tree, { loading: true, validPin: false, validateError: null }),
  // Going back to 0 means that only wrong PINs in a row add up.
  [types.VALIDATE_PIN_SUCCESS]: (tree) => setSecurity(tree, { tries: 0, loading: false, validPin: true, validateError: null }),
  // The count comes with the action and isn't increased here.
  [types.VALIDATE_PIN_FAILURE]: (tree, { error, tries }) =>
    setSecurity(tree, { tries, loading: false, validPin: false, validateError: error }),
  [types.RESET_PIN]: (tree) => setSecurity(tree, { loading: true, validPin: false, resetError: null }),
  [types.RESET_PIN_SUCCESS]: (tree) => setSecurity(tree, { loading: false, resetError: null }),
  [types.RESET_PIN_FAILURE]: (tree, { error }) => setSecurity(tree, { resetError: error as PinMessage, loading: false }),

  // Only the state forgets who the user is. As `id` is null, the next AUTHENTICATION_SUCCESS
  // matches nobody and starts from the initial user, even for the same person.
  [types.SOFT_LOGOUT]: (tree) => setUser(setUserSettings(tree, settingInitial.user), { id: null, logout: true, firstTime: true }),
  // The action may name the user who left. Without a `userId`, the user in the tree is taken, and
  // it is read before `id` is cleared.
  [types.LOGOUT_USER_SUCCESS]: (tree, { userId = getOwnId(tree.user) }) => ({
    ...setUser(tree, { id: null, username: null, firstTime: true }),
    settings: { ...tree.settings, user: settingInitial.user, guestAccount: false } as RootState['settings'],
    sessions: (tree.sessions ?? []).filter(({ id }) => String(id) !== userId),
  }),
  // The session list and the number of PIN attempts outlive this action, but the user's settings
  // don't.
  [types.CLEAR_STATE]: (tree) => setUserSettings(withoutRecords(tree), settingInitial.user),
  [types.CLEAR_AUTH_ERROR]: (tree) => setUser(tree, withoutError),
};
