/*
 * Checks what the history shows when a search leaves it blank although some lists couldn't be
 * read. The mocked `get` supplies the replies, `open` renders the screen around a test store, and
 * `search` enters a text that no entry matches. Each test first waits for a text that loading
 * brings up, so that the search meets a settled screen.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { IntlProviderWrapper } from 'app/i18n/localisation';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { forceGetUserAwards } from 'app/state/awards/thunks';
import { createTestStore, get, refusal } from 'app/state/test-store';
import { TrevanaHistory } from './trevana-history';

jest.mock('app/platform/key-value-store');
jest.mock('app/services/navigation-ref', () => ({ useNavigate: () => ({}) }));

const open = (store = createTestStore()) => {
  // An animation would go on after the test.
  jest.spyOn(global, 'requestAnimationFrame').mockReturnValue(0);
  render(
    <Provider store={store}>
      <IntlProviderWrapper>
        <UtilsProvider>
          <TrevanaHistory />
        </UtilsProvider>
      </IntlProviderWrapper>
    </Provider>,
  );
};
const award = { awardId: 1, userAwardId: 1, name: 'Trail Keeper', status: 'Completed' };
const search = () => fireEvent.changeText(screen.getByRole('searchbox'), 'nothing has this name');

test.each([
  ['says that a search has no match', 'Scouts TRV', 'There are no items to display'],
  ['offers another attempt if the scout only has awards that it leaves out', 'Vocata', 'Try Again'],
])("if a list can't be read, the history %s", async (_, program, expected) => {
  // Only the ranks fail; the awards return one entry and other lists are empty. The award's
  // `program` decides whether the history lists it, and with that which message is expected.
  get.mockImplementation(async (url = '') => {
    if (url.endsWith('/ranks')) throw refusal(500);
    return url.endsWith('/awards') ? [{ ...award, program }] : [];
  });
  open();
  await screen.findByText('We could not load the ranks. Please try again later.');
  search();
  await screen.findByText(expected);
});

test("a search never hides that a list isn't on this device yet", async () => {
  get.mockResolvedValue([{ ...award, program: 'Scouts TRV' }]);
  const store = createTestStore();
  await store.dispatch(forceGetUserAwards('42'));
  // Has to come after the awards were read and before the screen opens. The history then has an
  // entry to search, while its other lists stay unread.
  store.setOnline(false);
  open(store);
  await screen.findByText('Trail Keeper');
  search();
  await screen.findByText(/^This record isn't on this device yet/);
});
