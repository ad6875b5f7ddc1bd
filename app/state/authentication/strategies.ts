import { getSessionValidationCode, signInWithPassword, signInWithProviderToken, type SessionRecord } from 'app/api/authentication';
import { StorageKey } from 'app/config/storage-keys';
import { hasIdentityChanged } from 'app/config/async-context';
import { biometrics } from 'app/platform/biometrics';
import { runExclusively } from 'app/platform/run-exclusively';
import { keychain } from 'app/services/keychain';
import { storage } from 'app/services/storage';
import { checkTries, resetPinTries, setPinTries } from './pin-tries';
import type { AuthenticatedUser, GrantType } from './types';

export const REMOTE = 'REMOTE';
export const O_AUTH = 'O_AUTH';
export const LOCAL = 'LOCAL';
export const PIN = 'PIN';

export interface Credentials {
  username?: string;
  password?: string;
  authenticationToken?: string;
  userId?: string;
  accessPin?: string;
  /** Called after the service has answered. If the user has left meanwhile, their data must not be stored on the device again. */
  isWanted?: () => boolean;
}

type Strategy = (credentials: Credentials) => Promise<AuthenticatedUser>;

/** Rejects with the service's answer instead of the HTTP client's error, because only the answer says why a sign-in was refused. */
const answerOf = <Answer>(request: Promise<Answer>): Promise<Answer> =>
  request.catch((error: { response?: unknown }) => {
    throw error?.response ?? error;
  });

const toUser = (id: string, username: string | undefined, body: SessionRecord): AuthenticatedUser => ({
  id,
  sessionId: id,
  username,
  personGuid: body.personGuid ? String(body.personGuid) : null,
  memberId: body.membership?.memberId ?? undefined,
  profile: body.profile,
  userProfile: body.userProfile,
  hasMasqueradeRole: body.hasMasqueradeRole,
  grantType: body.grantType as GrantType | undefined,
  token: body.token,
  masqueradeToken: body.token,
  sessionToken: body.sessionToken,
  sessionRefreshDate: Date.now(),
});

/** False once the user has logged out, in this tab or another: their data must not be stored again. */
const isKnownHere = async (userId: string): Promise<boolean> => {
  await storage.refresh(StorageKey.sessions.key);
  return (await storage.listIds(StorageKey.sessions.key)).includes(userId);
};

const storeSignIn = async (user: AuthenticatedUser, secret: string, credentials: Credentials): Promise<AuthenticatedUser> => {
  const isRenewal = credentials.isWanted !== undefined;
  const isWanted = credentials.isWanted ?? (() => !hasIdentityChanged());
  if (!isWanted()) throw { message: 'signedOut' };
  await keychain.set(StorageKey.userCredentials.key, user.id, secret, { mayStayInMemory: true });
  if (!isWanted()) {
    if (!(await isKnownHere(user.id))) await keychain.deleteItem(StorageKey.userCredentials.key, user.id);
    throw { message: 'signedOut' };
  }
  // The sign-in works without these two records, and the next one stores them again. Other tabs read the first, so it is awaited.
  await storage.saveSecure({ key: StorageKey.user.key, id: user.id, data: user, mayStayInMemory: true }).catch(() => undefined);
  // A renewal in the background doesn't unlock anything.
  if (!isRenewal) void resetPinTries(user.id).catch(() => undefined);
  return user;
};

const withPassword: Strategy = async (credentials) => {
  const { username = '', password = '' } = credentials;
  const body = await answerOf(signInWithPassword(username, password));
  const userId = body.account?.userId;
  if (userId === undefined || userId === null || userId === '') throw { noUserId: true };
  const user = toUser(String(userId), username, body);
  const memberId = user.memberId === undefined ? undefined : String(user.memberId);
  return storeSignIn({ ...user, memberId }, password, credentials);
};

const withProvider: Strategy = async (credentials) => {
  const { username, authenticationToken = '' } = credentials;
  const body = await answerOf(signInWithProviderToken(authenticationToken));
  const id = String(Number(body.account?.userId ?? 0));
  if (id === '0' || id === 'NaN') throw { noUserId: true };
  return storeSignIn(toUser(id, username, body), authenticationToken, credentials);
};

export const readUser = (userId: string) => storage.loadSecure<AuthenticatedUser>({ key: StorageKey.user.key, id: userId });

const withBiometrics: Strategy = async ({ userId = '' }) => {
  await biometrics.authenticate('Trevana App is Requesting your Fingerprint');
  await resetPinTries(userId);
  return readUser(userId);
};

const PIN_FAILURES: Readonly<Record<number, object>> = {
  1: { errorCode: 'invalidPin' },
  2: { errorCode: 'invalidPinOneMoreTry' },
  3: { errorCode: 'tooManyAttempts', block: true },
};
const MOST_TRIES = 3;

const comparePin: Strategy = async ({ userId = '', accessPin }) => {
  const tries = await checkTries(userId);
  if (tries >= MOST_TRIES) throw PIN_FAILURES[MOST_TRIES];
  try {
    const stored = await keychain.get(StorageKey.accessPin.key, userId);
    if (!stored || stored !== accessPin) throw new Error('wrong');
    await resetPinTries(userId);
    return await readUser(userId);
  } catch {
    await setPinTries(userId, tries + 1).catch(() => undefined);
    throw PIN_FAILURES[tries + 1];
  }
};

/** Runs one check at a time, so that quick attempts and other tabs can't share one count. */
const withPin: Strategy = (credentials) => runExclusively('accessPin', () => comparePin(credentials));

const strategies: Readonly<Record<string, Strategy>> = {
  [REMOTE]: withPassword,
  [O_AUTH]: withProvider,
  [LOCAL]: withBiometrics,
  [PIN]: withPin,
};

/** The ways in which users can authenticate. */
export const authStrategies = {
  authenticate: async (strategy: string, credentials: Credentials = {}): Promise<AuthenticatedUser> => {
    const run = Object.hasOwn(strategies, strategy) ? strategies[strategy] : undefined;
    if (!run) throw { message: 'No Strategy Defined', code: 500 };
    return run(credentials);
  },
  getSessionValidationCode,
};
