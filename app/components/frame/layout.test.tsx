/*
 * Renders the layout with its real header inside a store and the translations, and checks what the
 * user's role and the screen's props change. Only navigation is mocked. `show` builds a fresh
 * store for each rendering from an adult with one selected scout, and a test overrides just the
 * fields it is about.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { bindStore } from 'app/config/store-access';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { navigate } from 'app/services/navigation-ref';
import { Layout } from './layout';
import type { LayoutProps } from './layout';

// Presses are recorded here, so no navigation container is needed.
jest.mock('app/services/navigation-ref', () => ({ navigate: jest.fn() }));

/**
 * The key matches `selectedProfile` and the programme code matches the user's. Together they yield
 * the "Ada - Pack 12" that the tests look for.
 */
const profiles = { '7': { profile: { firstName: 'Ada' }, programs: [{ programCode: 'sprigTrevana', unitType: 'Pack', unitNumber: 12 }] } };

const show = (props: LayoutProps, user: object = {}) => {
  const state = {
    user: { isAdult: true, selectedProfile: '7', program: { code: 'sprigTrevana' }, ...user },
    profiles,
    nativeNav: {},
    settings: { user: {} },
  };
  // The reducer returns the same state for every action, so nothing can change during a test.
  const store = createStore(() => state);
  bindStore(store as never);
  render(
    <Provider store={store}>
      <UtilsProvider>
        <Layout id="ranks" title="my ranks" {...props} />
      </UtilsProvider>
    </Provider>,
  );
};

// The binding outlives a rendering, so it is removed before the next test.
afterEach(() => bindStore(undefined));

// The title is passed as "my ranks" but found as "My Ranks", because the header capitalizes it.
test("shows adults the scout's name on scout screens only", () => {
  show({ isScoutScreen: true });
  expect(screen.getByText('Ada - Pack 12')).toBeTruthy();
  screen.unmount();
  show({});
  expect(screen.getByText('My Ranks')).toBeTruthy();
  expect(screen.queryByText('Ada - Pack 12')).toBeNull();
});

// An adult on an ordinary screen gets the neutral text colour, so this goes through the contrast
// check of the header.
test("gives the title the programme's colour when the neutral one would be unreadable", () => {
  show({});
  // White would be unreadable on the junior programme's yellow.
  expect(StyleSheet.flatten(screen.getByText('My Ranks').props.style).color).toBe('#003F87');
});

test('shows the loading overlay unless it is disabled', () => {
  show({ loading: true });
  expect(screen.getByTestId('ranks-scene-spinner-testId')).toBeTruthy();
  screen.unmount();
  show({ loading: true, disableLoading: true });
  expect(screen.queryByTestId('ranks-scene-spinner-testId')).toBeNull();
});

// A plain adult gets the list of scouts, a leader the roster of the unit. `nativeNav` is empty, so
// the list counts as closed and the press isn't ignored.
test.each([
  [{}, { type: 'ScoutList' }],
  [
    { viewYouthAsLeader: true, unitOrganizationGuid: 'u1' },
    { type: 'RosterList', modalProps: { unitOrganizationGuid: 'u1' } },
  ],
])('for the user %j, the scout selector opens %j', (user, modal) => {
  show({ scoutSelector: true }, user);
  fireEvent.press(screen.getByTestId('header-button-testId'));
  // Looks at the last call only, so calls from earlier cases don't matter.
  expect(navigate).toHaveBeenLastCalledWith('TvAppModal', modal);
});

test('hides the scout selector from youth', () => {
  show({ scoutSelector: true }, { isAdult: false });
  expect(screen.queryByTestId('header-button-testId')).toBeNull();
});
