import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { IntlProviderWrapper } from 'app/i18n/localisation';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { createTestStore, get, refusal } from 'app/state/test-store';
import { TrevanaHistory } from './trevana-history';

jest.mock('app/platform/key-value-store');
jest.mock('app/services/navigation-ref', () => ({ useNavigate: () => ({}) }));

test.each([
  ['says that a search has no match', 'Scouts TRV', 'There are no items to display'],
  ['offers another attempt if the scout only has awards that it leaves out', 'Vocata', 'Try Again'],
])("if a list can't be read, the history %s", async (_, program, expected) => {
  // An animation would go on after the test.
  jest.spyOn(global, 'requestAnimationFrame').mockReturnValue(0);
  get.mockImplementation(async (url = '') => {
    if (url.endsWith('/ranks')) throw refusal(500);
    return url.endsWith('/awards') ? [{ awardId: 1, userAwardId: 1, name: 'Trail Keeper', program, status: 'Completed' }] : [];
  });
  render(
    <Provider store={createTestStore()}>
      <IntlProviderWrapper>
        <UtilsProvider>
          <TrevanaHistory />
        </UtilsProvider>
      </IntlProviderWrapper>
    </Provider>,
  );
  await screen.findByText('We could not load the ranks. Please try again later.');
  fireEvent.changeText(screen.getByRole('searchbox'), 'nothing has this name');
  await screen.findByText(expected);
});
