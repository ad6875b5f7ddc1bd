/*
 * Starts the whole app against a local server, signs in and reaches the main screens, then checks
 * that a required update takes their place. The server's origin goes into the environment before
 * the app module is loaded. The steps of the test build on each other: the update part needs the
 * signed-in app that the first part leaves.
 */
import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInThisContext } from 'node:vm';
import { startServer, type RunningServer } from '../dev-services/server';

// Mocks only what the phone itself provides.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () => jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock'));
jest.mock('@react-native-community/datetimepicker', () => 'DateTimePicker');
jest.mock('react-native/Libraries/PermissionsAndroid/NativePermissionsAndroid', () => ({
  default: { requestMultiplePermissions: async () => ({}) },
}));
// Each byte is 7, so runs do not differ by chance.
jest.mock('expo-crypto', () => ({ getRandomBytes: (count: number) => new Uint8Array(count).fill(7) }));
// The map lives inside the factory because Jest moves `jest.mock` calls above the imports and
// rejects most outside variables. Missing names give null, not undefined.
jest.mock('expo-secure-store', () => {
  const entries = new Map<string, string>();
  return {
    getItemAsync: async (name: string) => entries.get(name) ?? null,
    setItemAsync: async (name: string, value: string) => void entries.set(name, value),
    deleteItemAsync: async (name: string) => void entries.delete(name),
  };
});
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  setNotificationHandler: () => undefined,
  getLastNotificationResponse: () => null,
  addNotificationReceivedListener: () => undefined,
  addNotificationResponseReceivedListener: () => undefined,
  addPushTokenListener: () => undefined,
  setNotificationChannelAsync: async () => null,
  requestPermissionsAsync: async () => ({ granted: false }),
  cancelAllScheduledNotificationsAsync: async () => undefined,
  setBadgeCountAsync: async () => true,
}));

let server: RunningServer;

beforeAll(async () => {
  // The test preset installs the phone's own `fetch`, which works only on a phone.
  globalThis.fetch = runInThisContext('fetch') as typeof fetch;
  server = await startServer();
  process.env.EXPO_PUBLIC_SERVICES_ORIGIN = server.origin;
});
afterAll(() => server.close());

/**
 * Waits up to ten seconds for the button. If several match, it presses the last one in the tree.
 */
const press = async (name: string | RegExp) => {
  const [found] = (await screen.findAllByRole('button', { name }, { timeout: 10_000 })).slice(-1);
  await act(async () => fireEvent.press(found!));
};

test('starts on a phone, signs in and shows the main screens', async () => {
  // Loaded here and not imported at the top, because an import would run the app's start-up code
  // before `beforeAll` has set the origin and `fetch`.
  const { App } = jest.requireActual<typeof import('./app')>('./app');
  render(<App />);
  fireEvent.changeText(await screen.findByTestId('username', {}, { timeout: 10_000 }), 'robin');
  fireEvent.changeText(screen.getByTestId('password'), 'robin-trail');
  for (const name of ['Log In', 'Maybe Later', 'Get Started', 'Skip Tour']) await press(name);
  await waitFor(() => screen.getByTestId('Scouts-tab'), { timeout: 10_000 });

  // No dialog hides a required update or lets the user get past it, not even the loader of a screen that has gone.
  const { store } = jest.requireActual<typeof import('./state/store')>('./state/store');
  const { openModal } = jest.requireActual<typeof import('./services/navigation-ref')>('./services/navigation-ref');
  const versions = { currentVersion: '3.5.1', latestVersion: '3.6.0', releaseNotes: null };
  await act(async () => openModal('Loader', {}));
  await screen.findByTestId('loadingAlert');
  // The loader is open at this point, and the news of version 3.6.0 must remove it.
  await act(async () => store.dispatch({ type: 'STORE_VERSION', ...versions }));
  expect(screen.queryByTestId('loadingAlert')).toBeNull();
  // A dialog may still open after that, but once it is closed the update button must be there and
  // the tabs must not.
  await act(async () => openModal('StateDialog', { variant: 'error' }));
  await press('Ok');
  await screen.findByRole('button', { name: /update application/i }, { timeout: 10_000 });
  expect(screen.queryByTestId('Scouts-tab')).toBeNull();
}, 180_000);
