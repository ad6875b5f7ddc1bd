/*
 * Checks that an open loader takes the back press from the sheet below it, and that the sheet gets
 * the press again once the loader is gone.
 */
import { render } from '@testing-library/react-native';
import { BackHandler, View } from 'react-native';
import { usePopupFocus } from 'kit/utils/use-popup-focus';
import { Loader } from './loader';

// The loader flag reads as true throughout, so the loader doesn't close itself here. Only `draw`
// removes it.
jest.mock('app/state/hooks', () => ({ useAppSelector: () => true }));

const Sheet = ({ close }: { close: () => void }) => {
  usePopupFocus(true, { current: null }, close);
  return <View />;
};

test('ignores the back button while the loader is open, even after the sheet below has rendered again', () => {
  const close = jest.fn();
  const draw = (isWaiting: boolean) => (
    <>
      <Sheet close={() => close()} />
      {isWaiting ? <Loader title="Loading" /> : null}
    </>
  );
  // Like the system, this calls the latest listener first and stops once one has handled the press.
  let listeners: Parameters<typeof BackHandler.addEventListener>[1][] = [];
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
    listeners = [listener, ...listeners];
    return { remove: () => void (listeners = listeners.filter((other) => other !== listener)) };
  });
  const pressBack = () => listeners.some((listener) => listener({} as never));
  const screen = render(draw(false));
  screen.rerender(draw(true));
  // This render gives the sheet a new `close` function. If that made the sheet register its
  // listener again, the listener would come before the loader's and take the press.
  screen.rerender(draw(true));
  expect(pressBack()).toBe(true);
  expect(close).not.toHaveBeenCalled();
  screen.rerender(draw(false));
  pressBack();
  expect(close).toHaveBeenCalledTimes(1);
});
