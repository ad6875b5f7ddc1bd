import { render } from '@testing-library/react-native';
import { BackHandler, View } from 'react-native';
import { usePopupFocus } from 'kit/utils/use-popup-focus';
import { Loader } from './loader';

jest.mock('app/state/hooks', () => ({ useAppSelector: () => true }));

const Sheet = ({ close }: { close: () => void }) => {
  usePopupFocus(true, { current: null }, close);
  return <View />;
};

test('the back button closes neither a loader nor the sheet below it, also when that is drawn anew', () => {
  const close = jest.fn();
  const draw = (isWaiting: boolean) => (
    <>
      <Sheet close={() => close()} />
      {isWaiting ? <Loader title="Loading" /> : null}
    </>
  );
  // As the system asks them: the latest first, until one has used the press.
  let listeners: Parameters<typeof BackHandler.addEventListener>[1][] = [];
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
    listeners = [listener, ...listeners];
    return { remove: () => void (listeners = listeners.filter((other) => other !== listener)) };
  });
  const pressBack = () => listeners.some((listener) => listener({} as never));
  const screen = render(draw(false));
  screen.rerender(draw(true));
  screen.rerender(draw(true));
  expect(pressBack()).toBe(true);
  expect(close).not.toHaveBeenCalled();
  screen.rerender(draw(false));
  pressBack();
  expect(close).toHaveBeenCalledTimes(1);
});
