/*
 * Runs the notification sagas in a real Redux store with thunk and saga middleware, while the
 * thunks they dispatch are replaced by fakes that log their calls in `mockCalls`. `start` builds
 * the store and empties that log, `send` swaps in new state and dispatches, and `settle` gives the
 * sagas time to finish or to reach a point where they wait for an action. The tests then compare
 * the order of the log lines, the arguments of the navigation and the reasons for declined
 * messages.
 */
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { thunk } from 'redux-thunk';
import { openModal } from 'app/services/navigation-ref';
import { navigateWhenMounted } from 'app/services/navigate-when-mounted';
import type { AppAction } from '../types';
import { handleNotificationClick, onNotification } from './actions';
import { onNotificationSaga } from './tap-handler';

/**
 * Jest moves the `jest.mock` calls above the imports and lets their factories refer to outer
 * variables if the name starts with `mock`. The array is touched when a fake thunk runs, not when
 * a factory does, so it has its value by then.
 */
const mockCalls: string[] = [];
/**
 * Has to be a function declaration: the factories call it while the imports are loading, when a
 * `const` would not have its value yet.
 */
function mockThunk(name: string) {
  return (...parameters: unknown[]) =>
    () => {
      // Gives lines such as `mark "n-1" {"read":true}`, which the tests select by their first
      // word.
      mockCalls.push([name, ...parameters.map((value) => JSON.stringify(value))].join(' '));
      return Promise.resolve();
    };
}

jest.mock('app/platform/platform-name', () => ({ platformName: 'android' }));
jest.mock('app/services/error-reporting', () => ({ addStep: jest.fn(), captureException: jest.fn() }));
jest.mock('app/services/navigate-when-mounted', () => ({ navigateWhenMounted: jest.fn() }));
jest.mock('app/services/navigation-ref', () => ({ ...jest.requireActual('app/services/navigation-ref'), openModal: jest.fn() }));
// Id 4 belongs to `rankId: '4'` of the message below; `path` expects it as a number.
jest.mock('../catalogue/ranks', () => ({ getRanks: () => [{ id: 4, programId: 2 }] }));
jest.mock('../catalogue/awards', () => ({ getAwards: () => [] }));
jest.mock('../profiles/thunks', () => ({ getProfile: mockThunk('read profile'), loadProfile: mockThunk('load profile') }));
jest.mock('../advancements/thunks', () => ({ loadDefaultAdvancements: mockThunk('load defaults') }));
jest.mock('../user/scout-data', () => ({ getScoutData: mockThunk('refresh') }));
jest.mock('./history-thunks', () => ({
  getNotificationsHistory: mockThunk('read history'),
  updateNotification: mockThunk('mark'),
}));
// The switch reports its end before its dispatch is over.
jest.mock('../user/switching', () => ({
  switchUser: (userId: string) => (dispatch: (action: object) => void) => {
    mockCalls.push(`switch ${userId}`);
    dispatch({ type: 'SWITCH_USER_SUCCESS', userId });
  },
}));

const rank = { type: 'rank', rankId: '4', userId: '201', subscriberId: '100', notificationId: 'n-1' };
const tap = { ...rank, foreground: false, userInteraction: true, finish: () => undefined };
/**
 * An adult, 100, has their own profile selected while the message is about scout 201, so a tap
 * needs a switch. The empty `programs` list still counts as a known profile. The history entry has
 * no `notificationId` in its data, so the id that gets marked must come from the entry itself.
 */
const START = {
  app: { active: 'active' },
  user: { id: '100', isAdult: true, selectedProfile: '100', loadComplete: true },
  nativeNav: { root: 'main-navigator-adult' },
  profiles: { 201: { programs: [] } },
  advancements: {},
  notifications: { history: { entries: [{ id: 'n-1', data: { ...rank, notificationId: undefined } }] } },
};

/**
 * `changes` replaces whole top-level keys of `START`; nothing is merged deeper, so a changed
 * `user` must be complete.
 */
const start = (changes: object = {}) => {
  mockCalls.length = 0;
  jest
    .mocked(navigateWhenMounted)
    .mockReset()
    .mockImplementation(() => void mockCalls.push('navigate'));
  let state = { ...START, ...changes };
  const declined: string[] = [];
  const watchers = createSagaMiddleware();
  const store = createStore(
    (_state, action: AppAction) => {
      if (action.type === 'ON_NOTIFICATION_HANDLER_CANCELED') declined.push(action.payload.reason);
      return state;
    },
    applyMiddleware(thunk, watchers),
  );
  // The saga middleware refuses to run a saga before it is mounted, so this must follow
  // `createStore`.
  watchers.run(onNotificationSaga);
  return {
    declined,
    send: (action: AppAction, next: object = {}) => {
      // The state changes before the dispatch, so a saga woken by the action already reads the new
      // values. The reducer itself ignores what the actions say.
      state = { ...state, ...next };
      store.dispatch(action);
    },
  };
};
const path = (isAdult: boolean) => {
  const details = { screen: 'RankDetails', initial: false, params: { id: 4 } };
  return isAdult
    ? ['MainNavigatorAdult', { screen: 'Scouts', params: { screen: 'Scout', initial: false, params: details } }]
    : ['MainNavigatorScout', { screen: 'Profile', params: details }];
};
/**
 * A timer fires after the pending promise callbacks, so chains of resolved fakes are through by
 * then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

test('opens the rank of a tapped message before it switches to the scout, but after the switch for a tap in a list', async () => {
  const { send } = start();
  send(onNotification(tap));
  await settle();
  expect(jest.mocked(navigateWhenMounted).mock.lastCall).toEqual(path(true));
  expect(mockCalls.filter((call) => /^(navigate|mark|switch)/.test(call))).toEqual(['navigate', 'mark "n-1" {"read":true}', 'switch 201']);

  // A second `start` empties the log, so the first half can't leak into these expectations.
  const list = start();
  list.send(handleNotificationClick({ notificationId: 'n-1' }));
  await settle();
  expect(mockCalls.filter((call) => /^(navigate|mark|switch)/.test(call))).toEqual(['switch 201', 'navigate', 'mark "n-1" {"read":true}']);
});

test.each([onNotification(tap), handleNotificationClick({ notificationId: 'n-1' })])(
  'opens nothing and shows an error if the scout can’t be read ($type)',
  async (action) => {
    // The fake reads resolve without adding a profile, so scout 201 is still unknown after both
    // attempts.
    const { send } = start({ profiles: {} });
    send(action);
    await settle();
    expect(openModal).toHaveBeenLastCalledWith('Error', { errorCode: 'scoutNotAvailable' });
    expect(mockCalls.filter((call) => /^(navigate|mark|switch)/.test(call))).toEqual([]);
  },
);

test('opens nothing before the unlock, or if another user unlocks', async () => {
  const locked = { nativeNav: { root: 'login' } };
  const own = start(locked);
  own.send(onNotification(tap));
  // A change of root that isn't the main one must only send the saga back to waiting.
  own.send({ type: 'SET_NAV_ROOT', root: 'security' }, { nativeNav: { root: 'security' } });
  await settle();
  expect(navigateWhenMounted).not.toHaveBeenCalled();
  own.send({ type: 'SET_NAV_ROOT', root: 'main-navigator-adult' }, { nativeNav: START.nativeNav });
  await settle();
  expect(navigateWhenMounted).toHaveBeenCalledTimes(1);

  const other = start(locked);
  other.send(onNotification(tap));
  // User 300 reaches a valid main screen, but the message is for subscriber 100, so it is
  // declined.
  const youth = { user: { id: '300', isAdult: false }, nativeNav: { root: 'main-navigator-scout' } };
  other.send({ type: 'SET_NAV_ROOT', root: 'main-navigator-scout' }, youth);
  await settle();
  expect(navigateWhenMounted).not.toHaveBeenCalled();
  expect(other.declined).toEqual(['current user != notification user (multi-user scenario)']);
});

test('waits in the background until the application is active, not until it is online', async () => {
  const { send } = start({ app: { active: 'background' } });
  send(onNotification(tap));
  // Also an `APP_STATE_SET_SUCCESS`, but its value is `true`, not 'active', so it must not wake
  // the saga.
  send({ type: 'APP_STATE_SET_SUCCESS', state: 'online', value: true });
  await settle();
  expect(navigateWhenMounted).not.toHaveBeenCalled();
  send({ type: 'APP_STATE_SET_SUCCESS', state: 'active', value: 'active' });
  await settle();
  expect(navigateWhenMounted).toHaveBeenCalledTimes(1);
});

// One case for each early exit, in the order in which the handler checks them.
test.each([
  ['a message about settings', { type: 'settings' }, 'app not ready to handle this type of notification (settings)'],
  ['a message that was only received', { foreground: true, userInteraction: false }, 'app is in foreground but user did not tapped on it'],
  ['a message without its rank', { rankId: undefined }, 'nav data is empty'],
])('opens nothing for %s', async (_case, fields, reason) => {
  const { declined, send } = start();
  send(onNotification({ ...tap, ...fields }));
  await settle();
  expect(navigateWhenMounted).not.toHaveBeenCalled();
  expect(declined).toEqual([reason]);
});

test("handles the next message after a failure, and opens a youth's own main screen", async () => {
  const { send } = start({
    user: { id: '201', isAdult: false, selectedProfile: '201', loadComplete: true },
    nativeNav: { root: 'main-navigator-scout' },
  });
  // Throws for the first message only, before it is marked as read. That is why two navigations
  // but one `mark` are expected.
  jest.mocked(navigateWhenMounted).mockImplementationOnce(() => {
    throw new Error('gone');
  });
  // The subscriber must be the signed-in youth, or the message would be declined before it
  // navigates.
  const own = { ...tap, subscriberId: '201' };
  send(onNotification(own));
  send(onNotification(own));
  await settle();
  expect(jest.mocked(navigateWhenMounted).mock.calls).toEqual([path(false), path(false)]);
  expect(mockCalls.filter((call) => call.startsWith('mark'))).toHaveLength(1);
});
