/*
 * Checks with which token a subscription is ended after its owner has logged out, when a sign-in
 * elsewhere has made the stored token useless. Only the platform's stores and two API calls are
 * mocked, so the session is really saved, read and removed. Each case first stores a user and a
 * password, then reads the last session, and only then plays what happens during the log-out. The
 * tokens passed to endSubscription, in order, are the result.
 */
import { signInWithPassword } from 'app/api/authentication';
import { endSubscription } from 'app/api/notifications';
import { bindContext, hasIdentityChanged, startIdentity } from 'app/config/async-context';
import { StorageKey } from 'app/config/storage-keys';
import { keychain } from 'app/services/keychain';
import { storage } from 'app/services/storage';
import { keepEnded, sendEnded } from './ended-subscriptions';
import { readLastSession } from './last-session';
import { endSubscriptions } from './subscriptions';

/**
 * Jest moves the mock factories above the imports and lets them refer to outer variables only if
 * the name starts with mock. The map is read inside the methods, not when the factory runs.
 */
const mockSecrets = new Map([['storagePassPhrase', 'a phrase']]);
jest.mock('app/platform/key-value-store');
jest.mock('app/platform/credential-store', () => ({
  credentialStore: {
    get: async (name: string) => mockSecrets.get(name) ?? null,
    set: async (name: string, value: string) => void mockSecrets.set(name, value),
    remove: async (name: string) => void mockSecrets.delete(name),
  },
}));
jest.mock('app/api/authentication', () => ({ signInWithPassword: jest.fn() }));
jest.mock('app/api/notifications', () => ({ ...jest.requireActual('app/api/notifications'), endSubscription: jest.fn() }));

const user = { key: StorageKey.user.key, id: '1' };
/** What happens between the log-out and the service's answer. */
const remove = () => Promise.all([keychain.deleteItem(StorageKey.userCredentials.key, '1'), storage.removeRecord(user)]);
/**
 * The token differs from the 'replaced' that was read at the log-out, which is how getNewToken
 * notices that the user is back.
 */
const signInAgain = () => storage.saveSecure({ ...user, data: { token: 'newest' } });

/**
 * Changes the very object that getState returns, so the new token is visible when getNewToken
 * looks at the state again. An empty one stands for a renewal that failed.
 */
const endRenewal = (token: string) => async (session: { token: string }) => {
  session.token = token;
  await remove();
};

/** A sign-in elsewhere has replaced the token. */
const replaceToken = async (grantType: string) => {
  // The resets clear the calls of the case before, since the tests compare complete lists of
  // calls. The first attempt to end a subscription gets a 401, and later ones succeed.
  jest.mocked(signInWithPassword).mockReset().mockResolvedValue({ token: 'renewed' });
  jest
    .mocked(endSubscription)
    .mockReset()
    .mockRejectedValueOnce({ request: {}, response: { status: 401 } });
  await storage.saveSecure({ ...user, data: { username: 'robin', grantType, token: 'replaced' } });
  await keychain.set(StorageKey.userCredentials.key, '1', 'a secret');
};
const tokensSent = () => jest.mocked(endSubscription).mock.calls.map((call) => call[0].token);

test.each([
  ['ends with a new one', 'password-portal', remove, ['replaced', 'renewed']],
  ['ends with that of a renewal, whose session must go on', 'password-portal', endRenewal('awaited'), ['replaced', 'awaited']],
  ['ends with a new one if a renewal has failed', 'password-portal', endRenewal(''), ['replaced', 'renewed']],
  ['stays if the user is back', 'password-portal', signInAgain, ['replaced']],
  ['stays without a password', 'credentials-google-header', remove, ['replaced']],
])('a subscription whose token a sign-in elsewhere has replaced %s', async (_case, grantType, meanwhile, tokens) => {
  await replaceToken(grantType);
  const session = { token: 'older' };
  // This has to run before the log-out below removes the password. The state still holds 'older',
  // but the token returned is the stored 'replaced', so that is the one sent first.
  const { token, getNewToken } = await readLastSession('1', () => ({ user: session }) as never);
  await keepEnded({ url: 'https://services.test/subscription', deviceId: 'd', subscriberId: '1', token });
  await meanwhile(session);
  expect(await sendEnded(getNewToken)).toBe(false);
  expect(tokensSent()).toEqual(tokens);
  expect(jest.mocked(signInWithPassword).mock.calls).toEqual(tokens.includes('renewed') ? [['robin', 'a secret']] : []);
});

test("a subscription never ends with the next user's session, although its owner had left before the log-out", async () => {
  await replaceToken('password-portal');
  const left = { user: { id: '1', token: 'replaced' } };
  const next = { user: { id: '2', token: 'of the next user' } };
  const getState = () => (hasIdentityChanged() ? left : next);
  // Bound before startIdentity, so the log-out runs in the context that has been left. There
  // getState gives user 1, and elsewhere the next user.
  const logOut = bindContext(() => endSubscriptions()(jest.fn(), getState as never, undefined));
  startIdentity(left);
  await logOut();
  await sendEnded();
  // The second token comes from signing in with the first user's own password. 'of the next user'
  // must not appear here.
  expect(tokensSent()).toEqual(['replaced', 'renewed']);
});
