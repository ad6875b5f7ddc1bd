/*
 * Checks how the time setting of an alert is converted, and that a new message doesn't restart the
 * countdown.
 */
import { act, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '../theme/theme-provider';
import { TvAlert, getDismissTime } from './tv-alert';

// Fake timers let the countdown run without waiting.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [5, 5000],
  [0, 0],
  [null, 0],
  [true, 0],
  [-3, 0],
])('a time of %s keeps an alert open for %i milliseconds (0: until the user closes it)', (time, expected) => {
  expect(getDismissTime(time)).toBe(expected);
});

test('an alert stays open when it renders again, and closes when its time is up', () => {
  const alert = (message: string) => (
    <ThemeProvider>
      <TvAlert message={message} timeForAutoDismiss={5} />
    </ThemeProvider>
  );
  const { rerender } = render(alert('First'));
  act(() => jest.advanceTimersByTime(2500));
  rerender(alert('Second'));
  expect(screen.getByText('Second')).toBeTruthy();
  // In total 5200 ms have passed, beyond the limit of 5000. Had the second render restarted the
  // countdown, only 2700 ms would count and the alert would still be open.
  act(() => jest.advanceTimersByTime(2700));
  expect(screen.queryByText('Second')).toBeNull();
});
