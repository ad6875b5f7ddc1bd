/*
 * Renders the filter panel on a real test store and changes the roster while the panel is open, to
 * check that a ticked rank doesn't vanish from the choices.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { IntlProviderWrapper } from 'app/i18n/localisation';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { createTestStore } from 'app/state/test-store';
import { Filters } from './filters';
import { UnitContext } from './unit-context';

jest.mock('app/platform/key-value-store');

test('a rank that was just ticked stays in the list when its last youth turns out to have earned the next one', async () => {
  const store = createTestStore();
  // Puts a roster into the store without a request. Both calls use the same youth, so the second
  // one leaves nobody with the first rank.
  const receive = (rank: string) =>
    store.dispatch({
      type: 'GET_UNIT_YOUTH_ROSTER_SUCCESS',
      organizationGuid: 'ORG-45',
      roster: [{ userId: 202, highestRankApproved: { id: 4, rank } }],
    } as never);
  // Has to come before rendering, because the checkbox pressed below exists only if a youth has
  // this rank.
  receive('Ridge Scout');
  render(
    <Provider store={store}>
      <IntlProviderWrapper>
        <UtilsProvider>
          <UnitContext.Provider value={{ organizationGuid: 'ORG-45', unitTypeId: 2 }}>
            <Filters onClose={jest.fn()} onFilter={jest.fn()} onSort={jest.fn()} openPanel="filterBy" />
          </UnitContext.Provider>
        </UtilsProvider>
      </IntlProviderWrapper>
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText('Ridge Scout'));
  // Inside act, so the panel has rendered the new roster before the checks.
  await act(async () => void receive('Beacon Scout'));
  // Throws if the new rank isn't listed, which proves that the second roster has arrived.
  screen.getByLabelText('Beacon Scout');
  expect(screen.getByLabelText('Ridge Scout').props.accessibilityState).toMatchObject({ checked: true });
});
