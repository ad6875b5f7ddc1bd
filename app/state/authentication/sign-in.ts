/*
 * Signs a user in, by password or through Google or Apple, and fills the store with their data.
 * The provider path first obtains an identity, then hands it to the same login as the password
 * path. That login authenticates, polls the state until a token appears, and loads the profile
 * before the settings and the rest of the data. The last step stores the session on the device and
 * reports success, and login starts it without waiting for it. Failures before that step are
 * dispatched as actions.
 */
import { exitContext } from 'app/config/async-context';
import { addBreadcrumb, setUserContext } from 'app/services/error-reporting';
import { loggedUserProfileLoaded } from '../profiles/actions';
import { loadUserSettings } from '../settings/thunks';
import type { AppThunk, RootState } from '../types';
import { getUserData } from '../user/thunks';
import { getUserLoaded } from '../users-loaded/thunks';
import { chooseUser } from '../identities';
import {
  LOGIN_USER,
  LOGIN_USER_FAILED,
  LOGIN_USER_SUCCESS,
  SIGN_IN_WITH_O_AUTH,
  SIGN_IN_WITH_O_AUTH_FAILURE,
  UPDATE_SESSIONS,
} from './actions';
import { authenticateOAuth, authenticateRemote } from './authenticate';
import { fetchOwnProfile, type OwnProfile } from './own-profile';
import { signInWithApple, signInWithGoogle, type ProviderIdentity } from './provider-sign-in';
import { loadSession, saveSession, updateSession } from './stored-sessions';
import type { AuthenticatedUser, StoredSession } from './types';

export interface SignInInput {
  username?: string;
  password?: string;
  authenticationToken?: string;
  email?: string;
}

const TOKEN_CHECK_EVERY = 500;
const TOKEN_CHECKS = 5;

/**
 * Polls instead of subscribing. The first look comes after 500 ms and the fifth, at about 2.5 s,
 * is the last: 5 < 5 is false, so the timer stops and the promise rejects if the token is still
 * absent.
 */
const waitForToken = (getState: () => RootState): Promise<void> =>
  new Promise((resolve, reject) => {
    let checks = 0;
    const timer = setInterval(() => {
      checks += 1;
      const isSet = Boolean(getState().user.token);
      if (!isSet && checks < TOKEN_CHECKS) return;
      clearInterval(timer);
      if (isSet) resolve();
      else reject(new Error('User token is not set yet'));
    }, TOKEN_CHECK_EVERY);
  });

/**
 * Names and gender come from the authentication answer and may be undefined; the age flags,
 * programmes and images come from the profile fetched afterwards.
 */
const toSession = ({ id, grantType, profile }: AuthenticatedUser, person: OwnProfile): StoredSession => ({
  id,
  grantType,
  firstName: profile?.firstName,
  lastName: profile?.lastName,
  gender: profile?.gender,
  isAdult: person.isAdult,
  isYouth: person.isYouth,
  programs: person.programs,
  imagePath: person.profile.imagePath,
  imageLargePath: person.profile.imageLargePath,
  imageSmallPath: person.profile.imageSmallPath,
});

/** Adds the user to those who can return without a password. */
const rememberUser =
  (user: AuthenticatedUser, session: StoredSession, username?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A failed read counts as unknown, so the session is then saved as new, with a fresh
    // firstLoginDate. An update does not set that date.
    const isKnown = await loadSession(user.id).then(Boolean, () => false);
    const written = isKnown ? updateSession(session, username) : saveSession(session, username);
    // Not awaited, and its failure is swallowed, so a failed write does not stop the sign-in from
    // succeeding.
    void written.catch(() => undefined);
    // The list of users belongs to the device, even if someone else is signed in by now.
    exitContext(() => dispatch({ type: UPDATE_SESSIONS, user: session, username }));
    // The session may have been renewed since the sign-in.
    const { token, sessionRefreshDate } = getState().user;
    // The token and its date replace those in user only as a pair; if either is missing from the
    // state, both stay as user has them. type comes last so that no field of user can override it.
    dispatch({ ...user, ...(token && sessionRefreshDate ? { token, sessionRefreshDate } : {}), type: LOGIN_USER_SUCCESS });
    addBreadcrumb('AUTH', isKnown ? 'User session updated' : 'New user session created');
  };

/**
 * Signs in with a password or a provider's token. Never rejects, and resolves before the sign-in has ended. Watch
 * `user.logging` to know when it ends.
 */
export const login =
  ({ authenticationToken, username, password = '', email }: SignInInput): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(chooseUser());
    dispatch({ type: LOGIN_USER });
    try {
      const name = username || email;
      setUserContext({ username: authenticationToken ? email : username });
      const user = await dispatch(
        authenticationToken ? authenticateOAuth(authenticationToken, email) : authenticateRemote(username ?? '', password),
      );
      addBreadcrumb('AUTH', 'User authentication successful. Waiting for user token.');
      setUserContext({ username: name, id: user.id });
      // A timeout here lands in the catch below, before any profile or settings are requested.
      await waitForToken(getState);
      addBreadcrumb('AUTH', 'User token is set.');
      const profile = await dispatch(fetchOwnProfile(user.id));
      dispatch(loggedUserProfileLoaded(profile));
      // Load the settings first, because they contain the default scout and programme for the data load.
      await Promise.all([dispatch(loadUserSettings(user.id)), dispatch(getUserLoaded())]);
      await dispatch(getUserData());
      void dispatch(rememberUser(user, toSession(user, profile), name));
    } catch (failure) {
      // Errors without a skipSentry field, such as the token timeout, count as false.
      const { message, skipSentry = false } = failure as { message?: unknown; skipSentry?: boolean };
      dispatch({ type: LOGIN_USER_FAILED, error: message, skipSentry });
    }
  };

const providers: Readonly<Record<string, () => Promise<ProviderIdentity>>> = {
  google: signInWithGoogle,
  apple: signInWithApple,
};

export const signInWithOAuth =
  (serviceName: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(chooseUser());
    dispatch({ type: SIGN_IN_WITH_O_AUTH });
    let identity: ProviderIdentity;
    try {
      // Looks at own keys only: a name like 'toString' would otherwise find an inherited function
      // instead of ending as invalidServiceName.
      const signIn = Object.hasOwn(providers, serviceName) ? providers[serviceName] : undefined;
      if (!signIn) throw { message: 'invalidServiceName' };
      identity = await signIn();
      // login chooses its branch by whether the token is truthy, so an empty one would be taken
      // for a password sign-in.
      if (!identity.authenticationToken) throw { errorCode: 'defaultError' };
    } catch (failure) {
      const error = { ...(failure as object), skipSentry: true };
      dispatch({ type: SIGN_IN_WITH_O_AUTH_FAILURE, error, skipSentry: true });
      return;
    }
    // From here on, failures arrive as LOGIN_USER_FAILED, not as SIGN_IN_WITH_O_AUTH_FAILURE.
    await dispatch(login(identity));
  };
