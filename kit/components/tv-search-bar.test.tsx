/*
 * Checks when the search bar calls onSearch while its hints are off. Fake timers let each test
 * step through the pause after typing, and the helper returns the field, the mock and the clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '../theme/theme-provider';
import { TvSearchBar } from './tv-search-bar';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const show = () => {
  const onSearch = jest.fn();
  const { unmount } = render(
    <ThemeProvider>
      <TvSearchBar onSearch={onSearch} />
    </ThemeProvider>,
  );
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
  return { field: screen.getByLabelText('Search'), onSearch, wait, unmount };
};

test('reports once after a pause in typing, and never the same text twice in a row', () => {
  const { field, onSearch, wait } = show();
  fireEvent.changeText(field, 'f');
  wait(399);
  // Typing again at 399 ms restarts the wait, so the next 399 ms pass without a report as well.
  fireEvent.changeText(field, 'fo');
  wait(399);
  expect(onSearch).not.toHaveBeenCalled();
  wait(1);
  // The blur offers 'fo' again, but it was the last text reported.
  fireEvent(field, 'blur');
  expect(onSearch.mock.calls).toEqual([['fo']]);
});

test('reports at once when the field loses the focus or is cleared', () => {
  const { field, onSearch, wait } = show();
  fireEvent.changeText(field, 'fox');
  fireEvent(field, 'blur');
  fireEvent.press(screen.getByLabelText('Clear search'));
  // Gives the delayed report of '' time to run, which must not add a third call.
  wait(1000);
  expect(onSearch.mock.calls).toEqual([['fox'], ['']]);
});

test('reports nothing after it has been removed', () => {
  const { field, onSearch, wait, unmount } = show();
  fireEvent.changeText(field, 'fox');
  unmount();
  wait(1000);
  expect(onSearch).not.toHaveBeenCalled();
});
