import * as api from 'app/api/notifications';
import { startIdentity } from 'app/config/async-context';
import { setSessionCheck } from 'app/services/session-check';
import type { AppThunk } from '../types';
import { keepEnded, sendEnded } from './ended-subscriptions';
import { notificationsReducer } from './reducer';
import { NotificationService } from './notification-service';
import { loadSubscriptions } from './stored-notifications';
import { endSubscriptions, subscribe, validateSubscriptions } from './subscriptions';
import type { NotificationsState, SubscriptionMap, Topic } from './types';

jest.mock('app/api/notifications', () => ({
  PLATFORM: 'trevana',
  subscribe: jest.fn(),
  unsubscribe: jest.fn(),
  getSubscriptions: jest.fn(),
  toEndedSubscription: (...fields: unknown[]) => fields,
}));
jest.mock('./stored-notifications', () => ({
  keepSubscriptions: jest.fn(),
  keepUnsubscribed: jest.fn(),
  loadSubscriptions: jest.fn(),
  forgetSubscriptions: async () => undefined,
}));
jest.mock('./ended-subscriptions', () => ({ keepEnded: jest.fn(), sendEnded: jest.fn(), takeBackEnded: async () => undefined }));
jest.mock('../settings/thunks', () => ({ updateUserSettings: (settings: object) => ({ type: 'SETTINGS', settings }) }));
const calls = jest.mocked(api);
const storedMap = jest.mocked(loadSubscriptions);
const both: Topic[] = ['advancements', 'settings'];

const device = (user: object, phone: { token: string | null; isOn?: boolean } = { token: 'push-1' }) => {
  let notifications: NotificationsState = {};
  const sent: { type: string; settings?: object }[] = [];
  const getState = () => ({
    user: { id: '100', ...user },
    device: { token: phone.token },
    settings: { user: { apiType: 'prod', isPushNotificationsEnabled: phone.isOn ?? true } },
    notifications,
  });
  const dispatch = (action: unknown): unknown => {
    if (typeof action === 'function') return (action as AppThunk<unknown>)(dispatch as never, getState as never, undefined);
    sent.push(action as { type: string });
    notifications = notificationsReducer(notifications, action as { type: string });
    return action;
  };
  return { dispatch, getState, sent };
};

beforeEach(() => jest.resetAllMocks());

test.each<[string, object, SubscriptionMap, object]>([
  ['an adult hears of the scouts only', { isAdult: true, scouts: ['201', '202'] }, {}, { 201: both, 202: both }],
  ['an adult without scouts hears of himself', { isAdult: true, scouts: [] }, {}, { 100: both }],
  ['a choice is sent as it is', { isAdult: true, scouts: ['201', '202'] }, { 201: ['settings'] }, { 201: ['settings'] }],
])('%s', async (_name, user, choice, expected) => {
  const { dispatch, getState } = device(user);
  await dispatch(subscribe(choice));
  expect(calls.subscribe).toHaveBeenCalledWith(expect.objectContaining({ subscriberId: '100', subscription: expected }));
  expect(getState().notifications).toMatchObject({ subscriptions: expected, saved: true, saving: false });
});

test('the check accepts what is stored, else asks the service, else subscribes, else switches off', async () => {
  const fails = () => Promise.reject({ message: 'no' });
  const { dispatch, sent } = device({});
  storedMap.mockResolvedValueOnce({}).mockImplementation(fails);
  await dispatch(validateSubscriptions());
  expect(calls.getSubscriptions).not.toHaveBeenCalled();
  calls.getSubscriptions.mockImplementation(fails);
  await dispatch(validateSubscriptions());
  expect(calls.subscribe).toHaveBeenCalledTimes(1);
  expect(sent.at(-1)?.type).toBe('SUBSCRIBE_USERS_SUCCESS');
  calls.subscribe.mockImplementation(fails);
  await dispatch(validateSubscriptions());
  expect(sent.at(-1)?.settings).toEqual({ isPushNotificationsEnabled: false });
});

test('a device that the service knows without topics subscribes again', async () => {
  storedMap.mockRejectedValue({ message: 'no' });
  calls.getSubscriptions.mockResolvedValue({});
  await device({}).dispatch(validateSubscriptions());
  expect(calls.subscribe).toHaveBeenCalledTimes(1);
});

test('a push token that arrives late leaves the setting on', async () => {
  const phone: { token: string | null } = { token: null };
  storedMap.mockRejectedValue({ message: 'no' });
  calls.getSubscriptions.mockResolvedValue({});
  NotificationService.registration = new Promise((resolve) => {
    setTimeout(() => {
      phone.token = 'push-2';
      resolve();
    });
  });
  const { dispatch, sent } = device({}, phone);
  await dispatch(validateSubscriptions());
  expect(calls.subscribe).toHaveBeenCalledWith(expect.objectContaining({ token: 'push-2' }));
  expect(sent.at(-1)?.type).toBe('SUBSCRIBE_USERS_SUCCESS');
});

test('a user who switches notifications off while the service is slow is not subscribed', async () => {
  const phone = { token: 'push-1', isOn: true };
  storedMap.mockRejectedValue({ message: 'no' });
  calls.getSubscriptions.mockImplementation(async () => {
    phone.isOn = false;
    return {};
  });
  await device({}, phone).dispatch(validateSubscriptions());
  expect(calls.subscribe).not.toHaveBeenCalled();
});

test.each<[string, SubscriptionMap | undefined, number]>([
  ['still has its subscription', { 100: ['settings'] }, 1],
  ['has not heard from the service', undefined, 1],
  ['has unsubscribed', {}, 0],
])('with notifications off, a start of a device that %s unsubscribes as needed', async (_name, stored, times) => {
  storedMap.mockImplementation(async () => stored ?? Promise.reject({ message: 'no' }));
  await device({}, { token: 'push-1', isOn: false }).dispatch(validateSubscriptions());
  await new Promise((resolve) => setTimeout(resolve));
  expect(calls.unsubscribe).toHaveBeenCalledTimes(times);
});

test('a subscription from before the scouts were known gives way to theirs', async () => {
  storedMap.mockResolvedValue({ 100: both });
  const parent = { isAdult: true, scouts: ['201'] };
  await device(parent).dispatch(validateSubscriptions());
  expect(calls.subscribe).toHaveBeenCalledWith(expect.objectContaining({ subscription: { 201: both }, remove: ['100'] }));
  storedMap.mockRejectedValue({ message: 'no' });
  calls.getSubscriptions.mockRejectedValue({ message: 'no' });
  await device({ isAdult: true }).dispatch(validateSubscriptions());
  expect(calls.subscribe).toHaveBeenCalledTimes(1);
});

test('without a push token nothing is asked, and the reason is kept', async () => {
  const { dispatch, getState } = device({}, { token: null });
  await expect(dispatch(subscribe())).rejects.toEqual({ message: 'missingToken' });
  expect(calls.subscribe).not.toHaveBeenCalled();
  expect(getState().notifications).toMatchObject({ error: 'missingToken', subscriptions: {} });
});

test('who acts as another member ends his own subscription, with his own token', async () => {
  const own = { id: '202', sessionId: '100', masquerade: true, token: 'of-202', masqueradeToken: 'own' };
  await device(own).dispatch(endSubscriptions());
  expect(keepEnded).toHaveBeenCalledWith([null, '100', 'own']);
});

test.each([
  ['ends with the renewed one', false, ['replaced', 'replaced', 'renewed']],
  ['stays when the renewal comes too late: he may be back', true, ['replaced', 'replaced']],
])('at log-out a subscription whose token was replaced %s', async (_name, isLate, tokens) => {
  const user = { token: 'replaced' };
  setSessionCheck(async (refusedToken) => {
    if (!refusedToken) return;
    user.token = 'renewed';
    if (isLate) startIdentity({});
  });
  jest.mocked(sendEnded).mockImplementationOnce(async (onRefusedToken) => {
    onRefusedToken?.({ subscriberId: '100', token: 'replaced' } as never);
    return false;
  });
  await device(user).dispatch(endSubscriptions());
  expect(jest.mocked(keepEnded).mock.calls).toEqual(tokens.map((token) => [[null, '100', token]]));
});
