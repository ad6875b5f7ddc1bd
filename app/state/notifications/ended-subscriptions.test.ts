/*
 * Checks which ended subscriptions stay stored after a failed request, and that a returning user
 * waits for a request already on its way. The requests are mocked, so each test decides when and
 * how the service answers. Records outlive a single test, so each one finishes with a round that
 * empties the store.
 */
import { endSubscription } from 'app/api/notifications';
import { keepEnded, sendEnded, takeBackEnded } from './ended-subscriptions';

jest.mock('app/platform/key-value-store');
jest.mock('app/platform/credential-store', () => ({ credentialStore: { get: async () => 'a phrase' } }));
jest.mock('app/api/notifications', () => ({ endSubscription: jest.fn() }));
const end = jest.mocked(endSubscription);

const ended = (subscriberId: string) => ({
  url: 'https://services.test/subscription',
  deviceId: 'd',
  subscriberId,
  token: `t-${subscriberId}`,
});
/**
 * Without a status, this stands for a request that got no answer.
 */
const refusal = (status?: number) => ({ request: {}, response: { status } });

beforeEach(() => end.mockReset());

test.each([
  ['a missing network', undefined, true],
  ['an error of the service', 500, true],
  ['the refusal of an old token', 401, false],
])('after %s (%s) the subscription still waits: %s', async (_case, status, expected) => {
  await keepEnded(ended('101'));
  end.mockRejectedValueOnce(refusal(status));
  expect(await sendEnded()).toBe(expected);
  end.mockResolvedValue();
  expect(await sendEnded()).toBe(false);
  // A refused token removes the record in the first round, so the second has nothing to send. In
  // the other cases the record is sent twice.
  expect(end).toHaveBeenCalledTimes(expected ? 2 : 1);
});

test('keeps the subscription of a user who comes back, after a request already sent, and ends the others', async () => {
  const steps: string[] = [];
  let answer = (): void => undefined;
  end.mockImplementation(
    ({ subscriberId }) =>
      new Promise((resolve) => {
        steps.push(`send ${subscriberId}`);
        answer = () => {
          steps.push('answered');
          resolve();
        };
      }),
  );
  await keepEnded(ended('101'));
  const sending = sendEnded();
  // Waits until the request for 101 has left. Taken back any earlier, the record could be gone
  // before it was sent.
  while (steps.length === 0) await new Promise((resolve) => setTimeout(resolve));
  const back = takeBackEnded('101').then(() => steps.push('back'));
  await keepEnded(ended('102'));
  answer();
  await Promise.all([sending, back]);
  expect(steps).toEqual(['send 101', 'answered', 'back']);
  // Clears the recorded calls as well as the manual answers, so the next round shows only what it
  // sends itself.
  end.mockReset();
  await sendEnded();
  expect(end.mock.calls).toEqual([[ended('102')]]);
});
