/*
 * Tests the refresh wrapper through a small container that shows its loading flag as text and
 * keeps the props it was given. A pull is made by calling the handler of the refresh control
 * directly. Store actions and reads go into one array, so their order can be checked, and fake
 * timers step through the delays.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { refreshScroll } from './refresh-scroll';
import type { RefreshProps, RefreshedContainerProps } from './refresh-scroll';

// A plain action takes the place of the thunk, because the store here has no middleware to run
// one.
jest.mock('app/state/refresh/thunks', () => ({ acceptRefreshMessage: () => ({ type: 'ACCEPTED' }) }));

/**
 * Replaced on each render of the probe, so it holds the handlers of the latest one.
 */
let container: RefreshedContainerProps;
const Probe = refreshScroll((props: RefreshedContainerProps) => {
  container = props;
  return <Text>{props.shouldDisplayLoading ? 'busy' : 'idle'}</Text>;
});

const steps: string[] = [];
/**
 * Redux sends its own first action while the store is created, so that type is recorded too;
 * emptying the array before each test removes it.
 */
const store = createStore((state: object = {}, { type }: { type: string }) => {
  steps.push(type);
  return state;
});
const draw = (props: RefreshProps) => (
  <Provider store={store}>
    <UtilsProvider>
      <Probe onRefresh={() => steps.push('fetch')} {...props} />
    </UtilsProvider>
  </Provider>
);
/**
 * Wrapped in act, so the state change from the pull is rendered before the next check.
 */
const pull = () => act(() => (container.refreshControl?.props as { onRefresh: () => void }).onRefresh());

beforeEach(() => {
  jest.useFakeTimers();
  steps.length = 0;
});
afterEach(() => jest.useRealTimers());

test('accepts the notice on a pull, then reads, and shows the indicator until the screen has loaded', () => {
  const { rerender } = render(draw({}));
  pull();
  expect(steps).toEqual(['ACCEPTED']);
  expect(screen.getByText('busy')).toBeTruthy();
  // Exactly the delay before the read: until then only the acceptance has been recorded.
  act(() => jest.advanceTimersByTime(10));
  expect(steps).toEqual(['ACCEPTED', 'fetch']);
  rerender(draw({ refreshing: true }));
  expect(screen.getByText('busy')).toBeTruthy();
  // The flag has to be seen as true first. Only the change back to false ends the indicator.
  rerender(draw({ refreshing: false }));
  expect(screen.getByText('idle')).toBeTruthy();
});

test('hides the indicator when the read never reports that it is loading', () => {
  render(draw({}));
  pull();
  // The read starts after 10 ms, but the loading flag stays false, so the 3000 ms limit is what
  // ends the indicator.
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.getByText('idle')).toBeTruthy();
});

test('shows the indicator for loads without a pull only if the screen asks for it', () => {
  const { rerender } = render(draw({ refreshing: true }));
  expect(screen.getByText('idle')).toBeTruthy();
  rerender(draw({ refreshing: true, showsEveryLoad: true }));
  expect(screen.getByText('busy')).toBeTruthy();
  rerender(draw({ refreshing: false, showsEveryLoad: true }));
  expect(screen.getByText('idle')).toBeTruthy();
});
