/*
 * Replaces `Animated.loop` with a stub, so the test can check that mounting the loader starts the
 * loop once and unmounting it stops the loop once.
 */
import { render } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { AnimatedLoader } from './animated-loader';

test('stops the animation when the loader unmounts', () => {
  const loop = { start: jest.fn(), stop: jest.fn(), reset: jest.fn() };
  jest.spyOn(Animated, 'loop').mockReturnValue(loop as unknown as Animated.CompositeAnimation);
  const { unmount } = render(<AnimatedLoader />);
  expect(loop.start).toHaveBeenCalledTimes(1);
  unmount();
  expect(loop.stop).toHaveBeenCalledTimes(1);
});
