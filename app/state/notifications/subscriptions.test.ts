/*
 * Runs the subscription thunks against a small hand-made store. The notification API, the stored
 * map and the ended subscriptions are mocked, while the reducer and the push service are the real
 * ones. Most tests set what the device has stored and what the service answers, run
 * validateSubscriptions as at a start of the application, and then look at the requests and the
 * last action. The mocks are reset before each test, and a mock without an answer returns
 * undefined, which passes for success when subscribing.
 */
import * as api from 'app/api/notifications';
import type { AppThunk } from '../types';
import { keepEnded } from './ended-subscriptions';
import { notificationsReducer } from './reducer';
import { NotificationService } from './notification-service';
import { keepUnsubscribed, loadSubscriptions } from './stored-notifications';
import { endSubscriptions, subscribe, switchOff, validateSubscriptions } from './subscriptions';
import type { NotificationsState, SubscriptionMap, Topic } from './types';

jest.mock('app/api/notifications', () => ({
  PLATFORM: 'trevana',
  subscribe: jest.fn(),
  unsubscribe: jest.fn(),
  getSubscriptions: jest.fn(),
  // Returns its arguments as an array, so the last test can compare the device, the user and the
  // token directly.
  toEndedSubscription: (...fields: unknown[]) => fields,
}));
jest.mock('./stored-notifications', () => ({
  keepSubscriptions: jest.fn(),
  keepUnsubscribed: jest.fn(),
  loadSubscriptions: jest.fn(),
  forgetSubscriptions: async () => undefined,
}));
// Apart from keepEnded these are plain functions, not jest mocks, so the reset before each test
// doesn't take away their answers.
jest.mock('./ended-subscriptions', () => ({ keepEnded: jest.fn(), sendEnded: async () => false, takeBackEnded: async () => undefined }));
// With no stored session to read, the token for ending a subscription can come only from the
// state.
jest.mock('./last-session', () => ({ readLastSession: () => Promise.reject(new Error('not stored')) }));
jest.mock('../settings/thunks', () => ({ updateUserSettings: (settings: object) => ({ type: 'SETTINGS', settings }) }));
const calls = jest.mocked(api);
const storedMap = jest.mocked(loadSubscriptions);
const both: Topic[] = ['advancements', 'settings'];

/**
 * The phone object is read anew at each getState call. A test can therefore keep a reference to it
 * and change the token or the setting while a thunk is waiting.
 */
const device = (user: object, phone: { token: string | null; isOn?: boolean; online?: boolean } = { token: 'push-1' }) => {
  let notifications: NotificationsState = {};
  const sent: { type: string; settings?: object }[] = [];
  const getState = () => ({
    user: { id: '100', ...user },
    app: { online: phone.online ?? true },
    device: { token: phone.token },
    settings: { user: { apiType: 'prod', isPushNotificationsEnabled: phone.isOn ?? true } },
    notifications,
  });
  // Does the work of the thunk middleware: a function is run and its result handed back, so tests
  // can await it. A plain action is recorded in sent and then goes through the real reducer. The
  // mocked settings action is only recorded, so it doesn't change phone.isOn.
  const dispatch = (action: unknown): unknown => {
    if (typeof action === 'function') return (action as AppThunk<unknown>)(dispatch as never, getState as never, undefined);
    sent.push(action as { type: string });
    notifications = notificationsReducer(notifications, action as { type: string });
    return action;
  };
  return { dispatch, getState, sent };
};

beforeEach(() => jest.resetAllMocks());

// An empty choice asks for the default, which is both topics for each scout, or for the adult if
// there are none. A choice with entries is sent as it is: 202 isn't added to { 201: ['settings']
// }.
test.each<[string, object, SubscriptionMap, object]>([
  ['subscribes adults to their scouts only', { isAdult: true, scouts: ['201', '202'] }, {}, { 201: both, 202: both }],
  ['subscribes adults without scouts to themselves', { isAdult: true, scouts: [] }, {}, { 100: both }],
  ["sends the user's choice unchanged", { isAdult: true, scouts: ['201', '202'] }, { 201: ['settings'] }, { 201: ['settings'] }],
])('%s', async (_name, user, choice, expected) => {
  const { dispatch, getState } = device(user);
  await dispatch(subscribe(choice));
  expect(calls.subscribe).toHaveBeenCalledWith(expect.objectContaining({ subscriberId: '100', subscription: expected }));
  expect(getState().notifications).toMatchObject({ subscriptions: expected, saved: true, saving: false });
});

test('accepts the stored subscription, else asks the service, else subscribes, else switches the setting off', async () => {
  const fails = () => Promise.reject({ message: 'no' });
  const { dispatch, sent } = device({});
  // Only the first read finds a map. Later ones fail, which sends the following two runs to the
  // service.
  storedMap.mockResolvedValueOnce({ 100: both }).mockImplementation(fails);
  await dispatch(validateSubscriptions());
  expect(calls.getSubscriptions).not.toHaveBeenCalled();
  calls.getSubscriptions.mockImplementation(fails);
  await dispatch(validateSubscriptions());
  // One call in total, so the first run, which accepted the stored map, didn't subscribe.
  expect(calls.subscribe).toHaveBeenCalledTimes(1);
  expect(sent.at(-1)?.type).toBe('SUBSCRIBE_USERS_SUCCESS');
  // This error carries no apiError, so it counts as a refusal and the setting goes off. A request
  // that got no answer is treated differently in a test further down.
  calls.subscribe.mockImplementation(fails);
  await dispatch(validateSubscriptions());
  expect(sent.at(-1)?.settings).toEqual({ isPushNotificationsEnabled: false });
});

// An empty map from the service is a successful answer, yet it must not be accepted as a
// subscription.
test('subscribes again when the service knows the device without topics', async () => {
  storedMap.mockRejectedValue({ message: 'no' });
  calls.getSubscriptions.mockResolvedValue({});
  await device({}).dispatch(validateSubscriptions());
  expect(calls.subscribe).toHaveBeenCalledTimes(1);
});

test('leaves the setting on when the push token arrives late', async () => {
  const phone: { token: string | null } = { token: null };
  storedMap.mockRejectedValue({ message: 'no' });
  calls.getSubscriptions.mockResolvedValue({});
  // The token is set just before the promise settles, so 'push-2' is sent only if the thunk waits
  // for the registration and reads the token afterwards. The service is one object shared by the
  // tests here, and later ones find this promise already settled.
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

// Both answers would normally lead to a request: the empty map to a new subscription, and { 100:
// both } to a correction in favour of scout 201. Neither may be sent, so the setting has to be
// read again after the answer.
test.each<SubscriptionMap>([{}, { 100: both }])(
  "doesn't subscribe a user who switches notifications off before the service answers %j",
  async (answer) => {
    const phone = { token: 'push-1', isOn: true };
    storedMap.mockRejectedValue({ message: 'no' });
    calls.getSubscriptions.mockImplementation(async () => {
      phone.isOn = false;
      return answer;
    });
    await device({ isAdult: true, scouts: ['201'] }, phone).dispatch(validateSubscriptions());
    expect(calls.subscribe).not.toHaveBeenCalled();
  },
);

// A failed read leaves it open whether the device is subscribed, so it unsubscribes to be sure. A
// stored empty map means that the service has already confirmed this, and no request is needed.
test.each<[string, SubscriptionMap | undefined, number]>([
  ['still has its subscription', { 100: ['settings'] }, 1],
  ['has not heard from the service', undefined, 1],
  ['has unsubscribed', {}, 0],
])('with notifications off, unsubscribes at the start only if needed: the device %s', async (_name, stored, times) => {
  storedMap.mockImplementation(async () => stored ?? Promise.reject({ message: 'no' }));
  await device({}, { token: 'push-1', isOn: false }).dispatch(validateSubscriptions());
  // Lets work that the thunk doesn't wait for finish first. Without it, an unwanted request in the
  // last case could come after the count.
  await new Promise((resolve) => setTimeout(resolve));
  expect(calls.unsubscribe).toHaveBeenCalledTimes(times);
});

test('replaces a subscription from before the scouts were known', async () => {
  storedMap.mockResolvedValue({ 100: both });
  const parent = { isAdult: true, scouts: ['201'] };
  await device(parent).dispatch(validateSubscriptions());
  // The parent was subscribed to themselves. Now that scout 201 is known, the new map holds only
  // 201, and 100 is named for removal.
  expect(calls.subscribe).toHaveBeenCalledWith(expect.objectContaining({ subscription: { 201: both }, remove: ['100'] }));
  storedMap.mockRejectedValue({ message: 'no' });
  calls.getSubscriptions.mockRejectedValue({ message: 'no' });
  // Here the scouts are missing, not empty. Even with neither a stored map nor an answer, nothing
  // is sent, so the count stays at one.
  await device({ isAdult: true }).dispatch(validateSubscriptions());
  expect(calls.subscribe).toHaveBeenCalledTimes(1);
});

// A scout without an entry is new and gets both topics, while an entry with an empty list is a
// choice to hear nothing. So 202 is added in the first case and left alone in the last.
test.each<[string, SubscriptionMap, SubscriptionMap | undefined]>([
  ['adds a scout who was connected later', { 201: ['settings'] }, { 201: ['settings'], 202: both }],
  ['replaces an empty map', {}, { 201: both, 202: both }],
  ['leaves scouts switched off', { 201: both, 202: [] }, undefined],
])('corrects a stored subscription at the start: %s', async (_name, stored, expected) => {
  storedMap.mockResolvedValue(stored);
  const { dispatch, getState } = device({ isAdult: true, scouts: ['201', '202'] });
  await dispatch(validateSubscriptions());
  expect(calls.subscribe.mock.calls.map(([{ subscription }]) => subscription)).toEqual(expected ? [expected] : []);
  calls.subscribe.mockRejectedValue({ message: 'no' });
  await dispatch(validateSubscriptions());
  // In the first two cases the failed request has emptied the subscriptions in the reducer, so
  // this also shows that the stored map is put back.
  expect(getState().notifications.subscriptions).toEqual(stored);
});

// In each case 202 is no longer connected and is removed. What is left decides the rest: 201 keeps
// its single topic, the parent's own entry 100 stays beside the new 203, and a parent with nobody
// left gets both topics for themselves.
test.each<[string, object, SubscriptionMap, SubscriptionMap, string[]]>([
  ['keeps the topics of the others', { scouts: ['201'] }, { 201: ['settings'], 202: both }, { 201: ['settings'] }, ['202']],
  ['adds a new scout', { scouts: ['203'] }, { 100: both, 202: both }, { 100: both, 203: both }, ['202']],
  ['follows the parent, who has no scouts any more', { scouts: [] }, { 202: both }, { 100: both }, ['202']],
])('unsubscribes a parent from a scout whose connection has ended, and %s', async (_name, user, stored, subscription, remove) => {
  storedMap.mockResolvedValue(stored);
  await device({ isAdult: true, ...user }).dispatch(validateSubscriptions());
  // Comparing the whole list of calls also proves that there was just one request.
  expect(calls.subscribe.mock.calls).toEqual([[expect.objectContaining({ subscription, remove })]]);
});

// Missing scouts are no proof that a connection has ended, so 202 stays. The last parent has no
// scouts any more either, but their only entry has no topics, and subscribing them to themselves
// would bring back messages they had switched off.
test.each<[string, object, SubscriptionMap]>([
  ["a parent whose scouts can't be read", { isAdult: true }, { 100: both, 202: both }],
  ['a youth', { scouts: [] }, { 100: both, 202: both }],
  ['a parent who has switched off all messages', { isAdult: true, scouts: [] }, { 202: [] }],
])('leaves the subscription of %s unchanged', async (_name, user, stored) => {
  storedMap.mockResolvedValue(stored);
  await device(user).dispatch(validateSubscriptions());
  expect(calls.subscribe).not.toHaveBeenCalled();
});

test.each([
  ['the phone is offline and has no push token', { token: null, online: false }],
  ['the network leads nowhere', { token: 'push-1' }],
])('leaves the setting on if %s', async (_case, phone) => {
  // The response has no status, so the service itself hasn't refused anything.
  const unanswered = { message: 'no', apiError: { request: {}, response: {} } };
  storedMap.mockRejectedValue({ message: 'no' });
  calls.getSubscriptions.mockRejectedValue(unanswered);
  calls.subscribe.mockRejectedValue(unanswered);
  const { dispatch, sent } = device({}, phone);
  await dispatch(validateSubscriptions());
  // A settings action would come after the failure, so a failure in last place means that the
  // setting was left on.
  expect(sent.at(-1)?.type).toBe('SUBSCRIBE_USERS_FAILURE');
});

// The error is thrown before the request is made. It reaches the caller as an object, while the
// reducer keeps only its text and leaves an empty map.
test('sends nothing without a push token, and records the reason', async () => {
  const { dispatch, getState } = device({}, { token: null });
  await expect(dispatch(subscribe())).rejects.toEqual({ message: 'missingToken' });
  expect(calls.subscribe).not.toHaveBeenCalled();
  expect(getState().notifications).toMatchObject({ error: 'missingToken', subscriptions: {} });
});

test("keeps the user's choice if the device can't note that notifications are off", async () => {
  const choice: SubscriptionMap = { 201: both, 202: [] };
  const { dispatch, getState } = device({ isAdult: true, scouts: ['201', '202'] });
  await dispatch(subscribe(choice));
  // The service has ended the subscription by now, and only the note on the device fails. The two
  // would disagree if the choice weren't sent again.
  jest.mocked(keepUnsubscribed).mockRejectedValue({ message: 'unsubscribeFailed', storageError: 'full' });
  await expect(dispatch(switchOff())).rejects.toHaveProperty('storageError');
  expect(calls.unsubscribe).toHaveBeenCalledTimes(1);
  await new Promise((resolve) => setTimeout(resolve));
  // The first call is the user's own, the second restores it, including the empty list that keeps
  // 202 switched off.
  expect(calls.subscribe.mock.calls.map(([{ subscription }]) => subscription)).toEqual([choice, choice]);
  expect(getState().notifications).toMatchObject({ subscriptions: choice, error: 'unsubscribeFailed' });
});

test("ends a user's own subscription with their own token while they act as another member", async () => {
  // While acting as 202, the state's id and token belong to that member. The user's own are in
  // sessionId and masqueradeToken, and those must be used. The device id is null because nothing
  // has started the push service here.
  const own = { id: '202', sessionId: '100', masquerade: true, token: 'of-202', masqueradeToken: 'own' };
  await device(own).dispatch(endSubscriptions());
  expect(keepEnded).toHaveBeenCalledWith([null, '100', 'own']);
});
