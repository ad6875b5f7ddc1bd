import { signInWithPassword } from 'app/api/authentication';
import { endSubscription } from 'app/api/notifications';
import { StorageKey } from 'app/config/storage-keys';
import { keychain } from 'app/services/keychain';
import { storage } from 'app/services/storage';
import { keepEnded, sendEnded } from './ended-subscriptions';
import { readLastSession } from './last-session';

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
jest.mock('app/api/notifications', () => ({ endSubscription: jest.fn() }));

const user = { key: StorageKey.user.key, id: '1' };
/** What happens between the log-out and the service's answer. */
const remove = () => Promise.all([keychain.deleteItem(StorageKey.userCredentials.key, '1'), storage.removeRecord(user)]);
const signInAgain = () => storage.saveSecure({ ...user, data: { token: 'newest' } });

const finishRenewal = async (session: { token: string }) => {
  session.token = 'awaited';
  await remove();
};

test.each([
  ['ends with a new one', 'password-portal', remove, ['replaced', 'renewed']],
  ['ends with that of a renewal, whose session must go on', 'password-portal', finishRenewal, ['replaced', 'awaited']],
  ['stays if the user is back', 'password-portal', signInAgain, ['replaced']],
  ['stays without a password', 'credentials-google-header', remove, ['replaced']],
])('a subscription whose token a sign-in elsewhere has replaced %s', async (_case, grantType, meanwhile, tokens) => {
  jest.mocked(signInWithPassword).mockReset().mockResolvedValue({ token: 'renewed' });
  jest
    .mocked(endSubscription)
    .mockReset()
    .mockRejectedValueOnce({ request: {}, response: { status: 401 } });
  await storage.saveSecure({ ...user, data: { username: 'robin', grantType, token: 'replaced' } });
  await keychain.set(StorageKey.userCredentials.key, '1', 'a secret');
  const session = { token: 'older' };
  const { token, getNewToken } = await readLastSession('1', () => ({ user: session }) as never);
  await keepEnded({ url: 'https://services.test/subscription', deviceId: 'd', subscriberId: '1', token });
  await meanwhile(session);
  expect(await sendEnded(getNewToken)).toBe(false);
  expect(jest.mocked(endSubscription).mock.calls.map((call) => call[0].token)).toEqual(tokens);
  expect(jest.mocked(signInWithPassword).mock.calls).toEqual(tokens.includes('renewed') ? [['robin', 'a secret']] : []);
});
