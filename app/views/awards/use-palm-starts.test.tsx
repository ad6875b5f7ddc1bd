/*
 * Checks with a small real store that usePalmStarts does nothing while offline and starts a single
 * palm once the connection is back.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore as createStore } from 'redux';
import { startZenithPalm } from 'app/state/awards/thunks';
import { usePalmStarts } from './use-palm-starts';

jest.mock('app/platform/key-value-store');
// The mock returns a plain action because this store has no middleware that could run a thunk.
jest.mock('app/state/awards/thunks', () => ({ startZenithPalm: jest.fn(() => ({ type: 'START' })) }));
// Only the lengths carry meaning, as the elements are undefined: 26 badges against 21 leave five
// over.
jest.mock('app/state/merit-badges/selectors', () => ({
  getUserBadges: () => Array.from({ length: 26 }),
  getActiveZenithRecordMeritBadges: () => Array.from({ length: 21 }),
}));

/**
 * The key 42 matches the selected profile in the user reducer below.
 */
const awards = { all: { entries: [] }, 42: { entries: [{ id: 90, name: 'Palm', status: 'STARTED' }] } };

test('queues no palm while offline, however often the panel opens, and starts the next one once when online', () => {
  const store = createStore(
    combineReducers({
      app: (app = { online: false }, { type }: { type: string }) => (type === 'ONLINE' ? { online: true } : app),
      user: () => ({ selectedProfile: '42' }),
      awards: () => awards,
    }),
  );
  const open = () => renderHook(usePalmStarts, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  // The first opening is closed again and the second stays mounted, so a start queued by either
  // would show up as an extra call later.
  open().unmount();
  open();
  expect(startZenithPalm).not.toHaveBeenCalled();
  act(() => void store.dispatch({ type: 'ONLINE' }));
  // Comparing the whole list of calls checks both that there was one call and that it asked for
  // palm 1.
  expect(jest.mocked(startZenithPalm).mock.calls).toEqual([[1]]);
});
